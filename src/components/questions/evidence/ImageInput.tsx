import { memo, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Photo } from '@/app-components/form/photo/Photo';
import { PreviewModal } from '@/app-components/form/photo/PreviewModal';
import { pickPhotos } from '@/platform/gallery';
import { askMediaImagePermissions } from '@/services/permissions';
import { prunePhotos } from '@/services/submission/prunePhotos';
import { useStable } from '@/services/useStable';
import { color } from '@/theme/color';
import { Camera } from '../../camera/Camera';
import { type CameraProps } from '../../camera/useEvidenceCamera';
import { type ImageInputProps } from '../fields.types';
import { SourceSheet } from './SourceSheet';
import { useAddresses } from './useAddresses';
import { usePhotos } from './usePhotos';

/** Photos as evidence, taken with the app's camera or chosen from the gallery. */
export function ImageInput({ onChange, onFocus, onCancel, ...props }: ImageInputProps) {
  const handlers = useStable({
    onChange,
    onFocus: () => onFocus?.(),
    onCancel: () => onCancel?.(),
  });
  return <Input {...props} {...handlers} />;
}

type Props = ImageInputProps & { onFocus: () => void; onCancel: () => void };

const Input = memo(function Input(props: Props) {
  const { question, answer, onFocus, onCancel } = props;
  const [open, setOpen] = useState<'camera' | 'sources' | null>(null);
  const [preview, setPreview] = useState('');
  const { isAdding, addShot, addPicked, discard } = usePhotos(answer, props.onChange);
  const shown = useAddresses((answer ?? []).map(({ local }) => local));

  const pick = async (onNothing?: () => void) => {
    await askMediaImagePermissions().catch(() => false);
    const picked = await pickPhotos().catch(() => []);
    if (picked.length === 0) return onNothing?.();
    const adding = addPicked(picked);
    props.awaitAnswer?.(adding);
    if (!(await adding)) onNothing?.();
  };

  const capture = () => {
    const source = props.countSoftReject ? 'both' : question.image_source;
    if (source === 'gallery') void pick();
    else setOpen(source === 'camera' ? 'camera' : 'sources');
    onFocus();
  };

  useEffect(() => {
    void prunePhotos().catch(() => {});
    if (props.openCameraOnRender) capture();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- only when it is first shown
  }, []);

  const closeCamera: CameraProps['closeCameraHandler'] = (file, position, orientation, time) => {
    setOpen(null);
    if (file) addShot(file, position, orientation, time);
    else onCancel();
  };

  return (
    <>
      <Photo
        isDark
        question={question.title}
        helper={question.description}
        buttonText={question.helper ?? undefined}
        error={props.error}
        photoData={shown.map(({ address }) => address)}
        capturePhoto={capture}
        previewPhoto={({ payload }) => setPreview(payload)}
        discardPhoto={({ payload }) => {
          const photo = shown.find(({ address }) => address === payload);
          if (photo) discard(photo.local);
        }}
      />
      {isAdding ? (
        <View style={styles.waiting}>
          <ActivityIndicator color={color.brand.primary} />
        </View>
      ) : null}
      <SourceSheet
        isOpen={open === 'sources'}
        onTake={() => setOpen('camera')}
        onChoose={() => {
          setOpen(null);
          void pick(onCancel);
        }}
        onClose={() => {
          setOpen(null);
          onCancel();
        }}
      />
      {open === 'camera' ? (
        <Camera task={props.questId} userId={props.userId} closeCameraHandler={closeCamera} />
      ) : null}
      {preview ? <PreviewModal url={preview} handleCloseButton={() => setPreview('')} /> : null}
    </>
  );
});

const styles = StyleSheet.create({ waiting: { marginTop: -16, marginBottom: 24 } });
