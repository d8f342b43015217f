import { pause } from '@/lib/pause';
import { type Quest } from '@/model/Quest';
import { appState } from '@/platform/lifecycle/appState';
import { tracker } from '@/platform/tracking/tracker';
import { getResponse, postRequestApiClient, putRequest } from '@/services/api/clients';
import type * as GraphqlApi from '@/services/api/graphqlApi';
import { getQuestsByUser } from '@/services/api/graphqlApi';
import { maybeUpdateUserAppInfo } from '@/services/device/appInfo';
import { emitAppEvent } from '@/services/events';
import * as taskStack from '@/services/navigation/taskStack';
import { storage } from '@/services/storage/storage';
import { QuestsActions } from '@/store/quests';
import { store as appStore } from '@/store/store';
import { actions } from '@/store/storeIndex';
import { clearCheckin } from './checkin';
import { openOffer } from './openOffer';
import * as presence from './presence';
import { getTaskStart } from './taskStart';

jest.mock('@/services/api/graphqlApi', () => ({ getQuestsByUser: jest.fn() }));
jest.mock('@/services/api/clients', () => ({
  getResponse: jest.fn(),
  postRequestApiClient: jest.fn(),
  putRequest: jest.fn(),
}));

const done = { data: {}, error: null, traceId: '1' };
const post = jest.mocked(postRequestApiClient);
const quests = jest.mocked<(typeof GraphqlApi)['getQuestsByUser']>(getQuestsByUser);

const store = { id: 3, clusterId: 12 };
const quest = { id: 'Q', meta: { brand: { maxTimeToReturn: 30 } } } as Quest;

const storeFence = { identifier: 'CURRENT_STORE', latitude: 19, longitude: -99, radius: 500 };

const profile = jest.mocked(getResponse);

beforeEach(async () => {
  await clearCheckin();
  await tracker.addGeofence(storeFence);
  profile.mockReset().mockResolvedValue(done);
  post.mockReset().mockResolvedValue(done);
  quests.mockReset().mockResolvedValue({ ...done, data: [] });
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
  ['a reconnect during a visit reports it', undefined, true, ['busy']],
  ['a reconnect without one reports the worker as ready', undefined, false, ['ready']],
  ['a task that ends under another one leaves the worker busy', quest, true, ['busy']],
])('%s', async (_, ended, isOpen, expected) => {
  await checkIn({ store, userId: '7' });
  await storage.set('USER_IN_GEOFENCE', '1');
  stack.mockReturnValue(isOpen);
  await presence.updateUserStatus(ended);
  stack.mockReturnValue(false);
  expect(sent().map(([path]) => path)).toEqual(expected);
});

test.each([
  ['ready while the task list still has a cancelled order', 'Monday', 0, ['ready']],
  ['busy once that order is taken again', 'Tuesday', 0, []],
  ['busy once it is sent back after a rejection, and its correction begun', 'Monday', 1, ['busy']],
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
  if (countSoftReject) await presence.updateUserBusy('7', [short]);
  await presence.updateUserStatus(quest);
  expect(sent().map(([path]) => path)).toEqual(expected);
});

test.each([
  ['ready while the task list does not show the submission yet', 1, false, ['ready']],
  ['busy if it still does not after ten minutes', 10, false, []],
  ['busy with an order that may be submitted again', 1, true, []],
])('after a submission a worker is %s', async (_, minutesAgo, allowResubmission, expected) => {
  await checkIn({ store, userId: '7' });
  await storage.set('USER_IN_GEOFENCE', '1');
  const short = { id: 'S', status: 'IN_PROGRESS' } as Quest;
  const { SubmissionActions } = actions;
  appStore.dispatch(SubmissionActions.setInitQuest('S'));
  appStore.dispatch(
    SubmissionActions.setSubmissionTimestamp(Date.now() - minutesAgo * 60_000, 'S'),
  );
  appStore.dispatch({
    type: QuestsActions.actionTypes.GET_QUESTS_BY_USER,
    payload: [{ ...short, pickingAndDelivery: { allowResubmission } }],
  });
  quests.mockResolvedValue({ ...done, data: [short] });
  await presence.updateUserStatus(short);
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

describe('from minute to minute', () => {
  const front = jest.spyOn(appState, 'current');
  const lost = {
    data: null,
    error: { statusCode: 0, statusText: '', raw: { message: '', type: 'request' as const } },
    traceId: '1',
  };
  const refused = { ...lost, error: { ...lost.error, statusCode: 404 } };
  const inProgress = { ...done, data: [{ id: 'Q', status: 'IN_PROGRESS' } as Quest] };
  const states = () => sent().map(([path]) => path);
  let unsubscribe = () => {};

  beforeEach(async () => {
    // Storage resolves on `setImmediate`.
    jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
    front.mockReturnValue('active');
    unsubscribe = presence.watchTasks();
    await checkIn({ store, userId: '7' });
    await storage.set('USER_IN_GEOFENCE', '1');
  });
  afterEach(() => {
    unsubscribe();
    jest.clearAllTimers();
    jest.useRealTimers();
    stack.mockReturnValue(false);
  });

  /** For a report that does not wait. */
  const settle = async () => {
    for (let turn = 0; turn < 20; turn += 1) await new Promise(setImmediate);
  };
  async function pass(minutes: number) {
    for (let minute = 0; minute < minutes; minute += 1) {
      await jest.advanceTimersByTimeAsync(60_000);
      await settle();
    }
  }
  async function setOpen(isOpen: boolean) {
    stack.mockReturnValue(isOpen);
    emitAppEvent('navigated');
    await settle();
  }
  /** The answers to the reports so far, and to later ones. */
  const answer = (...results: (typeof lost | typeof done)[]) =>
    results.forEach((result) => post.mockResolvedValueOnce(result));

  test.each([
    ['is answered', [], 1],
    ['is lost twice', [lost, lost], 3],
    ['is refused', [refused], 1],
  ])('each report that %s is sent until it is answered', async (_, results, times) => {
    const repeated = (state: string) => Array<string>(times).fill(state);
    answer(...results);
    await setOpen(true);
    await pass(5);
    const busy = repeated('busy');
    expect(states()).toEqual(busy);

    answer(...results);
    await setOpen(false);
    await pass(5);
    const ready = repeated('ready');
    expect(states()).toEqual([...busy, ...ready]);

    await storage.set('USER_IN_GEOFENCE', '0');
    answer(...results);
    await presence.updateUserStatus(quest);
    await pass(5);
    expect(states()).toEqual([...busy, ...ready, ...repeated('back-to-store')]);
    expect(sent().at(-1)?.[1]).toMatchObject({ maxTimeToReturn: 30 });
    const asked = [quests.mock.calls.length, profile.mock.calls.length];
    await pass(60);
    expect([quests.mock.calls.length, profile.mock.calls.length]).toEqual(asked);
  });

  test('an order whose page was left keeps the worker busy until the platform ends it', async () => {
    quests.mockResolvedValue(inProgress);
    answer(lost);
    await presence.updateUserBusy('7', [quest]);
    await pass(5);
    expect(states()).toEqual(['busy', 'busy']);
    quests.mockResolvedValueOnce(lost as never).mockResolvedValue({ ...done, data: [] });
    await pass(2);
    expect(states()).toEqual(['busy', 'busy', 'ready']);
  });

  const sentBack = { id: 'R', status: 'IN_PROGRESS' } as Quest;
  const webForm = jest.spyOn(taskStack, 'webFormInView');

  test.each([
    ['in the app', () => presence.updateUserBusy('7', [sentBack])],
    ['in a web form', async () => void webForm.mockReturnValueOnce(sentBack)],
  ])('a task that was sent back keeps the worker busy once begun %s', async (_, begin) => {
    appStore.dispatch({
      type: QuestsActions.actionTypes.GET_QUESTS_BY_USER,
      payload: [{ ...sentBack, countSoftReject: 1 }],
    });
    quests.mockResolvedValue({ ...done, data: [sentBack] });
    const look = async () => {
      await setOpen(true);
      await setOpen(false);
    };
    await look();
    // Another task's web form.
    webForm.mockReturnValueOnce(quest);
    await look();
    // It was sent back after this.
    await presence.updateUserBusy('7', [sentBack]);
    await presence.updateUserStatus(sentBack);
    expect(states()).toEqual(['busy', 'ready', 'busy', 'ready', 'busy', 'ready']);

    post.mockClear();
    await begin();
    await look();
    await pass(5);
    expect(states()).not.toContain('ready');
    // The app does not learn when a web form is submitted.
    quests.mockResolvedValue({ ...done, data: [] });
    await pass(1);
    quests.mockResolvedValue({ ...done, data: [sentBack] });
    await look();
    expect(states().slice(-3)).toEqual(['ready', 'busy', 'ready']);
  });

  test('a lost "ready" is repeated once no order is in progress any more', async () => {
    await setOpen(true);
    answer(lost);
    await setOpen(false);
    quests.mockResolvedValue(inProgress);
    await pass(5);
    expect(states()).toEqual(['busy', 'ready']);
    quests.mockResolvedValue({ ...done, data: [] });
    await pass(5);
    expect(states()).toEqual(['busy', 'ready', 'ready']);
  });

  test('a sync leaves an offer alone, and the check-in of another phone', async () => {
    await setOpen(true);
    openOffer.set({ isOpen: true });
    await setOpen(false);
    expect(states()).toEqual(['busy']);
    openOffer.set({ isOpen: false });
    await pass(1);
    expect(states()).toEqual(['busy', 'ready']);
    profile.mockResolvedValue({ ...lost, error: { ...lost.error, statusCode: 409 } });
    await setOpen(true);
    await pass(10);
    expect(states()).toEqual(['busy', 'ready']);
    // Not once a minute.
    expect(profile.mock.calls.length).toBeLessThan(10);
  });

  test.each<[string, () => Promise<unknown>, string[]]>([
    ['opens the next task', async () => stack.mockReturnValue(true), []],
    ['checks out', clearCheckin, []],
  ])('nobody is reported as ready who meanwhile %s', async (_, change, expected) => {
    await presence.updateUserBusy('7', [quest]);
    post.mockClear();
    quests.mockImplementationOnce(async () => {
      await change();
      return { ...done, data: [] };
    });
    await presence.updateUserStatus(quest);
    await pass(5);
    expect(states()).toEqual(expected);
  });

  test('a task that starts is reported without waiting for slow lookups', async () => {
    quests.mockReturnValueOnce(new Promise(() => {}));
    const ready = presence.updateUserStatus(quest);
    await settle();
    // Its page opens first, which queues a sync.
    profile.mockReturnValue(new Promise(() => {}));
    stack.mockReturnValue(true);
    void presence.syncPresence();
    void presence.updateUserBusy('7', [quest]);
    await ready;
    await settle();
    expect(states()).toEqual(['busy']);
  });

  test('a new check-in does not inherit a report that was under way', async () => {
    let respond = (_: typeof done) => {};
    post.mockReturnValueOnce(new Promise((resolve) => (respond = resolve)));
    const busy = presence.updateUserBusy('7', [quest]);
    await settle();
    await clearCheckin();
    await checkIn({ store: { id: 4 }, userId: '7' });
    respond(done);
    await busy;
    await pass(5);
    expect(sent()).toEqual([
      ['busy', { storeId: 3, userId: '7' }],
      ['ready', { storeId: 4, userId: '7' }],
    ]);
  });

  test('in the background, only a lost report is repeated, once a minute', async () => {
    const move = async (seconds: number) => {
      jest.setSystemTime(Date.now() + seconds * 1000);
      await presence.repeatLostReport();
      return states().length;
    };
    answer(done, lost, lost);
    await presence.updateUserBusy('7', [quest]);
    front.mockReturnValue('background');
    expect(await move(90)).toBe(1);
    await presence.updateUserStatus(quest);
    expect([await move(1), await move(50), await move(10), await move(90)]).toEqual([3, 3, 4, 4]);
    expect(states()).toEqual(['busy', 'ready', 'ready', 'ready']);
  });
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
