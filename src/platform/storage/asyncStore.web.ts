import { storedValue } from '@/lib/storedValue';
import { type AsyncStore } from './asyncStore.types';
import { openTable } from './database.web';
import { fastStore } from './fastStore.web';

const run = openTable('quorvi');

const put = (key: string, value: string) => run('readwrite', (store) => store.put(value, key));

/**
 * Browsers can drop IndexedDB writes while a page closes, but not localStorage writes. So a hidden
 * page, which may be closing, also keeps its values in `fastStore` until IndexedDB has them.
 */
const BACKUP_KEY = 'UNSAFE_TEXTS';

const readBackups = () =>
  storedValue<Record<string, string>>(fastStore.getString(BACKUP_KEY)) ?? {};

function backUp(key: string, value: string): void {
  fastStore.set(BACKUP_KEY, JSON.stringify({ ...readBackups(), [key]: value }));
}

function clearBackup(key: string, value?: string): void {
  const { [key]: backup, ...others } = readBackups();
  // Keep the backup if it holds a newer value that is not committed yet.
  if (backup === undefined || (value !== undefined && backup !== value)) return;
  if (Object.keys(others).length) fastStore.set(BACKUP_KEY, JSON.stringify(others));
  else fastStore.delete(BACKUP_KEY);
}

async function replayBackups(): Promise<void> {
  const backups = Object.entries(readBackups());
  await Promise.all(
    backups.map(([key, value]) => put(key, value).then(() => clearBackup(key, value))),
  );
}

let replaying: Promise<void> | undefined;

/** Replays the previous page's uncommitted writes before any other access. */
const ready = () => (replaying ??= replayBackups().catch(() => {}));

export const asyncStore: AsyncStore = {
  getItem: async (key) => {
    await ready();
    const value: unknown = await run('readonly', (store) => store.get(key));
    return typeof value === 'string' ? value : null;
  },
  setItem: async (key, value) => {
    await ready();
    if (globalThis.document?.hidden) backUp(key, value);
    await put(key, value);
    clearBackup(key, value);
  },
  removeItem: async (key) => {
    await ready();
    clearBackup(key);
    await run('readwrite', (store) => store.delete(key));
  },
  getAllKeys: async () => {
    await ready();
    return (await run('readonly', (store) => store.getAllKeys())).map(String);
  },
};
