import { type RefObject, useLayoutEffect, useRef } from 'react';

/** What the component was last drawn with, for timers and answers that outlast a drawing. */
export function useLatest<Value>(value: Value): Readonly<RefObject<Value>> {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
}
