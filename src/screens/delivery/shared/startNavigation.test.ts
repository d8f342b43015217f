/*
 * Runs startNavigation against the app's store and a test backend, with the link opener mocked. A
 * case seeds a submission record, makes the call, then checks the opened link, the statuses the
 * backend received or the fields of the record. Reports may still be under way when the call
 * returns, so several checks wait for them.
 */
import { waitFor } from '@testing-library/react-native';
import { type SubmissionRecord } from '@/model/Submission';
import { links } from '@/platform/lifecycle/links';
import { testQuest } from '@/services/quests/testQuest';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { createSubmissionRecord } from '@/store/submission/record';
import { alerts, backend, logInAs } from '@/testing';
import { reportedStatuses, startDeliveries } from '@/testing/deliveries';
import { updateQuestInProgressStatus } from '@/utils';
import { startNavigation } from './startNavigation';

const open = jest.spyOn(links, 'open');
const recordOf = (id: string) => store.getState().submission.quests[id];
const seed = (id: string, record: Partial<SubmissionRecord> = {}) =>
  store.dispatch(SubmissionActions.setNewSubmission({ ...createSubmissionRecord(id), ...record }));

beforeEach(async () => {
  // Drops the calls of the previous case, which the call counts would otherwise include, and makes
  // open resolve without launching anything.
  open.mockReset().mockResolvedValue();
  await logInAs();
});

// Each row names the param that carries the orders, the status to report and the record's flag to
// set. Both orders of the list must be flagged and reported, not just the one in `quest`.
it.each([
  ['questsToStore', 'DRIVE_TO_STORE', 'startedNavigationToStore'],
  ['questsToReturn', 'ENROUTE_TO_RETURN', 'startedNavigationReturn'],
] as const)('leads to the store with %s', async (list, status, flag) => {
  const { params, orders } = startDeliveries(2);
  orders.forEach(({ id }) => seed(id, { isReady: list === 'questsToReturn' }));
  await startNavigation({ ...params, [list]: orders }, 'Waze');

  expect(open.mock.lastCall?.[0]).toMatch(
    /livemap\/directions\?to=ll.19.4187,-99.1608&navigate=yes$/,
  );
  expect(orders.map(({ id }) => recordOf(id)?.[flag])).toEqual([true, true]);
  // Only the received side is sorted, so the comparison relies on the ids of the orders being in
  // ascending order already.
  await waitFor(() =>
    expect(reportedStatuses().sort()).toEqual(orders.map(({ id }) => `${id} ${status}`)),
  );
});

it('first reports a delivery whose report got lost at the door', async () => {
  const { params, orders } = startDeliveries(1);
  const [{ id }] = orders;
  // The record says delivered, but the backend has received no such status yet.
  seed(id, { isReady: true, delivered: true });
  await startNavigation({ ...params, questsToReturn: [orders[0]] }, 'Waze');
  // Compared unsorted, because DELIVERED has to arrive before the status of the return.
  await waitFor(() =>
    expect(reportedStatuses()).toEqual([`${id} DELIVERED`, `${id} ENROUTE_TO_RETURN`]),
  );
});

it('opens an installed Waze at the corrected address', async () => {
  const { params } = startDeliveries(1);
  const { id } = params.quest;
  const addressSuggested = { dropOffLocation: { latitude: 1, longitude: 2 } };
  seed(id, { addressSuggested, flags: ['CLIENT_NOT_AVAILABLE'] });
  // With an installed app the link uses the waze: scheme instead of the web address that the cases
  // above expect.
  jest.spyOn(links, 'canOpen').mockResolvedValueOnce(true);
  // With both lists empty the drive leads to the customer, hence ENROUTE_TO_DROPOFF below.
  await startNavigation({ ...params, questsToReturn: [], questsToStore: [] }, 'Waze');

  expect(open).toHaveBeenLastCalledWith('waze://?ll=1,2&navigate=yes');
  await waitFor(() => expect(reportedStatuses()).toEqual([`${id} ENROUTE_TO_DROPOFF`]));
  // The flag seeded above must be gone once the new drive has begun.
  const record = { startedNavigation: true, flags: [] };
  await waitFor(() => expect(recordOf(id)).toMatchObject(record));
});

describe('on a phone', () => {
  // With this set to false, the cases below expect the link to wait for the report's answer, up to
  // a limit.
  beforeEach(() => void jest.replaceProperty(links, 'opensOnlyAfterPress', false));

  it.each([
    ['opens the app once the report is answered', 'IN_PROGRESS', 1],
    // Last, as it also gives the order back, which may outlast the test.
    ['opens no app for an order that is over', 'CANCELLED', 0],
  ] as const)('%s', async (_, status, times) => {
    const { params } = startDeliveries(1);
    const { id } = params.quest;
    seed(id);
    // The backend's status decides the outcome: for a cancelled order an alert is expected, with
    // no link and no reported status.
    backend.world.tasks.getOrThrow(id).status = status;
    // It stops waiting after a while, which a busy machine must not reach.
    jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
    await startNavigation(params, 'Google');
    jest.useRealTimers();
    expect(open).toHaveBeenCalledTimes(times);
    // Exactly one of link and alert is expected: 1 - 1 = 0 alerts for the running order, 1 - 0 = 1
    // for the cancelled one.
    expect(alerts).toHaveBeenCalledTimes(1 - times);
    expect(reportedStatuses()).toHaveLength(times);
  });

  it('does not wait long for the report', async () => {
    const { params } = startDeliveries(1);
    seed(params.quest.id);
    // The request gets no answer, so only the time limit can end the wait: nothing opens at 2999
    // ms, and the link opens at 3000 ms.
    backend.world.outages.push({ path: '/in-progress', answer: 'hang' });
    jest.useFakeTimers();
    // Not awaited, since the fake clock has to be moved while the call is pending.
    void startNavigation(params, 'Google');
    await jest.advanceTimersByTimeAsync(2999);
    expect(open).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1);
    expect(open).toHaveBeenCalledTimes(1);
    jest.useRealTimers();
  });
});

// An EXIT stored before the first start is reset to NONE, while an ENTER is kept. Once navigation
// had started, the EXIT is kept as well.
it.each([
  ['EXIT', false, 'NONE'],
  ['ENTER', false, 'ENTER'],
  // Only the navigation app was closed.
  ['EXIT', true, 'EXIT'],
] as const)(
  'geofence event %s, navigation started before: %s',
  async (action, wasStarted, kept) => {
    const { params } = startDeliveries(1);
    seed(params.quest.id, { geofenceAtDropoff: action, startedNavigation: wasStarted });
    await startNavigation(params, 'Google');
    expect(recordOf(params.quest.id)?.geofenceAtDropoff).toBe(kept);
  },
);

it('notes that a drive began without a signal, until another one is reported', async () => {
  const { params } = startDeliveries(1);
  const { id } = params.quest;
  seed(id);
  // Awaiting a second status gives the first report time to leave its mark on the record before
  // the flags are read.
  const setOff = async () => {
    await startNavigation(params, 'Google');
    // Statuses of an order are sent one after the other.
    await updateQuestInProgressStatus(params.quest, 'ENROUTE_TO_DROPOFF', params.schema);
    return recordOf(id)?.flags;
  };
  // The outage is used up by one request, so the departure report fails and the status after it
  // gets through.
  backend.world.outages.push({ path: '/in-progress', answer: 503, times: 1 });
  expect(await setOff()).toEqual(['DEPARTURE_LOST']);
  // Navigation still counts as started, so calling again keeps the flag although the backend
  // answers now.
  expect(await setOff()).toEqual(['DEPARTURE_LOST']);
  // Makes the next call a new departure, whose successful report clears the flag.
  store.dispatch(SubmissionActions.setStartedNavigation(false, id));
  expect(await setOff()).toEqual([]);
});

// The link leads to the quest's own location, 3,4, although both lists are empty, which for the
// orders above means a drive to the customer. startedNavigation has to stay false.
it('leads a trainee to the store without starting a leg', async () => {
  const quest = testQuest({ type: 'Dummy', location: { latitude: 3, longitude: 4 } });
  seed(quest.id);
  await startNavigation({ quest, questsToReturn: [], questsToStore: [], schema: {} }, 'Google');

  expect(open.mock.lastCall?.[0]).toMatch(/\/maps\/dir\/\?api=1&destination=3,4$/);
  expect(recordOf(quest.id)?.startedNavigation).toBe(false);
});
