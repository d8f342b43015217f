/*
 * Joins the photo field, the source sheet, the camera and the preview into one question.
 * `ImageInput` passes its callbacks through `useStable` to the memoised `Input`, which takes its
 * state and press handlers from `useImageInput`. That hook decides whether the sheet or the camera
 * is open, while the preview is local state.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Photo } from '@/app-components/form/photo/Photo';
import { PreviewModal } from '@/app-components/form/photo/PreviewModal';
import { Spinner } from '@/app-components/Spinner';
import { useStable } from '@/lib/useStable';
import { Camera } from '../../camera/Camera';
import { type ImageInputProps } from '../fields.types';
import { SourceSheet } from './SourceSheet';
import { type ImageInputLogicProps, useImageInput } from './useImageInput';

/** Evidence photos from the in-app camera or the gallery. */
export function ImageInput({ onChange, onFocus, onCancel, ...props }: ImageInputProps) {
  const handlers = useStable({
    onChange,
    // The wrappers turn optional callbacks into ones that can be called unconditionally, as
    // `ImageInputLogicProps` requires.
    onFocus: () => onFocus?.(),
    onCancel: () => onCancel?.(),
  });
  return <Input {...props} {...handlers} />;
}

/**
 * `memo` skips a render only when the props are identical, so a new inline callback on each parent
 * render would defeat it.
 */
const Input = memo(function Input(props: ImageInputLogicProps) {
  const { question } = props;
  const input = useImageInput(props);
  // Holds the URI of the photo being previewed; the modal is mounted only while it is truthy.
  const [preview, setPreview] = useState('');
  return (
    <>
      <Photo
        isDark
        question={question.title}
        helper={question.description}
        buttonText={question.helper ?? undefined}
        error={props.error}
        photoData={input.uris}
        capturePhoto={input.onPressCapture}
        previewPhoto={({ payload }) => setPreview(payload)}
        discardPhoto={({ payload }) => input.onPressDiscard(payload)}
      />
      {input.isAdding ? (
        <View style={styles.waiting}>
          <Spinner />
        </View>
      ) : null}
      <SourceSheet
        isOpen={input.open === 'sources'}
        onTake={input.onPressCamera}
        onChoose={input.onPressGallery}
        onClose={input.onCloseSources}
      />
      {input.open === 'camera' ? (
        <Camera
          task={props.questId}
          userId={props.userId}
          closeCameraHandler={input.onCloseCamera}
        />
      ) : null}
      {preview ? <PreviewModal url={preview} handleCloseButton={() => setPreview('')} /> : null}
    </>
  );
});

const styles = StyleSheet.create({ waiting: { marginTop: -16, marginBottom: 24 } });
