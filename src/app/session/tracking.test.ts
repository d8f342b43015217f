/** @jest-environment-options {"customExportConditions": ["node"]} */
import { waitFor } from '@testing-library/react-native';
import { type Backend, startBackend } from '../../../backend/server';
import { logIn } from '../../../backend/testing';
import type * as SessionStore from './sessionStore';
import type * as Tracking from './tracking';

jest.mock('@/platform/lifecycle/restart', () => ({ restartApp: jest.fn() }));

const ana = '+525510000001';

let backend: Backend;
let userId: string;
let tracking: typeof Tracking;
let store: typeof SessionStore;

// The app modules are imported here, after the globals are set, so code that reads `location` or
// `navigator` while loading sees the test backend. The imports at the top of the file are types,
// which load nothing, apart from the test helpers.
beforeAll(async () => {
  backend = await startBackend({ quiet: true });
  const navigator = { language: 'es-MX' };
  Object.assign(globalThis, { location: { origin: backend.url }, navigator });
  const { setOAuthToken, storage } = await import('@/services/storage/storage');
  const login = await logIn(backend, ana);
  userId = login.userId;
  // Drops the first seven characters, the length of "Bearer " with its space.
  setOAuthToken({ access_token: login.auth.slice(7) });
  await storage.set('USER_ID', userId);
  await storage.set('USER_PHONE', ana);
  tracking = await import('./tracking');
  store = await import('./sessionStore');
});
afterAll(() => backend.close());

/**
 * The tracker is shared by the tests while the session is new each time, so tracking is stopped
 * first or one test's result would leak into the next.
 */
async function openTracking() {
  const { tracker } = await import('@/platform/tracking/tracker');
  await tracker.stop();
  const session = store.createSessionStore();
  session.set({ hasInternet: true, userId });
  return { session, tracker, ...tracking.createTracking(session) };
}

test.each([
  ['has no task in hand', true, undefined],
  ['is out with an order', true, 'DELIVERY_SHOPPER'],
  ['works inside a store', false, 'INVENTORY'],
])('a worker who %s is tracked: %s', async (_, isTracked, type) => {
  const task = backend.world.tasks.getOrThrow('1-audit');
  const inHand = { type, status: 'IN_PROGRESS', reservation: { userId } };
  // Changes the backend's own task object, so each row must overwrite what the previous row left.
  // Without a type, the task is open and reserved by nobody.
  Object.assign(task, type ? inHand : { status: 'OPEN', reservation: null });
  const { tracker, inProgressTrackingHandler } = await openTracking();
  await inProgressTrackingHandler();
  expect(await tracker.isEnabled()).toBe(isTracked);
});

test('a logout during the permission prompt does not start tracking', async () => {
  const { session, tracker, initBGLocation } = await openTracking();
  // Keeps the real function so the mock can end the login first and then still start the tracker.
  // Tracking is therefore really started, and `initBGLocation` has to notice the logout
  // afterwards.
  const start = tracker.start;
  jest.spyOn(tracker, 'start').mockImplementationOnce(async () => {
    session.endLogin();
    await start();
  });
  await initBGLocation(ana, userId, false);
  expect(await tracker.isEnabled()).toBe(false);
});

test('the access token is not sent to a tracking server on another origin', async () => {
  const { k } = await import('@/services/config');
  const { destroyTrackerToken, getTrackerToken } = await import('@/services/location/trackerToken');
  // The port is the same, so the test backend still answers and records the request, but the host
  // makes it another origin.
  const otherOrigin = `http://127.0.0.1:${backend.port}/tracker`;
  const setting = jest.replaceProperty(k.api, 'GPS_TRACKER', otherOrigin);
  // With a token left from earlier, no new request might be made and there would be nothing to
  // examine.
  destroyTrackerToken();
  backend.world.asked.length = 0;
  await getTrackerToken(ana, userId);
  setting.restore();
  const requests = backend.world.asked.filter(({ path }) => path === '/tracker/tokens');
  // Exactly one token request must arrive, and the backend must not have recognised a user in it.
  expect(requests).toMatchObject([{ userId: undefined }]);
});

test.each([
  ['an hour after the last check', false],
  ['at once if the platform rejects its positions', true],
])('after a login on another phone tracking stops %s', async (_, isRejected) => {
  const { kvstorage } = await import('@/services/storage/storage');
  const { currentAccount } = await import('@/platform/tracking/accounts');
  const { enqueue } = await import('@/platform/tracking/uploads');
  const { tracker, initBGLocation, registerBGLocationEvents } = await openTracking();
  // Queues one position for the current account and sends it, which gives the tracking events a
  // reason to fire.
  const upload = async () => {
    const { worker = '' } = currentAccount() ?? {};
    await enqueue({ worker, position: { extras: {} } as never });
    await tracker.sync();
  };
  const checks = () => backend.world.asked.filter(({ path }) => path.includes('users/me'));
  // Backdates the last check by 3,600,000 ms, exactly one hour.
  const makeCheckDue = () => kvstorage.set('OTHER_LOGIN_CHECKED_AT', Date.now() - 3_600_000);

  await initBGLocation(ana, userId, false);
  registerBGLocationEvents();
  makeCheckDue();
  backend.world.asked.length = 0;
  await upload();
  await waitFor(() => expect(checks()).toHaveLength(1));
  // The first upload has just made a check, so the upload after this login makes no second one and
  // the count stays at 1.
  await logIn(backend, ana, 'new phone');
  await upload();
  expect(checks()).toHaveLength(1);

  // Each row triggers one cause alone: clearing the tokens makes the backend reject the upload
  // while the last check is still recent, and backdating leaves the tokens valid.
  if (isRejected) backend.world.trackerTokens.clear();
  else makeCheckDue();
  await upload();
  await waitFor(async () => expect(await tracker.isEnabled()).toBe(false));
  // A screen that needs tracking does not start it again.
  await initBGLocation();
  expect(await tracker.isEnabled()).toBe(false);
  // Repeats the login without the other phone's name, so the next test does not begin with "new
  // phone" as the latest login.
  await logIn(backend, ana);
});

test('a position repeats an automatic check-out whose request got lost', async () => {
  const { kvstorage, storage } = await import('@/services/storage/storage');
  // The lost request is set up from both sides: the backend still has the worker checked in, while
  // the phone holds the check-in record and an attempt made 60 seconds ago.
  backend.world.controlTower.checkIn(userId, { storeId: 1 });
  await storage.set('LAST_CHECKIN_RECORD', JSON.stringify({ store: { id: 1 }, userId }));
  await storage.set('USER_ENABLE_AUTO_CHECKOUT', '1');
  kvstorage.set('CHECKOUT_TRIED_AT', Date.now() - 60_000);
  const { tracker, registerBGLocationEvents } = await openTracking();
  // The spy must be in place before the events are registered, since the listener is taken from
  // its recorded calls and then run by hand with a made-up position.
  const listen = jest.spyOn(tracker, 'on');
  registerBGLocationEvents();
  const listener = listen.mock.calls.find(([name]) => name === 'location')?.[1];
  await listener?.({ coords: { latitude: 19, longitude: -99 }, mock: false } as never);
  const { checkins } = backend.world.controlTower;
  // Waits because the check-out request may finish after the listener has returned.
  await waitFor(() => expect(checkins.has(userId)).toBe(false));
});
