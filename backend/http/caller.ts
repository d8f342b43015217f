import type { FastifyRequest } from 'fastify';
import type { Worker } from '../world/workers';
import type { World } from '../world/world';
import { forbidden, unauthorized } from './refusal';

/** Authenticates the request by its bearer token and returns the worker. */
export function caller(world: World, request: FastifyRequest): Worker {
  const token = /^Bearer (.+)$/.exec(request.headers.authorization ?? '')?.[1];
  const worker = token ? world.sessions.workerOf(token) : undefined;
  if (!worker) throw unauthorized();
  if (worker.profile.status === 'blocked') throw forbidden('account_blocked');
  return worker;
}

/** Like `caller`, but responds 403 unless `userId` is the authenticated worker's. */
export function callerMatching(world: World, request: FastifyRequest, userId: unknown): Worker {
  const worker = caller(world, request);
  if (String(userId) !== worker.profile.userId)
    throw forbidden('The token belongs to another worker');
  return worker;
}

/** Endpoints called without a user session use the app's Basic auth credential. */
export function requireCredential(request: FastifyRequest, credential: string) {
  if (request.headers.authorization !== credential) throw unauthorized();
}
