import { fastStore } from '@/platform/storage/fastStore';

const KEY = 'RESTARTED';

/** Tells the next JS instance that it was started by a reload, and which link it has to open. */
export const restartMark = {
  set: (link: string) => fastStore.set(KEY, link),
  remove: () => fastStore.delete(KEY),
  /** Reads and clears the mark. Undefined after a cold launch, empty without a link. */
  take: () => {
    const link = fastStore.getString(KEY);
    if (link !== undefined) fastStore.delete(KEY);
    return link;
  },
};
