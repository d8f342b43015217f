import { location } from './location';

/** An Android phone with GPS on and "Google Location Accuracy" off, whose owner wants it so. */
jest.mock('expo-location', () => ({
  LocationAccuracy: { High: 'high', Balanced: 'balanced' },
  hasServicesEnabledAsync: async () => true,
  getForegroundPermissionsAsync: async () => ({ granted: true }),
  getProviderStatusAsync: async () => ({ gpsAvailable: true, networkAvailable: false }),
  getLastKnownPositionAsync: async () => null,
  getCurrentPositionAsync: async ({ accuracy = 'balanced', mayShowUserSettingsDialog = true }) => {
    if (mayShowUserSettingsDialog) throw new Error('Location settings are not satisfied');
    if (accuracy !== 'high') throw new Error('Current location is unavailable');
    return { coords: { latitude: 19.4, longitude: -99.1 }, timestamp: 1 };
  },
}));

test.each([false, true])('GPS alone is enough, for a low accuracy: %s', async (isLowAccuracy) => {
  const options = { timeoutMs: 5000, maximumAge: 10_000, desiredAccuracy: 100, isLowAccuracy };
  expect(await location.getFix(options)).toMatchObject({ coords: { latitude: 19.4 } });
});
