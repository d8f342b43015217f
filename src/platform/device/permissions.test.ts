import { location } from '@/platform/location/location';
import { permissions } from './permissions.web';

/** `errorCode`: how the browser answers a position request, undefined for a position. */
function stubBrowser(state: PermissionState, errorCode: number | undefined) {
  const getCurrentPosition: Geolocation['getCurrentPosition'] = (onPosition, onError) =>
    errorCode
      ? onError?.({ code: errorCode } as GeolocationPositionError)
      : onPosition({ coords: {}, timestamp: 1 } as GeolocationPosition);
  const value = {
    geolocation: { getCurrentPosition },
    permissions: { query: async () => ({ state }) },
  };
  Object.defineProperty(globalThis, 'navigator', { value, configurable: true });
}

test.each<[string, PermissionState, number | undefined, string]>([
  ['refuses in Safari', 'prompt', 1, 'denied'],
  ['agrees in Safari', 'prompt', undefined, 'granted'],
  ['agrees in Safari where there is no position', 'prompt', 2, 'granted'],
  ['refuses in Chromium', 'denied', 1, 'blocked'],
])('a worker who %s', async (_, state, errorCode, result) => {
  stubBrowser(state, 1);
  await location.getFix({ timeoutMs: 1000, maximumAge: 0, desiredAccuracy: 100 }).catch(() => {});
  expect(await permissions.check('location')).not.toBe('granted');

  stubBrowser(state, errorCode);
  expect(await permissions.request('location')).toBe(result);
  expect(await permissions.check('location')).toBe(result);
});
