import { type Quest } from '@/model/Quest';
import { type TaskPageParams } from '@/model/routeParams/task';
import { batchOf, sortByRoute } from '@/services/batch/orders';
import { type Records } from '@/services/batch/workingOrders';
import { isStopAhead } from '@/services/batch/workLeft';

/**
 * The order that the worker has arrived with. A resumed batch opens with its next open order, which
 * the worker may not have driven to yet.
 */
export function orderAtDoor(params: TaskPageParams, records: Records): Quest | undefined {
  return [params.quest, ...sortByRoute(batchOf(params), records)].find(
    (order) => records[order.id]?.atDropOff && isStopAhead(order, records[order.id]),
  );
}

/** What the customer pays, with the currency symbol. */
export function amountOf({ country, pickingAndDelivery: order }: Quest): string {
  const due = order?.paymentInfo?.amount;
  const amount = due ? Number(due).toFixed(2) : (order?.orderInfo?.totalAmount ?? '');
  return `${country?.currencySymbol ?? ''}${amount}`;
}
