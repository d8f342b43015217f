import { existsSync } from 'node:fs';
import { resolve, sep } from 'node:path';
import fastifyStatic from '@fastify/static';
import type { FastifyInstance } from 'fastify';

/** Names that change with their content: `name-0123abcd….js` or `name.0123abcd….png`. */
const hashed = /[.-][0-9a-f]{8,}\.[a-z0-9]+$/i;

const notBuilt =
  'The browser app is not built yet: run "npm run web:build", then reload this page.';

/** The exported browser app. Every address that is no file opens the app, which knows its own routes. */
export function serveWebApp(app: FastifyInstance, dist: string) {
  const root = resolve(dist);
  app.register(fastifyStatic, {
    root,
    wildcard: true,
    cacheControl: false,
    setHeaders(reply, path) {
      const lasting = hashed.test(path) && !path.endsWith(`${sep}index.html`);
      reply.header('cache-control', lasting ? 'public, max-age=31536000, immutable' : 'no-cache');
    },
  });

  app.setNotFoundHandler((request, reply) => {
    const wantsPage =
      request.method === 'GET' && (request.headers.accept ?? '').includes('text/html');
    if (!wantsPage) return reply.code(404).send({ message: 'Not found' });
    if (!existsSync(resolve(root, 'index.html')))
      return reply.code(503).type('text/plain').send(notBuilt);
    return reply.sendFile('index.html');
  });
}
