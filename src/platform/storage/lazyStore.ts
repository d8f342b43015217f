import { type FastStore } from './fastStore.types';

type Value = string | number | boolean;

/**
 * A store that may not open yet: a phone that was restarted keeps its keys locked until the worker
 * unlocks it, and the app may be woken before. Every use tries again; what was written meanwhile
 * is kept in memory and goes in first.
 */
export function lazyStore(open: () => FastStore | null): FastStore {
  let opened: FastStore | null = null;
  const waiting = new Map<string, Value | undefined>();

  function current(): FastStore | null {
    if (opened) return opened;
    const store = open();
    if (!store) return null;
    for (const [key, value] of waiting) {
      if (value === undefined) store.delete(key);
      else store.set(key, value);
    }
    waiting.clear();
    opened = store;
    return store;
  }

  return {
    getString: (key) => {
      const store = current();
      if (store) return store.getString(key);
      const value = waiting.get(key);
      return typeof value === 'string' ? value : undefined;
    },
    getNumber: (key) => {
      const store = current();
      if (store) return store.getNumber(key);
      const value = waiting.get(key);
      return typeof value === 'number' ? value : undefined;
    },
    getBoolean: (key) => {
      const store = current();
      if (store) return store.getBoolean(key);
      const value = waiting.get(key);
      return typeof value === 'boolean' ? value : undefined;
    },
    set: (key, value) => {
      const store = current();
      if (store) store.set(key, value);
      else waiting.set(key, value);
    },
    delete: (key) => {
      const store = current();
      if (store) store.delete(key);
      else waiting.set(key, undefined);
    },
  };
}
