/** @jest-environment-options {"customExportConditions": ["node"]} */
import { waitFor } from '@testing-library/react-native';
import axios from 'axios';
import { pause } from '@/lib/pause';
import type * as Storage from '@/services/storage/storage';
import { requestsSettled } from '@/testing/network';
import { startBackend, type Backend } from '../../../backend/server';
import { logIn } from '../../../backend/testing';
import type * as Clients from './restApi';

const ana = '+525510000001';

let backend: Backend;
let clients: typeof Clients;
let storage: typeof Storage;

beforeAll(async () => {
  backend = await startBackend({ quiet: true });
  // In the browser, the backend origin is the page's own origin.
  Object.assign(globalThis, { location: { origin: backend.url } });
  // Imported here because a static import would run before the origin is set.
  clients = await import('./restApi');
  storage = await import('@/services/storage/storage');
});
afterAll(() => backend.close());

beforeEach(async () => {
  backend.world.outages.length = 0;
  // Tests count the logged requests, so the log must not carry over from the previous test.
  backend.world.asked.length = 0;
  // Tests expire sessions and overwrite tokens, so each one begins with a new login.
  const { auth, refreshToken } = await logIn(backend, ana);
  storage.setOAuthToken({
    access_token: auth.replace('Bearer ', ''),
    refresh_token: refreshToken,
  });
});

/**
 * Matches by substring, so 'users/me' also finds '/profile-api/users/me'.
 */
const requests = (path: string) => backend.world.asked.filter((asked) => asked.path.includes(path));

// Each row exercises a different axios client, with three requests that are all in flight when the
// token is refused.
test.each([
  ['getResponse', ['users/me', '/task-types', 'users/me']],
  ['getRequestApiClient', ['products?term=a', '/products/report-options', 'products?term=b']],
] as const)('requests of %s that are refused together cause one refresh', async (ask, paths) => {
  // With false the refresh token still works; the test of a rejected refresh passes true.
  backend.world.sessions.expire(undefined, false);
  const answers = await Promise.all(paths.map((path) => clients[ask](path)));

  expect(answers.map(({ error }) => error)).toEqual([null, null, null]);
  expect(requests('auth/oauth/token')).toHaveLength(1);
  const own = backend.world.asked.filter(({ path }) => !path.includes('/auth/'));
  // Each of the three requests is refused once and succeeds once when sent again. Sorting removes
  // the order of arrival, which is not fixed.
  expect(own.map(({ status }) => status).sort()).toEqual([200, 200, 200, 401, 401, 401]);
});

test('does not retry a request with the token of the next worker to log in', async () => {
  // The header is fixed when the client is created, so it keeps the old token after the storage
  // has moved on to another. The gate has to notice that difference.
  const Authorization = `Bearer ${storage.getAccessToken()}`;
  const client = axios.create({ baseURL: backend.url, headers: { Authorization } });
  const { addRefreshGate } = await import('./refreshGate');
  const refresh = jest.fn();
  addRefreshGate(client, refresh);
  backend.world.sessions.expire(undefined, false);
  storage.setOAuthToken({ access_token: 'of the next worker' });

  const { error } = await clients.settle(client.get('/profile-api/users/me'), 615);
  expect(error?.statusCode).toBe(401);
  // A second request would have run one worker's call under another worker's login.
  expect(requests('users/me')).toHaveLength(1);
  expect(refresh).not.toHaveBeenCalled();
});

test('a rejected refresh fails the request and leaves the worker logged in', async () => {
  // With true the refresh token is refused as well, so the refresh itself fails with a 400.
  backend.world.sessions.expire(undefined, true);
  const token = storage.getOAuthToken();
  const refused = clients.getResponse('users/me');
  const { error, traceId } = await refused;
  expect(error).toMatchObject({ statusCode: 400, statusText: 'Response: invalid_grant (400)' });
  expect(traceId).not.toBe('n/a');
  expect(storage.getOAuthToken()).toEqual(token);
  // The refresh request carried this token, so its error is the likeliest place for it to leak.
  expect(JSON.stringify(error)).not.toContain(storage.getRefreshToken());
});

test('a login waits longer than other calls, since a request uses up its code', async () => {
  // The login calls use the default axios instance directly, so spying on that instance is enough
  // to see them.
  const request = jest.spyOn(axios, 'request');
  const phone = {
    device_platform: 'android',
    device_token: '',
    mobile_country_iso_code: 'MX',
    mobile_number: ana,
  };
  // The results are ignored: a refused code comes back as an error and does not throw, and only
  // the timeouts matter here.
  await clients.requestVerificationCode(phone);
  await clients.requestToken({ user_id: '', verification_code: '', device_id: '' });
  await clients.logout();
  expect(request.mock.calls.map(([{ timeout }]) => timeout)).toEqual([30_000, 30_000, 10_000]);
});

test.each([
  ['cancels the requests queued behind a failed refresh', false],
  ['sends those of a worker who has logged in meanwhile', true],
])('%s', async (_, logsIn) => {
  backend.world.sessions.expire(undefined, false);
  const Authorization = `Bearer ${storage.getAccessToken()}`;
  const client = axios.create({ baseURL: backend.url, headers: { Authorization } });
  const { addRefreshGate } = await import('./refreshGate');
  let waiting: ReturnType<typeof clients.settle> | undefined;
  // The refresh callback sends another request through the same client, which therefore has to
  // wait behind the refresh that is still running.
  addRefreshGate(client, async () => {
    waiting = clients.settle(client.get('/profile-api/task-types'), 615);
    // Gives that request time to join the queue before the refresh fails.
    await pause(20);
    if (logsIn) storage.setOAuthToken({ access_token: 'of the next worker' });
    throw new Error('refused');
  });

  const first = await clients.settle(client.get('/profile-api/users/me'), 615);
  // The request that caused the refresh gets the refresh's own error; the queued one gets a
  // cancellation.
  expect(first.error?.statusText).toBe('General: refused');
  const { error } = (await waiting) ?? {};
  // When a new worker has logged in, only the sending is checked, because the made-up token cannot
  // bring a useful answer.
  if (!logsIn) expect(error?.statusText).toBe('General: Request call failed');
  expect(requests('task-types')).toHaveLength(logsIn ? 1 : 0);
});

test('a refresh times out, and a token that arrives later is stored unless logged out', async () => {
  const { refreshToken } = await import('./tokenRefresh');
  const answered = (count: number) =>
    waitFor(() => expect(requests('auth/oauth/token')).toHaveLength(count));
  backend.world.outages.push({ path: 'auth/oauth/token', answer: 'late' });

  const old = storage.getAccessToken();
  // The limit of 1 runs out before the late answer arrives, so the caller sees a failure without a
  // response while the request goes on.
  const tooLate = await refreshToken(1).catch((failure) => clients.errorHandler(failure, 615));
  expect(tooLate).toMatchObject({ statusCode: 0, raw: { type: 'request' } });
  expect(storage.getAccessToken()).toBe(old);
  await answered(1);
  // The caller has already been told of the failure, but the answer still arrives and its token is
  // stored.
  await waitFor(() => expect(storage.getAccessToken()).not.toBe(old));
  // An emptied storage would also pass the check above, since its token differs from the old one.
  expect(storage.getAccessToken()).not.toBe('');

  await refreshToken(1).catch(() => {});
  // The logout falls between the timeout and the late answer, which must not bring the session
  // back.
  storage.removeToken();
  await answered(2);
  // Without this wait, the null check could pass just because the answer had not been handled yet.
  await requestsSettled();
  expect(storage.getOAuthToken()).toBeNull();
});

test.each([undefined, null, ''])(
  'a refresh that answers with the refresh token %p keeps the present one',
  async (refresh_token) => {
    const { refreshToken } = await import('./tokenRefresh');
    const kept = storage.getRefreshToken();
    const body = { access_token: 'new', refresh_token };
    // `times: 1` uses this answer up on the first refresh, so the second refresh gets the answer
    // pushed below.
    backend.world.outages.push({ path: 'auth/oauth/token', answer: 200, body, times: 1 });
    await refreshToken();
    expect(storage.getOAuthToken()).toEqual({ access_token: 'new', refresh_token: kept });

    backend.world.outages.push({
      ...{ path: 'auth/oauth/token', answer: 200, times: 1 },
      body: { access_token: 'newer', refresh_token: 'next' },
    });
    await refreshToken();
    expect(storage.getRefreshToken()).toBe('next');
  },
);

test('an error contains no credentials', async () => {
  // Longer than a port, which the error's address contains.
  const code = '482193';
  const token = storage.getAccessToken();
  // Every path contains the empty string, so this outage answers all the requests below.
  backend.world.outages.push({ path: '', answer: 500 });
  const failures = await Promise.all([
    clients.requestToken({ user_id: '1', verification_code: code, device_id: 'phone' }),
    clients.logout(),
    clients.getResponse('users/me'),
    clients.validateToken('7', Number(code)),
    clients.verifyCode('1', '7', code),
    clients.getCourses('brands', 1, '1'),
  ]);
  expect(failures.map(({ error }) => error?.statusCode)).toEqual(failures.map(() => 500));
  const serialized = JSON.stringify(failures);
  // The paths stay in the error so that the failing endpoint can be identified; only the secrets
  // are left out.
  expect(serialized).toContain('auth/token');
  expect(serialized).toContain('users/1/courses');
  for (const secret of [code, token, 'Bearer', 'Basic', 'token=']) {
    expect(serialized).not.toContain(secret);
  }
});

test('a rejected task action exposes the backend error code and message separately', async () => {
  const body = { errors: { detail: 'Taken', errorCode: 'QUEST_ALREADY_RESERVED' } };
  // Both calls contain this path and receive the same body, so any difference comes from the two
  // helpers.
  backend.world.outages.push({ path: 'some/quest', answer: 409, body });
  const [action, plain] = await Promise.all([
    clients.postQuestRequestApiClient('some/quest', {}),
    clients.postRequestApiClient('/some/quest', {}),
  ]);
  expect(action.error).toMatchObject({
    statusCode: 409,
    status: 'QUEST_ALREADY_RESERVED',
    statusText: 'Taken',
  });
  expect(plain.error?.statusText).toBe('Response: Taken (409)');
});

test('does not retry after a second 401', async () => {
  // The outage refuses the request whatever its token, so the retry after a successful refresh
  // gets a 401 too.
  backend.world.outages.push({ path: 'users/me', answer: 401 });
  const { error } = await clients.getResponse('users/me');
  expect(error?.statusCode).toBe(401);
  expect(requests('auth/oauth/token')).toHaveLength(1);
});

// An HTML page counts as no answer even behind an XML declaration, comments or a byte order mark
// read as three characters. XML that mentions `<html>` only in a comment is a real response, as
// are plain text and an empty body.
test.each([
  ['<!DOCTYPE html><title>Gateway</title>', 'unanswered'],
  ['\n <html lang="es"></html>', 'unanswered'],
  ['<?xml version="1.0"?>\n<!DOCTYPE html PUBLIC "-//W3C//DTD XHTML 1.0//EN">', 'unanswered'],
  ['<!-- <b>Gateway</b> -->\n<!-- v2 --><HTML>', 'unanswered'],
  ['\u00EF\u00BB\u00BF<!doctype html>', 'unanswered'],
  ['<script>location = "/login"</script>', 'unanswered'],
  ['<?xml version="1.0"?><!-- <html> --><Response><head/></Response>', 'success'],
  ['OK', 'success'],
  ['', 'success'],
])('a 200 with the body %j is: %s', async (body, expected) => {
  const { refusalOf } = await import('@/services/quests/refusals');
  backend.world.outages.push({ path: '', answer: 200, body });
  const results = await Promise.all([
    clients.postForSubmission('submissions', {}, {}),
    clients.postQuestRequestApiClient('some/quest', {}),
    clients.putRequest('users/me', {}),
    clients.getSchemaResponse('form-schemas'),
    clients.getTargets('MX'),
  ]);
  const outcomes = results.map(({ error }) => (error ? refusalOf(error).kind : 'success'));
  expect(outcomes).toEqual(results.map(() => expected));
});

test.each(['', 'OK', {}])('the login response %j is a failure', async (body) => {
  const token = storage.getOAuthToken();
  // Forces `getResponse` below to refresh, and that refresh request also matches the 'auth/'
  // outage.
  backend.world.sessions.expire(undefined, false);
  backend.world.outages.push({ path: 'auth/', answer: 200, body });
  const results = await Promise.all([
    clients.requestToken({ user_id: '1', verification_code: '4821', device_id: 'phone' }),
    clients.requestVerificationCode({
      device_platform: 'web',
      device_token: '',
      mobile_country_iso_code: 'MX',
      mobile_number: ana,
    }),
    // Refreshes the expired token.
    clients.getResponse('users/me'),
  ]);
  for (const { error } of results) expect(error?.statusText).toBe('General: Unreadable response');
  // A response without a usable token must not overwrite the stored one.
  expect(storage.getOAuthToken()).toEqual(token);
});
