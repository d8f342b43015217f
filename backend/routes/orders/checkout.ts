/*
 * Serves the end of picking: the final order is published, the cashier's PIN is checked, and the
 * retailer's record and the checkout barcode are given out. `orderBy` finds the task where a
 * request brings an outside order id and not the task's own. The retailer's record is derived from
 * `checkout.invoices`, so an order without an invoice has no entries.
 */
import type { FastifyInstance } from 'fastify';
import { caller } from '../../http/caller';
import { badRequest, notFound, Refusal } from '../../http/refusal';
import { number, record, text } from '../../http/values';
import { paths, under } from '../../paths';
import { cashierPin, vtexStatuses } from '../../world/checkout';
import type { World } from '../../world/world';

type IdRoute = { Params: { id: string } };

/** The final order, the cashier's PIN, and the client retailer's order and checkout barcode. */
export function checkoutRoutes(app: FastifyInstance, world: World) {
  const { checkout, tasks } = world;

  const orderBy = (field: 'quorviOrderId' | 'externalOrderId', id: string | undefined) => {
    // Without the `id` test, a missing id would equal the missing field of some other task, and
    // that task would be returned.
    const task = tasks.all().find((each) => id && each.pickingAndDelivery?.[field] === id);
    if (!task) throw notFound('Order not found');
    return task;
  };

  const priceInCents = (sku: string) => {
    // The catalogue key is tried first, then the alternate ids, as a line may carry either.
    const product =
      world.catalogue.get(sku) ??
      [...world.catalogue.values()].find((each) => each.attributes?.alternateIds?.includes(sku));
    // An unknown product or one without a price counts as 0. Rounding is needed because 19.99 *
    // 100 gives 1998.9999999999998.
    return Math.round((product?.attributes?.suggested_price ?? 0) * 100);
  };

  app.post<IdRoute>(under('kelo', 'orders/:id/publish'), (request) => {
    const task = orderBy('quorviOrderId', request.params.id);
    // Tested before publishing, so nothing is stored for a cancelled order.
    if (task.status === 'CANCELLED') {
      throw new Refusal(409, { status: 'TASK_CANCELLED', message: 'Order is cancelled' });
    }
    checkout.publish(task.id, record(request.body));
    return { status: 'FINAL' };
  });

  app.post<IdRoute>(under('api', 'picking-delivery/validate-token/:id'), (request) => {
    const { userId } = caller(world, request).profile;
    const task = tasks.getOrThrow(request.params.id);
    // Another worker's task is answered as if it didn't exist.
    if (task.reservation?.userId !== userId) throw notFound('order_not_available');
    // The app sends the PIN as a number, which drops its leading zeros.
    if (number(record(request.body).token) !== Number(cashierPin)) throw badRequest('wrong_token');
    // Here a cancelled order is a normal response with its own status, whereas publishing it gives
    // a 409.
    return { status: task.status === 'CANCELLED' ? 'TASK_CANCELLED' : 'PICKING_COMPLETE' };
  });

  /** The client's record holds what was invoiced, in thousandths of a unit. */
  app.get<{ Querystring: { order_id?: string } }>(
    under('api', 'quorvi/external-order'),
    (request) => {
      caller(world, request);
      const task = orderBy('externalOrderId', request.query.order_id);
      // An invoiced quantity of 1.25 becomes 1250, and rounding keeps the result whole when the
      // fraction isn't exact in binary.
      const entries = (checkout.invoices.get(task.id)?.lines ?? []).map(({ sku, quantity }) => ({
        upc: sku,
        quantity: Math.round(quantity * 1000),
        unitPrice: priceInCents(sku),
      }));
      return { order: { entries } };
    },
  );

  app.post<{ Params: { store: string; total: string } }>(
    under('api', `${paths.BARCODE_GENERATOR}:store/:total`),
    (request) => {
      const { store, total } = request.params;
      if (!Array.isArray(request.body)) throw badRequest('The body must be a list of lines');
      const sum = request.body
        .map((line) => number(record(line).subtotal))
        .reduce((all, subtotal) => all + subtotal, 0);
      // The total must have at least 8 digits, so a sum of 12550 has to arrive as `00012550`. The
      // text is tested as well because `Number` ignores the zeros in front. A line whose subtotal
      // is no number makes the sum NaN, which equals nothing and is refused.
      if (!/^\d{8,}$/.test(total) || Number(total) !== sum) throw badRequest('wrong_total');
      // Store `24` with the total `00012550` gives `002400012550`, and a sum of zero gives an
      // empty barcode.
      return { barcode: sum > 0 ? `${store.padStart(4, '0')}${total}` : '' };
    },
  );

  /** {questId, statuses?}: VTEX refuses the next final orders with these, by default with all. */
  app.post('/dev/vtex', (request) => {
    const body = record(request.body);
    const task = tasks.getOrThrow(text(body.questId));
    if (!task.meta?.brand?.vtex) throw badRequest('The order does not run on VTEX');
    // The default is a copy, so using up the queue doesn't change the shared list. An empty list
    // is kept as sent and doesn't mean all statuses.
    const statuses = Array.isArray(body.statuses) ? body.statuses.map(text) : [...vtexStatuses];
    checkout.vtexQueue.set(task.id, statuses);
    return { statuses };
  });
}
