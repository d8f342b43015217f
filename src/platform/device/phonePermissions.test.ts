/*
 * Runs `permissions` against faked native modules, first as Android 12 and then as an iPhone. The
 * fakes read the two sets and the iOS response at the moment they are called, so a test sets up
 * the phone by changing these before it asks. Nothing clears the sets between tests, so what the
 * first test allows stays allowed in the later ones.
 */
import { PermissionsAndroid, Platform } from 'react-native';
import { permissions } from './permissions';

/** The permissions that the worker grants. */
const mockAllowed = new Set<string>();
/** The permissions granted before the request. */
const mockGranted = new Set<string>();
const mockResult = (name: string) => (mockAllowed.has(name) ? 'granted' : 'never_ask_again');

// Jest hoists this call above the imports. Its factory may use outer variables only if their names
// start with "mock".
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
      check: async (name: string) => mockGranted.has(name),
      // Like Android 12, denies a request for fine location alone without prompting.
      request: async (name: string) => (name === 'fine' ? 'denied' : mockResult(name)),
      requestMultiple: async (names: string[]) =>
        Object.fromEntries(names.map((name) => [name, mockResult(name)])),
    },
  };
  // The fakes shadow two exports, and the rest is looked up on the real module through the
  // prototype. Spreading that module instead would run all its lazy getters.
  return Object.setPrototypeOf(android, jest.requireActual('react-native')) as typeof android;
});
jest.mock('expo-camera', () => ({ Camera: {} }));
jest.mock('expo-image-picker', () => ({}));
/** What iOS says about the location permission. */
let mockIosLocation: object;
jest.mock('expo-location', () => ({
  getForegroundPermissionsAsync: async () => mockIosLocation,
  requestForegroundPermissionsAsync: async () => mockIosLocation,
}));
jest.mock('react-native-onesignal', () => ({}));

test('requests fine and coarse location together on Android 12', async () => {
  mockAllowed.add('coarse').add('camera');
  // The joint request yields "granted" for coarse but "never_ask_again" for fine, and approximate
  // location alone has to count as blocked.
  expect(await permissions.request('location')).toBe('blocked');
  mockAllowed.add('fine');
  expect(await permissions.request('location')).toBe('granted');
  expect(await permissions.request('camera')).toBe('granted');
});

test('does not request a permission that is already granted', async () => {
  // The first test already allowed the camera, so a request would return "granted" too. Only the
  // spy can tell that none was made.
  mockGranted.add('camera');
  const request = jest.spyOn(PermissionsAndroid, 'request');
  expect(await permissions.request('camera')).toBe('granted');
  expect(request).not.toHaveBeenCalled();
});

test.each([
  ['granted', { granted: true, canAskAgain: true, ios: { accuracy: 'full' } }],
  ['blocked', { granted: true, canAskAgain: true, ios: { accuracy: 'reduced' } }],
  ['blocked', { granted: false, canAskAgain: false, ios: { accuracy: 'full' } }],
  ['denied', { granted: false, canAskAgain: true, ios: { accuracy: 'full' } }],
])('the location permission of an iPhone is %s: %j', async (result, response) => {
  // `permissions` was imported while the OS was "android", so this affects only code that reads
  // `Platform.OS` when called.
  jest.replaceProperty(Platform, 'OS', 'ios');
  mockIosLocation = response;
  expect(await permissions.check('location')).toBe(result);
  expect(await permissions.request('location')).toBe(result);
});
