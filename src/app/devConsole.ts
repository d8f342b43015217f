import { settings } from '@/platform/settings';
import { asyncStore } from '@/platform/storage/asyncStore';
import { rootNavigation } from './navigator/rootNavigation';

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

/**
 * In development builds the console reads and changes what the phone keeps, as `dovraStorage`, and
 * opens any route, as `dovraNavigation.navigate('FormScreen', {…})`.
 */
if (settings.devTools) {
  Object.assign(globalThis, { dovraStorage: storage, dovraNavigation: rootNavigation });
}
