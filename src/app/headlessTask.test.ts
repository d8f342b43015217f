/** @jest-environment-options {"customExportConditions": ["node"]} */
import { type Fix } from '@/platform/location/location.types';
import { type Backend, startBackend } from '../../backend/server';
import { logIn } from '../../backend/testing';

// Replaces the real restart, so that nothing under test can restart the app.
jest.mock('@/platform/lifecycle/restart', () => ({ restartApp: jest.fn() }));

const location = { latitude: 19.4326, longitude: -99.1332 };
const store = { id: 1 };
const ana = '+525510000001';

let backend: Backend;
// The server's URL is known only after it has started, so the global origin is set here and not at
// module level.
beforeAll(async () => {
  backend = await startBackend({ quiet: true });
  Object.assign(globalThis, { location: { origin: backend.url } });
});
afterAll(() => backend.close());
// Gives each test a fresh set of modules, as a newly started process would have. This is why the
// tests import app modules dynamically: a static import would keep the instance from before the
// reset.
beforeEach(() => jest.resetModules());
afterEach(async () => {
  // A late write would replace the state that the next test seeds.
  const { persistor } = await import('@/store/store');
  // The import yields the store instance that the test itself used, because modules are reset
  // before the next test and not after this one.
  await persistor.flush();
});

/** Seeds storage as a closed app leaves it for a checked-in worker. */
async function closedApp(reservations: object[]): Promise<string> {
  // Logs in and checks in on the backend first, so that the server and the seeded storage agree on
  // who is in the store.
  const { userId, auth } = await logIn(backend, ana);
  backend.world.controlTower.checkIn(userId, { storeId: store.id });
  const { setOAuthToken, storage } = await import('@/services/storage/storage');
  // `auth` is a complete header value, while storage holds the bare token: 'Bearer abc' is kept as
  // 'abc'.
  setOAuthToken({ access_token: auth.replace('Bearer ', '') });
  // Holds the persisted task list, the last check-in and the setting for automatic check-out. The
  // tests vary only the reservations.
  const kept = {
    'root/quests': { reservations },
    LAST_CHECKIN_RECORD: { store, userId, location },
    USER_ENABLE_AUTO_CHECKOUT: 1,
  };
  for (const [key, value] of Object.entries(kept)) await storage.set(key, JSON.stringify(value));
  // Comes after the seeding and before the task is imported, so the store's first read of its
  // state is already a slow one.
  await wakeSlowly();
  return userId;
}

/** Simulates slow rehydration: the persisted state is large and the phone has just woken. */
async function wakeSlowly() {
  const { asyncStore } = await import('@/platform/storage/asyncStore');
  // The original function is kept before the spy replaces it; calling `asyncStore.getItem` inside
  // the mock would recurse.
  const read = asyncStore.getItem;
  // Only keys under `root/` wait 300 ms; other keys are read without the delay. Code that looks at
  // the reservations before the store is restored would thus find none and check out a courier who
  // has an order.
  jest.spyOn(asyncStore, 'getItem').mockImplementation(async (key) => {
    if (key.startsWith('root/')) await new Promise((resolve) => setTimeout(resolve, 300));
    return read(key);
  });
}

/**
 * Imports the task at the time of the crossing, after storage has been seeded. A second call in
 * the same test gets the same module instance, and with it any state kept in memory.
 */
async function crossStoreFence(action: 'ENTER' | 'EXIT') {
  const { headlessTask } = await import('./headlessTask');
  const params = { identifier: 'CURRENT_STORE', action, location: undefined };
  await headlessTask({ name: 'geofence', params });
}

const leaveStore = () => crossStoreFence('EXIT');

// An open reservation must keep the worker checked in after leaving, while an empty list lets the
// exit check them out.
test.each([
  ['a courier with an order', [{ id: '1', type: 'DELIVERY_SHOPPER' }], true],
  ['somebody without a task', [], false],
])('%s leaves the store while the app is closed', async (_, reservations, isCheckedIn) => {
  const userId = await closedApp(reservations);
  await leaveStore();
  expect(backend.world.controlTower.checkins.has(userId)).toBe(isCheckedIn);
});

// In both rows this phone must stop tracking exactly once. They differ in the check-in: it stays
// when the backend can tell that the login has moved, and it ends when the profile request fails
// with 503.
test.each([
  ['stays checked in, and this phone stops tracking', false, true],
  ['is checked out if this phone cannot find out', true, false],
])('a worker who uses another phone now %s', async (_, isOutage, isCheckedIn) => {
  const userId = await closedApp([]);
  // A second login of the same worker, under another device name, makes this phone the old one.
  await logIn(backend, ana, 'new phone');
  if (isOutage) backend.world.outages.push({ path: 'users/me', answer: 503, times: 1 });
  const { tracker } = await import('@/platform/tracking/tracker');
  // The spy goes on the tracker from the current module set, which is the one the task imports
  // next.
  const stop = jest.spyOn(tracker, 'stop');
  await leaveStore();
  expect(backend.world.controlTower.checkins.has(userId)).toBe(isCheckedIn);
  expect(stop).toHaveBeenCalledTimes(1);
});

// Storage starts without reservations, and the order arrives only once a request is under way. A
// decision based on the task list as it was before the request would wrongly check the worker out.
test('an order that is taken while the profile loads keeps the worker checked in', async () => {
  const userId = await closedApp([]);
  const clients = await import('@/services/api/clients');
  const { store: appStore } = await import('@/store/store');
  const { getResponse } = clients;
  // Dispatches the order before passing the request on. The real `getResponse` was taken out
  // beforehand, since the spy replaces it on the module.
  jest.spyOn(clients, 'getResponse').mockImplementation((...request) => {
    const payload = [{ id: '1', type: 'DELIVERY_SHOPPER' }];
    appStore.dispatch({ type: 'GET_QUESTS_BY_USER', payload });
    return getResponse(...request);
  });
  await leaveStore();
  expect(backend.world.controlTower.checkins.has(userId)).toBe(true);
});

// The columns are the title, the status that the check-out gets, the last fence crossing, and
// whether the worker is still checked in at the end.
test.each([
  ['got lost is repeated', 503, 'EXIT', false],
  ['was refused is not repeated', 400, 'EXIT', true],
  ['got lost is not repeated after the worker has come back', 503, 'ENTER', true],
] as const)('a check-out that %s', async (_, answer, lastCrossing, isCheckedIn) => {
  const userId = await closedApp([]);
  // With `times: 1` the outage is used up by the first check-out, so a repeated one would reach
  // the working backend.
  backend.world.outages.push({ path: 'api/checkout', answer, times: 1 });
  await leaveStore();
  if (lastCrossing === 'ENTER') await crossStoreFence('ENTER');
  const { headlessTask } = await import('./headlessTask');
  const move = () =>
    headlessTask({ name: 'location', params: { coords: location, timestamp: 0 } as Fix });
  // A location event right after the failure must not end the check-in yet, whichever row is
  // running.
  await move();
  const { checkins } = backend.world.controlTower;
  expect(checkins.has(userId)).toBe(true);
  // Moves the clock 60,000 ms ahead for the second event. In the 503 row with 'EXIT' the check-out
  // is now repeated and succeeds; after a 400, or once the worker has come back, the check-in must
  // survive this event as well.
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
  await move();
  now.mockRestore();
  expect(checkins.has(userId)).toBe(isCheckedIn);
});

// Sets up a task whose end was recorded on the phone but never reached the backend, which still
// has the worker as busy. A location event must then deliver the report.
test('the end of a task that got lost is reported while the app is closed', async () => {
  const userId = await closedApp([]);
  const { kvstorage, storage } = await import('@/services/storage/storage');
  const { appState } = await import('@/platform/lifecycle/appState');
  // The app has to count as being in the background, as it does when the OS wakes it for an event.
  jest.spyOn(appState, 'current').mockReturnValue('background');
  await storage.set('CHECKIN_RECORD', JSON.stringify({ store, userId }));
  kvstorage.set('PRESENCE_REPORT', JSON.stringify({ state: 'busy', isTaskOver: true }));
  // This object is read again after the event, so the last assertion relies on the backend
  // updating the record in place. If there were no check-in, `checkin?.presence` would be
  // undefined and the test would fail.
  const checkin = backend.world.controlTower.checkins.get(userId);
  Object.assign(checkin ?? {}, { presence: 'busy' });
  const { headlessTask } = await import('./headlessTask');
  await headlessTask({ name: 'location', params: { coords: location, timestamp: 0 } as Fix });
  expect(checkin?.presence).toBe('ready');
});
