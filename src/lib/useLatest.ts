import { type RefObject, useLayoutEffect, useRef } from 'react';

/** A ref to the latest render's value, for timers and async callbacks. */
export function useLatest<Value>(value: Value): Readonly<RefObject<Value>> {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
}
