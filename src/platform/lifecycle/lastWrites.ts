import { pause } from '@/lib/pause';

type Write = () => Promise<unknown>;

const writes = new Set<Write>();
const LONGEST_WAIT = 2000;

/** Adds something that must be stored before the script starts anew. */
export const beforeRestart = (write: Write): void => void writes.add(write);

/** A device that cannot store must still be able to start anew, so the wait has an end. */
export const lastWrites = (): Promise<unknown> =>
  Promise.race([Promise.allSettled(Array.from(writes, (write) => write())), pause(LONGEST_WAIT)]);
