import { type FormSchema } from '@/model/Form';
import { DELIVERY_STATUS, type Quest } from '@/model/Quest';
import { getQuestById } from '@/services/api/graphqlApi';
import { type ApiResult } from '@/services/api/result';
import { textIfLost } from '@/services/batch/refusals';
import { currentStatus } from '@/services/batch/workLeft';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { updateQuestInProgressStatus } from '@/utils';

/** DELIVERED, and what a return to the store reports after it. */
const DELIVERED_STATUSES: readonly string[] = [
  DELIVERY_STATUS.DELIVERED,
  DELIVERY_STATUS.ENROUTE_TO_RETURN,
  DELIVERY_STATUS.AT_STORE_TO_RETURN,
  DELIVERY_STATUS.RETURNED,
];

/** Whether the backend has accepted DELIVERED. `delivered` only tells that it was sent. */
export async function isDeliveryAccepted(quest: Quest): Promise<boolean> {
  const record = readRecord(quest.id);
  if (DELIVERED_STATUSES.includes(currentStatus(quest, record))) return true;
  const { delivered, deliveredReservation } = record ?? {};
  if (!delivered) return false;
  if (deliveredReservation && deliveredReservation === quest.reservation?.date) return true;
  // The response was lost, or the order was aborted since and taken again.
  const { data } = await getQuestById({ questId: quest.id });
  return DELIVERED_STATUSES.includes(data?.inProgressStatus ?? '');
}

/** Reports DELIVERED, and notes in the record once the backend has accepted it. */
export async function sendDelivered(quest: Quest, schema?: FormSchema | null): Promise<ApiResult> {
  const batchId = quest.batching?.batchId;
  const data = batchId ? { distance: readRecord(quest.id)?.realDistance, batchId } : {};
  const { DELIVERED } = DELIVERY_STATUS;
  const result = await updateQuestInProgressStatus(quest, DELIVERED, schema, data);
  if (!result.error) {
    store.dispatch(SubmissionActions.setDeliveredReservation(quest.reservation?.date, quest.id));
  }
  return result;
}

/**
 * Reports a step of the way back to the store. If DELIVERED got lost at the customer's door, that goes
 * first, or the platform would never learn of the delivery.
 */
export async function reportReturnStep(
  ...args: Parameters<typeof updateQuestInProgressStatus>
): Promise<ApiResult> {
  const [quest, , schema] = args;
  if (readRecord(quest.id)?.delivered && !(await isDeliveryAccepted(quest))) {
    const result = await sendDelivered(quest, schema);
    if (textIfLost(result) !== undefined) return result;
  }
  return updateQuestInProgressStatus(...args);
}
