import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { resolve, sep } from 'node:path';
import fastifyStatic from '@fastify/static';
import type { FastifyInstance } from 'fastify';
import { visitScript } from './visit';

/** Content-hashed file names: `name-0123abcd….js` or `name.0123abcd….png`. */
const HASHED_NAME = /[.-][0-9a-f]{8,}\.[a-z0-9]+$/i;

const NOT_BUILT_MESSAGE =
  'The browser app is not built yet: run "npm run web:build", then reload this page.';

/** Serves the web build. Any URL that is not a file falls back to index.html. */
export function serveWebApp(app: FastifyInstance, dist: string) {
  const root = resolve(dist);
  const indexPath = resolve(root, 'index.html');
  app.register(fastifyStatic, {
    root,
    wildcard: true,
    // The build writes a .gz next to each file that compresses well.
    preCompressed: true,
    cacheControl: false,
    setHeaders(reply, path) {
      const name = path.replace(/\.gz$/, '');
      const isImmutable = HASHED_NAME.test(name) && !name.endsWith(`${sep}index.html`);
      reply.header(
        'cache-control',
        isImmutable ? 'public, max-age=31536000, immutable' : 'no-cache',
      );
    },
  });

  /** The app with a fake location and camera, for somebody at a desk. */
  app.get('/visit', async (_request, reply) => {
    if (!existsSync(indexPath)) return reply.code(503).type('text/plain').send(NOT_BUILT_MESSAGE);
    const page = await readFile(indexPath, 'utf8');
    return reply
      .type('text/html; charset=utf-8')
      .header('cache-control', 'no-cache')
      .send(page.replace('<head>', `<head>${visitScript}`));
  });

  app.setNotFoundHandler((request, reply) => {
    const wantsPage =
      request.method === 'GET' && (request.headers.accept ?? '').includes('text/html');
    if (!wantsPage) return reply.code(404).send({ message: 'Not found' });
    if (!existsSync(indexPath)) return reply.code(503).type('text/plain').send(NOT_BUILT_MESSAGE);
    return reply.sendFile('index.html');
  });
}
