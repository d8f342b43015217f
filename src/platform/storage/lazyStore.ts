import { type FastStore } from './fastStore.types';

type Value = string | number | boolean;

/**
 * Wraps a store that may not be available yet: after a reboot the keychain is locked until the
 * first unlock, and the app can be woken before that. Every access retries `open`; writes are
 * buffered in memory until it succeeds.
 */
export function lazyStore(open: () => FastStore | null): FastStore {
  let opened: FastStore | null = null;
  const pendingWrites = new Map<string, Value | undefined>();

  function current(): FastStore | null {
    if (opened) return opened;
    const store = open();
    if (!store) return null;
    for (const [key, value] of pendingWrites) {
      if (value === undefined) store.delete(key);
      else store.set(key, value);
    }
    pendingWrites.clear();
    opened = store;
    return store;
  }

  return {
    getString: (key) => {
      const store = current();
      if (store) return store.getString(key);
      const value = pendingWrites.get(key);
      return typeof value === 'string' ? value : undefined;
    },
    getNumber: (key) => {
      const store = current();
      if (store) return store.getNumber(key);
      const value = pendingWrites.get(key);
      return typeof value === 'number' ? value : undefined;
    },
    getBoolean: (key) => {
      const store = current();
      if (store) return store.getBoolean(key);
      const value = pendingWrites.get(key);
      return typeof value === 'boolean' ? value : undefined;
    },
    set: (key, value) => {
      const store = current();
      if (store) store.set(key, value);
      else pendingWrites.set(key, value);
    },
    delete: (key) => {
      const store = current();
      if (store) store.delete(key);
      else pendingWrites.set(key, undefined);
    },
  };
}
