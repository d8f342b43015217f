import { useEffect, useRef, useState } from 'react';
import { type PhotoPosition, searchPosition } from './searchPosition';
import { type useCameraAccess } from './useCameraAccess';

/** How long saving waits for a pending GPS fix before it continues without one. */
const POSITION_TIMEOUT_MS = 2000;

type Access = Pick<ReturnType<typeof useCameraAccess>, 'markDenied' | 'requestAccess'>;

/** Starts fetching the worker's position as soon as the camera has its permissions. */
export function usePhotoPosition(isReady: boolean, { markDenied, requestAccess }: Access) {
  const [isDetecting, setDetecting] = useState(false);
  const position = useRef<PhotoPosition | null>(null);
  const resolveWait = useRef(() => {});

  useEffect(() => {
    if (!isReady) return;
    return searchPosition({
      onFound: (found) => {
        position.current = found;
        resolveWait.current();
        setDetecting(false);
      },
      onWaiting: setDetecting,
      onDenied: markDenied,
      requestAccess,
    });
  }, [isReady, markDenied, requestAccess]);

  const findPosition = async () => {
    if (!position.current) {
      await new Promise<void>((resolve) => {
        resolveWait.current = resolve;
        setTimeout(resolve, POSITION_TIMEOUT_MS);
      });
    }
    return position.current;
  };
  return { isDetecting, findPosition };
}
