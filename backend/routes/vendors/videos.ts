/*
 * Serves the sample video and its poster as static files, and leads the thumbnail and player
 * addresses to them whatever the id.
 */
import { join } from 'node:path';
import fastifyStatic from '@fastify/static';
import type { FastifyInstance } from 'fastify';

/** Fake video host. Serves the same video for every id. */
export function videoRoutes(app: FastifyInstance) {
  // `decorateReply: false` keeps the plugin from adding `sendFile` to replies, which would clash
  // with another registration that does.
  app.register(fastifyStatic, {
    root: join(__dirname, '../../videos'),
    prefix: '/videos/files/',
    decorateReply: false,
  });
  app.get('/videos/vi/:id/maxresdefault.jpg', (_request, reply) =>
    reply.redirect('/videos/files/poster.jpg'),
  );
  app.get('/videos/embed/:id', (_request, reply) =>
    reply.type('text/html; charset=utf-8').send(player),
  );
}

/**
 * Declared below its use, which works because the handler reads it only when a request arrives.
 */
const player = `<!doctype html>
<html lang="es">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>Video</title>
    <style>
      body { margin: 0; background: #000; }
      video { width: 100vw; height: 100vh; object-fit: contain; }
    </style>
  </head>
  <body>
    <video src="/videos/files/sample.mp4" poster="/videos/files/poster.jpg" controls loop playsinline></video>
  </body>
</html>
`;
