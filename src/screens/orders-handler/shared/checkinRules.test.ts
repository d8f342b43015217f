import { type CheckinRecord } from '@/model/Checkin';
import { type Quest } from '@/model/Quest';
import {
  covers,
  decideLayout,
  placeOf,
  recordOf,
  requireCheckInTo,
  storeSettingsOf,
} from './checkinRules';

const at = (id: number, storeIds = [id]): CheckinRecord => ({ store: { id }, storeIds });
const cluster = { ...at(4, [4, 5]), cluster: true };

test('a check-in holds for its own stores alone', () => {
  expect(covers(at(2), 2)).toBe(true);
  expect(covers(at(2), 3)).toBe(false);
  expect(covers(cluster, 5)).toBe(true);
  expect(covers({}, 2)).toBe(false);
});

test('a store is named by its cluster, unless that is 0', () => {
  expect(placeOf({ id: 4, clusterId: 12 })).toEqual({ clusterId: 12 });
  expect(placeOf({ id: 2, clusterId: 0 })).toEqual({ storeId: 2 });
});

test.each<[string, string, Partial<Quest>, boolean]>([
  ['the action named', 'START', { meta: { brand: level('START') } }, true],
  ['another action', 'RESERVE', { meta: { brand: level('START') } }, false],
  ['all actions, by the store', 'CANCEL', { meta: { store: level('ALL') } }, true],
  ['nothing named', 'START', { meta: { task: { requireCheckin: true } } }, false],
  ['a shift', 'RESERVE', { type: 'RESERVATION', meta: { task: level('ALL') } }, false],
])('a check-in is asked for: %s', (_, action, quest, expected) => {
  expect(requireCheckInTo(action, { type: 'PICKING', ...quest } as Quest)).toBe(expected);
});

function level(requireCheckinTo: string) {
  return { requireCheckin: true, requireCheckinTo };
}

describe('the list of a store', () => {
  const userType = { supportOrdersHandler: true, requireCheckin: true };
  const handing = { store: { ordersHandler: true } };
  const inMaintenance = { store: { ordersHandler: true, ordersHandlerFallback: true } };
  const decide = (record: CheckinRecord | null, store = handing) =>
    decideLayout({ record, settings: storeSettingsOf(store), userType });
  const checkedIn = { ...at(2), ordersHandlerSummary: false };

  test.each([
    ['goes on', true, false, handing, null, true],
    ['meets maintenance', true, false, inMaintenance, 'enabled_oh_fallback', false],
    ['stays in maintenance', false, true, inMaintenance, null, false],
    ['is out of maintenance', false, true, handing, 'disabled_oh_fallback', true],
    ['gets orders now', false, false, handing, 'started_oh', true],
    ['gets none any more', true, false, { store: {} }, 'stopped_oh', false],
  ])(
    'a check-in that %s',
    (_, ordersHandler, ordersHandlerFallback, store, change, showOrderHandlersLayout) => {
      const record = { ...checkedIn, ordersHandler, ordersHandlerFallback };
      const decision = decide(record, store as typeof handing);
      expect(decision).toMatchObject({ change, showOrderHandlersLayout });
      // What it was changed to holds at the next look.
      const next = decide({ ...record, ...decision.record }, store as typeof handing);
      expect(next).toMatchObject({ change: null, record: null, showOrderHandlersLayout });
    },
  );

  test('without a check-in nothing is stored', () => {
    expect(decide(null)).toMatchObject({
      record: null,
      change: null,
      showCrossCheckinLayout: true,
      showOrderHandlersLayout: true,
    });
  });

  test('a check-in hears once that orders are now given without asking', () => {
    const forcing = { store: { ordersHandler: true, forceAssignments: true } };
    const record = { ...checkedIn, ordersHandler: true, forceAssignments: false };
    expect(decide(record, forcing).isForcingNow).toBe(true);
    expect(decide({ ...record, forceAssignments: true }, forcing).isForcingNow).toBe(false);
  });
});

test('a check-in that goes on keeps its place, whichever list of the cluster is open', () => {
  const now = new Date();
  const renewed = recordOf({ store: { id: 5 } }, { checkinId: 'a' }, now, cluster);
  expect(renewed).toMatchObject({ ...cluster, checkinId: 'a', date: now.toISOString() });
  expect(recordOf({ store: { id: 5 } }, {}, now)).toMatchObject({ ...at(5), cluster: false });
});
