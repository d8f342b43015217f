import { pause } from '@/lib/pause';

type Write = () => Promise<unknown>;

const writes = new Set<Write>();
const WRITE_TIMEOUT_MS = 2000;

/** Registers a write that must finish before the app reloads. */
export const beforeRestart = (write: Write): void => void writes.add(write);

/** Runs the registered writes, with a timeout so that broken storage cannot block a restart. */
export const lastWrites = (): Promise<unknown> =>
  Promise.race([
    Promise.allSettled(Array.from(writes, (write) => write())),
    pause(WRITE_TIMEOUT_MS),
  ]);
