/*
 * Reads and changes a worker's profile, and serves the task types of their country and the app's
 * version status. Nearly every route first resolves the worker from the request. General edits
 * pass through saveProfile, which checks uploaded files and drops protected fields before update
 * merges the rest; the narrower routes set a single member themselves.
 */
import type { FastifyInstance } from 'fastify';
import { caller } from '../http/caller';
import { badRequest, Refusal } from '../http/refusal';
import { type Json, merge, record } from '../http/values';
import { paths, under } from '../paths';
import { taskTypesIn } from '../world/taskTypes';
import { completedProfile, type Profile, type Worker } from '../world/workers';
import type { World } from '../world/world';

/**
 * Members that saveProfile ignores in a request. Code on the server still changes them directly,
 * as activate does with status and meta.
 */
const readOnlyFields: (keyof Profile)[] = [
  'userId',
  'phone',
  'balance',
  'status',
  'currencySymbol',
  'meta',
  'referralCode',
];

export function profileRoutes(app: FastifyInstance, world: World) {
  app.get(under('profile', paths.USER_DATA), (request) => {
    const worker = caller(world, request);
    // Strips the scheme to leave the bare token; a missing header gives an empty string.
    const token = request.headers.authorization?.slice('Bearer '.length) ?? '';
    if (world.sessions.isOpenElsewhere(token))
      throw new Refusal(409, { message: 'session_open_elsewhere' });
    return worker.profile;
  });

  app.post(under('profile', paths.USER_DATA), (request) => {
    const worker = caller(world, request);
    saveProfile(world, worker, record(request.body));
    return worker.profile;
  });

  app.put(under('profile', paths.UPDATE_USER_SETTINGS), (request) => {
    const worker = caller(world, request);
    // Wrapping the body in settings confines the change to that member, whatever keys the body
    // has.
    update(worker, { settings: record(request.body) });
    return worker.profile.settings;
  });

  app.put(under('profile', paths.USER_APP_INFO), (request) => {
    const worker = caller(world, request);
    // Replaces the stored appInfo as a whole, so members missing from the new one are gone.
    worker.profile.appInfo = record(record(request.body).appInfo);
    return { appInfo: worker.profile.appInfo };
  });

  app.patch(under('profile', paths.UPDATE_PRIVACY_POLICY_STATUS), (request) => {
    const worker = caller(world, request);
    worker.profile.hasAcceptedPrivacyPolicies = true;
    return { hasAcceptedPrivacyPolicies: true };
  });

  app.post(under('profile', paths.ACTIVATE_USER), (request) => {
    const worker = caller(world, request);
    activate(worker);
    return { status: worker.profile.status };
  });

  app.post<{ Querystring: { stage?: string; store?: string } }>(
    under('profile', paths.UPDATE_ERP_STAGE),
    (request) => {
      const { userId } = caller(world, request).profile;
      const { stage = '', store } = request.query;
      // The store is left out when the query has none, so an entry never holds an undefined or NaN
      // store for a missing value. A store of "7" is recorded as the number 7.
      world.stages.push({ userId, stage, ...(store && { store: Number(store) }) });
      return { status: 'ok' };
    },
  );

  app.get(under('profile', paths.TASK_TYPES), (request) =>
    taskTypesIn(caller(world, request).profile.country),
  );

  // No auth: the version check also runs before login.
  app.get(under('profile', paths.VALIDATE_APP_VERSION), () => ({ status: world.versionStatus }));
}

/** Merges a request's body into the profile. */
export function saveProfile(world: World, worker: Worker, changes: Json) {
  // The file ids are checked before anything is written, so a refused request leaves the profile
  // as it was.
  const { document, vehicle } = record(changes.shopperDetails);
  for (const [field, id] of Object.entries({ ...record(document), ...record(vehicle) })) {
    // Only non-empty strings in fields ending in Id must name an uploaded file with content. An
    // empty string passes, as do other fields.
    const isFileId = field.endsWith('Id') && typeof id === 'string' && id !== '';
    if (isFileId && !world.files.get(id)?.bytes) throw badRequest(`${field} was never uploaded`);
  }
  // Protected keys are dropped silently, so a client may send back a whole profile without being
  // refused.
  update(worker, Object.fromEntries(Object.entries(changes).filter(([key]) => !isReadOnly(key))));
  if (changes.toActive === true) activate(worker);
}

/** Without the switches in `meta`, a worker is offered no orders. */
function activate({ profile }: Worker) {
  profile.status = 'active';
  // The worker's own switches are spread last, so they keep their values, even false, and only
  // missing ones are filled in.
  profile.meta = { ...completedProfile.meta, ...profile.meta };
}

function isReadOnly(key: string): boolean {
  // toActive is a command to saveProfile and not a profile field, so it must not be merged.
  return key === 'toActive' || readOnlyFields.some((name) => name === key);
}

function update(worker: Worker, changes: Record<string, unknown>) {
  // The profile becomes a new object with a fresh updateDate. Read worker.profile again after this
  // call, since a reference taken earlier still points to the old one.
  worker.profile = { ...merge(worker.profile, changes), updateDate: new Date().toISOString() };
}
