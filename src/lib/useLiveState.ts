import { useCallback, useRef, useState } from 'react';

/** State for async flows: `get` returns the current value, not the one of the last render. */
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
