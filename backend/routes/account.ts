/*
 * Serves what the profile tab needs besides the profile itself. Metrics come from a fixed table
 * and QR codes are drawn on request. Photos are either the sample selfie on disk or files held in
 * `world`, to which the route redirects.
 */
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import { callerMatching } from '../http/caller';
import { notFound } from '../http/refusal';
import { paths, under } from '../paths';
import { page } from '../world/pages';
import { SAMPLE_SELFIE_ID } from '../world/workers';
import type { World } from '../world/world';

/** By user id. Like the real service, it mixes numbers with strings and has keys of its own. */
const metrics: Record<string, object | undefined> = {
  1001: {
    since: '2024-01-01',
    quest_complete_before_delivery_window_end_time_rate: 0.957,
    quest_reserve_start_rate: '0.88',
    quest_submit_complete_rate: 1,
    quest_start_abort_rate: '0',
    quest_start_soft_reject_rate: 0,
    quest_start_submit_rate: 0.93,
    quest_average_minutes: 41,
  },
  1010: { since: '2024-06-01', quest_reserve_start_rate: 0.75, quest_start_submit_rate: '0.9' },
};

export const accountHelp = `Profile: Ana and Beatriz have metrics, the others none. Renata needs a CURP and an RFC for her
digital ID, for instance VECR940517MDFGRN00 and VECR940517EF3.
`;

/**
 * Built once when the module loads, since it is the same for everybody.
 */
const releaseNotes = page(
  'Novedades',
  `<ul>
     <li>Descarga tu credencial digital como PDF.</li>
     <li>Consulta tus métricas en el perfil.</li>
     <li>Tus tareas se guardan aunque pierdas la conexión.</li>
   </ul>`,
);

type IdRoute = { Params: { id: string } };

/** What the profile tab loads besides the profile: metrics, selfies, QR codes, release notes. */
export function accountRoutes(app: FastifyInstance, world: World) {
  app.get<IdRoute>(under('api', `${paths.QMETRICS}:id`), (request) => {
    // Looks up by the user id of the matched profile, not by the id in the URL. Workers without an
    // entry get an empty list instead of an error.
    const entry = metrics[callerMatching(world, request, request.params.id).profile.userId];
    return { metrics: entry ? [entry] : [] };
  });

  app.get<{ Params: { phone: string } }>('/qr/:phone', async (request, reply) => {
    // Loaded on demand, so starting the backend does not wait for the QR library.
    const { toBuffer } = await import('qrcode');
    return reply
      .type('image/png')
      .send(await toBuffer(request.params.phone, { margin: 0, scale: 12 }));
  });

  // To the router a doubled slash is a different path, so both spellings are registered.
  for (const path of ['/photos/aws/:id', '/photos//aws/:id']) {
    app.get<IdRoute>(path, async ({ params: { id } }, reply) => {
      // Must come before the lookup below, as this picture is read from disk and not from
      // `world.files`.
      if (id === SAMPLE_SELFIE_ID) {
        return reply
          .type('image/png')
          .send(await readFile(join(__dirname, '../pictures/selfie.png')));
      }
      // An id that is known but has no bytes yet is also answered with 404.
      if (!world.files.get(id)?.bytes) throw notFound('The photo does not exist');
      // The parameter arrives decoded, so it is encoded again; a slash in the id would otherwise
      // change the path.
      return reply.redirect(`/files/${encodeURIComponent(id)}`);
    });
  }

  app.get('/pages/release-notes', (_request, reply) =>
    reply.type('text/html; charset=utf-8').send(releaseNotes),
  );
}
