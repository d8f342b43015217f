/*
 * Exercises the quests screen as a worker would, by pressing texts and reading what appears,
 * against a simulated backend. A test first shapes the backend's world, the stored records and the
 * session, then opens the list, and then causes reloads, outages or navigation. Check-ins are set
 * up in both the backend and storage, before the screen opens. Timed tests move a fake clock by
 * minutes instead of waiting.
 */
import { CommonActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { tourState } from '@/app-components/tour/tour';
import { setLocale } from '@/locales';
import { type RouteName } from '@/model/routes';
import { RefreshControl } from '@/platform/display/refreshControl';
import { links } from '@/platform/lifecycle/links';
import * as lifecycle from '@/platform/lifecycle/restart';
import { location } from '@/platform/location/location';
import { type Fix } from '@/platform/location/location.types';
import { completeTraining } from '@/services/account/training';
import * as api from '@/services/api/graphqlApi';
import * as releases from '@/services/batch/releaseOrder';
import * as presence from '@/services/checkin/presence';
import { k } from '@/services/config';
import { emitAppEvent } from '@/services/events';
import { goBack, navigation } from '@/services/navigation/navigation';
import { type Session } from '@/services/session';
import { storage } from '@/services/storage/storage';
import { actions, store as appStore } from '@/store';
import { alerts, backend, logInAs, pressAlertButton, renderScreen } from '@/testing';
import { fakeMinutes } from '@/testing/fakeMinutes';
import { type RenderScreenOptions } from '@/testing/renderScreen';
import { testids } from '@/theme/testids';
import { QuestsScreen } from './QuestsScreen';

jest.mock('@/platform/lifecycle/backButton', () => ({ onBackPress: () => () => {} }));

/**
 * The same id is used for the route, the reservations and the check-ins. Where they differ, as
 * with '1002', the task belongs to somebody else.
 */
const userId = '1001';

// The tests find elements by their English texts.
beforeAll(() => setLocale('en'));

/** Opens the list of the store that has this task. */
function openList(
  session: Partial<Session> = {},
  taskId = '1-audit',
  options: RenderScreenOptions = {},
) {
  // The route parameters are taken from the task itself, so a change to its store has to be made
  // before the list is opened.
  const { store, brand } = backend.world.tasks.getOrThrow(taskId);
  if (!store) throw new Error(`${taskId} has no store`);
  const params = { store, brand, userId, userTypeId: session.userTypeId ?? 1 };
  // The defaults turn reservations off and leave the worker type without settings. The session is
  // spread last, so a test can override either.
  return renderScreen(QuestsScreen, 'QuestsScreen', params, {
    ...options,
    session: { isReservationsActive: false, userTypeData: {}, ...session },
  });
}

/**
 * For texts that occur several times, such as one button per task. The query throws if there is no
 * match, so a missing button fails the test instead of being skipped.
 */
function pressFirst(text: string) {
  const [element] = screen.getAllByText(text);
  if (element) fireEvent.press(element);
}

// Nothing is pressed between the two states: the change of the session alone has to start the
// load.
test('a list opened offline loads on reconnect', async () => {
  const { setSession } = await openList({ hasInternet: false });
  await screen.findByText('You are offline');
  await setSession({ hasInternet: true });
  await screen.findAllByText('Reserve');
});

test.each<[string, RouteName | undefined, string]>([
  ['the page under it', 'BookReservationsScreen', 'BookReservationsScreen'],
  ['the map, if there is none', undefined, 'StoresScreen'],
])('the arrow leads from the list to %s', async (_, from, expected) => {
  // The whole stack is compared, so the list must be gone and no second copy of the target page
  // may lie under it.
  const { stack } = await openList({}, '1-audit', { from });
  fireEvent.press(screen.getByTestId(testids.common.backButton));
  await waitFor(() => expect(stack()).toEqual([expected]));
});

test('a checked-in worker is connected although the list has not been open yet', async () => {
  const { store } = backend.world.tasks.getOrThrow('1-audit');
  backend.world.controlTower.checkIn(userId, { storeId: 1 });
  await storage.set('CHECKIN_RECORD', JSON.stringify({ store, userId }));
  // A mock in the session stands for the real channel, so the test can count how often it is
  // joined.
  const joinWebSocketChannel = jest
    .fn<Promise<undefined>, unknown[]>()
    .mockResolvedValue(undefined);
  const { navigate, setSession } = await openList({ hasInternet: false, joinWebSocketChannel });
  // The worker leaves before the network returns. The join therefore has to happen while the list
  // lies under another page.
  await navigate('BalanceScreen');
  await setSession({ hasInternet: true });
  await waitFor(() => expect(joinWebSocketChannel).toHaveBeenCalledTimes(1));
});

test('the check-in ribbon stays while the tasks reload', async () => {
  const { meta } = backend.world.tasks.getOrThrow('1-audit');
  // The rest of the meta is kept, because only the check-in requirement should differ.
  const metaWithCheckin = { ...meta, task: { requireCheckin: true } };
  Object.assign(backend.world.tasks.getOrThrow('1-audit'), { meta: metaWithCheckin });
  await openList();
  await screen.findByText(/Check in to start/);

  // This promise never settles, so the reload is still pending when the ribbon is looked up. The
  // mock is set after the first load, which has to succeed for the ribbon to appear at all.
  const load = jest.spyOn(api, 'getEligibleQuestsByStore').mockReturnValue(new Promise(() => {}));
  await act(async () => emitAppEvent(k.device.APP_DEEP_LINK_OH_ENABLED, true));
  await waitFor(() => expect(load).toHaveBeenCalled());
  expect(screen.queryByText(/Check in to start/)).toBeTruthy();

  load.mockRestore();
});

test('tasks for workers with a shift can be taken as soon as one is booked', async () => {
  const { tasks } = backend.world;
  const { store, meta } = tasks.getOrThrow('1-audit');
  // Moving the shift to the audit's store puts a bookable shift and a task that needs one into the
  // same list.
  Object.assign(tasks.getOrThrow('2-shift-1-13'), { store, meta });
  await openList({ isReservationsActive: true });
  await screen.findByText(/Reserve to be able to take the order/);

  pressFirst('Bookings');
  fireEvent.press(await screen.findByText('Reserve'));
  await screen.findByText('Cancel Booking');
  // Going back to the first tab has to show the plain button without a reload by hand.
  pressFirst('Promotors');
  await screen.findByText('Reserve');
});

test('the banner for booking shifts is back after a failed check-in', async () => {
  const userTypeData = { meta: { supportOrdersHandler: true } };
  await openList({ isReservationsActive: true, userTypeData }, '2-audit');
  await screen.findByText('Book your shifts');
  await screen.findAllByText('Checkin');
  const coords = { latitude: 20, longitude: -100 } as Fix['coords'];
  // The fix is marked as simulated, which makes the check-in fail and opens a dialog. It is
  // returned once, so only this attempt gets it.
  const simulated = { coords, timestamp: Date.now(), mock: true };
  jest.spyOn(location, 'getFix').mockResolvedValueOnce(simulated);
  pressFirst('Checkin');
  const close = await screen.findByText(/^understood$/i);
  // The banner has to be hidden while the dialog is open; otherwise its later presence would not
  // show that it came back.
  expect(screen.queryByText('Book your shifts')).toBeNull();
  fireEvent.press(close);
  await screen.findByText('Book your shifts');
});

test("a trainee's list leads on once a training report that had failed is repeated", async () => {
  const { userId: traineeId = '' } = await logInAs('+525510000006');
  // The outage covers a single PUT, so the report made by completeTraining fails and the repeated
  // one gets through.
  backend.world.outages.push({ path: 'settings', method: 'PUT', answer: 500, times: 1 });
  await completeTraining(String(traineeId), { id: '1-training', store: { id: 1 } });
  // The session still says that the training is under way. Leading on must therefore come from the
  // repeated report.
  const settings = { trainingStatus: 'IN_STORE', trainingStoreId: 1 };
  const { currentRoute } = await openList({ userTypeId: 163, userId: String(traineeId), settings });
  await waitFor(() =>
    expect(currentRoute()).toMatchObject({
      name: 'SignupTrainingStepScreen',
      params: { finishedTraining: true },
    }),
  );
});

test("a trainee who has been checked out stays in the training's list", async () => {
  const { store, brand } = backend.world.tasks.getOrThrow('1-audit');
  // The last check-in and the warning flag together bring up the question that is answered below.
  await storage.set('LAST_CHECKIN_RECORD', JSON.stringify({ store, date: new Date() }));
  await storage.set(k.storageKeys.SHOW_CHECKOUT_WARNING, '1');
  // The screen is rendered directly here because openList has no way to pass isDummyTaskType.
  const params = { store: store!, brand, userId, userTypeId: 163, isDummyTaskType: true };
  const { currentRoute } = await renderScreen(QuestsScreen, 'QuestsScreen', params, {
    session: { userTypeId: 163 },
    from: 'StoresScreen',
  });
  fireEvent.press(await screen.findByText('I want to rest for now'));
  // Resting closes the question and must not leave the list, although there is a page under it to
  // return to.
  expect(screen.queryByText('I want to rest for now')).toBeNull();
  expect(currentRoute()?.name).toBe('QuestsScreen');
  // On an iPhone, a swipe would close it.
  expect(screen.UNSAFE_getAllByProps({ gestureEnabled: false })).not.toEqual([]);
});

test('a dialog of the list keeps its answer while another screen is open', async () => {
  // The type and the reservation make the task one whose cancellation asks for a reason in a
  // dialog with radio buttons.
  Object.assign(backend.world.tasks.getOrThrow('1-audit'), { type: 'SHOPPER' });
  backend.world.tasks.reserve('1-audit', userId);
  const { navigate } = await openList();
  fireEvent.press(await screen.findByText(/^cancel/i));
  fireEvent.press((await screen.findAllByRole('radio'))[0]!);
  await navigate('Balance');
  await act(async () => goBack(navigation));
  // Both lookups throw when nothing matches, so they work as assertions: the dialog is still open
  // and its choice is still selected.
  screen.getByText('Cancel task');
  screen.getByRole('radio', { checked: true });
});

test('the notice about waybills counts only lists that need one, and holds tours back', async () => {
  const task = backend.world.tasks.getOrThrow('1-audit');
  // The next showing is the last one.
  const key = `${k.storageKeys.CARTAPORTE_MODAL}-${task.brand?.id}`;
  await storage.set(key, JSON.stringify({ currentOpenCount: 1 }));
  const load = jest.spyOn(api, 'getEligibleQuestsByStore');
  const { navigate } = await openList();
  await screen.findAllByText('Reserve');
  // Leaves the list and returns to it, then waits for the load this causes. The mock is cleared
  // after leaving, so results[0] belongs to this visit, and awaiting it lets the response take
  // effect before the next step.
  const visitAgain = async () => {
    await navigate('BalanceScreen');
    load.mockClear();
    await act(async () => goBack(navigation));
    await waitFor(() => expect(load).toHaveBeenCalled());
    await act(async () => void (await load.mock.results[0]?.value));
  };
  // This visit has no task that needs a waybill. If it were counted, the last showing would be
  // used up and the notice would be missing after the next visit.
  await visitAgain();
  Object.assign(task, { cartaPorte: true });
  await visitAgain();
  await screen.findByText(/^carta porte required$/i);
  expect(tourState.get().isHeld).toBe(true);
  // The modal is still mounted under the other page, so the hold has to end with the focus and not
  // with the dismissal.
  await navigate('BalanceScreen');
  expect(tourState.get().isHeld).toBe(false);
  load.mockRestore();
});

test('the list opens its own shifts although another store’s are open underneath', async () => {
  const { store } = backend.world.tasks.getOrThrow('2-audit');
  // The check-in is at store 2, the store of the list, while the page underneath is about to be
  // given store 9.
  backend.world.controlTower.checkIn(userId, { storeId: 2 });
  await storage.set('CHECKIN_RECORD', JSON.stringify({ store, userId }));
  const { currentRoute } = await openList({ isReservationsActive: true }, '2-audit', {
    from: 'BookReservationsScreen',
  });
  // The bottom route's key is needed as the source of the action. Without it, the parameters would
  // go to the focused list.
  const underneath = navigation?.getRootState?.()?.routes[0] as { key: string } | undefined;
  const selectedStore = { store: { id: 9 } };
  await act(async () =>
    navigation?.dispatch({
      ...CommonActions.setParams({ selectedStore }),
      source: underneath?.key,
    }),
  );
  fireEvent.press(await screen.findByText('See shifts'));
  await waitFor(() => expect(currentRoute()?.name).toBe('BookReservationsScreen'));
  // An exact match: neither store 9 nor any other leftover parameter of the page underneath may
  // appear.
  expect(currentRoute()?.params).toEqual({ storeId: 2 });
});

test('a double press sends one reservation', async () => {
  await openList();
  await screen.findAllByText('Reserve');
  // Emptied after the first load, so the count below covers only what the presses send.
  backend.world.asked.length = 0;
  // Both presses happen before any response can arrive, which is the moment when a second request
  // could slip out.
  pressFirst('Reserve');
  pressFirst('Reserve');
  await screen.findByText(/Reserved for you until/);
  const sent = backend.world.asked.filter(({ path }) => path.endsWith('1-audit'));
  expect(sent).toHaveLength(1);
});

test('ignores a stale response, and keeps the list when a reload fails', async () => {
  await openList();
  await screen.findAllByText('Reserve');

  const load = jest.spyOn(api, 'getEligibleQuestsByStore');
  // The spy is never cleared in this test, so the argument is the total number of calls so far and
  // not the number per reload.
  const reload = async (times: number) => {
    await act(async () => emitAppEvent(k.device.APP_DEEP_LINK_OH_ENABLED, true));
    await waitFor(() => expect(load).toHaveBeenCalledTimes(times));
  };
  // The promise executor runs at once and replaces this placeholder, so the function is ready
  // before the first reload starts.
  let resolveStale = (_: Awaited<ReturnType<typeof api.getEligibleQuestsByStore>>) => {};
  load.mockReturnValueOnce(new Promise((resolve) => (resolveStale = resolve)));
  await reload(1);
  await reload(2);
  // The older request answers last and with no tasks. Had it been accepted, the list would now be
  // empty.
  await act(async () => resolveStale({ data: [], error: null, traceId: '' }));
  expect(screen.queryAllByText('Reserve')).not.toEqual([]);

  // Without a times limit the outage lasts, so the reload cannot recover by itself before the
  // alert is checked.
  backend.world.outages.push({ path: '/quests/graphql', answer: 500 });
  await reload(3);
  await waitFor(() => expect(alerts).toHaveBeenCalled());
  expect(screen.queryAllByText('Reserve')).not.toEqual([]);
  load.mockRestore();
});

// The stored value is the time until which the override holds. One hour ahead it is active and the
// worker is asked to check in; one millisecond ago it has lapsed and the location is needed.
test.each([
  ['is active', 3_600_000, 'One step more...'],
  ['has expired', -1, 'We could not find your location'],
])('the distance check override %s', async (_, milliseconds, expected) => {
  const task = backend.world.tasks.getOrThrow('1-audit');
  const { meta } = task;
  Object.assign(task, { meta: { ...meta, task: { requireCheckin: true } } });
  await openList();
  await screen.findByText(/Check in to start/);
  // A link sets it while the list is open.
  await storage.set('CHECKIN_FALLBACK', String(Date.now() + milliseconds));
  // The list is already open, so the event is what makes it read the new value.
  await act(async () => emitAppEvent('storeRightsGranted'));
  // Storage is read asynchronously, so the press is repeated until the last alert is the expected
  // one. A press that comes too early only adds an alert.
  await waitFor(() => {
    pressFirst('Reserve');
    // No position is available in tests.
    expect(alerts.mock.lastCall?.[0]).toBe(expected);
  });
});

test('a worker who is told to check in gets the switch for it', async () => {
  const { tasks } = backend.world;
  const { meta } = tasks.getOrThrow('1-audit');
  // The check-in is demanded at the moment of reserving, so the list first opens without a switch.
  const task = { requireCheckin: true, requireCheckinTo: 'RESERVE' };
  Object.assign(tasks.getOrThrow('1-audit'), { meta: { ...meta, task } });
  // Without it, the store's settings are read from the worker's type.
  const { getEligibleQuestsByStore } = api;
  // The real function was taken from the module before the spy replaced it. Calling it through the
  // module here would call this mock again without end.
  const load = jest.spyOn(api, 'getEligibleQuestsByStore').mockImplementation(async (query) => {
    const result = await getEligibleQuestsByStore(query);
    // The worker types are removed from the other tasks only; the audit keeps its own.
    result.data?.forEach((quest) => quest.id !== '1-audit' && delete quest.userTypes);
    return result;
  });
  await openList({ ignoreLocation: true });
  await screen.findAllByText('Reserve');
  expect(screen.queryByText('Connect')).toBeNull();
  pressFirst('Reserve');
  // The refusal has to come first, since it is what brings up the switch.
  await waitFor(() => expect(alerts.mock.lastCall?.[0]).toBe('One step more...'));
  screen.getByText('Connect');
  load.mockRestore();
});

test('a worker whose type has changed gets the tasks of the new one', async () => {
  // The trainee's list shows the check-in first. After the type changes, the tabs of the new type
  // must appear without opening the list again.
  const { setSession } = await openList({ userTypeId: 163 });
  await screen.findAllByText('Checkin');
  await setSession({ userTypeId: 1 });
  await screen.findAllByText('Promotors');
});

test('a worker checked in during a booked shift can take shift-only tasks', async () => {
  const { tasks, controlTower } = backend.world;
  const { store } = tasks.getOrThrow('1-audit');
  // The Swedish locale prints local time as "2024-05-01 14:30:00", which is 19 characters long and
  // sorts like a timestamp. With offsets of -1 and 1, a test run at 14:30 gets a shift from 13:30
  // to 15:30, so the present lies inside it.
  const inHours = (hours: number) =>
    new Date(Date.now() + hours * 3_600_000).toLocaleString('sv').slice(0, 19);
  const reservationInfo = { slotStartTime: inHours(-1), slotEndTime: inHours(1) };
  const shift = tasks.getOrThrow('2-shift-1-17');
  Object.assign(shift, { store, reservationInfo, status: 'RESERVED', reservation: { userId } });
  controlTower.checkIn(userId, { storeId: 1 });
  await storage.set('CHECKIN_RECORD', JSON.stringify({ store, userId }));
  await openList({ isReservationsActive: true });
  await screen.findAllByText('Reserve');
  expect(screen.queryByText(/Reserve to be able/)).toBeNull();
});

describe('back in the app', () => {
  // Opens the list with a check-in that both the backend and storage know, and with a search typed
  // in. The clock is faked before the screen is rendered, so that the timers it starts obey the
  // test. Alerts and requests are cleared last, which leaves only what happens after the opening
  // to be counted.
  async function openCheckedIn(options?: RenderScreenOptions) {
    const { store } = backend.world.tasks.getOrThrow('1-audit');
    backend.world.controlTower.checkIn(userId, { storeId: 1 });
    await storage.set('CHECKIN_RECORD', JSON.stringify({ store, userId }));
    const time = fakeMinutes();
    const list = await openList({}, '1-audit', options);
    fireEvent.changeText(await screen.findByPlaceholderText('Search by Order ID'), 'audit');
    await screen.findByText('Reserve');
    // There is no socket in tests.
    alerts.mockClear();
    backend.world.asked.length = 0;
    return { ...list, ...time };
  }

  // Each refresh asks for the check-in, so these requests serve as the count of refreshes.
  const loads = () => backend.world.asked.filter(({ path }) => path.includes('checkin-info'));

  test('the worker sees what has changed, and keeps the search', async () => {
    const { pass, leaveAppFor, setSession } = await openCheckedIn();
    // Somebody else takes the task while the app is away, which gives the refresh something
    // visible to find.
    backend.world.tasks.reserve('1-audit', '1002');
    // An absence just short of a minute must not cause a refresh, while the five minutes below
    // must.
    await leaveAppFor(0.9);
    expect(loads()).toEqual([]);

    backend.world.outages.push({ path: '/quests/graphql', answer: 503 });
    const release = jest.spyOn(releases, 'releaseCancelled');
    // The first release reports that something was released. Later calls reach the real function
    // again.
    release.mockImplementationOnce(async (_, onReleased) => onReleased?.());
    await leaveAppFor(5);
    // The second one follows a failure.
    await waitFor(async () => {
      await pass(1);
      expect(loads().length).toBeGreaterThanOrEqual(2);
    });
    // The failed refreshes must leave the old list on the screen, even though it is out of date.
    screen.getByText('Reserve');
    backend.world.outages.length = 0;
    await waitFor(async () => {
      await pass(1);
      screen.getByText('Task reserved by another user');
    });
    await waitFor(() => expect(release).toHaveBeenCalledTimes(2));
    release.mockRestore();
    screen.getByDisplayValue('audit');
    // Nobody asked for these refreshes, so their failures stay silent.
    expect(alerts).not.toHaveBeenCalled();
    // After a success the retries have to stop: another minute adds no request.
    const { length } = loads();
    await pass(1);
    expect(loads()).toHaveLength(length);

    // The same goes for a weak network that has just come back.
    const load = jest.spyOn(api, 'getEligibleQuestsByStore');
    // The task is freed again, so that the return of the button proves that a retry got through.
    backend.world.tasks.release('1-audit', '1002');
    backend.world.outages.push({ path: '/quests/graphql', answer: 503 });
    await setSession({ hasInternet: false });
    await setSession({ hasInternet: true });
    // The outage may end only after the first request has met it; otherwise there would be no
    // failure to recover from.
    await waitFor(() => expect(load).toHaveBeenCalled());
    backend.world.outages.length = 0;
    await waitFor(async () => {
      await pass(1);
      screen.getByText('Reserve');
    });
    load.mockRestore();
    screen.getByDisplayValue('audit');
    expect(alerts).not.toHaveBeenCalled();
  });

  test('nothing loads under another page, and an ended check-in restarts the app', async () => {
    // The restart is replaced by an empty function, so the screen lives on and the calls can be
    // counted.
    const restart = jest.spyOn(lifecycle, 'restartApp').mockImplementation(() => {});
    const { navigate, leaveAppFor } = await openCheckedIn();
    // The check-in ends on the server only. The app can find this out only by asking, which it
    // must not do while another page is on top.
    backend.world.controlTower.checkins.delete(userId);
    await navigate('BalanceScreen');
    await leaveAppFor(5);
    expect(loads()).toEqual([]);
    await act(async () => goBack(navigation));
    await waitFor(() => expect(restart).toHaveBeenCalledTimes(1));
    restart.mockRestore();
  });

  test('a list shows that the check-in has ended although a payment holds the restart up', async () => {
    const restart = jest.spyOn(lifecycle, 'restartApp').mockImplementation(() => {});
    // The withdrawal page lies under the list, so it is part of the stack although the worker is
    // looking at the list.
    const { leaveAppFor } = await openCheckedIn({ from: 'WithdrawAmountScreen' });
    screen.getByText("You're at");
    backend.world.controlTower.checkins.delete(userId);
    await leaveAppFor(5);
    // The list has to show the end at once, although the restart is still being held back.
    await waitFor(() => expect(!!screen.queryByText("You're at")).toBe(false));
    expect(restart).not.toHaveBeenCalled();
    // Replacing the stack removes the withdrawal page, and with it the reason to wait.
    const closeAll = CommonActions.reset({ routes: [{ name: 'StoresScreen' }] });
    await act(async () => navigation?.dispatch(closeAll));
    await waitFor(() => expect(restart).toHaveBeenCalledTimes(1));
    restart.mockRestore();
  });

  test('an ended check-in does not interrupt what the worker has opened meanwhile', async () => {
    const restart = jest.spyOn(lifecycle, 'restartApp').mockImplementation(() => {});
    const { navigate, leaveAppFor } = await openCheckedIn();
    backend.world.controlTower.checkins.delete(userId);
    let open = () => {};
    // Taken before the spy is installed, so that the mock can pass the request on to the real
    // function.
    const { requestCheckinInfo } = presence;
    const request = jest
      .spyOn(presence, 'requestCheckinInfo')
      .mockImplementation(async (...args) => {
        // The request hangs until open is called, which leaves time to navigate while it is under
        // way.
        await new Promise<void>((resolve) => (open = resolve));
        return requestCheckinInfo(...args);
      });
    await leaveAppFor(5);
    // The order matters: the app returns and asks, the worker opens the withdrawal, and only then
    // does the answer arrive.
    await navigate('WithdrawAmountScreen', {} as never);
    open();
    // Later requests go to the real function directly, while the held one still finishes through
    // the mock.
    request.mockRestore();
    // The record's removal shows that the answer has been handled. Checking the restart before
    // that would prove nothing.
    await waitFor(async () => expect(await storage.get('CHECKIN_RECORD')).toBeUndefined());
    expect(restart).not.toHaveBeenCalled();
    await act(async () => goBack(navigation));
    await waitFor(() => expect(restart).toHaveBeenCalledTimes(1));
    restart.mockRestore();
  });
});

test('a worker who checks in before the shift gets its tasks once it has begun', async () => {
  const { tasks, controlTower } = backend.world;
  const { store } = tasks.getOrThrow('1-audit');
  const { pass } = fakeMinutes();
  // Late in the evening, the shift would begin tomorrow.
  jest.mocked(Date.now).mockReturnValue(new Date().setHours(12));
  const inMinutes = (minutes: number) =>
    new Date(Date.now() + minutes * 60_000).toLocaleString('sv').slice(0, 19);
  // The shift runs from minute 10 to minute 60, and the clock stands at noon, minute 0. The
  // check-in therefore comes before it begins.
  const reservationInfo = { slotStartTime: inMinutes(10), slotEndTime: inMinutes(60) };
  const shift = tasks.getOrThrow('2-shift-1-17');
  Object.assign(shift, { store, reservationInfo, status: 'RESERVED', reservation: { userId } });
  controlTower.checkIn(userId, { storeId: 1 });
  await storage.set('CHECKIN_RECORD', JSON.stringify({ store, userId }));
  const own = jest.spyOn(api, 'getReservationsByUser');
  await openList({ isReservationsActive: true });
  await screen.findAllByText(/Reserve to be able/);
  await waitFor(() => expect(own).toHaveBeenCalledTimes(1));
  // Awaiting the first answer ensures that the shifts are known before the missing notice is
  // checked.
  await act(async () => void (await own.mock.results[0]?.value));
  expect(screen.queryByText('You don´t have reservations')).toBeNull();
  // There is no socket in tests.
  alerts.mockClear();

  // At minute 5 the shift has not begun, so no new request is expected.
  await pass(5);
  expect(own).toHaveBeenCalledTimes(1);
  // Minute 11 is past the start, so the tasks are asked for again, and this one request fails.
  backend.world.outages.push({ path: 'api/reservations/users', answer: 500, times: 1 });
  await pass(6);
  // A limited outage leaves the list once it is used up, so an empty list proves that the failure
  // has happened.
  await waitFor(() => expect(backend.world.outages).toEqual([]));
  // At minute 12 a retry has to succeed and remove the shift requirement, without any alert.
  await pass(1);
  await waitFor(() => expect(!!screen.queryByText(/Reserve to be able/)).toBe(false));
  expect(alerts).not.toHaveBeenCalled();

  // The shift is over, and there is no other.
  await pass(60);
  // The refresh handler is called directly. This time the worker asked for it, so having no shifts
  // is reported, unlike after the automatic requests.
  const [refreshControl] = screen.UNSAFE_getAllByType(RefreshControl);
  await act(async () => refreshControl?.props.onRefresh());
  await screen.findByText('You don´t have reservations');
  own.mockRestore();
});

// The check-in is at store 2 and the reserved task at store 1. In the first row the record lists
// both stores; in the second it lists only store 2, and the shared cluster 12 is what connects
// them.
test.each([
  ['several stores', {}, [1, 2]],
  ["a store's cluster", { clusterId: 12 }, [2]],
])('a check-in that serves %s shows the tasks of each store', async (_, cluster, storeIds) => {
  const { tasks, controlTower } = backend.world;
  const { store } = tasks.getOrThrow('2-audit');
  const held = tasks.getOrThrow('1-audit');
  // The cluster is given to the task's store as well as to the record's. In the first row it is
  // empty and changes nothing.
  Object.assign(held, { store: { ...held.store, ...cluster } });
  tasks.reserve('1-audit', userId);
  controlTower.checkIn(userId, { storeId: 2 });
  const record = { store: { ...store, ...cluster }, storeIds, ordersHandler: true, userId };
  await storage.set('CHECKIN_RECORD', JSON.stringify(record));
  const userTypeData = { meta: { supportOrdersHandler: true } };
  await openList({ userTypeData }, '2-audit');
  await screen.findByText(/Reserved for you until/);
});

test('sanitises a phone number before dialling it', async () => {
  // The spy keeps the link from being opened and records its address.
  const call = jest.spyOn(links, 'open').mockResolvedValue();
  const { tasks, workers } = backend.world;
  const diego = workers.get('1002')?.profile;
  // The spaces, brackets, star and hash all have to go, while the leading plus stays, so this
  // becomes +52551021.
  Object.assign(diego ?? {}, { phone: '+52 (55) 10*21#' });
  const task = tasks.getOrThrow('1-audit');
  // A delivery reserved by worker 1002 gives the list somebody to call.
  Object.assign(task, { type: 'DELIVERY_TEMPORAL', reservation: { userId: '1002' } });
  await openList();
  await screen.findAllByText('Delivery');
  pressFirst('Delivery');
  fireEvent.press(await screen.findByRole('button', { name: /call/i }));
  expect(call).toHaveBeenCalledWith('tel:+52551021');
});

test.each([
  ['without a check-in', false],
  ['while checked in', true],
])('a supervisor can assign the orders of an orders-handler store %s', async (_, isCheckedIn) => {
  const { tasks, controlTower } = backend.world;
  const order = tasks.getOrThrow('2-order-501');
  // The order has to be open to others than invited workers before it can appear in the list.
  order.byInvitation = false;
  // The stored ids are the stores that the worker supervises, here store 2.
  await storage.set('SUPERVISE_STORE', '[2]');
  if (isCheckedIn) {
    controlTower.checkIn(userId, { storeId: 2 });
    await storage.set('CHECKIN_RECORD', JSON.stringify({ store: order.store, userId }));
  }
  const userTypeData = { meta: { supportOrdersHandler: true } };
  await openList({ userTypeData }, '2-audit');
  // The label shows which of the two layouts is on the screen, so each row is known to test its
  // own case.
  await screen.findByText(isCheckedIn ? 'Connected' : 'Connect');
  await screen.findAllByText('Picking + Delivery');
  pressFirst('Picking + Delivery');
  fireEvent.press(await screen.findByText('Assign task'));
  const number = await screen.findByPlaceholderText('+525512345678');
  fireEvent.changeText(number, ' +52 55-1000 0002 ');
  // The same text is on the task's button and in the dialog. The dialog's confirming button comes
  // last.
  fireEvent.press(screen.getAllByText('Assign task').at(-1)!);
  // The spaces and the hyphen typed above are removed on the way, and the resulting number is the
  // one of worker 1002.
  await waitFor(() => expect(order.reservation).toMatchObject({ userId: '1002' }));
});

test('a weak network that returns leaves the way to the check-in on the screen', async () => {
  const userTypeData = { meta: { supportOrdersHandler: true } };
  const { setSession } = await openList({ userTypeData }, '2-audit');
  await screen.findAllByText('Checkin');
  // The spy and the outage are set after the first load, so the check-in is already visible when
  // the settings fail.
  const load = jest.spyOn(api, 'getMetaByStore');
  backend.world.outages.push({ path: '/quests/graphql', answer: 503 });
  await setSession({ hasInternet: false });
  await setSession({ hasInternet: true });
  await waitFor(() => expect(load).toHaveBeenCalled());
  // The answer has to arrive before the final check, or the old screen would pass only because
  // nothing had happened yet.
  await act(async () => void (await load.mock.results[0]?.value));
  expect(screen.queryAllByText('Checkin')).not.toEqual([]);
  load.mockRestore();
});

test('an empty list without the settings of its store leads to the check-in after a retry', async () => {
  const error = { message: 'Lost', type: 'general' } as const;
  // The API reports failures in its result instead of throwing, so a resolved value is what
  // simulates the loss.
  const lost = { data: null, error, traceId: '' };
  // Only the first request for settings is lost here. The tasks arrive but are empty, so the error
  // shown must come from the settings.
  const loadSettings = jest.spyOn(api, 'getMetaByStore').mockResolvedValueOnce(lost);
  const loadTasks = jest.spyOn(api, 'getEligibleQuestsByStore');
  loadTasks.mockResolvedValue({ data: [], error: null, traceId: '' });
  await openList({ userTypeData: { meta: { supportOrdersHandler: true } } }, '2-audit');
  await screen.findByText(/Something went wrong/);

  let lose = () => {};
  // The second loss is held back so that the loading state can be seen before it ends.
  loadSettings.mockReturnValueOnce(new Promise((resolve) => (lose = () => resolve(lost))));
  fireEvent.press(screen.getByTestId(testids.common.refreshButton));
  await waitFor(() => expect(loadSettings).toHaveBeenCalledTimes(2));
  screen.getByLabelText('Loading');
  await act(async () => lose());
  await waitFor(() => expect(screen.queryByLabelText('Loading')).toBeNull());
  screen.getByText(/Something went wrong/);

  // Both prepared losses are used up, so this third request reaches the backend and the check-in
  // appears.
  fireEvent.press(screen.getByText(/^retry$/i));
  await screen.findAllByText('Checkin');
  [loadSettings, loadTasks].forEach((load) => load.mockRestore());
});

test('a worker becomes a supervisor while the list is open, or under another page', async () => {
  backend.world.tasks.getOrThrow('2-order-501').byInvitation = false;
  const userTypeData = { meta: { supportOrdersHandler: true } };
  const { navigate } = await openList({ userTypeData }, '2-audit');
  await screen.findAllByText('Checkin');
  // Storage alone does not announce a change, so the event follows it while the list is open.
  await storage.set('SUPERVISE_STORE', '[2]');
  await act(async () => emitAppEvent('storeRightsGranted'));
  await screen.findAllByText('Picking + Delivery');

  await navigate('BalanceScreen');
  // No event is sent this time. Returning to the list has to be enough to notice that the right is
  // gone.
  await storage.set('SUPERVISE_STORE', '[]');
  await act(async () => goBack(navigation));
  await waitFor(() => expect(!!screen.queryByText('Picking + Delivery')).toBe(false));
});

/**
 * Builds the response body the server sends with a refusal; the code selects the message the
 * worker sees.
 */
const refusal = (errorCode: string) => ({ errors: { errorCode, detail: 'no' } });

test.each<[string, Record<string, unknown>, RegExp]>([
  ['has too many tasks', refusal('RESERVE_LIMIT_REACHED'), /maximum of reserved tasks/],
  ['comes too late', refusal('QUEST_ALREADY_RESERVED'), /Another user has just booked/],
  ['is busy', refusal('IN_PROGRESS_LIMIT_REACHED'), /You have a task in progress/],
  ['started it elsewhere', refusal('QUEST_ALREADY_IN_PROGRESS'), /You have a task in progress/],
  ['sees an old batch', { errors: 'batch_id_mismatch' }, /This batch is not available anymore/],
  ['gets an unknown error', refusal('SOMETHING_ELSE'), /Something went wrong.*TraceId: \w/s],
])('shows the reason to a worker who %s', async (_, body, text) => {
  await openList();
  await screen.findAllByText('Reserve');
  // Only the POST for this task is refused, so the lists keep loading.
  backend.world.outages.push({ path: '1-audit', method: 'POST', answer: 409, body });
  pressFirst('Reserve');
  // Some reasons appear on the screen and others in an alert, so both places are searched. An
  // alert's arguments can include its buttons, which is why only the strings are kept.
  await waitFor(() => {
    const alertTexts = alerts.mock.calls.flat().filter((part) => typeof part === 'string');
    expect(screen.queryByText(text) ?? alertTexts.find((part) => text.test(part))).toBeTruthy();
  });
});

// One row loses the connection and the other gets a gateway timeout. In both, the worker cannot
// tell whether the reservation was made.
test.each(['drop', 504] as const)(
  'a reservation whose response was lost (%s) is not shown as another worker’s',
  async (answer) => {
    await openList();
    await screen.findAllByText('Reserve');
    backend.world.outages.push({ path: '1-audit', method: 'POST', answer, times: 1 });
    pressFirst('Reserve');
    await waitFor(() => expect(alerts).toHaveBeenCalled());
    // The server processed the request; only the response was lost.
    backend.world.tasks.reserve('1-audit', userId);
    // The second press meets a task that is already reserved by the same worker. It has to end as
    // the worker's own reservation and not as a conflict.
    pressFirst('Reserve');
    await screen.findByText(/Reserved for you until/);
  },
);

test('a reserved task is not shown as another worker’s after a failed reload', async () => {
  await openList();
  await screen.findAllByText('Reserve');
  // This path serves the lists and not the reservation, so the task is reserved and only the
  // reload after it fails.
  backend.world.outages.push({ path: '/quests/graphql', answer: 500 });
  pressFirst('Reserve');
  await waitFor(() => expect(alerts).toHaveBeenCalled());
  backend.world.outages.length = 0;
  // The list still offers the task, so the second press asks for something the worker already has.
  pressFirst('Reserve');
  await screen.findByText(/Reserved for you until/);
});

test('an expired reservation disappears after its cancellation fails', async () => {
  backend.world.tasks.reserve('1-audit', userId);
  await openList();
  fireEvent.press(await screen.findByText('Cancel Booking'));
  // The reservation ends on the server after the list has shown it, which makes the cancellation
  // fail.
  backend.world.tasks.release('1-audit', userId);
  // Presses a button of the latest alert. The buttons are its third argument, so the expected
  // alert has to be open before this is called.
  const pressButton = (index: number) => {
    const [, , buttons] = alerts.mock.lastCall ?? [];
    act(() => buttons?.[index]?.onPress?.());
  };
  pressButton(0);
  // Without this wait, the second press would answer the first question again.
  await waitFor(() => expect(alerts).toHaveBeenCalledTimes(2));
  pressButton(0);
  await screen.findAllByText('Reserve');
});

test('alerts a trainee once when every training task is taken', async () => {
  const { tasks, controlTower } = backend.world;
  const { store } = tasks.getOrThrow('1-training');
  controlTower.checkIn(userId, { storeId: 1 });
  await storage.set('CHECKIN_RECORD', JSON.stringify({ store, storeIds: [store?.id], userId }));
  // A second training task is made from the survey, so that there is another one to try after the
  // first is refused.
  Object.assign(tasks.getOrThrow('1-survey'), { type: 'Dummy', userTypes: [163] });
  const body = refusal('QUEST_ALREADY_RESERVED');
  // The path matches both tasks, and the outage has no limit, so no attempt can succeed.
  backend.world.outages.push({ path: '/quests/1-', method: 'POST', answer: 409, body });

  await openList({ userTypeId: 163 });
  fireEvent.press(await screen.findByText('BEGIN'));
  const expected = expect.stringMatching(/already been taken/);
  await waitFor(() => expect(alerts).toHaveBeenCalledWith(expect.anything(), expected));
  const asked = backend.world.asked.filter(({ path }) => /1-(training|survey)/.test(path));
  // Two requests mean that each task was tried once and none was repeated.
  expect(asked).toHaveLength(2);
});

test.each([
  ['opened', 1],
  ['only reserved', 0],
])('giving up a task that was %s reports the worker ready %i times', async (state, times) => {
  const { tasks, controlTower, asked } = backend.world;
  const { store } = tasks.getOrThrow('1-audit');
  tasks.reserve('1-audit', userId);
  controlTower.checkIn(userId, { storeId: 1 });
  await storage.set('CHECKIN_RECORD', JSON.stringify({ store, userId }));
  await storage.set(k.storageKeys.USER_IN_GEOFENCE, '1');
  // The id in the app's store marks the task as opened. Without it the task is merely reserved,
  // and giving it up must not send a report.
  if (state === 'opened') appStore.dispatch(actions.SubmissionActions.setQuestId('1-audit'));
  await openList();
  fireEvent.press(await screen.findByText('Cancel Booking'));
  await pressAlertButton('Yes, cancel');
  // The cancellation has to be finished before the reports are counted.
  await waitFor(() => expect(screen.queryByText('Cancel Booking')).not.toBeOnTheScreen());
  const reports = () => asked.filter(({ path }) => path.endsWith(k.api.CONTROL_TOWER_USER_READY));
  await waitFor(() => expect(reports()).toHaveLength(times));
});

test('open tasks are not listed as in progress when a task turns the orders handler on', async () => {
  const { tasks, controlTower } = backend.world;
  const task = tasks.getOrThrow('1-audit');
  // This setting on a single task is enough to switch the list to the orders-handler layout.
  Object.assign(task, { meta: { ...task.meta, task: { ordersHandler: true } } });
  // Only this task is reserved by the worker, so it alone belongs under the heading; the audit
  // stays open and has to be left out.
  tasks.reserve('1-shelf', userId);
  controlTower.checkIn(userId, { storeId: 1 });
  await storage.set('CHECKIN_RECORD', JSON.stringify({ store: task.store, userId }));
  await openList({ userTypeData: { meta: { supportOrdersHandler: true } } });
  await screen.findByText(/Tasks in progress/);
  await screen.findByText('1-shelf');
  expect(screen.queryByText('1-audit')).toBeNull();
});

test('the shift requirement stays when the worker’s own shifts fail to load', async () => {
  const { tasks } = backend.world;
  const { store, meta } = tasks.getOrThrow('1-audit');
  // As in the booking test above, the shift is moved to the audit's store so that the task
  // requires one.
  Object.assign(tasks.getOrThrow('2-shift-1-13'), { store, meta });
  const error = { message: 'Down', type: 'general' } as const;
  const load = jest.spyOn(api, 'getReservationsByUser');
  // Every request for the worker's shifts fails. Unknown shifts must not be treated as a booked
  // one, so the requirement stays on the task.
  load.mockResolvedValue({ data: null, error, traceId: 't' });
  await openList({ isReservationsActive: true });
  await screen.findAllByText(/Reserve to be able to take the order/);
  load.mockRestore();
});
