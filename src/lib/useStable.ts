import { useState } from 'react';
import { useLatest } from './useLatest';

type Methods = { [name: string]: (...args: never[]) => unknown };

/**
 * Callbacks with a stable identity that always run the latest render's closure: memoised children
 * do not re-render, and async callers do not see stale values.
 */
export function useStable<Own extends Methods>(methods: Own): Own {
  const latest = useLatest(methods);
  const [stable] = useState(() => {
    const names = Object.keys(methods) as (keyof Own)[];
    const calls = names.map((name) => [
      name,
      (...args: never[]) => latest.current[name]?.(...args),
    ]);
    return Object.fromEntries(calls) as Own;
  });
  return stable;
}
