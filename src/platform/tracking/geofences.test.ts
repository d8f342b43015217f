import { type Fix } from '@/platform/location/location.types';
import { addGeofence, changeOf, isWithin, removeGeofences } from './geofences';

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

const add = (radius = store.radius) => addGeofence({ ...store, radius });
const report = (isInside: boolean) => changeOf(store.identifier, isInside);

/** The open task list adds the store's geofence again, and may do so while the worker leaves. */
test.each<[string, () => void, string | undefined, string | undefined]>([
  ['is new', removeGeofences, 'ENTER', undefined],
  ['the worker was inside of', () => report(true), 'ENTER', 'EXIT'],
  ['the worker has left', () => [report(true), report(false)], 'ENTER', undefined],
  ['was larger', () => [add(900), report(true)], 'ENTER', undefined],
])('a geofence that is added again and %s', (_, before, inside, outside) => {
  for (const [isInside, expected] of [[true, inside] as const, [false, outside] as const]) {
    removeGeofences();
    add();
    before();
    add();
    add();
    expect(report(isInside)).toBe(expected);
    expect(report(isInside)).toBeUndefined();
  }
});
