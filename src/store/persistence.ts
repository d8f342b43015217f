import { type Middleware, type Reducer, type Store, type UnknownAction } from '@reduxjs/toolkit';
import { pause } from '@/lib/pause';
import { storedValue } from '@/lib/storedValue';
import { serializeSlice } from './serializeSlice';

const RESTORED = 'STATE_RESTORED';
/** A change waits this long for others, so that typing does not write at every letter. */
const WRITE_DELAY = 500;
const LONGEST_READ_PAUSE = 5000;

export type Storage = {
  getItem: (key: string) => Promise<string | null>;
  setItem: (key: string, value: string) => Promise<void>;
};

export type Persistor = {
  /** Resolves once the stored state is in the store. */
  restored: Promise<void>;
  isRestored: () => boolean;
  /** Writes what is still waiting. Await it before anything that ends the running script. */
  flush: () => Promise<void>;
};

/**
 * Each slice has a key of its own: a courier's position changes every few seconds, and must not
 * write a day's orders out each time.
 */
const keyOf = (slice: string) => `root/${slice}`;

/** Takes over each stored slice as a whole; slices that are not stored start afresh. */
export function withRehydration<State extends object>(reducer: Reducer<State>): Reducer<State> {
  return (state, action) => {
    if (action.type !== RESTORED) return reducer(state, action);
    const initial = reducer(undefined, { type: RESTORED });
    const stored = ('payload' in action ? action.payload : {}) as Partial<State>;
    const known = Object.entries(stored).filter(([slice, value]) => slice in initial && value);
    return { ...initial, ...Object.fromEntries(known) };
  };
}

/**
 * A read that fails says nothing about what is stored: it is repeated until it succeeds. A text that
 * arrives but is damaged stays so, however often it is read.
 */
async function read(storage: Storage, slice: string): Promise<[string, unknown]> {
  for (let wait = 100; ; wait = Math.min(wait * 2, LONGEST_READ_PAUSE)) {
    try {
      return [slice, storedValue(await storage.getItem(keyOf(slice)))];
    } catch {
      await pause(wait);
    }
  }
}

/**
 * Keeps a store's state in the device's storage. Nothing is written before the stored state has
 * been read. What happens before, in a headless start for one, is applied again on top of it.
 */
export function createPersistence(storage: Storage, isInBackground: () => boolean) {
  const early: UnknownAction[] = [];
  let isRestored = false;

  const middleware: Middleware = () => (next) => (action) => {
    if (!isRestored) early.push(action as UnknownAction);
    return next(action);
  };

  function start(store: Store<Record<string, unknown>>): Persistor {
    const slices = Object.keys(store.getState());
    /** What the storage was given last of each slice. */
    const given: Record<string, unknown> = {};
    let writing: Promise<unknown> = Promise.resolve();
    let timer: ReturnType<typeof setTimeout> | undefined;

    async function write(): Promise<void> {
      clearTimeout(timer);
      timer = undefined;
      if (!isRestored) return;
      const state = store.getState();
      const changed = slices.filter((slice) => state[slice] !== given[slice]);
      // All at once: a page that is closing does not live to see the first one end.
      const results = await Promise.allSettled(changed.map((slice) => keep(slice, state[slice])));
      if (results.some(({ status }) => status === 'rejected')) schedule();
    }

    async function keep(slice: string, value: unknown): Promise<void> {
      given[slice] = value;
      const isKept = await storage.setItem(keyOf(slice), serializeSlice(value)).then(
        () => true,
        () => false,
      );
      // A newer text was given meanwhile, and this one may have ended over it.
      const isOld = given[slice] !== value;
      if (isKept && !isOld) return;
      given[slice] = undefined;
      if (!isKept) throw new Error('The storage took nothing');
      await write();
    }

    /** Waits for no earlier write before it begins, for the same reason. */
    async function flush() {
      writing = Promise.all([writing, write()]);
      await writing;
    }

    function schedule() {
      timer ??= setTimeout(flush, WRITE_DELAY);
    }

    async function restore() {
      const stored = await Promise.all(slices.map((slice) => read(storage, slice)));
      isRestored = true;
      store.dispatch({ type: RESTORED, payload: Object.fromEntries(stored) });
      Object.assign(given, store.getState());
      store.subscribe(() => {
        // Timers may stand still in the background.
        if (isInBackground()) void flush();
        else schedule();
      });
      early.splice(0).forEach((action) => store.dispatch(action));
    }

    return { restored: restore(), isRestored: () => isRestored, flush };
  }

  return { middleware, start };
}
