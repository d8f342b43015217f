/*
 * Runs a photo question from the press to the changed answer. A press opens the camera, the source
 * sheet or the gallery, and the resulting files go to `usePhotos`, which reports the new answer.
 * The paths in that answer return through `usePhotoUris` as the URIs to display.
 */
import { useEffect, useState } from 'react';
import { strings } from '@/locales';
import { pickPhotos } from '@/platform/camera/gallery';
import { showAlert } from '@/platform/dialogs/alert';
import { askMediaImagePermissions } from '@/services/device/permissions';
import { type CameraProps } from '../../camera/useEvidenceCamera';
import { type ImageInputProps } from '../fields.types';
import { prunePhotos } from './prunePhotos';
import { usePhotos } from './usePhotos';
import { usePhotoUris } from './usePhotoUris';

export type ImageInputLogicProps = ImageInputProps & { onFocus: () => void; onCancel: () => void };

/** Source selection and previews for `ImageInput`. */
export function useImageInput(props: ImageInputLogicProps) {
  const { question, answer, onFocus, onCancel } = props;
  /** Which overlay is open. */
  const [open, setOpen] = useState<'camera' | 'sources' | null>(null);
  const { isAdding, addShot, addPicked, discard } = usePhotos(
    answer,
    props.onChange,
    props.readAnswer && (() => props.readAnswer?.(question.id) as typeof answer),
  );
  const shown = usePhotoUris((answer ?? []).map(({ local }) => local));

  // `onNothing` runs when no photo was added, whether the pick was empty, failed or could not be
  // stored.
  const pick = async (onNothing?: () => void) => {
    // The outcome is ignored, so a refused permission does not stop the picker from being tried.
    await askMediaImagePermissions().catch(() => false);
    const picked = await pickPhotos().catch(() => {
      // One of them could not be read, such as a photo that is only in the cloud.
      showAlert(strings.errorOops, strings.pictureNotSaved);
      return [];
    });
    if (picked.length === 0) return onNothing?.();
    const adding = addPicked(picked);
    // The promise is handed over before it is awaited, so the page can hold back submitting while
    // the photos are stored.
    props.awaitAnswer?.(adding);
    if (!(await adding)) onNothing?.();
  };

  const onPressCapture = () => {
    const source = props.countSoftReject ? 'both' : question.image_source;
    if (source === 'gallery') void pick();
    else setOpen(source === 'camera' ? 'camera' : 'sources');
    onFocus();
  };

  useEffect(() => {
    void prunePhotos().catch(() => {});
    if (props.openCameraOnRender) onPressCapture();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- on mount only
  }, []);

  const onCloseCamera: CameraProps['closeCameraHandler'] = (file, position, orientation, time) => {
    setOpen(null);
    if (file) addShot(file, position, orientation, time);
    else onCancel();
  };

  return {
    open,
    isAdding,
    uris: shown.map(({ uri }) => uri),
    onPressCapture,
    onPressCamera: () => setOpen('camera'),
    // Unlike a gallery opened directly, one chosen from the sheet reports an empty result as
    // cancelling.
    onPressGallery: () => {
      setOpen(null);
      void pick(onCancel);
    },
    onCloseSources: () => {
      setOpen(null);
      onCancel();
    },
    onCloseCamera,
    onPressDiscard: (discarded: string) => {
      // `Photo` reports the displayed URI, but `discard` needs the stored path, so it is looked up
      // here.
      const photo = shown.find(({ uri }) => uri === discarded);
      if (photo) discard(photo.local);
    },
  };
}
