import { useEffect, useRef, useState } from 'react';
import { type PhotoPosition, searchPosition } from './searchPosition';
import { type useCameraAccess } from './useCameraAccess';

/** A photo without a place proves little, so that saving one waits for it, but not for long. */
const PATIENCE_MS = 2000;

type Access = Pick<ReturnType<typeof useCameraAccess>, 'refuse' | 'askAgain'>;

/** Where the worker stands, looked for from the moment on at which the camera may see. */
export function useShotPosition(isReady: boolean, { refuse, askAgain }: Access) {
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
      onRefused: refuse,
      askAgain,
    });
  }, [isReady, refuse, askAgain]);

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
