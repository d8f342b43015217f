/** @jest-environment-options {"customExportConditions": ["node"]} */
import { waitFor } from '@testing-library/react-native';
import { Socket } from 'phoenix';
import { WebSocket } from 'ws';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { showAlert } from '@/platform/dialogs/alert';
import { type Session } from '@/services/session';
import { dropResponses } from '@/testing/network';
import { type Backend, startBackend } from '../../../../backend/server';
import { sendRequest, logIn } from '../../../../backend/testing';
import { assign, invite, resolveAcceptance } from '../../../../backend/world/offers';
import { emit } from '../../../../backend/world/world';
import { type TaskListHost } from '../shared/types';
import type * as CreateModule from './createOrdersHandler';

/**
 * Jest hoists the mock factories below above the imports, and lets them refer to outer variables
 * whose names start with `mock`. The values are read when a location function is called, so a test
 * can change them midway.
 */
const mockPosition = { latitude: 19.4187, longitude: -99.1608 };
let mockFixHangs = false;
let mockFixFails = false;
let mockIsSimulated = false;
let mockIsLocationOn = true;
jest.mock('@/platform/lifecycle/restart', () => ({ restartApp: jest.fn() }));
jest.mock('@/platform/dialogs/alert', () => ({ showAlert: jest.fn() }));
jest.mock('@/platform/location/location', () => ({
  location: {
    isEnabled: async () => mockIsLocationOn,
    requestPermission: async () => {},
    getFix: async () => {
      // A promise that never settles keeps the caller at the step that waits for a position, until
      // the test cancels that step.
      if (mockFixHangs) return new Promise(() => {});
      if (mockFixFails) throw new Error('No position');
      return { coords: mockPosition, mock: mockIsSimulated, timestamp: Date.now() };
    },
  },
}));

const roma = { id: 2, name: 'Roma' };
const fetchQuests = jest.fn(async () => {});
const refresh = jest.fn(async () => true);
const navigate = jest.fn();
/**
 * Every list made by `list()` reads this one flag, so changing it moves all the open lists in or
 * out of focus at once.
 */
let isFocused = true;
let isWebFormInView = false;
/** The stores whose lists are on the stack. */
let openStores: { id: number }[] = [];
let backend: Backend;
/**
 * Handlers receive `() => session`, so replacing this object also reaches handlers that already
 * exist. A test that overrides a function here has to put back what later tests rely on.
 */
let session: Session;
let createOrdersHandler: typeof CreateModule.createOrdersHandler;

beforeAll(async () => {
  backend = await startBackend({ quiet: true });
  // Set before the app's modules are imported below, so that one which reads the origin while it
  // loads already finds the running backend. This is also why createOrdersHandler is a type-only
  // import at the top.
  Object.assign(globalThis, { location: { origin: backend.url } });
  const { setOAuthToken } = await import('@/services/storage/storage');
  const { setTopLevelNavigator } = await import('@/services/navigation/navigation');
  const { noopSessionFunctions, initialSession } = await import('@/services/session');
  ({ createOrdersHandler } = await import('./createOrdersHandler'));

  // Navigation is recorded, not performed: the tests read the screen name and the params,
  // including callbacks, from the payload of the last dispatched action. The route stack is
  // rebuilt from openStores on each call, from the bottom list to the top one.
  setTopLevelNavigator({
    dispatch: navigate,
    getCurrentRoute: () => ({ name: isWebFormInView ? 'QuestScreen' : 'QuestsScreen' }),
    getRootState: () => ({
      routes: openStores.map((store) => ({ name: 'QuestsScreen', params: { store } })),
    }),
  });
  const { auth, userId } = await logIn(backend, '+525510000001');
  const token = auth.replace('Bearer ', '');
  setOAuthToken({ access_token: token });
  // Replaces just the first `http`, which gives `ws`, and would give `wss` for an `https` address.
  const address = `${backend.url.replace('http', 'ws')}/api/control-tower/socket`;
  // A constant 50 ms in place of Phoenix's growing delays, so the tests that drop the socket see
  // it reconnect and rejoin quickly.
  const retryDelayMs = () => 50;
  const socket = new Socket(address, {
    params: { userId, token },
    transport: WebSocket,
    reconnectAfterMs: retryDelayMs,
    rejoinAfterMs: retryDelayMs,
  });
  session = {
    ...initialSession,
    ...noopSessionFunctions,
    userId,
    socket,
    hasInternet: true,
    userTypeData: { meta: { supportOrdersHandler: true } },
    // Creates a channel and publishes it in the session, but leaves the join to the caller. Each
    // call makes a new channel object, even for the same topic, so comparing session.channel
    // before and after shows whether a handler has connected again.
    joinWebSocketChannel: async ({ id }) => {
      const channel = socket.channel(`user:${userId}`, { userId, storeId: id });
      session = { ...session, channel };
      return channel;
    },
  };
});
afterAll(async () => {
  // Disconnected before the backend closes, since the client would otherwise try to reconnect
  // every 50 ms.
  session.socket?.disconnect();
  dropResponses();
  await backend.close();
});

/**
 * beforeEach does not clear these two mocks, so a test looks at the last call, looks for its own
 * arguments, or clears the mock itself.
 */
const setFullScreenLoading = jest.fn();
const goToBatchForm = jest.fn();

const list = (store = roma): TaskListHost => ({
  params: () => ({ store, userId: session.userId, userTypeId: 1, location: mockPosition }),
  isFocused: () => isFocused,
  ignoreLocation: () => false,
  needsNoPosition: () => false,
  quests: () => [],
  fetchQuests,
  refresh,
  // With no failed load, loadOrders returns true right after its first fetchQuests and does not
  // enter its retry loop.
  hasFailed: () => false,
  questActionHandler: async () => {},
  goToBatchForm,
  setFullScreenLoading,
  stopLoading: () => {},
  isSplitHybrid: async () => false,
  askDelivery: () => {},
});

/**
 * Asks the backend which topics its connections hold, so a leave shows up here once the server has
 * handled it, which is why the tests poll this.
 */
const isListening = () =>
  [...backend.world.connections].some((topics) => topics.has(`user:${session.userId}`));

/** Opens the list of a store where the worker is checked in, and waits for the channel join. */
async function openList() {
  const { updateCheckinRecords } = await import('@/services/checkin/checkin');
  // The check-in has to exist on both sides: on the backend, which answers the requests, and in
  // the app's storage, where showCrossCheckinLayout looks it up. That method connects the socket
  // only if the stored record covers the list's store, so without the record the wait below would
  // time out.
  backend.world.controlTower.checkIn(session.userId, { storeId: roma.id });
  const record = { store: roma, userId: session.userId, ordersHandler: true };
  await updateCheckinRecords({ ...record, date: new Date().toISOString() });
  const handler = createOrdersHandler(list(), () => session);
  const close = handler.open();
  await handler.showCrossCheckinLayout();
  await waitFor(() => expect(handler.getState().wsUserMeta).toBeTruthy());
  return { handler, close };
}

/**
 * Also sends the socket event, unlike a direct call of controlTower.invite, which leaves the
 * invitation to be found by a lookup.
 */
const offer = (questId: string) => invite(backend.world, session.userId, questId, 60);
const invitationStates = () => backend.world.controlTower.invitations.map(({ state }) => state);

// Outages and invitations are emptied in place, because the backend holds the same arrays. An
// outage left behind would fail the requests of the next test. Check-ins are not reset, neither on
// the backend nor in storage, so a test that counts them clears the backend's first.
beforeEach(async () => {
  const { storage } = await import('@/services/storage/storage');
  // Lets each test offer the same orders again.
  await storage.set('QUEST_HANDLER_IDS_AND_TS', '');
  isFocused = true;
  mockFixHangs = false;
  mockFixFails = false;
  mockIsSimulated = false;
  mockIsLocationOn = true;
  backend.world.outages.length = 0;
  jest.mocked(showAlert).mockClear();
  navigate.mockClear();
  [fetchQuests, refresh].forEach((load) => load.mockClear());
  backend.world.controlTower.invitations.length = 0;
});

test('a check-in clears the state left by an earlier one', async () => {
  const { storage } = await import('@/services/storage/storage');
  await storage.set('CHECKIN_ID', '"earlier"');
  // A stored 0 means outside the fence. If the check-in left it there, the new record would cover
  // this store and validateFarFromStore would set userFarFromStore to true at once.
  await storage.set('USER_IN_GEOFENCE', '0');
  const handler = createOrdersHandler(list(), () => session);
  const close = handler.open();
  handler.showCheckInPopup();
  await waitFor(() => expect(navigate).toHaveBeenCalled());
  expect(navigate.mock.lastCall?.[0].payload.name).toBe('CheckinSuccess');
  expect(await storage.get('CHECKIN_ID')).toBe('');
  await handler.validateCheckinState();
  expect(handler.getState().userFarFromStore).toBe(false);
  close();
});

test.each([
  ['lost', true],
  [504, false],
] as const)('after the outage %s the worker is checked in: %s', async (answer, isCheckedIn) => {
  // With a check-in left over from an earlier test, the app could take the failed request for a
  // success.
  backend.world.controlTower.checkins.clear();
  // `times: 1` limits the fault to the check-in request, so what the app asks next gets a true
  // answer.
  backend.world.outages.push({ path: '/control-tower/api/checkin', answer, times: 1 });
  const handler = createOrdersHandler(list(), () => session);
  const close = handler.open();
  handler.showCheckInPopup();
  // Waits for the expected outcome first. Checking the absent one earlier would pass merely
  // because nothing had happened yet.
  await waitFor(() => expect(isCheckedIn ? navigate : showAlert).toHaveBeenCalled());
  expect(isCheckedIn ? showAlert : navigate).not.toHaveBeenCalled();
  close();
});

test('a check-in waits for a channel that takes long to join', async () => {
  const { joinWebSocketChannel } = session;
  const joinSlowly: typeof joinWebSocketChannel = async (...args) => {
    const channel = await joinWebSocketChannel(...args);
    // Taken and bound before Object.assign replaces `join`; otherwise the replacement would call
    // itself, or the original would lose its channel.
    const join = channel?.join.bind(channel);
    // Faked before the handler receives the channel, so a time limit that it sets just before
    // joining also runs on this clock. Immediates, ticks and microtasks stay real, or promises and
    // socket traffic would stall.
    jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
    Object.assign(channel ?? {}, {
      join: () => {
        // The join's own limit of 30 s is longer than the 25 s that pass on the next line, so
        // Phoenix does not give up by itself. A shorter limit in the handler would run out here
        // and lead to an alert.
        const push = join?.(30_000);
        jest.advanceTimersByTime(25_000);
        // The server's reply and waitFor's polling need the real clock again.
        jest.useRealTimers();
        return push;
      },
    });
    return channel;
  };
  session = { ...session, joinWebSocketChannel: joinSlowly };
  const handler = createOrdersHandler(list(), () => session);
  const close = handler.open();
  handler.showCheckInPopup();
  await waitFor(() => expect(navigate).toHaveBeenCalled());
  expect(showAlert).not.toHaveBeenCalled();
  // Spreads the current session instead of restoring a saved one, which would drop the channel
  // that was joined in the meantime.
  session = { ...session, joinWebSocketChannel };
  close();
});

test('a check-in sends the whole position', async () => {
  const { apiClient } = await import('@/services/api/clients');
  const post = jest.spyOn(apiClient, 'post');
  // A simulated position passes here because ignoreLocation is on; the next test shows the same
  // position being refused without it.
  mockIsSimulated = true;
  const handler = createOrdersHandler({ ...list(), ignoreLocation: () => true }, () => session);
  const close = handler.open();
  handler.showCheckInPopup();
  await waitFor(() => expect(navigate).toHaveBeenCalled());
  // The spy lets requests through, so others may be recorded as well. If no check-in was sent, the
  // body is undefined and the assertion below fails, rather than the destructuring.
  const [, body] = post.mock.calls.find(([path]) => path.endsWith('/checkin')) ?? [];
  // Restored before the assertion, so that a failure does not leave the spy in place for later
  // tests.
  post.mockRestore();
  expect(body).toMatchObject({
    location: { ...mockPosition, mocked: true, timestamp: expect.any(String) },
  });
  close();
});

test('rejects a check-in from a mocked position', async () => {
  backend.world.controlTower.checkins.clear();
  const handler = createOrdersHandler(list(), () => session);
  const close = handler.open();
  // Other tests check in from this same position, so the simulated flag is what causes the refusal
  // and not the distance.
  mockIsSimulated = true;
  handler.showCheckInPopup();
  await waitFor(() => expect(handler.getState().isFarNoticeShown).toBe(true));
  expect(backend.world.controlTower.checkins.size).toBe(0);
  close();
});

test('without a position the worker is not told to be far away, and can check out', async () => {
  mockFixFails = true;
  const { handler, close } = await openList();
  // Has to come after openList, because showCrossCheckinLayout writes requireCheckout from its own
  // decision and would overwrite it.
  handler.applyLayoutFlags({ requireCheckout: true });
  handler.showCheckInPopup();
  await waitFor(() =>
    expect(jest.mocked(showAlert).mock.lastCall?.[0]).toBe(strings.location_not_found_title),
  );
  expect(handler.getState()).toMatchObject({ checkinStep: null, isFarNoticeShown: false });
  // The same missing position that stops a check-in must not trap the worker: a check-out goes on
  // to a step of its own.
  handler.checkout();
  await waitFor(() => expect(handler.getState().checkinStep).toBe('unlocatedCheckOut'));
  expect(handler.getState().isFarNoticeShown).toBe(false);
  close();
});

// The two rows fail at different points: in the first the location service is off though a fix
// could be had, in the second it is on but getFix throws. Neither may stop a worker for whom
// needsNoPosition is true.
test.each([
  ['off', false, false],
  ['not found', true, true],
])('a worker with a link from support checks in with the location %s', async (_, isOn, fails) => {
  backend.world.controlTower.checkins.clear();
  const handler = createOrdersHandler({ ...list(), needsNoPosition: () => true }, () => session);
  const close = handler.open();
  mockIsLocationOn = isOn;
  mockFixFails = fails;
  handler.showCheckInPopup();
  await waitFor(() => expect(backend.world.controlTower.checkins.size).toBe(1));
  await waitFor(() => expect(navigate).toHaveBeenCalled());
  close();
});

test('a failed cluster check-in is not stored', async () => {
  const { checkInAtCluster } = await import('./clusterCheckin');
  const { getCheckin } = await import('@/services/checkin/checkin');
  backend.world.outages.push({ path: '/control-tower/api/checkin', answer: 503 });
  const result = await checkInAtCluster({
    cluster: { id: 12 },
    userId: session.userId,
    userTypeId: 1,
  });
  expect(result.store).toBeNull();
  // A store check-in from an earlier test may still be stored, so this looks at the cluster flag
  // and not at the store.
  expect((await getCheckin()).cluster).toBeFalsy();
});

test('a cluster check-in sends the position, and its fences enclose the whole cluster', async () => {
  const { checkInAtCluster } = await import('./clusterCheckin');
  const { apiClient } = await import('@/services/api/clients');
  const post = jest.spyOn(apiClient, 'post');
  const centre = { latitude: 19.4129, longitude: -99.1717 };
  const { userId, userTypeData } = session;
  const { store } = await checkInAtCluster({
    cluster: { id: 12, ...centre, radius: 600, stores: [{ id: 4 }, { id: 5 }] },
    userId,
    userTypeId: 1,
  });
  expect(post.mock.calls[0]?.[1]).toMatchObject({ clusterId: 12, location: mockPosition });
  post.mockRestore();

  const addGeoFence = jest.fn();
  // The meta is copied and extended, leaving the original userTypeData intact so that it can be
  // put back at the end.
  const meta = { ...userTypeData.meta, supportAutoCheckout: true };
  session = { ...session, addGeoFence, userTypeData: { meta } };
  const handler = createOrdersHandler(list(store as typeof roma), () => session);
  const close = handler.open();
  await handler.showCrossCheckinLayout();
  await waitFor(() => expect(addGeoFence).toHaveBeenCalledTimes(2));
  // Both fences are centred on the cluster and not on one of its stores, and both are wider than
  // its radius of 600. The warning fence, at 1000, lies 100 inside the other one, at 1100, so a
  // worker who leaves crosses it first.
  expect(addGeoFence.mock.calls).toEqual([
    ['CURRENT_STORE_WARNING', centre, 1000],
    ['CURRENT_STORE', centre, 1100],
  ]);
  session = { ...session, userTypeData };
  close();
});

test('an outage keeps the check-in and the orders-handler layout', async () => {
  const { getCheckin } = await import('@/services/checkin/checkin');
  const { restartApp } = await import('@/platform/lifecycle/restart');
  const { handler, close } = await openList();
  // The path `/` matches any request. loadMetaByStore then takes the settings from the stored
  // record, whose ordersHandler is true, and that keeps the layout. With the default settings the
  // worker would drop out of it.
  backend.world.outages.push({ path: '/', answer: 503 });
  await handler.validateCheckinState();
  await handler.showCrossCheckinLayout();
  expect(handler.getState().showOrderHandlersLayout).toBe(true);
  // The request for orders in progress now fails.
  backend.world.outages.splice(0, 1, { path: '/quests/graphql', answer: 503 });
  // Without knowing whether orders are in progress the check-out must not go through, so it ends
  // in an alert and the stored check-in stays.
  handler.checkout();
  await waitFor(() => expect(showAlert).toHaveBeenCalled());
  expect((await getCheckin()).store).toEqual(roma);
  // beforeEach does not clear restartApp, so a restart in an earlier test would count here too. A
  // test that causes one belongs further down or has to clear the mock.
  expect(restartApp).not.toHaveBeenCalled();
  close();
});

test('a worker without a geofence whose order ended unnoticed is ready again', async () => {
  const { controlTower } = backend.world;
  const checkin = controlTower.checkIn(session.userId, { storeId: roma.id });
  // openList checks in once more, and the test then watches this same object. It therefore depends
  // on a repeated check-in at the same store keeping the existing record.
  checkin.presence = 'busy';
  const { close } = await openList();
  await waitFor(() => expect(checkin.presence).toBe('ready'));
  close();
});

test('the open list follows the worker out of the store and back', async () => {
  const { onGeofenceContext } = await import('@/services/fences/geofenceContext');
  const { handler, close } = await openList();
  // EXIT comes first because the worker starts inside: ENTER alone would pass without any event
  // being handled.
  for (const action of ['EXIT', 'ENTER'] as const) {
    await onGeofenceContext({ identifier: 'CURRENT_STORE', action, location: undefined });
    await waitFor(() => expect(handler.getState().userFarFromStore).toBe(action === 'EXIT'));
  }
  close();
});

test('the list of another store does not touch the check-in or its invitations', async () => {
  const { storage } = await import('@/services/storage/storage');
  const { isUserCheckedIn } = await import('@/services/checkin/checkin');
  const here = await openList();
  const elsewhere = createOrdersHandler(list({ id: 1, name: 'Centro' }), () => session);
  const close = elsewhere.open();
  // The worker is now outside the fence, but validateFarFromStore also requires the check-in to
  // cover the list's own store. Store 1 is not covered by a check-in at store 2, so
  // userFarFromStore stays false.
  await storage.set('USER_IN_GEOFENCE', '0');
  await elsewhere.validateCheckinState();
  await elsewhere.showCrossCheckinLayout();
  expect(elsewhere.getState()).toMatchObject({ userCheckedIn: false, userFarFromStore: false });
  // showCrossCheckinLayout returns early when the stored check-in belongs to another store.
  // Without that return, this list would save its own userCheckedIn, which is false, over the real
  // one.
  expect(await isUserCheckedIn()).toBe(true);

  // Recorded without a socket event, so that the other store's list is the first to look it up and
  // has the chance to take it wrongly.
  backend.world.controlTower.invite(session.userId, '2-order-501', 60);
  await elsewhere.checkPendingInvitations();
  expect(elsewhere.getState().popupQuest).toBeNull();
  void here.handler.checkPendingInvitations();
  await waitFor(() => expect(here.handler.getState().popupQuest).toBeTruthy());
  close();
  here.close();
});

test("at a cluster, the topmost of its stores' lists handles the orders", async () => {
  const { updateCheckinRecords } = await import('@/services/checkin/checkin');
  const { userId } = session;
  backend.world.controlTower.checkIn(userId, { clusterId: 12 });
  const store = { id: 4, name: 'Condesa', clusterId: 12 };
  const record = { store, storeIds: [4, 5], cluster: true, userId, ordersHandler: true };
  await updateCheckinRecords(record);
  // Puts the store on the route stack before opening its handler, as the handlers find out from
  // the stack which list is on top.
  const openAbove = async (id: number) => {
    openStores = [...openStores, { id }];
    const handler = createOrdersHandler(list({ id, name: 'Condesa' }), () => session);
    const close = handler.open();
    await handler.showCrossCheckinLayout();
    return { handler, close, offered: () => handler.getState().popupQuest?.id };
  };
  const lower = await openAbove(4);
  offer('4-order-521');
  await waitFor(() => expect(lower.offered()).toBe('4-order-521'));
  backend.world.controlTower.invitations.length = 0;

  const upper = await openAbove(5);
  // This list is above the others, but store 1 is not in storeIds, [4, 5], so store 5's list
  // remains the topmost one of the cluster.
  const outside = await openAbove(1);
  const { channel } = session;
  // On a slow network, the lower list's settings can load last.
  await lower.handler.showCrossCheckinLayout();
  // Loading the lower list's layout again must not make a new channel, which would take the events
  // away from the upper list. Comparing with === makes a failure print a boolean instead of the
  // whole channel.
  expect(session.channel === channel).toBe(true);
  offer('5-order-531');
  await waitFor(() => expect(upper.offered()).toBe('5-order-531'));
  await lower.handler.checkPendingInvitations();
  // Undefined rules out both the new offer and 4-order-521, which this list showed earlier.
  expect(lower.offered()).toBeUndefined();

  // A link closes the list, and opens another page at once.
  isFocused = false;
  // Bottom to top: store 1's list is in front, yet store 4's is now the topmost one in the
  // cluster. It is out of focus, so it navigates to itself and passes the offer along in the
  // params.
  openStores = [{ id: 4 }, { id: 1 }];
  upper.close();
  backend.world.controlTower.invitations.length = 0;
  offer('4-order-601');
  await waitFor(() => expect(navigate).toHaveBeenCalled());
  expect(navigate.mock.lastCall?.[0].payload).toMatchObject({
    name: 'QuestsScreen',
    params: { store: { id: 4 }, popupQuest: { id: '4-order-601' } },
  });
  // beforeEach does not reset the stack, so it would carry over into the next tests.
  openStores = [];
  [outside, lower].forEach(({ close }) => close());
});

test('a reply to an expired invitation keeps the next one and hides the loader', async () => {
  const { handler, close } = await openList();
  const { invitations } = backend.world.controlTower;
  const offered = () => handler.getState().popupQuest;
  offer('2-order-501');
  await waitFor(() => expect(offered()?.id).toBe('2-order-501'));
  handler.invitations.expire();
  handler.invitations.chooseTimeoutOption(offered() as Quest);
  // This callback belongs to the first invitation, though the second one will be on screen by the
  // time it runs.
  const { onChooseOption } = navigate.mock.lastCall?.[0].payload.params;
  // With the first invitation gone from the backend, the late reply is answered with not_found.
  // The handler then has to report the error without closing the offer that has replaced it.
  invitations.length = 0;
  offer('2-order-502');
  await waitFor(() => expect(offered()?.id).toBe('2-order-502'));

  onChooseOption('No la vi');
  await waitFor(() => expect(showAlert).toHaveBeenCalled());
  expect(jest.mocked(showAlert).mock.lastCall?.[1]).toContain(':not_found');
  expect(offered()?.id).toBe('2-order-502');
  expect(setFullScreenLoading).toHaveBeenLastCalledWith(false);
  close();
});

test('a supervisor who checks in at the store gets offers, and keeps its task list', async () => {
  const { storage } = await import('@/services/storage/storage');
  const { getCheckin } = await import('@/services/checkin/checkin');
  // showCrossCheckinLayout reads this key through isSupervisorAt and keeps the result in the
  // handler's state. Removing the key after openList therefore spares later tests without changing
  // this handler.
  await storage.set('SUPERVISE_STORE', `[${roma.id}]`);
  const { handler, close } = await openList();
  await storage.removeItem('SUPERVISE_STORE');
  expect(handler.getState()).toMatchObject({
    supervisorSession: true,
    userCheckedIn: true,
    showOrderHandlersLayout: false,
  });
  offer('2-order-501');
  await waitFor(() => expect(handler.getState().popupQuest).toBeTruthy());
  // Being a supervisor changes the layout shown, not the saved record. The layout is switched off
  // after decideLayout has run, so the check-in still counts as one that receives orders.
  expect(await getCheckin()).toMatchObject({ ordersHandler: true });

  // The list of a supervisor lacks the orders of the cluster's other stores.
  resolveAcceptance(backend.world, session.userId, '2-order-501');
  await waitFor(() => expect(navigate).toHaveBeenCalled());
  expect(navigate.mock.lastCall?.[0].payload).toMatchObject({
    name: 'ReservationsScreen',
    params: { opensTasks: true },
  });
  // Gives the order back, since a reservation on the shared backend would outlast this test.
  backend.world.tasks.release('2-order-501', session.userId);
  close();
});

test('an offered batch may be the body of the lookup itself', async () => {
  const { handler, close } = await openList();
  const { k } = await import('@/services/config');
  const body = { id: 'BTCH9,a', type: 'SHOPPER', status: 'OPEN' };
  backend.world.outages.push(
    { path: 'list-active-invitations', answer: 200, body: [null, { quest_id: body.id }] },
    { path: k.api.CONTROL_TOWER_QUEST_WS + 'BTCH9', answer: 200, body },
  );
  await handler.checkPendingInvitations();
  await waitFor(() => expect(handler.getState().popupQuest).toMatchObject(body));
  close();
});

test('each forced assignment shows once, and only to its assignee', async () => {
  const { handler, close } = await openList();
  const { closeAssigned, handleForceAssignmentDeepLink } = handler.assignments;
  const assignedId = () => handler.getState().forceAssignedQuest?.id;
  const { tasks } = backend.world;
  assign(backend.world, session.userId, '2-order-501');
  await waitFor(() => expect(assignedId()).toBe('2-order-501'));
  closeAssigned();
  // The link names the assignment that was just closed, so it must neither show it again nor, once
  // the list is out of focus, navigate back to the list.
  await handleForceAssignmentDeepLink('2-order-501');
  isFocused = false;
  await handleForceAssignmentDeepLink('2-order-501');
  isFocused = true;
  expect(assignedId()).toBeUndefined();
  expect(navigate).not.toHaveBeenCalled();

  // Given back, and assigned again later, while the worker fills in a web form.
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
  // The backend runs in this process, so the mocked clock dates the new reservation a minute
  // later. That difference makes it a new assignment, and not the one already shown.
  tasks.release('2-order-501', session.userId);
  tasks.reserve('2-order-501', session.userId);
  now.mockRestore();
  isFocused = false;
  // The assignment is put in the list's state without any navigation, which would take the worker
  // away from the form. Both flags are set back before the assertions.
  isWebFormInView = true;
  await handleForceAssignmentDeepLink('2-order-501');
  isFocused = true;
  isWebFormInView = false;
  expect(assignedId()).toBe('2-order-501');
  expect(navigate).not.toHaveBeenCalled();
  closeAssigned();

  // This is not an order id, so the link is dropped without a word. A real order that is reserved
  // for someone else, as below, does lead to an alert.
  await handleForceAssignmentDeepLink('../users/me');
  expect(showAlert).not.toHaveBeenCalled();
  tasks.reserve('2-order-502', '1002');
  await handleForceAssignmentDeepLink('2-order-502');
  expect(assignedId()).toBeUndefined();
  expect(showAlert).toHaveBeenCalledTimes(1);
  tasks.release('2-order-501', session.userId);
  tasks.release('2-order-502', '1002');
  close();
});

test('simultaneous invitations show one at a time, and only the first reply is sent', async () => {
  const { handler, close } = await openList();
  const offered = () => handler.getState().popupQuest?.id;
  offer('2-order-501');
  offer('2-order-502');
  await waitFor(() => expect(offered()).toBe('2-order-501'));
  // The invitation on screen is not replaced.
  await handler.checkPendingInvitations();
  expect(offered()).toBe('2-order-501');

  const first = handler.getState().popupQuest;
  if (!first) throw new Error('Nothing is offered');
  handler.invitations.chooseRejectOption(first);
  const { onChooseOption } = navigate.mock.lastCall?.[0].payload.params;
  onChooseOption('Other');
  // The invitation has not expired, so this second reply would accept it if the handler did not
  // drop it. The order must stay rejected.
  handler.invitations.chooseTimeoutOption(first);
  await waitFor(() => expect(offered()).toBe('2-order-502'));
  // In the order of the offers: the first was rejected, and the second is still open while it is
  // on screen.
  expect(invitationStates()).toEqual(['rejected', 'offered']);
  expect(
    backend.world.asked.filter(({ path }) => path.includes('/invitations/accept')),
  ).toHaveLength(0);
  close();
});

test('a worker who has checked in again is not told of the earlier check-out', async () => {
  const { storage } = await import('@/services/storage/storage');
  // The flag alone does not bring up the notice: mayBeShowCheckoutWarning clears it, and then
  // stops because getCheckin returns the store that openList has saved.
  await storage.set('SHOW_CHECKOUT_WARNING', '1');
  offer('2-order-501');
  const { handler, close } = await openList();
  // The list looks for offers later than it would show the notice.
  await waitFor(() => expect(handler.getState().popupQuest).toBeTruthy());
  expect(handler.getState().showCheckedOutModal).toBe(false);
  close();
});

test('a notice waits until the offer on screen is answered', async () => {
  const { getCheckin, updateCheckinRecords } = await import('@/services/checkin/checkin');
  const { handler, close } = await openList();
  const isNoticeShown = () => handler.getState().isFallbackNoticeShown;
  offer('2-order-501');
  await waitFor(() => expect(handler.getState().popupQuest).toBeTruthy());
  // The stored record now differs from the store's settings, so decideLayout reports a change of
  // the fallback, one of the two changes that come with a notice.
  const paused = { ordersHandler: false, ordersHandlerFallback: true };
  await updateCheckinRecords({ ...(await getCheckin()), ...paused });
  await handler.showCrossCheckinLayout();
  // showNotice has already run by now, as part of the awaited layout. It found popupQuest set and
  // scheduled itself again, which it repeats every 1000 ms until the offer is gone.
  expect(isNoticeShown()).toBe(false);

  handler.invitations.chooseRejectOption(handler.getState().popupQuest as Quest);
  navigate.mock.lastCall?.[0].payload.params.onChooseOption('Other');
  await waitFor(() => expect(isNoticeShown()).toBe(true));
  close();
});

test('an order that is accepted again is under a new reservation', async () => {
  const { handler, close } = await openList();
  const { actions, store } = await import('@/store');
  // Starts a submission for this order, as if it had been worked on before. Accepting it must mark
  // that entry as taken again.
  store.dispatch(actions.SubmissionActions.setInitQuest('2-order-501'));
  offer('2-order-501');
  await waitFor(() => expect(handler.getState().popupQuest).toBeTruthy());
  handler.invitations.chooseTimeoutOption(handler.getState().popupQuest as Quest);
  await waitFor(() => expect(invitationStates()).toEqual(['accepted']));
  expect(store.getState().submission.quests['2-order-501']?.isTakenAgain).toBe(true);
  const { tasks } = backend.world;
  // waitFor repeats the release for as long as it throws, in case the order is reserved a moment
  // after its invitation is marked accepted.
  await waitFor(() => tasks.release('2-order-501', session.userId));
  close();
});

test("an accepted batch ends its reply's loader and opens the batch form", async () => {
  const { close } = await openList();
  setFullScreenLoading.mockClear();
  // A batch's id joins its own id and those of its orders with commas, and the form must receive
  // it whole.
  const payload = { questId: 'BTCH511,2-order-511,2-order-512', userId: session.userId };
  emit(backend.world, session.userId, 'quest_reserved', payload);
  await waitFor(() => expect(goToBatchForm).toHaveBeenCalledWith(payload.questId));
  expect(setFullScreenLoading).toHaveBeenLastCalledWith(false);
  close();
});

test('checking out stops location tracking', async () => {
  const { getCheckin } = await import('@/services/checkin/checkin');
  const { handler, close } = await openList();
  const stopBGLocation = jest.fn(async () => {});
  // Replaced after the list was opened, and it still takes effect because the handler asks for the
  // session anew.
  session = { ...session, stopBGLocation };
  handler.checkoutAndDisconnect();
  await waitFor(() => expect(navigate).toHaveBeenCalled());
  expect(stopBGLocation).toHaveBeenCalledTimes(1);
  // After a check-out getCheckin returns an empty object and not null, so callers can read its
  // fields without a check.
  expect(await getCheckin()).toEqual({});
  close();
});

test.each([
  ['in view', true],
  ['out of view', false],
])('a list %s reloads after the socket reconnects: %s', async (_, isInView) => {
  const restartApp = jest.mocked((await import('@/platform/lifecycle/restart')).restartApp);
  restartApp.mockClear();
  const { handler, close } = await openList();
  // Each join stores a new object here, so a change of identity tells that the socket is back,
  // also for the list out of view, where nothing else happens.
  const { wsUserMeta } = handler.getState();
  // The first join must not count as a reconnect, or opening a list would load it twice.
  expect(refresh).not.toHaveBeenCalled();
  isFocused = isInView;
  // The platform ended the check-in while the socket was down.
  backend.world.controlTower.checkins.delete(session.userId);
  // Makes the backend drop its sockets; the client is back after its retry delay of 50 ms.
  await sendRequest(backend, 'POST', '/dev/sockets');
  await waitFor(() => expect(handler.getState().wsUserMeta).not.toBe(wsUserMeta));
  if (isInView) await waitFor(() => expect(restartApp).toHaveBeenCalled());
  expect(refresh).toHaveBeenCalledTimes(isInView ? 1 : 0);
  expect(restartApp).toHaveBeenCalledTimes(isInView ? 1 : 0);
  close();
});

test('a reconnect that fails says nothing', async () => {
  const { close } = await openList();
  type Join = { matchReceive: (reply: object) => void };
  const { joinPush } = session.channel as unknown as { joinPush: Join };
  // Phoenix uses one join push for the first join and for later rejoins, so the callbacks set at
  // the start run again. Handing it an error reply imitates a refused rejoin without involving the
  // server.
  joinPush.matchReceive({ status: 'error', response: {} });
  close();
  expect(showAlert).not.toHaveBeenCalled();
});

test('a refocused list keeps its channel when the list above it unmounts', async () => {
  const under = await openList();
  const over = await openList();
  const { wsUserMeta } = under.handler.getState();
  await under.handler.showCrossCheckinLayout();
  // The lower list has now joined on a channel of its own, with the same topic as the upper
  // list's. Closing the upper list must not leave this newer channel.
  await waitFor(() => expect(under.handler.getState().wsUserMeta).not.toBe(wsUserMeta));
  over.close();
  // The forced reconnect shows that the client still holds the channel. Without it, the backend
  // could merely not have handled a leave yet.
  await sendRequest(backend, 'POST', '/dev/sockets');
  await waitFor(() => expect(isListening()).toBe(true));
  under.close();
  await waitFor(() => expect(isListening()).toBe(false));
});

test('an invitation is deferred until the check-out is cancelled', async () => {
  const { handler, close } = await openList();
  // Set after openList, so the check-out stays at the step that waits for a position. An offer
  // must not appear over that step, nor get lost.
  mockFixHangs = true;
  handler.checkout();
  offer('2-order-503');
  await handler.checkPendingInvitations();
  expect(handler.getState().popupQuest).toBeNull();
  handler.closeCheckinPopup();
  await waitFor(() => expect(handler.getState().popupQuest?.id).toBe('2-order-503'));
  close();
});

test('a check-out with location services off alerts and can be retried', async () => {
  const { handler, close } = await openList();
  handler.applyLayoutFlags({ requireCheckout: true });
  mockIsLocationOn = false;
  handler.checkout();
  await waitFor(() => expect(showAlert).toHaveBeenCalled());
  // A null step means that the attempt is over, so the worker can start the check-out again.
  expect(handler.getState()).toMatchObject({ checkinStep: null, isFarNoticeShown: false });
  close();
});

test('check-in validation times out on a slow control tower', async () => {
  const { handler, close } = await openList();
  backend.world.outages.push({ path: 'checkin-info', answer: 'hang', times: 1 });
  let isValidated = false;
  // Not awaited, so that a validation that hangs fails in waitFor. The flag is set on success
  // only, so the time-out has to end in a normal return and not in a rejection.
  void handler.validateCheckinState().then(() => {
    isValidated = true;
  });
  await waitFor(() => expect(isValidated).toBe(true));
  close();
});

test('an invitation does not navigate back to an unmounted list', async () => {
  const { handler, close } = await openList();
  isFocused = false;
  const { controlTower } = backend.world;
  // Bound before the spy replaces the method, so that the replacement can still ask the real
  // control tower.
  const active = controlTower.active.bind(controlTower);
  const asked = jest.spyOn(controlTower, 'active').mockImplementationOnce((userId) => {
    // Closes the list while its request is being answered. The reply with the invitation then
    // reaches a handler that is already closed, and with isFocused false an open one would
    // navigate to its list.
    close();
    return active(userId);
  });
  // Without the socket event, so that the awaited lookup is the one that finds the invitation.
  controlTower.invite(session.userId, 'BTCH511,2-order-511,2-order-512', 60);
  await handler.checkPendingInvitations();
  await waitFor(() => expect(asked).toHaveBeenCalled());
  expect(navigate).not.toHaveBeenCalled();
});
