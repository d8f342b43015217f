import { type Quest } from '@/model/Quest';
import { k } from '@/services/config';
import { storage } from '@/services/storage/storage';
import { readJson } from '@/services/storage/storedJson';
import { readAttempts } from '@/services/submission/attempts';

/** A worker who comes back to a task after this long had only looked at it. */
const RESUME_MS = 12 * 60 * 60 * 1000;

/** Abandoned entries are purged with the stored task drafts, by their prefix and `updated`. */
type TaskStart = { time: number; countSoftReject: number; reservation?: string; updated: number };

const keyOf = (userId: string, questId: string) =>
  `${k.storageKeys.TASK}/start/${userId}/${questId}`;

/** Undefined for a correction or a task that was taken again, if only the work before it was begun. */
async function readStart(userId: string, quest: Quest): Promise<TaskStart | undefined> {
  const start = await readJson<TaskStart>(keyOf(userId, quest.id));
  if (!start || start.countSoftReject !== (quest.countSoftReject ?? 0)) return undefined;
  // A task can be opened before it is reserved, and some responses have no reservations.
  const isKnown = start.reservation !== undefined && quest.reservation !== undefined;
  return isKnown && start.reservation !== quest.reservation?.date ? undefined : start;
}

/** Work that the worker has tried to submit was done when it was begun, however long ago. */
async function isResumed(userId: string, questId: string, begun: TaskStart): Promise<boolean> {
  if (Date.now() - begun.updated <= RESUME_MS) return true;
  const attempts = await readAttempts(userId, questId);
  return attempts.some(({ time }) => time >= begun.time);
}

/**
 * Saves when the worker begins the tasks. Coming back to them within hours keeps the first time. Call it
 * only when they are opened.
 */
export async function saveTaskStart(userId: string, quests: readonly Quest[]): Promise<void> {
  const now = Date.now();
  const save = async (quest: Quest) => {
    const begun = await readStart(userId, quest);
    const start: TaskStart = {
      time: begun && (await isResumed(userId, quest.id, begun)) ? begun.time : now,
      countSoftReject: quest.countSoftReject ?? 0,
      reservation: quest.reservation?.date ?? begun?.reservation,
      updated: now,
    };
    await storage.set(keyOf(userId, quest.id), JSON.stringify(start));
  };
  await Promise.all(quests.map(save));
}

export const getTaskStart = async (userId: string, quest: Quest): Promise<number | undefined> =>
  (await readStart(userId, quest))?.time;

export const removeTaskStart = (userId: string, questId: string) =>
  storage.removeItem(keyOf(userId, questId));
