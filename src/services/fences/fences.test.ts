/*
 * Tests the geofence logic from the pure rules up to the handlers that notify the courier. The
 * first tests pass plain values to `fenceRules`; the later ones send events through the handlers
 * with the real store and storage, while the backend calls are mocked. Reminders depend on time,
 * so those tests use fake timers but leave `setImmediate` real, or awaiting storage would hang.
 * The store and the mocks' calls outlive a test, hence the separate order ids and the `mockClear`
 * calls.
 */
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { type SubmissionRecord } from '@/model/Submission';
import { tracker } from '@/platform/tracking/tracker';
import { type GeofenceEvent } from '@/platform/tracking/tracker.types';
import { getQuestById } from '@/services/api/graphqlApi';
import { sendNotification } from '@/services/api/restApi';
import { storage } from '@/services/storage/storage';
import { setOwner } from '@/store/perWorker';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { shouldAutoCheckOut, classifyFenceEvent } from './fenceRules';
import { handleNearGeofence, onGeofenceContext } from './geofenceContext';
import { sendDueReminders } from './reminders';

jest.mock('@/services/api/restApi', () => ({ sendNotification: jest.fn() }));
// By default the backend knows nothing about an order, which must not stop the notifications.
jest.mock('@/services/api/graphqlApi', () => ({
  getQuestById: jest.fn().mockResolvedValue({ data: null }),
}));

test.each([
  ['CURRENT_STORE_WARNING', 'EXIT', { kind: 'storeWarning' }],
  ['CURRENT_STORE_WARNING', 'ENTER', { kind: 'nothing' }],
  ['CURRENT_STORE', 'ENTER', { kind: 'storeEntered' }],
  ['CURRENT_STORE', 'EXIT', { kind: 'storeLeft' }],
  ['DROPOFF_345', 'EXIT', { kind: 'dropOff', questId: '345', isInside: false }],
  ['NEAR_DROPOFF_345', 'ENTER', { kind: 'nearDropOff', questId: '345', isInside: true }],
  ['HOME', 'ENTER', { kind: 'nothing' }],
] as const)('%s, %s', (identifier, action, meaning) =>
  expect(classifyFenceEvent({ identifier, action })).toEqual(meaning),
);

const survey = { type: 'SURVEY', status: 'IN_PROGRESS' };
const delivery = { type: 'DELIVERY_SHOPPER', status: 'RESERVED' };
const atStore = { type: 'INVENTORY', meta: { store: { enableAutoCheckout: true } } };
const underway = { id: '9', type: 'PICKING_DELIVERY_SHOPPER', status: 'IN_PROGRESS' };

// A delivery blocks the check-out when it is first in the list, even if only reserved. Further
// down it blocks only while in progress, so `[survey, delivery]` allows it and `[survey, atStore,
// underway]` does not. One store that enables it is enough when the worker's own setting is off.
test.each([
  [[], true, true],
  [[], false, false],
  [[survey, atStore], false, true],
  [[delivery, atStore], true, false],
  [[{ type: 'BELLVO_SHOPPER' }], true, false],
  [[survey, delivery], true, true],
  [[survey, atStore, underway], true, false],
  [[survey, { ...underway, id: 'cancelled' }], true, true],
])('auto check-out with tasks %j, enabled for the worker: %s', (quests, isOn, expected) => {
  // This record marks the order as cancelled. It has no work left, so it doesn't count as in
  // progress although its status says so.
  const records = { cancelled: { cancelledReservation: '' } as SubmissionRecord };
  expect(shouldAutoCheckOut(quests as Quest[], records, isOn)).toBe(expected);
});

const { geofence_enter_at_dropoff_message: arrived, geofence_warning_at_dropoff_message: closeIt } =
  strings;

// The columns are whether the position is simulated, whether the order is closed before the
// reminder is due, and the messages expected in that order.
test.each([
  ['who closes the order in time', false, true, [arrived]],
  ['who forgets it', false, false, [arrived, closeIt]],
  ['who only simulates the position', true, false, []],
])('notifies a courier at the drop-off point %s (case %#)', async (_, mock, isClosed, expected) => {
  jest.mocked(sendNotification).mockClear();
  await storage.set('USER_PHONE', '+521');
  store.dispatch(SubmissionActions.setInitQuest('345'));
  const event = { identifier: 'DROPOFF_345', action: 'ENTER', location: { mock } } as GeofenceEvent;
  // Storage resolves on `setImmediate`.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  await onGeofenceContext(event, store);

  store.dispatch(SubmissionActions.setAtDropOff(isClosed, '345'));
  // Another worker logs in before the reminder.
  await storage.set('USER_PHONE', '+522');
  jest.advanceTimersByTime(10 * 60 * 1000);
  jest.useRealTimers();
  // Both messages go to +521, the number stored on arrival, although +522 is stored by the time
  // the reminder is due.
  expect(jest.mocked(sendNotification).mock.calls).toEqual(expected.map((text) => ['+521', text]));
});

test('the reminder goes out once, also while timers are paused', async () => {
  await storage.set('USER_PHONE', '+521');
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  await onGeofenceContext({ identifier: 'DROPOFF_347', action: 'ENTER' } as GeofenceEvent, store);
  // Cleared after the arrival message, so that only reminders are counted below.
  const send = jest.mocked(sendNotification).mockClear();
  const sentAfter = (minutes: number) => {
    // Moves the clock without firing any timer, as when the system suspends the app.
    jest.setSystemTime(Date.now() + minutes * 60_000);
    sendDueReminders();
    return send.mock.calls.length;
  };
  // The counts are cumulative, at 9, 10 and 11 minutes after arrival: not yet due, sent, and not
  // sent again.
  expect([sentAfter(9), sentAfter(1), sentAfter(1)]).toEqual([0, 1, 1]);
  // The timer set on arrival is still pending. When it fires late, it must not send a second
  // reminder.
  jest.runOnlyPendingTimers();
  jest.useRealTimers();
  expect(send.mock.calls).toEqual([['+521', closeIt]]);
});

test('keeps the near-geofence timestamp after the courier leaves', () => {
  store.dispatch(SubmissionActions.setInitQuest('346'));
  const walk = (action: GeofenceEvent['action'], now: number) => {
    jest.spyOn(Date, 'now').mockReturnValue(now);
    handleNearGeofence({ identifier: 'NEAR_DROPOFF_346', action } as GeofenceEvent, store);
  };
  walk('ENTER', 1000);
  walk('EXIT', 2000);
  // Still the time of entry: leaving at 2000 neither clears nor replaces it.
  expect(store.getState().submission.quests['346']?.nearGeofenceTimeStamp).toBe(1000);
});

/**
 * Reserved by worker 7, who is made the owner in the test below. The other rows each change one
 * field of it.
 */
const own = { status: 'IN_PROGRESS', reservation: { userId: '7' } };

// The last column is whether the order is dropped. That takes an answer showing that it is no
// longer this worker's to deliver; null, meaning no answer, is not enough.
test.each([
  ['was given to another worker', { ...own, reservation: { userId: '8' } }, true],
  ['was handed in from another phone', { ...own, status: 'REVIEWING' }, true],
  ['has expired', { ...own, status: 'EXPIRED' }, true],
  ['is still theirs, as after a failed load', own, false],
  ['cannot be asked for in a dead spot', null, false],
])('near an order that left the list and %s', async (_, order, isForgotten) => {
  await storage.set('USER_PHONE', '+521');
  store.dispatch(setOwner('7'));
  jest.mocked(getQuestById).mockResolvedValueOnce({ data: order } as never);
  const send = jest.mocked(sendNotification).mockClear();
  const remove = jest.spyOn(tracker, 'removeGeofence').mockReset().mockResolvedValue();
  // Keeps the reminder of the orders that are not dropped from running in real time after the
  // test.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  await onGeofenceContext({ identifier: 'DROPOFF_348', action: 'ENTER' } as GeofenceEvent, store);
  jest.useRealTimers();
  // A dropped order sends no arrival message and loses both geofences; any other sends one message
  // and keeps them.
  expect(send).toHaveBeenCalledTimes(isForgotten ? 0 : 1);
  const fences = isForgotten ? [['DROPOFF_348'], ['NEAR_DROPOFF_348']] : [];
  expect(remove.mock.calls).toEqual(fences);
});
