/*
 * Runs the stores screen inside its navigator, with a mocked map and a mocked search service. The
 * map mock keeps its latest props in `mockMap`, so a test can read the region shown and call
 * `onRegionChange` as panning would. `beforeEach` switches the location on, puts the worker at
 * latitude 19.43 and lets the search return store 1; a test then overrides what it is about.
 * Start-up can search twice, first at the default location and then at the worker's position, so
 * several tests wait for the second search before they act.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { pause } from '@/lib/pause';
import { strings } from '@/locales';
import { type StoreListing } from '@/model/Quest';
import { permissions } from '@/platform/device/permissions';
import { FIX_ERROR, FixError } from '@/platform/location/fix';
import { location } from '@/platform/location/location';
import * as locationSwitch from '@/platform/location/locationSwitch';
import { type MapMarkerProps, type MapProps, type MapRegion } from '@/platform/map/map.types';
import { getCluster, getStores } from '@/services/api/graphqlApi';
import { k } from '@/services/config';
import { getDefaultLocation, setLastMapLocation } from '@/services/location/location';
import { storage } from '@/services/storage/storage';
import { renderScreen } from '@/testing';
import { fakeMinutes } from '@/testing/fakeMinutes';
import { StoresScreen } from './StoresScreen';

let mockMap: MapProps | undefined;
/**
 * A pin is reduced to its label as pressable text, so tests can find a store by its name and press
 * it.
 */
const MockPin = ({ label, onPress }: MapMarkerProps) => <Text onPress={onPress}>{label}</Text>;
jest.mock('@/platform/map/map', () => ({
  preloadMap: () => {},
  MapView: (props: MapProps) => {
    mockMap = props;
    return props.children;
  },
  MapMarker: (props: MapMarkerProps) => <MockPin {...props} />,
}));
jest.mock('@/platform/vendors/advertising', () => ({ advertising: { log: () => {} } }));
jest.mock('@/platform/device/permissions', () => ({
  permissions: { check: async () => 'granted', request: async () => 'granted' },
}));
// These mocks return nothing by themselves. `beforeEach` gives them their usual answers before
// each test.
jest.mock('@/services/api/graphqlApi', () => ({ getStores: jest.fn(), getCluster: jest.fn() }));

const search = jest.mocked(getStores);
const getClusterMock = jest.mocked(getCluster);
const { CHECKIN_RECORD, LAST_CHECKIN_RECORD, SHOW_CHECKOUT_WARNING, SUPERVISE_STORE } =
  k.storageKeys;

/**
 * All listings share the coordinates of the default position, so two or more of them merge into a
 * cluster marker unless the map is zoomed in far.
 */
const listing = (id: number, clusterId = 0): StoreListing => ({
  store: { id, clusterId, name: `Store ${id}` },
  location: { latitude: 19.43, longitude: -99.13 },
  type: 'SALES',
});
/**
 * The comma after `Data` tells the parser of a `.tsx` file that this is a type parameter and not a
 * JSX tag.
 */
const success = <Data,>(data: Data) => ({ data, error: null, traceId: 'n/a' });

const fix = (latitude: number, longitude: number) => ({
  coords: { latitude, longitude, accuracy: 5, altitude: null, heading: null, speed: null },
  timestamp: 1,
  mock: false,
});

beforeEach(() => {
  jest.spyOn(location, 'isEnabled').mockResolvedValue(true);
  // `spyOn` returns the existing spy if the method is already replaced, so `mockReset` drops calls
  // and answers that an earlier test may have left on it.
  jest.spyOn(location, 'getFix').mockReset().mockResolvedValue(fix(19.43, -99.13));
  search.mockReset().mockResolvedValue(success([listing(1)]));
  // The answer repeats the requested id, so a name such as `Cluster 12` tells which cluster was
  // asked for.
  getClusterMock
    .mockReset()
    .mockImplementation(async (id) => success({ id, name: `Cluster ${id}` }));
});

const openMap = ({ hasInternet = true, supportClustering = true } = {}) =>
  renderScreen(StoresScreen, 'StoresScreen', undefined, {
    session: { hasInternet, userTypeData: { meta: { supportClustering } } },
  });

/** Waits for the search at the worker's position too: it moves the map, also after a test has. */
async function openMapAtWorker(text = /Store 1/) {
  const opened = await openMap();
  // 19.43 is the latitude of the mocked position, so a match on the last call means that the
  // search for the worker has been sent.
  const atWorker = expect.objectContaining({ latitude: 19.43 });
  await waitFor(() => expect(search).toHaveBeenLastCalledWith(atWorker));
  await screen.findByText(text);
  return opened;
}

/**
 * The async `act` lets state updates and promises that are already resolved settle before the test
 * goes on.
 */
const moveTo = (region: MapRegion) => act(async () => void mockMap?.onRegionChange?.(region));
/**
 * At latitude 20, 0.2 degrees of longitude are about 21 km. Even half of that is more than 10 km,
 * so a search here reaches the limit on the distance.
 */
const elsewhere = { latitude: 20, longitude: -100, latitudeDelta: 0.05, longitudeDelta: 0.2 };

test('a stale response does not replace the stores of the visible region', async () => {
  await openMapAtWorker();
  // Will hold the resolver of the first move's search, so that the test decides when that answer
  // arrives. The promise constructor runs at once and replaces this initial function before the
  // map moves.
  let answerLate = (_: Awaited<ReturnType<typeof getStores>>) => {};
  search.mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)));
  await moveTo(elsewhere);
  search.mockResolvedValueOnce(success([listing(3)]));
  await moveTo({ ...elsewhere, latitude: 19.4301, longitude: -99.1301 });
  await screen.findByText(/Store 3/);
  // The answer to the first move comes last, with store 2. The map is at the second region by now,
  // so store 3 has to stay.
  await act(async () => answerLate(success([listing(2)])));
  expect(screen.queryByText(/Store 3/)).toBeTruthy();
});

test('moving the map searches at most 10 km and does not recentre it', async () => {
  await openMapAtWorker();
  await moveTo(elsewhere);
  expect(search).toHaveBeenLastCalledWith(
    expect.objectContaining({ latitude: 20, longitude: -100, distance: 10 }),
  );
  // The map recognises its own region by reference and does not move.
  expect(mockMap?.region).toBe(elsewhere);
  // A shift of 0.000001 degrees of latitude is about 11 cm. It counts as no move, so the number of
  // searches stays the same.
  const searches = search.mock.calls.length;
  await moveTo({ ...elsewhere, latitude: 20.000001 });
  expect(search).toHaveBeenCalledTimes(searches);
});

// The last column is how often the position is requested: three times when it times out, once when
// it is unavailable. In both cases the second search is still at latitude 20, that of the location
// saved before the screen opens.
test.each([
  ['slow', FIX_ERROR.TIMEOUT, 3],
  ['unavailable', FIX_ERROR.UNAVAILABLE, 1],
])('while the position is %s, the map stays in the city', async (_, code, tries) => {
  setLastMapLocation(elsewhere);
  const getFix = jest.spyOn(location, 'getFix').mockRejectedValue(new FixError(code));
  await openMap();
  await waitFor(() => expect(search).toHaveBeenCalledTimes(2));
  expect(search).toHaveBeenLastCalledWith(expect.objectContaining({ latitude: 20 }));
  expect(getFix).toHaveBeenCalledTimes(tries);
});

// The last column is the latitude expected after the worker accepts the app's own request and then
// answers the permission request: 20 is the saved map location, 19.43 the worker's position.
test.each([
  ['refused', 'denied', 20],
  ['granted, which also switches the location on', 'granted', 19.43],
] as const)(
  'when the location is %s, the map shows the right city',
  async (_, answer, latitude) => {
    setLastMapLocation(elsewhere);
    // The location starts switched off. `switchLocationOn` flips this variable, so `isEnabled`
    // gives a different answer after it.
    let isOn = false;
    jest.spyOn(location, 'isEnabled').mockImplementation(async () => isOn);
    jest.spyOn(permissions, 'request').mockResolvedValueOnce(answer);
    jest.spyOn(locationSwitch, 'switchLocationOn').mockImplementation(async () => (isOn = true));
    await openMap();
    const accept = await screen.findByText(strings.locationRequestAccept.toUpperCase());
    // Cleared so that the check below needs a map rendered after the press and cannot pass on
    // earlier props.
    mockMap = undefined;
    fireEvent.press(accept);
    await waitFor(() => expect(mockMap?.region).toMatchObject({ latitude }));
  },
);

test('a search skipped while offline runs on reconnect', async () => {
  const { setSession } = await openMap({ hasInternet: false });
  await waitFor(() => expect(mockMap).toBeDefined());
  expect(search).not.toHaveBeenCalled();
  // The map is not moved and nothing is pressed: the change of `hasInternet` alone has to start
  // the search.
  await setSession({ hasInternet: true });
  await screen.findByText(/Store 1/);
});

test.each([
  ['a trip with another app open', 'app', 2, 19.46, 19.46],
  ['a trip with another page open', 'page', 2, 19.46, 19.46],
  ['a walk', 'app', 2, 19.44, 19.43],
  ['a look at another app', 'app', 0.5, 19.46, 19.43],
])('after %s, the map shows the right district', async (_, away, minutes, latitude, expected) => {
  const { leaveAppFor, pass } = fakeMinutes();
  const { navigate } = await openMapAtWorker();
  // Drops the calls made while the screen opened, so that the count below covers the return only.
  const getFix = jest.spyOn(location, 'getFix').mockClear();
  getFix.mockResolvedValue(fix(latitude, -99.13));
  search.mockClear();
  if (away === 'app') await leaveAppFor(minutes);
  else {
    await navigate('ProfileScreen');
    await pass(minutes);
    await navigate('StoresScreen');
  }
  await waitFor(() => expect(search).toHaveBeenCalled());
  await waitFor(() => expect(getFix).toHaveBeenCalledTimes(minutes > 1 ? 1 : 0));
  // Getting a position yields once.
  await act(() => pause(0));
  // The default location of the location service has to agree with the map, also when a short
  // distance was ignored.
  expect(mockMap?.region.latitude).toBe(expected);
  expect(getDefaultLocation().latitude).toBe(expected);
});

test('a store opens its tasks once to workers who do not check in at clusters', async () => {
  // The store belongs to cluster 12, yet without `supportClustering` it has to open its tasks and
  // not a check-in.
  search.mockResolvedValue(success([listing(4, 12)]));
  const { currentRoute, stack } = await openMap({ supportClustering: false });
  const pin = await screen.findByText(/Store 4/);
  // Both presses share one `act`, so the second comes before the navigation caused by the first
  // has rendered. The stack must still hold `QuestsScreen` only once.
  await act(async () => {
    fireEvent.press(pin);
    fireEvent.press(pin);
  });
  expect(currentRoute()).toMatchObject({ name: 'QuestsScreen', params: { store: { id: 4 } } });
  expect(stack()).toEqual(['StoresScreen', 'QuestsScreen']);
});

test('a failed search shows an error and keeps the previous stores', async () => {
  const { getSession } = await openMap();
  await screen.findByText(/Store 1/);
  const error = { statusCode: 503, statusText: 'down' } as never;
  search.mockResolvedValueOnce({ data: null, error, traceId: 't' });
  await moveTo({ ...elsewhere, latitude: 19.4301, longitude: -99.1301 });
  // The trace id stands beside the error in the response and is merged into the error that the
  // session keeps.
  const shown = { statusCode: 503, statusText: 'down', traceId: 't' };
  await waitFor(() => expect(getSession().error).toEqual(shown));
  expect(screen.queryByText(/Store 1/)).toBeTruthy();
});

test('a profile that fails to load after a login can be loaded again', async () => {
  const updateUserData = jest.fn();
  const error = { statusCode: 503, statusText: 'down', traceId: 't' };
  await renderScreen(StoresScreen, 'StoresScreen', undefined, {
    session: { userId: undefined, error, updateUserData },
  });
  // The session has an error and no user id, so the error is what the screen shows. Its button has
  // to request the profile again.
  fireEvent.press(screen.getByText('OK'));
  expect(updateUserData).toHaveBeenCalledTimes(1);
});

test('a store opens the check-in of its own cluster, not of the one in view', async () => {
  search.mockResolvedValue(success([listing(4, 12), listing(6, 13)]));
  const { currentRoute } = await openMapAtWorker(/Cluster 12/);
  // 0.0005 degrees of longitude are about 52 m here, a zoom at which stores are no longer
  // clustered, so both stores at this location get their own pin. The screen has shown cluster 12
  // and store 6 is in cluster 13, so using the cluster in view would open the wrong check-in.
  await moveTo({ ...elsewhere, longitudeDelta: 0.0005, latitude: 19.43, longitude: -99.13 });
  fireEvent.press(await screen.findByText(/Store 6/));
  await waitFor(() =>
    expect(currentRoute()).toMatchObject({
      name: 'CheckinCluster',
      params: { cluster: { id: 13 } },
    }),
  );
});

test("a supervisor gets the store's own tasks, though it belongs to a cluster", async () => {
  search.mockResolvedValue(success([listing(6, 13)]));
  // The value is a JSON list of store ids. Store 6 is in it, which outweighs its cluster 13.
  await storage.set(SUPERVISE_STORE, '[6]');
  const { currentRoute } = await openMapAtWorker(/Store 6/);
  fireEvent.press(screen.getByText(/Store 6/));
  await waitFor(() =>
    expect(currentRoute()).toMatchObject({ name: 'QuestsScreen', params: { store: { id: 6 } } }),
  );
});

// The second column is the storage key that is set. Both cases also have a last check-in at store
// 2 and must reach its tasks without a press.
test.each([
  ['who is checked in sees the tasks of that store at once', CHECKIN_RECORD],
  [
    'who was checked out automatically is taken to the store for the warning',
    SHOW_CHECKOUT_WARNING,
  ],
])('a worker %s', async (_, key) => {
  const record = JSON.stringify({ store: { id: 2 }, date: new Date().toISOString() });
  await storage.set(LAST_CHECKIN_RECORD, record);
  // A check-in is stored as the whole record, the warning as a plain flag. For the warning, the
  // store therefore has to come from the last check-in.
  await storage.set(key, key === CHECKIN_RECORD ? record : '1');
  const { currentRoute } = await openMap();
  await waitFor(() =>
    expect(currentRoute()).toMatchObject({ name: 'QuestsScreen', params: { store: { id: 2 } } }),
  );
  // The task list has not read the flag yet.
  if (key === SHOW_CHECKOUT_WARNING) expect(await storage.get(key)).toBe('1');
});

test('from another tab, the map leads a checked-in worker back to the open list', async () => {
  const store = { id: 2, name: 'Roma' };
  await storage.set(CHECKIN_RECORD, JSON.stringify({ store }));
  const params = { store, userId: '1001', userTypeId: 1 };
  // The stack starts at the task list, which is an empty component here, with `StoresScreen`
  // registered beside it.
  const { navigate, stack } = await renderScreen(() => null, 'QuestsScreen', params, {
    screens: { StoresScreen },
  });
  await navigate('StoresScreen');
  await waitFor(() => expect(stack()?.at(-1)).toBe('QuestsScreen'));
  // A single entry shows that the worker went back to the open list. A second list pushed on top
  // would make the stack longer.
  expect(stack()).toEqual(['QuestsScreen']);
});

test('another worker’s check-out does not cause a redirect', async () => {
  // The record names worker 1002, so the warning flag is not enough by itself: the last check-in
  // has to belong to the current worker.
  const record = { store: { id: 2 }, userId: '1002', date: new Date().toISOString() };
  await storage.set(LAST_CHECKIN_RECORD, JSON.stringify(record));
  await storage.set(SHOW_CHECKOUT_WARNING, '1');
  await openMap();
  // The position request is the last step of start-up.
  await waitFor(() => expect(search).toHaveBeenCalledTimes(2));
  await act(async () => expect(await storage.get(SHOW_CHECKOUT_WARNING)).toBe(''));
  expect(screen.getByText(/Store 1/)).toBeTruthy();
});
