import {
  DELIVERY_STATUS,
  type Quest,
  QUEST_STATUS,
  QUEST_TYPES,
  SUBMITTED_STATUS,
} from '@/model/Quest';
import {
  CURRENT_FLOW_STATUS,
  SUBMISSION_FLAGS,
  SUBMISSION_STEP,
  type SubmissionRecord,
} from '@/model/Submission';
import { isPickupOrder } from '@/services/quests/questRules';
import {
  isPickingOnly,
  isShopperTaskType,
  isSoftReject,
  questIsPickingAndDeliveryLayout,
} from '@/services/quests/taskKinds';

type Progress = Partial<SubmissionRecord> | undefined;

export type WorkLeft =
  /** Up to the cashier; an order that ends at the store, up to its submission. */
  | 'pick'
  | 'deliver'
  /** The customer was out, and another attempt is allowed. */
  | 'retry'
  /** Take it back to the store and submit it there. */
  | 'return'
  /** Delivered, but the platform has no submission. */
  | 'submit'
  /** The platform sent the submission back. */
  | 'correct'
  | 'nothing';

/** Nothing can be submitted any more. */
const CLOSED: readonly string[] = [
  QUEST_STATUS.CANCELLED,
  QUEST_STATUS.EXPIRED,
  QUEST_STATUS.REJECTED,
];

/** The staff have sent the order back for correction since its `countSoftReject` was `count`. */
export const isSentBackSince = (
  count: number | null | undefined,
  { countSoftReject }: Pick<Quest, 'countSoftReject'>,
): boolean => (countSoftReject ?? 0) > (count ?? 0);

/** Whether a reservation's date includes the time. Without it, two of the same day look alike. */
export const hasTime = (date: string | null | undefined): boolean => /\d:\d/.test(date ?? '');

/** This phone has taken the order again, under a reservation that its date does not tell apart. */
export const isRetaken = ({ reservation }: Pick<Quest, 'reservation'>, record: Progress): boolean =>
  record?.isTakenAgain === true && !hasTime(reservation?.date);

/**
 * Reserved again, an order has a new reservation, and what was stored about the old one is void. The
 * same goes for an order that the staff rejected, which ended it here, and then sent back.
 */
export const isStoredAsCancelled = (
  order: Pick<Quest, 'reservation' | 'countSoftReject'>,
  record: Progress,
): boolean =>
  typeof record?.cancelledReservation === 'string' &&
  !isSentBackSince(record.cancelledCountSoftReject, order) &&
  !isRetaken(order, record) &&
  (order.reservation === undefined ||
    record.cancelledReservation === (order.reservation?.date ?? ''));

/** The worker has delivered the order before, under another reservation. */
function wasDeliveredBefore(order: Quest, record: Progress): boolean {
  const before = record?.deliveredReservation;
  const date = order.reservation?.date;
  return isRetaken(order, record) || (!!before && !!date && before !== date);
}

/** The worker gave the order back, and has taken it again since. */
const isTakenBack = (order: Quest, record: Progress): boolean =>
  record?.isGivenBack === true &&
  (isRetaken(order, record) ||
    (!!order.reservation?.date && record.cancelledReservation !== order.reservation.date));

/**
 * The order was submitted or given back before it was taken again, so all of it is to be done once
 * more. One that was only taken away in between keeps its progress.
 */
export function startsAnew(order: Quest, record: Progress): boolean {
  // Opening an order that may be submitted again clears the time of its submission.
  const wasSubmitted =
    !!record?.submissionTimestamp || record?.localState === SUBMISSION_STEP.SUBMITTED;
  return (
    ((wasSubmitted && wasDeliveredBefore(order, record)) || isTakenBack(order, record)) &&
    questIsPickingAndDeliveryLayout(order) &&
    !isSoftReject(order.countSoftReject)
  );
}

/** The platform has the order's submission, and has neither sent it back nor offered it again. */
export function isSubmitted(order: Quest, record: Progress): boolean {
  if (standingOf(order) === 'submitted') return true;
  // Nothing tells another task from one that is offered again under its old id.
  if (!questIsPickingAndDeliveryLayout(order) || !record?.submissionTimestamp) return false;
  const isSentBack = isSentBackSince(record.countSoftReject, order);
  // Such an order can be open again under the same reservation, once its last flow has ended.
  const isOpenAgain =
    order.pickingAndDelivery?.allowResubmission === true &&
    record.currentFlowStatus !== CURRENT_FLOW_STATUS.FINISHED;
  return !isSentBack && !isOpenAgain && !wasDeliveredBefore(order, record);
}

/** Another worker delivers the order, or the customer collects it. */
const endsAtStore = (order: Quest): boolean => isPickupOrder(order) || isPickingOnly(order);

/** Whoever delivers the order has to hand something in at the store afterwards. */
export const returnsAfterDelivery = (order: Quest): boolean =>
  order.pickingAndDelivery?.returnStore === true &&
  order.type !== QUEST_TYPES.BELLVO_SHOPPER &&
  !endsAtStore(order);

/** The delivery failed for good. */
export const hasFailed = (record: Progress): boolean =>
  record?.isReady === true && record.delivered !== true;

/**
 * What the worker still has to do with an order, from the platform's status and this phone's record.
 * Every list and step asks this, instead of deciding by the record's fields.
 */
export function workLeft(order: Quest, record: Progress): WorkLeft {
  const isOver = CLOSED.includes(order.status) || isStoredAsCancelled(order, record);
  if (isOver || isSubmitted(order, record)) return 'nothing';
  if (isSoftReject(order.countSoftReject)) return 'correct';

  const progress = startsAnew(order, record) ? undefined : record;
  const { localState, isReady, flags = [] } = progress ?? {};
  const isDelivered = isReady || localState === SUBMISSION_STEP.DELIVERED;
  const mustReturn = isDelivered && returnsAfterDelivery(order);
  if (mustReturn || hasFailed(progress)) return 'return';
  if (isDelivered || localState === SUBMISSION_STEP.SUBMITTED) return 'submit';
  if (flags.includes(SUBMISSION_FLAGS.QUEST_REATTEMPT)) return 'retry';

  const isPicked = localState === SUBMISSION_STEP.PICKING_CASHIER && !endsAtStore(order);
  return isPicked || !isShopperTaskType(order.type) ? 'deliver' : 'pick';
}

/** The worker has yet to go to the customer, or is there. */
export const isStopAhead = (order: Quest, record: Progress): boolean =>
  ['pick', 'deliver'].includes(workLeft(order, record));

/** The platform's status, unless it is left over from before the order was taken again. */
export const currentStatus = ({ inProgressStatus }: Quest, record: Progress): string =>
  inProgressStatus && inProgressStatus !== record?.outdatedStatus ? inProgressStatus : '';

const AT_DOOR: readonly string[] = [
  DELIVERY_STATUS.AT_DROPOFF,
  DELIVERY_STATUS.AT_DROPOFF_RETRYING,
];

/**
 * The recorded arrival decides: a call to the customer replaces the platform's status, and one at an
 * address that was corrected since is outdated. That status counts if the worker drove with another
 * phone.
 */
export const isAtDoor = (order: Quest, record: Progress): boolean =>
  (!record?.startedNavigation && AT_DOOR.includes(currentStatus(order, record))) ||
  (record?.atDropOff === true && isStopAhead(order, record) && !startsAnew(order, record));

/** The customer has the order, or it is on its way back to the store. */
export const isPastDoor = (order: Quest, record: Progress): boolean =>
  ['return', 'submit'].includes(workLeft(order, record));

/** How the platform lists an order for a worker. Not for a list that may be older than its start. */
export function standingOf(
  { status, reservation, countSoftReject }: Quest,
  userId?: string | null,
): 'expected' | 'submitted' | 'ended' {
  const isOwn = !userId || String(reservation?.userId ?? userId) === String(userId);
  const isSentBack = isSoftReject(countSoftReject) && reservation !== null;
  const isOffered = status === QUEST_STATUS.OPEN && !isSentBack;
  if (!isOwn || isOffered || CLOSED.includes(status)) return 'ended';
  return SUBMITTED_STATUS.includes(status) ? 'submitted' : 'expected';
}
