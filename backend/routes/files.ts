/*
 * Handles a file in three steps: a worker asks for an upload URL, puts the bytes there, and later
 * asks for a download URL. The first step only registers an entry in `world.files` with an id, a
 * signature and metadata. The PUT fills in `bytes`, and only from then on does the file count as
 * existing. Asking for a URL needs a signed-in worker, while the PUT is matched by the signature
 * in its URL.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { caller } from '../http/caller';
import { forbidden, notFound } from '../http/refusal';
import { record, text } from '../http/values';
import { paths, under } from '../paths';
import { pages } from '../world/pages';
import type { World } from '../world/world';

type IdRoute = { Params: { id: string } };

/** File uploads and downloads through signed URLs, as with cloud storage. */
export function fileRoutes(app: FastifyInstance, world: World) {
  // Uses the host that the request came in on, so the client finds the files at the address it
  // already uses.
  const origin = (request: FastifyRequest) => `${request.protocol}://${request.host}`;

  const signedUpload = (request: FastifyRequest) => {
    const worker = caller(world, request);
    const body = record(request.body);
    const id = randomUUID();
    const signature = randomUUID();
    world.files.set(id, {
      id,
      signature,
      userId: worker.profile.userId,
      fileType: text(body.fileType),
      fileSource: text(body.fileSource),
      metadata: record(body.metadata),
    });
    return {
      id,
      url: `${origin(request)}/files/${id}?signature=${signature}`,
      success: true,
    };
  };
  app.post(under('api', paths.PRE_SIGNED_URL), signedUpload);
  app.post(under('api', paths.BULK_CSV_GET_SIGNED_URL), signedUpload);

  const downloadUrl = (request: FastifyRequest<IdRoute>) => {
    caller(world, request);
    // An entry without bytes was announced but not uploaded yet, so it is treated as missing.
    if (!world.files.get(request.params.id)?.bytes) throw notFound('The file does not exist');
    return { url: `${origin(request)}/files/${encodeURIComponent(request.params.id)}` };
  };
  app.get<IdRoute>(under('api', `${paths.DOWNLOAD_URL}/:id`), downloadUrl);
  app.get<IdRoute>(under('api', 'bulk-csv/api/request-download-url/:id'), downloadUrl);

  app.put<IdRoute & { Querystring: { signature?: string } }>('/files/:id', (request) => {
    const file = world.files.get(request.params.id);
    // An unknown id and a wrong signature get the same refusal.
    if (!file || file.signature !== request.query.signature)
      throw forbidden('SignatureDoesNotMatch');
    const { body } = request;
    // A body that was already parsed is turned back into JSON text, whose spacing may differ from
    // what was sent. A missing body is stored as two quotation marks, so the file still counts as
    // uploaded.
    file.bytes = Buffer.isBuffer(body) ? body : Buffer.from(JSON.stringify(body ?? ''));
    return '';
  });

  app.get<IdRoute>('/files/:id', (request, reply) => {
    // Built-in pages share this path and come before uploads, whose ids are random UUIDs.
    const page = pages[request.params.id];
    if (page) return reply.type('text/html; charset=utf-8').send(page);
    const file = world.files.get(request.params.id);
    if (!file?.bytes) throw notFound('The file does not exist');
    // An upload without a type is served as binary data, and `nosniff` stops the browser from
    // guessing another type.
    return reply
      .type(file.fileType || 'application/octet-stream')
      .header('x-content-type-options', 'nosniff')
      .send(file.bytes);
  });
}
