import { storedValue } from '@/lib/storedValue';
import { type AsyncStore } from './asyncStore.types';
import { openTable } from './database.web';
import { fastStore } from './fastStore.web';

const run = openTable('quorvi');

const put = (key: string, value: string) => run('readwrite', (store) => store.put(value, key));

/**
 * Browsers drop some of what a page gives its database while it closes, but nothing of what it gives
 * the fast store. So a hidden page, which may never be seen again, also puts its texts there until
 * the database has them.
 */
const UNSAFE = 'UNSAFE_TEXTS';

const unsafeTexts = () => storedValue<Record<string, string>>(fastStore.getString(UNSAFE)) ?? {};

function note(key: string, value: string): void {
  try {
    fastStore.set(UNSAFE, JSON.stringify({ ...unsafeTexts(), [key]: value }));
  } catch {
    // It has little room. The database alone will mostly do.
  }
}

function forget(key: string, value?: string): void {
  const { [key]: noted, ...others } = unsafeTexts();
  // A newer text is not safe yet.
  if (noted === undefined || (value !== undefined && noted !== value)) return;
  if (Object.keys(others).length) fastStore.set(UNSAFE, JSON.stringify(others));
  else fastStore.delete(UNSAFE);
}

async function takeOver(): Promise<void> {
  const texts = Object.entries(unsafeTexts());
  await Promise.all(texts.map(([key, value]) => put(key, value).then(() => forget(key, value))));
}

let taking: Promise<void> | undefined;

/** Before anything else the database gets what the page before it could not make sure of. */
const ready = () => (taking ??= takeOver().catch(() => {}));

export const asyncStore: AsyncStore = {
  getItem: async (key) => {
    await ready();
    const value: unknown = await run('readonly', (store) => store.get(key));
    return typeof value === 'string' ? value : null;
  },
  setItem: async (key, value) => {
    await ready();
    if (globalThis.document?.hidden) note(key, value);
    await put(key, value);
    forget(key, value);
  },
  removeItem: async (key) => {
    await ready();
    forget(key);
    await run('readwrite', (store) => store.delete(key));
  },
  getAllKeys: async () => {
    await ready();
    return (await run('readonly', (store) => store.getAllKeys())).map(String);
  },
};
