import { fastStore } from '@/platform/storage/fastStore';

const KEY = 'RESTARTED';

/** Tells the next JS instance that it was started by a reload, not a cold launch. */
export const restartMark = {
  set: () => fastStore.set(KEY, true),
  remove: () => fastStore.delete(KEY),
  /** Reads and clears the mark. */
  take: () => {
    const isSet = fastStore.getBoolean(KEY) === true;
    if (isSet) fastStore.delete(KEY);
    return isSet;
  },
};
