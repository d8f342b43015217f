import { type Quest } from '@/model/Quest';
import { batchQuestIds } from '@/model/references';
import { getQuestById } from '@/services/api/graphqlApi';
import { updateQuestStatus } from '@/services/api/questActions';
import { store } from '@/store/store';
import { isCancelledByRetailer } from './retailerStatus';
import { isAssigned, isStoredAsCancelled } from './workingOrders';

/** By id and reservation. The platform may list an order for a little longer than it holds it. */
const released = new Set<string>();
const releasing = new Set<string>();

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
    isAssigned(other) &&
    other.reservation?.userId === order.reservation?.userId &&
    !isStoredAsCancelled(other, records[other.id]);
  return responses.some(({ data, error }) => !!error || (!!data && isLeft(data)));
}

/**
 * Gives a cancelled order back to the platform, which offers the worker no other order while it
 * still lists this one as theirs. Asks first how it stands: an order that the platform has ended
 * itself would take its batch along, and one that was taken again must stay. Resolves to whether the
 * order was given back.
 */
export async function releaseOrder(order: Quest): Promise<boolean> {
  const { id, reservation } = order;
  const { userId, date } = reservation ?? {};
  const key = `${id} ${date}`;
  if (releasing.has(id) || released.has(key)) return false;
  releasing.add(id);
  const { data } = await getQuestById({ questId: id });
  const isSame =
    data?.reservation?.userId === userId && (!date || data?.reservation?.date === date);
  const isDue = !!data && isAssigned(data) && isSame && !(await mustWaitForBatch(order));
  const isReleased = isDue && !(await updateQuestStatus(userId ?? '', id, 'ABORT')).error;
  releasing.delete(id);
  if (isReleased) released.add(key);
  return isReleased;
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
    (quest) => isAssigned(quest) && isStoredAsCancelled(quest, records[quest.id]),
  );
  if ((await Promise.all(stuck.map(releaseOrder))).includes(true)) onReleased?.();
}
