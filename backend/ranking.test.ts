/** @jest-environment-options {"customExportConditions": ["node"]} */
import { startBackend, type Backend } from './server';
import { logIn, sendRequest } from './testing';

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend({ quiet: true });
});
afterAll(() => backend.close());

// The steps build on each other: five reservations fill the first level's limit, the sixth is
// refused, and a higher level then lets the same task through.
test("a level change is announced once, and the level's limit is enforced", async () => {
  const phone = '+525510000001';
  const { auth, userId } = await logIn(backend, phone);
  // Reading has a side effect: the first read after a level change has `showRankingModal` true,
  // the next one false.
  const ranking = async () =>
    (await sendRequest(backend, 'GET', `/api/ranking/users/${phone}`, { auth })).body;
  const reserve = async (id: string) => {
    const body = { userId, action: 'RESERVE' };
    return (await sendRequest(backend, 'POST', `/task-reservations/quests/${id}`, { auth, body }))
      .body;
  };
  const setLevel = (level: string) =>
    sendRequest(backend, 'POST', '/dev/level', { body: { phone, level } });
  const refusal = { errors: { errorCode: 'RESERVE_LIMIT_REACHED' } };

  // Awaited one by one, so that all five are counted before the sixth is tried.
  for (const id of ['1-audit', '1-shelf', '1-visit', '3-audit', '3-shelf']) await reserve(id);
  expect(await reserve('3-visit')).toMatchObject(refusal);

  await setLevel('SILVER');
  expect(await ranking()).toMatchObject({ levelStatus: 'LEVEL_UP', showRankingModal: true });
  expect(await reserve('3-visit')).toHaveProperty('data');
  // Six are the first five plus `3-visit`; its refused attempt did not count.
  expect(await ranking()).toMatchObject({
    limitOfBookings: 10,
    reserved: 6,
    showRankingModal: false,
  });

  await setLevel('BLOCKED');
  // A blocked worker gets the same error code as one at the limit.
  expect(await reserve('2-shift-1-9')).toMatchObject(refusal);
});
