import { fastStore } from '@/platform/storage/fastStore';

const KEY = 'RESTARTED';

/** Tells the script that starts next that the app went on running. */
export const restartMark = {
  set: () => fastStore.set(KEY, true),
  remove: () => fastStore.delete(KEY),
  /** Answers once. */
  take: () => {
    const isSet = fastStore.getBoolean(KEY) === true;
    if (isSet) fastStore.delete(KEY);
    return isSet;
  },
};
