/** @jest-environment node */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, configure, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { setLocale } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import type * as SessionModule from '@/services/session';
import { type Backend, startBackend } from '../../../backend/server';
import { logIn } from '../../../backend/testing';
import type * as ScreenModule from './QuestsScreen';

jest.mock('@/platform/dialogs/alert', () => ({ showAlert: jest.fn() }));
const alerts = jest.mocked(showAlert);

// Responses come from a real server, which can be slow on a busy machine.
configure({ asyncUtilTimeout: 10_000 });

let backend: Backend;
let session: typeof SessionModule;
let QuestsScreen: typeof ScreenModule.QuestsScreen;
let userId: string;

beforeAll(async () => {
  backend = await startBackend({ quiet: true });
  Object.assign(globalThis, { location: { origin: backend.url } });
  setLocale('en');
  const { setOAuthToken, storage } = await import('@/services/storage/storage');
  const login = await logIn(backend, '+525510000001');
  userId = login.userId;
  setOAuthToken({ access_token: login.auth.replace('Bearer ', '') });
  await storage.set('USER_ID', userId);
  session = await import('@/services/session');
  ({ QuestsScreen } = await import('./QuestsScreen'));
});
afterAll(() => backend.close());
beforeEach(() => {
  backend.world.outages.length = 0;
  alerts.mockClear();
});

const Stack = createNativeStackNavigator();

type StoreProps = { taskId?: string; userTypeId?: number; worker?: object };

function Store({ taskId = '1-audit', userTypeId = 1, worker }: StoreProps) {
  const { ContextManager, noopSessionFunctions, initialSession } = session;
  const own = { userId, userTypeId, hasInternet: true, isAppReady: true, ...worker };
  const { store, brand } = backend.world.tasks.getOrThrow(taskId);
  return (
    <ContextManager.Provider value={{ ...initialSession, ...noopSessionFunctions, ...own }}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen
            name="QuestsScreen"
            component={QuestsScreen as never}
            initialParams={{ store, brand, userId, userTypeId }}
          />
        </Stack.Navigator>
      </NavigationContainer>
    </ContextManager.Provider>
  );
}

const openTab = (title: string) => fireEvent.press(screen.getAllByText(title)[0] as never);

test('a list opened offline loads on reconnect', async () => {
  render(<Store worker={{ hasInternet: false }} />);
  await screen.findByText('You are offline');
  screen.rerender(<Store />);
  await screen.findAllByText('Reserve');
  await act(async () => screen.unmount());
});

test('the check-in ribbon stays while the tasks reload', async () => {
  const api = await import('@/services/api/graphqlApi');
  const { emitAppEvent } = await import('@/services/events');
  const { k } = await import('@/services/config');
  const { meta } = backend.world.tasks.getOrThrow('1-audit');
  const metaWithCheckin = { ...meta, task: { requireCheckin: true } };
  Object.assign(backend.world.tasks.getOrThrow('1-audit'), { meta: metaWithCheckin });
  render(<Store />);
  await screen.findByText(/Check in to start/);

  const load = jest.spyOn(api, 'getEligibleQuestsByStore').mockReturnValue(new Promise(() => {}));
  await act(async () => emitAppEvent(k.device.APP_DEEP_LINK_OH_ENABLED, true));
  await waitFor(() => expect(load).toHaveBeenCalled());
  expect(screen.queryByText(/Check in to start/)).toBeTruthy();

  load.mockRestore();
  Object.assign(backend.world.tasks.getOrThrow('1-audit'), { meta });
  await act(async () => screen.unmount());
});

test('tasks for workers with a shift can be taken as soon as one is booked', async () => {
  const { tasks } = backend.world;
  const { store, meta } = tasks.getOrThrow('1-audit');
  Object.assign(tasks.getOrThrow('2-shift-1-13'), { store, meta });
  render(<Store worker={{ isReservationsActive: true }} />);
  await screen.findByText(/Reserve to be able to take the order/);

  openTab('Bookings');
  fireEvent.press(await screen.findByText('Reserve'));
  await screen.findByText('Cancel Booking');
  openTab('Promotors');
  await screen.findByText('Reserve');
  await act(async () => screen.unmount());
});

test('a double press sends one reservation', async () => {
  render(<Store />);
  const [reserve] = await screen.findAllByText('Reserve');
  backend.world.asked.length = 0;
  fireEvent.press(reserve as never);
  fireEvent.press(reserve as never);
  await screen.findByText(/Reserved for you until/);
  const sent = backend.world.asked.filter(({ path }) => path.endsWith('1-audit'));
  expect(sent).toHaveLength(1);
  backend.world.tasks.release('1-audit', userId);
  await act(async () => screen.unmount());
});

test('ignores a stale response, and keeps the list when a reload fails', async () => {
  const api = await import('@/services/api/graphqlApi');
  const { emitAppEvent } = await import('@/services/events');
  const { k } = await import('@/services/config');
  render(<Store />);
  await screen.findAllByText('Reserve');

  const load = jest.spyOn(api, 'getEligibleQuestsByStore');
  const reload = async (times: number) => {
    await act(async () => emitAppEvent(k.device.APP_DEEP_LINK_OH_ENABLED, true));
    await waitFor(() => expect(load).toHaveBeenCalledTimes(times));
  };
  let resolveStale = (_: Awaited<ReturnType<typeof api.getEligibleQuestsByStore>>) => {};
  load.mockReturnValueOnce(new Promise((resolve) => (resolveStale = resolve)));
  await reload(1);
  await reload(2);
  await act(async () => resolveStale({ data: [], error: null, traceId: '' }));
  expect(screen.queryAllByText('Reserve')).not.toEqual([]);

  const error = { statusCode: 500 } as never;
  load.mockResolvedValueOnce({ data: null, error, traceId: '' });
  await reload(3);
  await waitFor(() => expect(alerts).toHaveBeenCalled());
  expect(screen.queryAllByText('Reserve')).not.toEqual([]);
  load.mockRestore();
  await act(async () => screen.unmount());
});

test.each([
  ['is active', 3_600_000, 'One step more...'],
  ['has expired', -1, 'Oops!'],
])('the distance check override %s', async (_, milliseconds, expected) => {
  const { storage } = await import('@/services/storage/storage');
  await storage.set('CHECKIN_FALLBACK', String(Date.now() + milliseconds));
  const task = backend.world.tasks.getOrThrow('1-audit');
  const { meta } = task;
  Object.assign(task, { meta: { ...meta, task: { requireCheckin: true } } });
  render(<Store />);
  await screen.findByText(/Check in to start/);
  fireEvent.press(screen.getAllByText('Reserve')[0] as never);
  // There is no location provider in this test.
  await waitFor(() => expect(alerts.mock.lastCall?.[0]).toBe(expected));
  await act(async () => screen.unmount());
  Object.assign(task, { meta });
  await storage.removeItem('CHECKIN_FALLBACK');
});

test('a worker checked in during a booked shift can take shift-only tasks', async () => {
  const { storage } = await import('@/services/storage/storage');
  const { tasks, controlTower } = backend.world;
  const { store } = tasks.getOrThrow('1-audit');
  const inHours = (hours: number) =>
    new Date(Date.now() + hours * 3_600_000).toLocaleString('sv').slice(0, 19);
  const reservationInfo = { slotStartTime: inHours(-1), slotEndTime: inHours(1) };
  const shift = tasks.getOrThrow('2-shift-1-17');
  const before = { ...shift };
  Object.assign(shift, { store, reservationInfo, status: 'RESERVED', reservation: { userId } });
  controlTower.checkIn(userId, { storeId: 1 });
  await storage.set('CHECKIN_RECORD', JSON.stringify({ store, userId }));
  render(<Store worker={{ isReservationsActive: true }} />);
  await screen.findAllByText('Reserve');
  expect(screen.queryByText(/Reserve to be able/)).toBeNull();
  await act(async () => screen.unmount());
  Object.assign(shift, before);
  controlTower.checkins.clear();
  await storage.removeItem('CHECKIN_RECORD');
});

test('a check-in that serves several stores shows the tasks of each', async () => {
  const { storage } = await import('@/services/storage/storage');
  const { tasks, controlTower } = backend.world;
  const { store } = tasks.getOrThrow('2-audit');
  tasks.reserve('1-audit', userId);
  controlTower.checkIn(userId, { storeId: 2 });
  const record = { store, storeIds: [1, 2], ordersHandler: true, userId };
  await storage.set('CHECKIN_RECORD', JSON.stringify(record));
  const userTypeData = { meta: { supportOrdersHandler: true } };
  render(<Store taskId="2-audit" worker={{ userTypeData }} />);
  await screen.findByText(/Reserved for you until/);
  await act(async () => screen.unmount());
  tasks.release('1-audit', userId);
  controlTower.checkins.clear();
  await storage.removeItem('CHECKIN_RECORD');
});

test('sanitises a phone number before dialling it', async () => {
  const { links } = await import('@/platform/lifecycle/links');
  const call = jest.spyOn(links, 'open').mockResolvedValue();
  const { tasks, workers } = backend.world;
  const diego = workers.get('1002')?.profile;
  Object.assign(diego ?? {}, { phone: '+52 (55) 10*21#' });
  const task = tasks.getOrThrow('1-audit');
  const before = { ...task };
  Object.assign(task, { type: 'DELIVERY_TEMPORAL', reservation: { userId: '1002' } });
  render(<Store />);
  await screen.findAllByText('Delivery');
  openTab('Delivery');
  fireEvent.press(await screen.findByRole('button', { name: /call/i }));
  expect(call).toHaveBeenCalledWith('tel:+52551021');
  await act(async () => screen.unmount());
  Object.assign(task, before);
});

test('a supervisor sees and can assign the orders of an orders-handler store', async () => {
  const { storage } = await import('@/services/storage/storage');
  await storage.set('SUPERVISE_STORE', '[2]');
  backend.world.tasks.getOrThrow('2-order-501').byInvitation = false;
  const userTypeData = { meta: { supportOrdersHandler: true } };
  render(<Store taskId="2-audit" worker={{ userTypeData }} />);
  await screen.findAllByText('Picking + Delivery');
  openTab('Picking + Delivery');
  fireEvent.press(await screen.findByText('Assign task'));
  await screen.findByPlaceholderText('+525512345678');
  await act(async () => screen.unmount());
  await storage.removeItem('SUPERVISE_STORE');
});

const refusal = (errorCode: string) => ({ errors: { errorCode, detail: 'no' } });

test.each<[string, object, RegExp]>([
  ['has too many tasks', refusal('RESERVE_LIMIT_REACHED'), /maximum of reserved tasks/],
  ['comes too late', refusal('QUEST_ALREADY_RESERVED'), /Another user has just booked/],
  ['is busy', refusal('IN_PROGRESS_LIMIT_REACHED'), /You have a task in progress/],
  ['started it elsewhere', refusal('QUEST_ALREADY_IN_PROGRESS'), /You have a task in progress/],
  ['sees an old batch', { errors: 'batch_id_mismatch' }, /This batch is not available anymore/],
  ['gets an unknown error', refusal('SOMETHING_ELSE'), /Something went wrong.*TraceId: \w/s],
])('shows the reason to a worker who %s', async (_, body, text) => {
  render(<Store />);
  await screen.findAllByText('Reserve');
  backend.world.outages.push({ path: '1-audit', method: 'POST', answer: 409, body: body as never });
  const [reserve] = screen.getAllByText('Reserve');
  if (reserve) fireEvent.press(reserve);
  await waitFor(
    () => {
      const alertTexts = alerts.mock.calls.flat().filter((part) => typeof part === 'string');
      expect(screen.queryByText(text) ?? alertTexts.find((part) => text.test(part))).toBeTruthy();
    },
    { timeout: 3000 },
  );
  await act(async () => screen.unmount());
});

test.each(['drop', 504] as const)(
  'a reservation whose response was lost (%s) is not shown as another worker’s',
  async (answer) => {
    render(<Store />);
    await screen.findAllByText('Reserve');
    backend.world.outages.push({ path: '1-audit', method: 'POST', answer, times: 1 });
    const press = () => fireEvent.press(screen.getAllByText('Reserve')[0] as never);
    press();
    await waitFor(() => expect(alerts).toHaveBeenCalled());
    // The server processed the request; only the response was lost.
    backend.world.tasks.reserve('1-audit', userId);
    press();
    await screen.findByText(/Reserved for you until/);
    backend.world.tasks.release('1-audit', userId);
    await act(async () => screen.unmount());
  },
);

test('a reserved task is not shown as another worker’s after a failed reload', async () => {
  render(<Store />);
  await screen.findAllByText('Reserve');
  backend.world.outages.push({ path: '/quests/graphql', answer: 500 });
  const press = () => fireEvent.press(screen.getAllByText('Reserve')[0] as never);
  press();
  await waitFor(() => expect(alerts).toHaveBeenCalled());
  backend.world.outages.length = 0;
  press();
  await screen.findByText(/Reserved for you until/);
  backend.world.tasks.release('1-audit', userId);
  await act(async () => screen.unmount());
});

test('an expired reservation disappears after its cancellation fails', async () => {
  backend.world.tasks.reserve('1-audit', userId);
  render(<Store />);
  fireEvent.press(await screen.findByText('Cancel Booking'));
  backend.world.tasks.release('1-audit', userId);
  const pressButton = (index: number) => {
    const [, , buttons] = alerts.mock.lastCall ?? [];
    act(() => buttons?.[index]?.onPress?.());
  };
  pressButton(0);
  await waitFor(() => expect(alerts).toHaveBeenCalledTimes(2));
  pressButton(0);
  await screen.findAllByText('Reserve');
  await act(async () => screen.unmount());
});

test('alerts a trainee once when every training task is taken', async () => {
  const { storage } = await import('@/services/storage/storage');
  const { tasks, controlTower } = backend.world;
  const { store } = tasks.getOrThrow('1-training');
  controlTower.checkIn(userId, { storeId: 1 });
  await storage.set('CHECKIN_RECORD', JSON.stringify({ store, storeIds: [store?.id], userId }));
  Object.assign(tasks.getOrThrow('1-survey'), { type: 'Dummy', userTypes: [163] });
  const body = refusal('QUEST_ALREADY_RESERVED') as never;
  backend.world.outages.push({ path: '/quests/1-', method: 'POST', answer: 409, body });

  render(<Store userTypeId={163} />);
  fireEvent.press(await screen.findByText('BEGIN'));
  const expected = expect.stringMatching(/already been taken/);
  await waitFor(() => expect(alerts).toHaveBeenCalledWith(expect.anything(), expected));
  const asked = backend.world.asked.filter(({ path }) => /1-(training|survey)/.test(path));
  expect(asked).toHaveLength(2);
  await act(async () => screen.unmount());
});
