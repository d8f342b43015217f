/*
 * Lets a worker move a task through its life: take a named action on it, report progress, or keep
 * its picking and delivery in one hand. The caller is resolved first, then the task store is asked
 * for the change, and last the response is built from the stored task by `questFor`. Cancellations
 * and progress reports are also appended to lists in the shared world, but only after the store
 * has accepted the change, because a throw on the way skips the rest.
 */
import type { FastifyInstance } from 'fastify';
import { caller, callerMatching } from '../http/caller';
import { badRequest, forbidden } from '../http/refusal';
import { record, text } from '../http/values';
import { paths, under } from '../paths';
import { reserveLimitOf } from '../world/accounts/ranking';
import { customerOf } from '../world/customer';
import { isLocked } from '../world/onboarding/courses';
import { questFor } from '../world/tasks';
import type { World } from '../world/world';

type IdRoute = { Params: { id: string } };

/** Task actions. Each responds with the updated task. */
export function actionRoutes(app: FastifyInstance, world: World) {
  const task = under('reservations', `${paths.QUEST}:id`);
  const { tasks } = world;

  app.post<IdRoute>(task, (request) => {
    const body = record(request.body);
    const worker = callerMatching(world, request, body.userId);
    const { userId } = worker.profile;
    const { id } = request.params;
    const single = tasks.find(id);
    // An id that finds no single task skips the lock check and goes on to the task store as it is.
    if (single && isLocked(world, single, userId)) {
      throw forbidden('The mandatory courses of this brand are pending');
    }
    // Bellvo's orders share a batch, but each ends by itself.
    const endsAlone = single?.type === 'BELLVO_SHOPPER';
    switch (body.action) {
      case 'RESERVE':
        tasks.reserve(id, userId, reserveLimitOf(world, userId));
        break;
      case 'START':
        tasks.start(id, userId);
        break;
      case 'CANCEL_RESERVATION':
        tasks.release(id, userId);
        break;
      case 'ABORT':
        // Nobody else can take an order that the retailer cancelled, and its batch goes on.
        if (endsAlone || world.picking.cancelledOrders.has(id)) tasks.cancelAlone(id, userId);
        else tasks.release(id, userId);
        // Logged after the store call, so a cancellation that the store refused by throwing leaves
        // no entry.
        world.cancellations.push({ questId: id, ...body });
        break;
      case 'CANCEL_DELIVERY':
        if (endsAlone) tasks.cancelAlone(id, userId);
        else tasks.cancel(id, userId);
        world.cancellations.push({ questId: id, ...body });
        break;
      default:
        throw badRequest('unknown_action');
    }
    // The id can stand for several tasks, so they are read again after the change and `data` is a
    // list, whereas the other two routes return one object.
    return { data: tasks.byReference(id).map((changed) => questFor(worker, changed)) };
  });

  app.put<IdRoute>(`${task}/in-progress`, (request) => {
    const body = record(request.body);
    const worker = callerMatching(world, request, body.userId);
    const { id } = request.params;
    tasks.progress(id, worker.profile.userId, text(body.status));
    // The order matters: `suggest` runs first because the customer is handed what is then read
    // back from `suggestions`, or an empty list if there is no entry.
    if (body.status === 'STOCKOUT_REPLACEMENT') {
      world.picking.suggest(id, record(body.additionalData).replacements);
      customerOf(world, id).onSuggestions(world.picking.suggestions.get(id) ?? []);
    }
    world.progress.push({ questId: id, at: Date.now(), ...body });
    return { data: questFor(worker, tasks.getOrThrow(id)) };
  });

  /** The worker who picks the order will deliver it too. */
  app.post<IdRoute>(under('api', 'quorvi/transform/split/:id'), (request) => {
    const worker = caller(world, request);
    const split = tasks.getOrThrow(request.params.id);
    // A task without `pickingAndDelivery` has nothing to join and is returned without an error.
    if (split.pickingAndDelivery) split.pickingAndDelivery.splittedFlow = false;
    return { data: questFor(worker, split) };
  });
}
