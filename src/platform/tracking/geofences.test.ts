import { type Fix } from '@/platform/location/location.types';
import { isWithin } from './geofences';

const store = { identifier: 'STORE', latitude: 19.4326, longitude: -99.1332, radius: 500 };

/** An exit checks the worker out, so an inaccurate fix must not count as one. */
test.each([
  [490, 5, true],
  [490, 100, true],
  [520, 100, undefined],
  [520, 5, false],
  [520, null, false],
])('%i m from the store with accuracy %s: inside is %s', (metres, accuracy, expected) => {
  const coords = { ...store, latitude: store.latitude + metres / 111_195, accuracy };
  expect(isWithin(store, { coords } as unknown as Fix)).toBe(expected);
});
