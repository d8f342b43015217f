import { useCallback, useRef, useState } from 'react';

/**
 * Runs one action at a time, so that a double press sends one request. While an action is in
 * flight `isBusy` is true and further calls resolve to `undefined` without running. Actions that
 * must exclude each other share one hook. `runExclusive` is stable.
 *
 *     const onPressSave = () => void runExclusive(save);
 */
export function useExclusive() {
  const [isBusy, setBusy] = useState(false);
  // The second press can arrive before the state above has rendered.
  const isRunning = useRef(false);

  const runExclusive = useCallback(async <Result>(action: () => Promise<Result> | Result) => {
    if (isRunning.current) return undefined;
    isRunning.current = true;
    setBusy(true);
    try {
      return await action();
    } finally {
      isRunning.current = false;
      setBusy(false);
    }
  }, []);

  return { isBusy, runExclusive };
}
