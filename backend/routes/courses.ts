/*
 * Lists a worker's training courses, serves the course and form pages, and records a course as
 * done when its page is posted. Completion is kept in `coursesDone` as one set of module ids for
 * each worker: the POST adds to it, and the list reads it to give each course its status. Course
 * pages are opened through signed links, so their signature is checked before anything else.
 */
import { createHmac } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { eduMeSecret, eduMeToken } from '../credentials';
import { forbidden, notFound, unauthorized } from '../http/refusal';
import { under } from '../paths';
import { coursesOf, targets } from '../world/onboarding/courses';
import { courseDone, coursePage, webForm, webFormThanks } from '../world/pages';
import type { World } from '../world/world';

type CourseListRoute = {
  Params: { group: string; groupId: string; userId: string };
  Querystring: { token?: string };
};
type CoursePageRoute = { Params: { module: string }; Querystring: { e?: string } };

/** Training courses, and the external pages that the app opens in web views. */
export function courseRoutes(app: FastifyInstance, world: World) {
  app.get<CourseListRoute>(
    under('api', 'training/:group/:groupId/users/:userId/courses'),
    (request) => {
      if (request.query.token !== eduMeToken) throw unauthorized();
      // A worker without an entry has every course pending. The set holds ids as strings taken
      // from the URL, and a Set compares without converting, hence the `String` in the lookup.
      const done = world.coursesDone.get(request.params.userId) ?? new Set();
      return coursesOf(Number(request.params.groupId)).map((course) => ({
        ...course,
        status: done.has(String(course.provider_module_id)) ? 'completed' : 'pending',
      }));
    },
  );

  app.get(under('kelo', 'training/targets'), () => ({ targets }));

  // Makes a handler that answers with one fixed page.
  const html =
    (page: string) => (_request: FastifyRequest, reply: { type: (kind: string) => void }) => {
      reply.type('text/html; charset=utf-8');
      return page;
    };
  app.get('/web-form', html(webForm));
  app.post('/web-form', html(webFormThanks));

  app.get('/courses/e/m/:module', (request, reply) => {
    requireSignature(request);
    return html(coursePage)(request, reply);
  });
  app.post<CoursePageRoute>('/courses/e/m/:module', (request, reply) => {
    requireSignature(request);
    const userId = request.query.e;
    // `e` must name a known worker, so that no completion is stored under an id that nobody has.
    if (!userId || !world.workers.has(userId)) throw notFound();
    const done = world.coursesDone.get(userId) ?? new Set();
    // `add` returns the set itself, and posting the same course twice leaves one entry.
    world.coursesDone.set(userId, done.add(request.params.module));
    return reply.type('text/html; charset=utf-8').send(courseDone);
  });
}

/** A course link ends with the HMAC of everything before it. */
function requireSignature({ protocol, host, url }: FastifyRequest) {
  const [link = '', signature] = `${protocol}://${host}${url}`.split('&sig=');
  if (signature !== createHmac('sha256', eduMeSecret).update(link).digest('hex')) {
    throw forbidden('The link has a wrong signature');
  }
}
