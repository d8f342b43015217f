import type { FastifyInstance } from 'fastify';
import { badRequest, notFound } from '../http/refusal';
import { number, record, text, type Json } from '../http/values';
import { notifyReview } from '../world/notices';
import { assign, invite, nextOrder } from '../world/offers';
import { approve, softReject } from '../world/submissions';
import { emit, sendMessage, workerByPhone, type World } from '../world/world';
import { sendPush } from './vendors/push';

const finalStatuses = ['REVIEWING', 'APPROVED', 'REJECTED', 'CANCELLED'] as const;

/** Simulates the platform and customers. Routes that target a worker take {phone}. */
export function simulationRoutes(app: FastifyInstance, world: World, dropSockets: () => void) {
  const simulate = (name: string, handler: (userId: string, body: Json) => unknown) =>
    app.post(`/dev/${name}`, (request) => {
      const { phone, ...body } = record(request.body);
      const worker = workerByPhone(world, text(phone));
      if (!worker) throw notFound('No worker has this number');
      return handler(worker.profile.userId, body) ?? {};
    });

  /** {title?, body?, launchURL?, additionalData?} */
  app.post('/dev/push', (request) => {
    const { phone, ...notification } = record(request.body);
    return { received: sendPush(world, text(phone), notification) };
  });

  /** {questId?, secondsLeft?, injecting?}: defaults to an order at the worker's check-in store. */
  simulate('invite', (userId, body) => {
    const questId = text(body.questId) || requireNextOrder(world, userId);
    return invite(world, userId, questId, number(body.secondsLeft ?? 60), body.injecting === true);
  });

  /** {questId?} */
  simulate('assign', (userId, body) =>
    assign(world, userId, text(body.questId) || requireNextOrder(world, userId)),
  );

  /** {event, payload?} on the control tower's channel, such as "consecutive_timeout". */
  simulate('event', (userId, body) =>
    emit(world, userId, text(body.event), { userId, ...record(body.payload) }),
  );

  /** Sends the worker a chat message; the body has the fields of a real one. */
  simulate('message', (userId, body) => sendMessage(world, userId, { userId, ...body }));

  /** Server-side check-out. */
  simulate('check-out', (userId) => ({ ended: world.controlTower.checkins.delete(userId) }));

  /** {questId, status}: the platform ends a task. */
  app.post('/dev/finish-task', (request) => {
    const body = record(request.body);
    const status = finalStatuses.find((candidate) => candidate === (body.status ?? 'APPROVED'));
    if (!status) throw badRequest(`status is one of ${finalStatuses.join(', ')}`);
    const task = world.tasks.getOrThrow(text(body.questId));
    if (status === 'APPROVED') approve(world, task);
    else {
      world.tasks.finish(task.id, status);
      notifyReview(world, task);
    }
    return { status };
  });

  /** {questId}: returns a submission to its worker for correction. */
  app.post('/dev/soft-reject', (request) => {
    const task = world.tasks.getOrThrow(text(record(request.body).questId));
    softReject(world, task);
    return { countSoftReject: task.countSoftReject };
  });

  /** {down}: drops every socket, and with `down` rejects new connections. */
  app.post('/dev/sockets', (request) => {
    world.socketsDown = record(request.body).down === true;
    dropSockets();
    return { down: world.socketsDown };
  });
}

function requireNextOrder(world: World, userId: string): string {
  const order = nextOrder(world, userId);
  if (!order) throw notFound('The worker is not checked in at a store with an open order');
  return order;
}
