import { storageKeys } from '@/services/config/storageKeys';
import { storage } from '@/services/storage';

const WEEK = 7 * 24 * 60 * 60 * 1000;

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

async function removeIfOld(key: string, now: number): Promise<void> {
  const entry = parse((await storage.get(key)) ?? '');
  if (!entry || typeof entry !== 'object' || !('updated' in entry)) return;
  if (now - Number(entry.updated) > WEEK) await storage.removeItem(key);
}

/** Clears old task drafts away, once a week at most. The first run only sets the mark. */
export async function purgeQuests(): Promise<void> {
  const now = Date.now();
  const mark = await storage.get(storageKeys.PURGE_LAST_CHECK);
  if (mark === null) return;
  const last = parse(mark ?? '');
  if (typeof last === 'number' && now - last <= WEEK) return;
  await storage.set(storageKeys.PURGE_LAST_CHECK, JSON.stringify(now));
  if (typeof last !== 'number') return;
  const keys = (await storage.getAll()) ?? [];
  for (const key of keys) {
    if (key.startsWith(storageKeys.TASK)) void removeIfOld(key, now);
  }
}
