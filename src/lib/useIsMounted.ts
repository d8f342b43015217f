import { type RefObject, useEffect, useRef } from 'react';

/** For async work that must not navigate or alert once its screen has unmounted. */
export function useIsMounted(): Readonly<RefObject<boolean>> {
  const isMounted = useRef(true);
  useEffect(() => {
    isMounted.current = true;
    return () => void (isMounted.current = false);
  }, []);
  return isMounted;
}
