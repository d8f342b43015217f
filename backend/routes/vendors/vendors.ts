import type { FastifyInstance } from 'fastify';
import type { World } from '../../world/world';

/** About a working day with the app left open. */
const MAX_LOG_ENTRIES = 5000;

/**
 * Stands in for third-party services (analytics, error reporting, push, attribution): accepts any
 * request under "/outside/<service>/" and logs it for `/dev/sent`.
 */
export function vendorRoutes(app: FastifyInstance, world: World) {
  app.all<{ Params: { service: string; '*': string } }>('/outside/:service/*', (request) => {
    const { service, '*': path } = request.params;
    world.sent.push({
      service,
      at: Date.now(),
      path,
      body: parseBody(request.body) ?? request.query,
    });
    if (world.sent.length > MAX_LOG_ENTRIES) world.sent.shift();
    return { code: 200, success: true };
  });
}

/** Some SDKs send JSON with another content type; error reports are newline-delimited JSON. */
function parseBody(body: unknown): unknown {
  if (!Buffer.isBuffer(body)) return body;
  const text = body.toString();
  try {
    return text
      .split('\n')
      .filter(Boolean)
      .map((line) => JSON.parse(line) as unknown);
  } catch {
    return text;
  }
}
