import { type FormSchema } from '@/model/Form';
import { type Quest, QUEST_TYPES } from '@/model/Quest';
import {
  CURRENT_FLOW_STATUS,
  PRODUCT_STATE,
  SUBMISSION_STEP,
  type SubmissionRecord,
} from '@/model/Submission';
import { isPickupOrder } from '@/services/quests/questRules';
import { readPickedOrder } from '../shared/pickedOrder';
import { getOrderSummary, linesInCart } from './summaryRules';

type Progress = Partial<SubmissionRecord> | undefined;

const PENDING_STATES: readonly unknown[] = [
  PRODUCT_STATE.IN_LIST,
  PRODUCT_STATE.NOT_AVAILABLE,
  PRODUCT_STATE.PENDING,
];

/** The products that still need a decision. An order that was never opened has no states yet. */
export function countPending(schema: FormSchema, record: Progress): number {
  const { lines, additional, stateOf } = readPickedOrder(schema, record);
  if (Object.keys(record?.productState ?? {}).length === 0) return lines.length;
  return [...lines, ...additional].filter(({ id }) => PENDING_STATES.includes(stateOf(id))).length;
}

/** These orders end at the store: this worker does not deliver them. */
const endsAtStore = (quest: Quest) =>
  isPickupOrder(quest) ||
  Boolean(quest.pickingAndDelivery?.splittedFlow) ||
  quest.type === QUEST_TYPES.PICKING_SHOPPER;

/**
 * `syncedFinalStep` does not count: it is set with the final order, before the receipt questions
 * are answered.
 */
export function isOrderDone(quest: Quest, record: Progress, isReturn: boolean): boolean {
  if (record?.currentFlowStatus === CURRENT_FLOW_STATUS.FINISHED) return true;
  if (isReturn) return false;
  if (record?.localState === SUBMISSION_STEP.SUBMITTED) return true;
  return record?.localState === SUBMISSION_STEP.PICKING_CASHIER && !endsAtStore(quest);
}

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
  if (isPending) return 'pickingList';
  if (isReturn) return record?.localState === SUBMISSION_STEP.SUBMITTED ? 'none' : 'evidence';
  if (isOrderDone(quest, record, false)) return 'alreadyDone';
  return record?.localState === SUBMISSION_STEP.PICKING_CUSTOMS ? 'cashier' : 'summary';
}
