import { storedValue } from '@/lib/storedValue';
import { storageKeys } from '@/services/config/storageKeys';
import { storage } from '@/services/storage/storage';
import { readJson } from '@/services/storage/storedJson';

const WEEK = 7 * 24 * 60 * 60 * 1000;

async function removeIfOld(key: string, now: number): Promise<void> {
  const draft = await readJson<{ updated?: unknown }>(key);
  if (draft?.updated !== undefined && now - Number(draft.updated) > WEEK)
    await storage.removeItem(key);
}

/** Clears old task drafts away, once a week at most. The first run only sets the mark. */
export async function purgeQuests(): Promise<void> {
  const now = Date.now();
  const mark = await storage.get(storageKeys.PURGE_LAST_CHECK);
  if (mark === null) return;
  const last = storedValue(mark);
  if (typeof last === 'number' && now - last <= WEEK) return;
  await storage.set(storageKeys.PURGE_LAST_CHECK, JSON.stringify(now));
  if (typeof last !== 'number') return;
  const keys = (await storage.getAll()) ?? [];
  for (const key of keys) {
    if (key.startsWith(storageKeys.TASK)) void removeIfOld(key, now);
  }
}
