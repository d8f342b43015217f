/** @jest-environment-options {"customExportConditions": ["node"]} */
import { waitFor } from '@testing-library/react-native';
import { type GeofenceEvent, type UploadResponse } from '@/platform/tracking/tracker.types';
import type * as GraphqlApi from '@/services/api/graphqlApi';
import type * as Storage from '@/services/storage/storage';
import { type Backend, startBackend } from '../../../backend/server';
import { logIn } from '../../../backend/testing';
import type * as Location from './location';
import type * as TrackerToken from './trackerToken';

/**
 * Each position in these tests lies due north of this point, so the argument of `walk` is also the
 * distance from the store in metres.
 */
const store = { latitude: 19.4326, longitude: -99.1332 };
const phone = '+525510000001';

type Report = (position: GeolocationPosition) => void;
/** Moves the fake browser position. */
let walk: (metresNorth: number) => void;
/**
 * The last position reported, which `getCurrentPosition` replays until `walk` replaces it.
 */
let current: GeolocationPosition;
/**
 * While false, `getCurrentPosition` never calls back. The last test leaves it false, so a test
 * that needs a position must come before that one.
 */
let isResponding = true;

let backend: Backend;
let location: typeof Location;
let quests: typeof GraphqlApi;
let tokens: typeof TrackerToken;
let userId: string;

/** The contents of the unencrypted storage. */
async function unencryptedValues() {
  const { asyncStore } = await import('@/platform/storage/asyncStore');
  const keys = (await asyncStore.getAllKeys()).filter((key) => key.startsWith('POSITION-'));
  return Promise.all(keys.map((key) => asyncStore.getItem(key)));
}

/**
 * Counts accumulate over the whole run, so each call names the running total and not the number of
 * new uploads.
 */
const uploads = (count: number) =>
  waitFor(() => expect(backend.world.positions).toHaveLength(count));

beforeAll(async () => {
  backend = await startBackend({ quiet: true });
  const watchers = new Set<Report>();
  walk = (metresNorth) => {
    // One degree of latitude is about 111,195 metres, so `walk(1000)` adds about 0.00899 degrees.
    const latitude = store.latitude + metresNorth / 111_195;
    const coords = { ...store, latitude, accuracy: 10 } as GeolocationCoordinates;
    current = { coords, timestamp: Date.now() } as GeolocationPosition;
    watchers.forEach((report) => report(current));
  };
  walk(0);
  const geolocation = {
    getCurrentPosition: (report: Report) => isResponding && report(current),
    // The size of the set serves as the watch id. `clearWatch` ignores ids and drops all watchers.
    watchPosition: (report: Report) => watchers.add(report).size,
    clearWatch: () => watchers.clear(),
  };
  // These globals must be in place before the dynamic imports below load the modules under test,
  // which is why the static imports above take only their types.
  Object.assign(globalThis, { location: { origin: backend.url }, navigator: { geolocation } });

  const storage: typeof Storage = await import('@/services/storage/storage');
  const login = await logIn(backend, phone);
  userId = login.userId;
  storage.setOAuthToken({ access_token: login.auth.replace('Bearer ', '') });
  location = await import('./location');
  quests = await import('@/services/api/graphqlApi');
  tokens = await import('./trackerToken');
});
afterAll(() => backend.close());

test('entering and leaving a geofence each fire once, and positions upload with the orders', async () => {
  const order = backend.world.tasks.all().find(({ pickingAndDelivery }) => pickingAndDelivery);
  if (!order) throw new Error('No order to carry');
  Object.assign(order, { status: 'IN_PROGRESS', reservation: { userId } });
  const { tracker } = await import('@/platform/tracking/tracker');
  // Loading the tasks sets the extras after a delay, which must not fall into the test below.
  const setExtras = jest.spyOn(tracker, 'setExtras');
  await quests.getQuestsByUser({ userId });
  await waitFor(() => expect(setExtras).toHaveBeenCalled());

  const crossings: string[] = [];
  const answers: UploadResponse[] = [];
  tracker.defineTasks(() => {});
  tracker.on('geofence', ({ identifier, action }: GeofenceEvent) => {
    crossings.push(`${action} ${identifier}`);
  });
  tracker.on('http', (answer) => void answers.push(answer));
  const token = await tokens.getTrackerToken(phone, userId);
  // Only one token is stored, together with its worker, so another phone and user id must not be
  // given this one.
  expect(await tokens.getTrackerToken('+525510000002', '1002')).not.toBe(token);
  // `preparGeoLocationService` must replace these orders before it starts the tracker; the loop
  // over the positions below would find any that were left.
  tracker.setExtras({ orders: [{ questId: 'of the worker before' }] });
  await location.preparGeoLocationService(token);

  // Checking in far from the store does not fire an exit.
  walk(1000);
  await tracker.addGeofence({ identifier: 'STORE', radius: 500, ...store });
  await uploads(1);
  expect(crossings).toEqual([]);

  // 290 is within the 20-metre distance filter.
  for (const [metres, known] of [
    [700, 2],
    [300, 3],
    [290, 3],
    [505, 4],
    [600, 5],
  ] as const) {
    // The fence has a radius of 500 metres: 700 is outside, 300 enters, 505 is just outside and
    // 600 well outside. The last two together may give only one exit.
    walk(metres);
    // For 290 the total is already 3, so this returns at once. A wrong upload would still show in
    // the total of five checked further down.
    await uploads(known);
  }
  expect(crossings).toEqual(['ENTER STORE', 'EXIT STORE']);

  const externalOrderId = order.pickingAndDelivery?.externalOrderId;
  for (const position of backend.world.positions) {
    expect(position).toMatchObject({
      userId,
      extras: { orders: [{ questId: order.id, externalOrderId, status: 'IN_PROGRESS' }] },
    });
  }

  // Positions held back by a rejected token are uploaded in order with the next one.
  backend.world.trackerTokens.clear();
  const refused = () => answers.filter(({ status }) => status === 401);
  for (const metres of [800, 900]) {
    // Refusals accumulate and one walk may cause several, so each step waits for more than there
    // were before it.
    const before = refused().length;
    walk(metres);
    await waitFor(() => expect(refused().length).toBeGreaterThan(before));
  }
  expect(refused()[0]?.responseText).toContain('JWT');
  expect(backend.world.positions).toHaveLength(5);
  // Exactly two entries are expected, one for each position held back, and neither may contain the
  // upload token.
  expect(await unencryptedValues()).toEqual([
    expect.not.stringContaining(token),
    expect.not.stringContaining(token),
  ]);
  // `getTrackerToken` returns a token stored for the same worker without asking the server, so a
  // rejected one has to be deleted first.
  tokens.destroyTrackerToken();
  await location.preparGeoLocationService(await tokens.getTrackerToken(phone, userId));
  await uploads(7);
  const way = backend.world.positions.map(({ coords }) => (coords as typeof store).latitude);
  // The worker walked north, so ascending latitude is the order of walking: 800 metres is about
  // 19.4398 and 900 about 19.4407.
  expect(way.slice(-2)).toEqual([...way.slice(-2)].sort());

  // Logout removes the token, and no copy is left under another key.
  await tracker.stop();
  const renewed = await tokens.getTrackerToken(phone, userId);
  const { kvstorage } = await import('@/services/storage/storage');
  // `destroyTrackerToken` deletes a different key, so this copy goes only because
  // `clearTrackedWorker` also calls `tracker.forgetWorker`.
  const kept = () => kvstorage.getString('TRACKER_ACCOUNTS');
  expect(kept()).toContain(renewed);
  tokens.clearTrackedWorker();
  await waitFor(() => expect(kept()).not.toContain(renewed));
});

// The limit is 1 km: 0.9 passes, 1.1 fails, and 1.1 passes again with the override.
test.each([
  [900, false, true],
  [1100, false, false],
  [1100, true, true],
])('%i metres away, distance check overridden: %s', async (metres, isFree, isNear) => {
  walk(metres);
  const answer = await location.isValidDistance(store, isFree, 1);
  expect(answer?.success).toBe(isNear);
});

test('getting a position times out when the device never responds', async () => {
  isResponding = false;
  const onError = jest.fn();
  // The timeout is in seconds, so this one ends after 50 milliseconds.
  const fix = location.getCurrentLocation({ timeout: 0.05 }, undefined, onError);
  await expect(fix).rejects.toMatchObject({ code: 408 });
  expect(onError).toHaveBeenCalledWith(expect.objectContaining({ code: 408 }));

  // Some callers pass milliseconds.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  // Read as seconds, 30,000 is capped at 30, which gives the 30,000 milliseconds that the clock
  // advances below.
  const late = location.getCurrentLocation({ timeout: 30_000 });
  // The expectation is attached before the clock moves, as the rejection would otherwise occur
  // with nothing handling it.
  const ends = expect(late).rejects.toMatchObject({ code: 408 });
  await jest.advanceTimersByTimeAsync(30_000);
  await ends;
  jest.useRealTimers();

  // With location services off it resolves at once, without waiting for the permission.
  Object.assign(globalThis, { navigator: {} });
  const { location: device } = await import('@/platform/location/location');
  // A promise that never settles would hang this test if `getCurrentLocation` awaited the
  // permission.
  jest.spyOn(device, 'requestPermission').mockReturnValue(new Promise(() => {}));
  const onSuccess = jest.fn();
  // One mock stands for both callbacks, so a single check shows that neither was called.
  expect(await location.getCurrentLocation({}, onSuccess, onSuccess)).toBeUndefined();
  expect(onSuccess).not.toHaveBeenCalled();
  expect(await location.getDistanceFromCurrentLocation(store)).toBe(10_000);
});
