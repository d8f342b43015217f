import { k } from '@/services/config';
import { storage } from '@/services/storage/storage';
import { readJson } from '@/services/storage/storedJson';

/** A request to submit, which may have succeeded with only its response lost. */
export type Attempt = {
  time: number;
  type: string;
  countSoftReject: number;
  /** The `reservation.date` of an order. Earlier versions did not store it. */
  reservation?: string | null;
};

/** Abandoned entries are purged with the stored task drafts, by their prefix and `updated`. */
type StoredAttempts = { attempts: Attempt[]; updated: number };

const keyOf = (userId: string, questId: string) =>
  `${k.storageKeys.TASK}/attempts/${userId}/${questId}`;

export const readAttempts = async (userId: string, questId: string): Promise<Attempt[]> =>
  (await readJson<StoredAttempts>(keyOf(userId, questId)))?.attempts ?? [];

/** Resolves once the attempts are on disk, or could not be written. */
export async function storeAttempts(userId: string, questId: string, attempts: Attempt[]) {
  const entry: StoredAttempts = { attempts, updated: Date.now() };
  await storage.set(keyOf(userId, questId), JSON.stringify(entry));
}

export const removeAttempts = (userId: string, questId: string) =>
  storage.removeItem(keyOf(userId, questId));
