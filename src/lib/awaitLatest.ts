import { type RefObject } from 'react';

/** Waits for the promise in the ref, and for any that replaces it meanwhile. */
export async function awaitLatest(latest: RefObject<Promise<unknown> | undefined>): Promise<void> {
  let awaited: Promise<unknown> | undefined;
  while (awaited !== latest.current) {
    awaited = latest.current;
    await awaited;
  }
}
