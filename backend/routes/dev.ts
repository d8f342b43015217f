/*
 * Gives tests a view of the simulated backend and ways to steer it. The reading routes return
 * recorded tasks, requests and codes, while the writing routes change the same world object that
 * the other routes work on, so a change holds for the requests that follow. Workers are picked by
 * phone number. Outages are only queued or cleared here, not carried out.
 */
import type { FastifyInstance } from 'fastify';
import { badRequest, notFound } from '../http/refusal';
import { merge, number, record, text } from '../http/values';
import { workerByPhone, type Outage, type World } from '../world/world';

/** Lets tests inspect the world and inject faults. `simulate.ts` triggers server-side events. */
export function devRoutes(app: FastifyInstance, world: World) {
  // Maps are turned into arrays or plain objects, because JSON would write a Map as `{}`. Open
  // tasks are left out.
  app.get('/dev/world', () => ({
    workers: [...world.workers.values()].map((worker) => worker.profile),
    tasks: world.tasks.all().filter((task) => task.status !== 'OPEN'),
    checkins: [...world.controlTower.checkins.values()],
    invitations: world.controlTower.invitations,
    progress: world.progress,
    messages: world.messages,
    calls: world.customers.calls,
    suggestions: Object.fromEntries(world.picking.suggestions),
    pickingEvents: world.pickingEvents,
    cancellations: world.cancellations,
    invoices: Object.fromEntries(world.checkout.invoices),
    deliveryCodes: Object.fromEntries(world.deliveryCodes),
    addressSuggestions: world.addressSuggestions,
    stages: world.stages,
    submissions: Object.fromEntries(world.submissions),
    versionStatus: world.versionStatus,
    outages: world.outages,
  }));

  app.get<{ Querystring: { service?: string } }>('/dev/sent', (request) =>
    world.sent.filter((sent) => !request.query.service || sent.service === request.query.service),
  );

  // `path` matches as a part of the recorded path. The empty default is contained in every string,
  // so without it everything is returned.
  app.get<{ Querystring: { path?: string } }>('/dev/asked', (request) =>
    world.asked.filter((asked) => asked.path.includes(request.query.path ?? '')),
  );

  app.get<{ Querystring: { phone?: string } }>('/dev/code', (request) => {
    const worker = workerByPhone(world, phoneIn(request.query));
    // An unknown number and a worker who has no code end in the same 404.
    const code = worker && world.codes.last(worker.profile.userId);
    if (!code) throw notFound('No code was asked for with this number');
    return { code };
  });

  /** {phone, ...profile fields}: changes a worker without telling the app. */
  app.post('/dev/worker', (request) => {
    // `phone` selects the worker and is taken out of the changes, so the number itself can't be
    // changed here.
    const { phone, ...changes } = record(request.body);
    const worker = workerByPhone(world, text(phone));
    if (!worker) throw notFound('No worker has this number');
    worker.profile = merge(worker.profile, changes);
    return worker.profile;
  });

  /** {status?, checkinAction?}: sets the responses of the two version checks. */
  app.post('/dev/version', (request) => {
    const { status, checkinAction } = record(request.body);
    // A field that is left out goes back to its default, so sending only `status` also resets the
    // check-in action to `none`.
    world.versionStatus = text(status) || 'UP_TO_DATE';
    world.checkinVersionAction = text(checkinAction) || 'none';
    return { versionStatus: world.versionStatus, checkinVersionAction: world.checkinVersionAction };
  });

  /** {name, treatment, countries?} */
  app.post('/dev/flag', (request) => {
    const body = record(request.body);
    // `undefined` stands for no country list at all, which stays distinct from an empty list.
    const countries = Array.isArray(body.countries) ? body.countries.map(text) : undefined;
    world.flags.set(text(body.name), { treatment: text(body.treatment) || 'on', countries });
    // Keeps the time strictly rising even for two changes within one millisecond: if the last
    // change and the clock are both at 1000, the new value is 1001.
    world.flagsChangedAt = Math.max(Date.now(), world.flagsChangedAt + 1);
    return Object.fromEntries(world.flags);
  });

  app.get<{ Querystring: { phone?: string } }>('/dev/positions', (request) => {
    const worker = workerByPhone(world, phoneIn(request.query));
    // Without a matching worker the filter lets every position through.
    return world.positions.filter(({ userId }) => !worker || userId === worker.profile.userId);
  });

  /**
   * {phone?, refused?, tracker?}: expires access tokens; `refused` also revokes refresh tokens,
   * `tracker` also revokes tracker tokens.
   */
  app.post('/dev/expire-token', (request) => {
    const body = record(request.body);
    const worker = workerByPhone(world, text(body.phone));
    // When no phone is given the id is undefined, and the response says `everybody`. Both switches
    // must be the boolean `true`; the string "true" doesn't count.
    world.sessions.expire(worker?.profile.userId, body.refused === true);
    if (body.tracker === true) world.trackerTokens.clear();
    return { expired: worker?.profile.phone ?? 'everybody' };
  });

  /** {path, answer: status | "drop" | "hang" | "late" | "lost" | "empty", method?, body?, times?} */
  app.post('/dev/outage', (request) => {
    world.outages.push(outageOf(record(request.body)));
    return world.outages;
  });

  app.delete('/dev/outage', () => {
    // Empties the array in place, so code that already holds it sees the change too.
    world.outages.length = 0;
    return world.outages;
  });
}

/** An unencoded plus sign in a query string is decoded as a space. */
const phoneIn = (query: { phone?: string }) => (query.phone ?? '').replace(/^ /, '+');

/**
 * `as const` keeps the words as literal types, so `find` yields one of these faults and not just
 * any string.
 */
const faults = ['drop', 'hang', 'late', 'lost', 'empty'] as const;

function outageOf(body: Record<string, unknown>): Outage {
  // A word from the list is kept, and anything else is read as a number: `late` stays `late`, 503
  // passes as a status, while 42 and 600 are refused.
  const answer = faults.find((fault) => fault === body.answer) ?? number(body.answer);
  // The range is tested positively and then negated so that NaN is refused as well; `answer < 100
  // || answer >= 600` would be false for it.
  if (typeof answer === 'number' && !(answer >= 100 && answer < 600)) {
    throw badRequest(`answer is a status or one of ${faults.join(', ')}`);
  }
  // `in` tests whether a field was sent, not its value, so a `times` of 0 is kept and differs from
  // leaving it out.
  return {
    path: text(body.path),
    method: text(body.method).toUpperCase() || undefined,
    answer,
    body: 'body' in body ? record(body.body) : undefined,
    times: 'times' in body ? number(body.times) : undefined,
  };
}
