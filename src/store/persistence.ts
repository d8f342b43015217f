import { type Middleware, type Reducer, type Store, type UnknownAction } from '@reduxjs/toolkit';
import { isRecord } from '@/lib/isRecord';
import { pause } from '@/lib/pause';
import { storedValue } from '@/lib/storedValue';
import { serializeSlice } from './serializeSlice';

export const RESTORED = 'STATE_RESTORED';
/** Batches writes, so that typing does not write on every keystroke. */
const WRITE_DELAY_MS = 500;
const MAX_READ_RETRY_DELAY_MS = 5000;

type Storage = {
  getItem: (key: string) => Promise<string | null>;
  setItem: (key: string, value: string) => Promise<void>;
};

type Persistor = {
  /** Resolves once the store is rehydrated. */
  restored: Promise<void>;
  isRestored: () => boolean;
  /** Writes pending changes. Await it before anything that reloads or ends the JS runtime. */
  flush: () => Promise<void>;
  /** Resolves once all changes so far are on disk. `flush` also resolves after a failed write. */
  saved: () => Promise<void>;
};

/**
 * One key per slice: a courier's position changes every few seconds, and must not rewrite a day's
 * orders each time.
 */
const keyOf = (slice: string) => `root/${slice}`;

/** Without each null that would replace a list or an object of the initial state. */
function withoutNulls(slice: Record<string, unknown>, defaults: object) {
  const needsValue = new Map(Object.entries(defaults).map(([name, value]) => [name, !!value]));
  return Object.fromEntries(
    Object.entries(slice).filter(([name, value]) => value !== null || !needsValue.get(name)),
  );
}

/**
 * Lays each stored slice over its initial state, which supplies missing top-level fields. The slice's
 * reducer then gets the action too.
 */
export function withRehydration<State extends object>(reducer: Reducer<State>): Reducer<State> {
  return (state, action) => {
    if (action.type !== RESTORED) return reducer(state, action);
    const initial = reducer(undefined, { type: RESTORED });
    const stored = ('payload' in action ? action.payload : {}) as Record<string, unknown>;
    const slices = Object.entries(initial).map(([name, defaults]: [string, object]) => {
      const slice = stored[name];
      return [name, isRecord(slice) ? { ...defaults, ...withoutNulls(slice, defaults) } : defaults];
    });
    return reducer(Object.fromEntries(slices) as State, action);
  };
}

/**
 * A failed read does not mean that nothing is stored, so it is retried with backoff until it
 * succeeds. Corrupt JSON is not retried.
 */
async function read(storage: Storage, slice: string): Promise<[string, unknown]> {
  for (let delayMs = 100; ; delayMs = Math.min(delayMs * 2, MAX_READ_RETRY_DELAY_MS)) {
    try {
      return [slice, storedValue(await storage.getItem(keyOf(slice)))];
    } catch {
      await pause(delayMs);
    }
  }
}

/**
 * Persists a Redux store. Nothing is written before rehydration. Actions dispatched earlier (in a
 * headless start, for one) are replayed on top of the rehydrated state.
 */
export function createPersistence(storage: Storage, isInBackground: () => boolean) {
  const earlyActions: UnknownAction[] = [];
  let isRestored = false;

  const middleware: Middleware = () => (next) => (action) => {
    if (!isRestored) earlyActions.push(action as UnknownAction);
    return next(action);
  };

  function start(store: Store<Record<string, unknown>>): Persistor {
    const slices = Object.keys(store.getState());
    /** The last value of each slice passed to `setItem`. */
    const lastWritten: Record<string, unknown> = {};
    let writing: Promise<unknown> = Promise.resolve();
    let timer: ReturnType<typeof setTimeout> | undefined;
    let runningWrites = 0;
    /** The resolvers of `saved`, before and after a write has started on their changes. */
    const waiting: (() => void)[] = [];
    const beingWritten: (() => void)[] = [];

    async function write(): Promise<void> {
      clearTimeout(timer);
      timer = undefined;
      if (!isRestored) return;
      runningWrites += 1;
      beingWritten.push(...waiting.splice(0));
      const state = store.getState();
      const changed = slices.filter((slice) => state[slice] !== lastWritten[slice]);
      // In parallel: a closing page will not live to see the first write finish.
      const results = await Promise.allSettled(
        changed.map((slice) => writeSlice(slice, state[slice])),
      );
      runningWrites -= 1;
      if (results.some(({ status }) => status === 'rejected')) schedule();
      // A write that is still running may be an older one, and overwrite this one.
      const isSaved = runningWrites === 0 && slices.every((slice) => lastWritten[slice]);
      if (isSaved) beingWritten.splice(0).forEach((resolve) => resolve());
    }

    async function writeSlice(slice: string, value: unknown): Promise<void> {
      lastWritten[slice] = value;
      const succeeded = await storage.setItem(keyOf(slice), serializeSlice(value)).then(
        () => true,
        () => false,
      );
      // A newer write started meanwhile, and this one may have overwritten it.
      const isStale = lastWritten[slice] !== value;
      if (succeeded && !isStale) return;
      lastWritten[slice] = undefined;
      if (!succeeded) throw new Error('The storage took nothing');
      await write();
    }

    /** Does not wait for earlier writes before starting, since the page may be closing. */
    async function flush() {
      writing = Promise.all([writing, write()]);
      await writing;
    }

    function schedule() {
      timer ??= setTimeout(flush, WRITE_DELAY_MS);
    }

    function requestWrite() {
      // Timers may be paused in the background.
      if (isInBackground()) void flush();
      else schedule();
    }

    async function restore() {
      const stored = await Promise.all(slices.map((slice) => read(storage, slice)));
      isRestored = true;
      store.dispatch({ type: RESTORED, payload: Object.fromEntries(stored) });
      Object.assign(lastWritten, store.getState());
      store.subscribe(requestWrite);
      earlyActions.splice(0).forEach((action) => store.dispatch(action));
    }

    const restored = restore();

    async function saved() {
      await restored;
      const saving = new Promise<void>((resolve) => waiting.push(resolve));
      requestWrite();
      await saving;
    }

    return { restored, isRestored: () => isRestored, flush, saved };
  }

  return { middleware, start };
}
