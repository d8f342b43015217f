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
  /** The task's id; stamped into the photo. */
  task?: string;
  userId?: string;
  /** Called without arguments when the camera is closed without a photo. */
  closeCameraHandler: (
    file?: string,
    position?: PhotoPosition | null,
    orientation?: number,
    time?: number,
  ) => void;
};

type Work = 'taking' | 'saving' | null;

/** Takes one photo, while the position is being looked for. */
export function useEvidenceCamera({ task = '', closeCameraHandler }: CameraProps) {
  const access = useCameraAccess();
  const isReady = access.isPermitted && access.isLocationEnabled === true;
  const { isDetecting, findPosition } = usePhotoPosition(isReady, access);
  const [isFront, setFront] = useState(false);
  const [isPreviewReady, setPreviewReady] = useState(false);
  const [shot, setShot] = useState<CapturedPhoto | null>(null);
  const [work, setWork] = useState<Work>(null);
  const camera = useRef<CameraHandle>(null);
  /** Two presses can come before the first has drawn the button busy. */
  const working = useRef<Work>(null);
  const isMounted = useIsMounted();

  const once = async (kind: Work, run: () => Promise<void>) => {
    if (working.current) return;
    working.current = kind;
    setWork(kind);
    await run().catch(() => {
      // A full phone, for one. What failed can be pressed again.
      if (isMounted.current) showAlert(strings.errorOops, strings.pictureNotSaved);
    });
    working.current = null;
    setWork(null);
  };

  const takePicture = () =>
    once('taking', async () => {
      const taken = await camera.current?.takePicture();
      if (taken && isMounted.current) setShot(taken);
      else if (taken) deleteImages([taken.uri]);
    });

  const savePicture = () =>
    once('saving', async () => {
      if (!shot) return;
      const [time, place] = await Promise.all([getNetworkTime(), findPosition()]);
      await savePhoto(task, place, shot.uri, shot.orientation, time);
      if (!isMounted.current) return;
      setShot(null);
      closeCameraHandler(shot.uri, place, shot.orientation, time);
    });

  const discardPicture = () => {
    // A photo that is being saved is handed over in a moment.
    if (working.current === 'saving') return;
    if (shot) deleteImages([shot.uri]);
    setShot(null);
  };

  const onCloseCamera = () => {
    if (working.current === 'saving') return;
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
    work,
    takePicture,
    savePicture,
    discardPicture,
    onCloseCamera,
    onCameraReady: () => setPreviewReady(true),
    flipCamera: () => setFront((was) => !was),
  };
}
