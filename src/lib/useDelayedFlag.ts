import { useEffect, useState } from 'react';

/** What takes less needs no sign of waiting, which would only flash up. */
const PATIENCE_MS = 300;

/** Whether something has been waited for so long that the worker should be shown it. */
export function useDelayedFlag(isWaiting: boolean): boolean {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    if (!isWaiting) return;
    const patience = setTimeout(() => setLate(true), PATIENCE_MS);
    return () => {
      clearTimeout(patience);
      setLate(false);
    };
  }, [isWaiting]);
  return isWaiting && isLate;
}
