import { type BrowserContext, type Page } from '@playwright/test';
import { workerByPhone } from '../backend/world/world';
import { stateOf } from './appState';
import { type Backend, expect, test } from './harness';
import { stored, storeJson } from './phoneStorage';
import { anaId, diego, logIn, pressMenu } from './steps';

const location = { latitude: 19.4187, longitude: -99.1608 };

const ownTasks = async (page: Page) =>
  (await stateOf(page)).quests.reservations.map(({ id }) => id);

/** Checks Ana in while the app is running, on the backend and in her phone's storage. */
async function checkIn(app: Page, { world }: Backend) {
  world.controlTower.checkIn(anaId, { storeId: 2 });
  const record = { store: { id: 2 }, userId: anaId, location };
  await storeJson(app, 'CHECKIN_RECORD', record);
  await storeJson(app, 'LAST_CHECKIN_RECORD', record);
}

test('the next worker sees nothing of the one before', async ({ app, backend }) => {
  const { world } = backend;
  world.tasks.reserve('1-audit', anaId);
  Object.assign(workerByPhone(world, diego)?.profile ?? {}, { balance: 77 });
  await logIn({ app, backend });
  await expect(app.getByText('$ 1,250.5')).toBeVisible();
  await expect.poll(() => ownTasks(app)).toEqual(['1-audit']);
  await checkIn(app, backend);
  await app.evaluate("dovra.store.dispatch({ type: 'SET_QUEST_ID', payload: '1-audit' })");

  await app.getByRole('tab', { name: 'Perfil' }).click();
  await pressMenu(app, 'closeSession');
  await expect(app.getByTestId('onboardingScreen-phoneNumberInput')).toBeVisible();
  expect(world.controlTower.checkins.size).toBe(0);

  // No response may replace the first worker's tasks.
  world.outages.push({ path: '/quests/graphql', answer: 503 });
  await logIn({ app, backend }, diego);
  await expect(app.getByText('$ 77')).toBeVisible();
  expect(await ownTasks(app)).toEqual([]);
  expect((await stateOf(app)).submission.quests).toEqual({});
  expect(await stored(app, 'CHECKIN_RECORD')).toBeUndefined();
  expect(await stored(app, 'USER_ID')).toBe('1002');
});

/** Metres north of the store. */
const walkTo = (context: BrowserContext, metres: number) =>
  context.setGeolocation({
    latitude: location.latitude + metres / 111_195,
    longitude: location.longitude,
    accuracy: 5,
  });

test('a worker who walks away from the store is warned, then checked out', async ({
  app,
  backend,
  context,
  start,
}) => {
  const { world } = backend;
  const pushes = () =>
    world.sent
      .filter(({ path }) => path === 'notifications')
      .map(({ body }) => JSON.stringify(body));

  await walkTo(context, 0);
  await start();
  await expect.poll(() => world.positions).toHaveLength(1);
  await checkIn(app, backend);
  const fences = [
    { identifier: 'CURRENT_STORE_WARNING', radius: 400, ...location },
    { identifier: 'CURRENT_STORE', radius: 500, ...location },
  ];
  await app.evaluate(
    (text) => localStorage.setItem('quorvi:TRACKER_FENCES', text),
    JSON.stringify(JSON.stringify(fences)),
  );

  await walkTo(context, 100);
  await expect.poll(() => world.positions).toHaveLength(2);
  await walkTo(context, 450);
  await expect.poll(pushes).toEqual([expect.stringContaining('Estás lejos de la tienda')]);
  expect(world.controlTower.checkins.size).toBe(1);

  const restarted = app.waitForEvent('load');
  await walkTo(context, 600);
  await restarted;
  expect(pushes()[1]).toContain('Haz checkin de nuevo');
  expect(world.controlTower.checkins.size).toBe(0);
  expect(await stored(app, 'CHECKIN_RECORD')).toBeUndefined();
  expect(world.positions.length).toBeGreaterThan(2);
});

test('positions are queued while the tracker has no token, and uploaded with the next one', async ({
  app,
  backend,
  context,
  start,
}) => {
  const { world } = backend;
  /** Without duplicates: a restart uploads the last position again. */
  const track = () => [
    ...new Set(
      world.positions.map(({ coords }) =>
        Math.round(((coords as typeof location).latitude - location.latitude) * 111_195),
      ),
    ),
  ];
  await walkTo(context, 0);
  await start();
  await expect.poll(track).toEqual([0]);

  world.trackerTokens.clear();
  world.outages.push({ path: '/tracker/tokens', answer: 503 });
  const refused = () => world.asked.filter(({ path }) => path.includes('/tracker/')).length;
  for (const metres of [100, 200]) {
    const before = refused();
    await walkTo(context, metres);
    await expect.poll(refused).toBeGreaterThan(before);
  }
  world.outages.length = 0;
  await app.reload();
  await expect.poll(track).toEqual([0, 100, 200]);

  world.trackerTokens.clear();
  await walkTo(context, 300);
  await expect.poll(track).toEqual([0, 100, 200, 300]);
});
