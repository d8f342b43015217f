/** @jest-environment-options {"customExportConditions": ["node"]} */
import type { Quest, StoreListing } from '../src/model/Quest';
import * as selections from '../src/services/api/selections';
import { questsCredential } from './credentials';
import { paths, under } from './paths';
import { startBackend, type Backend } from './server';
import { sendRequest, logIn, type LoggedIn } from './testing';

/**
 * One backend and two logins serve all tests, which therefore run against the state that earlier
 * ones left behind.
 */
let backend: Backend;
let ana: LoggedIn;
let diego: LoggedIn;
beforeAll(async () => {
  backend = await startBackend({ quiet: true });
  ana = await logIn(backend, '+525510000001');
  diego = await logIn(backend, '+525510000002');
});
afterAll(() => backend.close());

/**
 * Sends a GraphQL query and returns the value of its first root field, so a query should have just
 * one. Errors arrive inside the body, so they are asserted to be absent.
 */
async function query<T>(source: string, variables: object, auth = questsCredential): Promise<T> {
  const { body } = await sendRequest<{ data?: Record<string, T>; errors?: unknown }>(
    backend,
    'POST',
    '/quests/graphql',
    { auth, body: { query: source, variables } },
  );
  expect(body.errors).toBeUndefined();
  return Object.values(body.data ?? {})[0] as T;
}

const listOf = ({ userId }: LoggedIn, id = 1) =>
  query<Quest[]>(
    `query ($id: Int!, $userId: String!) {
      GetEligibleQuestsByStore(id: $id, userId: $userId, userTypeId: 1) ${selections.eligibleQuest}
    }`,
    { id, userId },
  );

/**
 * The id is encoded because a batch reference contains commas. `userId` can differ from the
 * token's owner, which lets a test claim to be someone else.
 */
const act = (worker: LoggedIn, id: string, action: string, userId = worker.userId) =>
  sendRequest<{ errors?: { errorCode: string } | string }>(
    backend,
    'POST',
    `/task-reservations/quests/${encodeURIComponent(id)}`,
    { auth: worker.auth, body: { locale: 'es', userId, action } },
  );

test('stores are filtered by distance and enabled task types', async () => {
  // The types travel as a single list element with commas inside it, such as
  // 'INVENTORY,MERCHANDISING', not as separate elements.
  const storesWith = (questTypes: string) =>
    query<StoreListing[]>(
      `query ($types: [String]) {
        getStores(latitude: 19.4326, longitude: -99.1332, distance: 3, userId: "1001",
          questTypes: $types, country: "MX") ${selections.storeListing}
      }`,
      { types: [questTypes] },
    );
  const stores = await storesWith('INVENTORY,MERCHANDISING');
  expect(stores[0]?.store.name).toBe('Mercado Solana Centro');
  const distances = stores.map(({ distance }) => distance ?? 0);
  // `sort` works in place, so a copy is sorted. Sorting the original would compare the array with
  // itself and always pass.
  expect(distances).toEqual([...distances].sort((a, b) => a - b));
  // The limit is the distance of 3 given in the query.
  expect(Math.max(...distances)).toBeLessThanOrEqual(3);
  expect(await storesWith('SALES')).toHaveLength(1);
  expect(await storesWith('')).toHaveLength(0);
});

test('a Peruvian is offered the task types of Peru, and prices in soles', async () => {
  const pedro = await logIn(backend, '+51900000001');
  const types = (await listOf(pedro)).map(({ type }) => type);
  // The order counts too: `toEqual` fails if the same types come back in another sequence.
  expect(types).toEqual(['MYSTERY_SHOPPER', 'SALES', 'OTHERS']);
  const { body } = await sendRequest<{ data: object[] }>(
    backend,
    'GET',
    `${under('api', paths.SEARCH)}?term=caf`,
    { auth: pedro.auth },
  );
  expect(body.data[0]).toMatchObject({ currency: 'S/' });
});

test('a reservation shows in later queries of every worker', async () => {
  // Reduces the task to what one worker sees of it. The reservation type depends on who asks:
  // 'user' for the holder and 'other' for everyone else.
  const state = async (worker: LoggedIn) => {
    const task = (await listOf(worker)).find(({ id }) => id === '1-shelf');
    return [task?.status, task?.reservationType, task?.user?.firstName];
  };
  // The starting state is asserted first, so the later change can only come from the reservation.
  expect(await state(diego)).toEqual(['OPEN', '', undefined]);
  expect((await act(ana, '1-shelf', 'RESERVE')).status).toBe(200);
  expect(await state(ana)).toEqual(['RESERVED', 'user', 'Ana']);
  expect(await state(diego)).toEqual(['RESERVED', 'other', 'Ana']);

  expect((await act(diego, '1-shelf', 'RESERVE')).body.errors).toMatchObject({
    errorCode: 'QUEST_ALREADY_RESERVED',
  });
  // Gives the task back, which must clear the reservation for the other worker as well.
  await act(ana, '1-shelf', 'CANCEL_RESERVATION');
  expect(await state(diego)).toEqual(['OPEN', '', undefined]);
});

test('a worker cannot act on behalf of another', async () => {
  // The token belongs to one worker and the body names another. In the second case both agree, but
  // the task is not one that this worker may cancel.
  expect((await act(diego, '1-audit', 'RESERVE', ana.userId)).status).toBe(403);
  expect((await act(ana, '1-tasting', 'CANCEL_RESERVATION')).status).toBe(403);
});

test('a preassigned shift can be declined, by its worker only', async () => {
  // The refused attempt comes first. The success after it shows that the refusal left the shift in
  // place.
  expect((await act(ana, '2-shift-1-9', 'CANCEL_RESERVATION')).status).toBe(403);
  expect((await act(diego, '2-shift-1-9', 'CANCEL_RESERVATION')).status).toBe(200);
  const own = await query<Quest[]>(
    `query ($userId: String!) { getQuestsByUser(userId: $userId) ${selections.shortQuest} }`,
    { userId: diego.userId },
  );
  const shifts = own.map(({ id }) => id).filter((id) => id.includes('shift'));
  // Only the declined shift is gone, and the worker's other two remain.
  expect(shifts).toEqual(['2-shift-1-13', '2-shift-1-17']);
});

test('only one task can be in progress, and a batch starts as a whole', async () => {
  // A batch reference is the batch id followed by the ids of its orders, joined by commas.
  const batch = 'BTCH511,2-order-511,2-order-512';
  // One extra order makes the reference wrong. The correct one then starts normally, so the failed
  // attempt has not started anything.
  expect((await act(ana, `${batch},2-order-999`, 'START')).body.errors).toBe('batch_id_mismatch');
  expect((await act(ana, batch, 'START')).status).toBe(200);
  const own = await query<Quest[]>(
    `query ($userId: String!) { getQuestsByUser(userId: $userId) ${selections.shortQuest} }`,
    { userId: ana.userId },
  );
  // One START sets both orders in progress, although only one task may be at a time: the batch
  // counts as a whole. The audit is then refused.
  expect(own.map(({ id, status }) => [id, status])).toEqual([
    ['2-order-511', 'IN_PROGRESS'],
    ['2-order-512', 'IN_PROGRESS'],
  ]);
  expect((await act(ana, '1-audit', 'START')).body.errors).toMatchObject({
    errorCode: 'IN_PROGRESS_LIMIT_REACHED',
  });
});

test('an order that was handed in keeps its status when the rest of its batch is given back', async () => {
  const { tasks } = backend.world;
  // Relies on the test before it, which left both orders in progress. The first is finished
  // directly in the world, without a request.
  tasks.finish('2-order-511', 'REVIEWING');
  // The abort names a single order instead of the whole batch. Only that one becomes OPEN again,
  // while the finished order stays in REVIEWING.
  expect((await act(ana, '2-order-512', 'ABORT')).status).toBe(200);
  expect([511, 512].map((number) => tasks.find(`2-order-${number}`)?.status)).toEqual([
    'REVIEWING',
    'OPEN',
  ]);
});
