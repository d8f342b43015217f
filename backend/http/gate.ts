/*
 * Installs the Fastify hooks that surround each request. onRequest turns away callers that are not
 * admitted, answers preflights and applies a matching outage; onSend replaces responses marked as
 * spoiled; onResponse writes the request log. Outages and the log live in the world, while the
 * marks that link onRequest to onSend are kept per request. Errors thrown by handlers end in one
 * error handler.
 */
import { randomBytes } from 'node:crypto';
import type { IncomingHttpHeaders } from 'node:http';
import { setTimeout } from 'node:timers/promises';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import type { Outage, World } from '../world/world';
import { Refusal } from './refusal';

const MAX_LOGGED_REQUESTS = 5000;
const LATE_RESPONSE_MS = 300;

/** Which requests, by their headers, are served at all. Sockets have to ask too. */
export type Admission = (headers: IncomingHttpHeaders) => boolean;

const NOT_ADMITTED =
  'Only pages and apps on this machine may use the backend, unless it is started with --host 0.0.0.0';

/** Hooks for every request: admission, trace id, CORS, outages, the request log, error bodies. */
export function installGate(app: FastifyInstance, world: World, admits: Admission) {
  // Weak keys let an entry disappear together with its request, so nothing has to delete it.
  const spoiledResponses = new WeakMap<FastifyRequest, 'lost' | 'empty'>();

  app.addHook('onRequest', async (request, reply) => {
    // Comes first, so a request that is turned away uses up no outage.
    if (!admits(request.headers)) return reply.code(403).send({ message: NOT_ADMITTED });
    // Set before any branch below, so simulated failures carry the CORS headers too and a page can
    // read their status.
    reply.headers({
      'ot-tracer-traceid': randomBytes(8).toString('hex'),
      'access-control-allow-origin': '*',
      'access-control-expose-headers': 'ot-tracer-traceid',
    });
    // Preflights are answered before takeOutage; otherwise they would count against the outage
    // meant for the real request.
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
    const outage = takeOutage(world, request);
    // The handler still runs for these two, so its changes to the world take effect and only the
    // answer is spoiled.
    if (outage?.answer === 'lost' || outage?.answer === 'empty') {
      spoiledResponses.set(request, outage.answer);
    } else if (outage) return simulateOutage(outage, reply);
  });

  app.addHook('onSend', async (request, reply, payload) => {
    const spoiled = spoiledResponses.get(request);
    if (!spoiled) return payload;
    if (spoiled === 'empty') {
      // The content type goes because the empty body is no longer what the handler declared.
      reply.code(200).removeHeader('content-type');
      return '';
    }
    // A 504 rather than a cut connection, after which Chromium would resend the request by itself.
    reply.code(504).type('application/json');
    return JSON.stringify({ message: 'Gateway timeout' });
  });

  // Runs once the response has been sent, so the logged status is the one the client got, such as
  // 504 for a lost answer.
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
    // One entry is added per request, so removing one is enough to hold the limit.
    if (world.asked.length > MAX_LOGGED_REQUESTS) world.asked.shift();
  });

  // A Refusal brings its own status and body. Other errors keep their statusCode or become 500,
  // and only those from 500 up are printed.
  app.setErrorHandler((error: Error & { statusCode?: number }, _request, reply) => {
    if (error instanceof Refusal) return reply.code(error.status).send(error.body);
    const status = error.statusCode ?? 500;
    if (status >= 500) console.error(error);
    return reply.code(status).send({ message: error.message });
  });
}

/** Finds the outage that matches the request, and counts the request against its `times`. */
function takeOutage(world: World, { method, url }: FastifyRequest): Outage | undefined {
  if (url.startsWith('/dev/')) return undefined;
  // The path matches anywhere in the URL, query string included, and the first match in the list
  // wins.
  const outage = world.outages.find(
    (candidate) =>
      url.includes(candidate.path) && (!candidate.method || candidate.method === method),
  );
  if (!outage) return undefined;
  // With times 2, the first request lowers it to 1 and the second to 0, which removes the outage;
  // both are affected. Without times it stays in the list.
  if (outage.times !== undefined && --outage.times <= 0) {
    world.outages.splice(world.outages.indexOf(outage), 1);
  }
  return outage;
}

/**
 * Returning the reply ends the request in the hook, while returning undefined lets it go on to its
 * handler.
 */
async function simulateOutage(outage: Outage, reply: FastifyReply) {
  if (typeof outage.answer === 'number') {
    return reply.code(outage.answer).send(outage.body ?? { message: 'Service unavailable' });
  }
  // The delay comes before the handler, so the work itself also happens late.
  if (outage.answer === 'late') {
    await setTimeout(LATE_RESPONSE_MS);
    return undefined;
  }
  // Hijacking stops Fastify from answering by itself. For 'drop' the connection is then cut; for
  // any other remaining answer it stays open with no response.
  reply.hijack();
  if (outage.answer === 'drop') reply.raw.destroy();
  return reply;
}
