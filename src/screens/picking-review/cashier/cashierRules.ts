import { type FormSchema } from '@/model/Form';
import { type Quest, QUEST_TYPES } from '@/model/Quest';
import { type ApiError, canRetryFinishOrder, isRefusal } from '@/services/api/result';
import { getCheckoutSettings } from '../shared/checkoutRules';
import { type PickedRecord } from '../shared/pickedOrder';
import {
  type FinalOrderParams,
  getCartOrderParams,
  getFinalOrderParamsV3,
  getOldFinalOrderParams,
} from './finalOrderParams';

/** Whether the cashier step asks for the final order through the confirmation sheet. */
export function usesFinalOrderSheet(quest: Quest): boolean {
  const { hasPin, isAnyCashier } = getCheckoutSettings(quest);
  const { PERLANU_SHOPPER, PICKING_DELIVERY_SHOPPER } = QUEST_TYPES;
  if (isAnyCashier) return false;
  return hasPin || quest.type === PERLANU_SHOPPER || quest.type === PICKING_DELIVERY_SHOPPER;
}

type Order = { quest: Quest; schema: FormSchema };

export function getCashierOrder(
  { quest, schema }: Order,
  record: PickedRecord | undefined,
  cashierNumber: string,
): FinalOrderParams {
  const { isVtex, hasReviewStep } = getCheckoutSettings(quest);
  return quest.type === QUEST_TYPES.PICKING_DELIVERY_SHOPPER || (hasReviewStep && isVtex)
    ? getFinalOrderParamsV3(schema, record)
    : getOldFinalOrderParams(cashierNumber, quest.id, schema, record);
}

export const getReviewStepOrder = (
  { quest, schema }: Order,
  record: PickedRecord | undefined,
): FinalOrderParams =>
  getCheckoutSettings(quest).isVtex
    ? getFinalOrderParamsV3(schema, record)
    : getCartOrderParams(quest.id, schema, record);

const textOrNull = (value: unknown) => (typeof value === 'string' && value ? value : null);

/** The fields of a refused final order's response body. */
export const readRefusal = (error: ApiError | null) => ({
  status: textOrNull(error?.raw.response?.status),
  message: textOrNull(error?.raw.response?.message),
});

/** Also the response to a retry, when only the response to the first request was lost. */
export const isAlreadyInvoiced = (error: ApiError): boolean =>
  readRefusal(error).message === 'Order already in FINAL status';

export type Notice = 'audited' | 'backToPicking' | 'waiting' | 'cancelled';

const VTEX_NOTICES = new Map<string | null, Notice>([
  ['TASK_CANCELLED', 'cancelled'],
  ['TASK_AUDITED', 'audited'],
  ['CHECK_PROMOTIONS', 'waiting'],
  ['TASK_SCHEDULED', 'backToPicking'],
  ['PICKING_STARTED', 'backToPicking'],
]);

const VTEX_PASSED_STATUSES = new Set<string | null>([
  'TASK_INVOICED',
  'READY_FOR_PICKUP',
  'READY_FOR_DELIVERY',
  'AT_CASHIER',
]);

/** A timeout and a rate limit, which also proxies send. The order may have been charged before. */
const TRANSIENT_CODES = [408, 429];

/** The order was certainly not charged. VTEX's status says so whichever code it comes with. */
export function isFinalOrderRefused(error: ApiError, isVtex: boolean): boolean {
  if (TRANSIENT_CODES.includes(error.statusCode)) return false;
  const { status } = readRefusal(error);
  const notice = isVtex && VTEX_NOTICES.get(status);
  if (notice) return notice !== 'waiting';
  return isRefusal(error) && !isAlreadyInvoiced(error) && !VTEX_PASSED_STATUSES.has(status);
}

type RefusalOutcome =
  | { kind: 'pass' }
  | { kind: 'notice'; notice: Notice }
  /** The worker may retry, or go on without the final order. */
  | { kind: 'retry'; code: number }
  /** The order's state on VTEX is unknown, so the worker may only retry or stay. */
  | { kind: 'unknownStatus'; message: string | null };

/** What the review step does when the final order fails. */
export function getRefusalOutcome(error: ApiError, isVtex: boolean): RefusalOutcome {
  const { status, message } = readRefusal(error);
  const notice = isVtex && VTEX_NOTICES.get(status);
  if (notice) return { kind: 'notice', notice };
  if (isAlreadyInvoiced(error)) return { kind: 'pass' };
  if (!isVtex) return { kind: 'retry', code: error.statusCode };
  if (!VTEX_PASSED_STATUSES.has(status)) return { kind: 'unknownStatus', message };
  const { retry, code } = canRetryFinishOrder(error);
  return retry ? { kind: 'retry', code } : { kind: 'pass' };
}
