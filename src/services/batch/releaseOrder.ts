import { type Quest, QUEST_STATUS } from '@/model/Quest';
import { batchQuestIds } from '@/model/references';
import { getQuestById } from '@/services/api/graphqlApi';
import { updateQuestStatus } from '@/services/api/questActions';
import { isReservedBy } from '@/services/quests/questRules';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { isCancelledByRetailer } from './retailerStatus';
import { reservationKeyOf } from './takenOrders';
import { hasTime, isRetaken, isSentBackSince, isStoredAsCancelled, standingOf } from './workLeft';

/** By id and reservation. The platform may list an order for a little longer than it holds it. */
const released = new Set<string>();
/** The running reports, by order id. */
const reports = new Map<string, Promise<boolean>>();

/**
 * An order takes the rest of its batch along when it is given back, unless the platform knows from the
 * retailer that it was cancelled. So it waits until nothing else of the batch is left to do.
 */
async function mustWaitForBatch(order: Quest): Promise<boolean> {
  const others = batchQuestIds(order.batching?.batchId).filter((id) => id !== order.id);
  if (others.length === 0 || (await isCancelledByRetailer(order))) return false;
  const responses = await Promise.all(others.map((questId) => getQuestById({ questId })));
  const records = store.getState().submission.quests;
  const isLeft = (other: Quest) =>
    standingOf(other, order.reservation?.userId) === 'expected' &&
    !isStoredAsCancelled(other, records[other.id]);
  return responses.some(({ data, error }) => !!error || (!!data && isLeft(data)));
}

async function report(order: Quest): Promise<boolean> {
  const { id, reservation } = order;
  const { userId, date } = reservation ?? {};
  const { isGivenBack, isReleaseOwed } = readRecord(id) ?? {};
  // The platform has it back already, and nothing else tells that the worker has taken it again since.
  if (isGivenBack && !isReleaseOwed && !hasTime(date)) return false;
  const { data } = await getQuestById({ questId: id });
  if (!data) return false;
  const current = data.reservation;
  const isOther = !!current && (!isReservedBy(data, userId) || (!!date && current.date !== date));
  // Perhaps by an earlier report whose response was lost. A missing reservation proves nothing: the
  // response can be older than it.
  if (isOther || data.status === QUEST_STATUS.CANCELLED) return true;
  // Rejected by the staff when it ended here, and to be corrected by now.
  if (isSentBackSince(order.countSoftReject, data)) return false;
  if (standingOf(data) !== 'expected' || (await mustWaitForBatch(order))) return false;
  if (isRetaken(order, readRecord(id))) return false;
  return !(await updateQuestStatus(userId ?? '', id, 'ABORT')).error;
}

/**
 * Gives a cancelled order back to the platform, which offers the worker no other order while it
 * still lists this one as theirs. Asks first how it stands: an order that the platform has ended
 * itself would take its batch along, and one that was taken again must stay. Resolves to whether the
 * platform has let the order go, or to false at once if a report is already running.
 */
export async function releaseOrder(order: Quest): Promise<boolean> {
  const { id } = order;
  const key = reservationKeyOf(order);
  if (reports.has(id) || released.has(key)) return false;
  const running = report(order).finally(() => reports.delete(id));
  reports.set(id, running);
  const isReleased = await running;
  if (isReleased) {
    released.add(key);
    if (readRecord(id)?.isReleaseOwed) store.dispatch(SubmissionActions.setReleaseOwed(false, id));
  }
  return isReleased;
}

/** Waits for a running report, and repeats it once if it was lost. */
async function ensureReleased(order: Quest): Promise<boolean> {
  if (await reports.get(order.id)) return true;
  // Another list may have waited too, and be repeating it already.
  return reports.get(order.id) ?? releaseOrder(order);
}

/**
 * Reports the cancelled orders again that the platform still lists as the worker's, because an
 * earlier report was lost. Calls `onReleased` if the list has changed by that.
 */
export async function releaseCancelled(
  quests: readonly Quest[],
  onReleased?: () => void,
): Promise<void> {
  const records = store.getState().submission.quests;
  const stuck = quests.filter(
    (quest) => standingOf(quest) === 'expected' && isStoredAsCancelled(quest, records[quest.id]),
  );
  if ((await Promise.all(stuck.map(ensureReleased))).includes(true)) onReleased?.();
}
