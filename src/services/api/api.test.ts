/** @jest-environment-options {"customExportConditions": ["node"]} */
import { Axios, type AxiosRequestConfig } from 'axios';
import { files } from '@/platform/files/files';
import { type Backend, startBackend } from '../../../backend/server';
import { logIn } from '../../../backend/testing';
import type * as GraphqlApi from './graphqlApi';
import type * as QuestActions from './questActions';
import type * as RestApi from './restApi';

/**
 * The imports above bring in types only. The modules themselves are assigned in `beforeAll`, once
 * the backend has an address.
 */
let backend: Backend;
let quests: typeof GraphqlApi;
let actions: typeof QuestActions;
let rest: typeof RestApi;
let userId: string;

beforeAll(async () => {
  backend = await startBackend({ quiet: true });
  // The API modules create their clients from configured addresses while they load, so the origin
  // has to be set before they are imported.
  Object.assign(globalThis, { location: { origin: backend.url } });
  const { setOAuthToken, storage } = await import('@/services/storage/storage');
  const login = await logIn(backend, '+525510000001');
  userId = login.userId;
  setOAuthToken({ access_token: login.auth.replace('Bearer ', '') });
  // `getQuestById` and the pending-task queries read the worker's id from storage, not from an
  // argument.
  await storage.set('USER_ID', userId);
  quests = await import('./graphqlApi');
  actions = await import('./questActions');
  rest = await import('./restApi');
});
afterAll(() => backend.close());
beforeEach(() => {
  // An outage left over from one test would otherwise answer the requests of the next.
  backend.world.outages.length = 0;
});

test('the backend accepts every query', async () => {
  const place = { latitude: 19.4326, longitude: -99.1332, distance: 5, country: 'MX' };
  const atStore = { id: 1, userId, userTypeId: 1 };
  // Failures arrive in `error` and do not reject, so one refused query does not hide the outcome
  // of the others.
  const results = await Promise.all([
    quests.getStores({ ...place, userId, questTypes: ['MERCHANDISING'] }),
    quests.getQuestsByStore(atStore),
    quests.getEligibleQuestsByStore(atStore),
    quests.getReservationsByStoreByDate({ storeId: 1, date: '2024-05-02', userTypeId: 1 }),
    quests.getReservationsByUser({ userId }),
    quests.getQuestsByUser({ userId }),
    quests.getQuestsByUser({ userId }, true),
    quests.getMetaByStore(1, 1),
    quests.getPendingQuestsByStoreUser(1, 1),
    quests.getPendingQuestsNextSlotByStoreUser(1, 1),
    quests.getCluster(1),
    quests.getUserType(1),
    quests.getCheckinAllowed(1),
  ]);
  // Comparing whole arrays shows by position which query was refused.
  expect(results.map(({ error }) => error)).toEqual(results.map(() => null));
  expect(results[0]?.data).not.toHaveLength(0);
});

test('an untrusted id cannot alter a query', async () => {
  // Pasted into the query text, this would close the string and add a second `getQuest` for
  // '1-shelf'. Sent as a variable, it is merely an id that matches no task, hence neither data nor
  // an error.
  const questId = '1") { id } getQuest(id: "1-shelf';
  const { data, error } = await quests.getQuestById({ questId });
  expect([data, error]).toEqual([null, null]);
});

test('distinguishes a GraphQL error from an outage', async () => {
  // `getCluster` converts 'x' to NaN, which JSON writes as null, and the variable's type `Int!`
  // does not allow null.
  const refused = await quests.getCluster('x' as unknown as number);
  expect(refused.error).toEqual({ message: 'Invalid graphql query', type: 'general' });

  // The same object stays in the backend's list, so changing its fields further down changes the
  // next answer.
  const outage = { path: '/graphql', answer: 503, body: {} };
  backend.world.outages.push(outage);
  const { error, traceId } = await quests.getReservationsByUser({ userId });
  expect(error).toMatchObject({ statusCode: 503 });
  expect(traceId).not.toBe('n/a');

  // A partial or empty response is an error.
  outage.answer = 200;
  outage.body = { data: { cluster: { id: 1 } }, errors: [{ message: 'No stores' }] };
  expect(await quests.getCluster(1)).toMatchObject({ data: null, error: { type: 'general' } });
  // Without an HTTP failure to take a status from, the error gets 650, the fallback code of
  // `getCheckinAllowed`.
  outage.body = {};
  expect((await quests.getCheckinAllowed(1)).error).toMatchObject({ statusCode: 650 });
});

test('a task action updates the task, and a rejection carries its reason', async () => {
  const body = { locale: 'es', userId, action: 'RESERVE' } as const;
  // The first call reserves the task in the backend's state, which is why the identical second
  // call conflicts.
  expect((await actions.requestForQuest(body, '1-shelf')).error).toBeNull();
  const { error } = await actions.requestForQuest(body, '1-shelf');
  expect(error).toMatchObject({ statusCode: 409, status: 'QUEST_ALREADY_RESERVED' });
});

test('errors of untraced services have no trace id', async () => {
  // The path matches both requests below, so they fail alike and differ only in tracing.
  backend.world.outages.push({ path: '/api/', answer: 500 });
  const [events, product] = await Promise.all([
    rest.sendPickingEvents({}),
    rest.getProduct('1', 1, '1', '1', 1),
  ]);
  expect(events).toMatchObject({ pickingEventsdata: null, traceId: 'n/a' });
  expect(product.traceId).not.toBe('n/a');
});

const photo = { uri: 'blob:evidence#photo.jpg', fileType: 'image/jpeg', metadata: {} };

test('uploads a photo byte for byte, and reports a rejected or stalled upload', async () => {
  // The values run from 0 to 255 and then from 0 to 43, so each possible byte occurs and any
  // conversion to text on the way would show.
  const bytes = Uint8Array.from({ length: 300 }, (_, i) => i % 256);
  await files.writeBytes(photo.uri, bytes);
  const sent = await rest.putImage(photo);
  expect(sent).toMatchObject({ error: null, traceId: 'n/a' });
  expect(backend.world.files.get(sent.data ?? '')?.bytes).toEqual(Buffer.from(bytes));

  const shared = await rest.putImageToGCP({ ...photo, fileSource: 'CHAT' });
  // The result is a union whose failure side has no `id`, so TypeScript needs this check.
  const id = 'id' in shared ? shared.id : '';
  expect(shared).toMatchObject({ error: null, url: `${backend.url}/files/${id}` });
  expect(backend.world.files.get(id)?.bytes).toEqual(Buffer.from(bytes));

  // Nothing was written under this name. The upload fails with the code 702 and the type
  // `general`, not with an HTTP status.
  const gone = await rest.putImageToGCP({ ...photo, uri: 'gone.jpg', fileSource: 'CHAT' });
  expect(gone).toMatchObject({ data: null, error: { statusCode: 702, raw: { type: 'general' } } });
  // Only the request for the download address fails here, yet the caller gets a plain failure.
  // `toEqual` would also reject a leftover `id` or `url`.
  backend.world.outages.push({ path: 'request-download-url', answer: 500 });
  const unnamed = await rest.putImageToGCP({ ...photo, fileSource: 'CHAT' });
  expect(unnamed).toEqual({ data: null, error: expect.anything(), traceId: 'n/a' });

  // Assigning to index 0 replaces the previous outage; pushing would leave both active.
  backend.world.outages[0] = { path: '/files/', method: 'PUT', answer: 403 };
  const refused = await rest.putImage(photo);
  expect(refused).toMatchObject({
    data: null,
    error: { statusCode: 403, statusText: 'Response S3 (403)' },
  });
  // The address of the upload must not end up in the error.
  expect(JSON.stringify(refused)).not.toContain(backend.url);
  const chatPhoto = await rest.putImageToGCP({ ...photo, fileSource: 'CHAT' });
  expect(chatPhoto.error?.statusText).toBe('Response: Upload rejected (403)');

  backend.world.outages[0] = { path: '/upload-url', answer: 'empty' };
  expect((await rest.putImage(photo)).error?.statusText).toContain('Unreadable response');

  // A dropped connection gives no response, so the text says `Request` with status 0, where the
  // 403 above says `Response`.
  backend.world.outages[0] = { path: '/files/', method: 'PUT', answer: 'drop' };
  expect((await rest.putImage(photo)).error?.statusText).toBe('Request S3 (0)');

  // A captive portal's page says nothing about the file; the storage itself responds without a body.
  const portal = { path: '/files/', method: 'PUT', answer: 200, body: '<!DOCTYPE html><p>Wi-Fi' };
  backend.world.outages[0] = portal;
  expect((await rest.putImage(photo)).error?.statusText).toBe('Request S3 (0)');
  const lostChatPhoto = await rest.putImageToGCP({ ...photo, fileSource: 'CHAT' });
  expect(lostChatPhoto.error?.statusText).toBe('Request: Unexpected HTML page (0)');
  portal.body = '';
  expect((await rest.putImage(photo)).error).toBeNull();

  // The backend never answers, so it is the limit of 100 passed to `putFile` that ends the upload.
  backend.world.outages[0] = { path: '/files/', method: 'PUT', answer: 'hang' };
  const { putFile } = await import('@/platform/files/putFile');
  const answer = await putFile(`${backend.url}/files/1`, photo.uri, photo.fileType, 100);
  expect(answer).toMatchObject({ status: 0, hasResponse: false });
});

test('no request to a public service waits for ever', async () => {
  // Verb methods such as `get` call this prototype method on their own client, so one spy sees the
  // requests of several axios instances.
  const request = jest.spyOn(Axios.prototype, 'request');
  await Promise.all([
    rest.getStoreConfig(1),
    rest.getTargets('MX'),
    rest.getCourses('brands', 1, 1),
    rest.sendNotification('+525510000001', 'Hola'),
    // On a slow network, an order's form takes long.
    rest.getSchemaResponse('form-schemas'),
    rest.postSchemaResponse('form-schemas'),
  ]);
  // At this point the config holds only what the call itself passed. If it has no timeout, the one
  // that applies is in the defaults of the client, which the spy recorded as `this`.
  const timeouts = request.mock.calls.map(([config], index) => {
    const { defaults } = request.mock.contexts[index] as Axios;
    return (config as AxiosRequestConfig).timeout ?? defaults.timeout;
  });
  // One entry for each call above, in the same order. The two form requests differ: reading gets
  // 30 seconds, posting 10.
  expect(timeouts).toEqual([20_000, 20_000, 20_000, 10_000, 30_000, 10_000]);
});
