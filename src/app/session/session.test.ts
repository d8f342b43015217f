/** @jest-environment-options {"customExportConditions": ["node"]} */
import { WebSocket } from 'ws';
import { type Quest } from '@/model/Quest';
import { type GeofenceEvent } from '@/platform/tracking/tracker.types';
import type * as CheckOut from '@/services/fences/checkOut';
import { type NavigationNode } from '@/services/navigation/navigation';
import { channelOf } from '@/services/session/channels';
import type * as Storage from '@/services/storage/storage';
import { type Json } from '../../../backend/http/values';
import { type Backend, startBackend } from '../../../backend/server';
import { logIn } from '../../../backend/testing';
import { sendMessage, workerByPhone } from '../../../backend/world/world';
import type * as Logout from './logout';
import type * as ProfileLoad from './profileLoad';
import type * as SessionStore from './sessionStore';
import type * as Sockets from './sockets';

/**
 * The arrow function in the factory reads this variable when restartApp is called, not when the
 * hoisted mock is set up.
 */
const mockRestart = jest.fn();
jest.mock('@/platform/lifecycle/restart', () => ({ restartApp: () => mockRestart() as void }));

/** The user identified to error reporting and analytics. */
const mockKnown = { reports: '', analytics: '' };
jest.mock('@/platform/vendors/errorReports', () => ({
  errorReports: {
    start: () => {},
    // A null user empties the id, so an empty string means that nobody is identified.
    identify: (user: { id: string } | null) => (mockKnown.reports = user?.id ?? ''),
  },
}));
jest.mock('@/platform/vendors/analytics', () => ({
  analytics: {
    start: async () => {},
    identify: (id: string) => (mockKnown.analytics = id),
    forget: () => (mockKnown.analytics = ''),
  },
}));

const ana = '+525510000001';
/**
 * A check-in at store 2 that belongs to worker 1001, the id the backend gives for the phone number
 * above. Storage holds strings, hence the JSON.
 */
const record = JSON.stringify({ store: { id: 2 }, userId: '1001' });

let backend: Backend;
/**
 * The modules are imported in beforeAll; the type-only imports above give these variables their
 * types without loading anything.
 */
let checkOut: typeof CheckOut;
let storage: typeof Storage;
let logout: typeof Logout;
let profileLoad: typeof ProfileLoad;
let store: typeof SessionStore;
let sockets: typeof Sockets;

beforeAll(async () => {
  backend = await startBackend({ quiet: true });
  // Has to come before the imports below, as the app sets its addresses while its modules load and
  // the backend's port is known only now.
  Object.assign(globalThis, {
    location: { origin: backend.url },
    navigator: { language: 'es-MX' },
    EventSource: class {},
    WebSocket,
  });
  checkOut = await import('@/services/fences/checkOut');
  storage = await import('@/services/storage/storage');
  logout = await import('./logout');
  profileLoad = await import('./profileLoad');
  store = await import('./sessionStore');
  sockets = await import('./sockets');
});
afterAll(() => backend.close());

beforeEach(async () => {
  // Backend and modules are shared by all tests in this file, so whatever an earlier test left in
  // them is reset here. The arrays are emptied in place because the backend holds on to the same
  // ones.
  mockRestart.mockClear();
  backend.world.outages.length = 0;
  backend.world.controlTower.checkins.clear();
  const { auth, refreshToken } = await logIn(backend, ana);
  storage.setOAuthToken({ access_token: auth.slice(7), refresh_token: refreshToken });
  // Comes after the login, whose own requests would otherwise appear in loggedRequests.
  backend.world.asked.length = 0;
});

const loggedRequests = () => backend.world.asked.map(({ method, path }) => `${method} ${path}`);

/** Resolves once the backend has responded, before the app has handled the response. */
async function waitForResponse(path: string) {
  // Looks again on each turn of the event loop, which leaves room for network traffic. Requests
  // made since the list was last emptied count as well, so a test that loads twice must empty it
  // before waiting for the second load.
  while (!loggedRequests().some((request) => request.includes(path))) {
    await new Promise((resolve) => setImmediate(resolve));
  }
}

/**
 * Wires a new session to the real logout and profile load, while the services they start are
 * replaced by functions that note their names in `started`. Storage, the Redux store and the
 * backend remain shared between sessions.
 */
function openSession(onPushHandlers = () => {}) {
  const session = store.createSessionStore();
  // Without a connection the load returns before it requests anything.
  session.set({ hasInternet: true });
  const closeSockets = jest.fn();
  const clearData = logout.createLogout(session, closeSockets);
  const started: string[] = [];
  const start = (name: string) => () => void started.push(name);
  const { retrieveUserProfile: load, applySavedProfile } = profileLoad.createProfileLoad(session, {
    clearData,
    startTracking: async () => start('tracking')(),
    installPushHandlers: () => {
      // Noted before the callback runs, so an installer that throws still appears in the list.
      start('pushes')();
      onPushHandlers();
    },
    openSockets: start('sockets'),
    showDialogs: start('dialogs'),
  });
  return { session, clearData, closeSockets, load, applySavedProfile, started };
}

test('a profile load fills the session and starts the services', async () => {
  const { session, load, started } = openSession();
  await load();
  expect(session.get()).toMatchObject({ isAppReady: true, userId: '1001', phone: ana });
  expect(session.get().taskFilters).toHaveProperty('ALL');
  // Tracking starts as soon as the profile arrives. The other three wait for the parallel
  // requests, and the sockets and dialogs also for the filled session.
  expect(started).toEqual(['tracking', 'pushes', 'sockets', 'dialogs']);
  expect(await storage.storage.get('USER_PHONE')).toBe(ana);
});

test('a vendor SDK that throws stops neither the profile load nor the logout', async () => {
  const fail = () => {
    throw new Error('No native module');
  };
  const { push } = await import('@/platform/vendors/push');
  const { attribution } = await import('@/platform/vendors/attribution');
  const { sessionRecorder } = await import('@/platform/vendors/sessionRecorder');
  // This is the first call in the load's list of vendors, and attribution comes later in it. That
  // attribution is still called proves that one failure does not end the list.
  jest.spyOn(push, 'identify').mockImplementation(fail);
  jest.spyOn(sessionRecorder, 'stop').mockImplementation(fail);
  const identify = jest.spyOn(attribution, 'identify');

  // The installer of the push handlers throws as well, right before the session is filled.
  const { session, load, clearData, started } = openSession(fail);
  await load();
  expect(session.get()).toMatchObject({ isAppReady: true, userId: '1001' });
  expect(identify).toHaveBeenCalledWith(ana);
  expect(started).toContain('sockets');
  await clearData();
  // The session is cleared after the recorder is stopped, so an empty id shows that the logout got
  // past the error.
  expect(session.get().userId).toBe('');
  // The spied modules are shared, and the failing versions would carry over to later tests.
  jest.restoreAllMocks();
});

test("the next worker gets their own records before the load's other requests end", async () => {
  const { store: app } = await import('@/store/store');
  const { setOwner } = await import('@/store/perWorker');
  const { SubmissionActions } = await import('@/store/submission/actions');
  // Sets up the store as a previous worker would leave it: owned by 1002 and with a submission in
  // it.
  app.dispatch(setOwner('1002'));
  app.dispatch(SubmissionActions.setQuestId('1-audit'));
  const loading = openSession().load();
  // The load is still waiting for its parallel requests at this point, but the change of owner was
  // dispatched before they were sent.
  await waitForResponse('task-types');
  expect(app.getState().submission).toMatchObject({ ownerId: '1001', quests: {} });
  await loading;
});

// The load checks the login twice. Ended during the profile request, it starts nothing; ended
// during the later requests, tracking has already been started, but handlers, sockets and dialogs
// are not.
test.each([
  ['users/me', []],
  ['task-types', ['tracking']],
])('a logout during the request to %s aborts the load', async (path, expected) => {
  const { session, clearData, load, started } = openSession();
  const loading = load();
  await waitForResponse(path);
  await Promise.all([clearData(), loading]);
  expect(session.get()).toMatchObject({ isAppReady: true, userId: '', balance: 0 });
  expect(started).toEqual(expected);
  expect(await storage.storage.get('USER_ID')).toBeUndefined();
});

test('a load started during logout does not restore the session', async () => {
  await storage.storage.set('CHECKIN_RECORD', record);
  const { session, clearData, load, started } = openSession();
  // A field left over from the old login, to show that the logout resets it and the load does not
  // bring it back.
  session.set({ status: 'blocked_fraud' });
  // The order matters: clearData runs up to its first await before load begins. The login has then
  // ended but the token is still there, so the load gets past its token check and must be stopped
  // by the login check.
  await Promise.all([clearData(), load()]);
  expect(session.get()).toMatchObject({ isAppReady: true, userId: '' });
  expect(session.get().status).toBeUndefined();
  expect(started).toEqual([]);
  expect(await storage.storage.get('USER_ID')).toBeUndefined();
});

test('the newer of two concurrent loads wins', async () => {
  const { session, load } = openSession();
  const held: (() => void)[] = [];
  // Bound before the spy is installed, or the mock would end up calling itself.
  const read = storage.storage.get.bind(storage.storage);
  jest.spyOn(storage.storage, 'get').mockImplementation(async (key) => {
    // Holds just the first read of the filters, which is the last thing the first load does before
    // it checks whether it is still current. The second load finds `held` filled and reads
    // normally.
    if (key === 'FILTERS' && !held.length) {
      await new Promise<void>((resolve) => held.push(resolve));
    }
    return read(key);
  });
  const first = load();
  await waitForResponse('task-types');
  // The first load already has its profile with the old balance, so only the second one can see
  // 77.
  Object.assign(workerByPhone(backend.world, ana)?.profile ?? {}, { balance: 77 });
  await load();
  // Released after the second load has been applied: load 1 is then older than the last applied
  // load, 2, and gives up.
  held[0]?.();
  await first;
  jest.restoreAllMocks();
  expect(session.get().balance).toBe(77);
});

test('filters that change during a load stay as the worker has set them', async () => {
  const { session, load } = openSession();
  const filter = (isOn: boolean) =>
    storage.storage.set('FILTERS', JSON.stringify({ ALL: { key: 'ALL', switch: isOn } }));
  await filter(true);
  const loading = load();
  await waitForResponse('task-types');
  // The load reads the filters after its parallel requests. If it read them at the start, the
  // worker's change would be undone when the load ends.
  await filter(false);
  await loading;
  expect(session.get().taskFilters.ALL).toMatchObject({ switch: false });
});

test('a saved change outlives a load in flight, and gives way to a later load', async () => {
  const { session, load, applySavedProfile } = openSession();
  await load();
  // The first load has already requested the profile, and that entry would end the wait below at
  // once.
  backend.world.asked.length = 0;
  const earlier = load();
  await waitForResponse('users/me');
  // The change is saved while load 2 is the latest to have started. Load 2 applies it on top of
  // its own profile, which may predate it; load 3 started afterwards and drops it.
  applySavedProfile({ shopperDetails: { vehicle: { plateType: 'odd' } } });
  const merged = { type: 'motorcycle', plateType: 'odd' };
  expect(session.get().shopperDetails.vehicle).toEqual(merged);
  await earlier;
  expect(session.get().shopperDetails.vehicle).toEqual(merged);
  await load();
  // The change was applied locally and not sent to the backend, so the later load shows the
  // backend's own value again.
  expect(session.get().shopperDetails.vehicle).toEqual({ type: 'motorcycle' });
});

test('a worker who picks and delivers still does after a failed request for their type', async () => {
  const { profile } = workerByPhone(backend.world, ana)!;
  // Keeps the original values for the last line of the test, since the backend's own profile
  // object is modified in between.
  const { userTypeId, meta } = profile;
  const modeAfter = async (changes: object) => {
    Object.assign(profile, changes);
    // As after a restart.
    const { session, load } = openSession();
    await load();
    return session.get().userTypeData.meta;
  };
  expect(await modeAfter({})).toMatchObject({ operationMode: 'HYBRID' });
  backend.world.outages.push({ path: '/kelo', answer: 503 });
  const changed = { ...meta, requireCheckin: !meta?.requireCheckin };
  // The type stored by the previous load has the same id and supplies the mode, while the worker's
  // own settings are the new ones.
  expect(await modeAfter({ meta: changed })).toEqual({ ...changed, operationMode: 'HYBRID' });
  // The stored type has another id than 163, so its mode must not be applied to this worker.
  expect(await modeAfter({ userTypeId: 163 })).toEqual(changed);
  Object.assign(profile, { userTypeId, meta });
});

test('a backend outage during a load does not log the worker out', async () => {
  // The load then has to ask the token endpoint for a new token, and the outage makes that fail
  // with 503. Only 400 or 401 from there would mean that the login is over.
  backend.world.sessions.expire(undefined, false);
  backend.world.outages.push({ path: 'auth/oauth/token', answer: 503 });
  const { session, load } = openSession();
  await load();
  // The app is not ready yet, so the error is set even though no login was lost, and the token is
  // kept for another attempt.
  expect(session.get()).toMatchObject({ isAppReady: null, error: { statusCode: 503 } });
  expect(storage.getAccessToken()).not.toBe('');
});

test.each([
  ['an outage', { path: 'users/me', answer: 503 }, null],
  ['a second login', { path: 'users/me', answer: 409 }, { statusCode: 409 }],
  ['an expired login', { path: 'auth/oauth/token', answer: 401 }, { isLoginOver: true }],
])(
  'a silent reload that fails with %s shows only what ends the login',
  async (_, outage, error) => {
    const { session, load } = openSession();
    // This load makes the app ready. Before that, an expired login would log the worker out at
    // once instead of setting an error.
    await load();
    backend.world.sessions.expire(undefined, false);
    backend.world.outages.push(outage);
    await load({ isSilent: true });
    // Makes sure that the reload got as far as the failing request, as the case without an error
    // would otherwise pass for the wrong reason.
    expect(loggedRequests().at(-1)).toContain(outage.path);
    if (error) expect(session.get().error).toMatchObject(error);
    else expect(session.get().error).toBeNull();
  },
);

test('logout checks out while the token is valid, and clears storage even on failure', async () => {
  await storage.storage.set('CHECKIN_RECORD', record);
  const rights = ['CHECKIN_FALLBACK', 'SUPERVISE_STORE'];
  for (const key of rights) await storage.storage.set(key, '9');
  backend.world.outages.push({ path: 'control-tower', answer: 503 });
  const { clearData } = openSession();
  // Both calls share one logout, which is why there is a single token deletion and a single
  // restart below.
  await Promise.all([clearData(), clearData()]);

  expect(loggedRequests()).toEqual([
    'POST /api/control-tower/api/checkout',
    // Once more, as the first one may have been lost.
    'POST /api/control-tower/api/checkout',
    expect.stringContaining('DELETE /api/auth/token/'),
  ]);
  // Both attempts to check out have failed by now, yet the local data must be gone.
  for (const key of ['CHECKIN_RECORD', ...rights]) {
    expect(await storage.storage.get(key)).toBeUndefined();
  }
  expect(storage.getAccessToken()).toBe('');
  expect(mockRestart).toHaveBeenCalledTimes(1);
});

test('a logout after a login on another phone leaves that phone checked in', async () => {
  const { push } = await import('@/platform/vendors/push');
  const sendTags = jest.spyOn(push, 'sendTags');
  const { session, load, clearData } = openSession();
  await storage.storage.set('CHECKIN_RECORD', record);
  // This login ends the one of the current session. The next load learns of it and marks the
  // session as logged in elsewhere, which the logout goes by.
  await logIn(backend, ana, 'new phone');
  backend.world.controlTower.checkIn('1001', { storeId: 2 });
  await load();
  // The error view does this before it logs out.
  session.set({ error: null });

  await clearData();
  expect(backend.world.controlTower.checkins.has('1001')).toBe(true);
  expect(sendTags).not.toHaveBeenCalled();
  // The check-in stays on the backend for the other phone, but this phone forgets it and restarts,
  // since its screens may still show it.
  expect(await storage.storage.get('CHECKIN_RECORD')).toBeUndefined();
  expect(mockRestart).toHaveBeenCalledTimes(1);
});

test('logout stops tracking, user identification and listeners', async () => {
  const { store: app } = await import('@/store/store');
  const { UserActions } = await import('@/store/user');
  const { tracker } = await import('@/platform/tracking/tracker');
  const { getTrackerToken } = await import('@/services/location/trackerToken');
  await (await import('@/services/errors')).startErrorReports();
  await (await import('@/services/analytics')).startAnalytics();
  const { clearData, load, closeSockets } = openSession();
  await load();
  expect(mockKnown).toEqual({ reports: ana, analytics: ana });
  // Requested before the logout, to compare with the one given for the same phone and id
  // afterwards. If the logout left the tracked worker in place, the two could be equal.
  const token = await getTrackerToken(ana, '1001');
  await tracker.start();
  app.dispatch(UserActions.setGeolocationFallback('9'));

  await clearData();
  expect(mockKnown).toEqual({ reports: '', analytics: '' });
  expect(await tracker.isEnabled()).toBe(false);
  expect(await getTrackerToken(ana, '1001')).not.toBe(token);
  expect(closeSockets).toHaveBeenCalled();
  expect(app.getState().user.geolocationFallback).toEqual({});
});

test('logout keeps the country that was chosen at login', async () => {
  const { getCountryMetaData } = await import('@/services/format/countries');
  // The logout ends by applying the stored locale, so this key must survive the clearing of
  // storage for the country to remain Brazil.
  storage.kvstorage.set('QUORVI_LOCALE', 'pt-BR');
  await openSession().clearData();
  expect(getCountryMetaData().cca2).toBe('BR');
});

test('messages to a worker are not shown after logout', async () => {
  const { push } = await import('@/platform/vendors/push');
  const { createPushHandling } = await import('./links/pushHandling');
  const setHandlers = jest.spyOn(push, 'setHandlers');
  const { session, clearData } = openSession();
  // The second call installs the handlers, which ties them to the login of this moment.
  createPushHandling(session, { handleDeepLink: jest.fn(), followLink: jest.fn() })();
  const notification = { notificationID: '1', title: 'Hola, Ana', body: '' };
  // Calls the handler that was installed last, as the push service would. The notification has no
  // launchURL, so the rules ask for a banner.
  const receive = () => setHandlers.mock.lastCall?.[0].onForeground(notification);
  receive();
  expect(session.get().notification).toBe(notification);
  await clearData();
  // The same handler as before, still tied to the login that has ended, so the banner must not be
  // set again.
  receive();
  expect(session.get().notification).toBeNull();
});

test('a socket is reused only for the same worker', async () => {
  // The sockets' real timers would keep the process alive.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  const session = store.createSessionStore();
  const { connectSocketComms, disconnectSocketComms } = sockets.createCommsSocket(session);
  const connect = (userId: string) => {
    session.set({ userId });
    connectSocketComms();
    return session.get().socketComms;
  };
  const first = connect('1001');
  // setImmediate is left out of the fake timers, so this loop gives the real connection time to
  // open.
  while (!first?.isConnected()) await new Promise((resolve) => setImmediate(resolve));
  expect(connect('1001')).toBe(first);
  expect(connect('1002')).not.toBe(first);
  // The previous worker's socket has to be closed, not merely replaced in the session, or it would
  // go on receiving messages.
  expect(first.isConnected()).toBe(false);
  disconnectSocketComms();
  jest.useRealTimers();
});

test('a slow network has time to open the socket and to join', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  const session = store.createSessionStore();
  session.set({ userId: '1001' });
  const tower = sockets.createControlTowerSocket(session, async () => {});
  tower.initWebSocket();
  const { socket } = session.get();
  socket?.connect();
  const channel = await tower.joinWebSocketChannel({ id: 2 }, null);
  const join = channel?.join();
  const onTimeout = jest.fn();
  join?.receive('timeout', onTimeout);
  // No response can arrive before the test yields.
  jest.advanceTimersByTime(25_000);
  await new Promise((resolve) => join?.receive('ok', resolve));
  expect(onTimeout).not.toHaveBeenCalled();
  socket?.disconnect();
  jest.useRealTimers();
});

test('a message is acknowledged only once it is on disk', async () => {
  const { persistor, storeReady } = await import('@/store/store');
  const { asyncStore } = await import('@/platform/storage/asyncStore');
  await storeReady;
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  const session = store.createSessionStore();
  session.set({ userId: '1001' });
  const { connectSocketComms, disconnectSocketComms } = sockets.createCommsSocket(session);
  connectSocketComms();
  const channel = channelOf(session.get().socketComms, 'users:1001');
  /** The server handles pushes in order, so by then it has any earlier acknowledgement. */
  const ping = () => new Promise((resolve) => channel?.push('ping', {}).receive('ok', resolve));
  // An answer proves that the channel is joined, so the message sent below has a receiver.
  await ping();

  const write = jest.spyOn(asyncStore, 'setItem').mockRejectedValue(new Error('Storage is full'));
  // The backend marks this very object as acknowledged, so the test keeps a reference to it.
  const message: Json = { uuid: 'answer', origin: 'chat', event: 'CONVERSATION_UPDATED' };
  sendMessage(backend.world, '1001', message);
  await ping();
  // Forces the write, which fails. The ping that follows would arrive after an acknowledgement, so
  // none can still be on its way when the test looks.
  await persistor.flush();
  await ping();
  expect(write).toHaveBeenCalledWith('root/comms', expect.stringContaining('"answer"'));
  expect(message.acknowledged).toBeUndefined();

  write.mockRestore();
  // Writing works again, so this flush puts the message on disk and the acknowledgement may go
  // out.
  await persistor.flush();
  await ping();
  expect(message.acknowledged).toBe(true);
  disconnectSocketComms();
  jest.useRealTimers();
});

/**
 * A check-in for a whole cluster, with an id derived from the store's: store 2 is in cluster 12,
 * store 3 in cluster 13.
 */
const cluster = (id: number) =>
  JSON.stringify({ store: { id, clusterId: 10 + id }, cluster: true });

// The channel is joined for store 2 in each case. The cluster replaces the store only if the
// stored check-in is for that same store, so cluster 13 must not be used.
test.each([
  ['the store', '', { storeId: 2 }],
  ['the cluster of the check-in', cluster(2), { clusterId: 12 }],
  ['the store, whatever an earlier check-in was for', cluster(3), { storeId: 2 }],
])('joins the channel for %s and keeps it alive', async (_, held, place) => {
  await storage.storage.set('CHECKIN_RECORD', held);
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  const session = store.createSessionStore();
  const push = jest.fn();
  const channel = jest.fn(() => ({ state: 'joined', push }));
  session.set({ userId: '1001', socket: { channel } as never });
  const tower = sockets.createControlTowerSocket(session, async () => {});
  // Started before there is a channel, so the pings have to find the one that is joined later.
  const endPings = tower.startPings();
  await tower.joinWebSocketChannel({ id: 2 }, null);
  const loggedRequests = { userId: '1001', location: null, locale: expect.any(String), ...place };
  expect(channel).toHaveBeenCalledWith('user:1001', loggedRequests);
  jest.advanceTimersByTime(20_000);
  expect(push).toHaveBeenCalledWith('ping', {});
  endPings();
  jest.useRealTimers();
});

test('check-out ignores a check-in stored by another worker', async () => {
  // The record names worker 1001 while 1002 is logged in. The empty request list shows that the
  // mismatch is noticed before the backend is asked.
  await storage.storage.set('LAST_CHECKIN_RECORD', record);
  await storage.storage.set('USER_ID', '1002');
  expect(await checkOut.checkOutContext()).toBe(false);
  expect(loggedRequests()).toEqual([]);
  await storage.storage.removeItem('USER_ID');
});

test('a rejected check-out leaves the worker checked in', async () => {
  const { tracker } = await import('@/platform/tracking/tracker');
  await tracker.start();
  await storage.storage.set('CHECKIN_RECORD', record);
  await storage.storage.set('LAST_CHECKIN_RECORD', record);
  // The backend has no check-in for this worker, as they are cleared before each test, so it
  // rejects the request. Record and tracking must then stay as they are.
  expect(await checkOut.checkOutContext()).toBe(false);
  expect(await storage.storage.get('CHECKIN_RECORD')).toBe(record);
  expect(await tracker.isEnabled()).toBe(true);
  expect(mockRestart).not.toHaveBeenCalled();

  // Now the backend knows the check-in, and the same call succeeds and clears everything the
  // rejected one left.
  backend.world.controlTower.checkIn('1001', { storeId: 2 });
  expect(await checkOut.checkOutContext()).toBe(true);
  expect(await storage.storage.get('CHECKIN_RECORD')).toBeUndefined();
  expect(await tracker.isEnabled()).toBe(false);
  expect(mockRestart).toHaveBeenCalledTimes(1);
});

test('an automatic check-out restarts the app only once nothing is open', async () => {
  const { onGeofenceContext } = await import('@/services/fences/geofenceContext');
  const { setTopLevelNavigator } = await import('@/services/navigation/navigation');
  const tabs = { name: 'TabNavigator' };
  const withdrawal = { name: 'Balance', state: { routes: [{ name: 'WithdrawAmountScreen' }] } };
  let routes: NavigationNode[] = [tabs, { name: 'FormScreen' }];
  // Reads `routes` on every call, so that assigning the variable is enough to navigate.
  setTopLevelNavigator({ dispatch: () => {}, getRootState: () => ({ routes }) });
  await storage.storage.set('LAST_CHECKIN_RECORD', record);
  await storage.storage.set('USER_ENABLE_AUTO_CHECKOUT', '1');
  backend.world.controlTower.checkIn('1001', { storeId: 2 });

  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  await onGeofenceContext({ identifier: 'CURRENT_STORE', action: 'EXIT' } as GeofenceEvent);
  // The check-out itself does not wait for the open form; the restart does.
  expect(backend.world.controlTower.checkins.size).toBe(0);
  await jest.advanceTimersByTimeAsync(5000);
  // The withdrawal screen lies two levels below the root, so looking at the top routes alone would
  // take the app for idle.
  routes = [{ ...tabs, state: { routes: [withdrawal] } }];
  await jest.advanceTimersByTimeAsync(5000);
  expect(mockRestart).not.toHaveBeenCalled();
  routes = [tabs];
  await jest.advanceTimersByTimeAsync(5000);
  expect(mockRestart).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
  setTopLevelNavigator(null);
  await storage.storage.removeItem('USER_ENABLE_AUTO_CHECKOUT');
});

test('a worker who finishes an order away from the store is ready only on returning', async () => {
  const { onGeofenceContext } = await import('@/services/fences/geofenceContext');
  const { updateUserStatus } = await import('@/services/checkin/presence');
  const { tracker } = await import('@/platform/tracking/tracker');
  const fence = { identifier: 'CURRENT_STORE', latitude: 19, longitude: -99, radius: 500 };
  // The fence around the store has to be registered before the worker can walk in and out of it.
  await tracker.addGeofence(fence);
  const checkin = backend.world.controlTower.checkIn('1001', { storeId: 2 });
  await storage.storage.set('CHECKIN_RECORD', record);
  const walk = (action: GeofenceEvent['action']) =>
    onGeofenceContext({ identifier: 'CURRENT_STORE', action } as GeofenceEvent);
  await walk('ENTER');
  await walk('EXIT');
  // The order ends while the worker is outside the fence, so the presence is 'back_to_store' until
  // the next ENTER.
  await updateUserStatus({ id: '1' } as Quest);
  expect(checkin.presence).toBe('back_to_store');
  await walk('ENTER');
  expect(checkin.presence).toBe('ready');
});

// All four arrive with status 200, but a profile has to be an object with at least one key.
// Accepting an empty one would fill the session with blanks and start the services.
test.each(['', 'OK', [], {}])('the profile %j counts as a failed request', async (body) => {
  backend.world.outages.push({ path: 'users/me', answer: 200, body });
  const { session, load, started } = openSession();
  await load();
  expect(session.get().error).toMatchObject({ isLoginOver: false });
  expect(started).toEqual([]);
});

test('the app starts with the default filters when the task types are not a list', async () => {
  // An object in place of the list counts as no task types, so the filters come from the defaults
  // and from storage.
  backend.world.outages.push({ path: 'task-types', answer: 200, body: { types: [] } });
  const { session, load } = openSession();
  await load();
  expect(session.get()).toMatchObject({ isAppReady: true, taskFilters: { ALL: {} } });
});
