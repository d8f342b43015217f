import { act, configure, renderHook, waitFor } from '@testing-library/react-native';
import { type PropsWithChildren } from 'react';
import { showAlert } from '@/platform/alert';
import { location } from '@/platform/location';
import { type Fix } from '@/platform/location.types';
import { type ScreenNavigation } from '@/services/screen.types';
import { ContextManager, idleFunctions, initialSession } from '@/services/session';
import { StoreProvider } from '@/store';
import { storeReady } from '@/store/store';
import { useGate } from './useGate';

let mockMaySimulate = false;
jest.mock('@/platform/flags', () => ({
  startFlags: () => () => ({
    getTreatment: (name: string) =>
      name === 'bypass_mock_gps_check' && mockMaySimulate ? 'on' : 'off',
    whenReadyFromCache: async () => {},
  }),
}));
jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('@/platform/permissions', () => ({ permissions: { check: async () => 'granted' } }));

configure({ asyncUtilTimeout: 10_000 });
beforeAll(() => storeReady);

const ana = { userId: '1001', phone: '+52551', status: 'active' };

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
  const navigate = jest.fn();
  const wrapper = ({ children }: PropsWithChildren) => (
    <StoreProvider>
      <ContextManager.Provider value={{ ...initialSession, ...idleFunctions, ...worker }}>
        {children}
      </ContextManager.Provider>
    </StoreProvider>
  );
  const { unmount } = renderHook(() => useGate({ navigate } as unknown as ScreenNavigation), {
    wrapper,
  });
  await waitFor(() => expect(route ? navigate : alert).toHaveBeenCalled());
  await act(async () => unmount());
  expect(navigate.mock.calls.map(([name]: [string]) => name)).toEqual(route ? [route] : []);
});
