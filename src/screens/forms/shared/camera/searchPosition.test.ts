import { FIX_ERROR, FixError } from '@/platform/location/fix';
import { location } from '@/platform/location/location';
import { type Fix } from '@/platform/location/location.types';
import { splitio } from '@/services/flags';
import { searchPosition } from './searchPosition';

const coords = {
  latitude: 1,
  longitude: 2,
  accuracy: 5,
  altitude: null,
  heading: null,
  speed: null,
};
const fix: Fix = { coords, timestamp: 7, mock: true };
const fails = (code: number) => Promise.reject(new FixError(code));

const getFix = jest.spyOn(location, 'getFix');
let end = () => {};

/** What the camera was told, in order. */
function search(method: string, requestAccess = async () => true) {
  jest.spyOn(splitio, 'getInstance').mockReturnValue({
    getTreatment: () => method,
    whenReadyFromCache: async () => {},
  });
  const told: unknown[] = [];
  end = searchPosition({
    onFound: ({ mocked, coords: place }) => told.push([place.latitude, mocked]),
    onWaiting: (isWaiting) => told.push(isWaiting ? 'wait' : 'go on'),
    onDenied: () => told.push('refused'),
    requestAccess,
  });
  return told;
}
const after = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(location, 'isEnabled').mockResolvedValue(true);
  getFix.mockReset().mockResolvedValue(fix);
});
afterEach(() => {
  end();
  jest.useRealTimers();
});

test.each([
  ['geolocation_one', ['wait', [1, true]]],
  ['geolocation_two', ['wait', [1, true]]],
  ['control', ['go on', [1, true]]],
])('%s finds the position', async (method, expected) => {
  const told = search(method);
  await after(10);
  expect(told).toEqual(expected);
});

test('a search that takes too long lets the worker go on, and looks less closely', async () => {
  getFix.mockImplementationOnce(() => fails(FIX_ERROR.TIMEOUT));
  const told = search('geolocation_one');
  await after(10);
  expect(told).toEqual(['wait', 'go on', [1, true]]);
  expect(getFix.mock.calls.map(([{ isLowAccuracy }]) => isLowAccuracy)).toEqual([false, true]);
});

test.each(['geolocation_two', 'control'])(
  '%s asks a service that fails at once again each second, until the camera closes',
  async (method) => {
    getFix.mockImplementation(() => fails(FIX_ERROR.UNAVAILABLE));
    search(method);
    await after(3500);
    expect(getFix).toHaveBeenCalledTimes(4);
    end();
    await after(5000);
    expect(getFix).toHaveBeenCalledTimes(4);
  },
);

test('a refused permission, whenever it shows, ends the search', async () => {
  getFix.mockImplementation(() => fails(FIX_ERROR.DENIED));
  for (const method of ['geolocation_one', 'geolocation_two', 'control']) {
    const told = search(method);
    await after(3000);
    expect(told.at(-1)).toBe('refused');
  }
  expect(getFix).toHaveBeenCalledTimes(3);
});
