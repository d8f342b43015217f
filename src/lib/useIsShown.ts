import { type RefObject, useEffect, useRef } from 'react';

/** Work that outlasts its screen asks here before it takes the worker anywhere. */
export function useIsShown(): Readonly<RefObject<boolean>> {
  const isShown = useRef(true);
  useEffect(() => {
    isShown.current = true;
    return () => void (isShown.current = false);
  }, []);
  return isShown;
}
