/** @jest-environment-options {"customExportConditions": ["node"]} */
import { startBackend, type Backend } from './server';
import { sendRequest, logIn, type LoggedIn } from './testing';

let backend: Backend;
let worker: LoggedIn;
// The tests below share one backend and one login, so what they store stays in the world until the
// end.
beforeAll(async () => {
  backend = await startBackend({ quiet: true });
  worker = await logIn(backend, '+525510000001');
});
afterAll(() => backend.close());

test('a file uploads only to its signed URL, and can be downloaded again', async () => {
  const { auth } = worker;
  const body = { fileSource: 'USER', fileType: 'application/json', metadata: {} };
  const signed = await sendRequest<{ id: string; url: string }>(
    backend,
    'POST',
    '/api/files/upload-url',
    {
      auth,
      body,
    },
  );
  const { id, url } = signed.body;
  // `sendRequest` puts the backend's URL in front itself, so only the path and its query are kept.
  const path = url.replace(backend.url, '');
  // The same file id without the signed part of the URL is refused, and the 404 after it shows
  // that the refused upload stored nothing.
  expect((await sendRequest(backend, 'PUT', `/files/${id}`, { body: { a: 1 } })).status).toBe(403);
  expect(
    (await sendRequest(backend, 'GET', `/api/files/download-url/${id}`, { auth })).status,
  ).toBe(404);
  expect((await sendRequest(backend, 'PUT', path, { body: { shelf: 'full' } })).status).toBe(200);
  // The download sends no authorization, and the content must match what was uploaded.
  expect((await sendRequest(backend, 'GET', `/files/${id}`)).body).toEqual({ shelf: 'full' });
});

test('position uploads need a tracker token', async () => {
  // The identity travels as a JSON string inside the JSON body, so it is encoded twice.
  const identity = JSON.stringify({ phone: '+525510000001', userId: worker.userId });
  const issued = await sendRequest<{ token: string }>(backend, 'POST', '/tracker/tokens', {
    auth: worker.auth,
    body: { name: 'quorvi', identity },
  });
  // A function, so that the identical token and position can be sent both before and after the
  // expiry.
  const send = () =>
    sendRequest(backend, 'POST', '/tracker/positions', {
      auth: `Bearer ${issued.body.token}`,
      body: { location: { coords: { latitude: 19.4 }, extras: { orders: [] } } },
    });
  expect((await send()).status).toBe(200);
  // Matching against an array also checks its length, so exactly one position must have been
  // stored.
  expect(backend.world.positions).toMatchObject([
    { userId: worker.userId, extras: { orders: [] } },
  ]);
  await sendRequest(backend, 'POST', '/dev/expire-token', { body: { tracker: true } });
  expect((await send()).body).toEqual({ message: 'Wrong JWT' });
});
