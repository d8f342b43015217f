/** @jest-environment-options {"customExportConditions": ["node"]} */
import { type Backend, startBackend } from './server';
import { type LoggedIn, logIn, sendRequest } from './testing';
import { addBatch } from './world/orderBuilder';

let backend: Backend;
let ana: LoggedIn;
let first: string;
let second: string;

// Both orders belong to one batch, with default contents. Only `first` is started by name, yet the
// first test expects `second` to accept a status as well.
beforeEach(async () => {
  backend = await startBackend({ quiet: true });
  ana = await logIn(backend, '+525510000001');
  [first = '', second = ''] = addBatch(backend.world, [{}, {}]).map(({ id }) => id);
  backend.world.tasks.start(first, ana.userId);
});
afterEach(() => backend.close());

/**
 * Adds Ana's user id to each body and returns just the status, which is all these tests compare.
 */
async function send(method: string, path: string, body: object) {
  const options = { auth: ana.auth, body: { userId: ana.userId, ...body } };
  return (await sendRequest(backend, method, `/task-reservations/quests/${path}`, options)).status;
}

test('aborting a cancelled order ends it alone, and it takes no more statuses', async () => {
  await sendRequest(backend, 'POST', '/dev/cancel-order', { body: { questId: first } });
  expect(await send('POST', first, { action: 'ABORT' })).toBe(200);
  // The same status is sent to both orders: 409 for the aborted one, 200 for its neighbour, which
  // shows that the batch goes on.
  expect(await send('PUT', `${first}/in-progress`, { status: 'AT_CASHIER' })).toBe(409);
  expect(await send('PUT', `${second}/in-progress`, { status: 'AT_CASHIER' })).toBe(200);
  // The abort leaves the order `CANCELLED`.
  expect(backend.world.tasks.getOrThrow(first).status).toBe('CANCELLED');
});

test('suggestions are kept only if each names both products', async () => {
  const suggest = (...replacements: object[]) =>
    send('PUT', `${first}/in-progress`, {
      status: 'STOCKOUT_REPLACEMENT',
      additionalData: { replacements },
    });
  const entry = { index: 1, originalProduct: { sku: 'A' }, suggestions: [{ sku: 'B' }] };
  // Neither an empty list nor an entry without suggestions is accepted.
  expect([await suggest(), await suggest({ ...entry, suggestions: [] })]).toEqual([400, 400]);
  expect(await suggest(entry)).toBe(200);
  // Exactly one entry, so the two refused requests stored nothing.
  expect(backend.world.picking.suggestions.get(first)).toEqual([entry]);
});
