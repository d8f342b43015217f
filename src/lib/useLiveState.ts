import { useCallback, useRef, useState } from 'react';

/**
 * State for flows that wait for answers: `get` tells how things stand now, not how they stood when
 * the screen was last drawn.
 */
export function useLiveState<State extends object>(initial: State | (() => State)) {
  const [state, setState] = useState(initial);
  const latest = useRef(state);
  const get = useCallback(() => latest.current, []);
  const set = useCallback((changes: Partial<State>) => {
    latest.current = { ...latest.current, ...changes };
    setState(latest.current);
  }, []);
  return { state, get, set };
}
