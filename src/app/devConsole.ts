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
 * In development builds, exposes console helpers: `dovraStorage` reads and writes storage, and
 * `dovraNavigation.navigate('FormScreen', {…})` opens any route.
 */
if (settings.devTools) {
  Object.assign(globalThis, { dovraStorage: storage, dovraNavigation: rootNavigation });
}
