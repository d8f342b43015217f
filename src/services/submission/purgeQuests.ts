import { storedValue } from '@/lib/storedValue';
import { storageKeys } from '@/services/config/storageKeys';
import { storage } from '@/services/storage/storage';
import { readJson } from '@/services/storage/storedJson';

const WEEK_MS = 7 * 24 * 60 * 60 * 1000;

async function removeIfOld(key: string, now: number): Promise<void> {
  const draft = await readJson<{ updated?: unknown }>(key);
  if (draft?.updated !== undefined && now - Number(draft.updated) > WEEK_MS)
    await storage.removeItem(key);
}

/** Deletes old task drafts, at most once a week. The first run only saves the timestamp. */
export async function purgeQuests(): Promise<void> {
  const now = Date.now();
  const lastCheck = await storage.get(storageKeys.PURGE_LAST_CHECK);
  if (lastCheck === null) return;
  const last = storedValue(lastCheck);
  if (typeof last === 'number' && now - last <= WEEK_MS) return;
  await storage.set(storageKeys.PURGE_LAST_CHECK, JSON.stringify(now));
  if (typeof last !== 'number') return;
  const keys = (await storage.getAll()) ?? [];
  for (const key of keys) {
    if (key.startsWith(storageKeys.TASK)) void removeIfOld(key, now);
  }
}
