import { asyncStore } from '@/platform/asyncStore';
import { settings } from '@/platform/settings';

const storage = {
  list: async () => {
    const keys = await asyncStore.getAllKeys();
    const entries = keys.map(async (key) => [key, await asyncStore.getItem(key)] as const);
    return Object.fromEntries(await Promise.all(entries));
  },
  set: asyncStore.setItem,
  clear: async () => {
    for (const key of await asyncStore.getAllKeys()) await asyncStore.removeItem(key);
  },
};

/** Developers read and change what the phone keeps from the console, as `dovraStorage`. */
if (settings.devTools) Object.assign(globalThis, { dovraStorage: storage });
