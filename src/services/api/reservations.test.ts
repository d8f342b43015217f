/** @jest-environment-options {"customExportConditions": ["node"]} */
import { waitFor } from '@testing-library/react-native';
import { type Quest } from '@/model/Quest';
import { type SubmissionRecord } from '@/model/Submission';
import { tracker } from '@/platform/tracking/tracker';
import { getTaskStart, saveTaskStart } from '@/services/checkin/taskStart';
import { storage } from '@/services/storage/storage';
import { setOwner } from '@/store/perWorker';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { createSubmissionRecord } from '@/store/submission/record';
import { saveReservations, mergeReservations } from './reservations';

/**
 * Without a `reservation`, a task counts as the asking worker's own when lists are merged.
 */
const quest = (id: string, more: Partial<Quest> = {}) =>
  ({ id, type: 'SHOPPER', status: 'RESERVED', ...more }) as Quest;

const cached = [
  quest('1', { description: 'first', reservation: { userId: '7' } }),
  quest('2', { description: 'second', reservation: { userId: '7' } }),
  quest('3', { reservation: { userId: '8' } }),
];

test('a failed refresh keeps the cached tasks, except those of another worker', () => {
  expect(mergeReservations(cached, null, '7').map(({ id }) => id)).toEqual(['1', '2']);
});

test('a short refresh reorders the tasks and updates only the fields it has', () => {
  // Task 2 keeps its cached description and takes the new status, task 4 has no cached entry to
  // merge with, and task 1 is dropped because the reply leaves it out.
  const reply = [quest('2', { status: 'IN_PROGRESS' }), quest('4')];
  expect(mergeReservations(cached, reply, '7')).toEqual([
    { ...cached[1], status: 'IN_PROGRESS' },
    quest('4'),
  ]);
});

test('the stored list survives a failure and ignores a response for the previous worker', async () => {
  const kept = () => store.getState().quests.reservations.map(({ id }) => id);
  // A complete response replaces the list as it is, so task 3 of worker 8 is stored too. The
  // failure that follows goes through the merge, which filters it out.
  await saveReservations('7', { data: cached, error: null }, false);
  expect(kept()).toEqual(['1', '2', '3']);
  await saveReservations('7', { data: null, error: {} }, false);
  expect(kept()).toEqual(['1', '2']);

  // The stored id now differs from the one the response was requested for, so the save returns
  // before it touches the list.
  await storage.set('USER_ID', '8');
  await saveReservations('7', { data: [quest('4')], error: null }, false);
  expect(kept()).toEqual(['1', '2']);
  // An empty success clears the list, whereas a failure keeps it.
  await saveReservations('8', { data: [], error: null }, false);
  expect(kept()).toEqual([]);
});

test('attaches the orders to GPS uploads', async () => {
  const setExtras = jest.spyOn(tracker, 'setExtras');
  const order = quest('5', { pickingAndDelivery: { externalOrderId: 'SOL-5' } });
  // This relies on the previous test having left worker 8 as the stored user; for another id the
  // save would be ignored.
  await saveReservations('8', { data: [order], error: null }, false);
  const orders = [expect.objectContaining({ questId: '5', externalOrderId: 'SOL-5' })];
  // The extras are set by a timer 500 ms after the save, so the expectation has to be retried.
  await waitFor(() => expect(setExtras).toHaveBeenLastCalledWith({ orders }));
});

test('forgets submitted tasks, and visits that are off the list, after three days', async () => {
  const { setNewSubmission } = SubmissionActions;
  const DAY_MS = 24 * 60 * 60 * 1000;
  const now = Date.now();
  // A fixed clock makes the ages exact: `missing` is precisely three days old at the start, and
  // `openedLately` reaches that age when the clock moves on by one day.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now);
  // `updated: 1` makes a record ancient, so whatever keeps such a record must be something other
  // than its age: being on the list, a recent submission, or the state of an order.
  const records: Record<string, Partial<SubmissionRecord>> = {
    listed: { updated: 1 },
    missing: { updated: now - 3 * DAY_MS },
    openedLately: { updated: now - 2 * DAY_MS },
    ofEarlierVersion: {},
    submitted: { updated: 1, submissionTimestamp: now },
    order: { updated: 1, localState: 'FormPickingCashier' },
    courierOrder: { updated: 1, pickedOut: true },
    cancelledOrder: { updated: 1, cancelledReservation: '' },
  };
  for (const [id, record] of Object.entries(records)) {
    store.dispatch(setNewSubmission({ ...createSubmissionRecord(id), ...record }));
  }
  // Saves a list as the given worker and returns the ids removed so far. The result is cumulative
  // and in the order of `records`, which is why `missing` shows up again in later expectations.
  const load = async (userId: string, data: Quest[] | null) => {
    await storage.set('USER_ID', userId);
    await saveReservations(userId, { data, error: data ? null : {} }, false);
    const kept = Object.keys(store.getState().submission.quests);
    return Object.keys(records).filter((id) => !kept.includes(id));
  };
  // Records are cleaned up only when their owner is the worker whose list arrives.
  store.dispatch(setOwner('7'));
  await saveTaskStart('7', [quest('listed'), quest('missing')]);
  // Null data stands for a failed request, which says nothing about what is off the list, so
  // nothing may be removed.
  expect(await load('7', null)).toEqual([]);
  // The new worker's list can arrive before their profile.
  expect(await load('8', [])).toEqual([]);
  expect(await load('7', [quest('listed')])).toEqual(['missing']);
  // The save does not wait for the start time to be removed, so this polls for it.
  await waitFor(async () => expect(await getTaskStart('7', quest('missing'))).toBeUndefined());
  expect(await getTaskStart('7', quest('listed'))).toBe(now);
  clock.mockReturnValue(now + DAY_MS);
  expect(await load('7', [quest('listed')])).toEqual(['missing', 'openedLately']);
  // Now `listed` is off the list and the submission is three days old, so both go. The three order
  // records stay although they are just as old and unlisted.
  clock.mockReturnValue(now + 3 * DAY_MS);
  const kept = ['order', 'courierOrder', 'cancelledOrder'];
  expect(await load('7', [])).toEqual(Object.keys(records).filter((id) => !kept.includes(id)));
  // Later code in this process would otherwise keep reading the frozen time.
  clock.mockRestore();
});
