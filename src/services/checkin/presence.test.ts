import { pause } from '@/lib/pause';
import { type Quest } from '@/model/Quest';
import { tracker } from '@/platform/tracking/tracker';
import { postRequestApiClient, putRequest } from '@/services/api/clients';
import type * as GraphqlApi from '@/services/api/graphqlApi';
import { getQuestsByUser } from '@/services/api/graphqlApi';
import { maybeUpdateUserAppInfo } from '@/services/device/appInfo';
import { setTopLevelNavigator } from '@/services/navigation/navigation';
import * as taskStack from '@/services/navigation/taskStack';
import { storage } from '@/services/storage/storage';
import { QuestsActions } from '@/store/quests';
import { store as appStore } from '@/store/store';
import { actions } from '@/store/storeIndex';
import * as presence from './presence';
import { getTaskStart } from './taskStart';

jest.mock('@/services/api/graphqlApi', () => ({ getQuestsByUser: jest.fn() }));
jest.mock('@/services/api/clients', () => ({
  postRequestApiClient: jest.fn(),
  putRequest: jest.fn(),
}));

const done = { data: {}, error: null, traceId: '1' };
const post = jest.mocked(postRequestApiClient);
const quests = jest.mocked<(typeof GraphqlApi)['getQuestsByUser']>(getQuestsByUser);

const store = { id: 3, clusterId: 12 };
const quest = { id: 'Q', meta: { brand: { maxTimeToReturn: 30 } } } as Quest;

const storeFence = { identifier: 'CURRENT_STORE', latitude: 19, longitude: -99, radius: 500 };

beforeEach(async () => {
  await tracker.addGeofence(storeFence);
  post.mockReset().mockResolvedValue(done);
  quests.mockResolvedValue({ ...done, data: [] });
});

const stack = jest.spyOn(taskStack, 'isTaskOpen').mockReturnValue(false);

const sent = () => post.mock.calls.map(([path, body]) => [path.split('/').pop(), body]);
const checkIn = (record: object) => storage.set('CHECKIN_RECORD', JSON.stringify(record));

test.each([
  ['without a check-in', {}, '1', [], quest, []],
  [
    'inside the store',
    { store, userId: '7' },
    '1',
    [],
    quest,
    [['ready', { storeId: 3, userId: '7' }]],
  ],
  [
    'outside of a cluster',
    { store, cluster: true, userId: '7' },
    '0',
    [],
    quest,
    [['back-to-store', { clusterId: 12, userId: '7', maxTimeToReturn: 30 }]],
  ],
  ['outside, with no task to come back from', { store, userId: '7' }, '0', [], undefined, []],
  ['with another task in progress', { store, userId: '7' }, '1', ['IN_PROGRESS'], quest, []],
])('a task ends %s', async (_, record, isInStore, statuses, ended, expected) => {
  await checkIn(record);
  await storage.set('USER_IN_GEOFENCE', isInStore);
  const held = statuses.map((status) => ({ id: status, status }) as Quest);
  quests.mockResolvedValue({ ...done, data: held });
  await presence.updateUserStatus(ended);
  expect(sent()).toEqual(expected);
});

test('without a geofence a worker is ready wherever the task ended', async () => {
  await tracker.removeGeofences();
  await checkIn({ store, userId: '7' });
  await storage.removeItem('USER_IN_GEOFENCE');
  await presence.updateUserStatus(quest);
  expect(sent()).toEqual([['ready', { storeId: 3, userId: '7' }]]);
});

test.each([
  ['a reconnect during a visit reports nothing', undefined, true, []],
  ['a reconnect without one reports the worker as ready', undefined, false, ['ready']],
  ['the end of a task reports as ever', quest, true, ['ready']],
])('%s', async (_, ended, isOpen, expected) => {
  await checkIn({ store, userId: '7' });
  await storage.set('USER_IN_GEOFENCE', '1');
  stack.mockReturnValueOnce(isOpen);
  await presence.updateUserStatus(ended);
  stack.mockReset().mockReturnValue(false);
  expect(sent().map(([path]) => path)).toEqual(expected);
});

test.each([
  ['ready while the task list still has a cancelled order', 'Monday', 0, ['ready']],
  ['busy once that order is taken again', 'Tuesday', 0, []],
  ['busy once it is sent back after a rejection', 'Monday', 1, []],
])('a worker is %s', async (_, date, countSoftReject, expected) => {
  await checkIn({ store, userId: '7' });
  await storage.set('USER_IN_GEOFENCE', '1');
  const short = { id: 'C', status: 'IN_PROGRESS' } as Quest;
  const { SubmissionActions } = actions;
  appStore.dispatch(SubmissionActions.setInitQuest('C'));
  appStore.dispatch(SubmissionActions.setCancelledReservation('Monday', 'C'));
  appStore.dispatch({
    type: QuestsActions.actionTypes.GET_QUESTS_BY_USER,
    payload: [{ ...short, countSoftReject, reservation: { userId: '7', date } }],
  });
  quests.mockResolvedValue({ ...done, data: [short] });
  await presence.updateUserStatus(quest);
  expect(sent().map(([path]) => path)).toEqual(expected);
});

test('starting a task reports busy only when checked in', async () => {
  await checkIn({});
  await presence.updateUserBusy('7', [quest]);
  expect(sent()).toEqual([]);
  await checkIn({ store, userId: '7' });
  await presence.updateUserBusy('7', [quest]);
  expect(sent()).toEqual([['busy', { storeId: 3, userId: '7' }]]);
});

test.each<[string, number, string | null, string, string[]]>([
  ['is lost', 503, 'FormBody', '', ['busy', 'busy']],
  ['is lost while the task is handed in', 0, 'FormSubmission', '', ['busy']],
  ['is lost, and the task was left', 0, null, 'PICKING_SHOPPER', ['busy']],
  [
    'is lost while the order is picked in Bellvo’s app',
    0,
    null,
    'BELLVO_SHOPPER',
    ['busy', 'busy'],
  ],
  ['is refused', 404, 'FormBody', '', ['busy']],
])('a report of a busy worker that %s', async (_, statusCode, page, type, expected) => {
  const payload = [{ ...quest, type, status: 'IN_PROGRESS' }];
  appStore.dispatch({ type: QuestsActions.actionTypes.GET_QUESTS_BY_USER, payload });
  await checkIn({ store, userId: '7' });
  await storage.set('USER_IN_GEOFENCE', '1');
  const error = { statusCode, statusText: '', raw: { message: '', type: 'request' as const } };
  post.mockResolvedValueOnce({ data: null, error, traceId: '1' });
  stack.mockReturnValue(!!page);
  setTopLevelNavigator({ dispatch: () => {}, getCurrentRoute: () => ({ name: page }) as never });
  // Storage resolves on `setImmediate`.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  await presence.updateUserBusy('7', [quest]);
  // The second one succeeds, and is not repeated.
  for (let minute = 1; minute <= 3; minute += 1) {
    await jest.advanceTimersByTimeAsync(60_000);
    await new Promise(setImmediate);
  }
  jest.clearAllTimers();
  jest.useRealTimers();
  stack.mockReset().mockReturnValue(false);
  expect(sent().map(([path]) => path)).toEqual(expected);
});

test('a worker whose task ends is reported as ready after being busy', async () => {
  await checkIn({ store, userId: '7' });
  await storage.set('USER_IN_GEOFENCE', '1');
  let answer = (_: typeof done) => {};
  post.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const busy = presence.updateUserBusy('7', [quest]);
  const ready = presence.updateUserStatus(quest);
  // Storage resolves on `setImmediate`, so this is time enough for a report that does not wait.
  for (let turn = 0; turn < 20; turn += 1) await new Promise(setImmediate);
  expect(sent().map(([path]) => path)).toEqual(['busy']);
  answer(done);
  await Promise.all([busy, ready]);
  expect(sent().map(([path]) => path)).toEqual(['busy', 'ready']);
});

const onMonday = { reservation: { date: 'Monday' } };
const onTuesday = { reservation: { date: 'Tuesday' } };

test.each<[string, Partial<Quest>, Partial<Quest>, number]>([
  ['is opened again', onMonday, onMonday, 1],
  ['was opened before its reservation was known', {}, onMonday, 1],
  ['is sent back', onMonday, { ...onMonday, countSoftReject: 1 }, 3],
  ['is taken again', onMonday, onTuesday, 3],
  ['was given back, and is opened without a reservation', onMonday, { reservation: {} }, 3],
])('the start time of a task that %s', async (id, before, now, expected) => {
  await checkIn({});
  const clock = jest.spyOn(Date, 'now');
  const open = (time: number, ...quests: Quest[]) => {
    clock.mockReturnValue(time);
    return presence.updateUserBusy('7', quests);
  };
  const other = { ...quest, ...before, id: `next to ${id}` };
  await open(1, { ...quest, ...before, id }, other);
  await open(2, { ...quest, id: 'another task' });
  const again = { ...quest, ...now, id };
  await open(3, again);
  await open(4, again);
  clock.mockRestore();
  expect(await getTaskStart('7', again)).toBe(expected);
  expect(await getTaskStart('7', other)).toBe(1);
});

test('sends the app info once, and again when the backend copy changes', async () => {
  const put = jest.mocked(putRequest).mockResolvedValue(done);
  for (const known of [undefined, undefined, { version: '1' }, { version: '1' }]) {
    maybeUpdateUserAppInfo(known);
    await pause(0);
  }
  expect(put).toHaveBeenCalledTimes(2);
});
