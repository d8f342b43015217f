import { withTimeout } from '@/lib/withTimeout';

const CALL_TIMEOUT_MS = 2000;
/** If the app still runs by then, it is not going to reload. */
const RELOAD_TIMEOUT_MS = 10_000;

const running = new Set<Promise<unknown>>();
const reloads = new Set<Promise<void>>();
/** All waiting calls share one timeout, or an older write could run after a newer one. */
let release: Promise<unknown> | undefined;

/** Runs a call to expo-sqlite, but not while the app reloads. */
export async function storeCall<Result>(call: () => Promise<Result>): Promise<Result> {
  while (reloads.size > 0) {
    release ??= withTimeout(Promise.all(reloads), RELOAD_TIMEOUT_MS, () => reloads.clear()).finally(
      () => {
        release = undefined;
      },
    );
    await release;
  }
  const result = call();
  running.add(result);
  try {
    return await result;
  } finally {
    running.delete(result);
  }
}

/**
 * Runs `reload` once no call is running. Android keeps the database open when the app reloads, and a
 * read that is interrupted keeps its lock: every later write would fail until the process ends. New
 * calls wait, and go on if the reload fails.
 */
export async function reloadWhenIdle(reload: () => Promise<void>): Promise<void> {
  let resume = () => {};
  const failure = new Promise<void>((resolve) => (resume = resolve));
  reloads.add(failure);
  await withTimeout(Promise.allSettled(running), CALL_TIMEOUT_MS, () => {});
  try {
    await reload();
  } catch (error) {
    reloads.delete(failure);
    resume();
    throw error;
  }
}
