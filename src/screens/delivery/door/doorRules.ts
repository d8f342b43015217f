import { type FormSchema, type OrderProduct } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { type TaskPageParams } from '@/model/routeParams/task';
import { PRODUCT_STATE, type SubmissionRecord } from '@/model/Submission';
import { readPickedOrder } from '@/screens/picking-review/shared/pickedOrder';
import { batchOf, sortByRoute } from '@/services/batch/orders';
import { type Records } from '@/services/batch/workingOrders';
import { isStopAhead } from '@/services/batch/workLeft';
import { isShopperTaskType } from '@/services/quests/taskKinds';

/**
 * The order that the worker has arrived with. A resumed batch opens with its next open order, which
 * the worker may not have driven to yet.
 */
export function orderAtDoor(params: TaskPageParams, records: Records): Quest | undefined {
  return [params.quest, ...sortByRoute(batchOf(params), records)].find(
    (order) => records[order.id]?.atDropOff && isStopAhead(order, records[order.id]),
  );
}

/** Nothing was left out, replaced or added, and nothing weighs more or less. */
function isPickedAsOrdered(schema: FormSchema, record: SubmissionRecord | undefined): boolean {
  const { IN_CART, RELATED } = PRODUCT_STATE;
  const { lines, additional, stateOf, quantityOf, relatedTo } = readPickedOrder(schema, record);
  const isExtra = ({ id, relatingTo }: OrderProduct) => stateOf(id) === IN_CART && !relatingTo;
  const isAsOrdered = (line: OrderProduct) => {
    const product = stateOf(line.id) === RELATED ? relatedTo(line) : line;
    if (!product || stateOf(product.id) !== IN_CART) return false;
    const quantity = quantityOf(product.id);
    return quantity === Number(line.quantity ?? quantity);
  };
  return lines.every(isAsOrdered) && !additional.some(isExtra);
}

/**
 * What the customer pays, with the currency symbol. The platform's price is that of the original
 * order, so there is none for one that the worker picked differently: the receipt has it.
 */
export function amountOf(
  quest: Quest,
  schema: FormSchema,
  record: SubmissionRecord | undefined,
): string {
  const { type, country, pickingAndDelivery: order } = quest;
  if (isShopperTaskType(type) && !isPickedAsOrdered(schema, record)) return '';
  const due = order?.paymentInfo?.amount;
  const amount = due ? Number(due).toFixed(2) : (order?.orderInfo?.totalAmount ?? '');
  return `${country?.currencySymbol ?? ''}${amount}`;
}
