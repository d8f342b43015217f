import { useState } from 'react';
import { useLatest } from './useLatest';

type Methods = { [name: string]: (...args: never[]) => unknown };

/**
 * Functions that stay the same while the component lives, but do what its latest drawing says: what
 * they are handed to need not be drawn again, and a late caller does not act on old values.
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
