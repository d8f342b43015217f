/*
 * Runs `useGate` with a real store and a session made from each test's worker, and checks which
 * route it navigates to, if any. Flags, alerts and permissions are mocked at the platform level,
 * so the services between them and the hook run for real. The flag and permission mocks read
 * module variables that the tests set before rendering; these are not reset between tests.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { type PropsWithChildren } from 'react';
import { showAlert } from '@/platform/dialogs/alert';
import { location } from '@/platform/location/location';
import { type Fix } from '@/platform/location/location.types';
import * as flags from '@/services/flags';
import { ContextManager, noopSessionFunctions, initialSession } from '@/services/session';
import { StoreProvider } from '@/store';
import { storeReady } from '@/store/store';
import { useGate } from './useGate';

/**
 * Jest hoists `jest.mock` above the imports and lets its factory refer to outer variables only if
 * their names start with `mock`.
 */
let mockMaySimulate = false;
// The treatment is looked up on each call, so a test can change `mockMaySimulate` without mocking
// again.
jest.mock('@/platform/vendors/flags', () => ({
  startFlags: () => () => ({
    getTreatment: (name: string) =>
      name === 'bypass_mock_gps_check' && mockMaySimulate ? 'on' : 'off',
    whenReadyFromCache: async () => {},
  }),
}));
jest.mock('@/platform/dialogs/alert', () => ({ showAlert: jest.fn() }));
/** The current permission status, and the result of requesting it. */
let mockPermission = { check: 'granted', request: 'granted' };
// Both functions read `mockPermission` when called, so replacing the object midway through a test
// takes effect at once.
jest.mock('@/platform/device/permissions', () => ({
  permissions: {
    check: async () => mockPermission.check,
    request: async () => mockPermission.request,
  },
}));

// Waits for the store to be restored, so that no test starts with a half-loaded state.
beforeAll(() => storeReady);

const ana = { userId: '1001', phone: '+52551', status: 'active' };

/**
 * The worker's fields are spread last and override the initial session; `{ status: undefined }`
 * therefore stands for somebody without a user id or phone of their own.
 */
function renderGate(worker: object) {
  const navigate = jest.fn<void, [string, unknown?]>();
  const wrapper = ({ children }: PropsWithChildren) => (
    <StoreProvider>
      <ContextManager.Provider value={{ ...initialSession, ...noopSessionFunctions, ...worker }}>
        {children}
      </ContextManager.Provider>
    </StoreProvider>
  );
  // Created once, outside the hook callback. `useGate` has `navigation` among its effect
  // dependencies, so a new object on each render would rerun the check.
  const navigation = { navigate };
  return { navigate, ...renderHook(() => useGate(navigation), { wrapper }) };
}

// The columns are the title, the worker, whether the fix is simulated, whether the flag allows
// that, and the expected route. A null route means that an alert is expected instead.
test.each([
  ['who is known goes in', ana, false, false, 'App'],
  ['nobody knows yet goes to the login', { status: undefined }, false, false, 'AuthStack'],
  ['who is blocked for fraud stays out', { ...ana, status: 'blocked_fraud' }, false, false, null],
  ['who simulates the position stays out', ana, true, false, null],
  ['who may simulate it goes in', ana, true, true, 'App'],
])('a worker %s', async (_, worker, mock, maySimulate, route) => {
  mockMaySimulate = maySimulate;
  const alert = jest.mocked(showAlert).mockClear();
  const coords = { latitude: 19.4, longitude: -99.1 };
  jest.spyOn(location, 'isEnabled').mockResolvedValue(true);
  jest.spyOn(location, 'getFix').mockResolvedValue({ coords, mock, timestamp: 1 } as Fix);
  const { navigate, unmount } = renderGate(worker);
  // Waits for whichever outcome the row expects, since the check goes through several promises
  // first.
  await waitFor(() => expect(route ? navigate : alert).toHaveBeenCalled());
  await act(async () => unmount());
  // Compares the whole list of routes, so a second navigation fails the test too: 'App' must give
  // exactly ['App'], and null must give [].
  expect(navigate.mock.calls.map(([name]) => name)).toEqual(route ? [route] : []);
});

test('a newcomer who has left the gate is not taken away once the flags load', async () => {
  let finish = (_: boolean) => {};
  const load = jest.spyOn(flags, 'flagsLoaded');
  // Holds the flags back until `finish` is called, which lets the test unmount while the check is
  // still waiting.
  load.mockReturnValueOnce(new Promise((resolve) => (finish = resolve)));
  const { navigate, unmount } = renderGate({ ...ana, status: 'created' });
  await waitFor(() => expect(load).toHaveBeenCalled());
  unmount();
  // Resolving now resumes the suspended check. The cleanup in `useGate` has already marked it as
  // cancelled, so it must not navigate.
  await act(async () => finish(true));
  expect(navigate).not.toHaveBeenCalled();
});

test.each([
  ['agrees when asked again', 'denied'],
  ['comes back from the settings', 'blocked'],
])('the gate opens for a worker who %s', async (_, refusal) => {
  mockPermission = { check: refusal, request: refusal };
  const { navigate, result } = renderGate(ana);
  await waitFor(() => expect(result.current.gateState).toBe('askingForLocation'));
  // The first request is still refused, so the hook returns early and the gate stays closed. The
  // second one runs after the permission has changed and must both navigate and leave the asking
  // state.
  await act(() => result.current.requestPermissions());
  expect(navigate).not.toHaveBeenCalled();
  mockPermission = { check: 'granted', request: 'granted' };
  await act(() => result.current.requestPermissions());
  expect(navigate).toHaveBeenCalledWith('App', undefined);
  expect(result.current.gateState).toBe('checking');
});
