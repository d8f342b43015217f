import { type Quest, QUEST_STATUS } from '@/model/Quest';
import { SUBMISSION_STEP, type SubmissionRecord } from '@/model/Submission';
import { isSoftReject } from '@/services/quests/taskKinds';

export type Records = Readonly<Record<string, SubmissionRecord | undefined>>;

/** Reserved again, an order has a new reservation, and what was stored about the old one is void. */
export const isStoredAsCancelled = (
  { reservation }: Pick<Quest, 'reservation'>,
  record: SubmissionRecord | undefined,
) =>
  typeof record?.cancelledReservation === 'string' &&
  (reservation === undefined || record.cancelledReservation === (reservation?.date ?? ''));

/** A worker has the order, and the platform waits for its submission. */
export const isAssigned = ({ status }: Quest) =>
  status === QUEST_STATUS.RESERVED || status === QUEST_STATUS.IN_PROGRESS;

/** The platform has the order's submission. */
export const isHandedIn = ({ status }: Quest) =>
  status === QUEST_STATUS.REVIEWING || status === QUEST_STATUS.APPROVED;

/** Handed in from this phone; any other progress on it is void once the platform has a submission. */
const wasDeliveredHere = (record: SubmissionRecord | undefined) =>
  record?.localState === SUBMISSION_STEP.SUBMITTED ||
  record?.localState === SUBMISSION_STEP.DELIVERED;

/** The order is neither offered to everyone again nor taken by someone else. */
const isHeldBy = ({ status, reservation, countSoftReject }: Quest, userId?: string | null) =>
  (status !== QUEST_STATUS.OPEN || isSoftReject(countSoftReject)) &&
  (!userId || (reservation?.userId ?? userId) === userId);

/** The platform has cancelled the order, offered it again or given it to another worker. */
export const isTakenAway = (order: Quest, userId?: string | null): boolean =>
  order.status === QUEST_STATUS.CANCELLED || !isHeldBy(order, userId);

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
  const live = batch.filter(({ status }) => status !== QUEST_STATUS.CANCELLED);
  const held = live.filter((order) => isHeldBy(order, userId));
  // A batch is taken as a whole: if no order is held, the list was loaded before that.
  return (held.length > 0 ? held : live).filter((order) => {
    const record = records[order.id];
    return !isStoredAsCancelled(order, record) && (!isHandedIn(order) || wasDeliveredHere(record));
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
