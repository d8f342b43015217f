import { type Middleware, type Reducer, type Store, type UnknownAction } from '@reduxjs/toolkit';
import { stateText } from './stateText';

const KEY = 'root';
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

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Takes over each stored slice as a whole; slices that are not stored start afresh. */
export function restorable<State extends object>(reducer: Reducer<State>): Reducer<State> {
  return (state, action) => {
    if (action.type !== RESTORED) return reducer(state, action);
    const initial = reducer(undefined, { type: RESTORED });
    const stored = ('payload' in action ? action.payload : {}) as Partial<State>;
    const known = Object.entries(stored).filter(([slice, value]) => slice in initial && value);
    return { ...initial, ...Object.fromEntries(known) };
  };
}

function parse(text: string | null): object {
  try {
    const value: unknown = JSON.parse(text ?? '{}');
    return value && typeof value === 'object' ? value : {};
  } catch {
    // Storage writes whole texts or none, so a damaged one can never be read, however often.
    return {};
  }
}

/** A read that fails says nothing about what is stored: it is repeated until it succeeds. */
async function read(storage: Storage): Promise<object> {
  for (let wait = 100; ; wait = Math.min(wait * 2, LONGEST_READ_PAUSE)) {
    try {
      return parse(await storage.getItem(KEY));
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

  function start(store: Store): Persistor {
    let written: unknown;
    let writing = Promise.resolve();
    let timer: ReturnType<typeof setTimeout> | undefined;

    async function write() {
      clearTimeout(timer);
      timer = undefined;
      const state: object = store.getState();
      if (!isRestored || state === written) return;
      try {
        await storage.setItem(KEY, stateText(state));
        written = state;
      } catch {
        schedule();
      }
    }

    function flush() {
      writing = writing.then(write);
      return writing;
    }

    function schedule() {
      timer ??= setTimeout(flush, WRITE_DELAY);
    }

    async function restore() {
      const stored = await read(storage);
      isRestored = true;
      store.dispatch({ type: RESTORED, payload: stored });
      if (early.length === 0) written = store.getState();
      early.splice(0).forEach((action) => store.dispatch(action));
      store.subscribe(() => {
        // Timers may stand still in the background.
        if (isInBackground()) void flush();
        else schedule();
      });
      if (store.getState() !== written) schedule();
    }

    return { restored: restore(), isRestored: () => isRestored, flush };
  }

  return { middleware, start };
}
