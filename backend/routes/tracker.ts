import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { callerMatching } from '../http/caller';
import { Refusal } from '../http/refusal';
import { record, text } from '../http/values';
import type { World } from '../world/world';

/**
 * The tracking server. It has its own tokens, since positions also arrive while the app is closed.
 */
export function trackerRoutes(app: FastifyInstance, world: World) {
  app.post('/tracker/tokens', (request) => {
    const identity = record(JSON.parse(text(record(request.body).identity) || '{}'));
    const { userId } = callerMatching(world, request, identity.userId).profile;
    const token = randomUUID();
    world.trackerTokens.set(token, userId);
    return { token };
  });

  app.post('/tracker/positions', (request) => {
    const token = request.headers.authorization?.replace('Bearer ', '') ?? '';
    const userId = world.trackerTokens.get(token);
    // The app matches on this exact message to request a new token.
    if (!userId) throw new Refusal(401, { message: 'Wrong JWT' });
    world.positions.push({ userId, at: Date.now(), ...record(record(request.body).location) });
    return { saved: true };
  });

  /** Trusted time for the web build; phones use NTP. */
  app.get('/time', () => ({ now: Date.now() }));
}
