import { type Quest, QUEST_STATUS } from '@/model/Quest';
import { type SubmissionRecord } from '@/model/Submission';
import { isSoftReject } from '@/services/quests/taskKinds';

export type Records = Readonly<Record<string, SubmissionRecord | undefined>>;

/** Reserved again, an order has a new reservation, and what was stored about the old one is void. */
export const isStoredAsCancelled = (
  { reservation }: Pick<Quest, 'reservation'>,
  record: SubmissionRecord | undefined,
) =>
  typeof record?.cancelledReservation === 'string' &&
  record.cancelledReservation === (reservation?.date ?? '');

/**
 * The orders that still take part in the task: without the cancelled ones and those that the worker
 * has given back. The task list tells both, but it can lag behind a cancellation that this phone
 * already knows of. With `userId`, orders that another worker has taken since are left out too.
 */
export function workingOrders<Order extends Quest>(
  batch: readonly Order[],
  records: Records,
  userId?: string,
): Order[] {
  const { OPEN, CANCELLED } = QUEST_STATUS;
  const isHeld = ({ status, reservation, countSoftReject }: Quest) =>
    (status !== OPEN || isSoftReject(countSoftReject)) &&
    (!userId || (reservation?.userId ?? userId) === userId);
  const live = batch.filter(({ status }) => status !== CANCELLED);
  const held = live.filter(isHeld);
  // A batch is taken as a whole: if no order is held, the list was loaded before that.
  return (held.length > 0 ? held : live).filter(
    (order) => !isStoredAsCancelled(order, records[order.id]),
  );
}
