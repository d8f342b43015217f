/*
 * Mounts the session provider against the test backend and checks what outlives a closed screen.
 * The tracker runs on a simulated phone, through which the tests raise geofence events, and a
 * small screen component exposes the current session. Counts of network listeners, backend
 * connections and sent pushes then show whether a reopened app has doubled anything or still acts
 * for an earlier worker.
 */
import { act, render, waitFor } from '@testing-library/react-native';
import { WebSocket } from 'ws';
import { headlessTask } from '@/app/headlessTask';
import { links } from '@/platform/lifecycle/links';
import { network } from '@/platform/network/network';
import { tracker } from '@/platform/tracking/tracker';
import { type PositionSource } from '@/platform/tracking/tracker.types';
import { openOffer } from '@/services/checkin/openOffer';
import { emitAppEvent } from '@/services/events';
import { setTopLevelNavigator } from '@/services/navigation/navigation';
import { type Session, useSession } from '@/services/session';
import { backend, logInAs } from '@/testing';
import { ContextManagerProvider } from './ContextManagerProvider';

type Reporters = Parameters<PositionSource['define']>[0];

/** The OS side of the tracker. */
const mockPhone = { isTracking: false, report: undefined as Reporters | undefined };
// The tracker's own logic is the real one; just the phone below it is replaced. Jest hoists this
// call above the imports and lets the factory use outer variables whose names start with "mock".
jest.mock('@/platform/tracking/tracker', () => {
  const source: PositionSource = {
    // Keeps the app's reporters, so that a test can raise a fence event as the OS would.
    define: (reporters) => void (mockPhone.report = reporters),
    isRunning: async () => mockPhone.isTracking,
    isAvailable: async () => true,
    start: async () => void (mockPhone.isTracking = true),
    stop: async () => void (mockPhone.isTracking = false),
    changePace: async () => {},
    watchGeofences: async () => {},
  };
  const { createTracker } = jest.requireActual('@/platform/tracking/createTracker');
  return { tracker: createTracker(source) };
});

const ana = '+525510000001';
const luis = '+525510000002';

/** The session of the mounted app, once its screens are shown. */
let session: Session | undefined;
/**
 * Unsubscribing removes the listener, so the size shows how many are still active.
 */
const networkListeners = new Set<unknown>();

beforeEach(() => {
  // The app's addresses are set at import, before the backend has a port.
  class BackendSocket extends WebSocket {
    constructor(address: string) {
      // Scheme and host are swapped for the backend's and the path stays. Replacing "http" with
      // "ws" gives the matching socket scheme.
      super(address.replace(/^\w+:\/\/[^/]+/, backend.url.replace('http', 'ws')));
    }
  }
  class PushEvents {
    close() {}
  }
  Object.assign(globalThis, { WebSocket: BackendSocket, EventSource: PushEvents });
  jest.spyOn(links, 'initial').mockResolvedValue(null);
  jest.spyOn(network, 'watch').mockImplementation((listener) => {
    networkListeners.add(listener);
    // Reports the connection after the call to watch has returned, not during it.
    setTimeout(() => listener(true));
    return () => void networkListeners.delete(listener);
  });
});

afterEach(() => session?.socketComms?.disconnect());

function Screen() {
  // Assigned on every render, so the tests read the latest session.
  session = useSession();
  return null;
}

/** Returns a function that closes the app, which leaves JS running. */
function openApp(): () => void {
  // Without this, profileLoaded could pass on the session of the previous mount.
  session = undefined;
  const app = render(
    <ContextManagerProvider>
      <Screen />
    </ContextManagerProvider>,
  );
  return app.unmount;
}

const profileLoaded = () => waitFor(() => expect(session?.socketComms?.isConnected()).toBe(true));

/** Walks into a drop-off geofence and out again. Returns who was sent a push. */
async function pushesOnArrival(): Promise<unknown[]> {
  const identifier = 'DROPOFF_345';
  // Emptied in place, so that pushes from an earlier walk are not counted again.
  backend.world.sent.length = 0;
  await tracker.addGeofence({ identifier, latitude: 19.4, longitude: -99.1, radius: 100 });
  await act(async () => {
    await mockPhone.report?.fence(identifier, true);
    await mockPhone.report?.fence(identifier, false);
  });
  const pushes = backend.world.sent.filter(({ path }) => path === 'notifications');
  return pushes.flatMap(({ body }) => (body as Record<string, unknown>).include_external_user_ids);
}

test('however often the app is opened while JS keeps running, one session runs', async () => {
  await logInAs(ana);
  tracker.defineTasks(headlessTask);
  // The OS has started the app for a geofence event, without a screen.
  expect(await pushesOnArrival()).toEqual([]);

  for (let visit = 0; visit < 3; visit++) {
    const closeApp = openApp();
    await profileLoaded();
    expect(await pushesOnArrival()).toEqual([ana]);
    expect(networkListeners.size).toBe(1);
    expect(backend.world.connections.size).toBe(1);
    closeApp();
    expect(await pushesOnArrival()).toEqual([ana]);
  }
});

test('a logout goes on while the app is closed and opened, and another worker logs in', async () => {
  await logInAs(ana);
  const closeApp = openApp();
  await profileLoaded();
  // Not awaited: the logout has to be still running when the app closes and opens again.
  const logout = session?.clearData();
  closeApp();
  openApp();
  await act(() => logout);
  expect(session).toMatchObject({ isAppReady: true, userId: '' });

  const { userId } = await logInAs(luis);
  await act(() => session?.updateUserData());
  await profileLoaded();
  expect(session?.userId).toBe(userId);
  expect(await pushesOnArrival()).toEqual([luis]);
  expect(backend.world.connections.size).toBe(1);
});

test("an offer hides the profile's dialogs, and so does a task", async () => {
  await logInAs(ana);
  openApp();
  await profileLoaded();
  // The navigator is replaced before the event, so a listener that reads the routes finds the new
  // ones.
  const open = (...routes: string[]) => {
    const state = { routes: routes.map((name) => ({ name })) };
    setTopLevelNavigator({ dispatch: () => {}, getRootState: () => state });
    emitAppEvent('navigated');
  };
  const isHiddenBy = async (opening: () => void) => {
    // Shown anew for each case, so a dialog hidden by the previous one does not count.
    await act(async () => session?.showUpdatedPrivacyPolicy());
    await act(async () => opening());
    return !session?.showingUpdatedPrivacyPolicy;
  };
  expect(await isHiddenBy(() => open('TabNavigator'))).toBe(false);
  expect(await isHiddenBy(() => openOffer.set({ isOpen: true }))).toBe(true);
  // Closed again, so that in the next case the open task alone can hide the dialog.
  openOffer.set({ isOpen: false });
  expect(await isHiddenBy(() => open('TabNavigator', 'FormScreen'))).toBe(true);
});
