import axios from 'axios';
import * as errors from '@/services/errors';
import { backend } from '@/testing';
import { getPlaceLocation, searchPlaces } from './addressApi';

const store = { latitude: 19.4136, longitude: -99.1632 };

test.each([
  ['near the store', store, 'location=19.4136,-99.1632&radius=20000'],
  ['of a store without a position', null, ''],
])('searches for addresses %s', async (_, near, area) => {
  const get = jest.spyOn(axios, 'get');
  expect(await searchPlaces('Orizaba 210', 'MX', near)).toHaveLength(1);
  const { key: _key, ...params } = get.mock.lastCall?.[1]?.params as Record<string, string>;
  expect(params).toEqual({
    ...{ input: 'Orizaba 210', components: 'country:mx' },
    ...Object.fromEntries(new URLSearchParams(area)),
  });
});

test("reports a refusal of Google's key once, and no search without a result", async () => {
  const report = jest.spyOn(errors, 'reportError').mockImplementation();
  expect(await searchPlaces('Nowhere', 'MX')).toEqual([]);
  expect(await getPlaceLocation('unknown')).toBeUndefined();
  expect(report).not.toHaveBeenCalled();

  const answer = { answer: 200, body: { status: 'REQUEST_DENIED' } };
  backend.world.outages.push({ path: 'maps/api', ...answer });
  await searchPlaces('Orizaba', 'MX');
  await getPlaceLocation('place-1');
  expect(report.mock.calls).toEqual([
    [new Error('maps-api'), { status: 'REQUEST_DENIED', path: 'place/autocomplete' }],
  ]);
});
