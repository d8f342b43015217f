import { type RefObject, useEffect, useRef } from 'react';

/** Work that outlasts its screen asks here before it takes the worker anywhere. */
export function useIsMounted(): Readonly<RefObject<boolean>> {
  const isMounted = useRef(true);
  useEffect(() => {
    isMounted.current = true;
    return () => void (isMounted.current = false);
  }, []);
  return isMounted;
}
