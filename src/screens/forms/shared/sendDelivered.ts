/*
 * Sends the delivered status of one order and returns the result, so that a failure reaches the
 * caller in `error` and skips the dispatch.
 */
import { type FormSchema } from '@/model/Form';
import { DELIVERY_STATUS, type Quest } from '@/model/Quest';
import { type ApiResult } from '@/services/api/result';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { updateQuestInProgressStatus } from '@/utils';

/** Reports DELIVERED, and notes in the record once the backend has accepted it. */
export async function sendDelivered(quest: Quest, schema: FormSchema): Promise<ApiResult> {
  const batchId = quest.batching?.batchId;
  // Only an order of a batch sends its distance, which is undefined if the order has no record.
  const data = batchId ? { distance: readRecord(quest.id)?.realDistance, batchId } : {};
  const { DELIVERED } = DELIVERY_STATUS;
  const result = await updateQuestInProgressStatus(quest, DELIVERED, schema, data);
  if (!result.error) {
    store.dispatch(SubmissionActions.setDeliveredReservation(quest.reservation?.date, quest.id));
  }
  return result;
}
