import { type Quest, QUEST_STATUS } from '@/model/Quest';
import { SUBMISSION_STEP, type SubmissionRecord } from '@/model/Submission';
import { isStoredAsCancelled, standingOf, workLeft } from './workLeft';

export type Records = Readonly<Record<string, SubmissionRecord | undefined>>;

/** An order that was delivered with this phone stays on the route as a finished stop. */
const wasDeliveredHere = (record: SubmissionRecord | undefined) =>
  record?.localState === SUBMISSION_STEP.SUBMITTED ||
  record?.localState === SUBMISSION_STEP.DELIVERED;

/**
 * The orders that still take part in the task: without the cancelled ones, those that the worker has
 * given back, and those that were handed in from another phone. The task list can lag behind a
 * cancellation that this phone already knows of. With `userId`, orders that another worker has taken
 * since are left out too.
 */
export function workingOrders<Order extends Quest>(
  batch: readonly Order[],
  records: Records,
  userId?: string,
): Order[] {
  const held = batch.filter((order) => standingOf(order, userId) !== 'ended');
  // A batch is taken as a whole: if no order is held, the list was loaded before that.
  const live = held.length > 0 ? held : batch.filter(({ status }) => status === QUEST_STATUS.OPEN);
  return live.filter((order) => {
    const record = records[order.id];
    if (isStoredAsCancelled(order, record)) return false;
    return workLeft(order, record) !== 'nothing' || wasDeliveredHere(record);
  });
}

/**
 * Updates a list that was loaded before `time` with what the worker has ended since. Drops submitted
 * and cancelled tasks; a cancelled order of a batch stays on its card. A task submitted earlier and
 * sent back stays too.
 */
export const withoutEndedSince = (
  time: number,
  quests: readonly Quest[],
  records: Records,
): Quest[] => {
  const isCancelled = (quest: Quest) =>
    isStoredAsCancelled(quest, records[quest.id]) && (records[quest.id]?.cancelledAt ?? 0) >= time;
  const isLeft = (quest: Quest) =>
    !isCancelled(quest) && (records[quest.id]?.submissionTimestamp ?? 0) < time;
  return quests.flatMap((quest) => {
    const { batchedQuests } = quest;
    if (!batchedQuests?.length) return isLeft(quest) ? quest : [];
    if (!batchedQuests.some(isLeft)) return [];
    const members = batchedQuests.map((order) =>
      isCancelled(order) ? { ...order, status: QUEST_STATUS.CANCELLED } : order,
    );
    return { ...quest, batchedQuests: members };
  });
};
