import { useRef, useState } from 'react';
import { useIsMounted } from '@/lib/useIsMounted';
import { strings } from '@/locales';
import { type CameraHandle, type CapturedPhoto } from '@/platform/camera/camera.types';
import { showAlert } from '@/platform/dialogs/alert';
import { savePhoto } from '@/services/device/photos';
import { getNetworkTime } from '@/services/device/time';
import { deleteImages } from '@/services/submission/deleteImages';
import { type PhotoPosition } from './searchPosition';
import { useCameraAccess } from './useCameraAccess';
import { usePhotoPosition } from './usePhotoPosition';

export type CameraProps = {
  /** The task id, written to the photo's EXIF data. */
  task?: string;
  userId?: string;
  /** The caller relies on the copy in the photo library, so saving fails without it. */
  needsLibraryCopy?: boolean;
  /** Called without arguments when the camera is closed without a photo. */
  closeCameraHandler: (
    file?: string,
    position?: PhotoPosition | null,
    orientation?: number,
    time?: number,
  ) => void;
};

type Operation = 'taking' | 'saving' | null;

/** Takes and saves one photo while the position is fetched in parallel. */
export function useEvidenceCamera({
  task = '',
  needsLibraryCopy = false,
  closeCameraHandler,
}: CameraProps) {
  const access = useCameraAccess();
  const isReady = access.isPermitted && access.isLocationEnabled === true;
  const { isDetecting, findPosition } = usePhotoPosition(isReady, access);
  const [isFront, setFront] = useState(false);
  const [isPreviewReady, setPreviewReady] = useState(false);
  const [shot, setShot] = useState<CapturedPhoto | null>(null);
  const [busyWith, setBusyWith] = useState<Operation>(null);
  const camera = useRef<CameraHandle>(null);
  /** A ref, because a second press can arrive before the busy state renders. */
  const busyRef = useRef<Operation>(null);
  const isMounted = useIsMounted();

  const runExclusive = async (kind: Operation, run: () => Promise<void>) => {
    if (busyRef.current) return;
    busyRef.current = kind;
    setBusyWith(kind);
    await run().catch(() => {
      // For example, storage is full. The worker can retry.
      if (isMounted.current) showAlert(strings.errorOops, strings.pictureNotSaved);
    });
    busyRef.current = null;
    setBusyWith(null);
  };

  const takePicture = () =>
    runExclusive('taking', async () => {
      const taken = await camera.current?.takePicture();
      if (taken && isMounted.current) setShot(taken);
      else if (taken) deleteImages([taken.uri]);
    });

  const savePicture = () =>
    runExclusive('saving', async () => {
      if (!shot) return;
      const [time, position] = await Promise.all([getNetworkTime(), findPosition()]);
      await savePhoto(task, position, shot.uri, shot.orientation, time, needsLibraryCopy);
      if (!isMounted.current) return;
      setShot(null);
      closeCameraHandler(shot.uri, position, shot.orientation, time);
    });

  const discardPicture = () => {
    // The file is about to be passed to the caller, so it must not be deleted.
    if (busyRef.current === 'saving') return;
    if (shot) deleteImages([shot.uri]);
    setShot(null);
  };

  const onCloseCamera = () => {
    if (busyRef.current === 'saving') return;
    discardPicture();
    closeCameraHandler();
  };

  return {
    ...access,
    camera,
    isReady,
    isDetecting,
    isFront,
    isPreviewReady,
    shot,
    busyWith,
    takePicture,
    savePicture,
    discardPicture,
    onCloseCamera,
    onCameraReady: () => setPreviewReady(true),
    flipCamera: () => setFront((was) => !was),
  };
}
