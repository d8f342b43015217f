import { randomBytes } from 'node:crypto';
import { setTimeout } from 'node:timers/promises';
import type { FastifyInstance, FastifyReply } from 'fastify';
import type { World } from '../world/world';
import { Refusal } from './refusal';

const keptRequests = 5000;
const lateness = 300;

/** What holds for every answer: a trace id, access from other origins, ordered outages, error bodies. */
export function installGate(app: FastifyInstance, world: World) {
  app.addHook('onRequest', async (request, reply) => {
    reply.headers({
      'ot-tracer-traceid': randomBytes(8).toString('hex'),
      'access-control-allow-origin': '*',
      'access-control-expose-headers': 'ot-tracer-traceid',
    });
    if (request.method === 'OPTIONS') {
      return reply
        .headers({
          'access-control-allow-methods': 'GET, POST, PUT, PATCH, DELETE',
          'access-control-allow-headers': request.headers['access-control-request-headers'] ?? '*',
          'access-control-max-age': '600',
        })
        .code(204)
        .send();
    }
    return playOutage(world, request.method, request.url, reply);
  });

  app.addHook('onResponse', async (request, reply) => {
    if (request.url.startsWith('/dev/') || request.method === 'OPTIONS') return;
    const token = request.headers.authorization?.replace(/^Bearer /, '') ?? '';
    world.asked.push({
      at: Date.now(),
      method: request.method,
      path: request.url,
      status: reply.statusCode,
      userId: world.sessions.workerOf(token)?.profile.userId,
    });
    if (world.asked.length > keptRequests) world.asked.shift();
  });

  app.setErrorHandler((error: Error & { statusCode?: number }, _request, reply) => {
    if (error instanceof Refusal) return reply.code(error.status).send(error.body);
    const status = error.statusCode ?? 500;
    if (status >= 500) console.error(error);
    return reply.code(status).send({ message: error.message });
  });
}

async function playOutage(world: World, method: string, url: string, reply: FastifyReply) {
  if (url.startsWith('/dev/')) return undefined;
  const outage = world.outages.find(
    (candidate) =>
      url.includes(candidate.path) && (!candidate.method || candidate.method === method),
  );
  if (!outage) return undefined;
  if (outage.times !== undefined && --outage.times <= 0) {
    world.outages.splice(world.outages.indexOf(outage), 1);
  }
  if (typeof outage.answer === 'number') {
    return reply.code(outage.answer).send(outage.body ?? { message: 'Service unavailable' });
  }
  if (outage.answer === 'late') {
    await setTimeout(lateness);
    return undefined;
  }
  reply.hijack();
  if (outage.answer === 'drop') reply.raw.destroy();
  return reply;
}
