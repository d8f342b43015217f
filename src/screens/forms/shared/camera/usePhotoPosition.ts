import { useEffect, useRef, useState } from 'react';
import { type PhotoPosition, searchPosition } from './searchPosition';
import { type useCameraAccess } from './useCameraAccess';

/** A photo without a place proves little, so that saving one waits for it, but not for long. */
const PATIENCE_MS = 2000;

type Access = Pick<ReturnType<typeof useCameraAccess>, 'markDenied' | 'requestAccess'>;

/** Where the worker stands, looked for from the moment on at which the camera may see. */
export function usePhotoPosition(isReady: boolean, { markDenied, requestAccess }: Access) {
  const [isDetecting, setDetecting] = useState(false);
  const position = useRef<PhotoPosition | null>(null);
  const tell = useRef(() => {});

  useEffect(() => {
    if (!isReady) return;
    return searchPosition({
      onFound: (found) => {
        position.current = found;
        tell.current();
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
        tell.current = resolve;
        setTimeout(resolve, PATIENCE_MS);
      });
    }
    return position.current;
  };
  return { isDetecting, findPosition };
}
