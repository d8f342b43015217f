import type { FastifyInstance } from 'fastify';
import { caller } from '../../http/caller';
import { record, text } from '../../http/values';
import { under } from '../../paths';
import type { World } from '../../world/world';

/** The order's status in the retailer's own system. */
export function orderStatusRoutes(app: FastifyInstance, world: World) {
  const { picking, tasks } = world;

  app.get<{ Querystring: { quest_id?: string } }>(
    under('api', 'quorvi/quests/external-status'),
    (request) => {
      caller(world, request);
      const { id, status } = tasks.getOrThrow(request.query.quest_id ?? '');
      return { status: picking.cancelledOrders.has(id) ? 'CANCELLED' : status };
    },
  );

  /** {questId}: the retailer cancels an order without telling the worker. */
  app.post('/dev/cancel-order', (request) => {
    picking.cancelledOrders.add(tasks.getOrThrow(text(record(request.body).questId)).id);
    return { cancelled: [...picking.cancelledOrders] };
  });
}
