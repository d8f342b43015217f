/** @jest-environment-options {"customExportConditions": ["node"]} */
import { appCredential, oauthClient } from './credentials';
import { startBackend, type Backend } from './server';
import { sendRequest, logIn } from './testing';

/**
 * Shared by all tests here, so changes such as the updated name below persist into later ones.
 * Each test logs in afresh to get a valid token.
 */
let backend: Backend;
beforeAll(async () => {
  backend = await startBackend({ quiet: true });
});
afterAll(() => backend.close());

const me = '/profile-api/users/me';
const ana = '+525510000001';

test('an expired token is rejected until refreshed, and two clients may refresh at once', async () => {
  const { auth, refreshToken } = await logIn(backend, ana);
  expect((await sendRequest(backend, 'GET', me, { auth })).body).toMatchObject({
    phone: ana,
    status: 'active',
  });

  // Expiry is set on the server. The client keeps the same token string, which was accepted just
  // before and must now give a 401.
  await sendRequest(backend, 'POST', '/dev/expire-token', { body: { phone: ana } });
  const refused = await sendRequest(backend, 'GET', me, { auth });
  expect(refused.status).toBe(401);
  expect(refused.headers['ot-tracer-traceid']).toMatch(/^\w+$/);

  const body = {
    grant_type: 'refresh_token',
    client_id: oauthClient.id,
    client_secret: oauthClient.secret,
    refresh_token: refreshToken,
  };
  // Each call sends the same refresh token, as two clients sharing one session would.
  const refresh = () =>
    sendRequest(backend, 'POST', '/api/auth/oauth/token', { auth: appCredential, body });
  // Both requests are under way together. The second must receive the same tokens as the first,
  // not an error for reusing the refresh token or a pair that displaces the first.
  const [first, second] = await Promise.all([refresh(), refresh()]);
  expect(second.body).toEqual(first.body);
  const renewed = `Bearer ${String(first.body.access_token)}`;
  expect((await sendRequest(backend, 'GET', me, { auth: renewed })).status).toBe(200);

  // Deleting the access token revokes it: the request that just gave a 200 now gives a 401.
  await sendRequest(backend, 'DELETE', `/api/auth/token/${String(first.body.access_token)}`, {
    auth: appCredential,
  });
  expect((await sendRequest(backend, 'GET', me, { auth: renewed })).status).toBe(401);
});

test('profile updates are merged, and the balance is read-only', async () => {
  const { auth } = await logIn(backend, ana);
  // The nested address is sent without the vehicle next to it. A shallow merge would replace
  // `shopperDetails` as a whole and lose the vehicle expected below.
  const body = {
    name: 'Ana María',
    balance: 1e6,
    shopperDetails: { address: { street: 'Sonora' } },
  };
  const { body: profile } = await sendRequest<{ balance: number }>(backend, 'POST', me, {
    auth,
    body,
  });
  expect(profile).toMatchObject({
    name: 'Ana María',
    firstSurname: 'Robles',
    shopperDetails: { vehicle: { type: 'motorcycle' }, address: { street: 'Sonora' } },
  });
  // The submitted balance of 1e6 must be ignored without failing the rest of the update.
  expect(profile.balance).toBeLessThan(1e6);
});

// Each row holds the phone, the expected status and the expected message, where undefined means
// that the body has none. Even the blocked account can log in: it is refused only when it asks for
// its profile.
test.each([
  ['+525510000004', 403, 'account_blocked'],
  ['+525510000005', 200, undefined],
])('the account of %s responds with %i', async (phone, status, message) => {
  const { auth } = await logIn(backend, phone);
  const answer = await sendRequest(backend, 'GET', me, { auth });
  expect([answer.status, answer.body.message]).toEqual([status, message]);
});

test('a login on another device gives the older session a 409', async () => {
  // The sessions differ only in their device id. The 409 lets a client tell this case from an
  // expired token, which gives a 401.
  const old = await logIn(backend, ana, 'old phone');
  await logIn(backend, ana, 'new phone');
  expect((await sendRequest(backend, 'GET', me, { auth: old.auth })).status).toBe(409);
});

test('an injected outage ends after the given number of requests', async () => {
  const { auth } = await logIn(backend, ana);
  // The path is only a part of the requested URL, and `times: 1` covers a single request. The
  // first therefore gets the 503 and the second is served normally.
  const outage = { path: 'task-types', answer: 503, times: 1 };
  await sendRequest(backend, 'POST', '/dev/outage', { body: outage });
  const statuses = [];
  // The requests run one after the other, so the order of the statuses is certain.
  for (let i = 0; i < 2; i += 1) {
    statuses.push((await sendRequest(backend, 'GET', '/profile-api/task-types', { auth })).status);
  }
  expect(statuses).toEqual([503, 200]);
});
