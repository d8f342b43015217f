/*
 * Serves one HTML page where each button press moves a worker's order a step along a fixed list of
 * statuses. GET and POST both find the order afresh from the token in the query, so the task
 * itself holds all the progress. POST records the next step and redirects back to GET, which shows
 * the following button, or a closing text once no step is left.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { notFound } from '../../http/refusal';
import { clientAppPath } from '../../world/clientOrders';
import { page } from '../../world/pages';
import type { World } from '../../world/world';

type TokenRoute = { Querystring: { token?: string } };

/** Each in-progress status, and the button that leads to it. */
const steps = [
  ['ENROUTE_TO_PICKUP', 'Ir a la tienda'],
  ['ARRIVED_AT_STORE', 'Llegué a la tienda'],
  ['PICK_STARTED', 'Empezar a surtir'],
  ['PICKED', 'Terminé de surtir'],
  ['ENROUTE_TO_DROPOFF', 'Salir a entregar'],
  ['DELIVERED', 'Entregué el pedido'],
] as const;

/** A page that plays Bellvo's app, in which the worker moves an order on. */
export function clientAppRoutes(app: FastifyInstance, world: World) {
  function openOrder({ query: { token } }: FastifyRequest<TokenRoute>) {
    // Without the check for a token, a request that has none would match the first task that has
    // none either, as undefined equals undefined.
    const task = world.tasks
      .all()
      .find(({ pickingAndDelivery: order }) => token && order?.encryptedToken === token);
    if (!task?.reservation) throw notFound('Nobody holds an order with this token');
    // An order not yet started gives -1, so steps[0] comes next. After DELIVERED, at index 5,
    // steps[6] is undefined and no button is left.
    const current = steps.findIndex(([status]) => status === task.inProgressStatus);
    // A status outside the list also gives -1. The second condition keeps such an order from
    // starting over at the first step.
    const isOpen =
      ['RESERVED', 'IN_PROGRESS'].includes(task.status ?? '') &&
      (current >= 0 || !task.inProgressStatus);
    return { task, next: isOpen ? steps[current + 1] : undefined };
  }

  app.get<TokenRoute>(clientAppPath, (request, reply) => {
    const { task, next } = openOrder(request);
    const body = next
      ? `<form method="post"><button>${next[1]}</button></form>`
      : '<p>No queda nada por hacer aquí. Vuelve a Quorvi.</p>';
    const title = `Bellvo: pedido ${task.pickingAndDelivery?.externalOrderId}`;
    return reply.type('text/html; charset=utf-8').send(page(title, body));
  });

  app.post<TokenRoute>(clientAppPath, (request, reply) => {
    const { task, next } = openOrder(request);
    if (next) world.tasks.progress(task.id, task.reservation?.userId ?? '', next[0]);
    // A 303 makes the browser load the page with GET, so reloading it does not send the form
    // again.
    return reply.redirect(request.url, 303);
  });
}
