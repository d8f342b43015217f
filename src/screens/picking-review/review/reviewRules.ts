/*
 * Decides what is left to do for an order and where a press on its row leads, using only the
 * arguments. The quest and record go through workLeft to tell whether the order is done, and
 * getRowAction combines that with the caller's isPending. The counts are taken from the picked
 * order and its summary.
 */
import { type FormSchema } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { PRODUCT_STATE, SUBMISSION_STEP, type SubmissionRecord } from '@/model/Submission';
import { workLeft } from '@/services/batch/workLeft';
import { readPickedOrder } from '../shared/pickedOrder';
import { getOrderSummary, linesInCart } from './summaryRules';

type Progress = Partial<SubmissionRecord> | undefined;

/**
 * Typed as unknown so that includes accepts whatever stateOf returns.
 */
const PENDING_STATES: readonly unknown[] = [
  PRODUCT_STATE.IN_LIST,
  PRODUCT_STATE.NOT_AVAILABLE,
  PRODUCT_STATE.PENDING,
];

/** The products that still need a decision. An order that was never opened has no states yet. */
export function countPending(schema: FormSchema, record: Progress): number {
  const { lines, additional, stateOf } = readPickedOrder(schema, record);
  if (Object.keys(record?.productState ?? {}).length === 0) return lines.length;
  // Added products count too, so an order whose own lines are all settled can still be pending.
  return [...lines, ...additional].filter(({ id }) => PENDING_STATES.includes(stateOf(id))).length;
}

/** Whether the review, or that of the returns, still has work for the worker. */
export const isOrderDone = (quest: Quest, record: Progress, isReturn: boolean): boolean =>
  isReturn ? workLeft(quest, record) === 'nothing' : workLeft(quest, record) !== 'pick';

/**
 * For a return, || also turns an empty orderDetails into 1, which ?? would leave at 0.
 */
export function countInCart(quest: Quest, schema: FormSchema, record: Progress, isReturn: boolean) {
  if (isReturn) return quest.pickingAndDelivery?.orderDetails?.length || 1;
  return linesInCart(getOrderSummary(schema, record)).length;
}

type RowAction = 'pickingList' | 'alreadyDone' | 'summary' | 'cashier' | 'evidence' | 'none';

export function getRowAction(
  quest: Quest,
  record: Progress,
  { isReturn, isPending }: { isReturn: boolean; isPending: boolean },
): RowAction {
  // Comes first, so a pending order leads to the picking list even if it is done or being
  // returned.
  if (isPending) return 'pickingList';
  const isDone = isOrderDone(quest, record, isReturn);
  if (isReturn) return isDone ? 'none' : 'evidence';
  if (isDone) return 'alreadyDone';
  // An order that had reached the customs step goes on at the cashier. Other states, or no record
  // at all, start at the summary.
  return record?.localState === SUBMISSION_STEP.PICKING_CUSTOMS ? 'cashier' : 'summary';
}
