import { useEffect, useState } from 'react';

/** A spinner for a shorter wait would only flash. */
const DELAY_MS = 300;

/** Turns true once `isWaiting` has been true for a moment, and false at once with it. */
export function useDelayedFlag(isWaiting: boolean): boolean {
  const [hasElapsed, setElapsed] = useState(false);
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => setElapsed(true), DELAY_MS);
    return () => {
      clearTimeout(timer);
      setElapsed(false);
    };
  }, [isWaiting]);
  return isWaiting && hasElapsed;
}
