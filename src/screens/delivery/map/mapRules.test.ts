/*
 * Checks the rules that decide whether an arrival counts and which stretch of the route the map
 * shows. Both suites are tables: each row names a situation, gives just the values that differ
 * from a shared default, and states the expected result. Positions are built by moving north from
 * one fixed point, so distances can be worked out by hand. Time is passed in as a constant, which
 * keeps the expiry cases exact.
 */
import { type Quest } from '@/model/Quest';
import { type SubmissionRecord } from '@/model/Submission';
import { type GeofenceSettings } from '@/model/TaskSettings';
import { testQuest } from '@/services/quests/testQuest';
import { createSubmissionRecord } from '@/store/submission/record';
import { type UserState } from '@/store/user';
import { decideArrival, endsOf, legOf, type MapParams } from './mapRules';

type Changes = Partial<SubmissionRecord>;

/**
 * Handed to `decideArrival` as the current time, so expiry can be tested one millisecond either
 * side of the limit.
 */
const NOW = 1_000_000;
const door = { latitude: 19.4, longitude: -99.1 };
/** One thousandth of a degree is 111 metres. */
const north = (thousandths: number) => ({ ...door, latitude: door.latitude + thousandths / 1000 });

// By default the worker is navigating and stands 999 metres from a door with a radius of 120,
// which gives `blocked`. A row that expects something else therefore shows what its own change
// does.
describe('decideArrival', () => {
  type Case = {
    record?: Changes;
    fence?: GeofenceSettings;
    user?: Partial<UserState>;
    allowSkipGeofence?: boolean;
    /**
     * Collected by the rest pattern below, so a row without this key keeps `door`, while an
     * explicit null replaces it.
     */
    dropOffLocation?: unknown;
  };
  const arrived = { kind: 'arrived' };
  const blocked = { kind: 'farAway', mayContinue: false };
  const allowed = { kind: 'farAway', mayContinue: true };
  const left = { geofenceAtDropoff: 'EXIT' } as const;
  // 111 metres from the door, just inside the radius of 120.
  const near = { lastLocation: { ...north(1), mocked: false } };

  // The mocked position is the door itself, so only the mock flag can block it. The corrected
  // address lies where the worker stands, at distance 0. A null radius counts as 0, which means no
  // geofence. The override must be later than now: NOW + 1 allows, NOW does not.
  it.each<[string, Case, object]>([
    [
      'before navigating',
      { record: { startedNavigation: false }, user: near },
      { kind: 'notNavigating' },
    ],
    ['without geofences', { fence: { isEnabled: false } }, arrived],
    [
      'inside the geofence, wherever the position is',
      { record: { geofenceAtDropoff: 'ENTER' } },
      arrived,
    ],
    [
      'after leaving the geofence, even if near',
      { record: left, user: near },
      { kind: 'leftGeofence' },
    ],
    ['within the radius, without an event', { user: near }, arrived],
    [
      'at the corrected address',
      { record: { addressSuggested: { dropOffLocation: north(9) } } },
      arrived,
    ],
    ['outside the radius', {}, blocked],
    ['with a mocked position', { user: { lastLocation: { ...door, mocked: true } } }, blocked],
    ['without a position', { user: { lastLocation: {} } }, blocked],
    ['without a radius', { fence: { radius: null } }, arrived],
    ['with a radius of 0, after leaving it', { fence: { radius: 0 }, record: left }, arrived],
    ['without a drop-off', { dropOffLocation: null }, arrived],
    ['without its coordinates', { dropOffLocation: { latitude: null, longitude: null } }, arrived],
    [
      'far, allowed by the brand',
      { fence: { allowFarFromDestinationTo: ['AT_DROPOFF'] } },
      allowed,
    ],
    [
      'far, allowed for another status',
      { fence: { allowFarFromDestinationTo: ['AT_DROPOFF_RETRYING'] } },
      blocked,
    ],
    ['far, allowed for the order', { allowSkipGeofence: true }, allowed],
    ['far, allowed by support', { user: { geolocationFallback: String(NOW + 1) } }, allowed],
    ['far, once that has expired', { user: { geolocationFallback: String(NOW) } }, blocked],
  ])('%s', (_, { record, fence, user, allowSkipGeofence, ...drop }, decision) => {
    const order = testQuest({
      meta: { brand: { geofenceSettings: { isEnabled: true, radius: 120, ...fence } } },
      pickingAndDelivery: { dropOffLocation: door, ...drop, meta: { allowSkipGeofence } },
    } as Partial<Quest>);
    // `startedNavigation` is preset because without it every row would end at `notNavigating`; the
    // row's own record comes last so that it can undo this.
    const whole = { ...createSubmissionRecord(order.id), startedNavigation: true, ...record };
    // The default override is an object, which converts to NaN and so is not later than any time.
    const state = { lastLocation: north(9), geolocationFallback: {}, ...user };
    expect(decideArrival(order, whole, state, NOW)).toEqual(decision);
  });
});

// The store is at 0, the doors of a, b and c are 1, 2 and 3 thousandths north, and the worker is 5
// south. No two places coincide, so an expected end identifies exactly one of them.
describe('legOf', () => {
  const store = north(0);
  const batch = ['a', 'b', 'c'].map((id, index) => ({
    ...testQuest({
      id,
      location: store,
      pickingAndDelivery: { dropOffLocation: north(index + 1) },
    }),
    index,
    color: '',
  }));
  // The id inside each schema lets the test see that the leg got the schema of its own order.
  const schemas = batch.map(({ id }) => ({ provider_id: id }));
  // The route always names order a, so rows that expect b or c prove that the next pending stop
  // takes over.
  const [quest] = batch as Quest[] as [Quest];
  const worker = north(-5);

  // Columns after the name: record changes, param changes, expected order, origin, destination. In
  // the reordered row the sort values give c, b, a; c is ready, so b is next and the leg starts at
  // c's door, 3 north.
  it.each<[string, Record<string, Changes>, Partial<MapParams>, string, object, object]>([
    ['the first stop', {}, {}, 'a', store, north(1)],
    [
      'a reordered route',
      { a: { sort: 2 }, c: { sort: 0, isReady: true } },
      {},
      'b',
      north(3),
      north(2),
    ],
    [
      'past handed-in and postponed orders',
      { a: { localState: 'SUBMITTED' }, b: { flags: ['QUEST_REATTEMPT'] } },
      {},
      'c',
      north(2),
      north(3),
    ],
    ['to the store', {}, { driveToStore: true }, 'a', worker, store],
    [
      'back to the store',
      { a: { isReady: true } },
      { questsToReturn: batch },
      'a',
      north(1),
      store,
    ],
  ])('%s', (_, changes, mode, orderId, origin, destination) => {
    const records = Object.fromEntries(
      batch.map(({ id, index }) => [
        id,
        { ...createSubmissionRecord(id), sort: index, ...changes[id] },
      ]),
    );
    // The batch is frozen so that sorting it in place would throw. The empty `schema` would fail
    // the `provider_id` check below if it were used for a batch.
    const params = {
      quest,
      schema: {},
      batchedQuests: Object.freeze(batch) as typeof batch,
      schemas,
    };
    const leg = legOf({ ...params, ...mode }, records);
    expect(leg).toMatchObject({
      order: { id: orderId },
      schema: { provider_id: orderId },
      isOver: false,
    });
    expect(endsOf(leg, records, worker)).toEqual({ origin, destination });
  });
});
