import type { FastifyInstance } from 'fastify';
import { record, text, type Json } from '../../http/values';
import type { World } from '../../world/world';

/**
 * Fake push service. The web build subscribes to "/outside/push/events?externalUserId=…", a
 * server-sent event stream of notifications: {id, title, body, launchURL, additionalData}.
 */
export function pushRoutes(app: FastifyInstance, world: World) {
  app.get<{ Querystring: { externalUserId?: string } }>(
    '/outside/push/events',
    (request, reply) => {
      const listener = {
        phone: request.query.externalUserId ?? '',
        send: (notification: Json) => reply.raw.write(`data: ${JSON.stringify(notification)}\n\n`),
      };
      reply.hijack();
      reply.raw.writeHead(200, {
        ...(reply.getHeaders() as Record<string, string>),
        'content-type': 'text/event-stream',
        'cache-control': 'no-cache',
      });
      // Flush a comment so that the browser sees the stream as open.
      reply.raw.write(': open\n\n');
      world.pushListeners.add(listener);
      reply.raw.on('close', () => world.pushListeners.delete(listener));
    },
  );

  /** The push service's REST API, which the app calls to notify its own user. */
  app.post('/outside/push/notifications', (request) => {
    const body = record(request.body);
    world.sent.push({ service: 'push', at: Date.now(), path: 'notifications', body });
    const phones = Array.isArray(body.include_external_user_ids)
      ? body.include_external_user_ids
      : [];
    const recipients = phones.map((phone) =>
      sendPush(world, text(phone), { title: '', body: text(record(body.contents).es) }),
    );
    return { id: String(world.sent.length), recipients: recipients.filter(Boolean).length };
  });
}

/** Returns whether any client was subscribed. */
export function sendPush(world: World, phone: string, notification: Json): boolean {
  const listeners = [...world.pushListeners].filter((listener) => listener.phone === phone);
  const id = `push-${Date.now()}-${Math.random().toString(36).slice(2, 8)}`;
  listeners.forEach((listener) => listener.send({ id, ...notification }));
  return listeners.length > 0;
}
