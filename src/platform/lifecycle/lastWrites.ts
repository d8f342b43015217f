import { pause } from '@/lib/pause';

type Write = () => Promise<unknown>;

const writes = new Map<Write, () => void>();
const WRITE_TIMEOUT_MS = 2000;

/**
 * Registers a write, or other work, that must finish before the app reloads. `undo` runs if the
 * reload fails.
 */
export const beforeRestart = (write: Write, undo = () => {}): void => void writes.set(write, undo);

/** Runs the registered writes, with a timeout so that broken storage cannot block a restart. */
export const lastWrites = (): Promise<unknown> =>
  Promise.race([
    Promise.allSettled(Array.from(writes.keys(), (write) => write())),
    pause(WRITE_TIMEOUT_MS),
  ]);

export const reloadFailed = (): void => writes.forEach((undo) => undo());
