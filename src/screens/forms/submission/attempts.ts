import { type Quest } from '@/model/Quest';
import { getRequestApiClient } from '@/services/api/clients';
import { k } from '@/services/config';
import { storage } from '@/services/storage/storage';
import { readJson } from '@/services/storage/storedJson';
import { type Attempt, type SubmissionPayload } from './submissionRules';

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

/** Fetches the server's copy of the last submission. */
export const getLastSubmission = ({ id }: Quest) =>
  getRequestApiClient<SubmissionPayload>(`${k.api.COMPLETE_SUBMISSION}/${encodeURIComponent(id)}`);
