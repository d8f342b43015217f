import { permissions } from './permissions';

/** What the worker allows. */
const mockAllowed = new Set<string>();
const mockAnswer = (name: string) => (mockAllowed.has(name) ? 'granted' : 'never_ask_again');

jest.mock('react-native', () => {
  const android = {
    Platform: { OS: 'android', Version: 31 },
    PermissionsAndroid: {
      PERMISSIONS: {
        ACCESS_FINE_LOCATION: 'fine',
        ACCESS_COARSE_LOCATION: 'coarse',
        CAMERA: 'camera',
      },
      RESULTS: { GRANTED: 'granted', NEVER_ASK_AGAIN: 'never_ask_again' },
      // As Android 12 does it: the exact position alone is not even asked about.
      request: async (name: string) => (name === 'fine' ? 'denied' : mockAnswer(name)),
      requestMultiple: async (names: string[]) =>
        Object.fromEntries(names.map((name) => [name, mockAnswer(name)])),
    },
  };
  return Object.setPrototypeOf(android, jest.requireActual('react-native')) as typeof android;
});
jest.mock('expo-camera', () => ({ Camera: {} }));
jest.mock('expo-image-picker', () => ({}));
jest.mock('expo-location', () => ({}));
jest.mock('react-native-onesignal', () => ({}));

test('a worker with Android 12 is asked for the exact position', async () => {
  mockAllowed.add('coarse').add('camera');
  expect(await permissions.request('location')).toBe('blocked');
  mockAllowed.add('fine');
  expect(await permissions.request('location')).toBe('granted');
  expect(await permissions.request('camera')).toBe('granted');
});
