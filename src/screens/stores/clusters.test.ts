/*
 * Checks how stores turn into map markers at different zoom levels. `shown` makes a region from a
 * width in metres and runs it through `buildIndex` and `markersInRegion`, so the cases can be
 * written in metres.
 */
import { type StoreListing } from '@/model/Quest';
import { getDelta } from '@/services/location/location';
import { buildIndex, markersInRegion, clusterCoordinates } from './clusters';

/**
 * At this latitude a degree of longitude is about 105 km, hence the 105,000 in the helpers below.
 */
const centre = { latitude: 19.4326, longitude: -99.1332 };
const width = 375;

/** A store `east` metres east of the map's centre. */
const store = (id: number, east: number, rest: Partial<StoreListing> = {}): StoreListing => ({
  store: { id },
  type: 'SALES',
  location: { ...centre, longitude: centre.longitude + east / 105_000 },
  ...rest,
});

/** The markers on a map `metres` wide: stores by id, clusters by size. */
const shown = (stores: StoreListing[], metres: number) => {
  const region = {
    ...getDelta(centre.latitude, centre.longitude, 0),
    longitudeDelta: metres / 105_000,
  };
  return markersInRegion(
    buildIndex(stores),
    { ...region, latitudeDelta: region.longitudeDelta * 2 },
    width,
  );
};

// A map 3000 m wide rounds to zoom 14, where 300 m are about 33 points and 900 m about 100, so the
// radius of 80 joins only the first pair. At 800 m the zoom is 16 and the same 300 m are about 133
// points. Markers are looked up to 1.5 widths from the centre, 4500 m here, which leaves out the
// store at 9000 m.
test.each<[string, StoreListing[], number, string[]]>([
  ['distant stores get their own pins', [store(1, 0), store(2, 900)], 3000, ['1', '2']],
  ['nearby stores are clustered', [store(1, 0), store(2, 300)], 3000, ['(2)']],
  ['zooming in splits a cluster', [store(1, 0), store(2, 300)], 800, ['1', '2']],
  ['a store without an id has no pin', [store(0, 0), store(2, 900)], 3000, ['2']],
  ['stores far off screen are not rendered', [store(1, 0), store(2, 9000)], 3000, ['1']],
])('%s', (_, stores, metres, expected) => {
  const names = shown(stores, metres).map((marker) =>
    marker.kind === 'store' ? String(marker.listing.store.id) : `(${marker.count})`,
  );
  expect(names.sort()).toEqual(expected);
});

test('a cluster lists its stores, and each store keeps its index in the response', () => {
  const stores = [store(1, 0), store(2, 100), store(3, 900)];
  const markers = shown(stores, 3000);
  const group = markers.find((marker) => marker.kind === 'cluster');
  // The id comes from another index, but fits this one because the same stores in the same order
  // give the same cluster ids.
  const locations = group && clusterCoordinates(buildIndex(stores), group.id);
  expect(locations).toEqual([stores[0]?.location, stores[1]?.location]);
  expect(markers.find((marker) => marker.kind === 'store')).toMatchObject({ position: 3 });
});

test('stores at the same location are spread apart', () => {
  const metres = 100;
  const places = shown([store(1, 0), store(2, 0), store(3, 0)], metres).map(
    ({ at }) => at.longitude,
  );
  const [left = 0, middle = 0, right = 0] = places.sort((a, b) => a - b);
  // A width of 100 m rounds to zoom 19, above the last clustered level of 18. The three pins are
  // moved by -60, 0 and 60 points, so each gap is 60.
  const pixel = metres / 105_000 / width;
  expect((middle - left) / pixel).toBeGreaterThan(50);
  expect((right - middle) / pixel).toBeGreaterThan(50);
});
