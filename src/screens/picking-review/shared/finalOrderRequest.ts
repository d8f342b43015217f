import { type Quest } from '@/model/Quest';
import { SUBMISSION_FLAGS } from '@/model/Submission';
import { postSchemaResponse } from '@/services/api/clients';
import { hasFailed, workLeft } from '@/services/batch/workLeft';
import { isUnanswered } from '@/services/quests/refusals';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { actions } from '@/store/storeIndex';
import { k, withTraceId } from '@/utils';
import { getRefusalOutcome, isFinalOrderRefused, readRefusal } from '../cashier/cashierRules';
import { getCheckoutSettings } from './checkoutRules';

const { removeQuestStatusFlag, setQuestStatusFlag, setUnconfirmedFinalOrder } =
  actions.SubmissionActions;
const { FINAL_ORDER_FAILED, FINAL_ORDER_SENT } = SUBMISSION_FLAGS;

export const finalOrderPath = (quest: Quest): string =>
  k.api.FORM_PUBLISH_PICKING(quest.pickingAndDelivery?.quorviOrderId ?? '');

/** The platform first has the order invoiced by the retailer. */
const TIMEOUT_MS = 20_000;
/** A repeated order holds up the start of the delivery. */
const RESEND_TIMEOUT_MS = 10_000;

/**
 * Closes the cart, and opens it again only if the platform refuses the order. What was sent is kept
 * until the platform has accepted or refused it.
 */
export async function postFinalOrder(quest: Quest, body: object, timeout = TIMEOUT_MS) {
  const { isVtex, hasReviewStep } = getCheckoutSettings(quest);
  const record = readRecord(quest.id);
  store.dispatch(removeQuestStatusFlag(FINAL_ORDER_FAILED, quest.id));
  store.dispatch(setQuestStatusFlag(FINAL_ORDER_SENT, quest.id));
  store.dispatch(setUnconfirmedFinalOrder(body, quest.id));
  const result = await postSchemaResponse(finalOrderPath(quest), body, { timeout });
  const { error } = result;

  const hasServerError = error?.statusCode === 500 && !readRefusal(error).status;
  if (hasServerError) store.dispatch(setQuestStatusFlag(FINAL_ORDER_FAILED, quest.id));
  // The review step lets nobody pass without VTEX's status. VTEX would have given it if the first of two
  // attempts had charged the order, so the cart may be changed.
  const hasFailedTwice = hasServerError && !!record?.flags.includes(FINAL_ORDER_FAILED);
  const isInReview = isVtex && hasReviewStep && !record?.syncedFinalStep;
  const isClear = !error || isFinalOrderRefused(error, isVtex) || (isInReview && hasFailedTwice);
  if (isClear) store.dispatch(removeQuestStatusFlag(FINAL_ORDER_SENT, quest.id));
  if (isClear || getRefusalOutcome(error, isVtex).kind === 'pass') {
    store.dispatch(setUnconfirmedFinalOrder(undefined, quest.id));
  }
  return result;
}

/** The final order that has to be repeated, as the customer keeps the products. */
function lostFinalOrder(quest: Quest): object | undefined {
  const record = readRecord(quest.id);
  const isOver = ['nothing', 'correct'].includes(workLeft(quest, record)) || hasFailed(record);
  return isOver ? undefined : record?.unconfirmedFinalOrder;
}

export const isFinalOrderLost = (quest: Quest): boolean => !!lostFinalOrder(quest);

/** With these, as without a response, another attempt may help. */
const TRANSIENT_CODES = [408, 429, 503];

/** Repeats a lost final order. Resolves to an error text if another attempt may help. */
export async function resendFinalOrder(quest: Quest): Promise<string | undefined> {
  const body = lostFinalOrder(quest);
  if (!body) return undefined;
  const { error, traceId } = await postFinalOrder(quest, body, RESEND_TIMEOUT_MS);
  const isTransient = error && (isUnanswered(error) || TRANSIENT_CODES.includes(error.statusCode));
  if (!isTransient || !isFinalOrderLost(quest)) return undefined;
  return withTraceId(error.statusText, traceId);
}
