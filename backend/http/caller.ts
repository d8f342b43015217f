import type { FastifyRequest } from 'fastify';
import type { Worker } from '../world/workers';
import type { World } from '../world/world';
import { forbidden, unauthorized } from './refusal';

/** The worker whose token the request carries. */
export function caller(world: World, request: FastifyRequest): Worker {
  const token = /^Bearer (.+)$/.exec(request.headers.authorization ?? '')?.[1];
  const worker = token ? world.sessions.workerOf(token) : undefined;
  if (!worker) throw unauthorized();
  if (worker.profile.status === 'blocked') throw forbidden('account_blocked');
  return worker;
}

/** The same, for requests that also name a worker: nobody acts for somebody else. */
export function callerMatching(world: World, request: FastifyRequest, userId: unknown): Worker {
  const worker = caller(world, request);
  if (String(userId) !== worker.profile.userId)
    throw forbidden('The token belongs to another worker');
  return worker;
}

/** Calls that the app makes before or outside a login carry a credential of its own. */
export function requireCredential(request: FastifyRequest, credential: string) {
  if (request.headers.authorization !== credential) throw unauthorized();
}
