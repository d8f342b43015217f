import { useEffect, useRef, useState } from 'react';
import { type CameraHandle, type Shot } from '@/platform/camera.types';
import { savePhoto } from '@/services/photos';
import { deleteImages } from '@/services/submission/deleteImages';
import { getNetworkTime } from '@/services/time';
import { type PhotoPosition, searchPosition } from './searchPosition';
import { useCameraAccess } from './useCameraAccess';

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
  const { isLocationEnabled, isPermitted, askAgain, refuse } = access;
  const [isDetecting, setDetecting] = useState(false);
  const [isFront, setFront] = useState(false);
  const [hasPicture, setPicture] = useState(false);
  const [shot, setShot] = useState<Shot | null>(null);
  const [work, setWork] = useState<Work>(null);
  const camera = useRef<CameraHandle>(null);
  const position = useRef<PhotoPosition | null>(null);
  /** Two presses can come before the first has drawn the button busy. */
  const isWorking = useRef(false);
  const isShown = useRef(true);

  useEffect(() => {
    isShown.current = true;
    return () => void (isShown.current = false);
  }, []);

  const isReady = isPermitted && isLocationEnabled === true;
  useEffect(() => {
    if (!isReady) return;
    return searchPosition({
      onFound: (found) => {
        position.current = found;
        setDetecting(false);
      },
      onWaiting: setDetecting,
      onRefused: refuse,
      askAgain,
    });
  }, [isReady, refuse, askAgain]);

  const once = async (kind: Work, run: () => Promise<void>) => {
    if (isWorking.current) return;
    isWorking.current = true;
    setWork(kind);
    // What failed can be pressed again.
    await run().catch(() => {});
    isWorking.current = false;
    setWork(null);
  };

  const takePicture = () =>
    once('taking', async () => {
      const taken = await camera.current?.takePicture();
      if (taken && isShown.current) setShot(taken);
      else if (taken) deleteImages([taken.uri]);
    });

  const savePicture = () =>
    once('saving', async () => {
      if (!shot) return;
      const time = await getNetworkTime();
      const place = position.current;
      await savePhoto(task, place, shot.uri, shot.orientation, time);
      if (!isShown.current) return;
      setShot(null);
      closeCameraHandler(shot.uri, place, shot.orientation, time);
    });

  const discardPicture = () => {
    if (shot) deleteImages([shot.uri]);
    setShot(null);
  };

  const onCloseCamera = () => {
    // A photo that is being saved is handed over in a moment.
    if (work === 'saving') return;
    discardPicture();
    closeCameraHandler();
  };

  return {
    ...access,
    camera,
    isReady,
    isDetecting,
    isFront,
    hasPicture,
    shot,
    work,
    takePicture,
    savePicture,
    discardPicture,
    onCloseCamera,
    onCameraReady: () => setPicture(true),
    flipCamera: () => setFront((was) => !was),
  };
}
