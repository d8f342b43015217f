/*
 * Tests the check-in rules as plain functions on small hand-made records: the stores a check-in
 * covers, the settings derived from a quest's meta, the actions that need a check-in, and the
 * record that results from a decision or a renewal.
 */
import { type CheckinRecord } from '@/model/Checkin';
import { type Quest, type QuestMeta } from '@/model/Quest';
import {
  covers,
  decideLayout,
  checkinTargetOf,
  buildCheckinRecord,
  requireCheckInTo,
  storeSettingsOf,
} from './checkinRules';

/**
 * By default the record covers its own store alone; a second argument makes it cover several.
 */
const at = (id: number, storeIds = [id]): CheckinRecord => ({ store: { id }, storeIds });
const cluster = { ...at(4, [4, 5]), cluster: true };

test('a check-in covers only its own stores', () => {
  expect(covers(at(2), 2)).toBe(true);
  expect(covers(at(2), 3)).toBe(false);
  expect(covers(cluster, 5)).toBe(true);
  expect(covers({}, 2)).toBe(false);
});

test('a store is identified by its cluster id, unless that is 0', () => {
  expect(checkinTargetOf({ id: 4, clusterId: 12 })).toEqual({ clusterId: 12 });
  expect(checkinTargetOf({ id: 2, clusterId: 0 })).toEqual({ storeId: 2 });
});

// 0 and null are falsy, so `||` replaces them with the maximum distance. With `??` the 0 would get
// through.
test.each([
  [5, 5],
  [0, 1],
  ['', 1],
  [null, 1],
])('with a check-in distance of %j, the worker may be %d km away', (checkinDistance, km) => {
  const settings = storeSettingsOf({ store: { checkinDistance } } as QuestMeta);
  expect(settings.checkinDistance).toBe(km);
});

test.each<[string, string, Partial<Quest>, boolean]>([
  ['the action named', 'START', { meta: { brand: level('START') } }, true],
  ['another action', 'RESERVE', { meta: { brand: level('START') } }, false],
  ['all actions, by the store', 'CANCEL', { meta: { store: level('ALL') } }, true],
  ['nothing named', 'START', { meta: { task: { requireCheckin: true } } }, false],
  ['a shift', 'RESERVE', { type: 'RESERVATION', meta: { task: level('ALL') } }, false],
])('requireCheckInTo: %s', (_, action, quest, expected) => {
  // The type is `PICKING` unless a case overrides it. Only the shift does, and it is refused
  // before its `ALL` is looked at.
  expect(requireCheckInTo(action, { type: 'PICKING', ...quest } as Quest)).toBe(expected);
});

/**
 * A function declaration is hoisted, so the table above can already call it.
 */
function level(requireCheckinTo: string) {
  return { requireCheckin: true, requireCheckinTo };
}

describe('decideLayout', () => {
  const userType = { supportOrdersHandler: true, requireCheckin: true };
  const withHandler = { store: { ordersHandler: true } };
  const inFallback = { store: { ordersHandler: true, ordersHandlerFallback: true } };
  // Stores are given as raw meta and pass through `storeSettingsOf`, where flags left out become
  // false.
  const decide = (record: CheckinRecord | null, store = withHandler) =>
    decideLayout({ record, settings: storeSettingsOf(store), userType });
  // The summary flag equals the store's setting. Left undefined it would differ from false, and
  // even an unchanged check-in would yield a record to store.
  const checkedIn = { ...at(2), ordersHandlerSummary: false };

  // Columns: the record's two handler flags, the store's settings, then the expected change and
  // layout. Leaving fallback, for example, starts from false and true and meets a store with the
  // handler on and fallback off.
  test.each([
    ['is unchanged', true, false, withHandler, null, true],
    ['enters fallback', true, false, inFallback, 'enabled_oh_fallback', false],
    ['stays in fallback', false, true, inFallback, null, false],
    ['leaves fallback', false, true, withHandler, 'disabled_oh_fallback', true],
    ['gains the orders handler', false, false, withHandler, 'started_oh', true],
    ['loses the orders handler', true, false, { store: {} }, 'stopped_oh', false],
  ])(
    'a check-in that %s',
    (_, ordersHandler, ordersHandlerFallback, store, change, showOrderHandlersLayout) => {
      const record = { ...checkedIn, ordersHandler, ordersHandlerFallback };
      const decision = decide(record, store as typeof withHandler);
      expect(decision).toMatchObject({ change, showOrderHandlersLayout });
      // The updated record is stable: a second decision changes nothing.
      const next = decide({ ...record, ...decision.record }, store as typeof withHandler);
      // Where nothing changed, the first decision's record is null, and spreading null adds
      // nothing.
      expect(next).toMatchObject({ change: null, record: null, showOrderHandlersLayout });
    },
  );

  test('without a check-in nothing is stored', () => {
    // The layout flags stay true because they follow from the user type and the store, not from a
    // check-in.
    expect(decide(null)).toMatchObject({
      record: null,
      change: null,
      showCrossCheckinLayout: true,
      showOrderHandlersLayout: true,
    });
  });

  test('announces forced assignments once per check-in', () => {
    const forcing = { store: { ordersHandler: true, forceAssignments: true } };
    // The flag must be exactly false to trigger the announcement; storing true ends it.
    const record = { ...checkedIn, ordersHandler: true, forceAssignments: false };
    expect(decide(record, forcing).startsForceAssignments).toBe(true);
    expect(decide({ ...record, forceAssignments: true }, forcing).startsForceAssignments).toBe(
      false,
    );
  });
});

test('an ongoing check-in keeps its store, whichever list of the cluster is open', () => {
  const now = new Date();
  // The visit names store 5, yet the result keeps store 4 and both store ids; only the flags and
  // the date are new.
  const renewed = buildCheckinRecord({ store: { id: 5 } }, { checkinId: 'a' }, now, cluster);
  expect(renewed).toMatchObject({ ...cluster, checkinId: 'a', date: now.toISOString() });
  expect(buildCheckinRecord({ store: { id: 5 } }, {}, now)).toMatchObject({
    ...at(5),
    cluster: false,
  });
});
