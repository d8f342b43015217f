/*
 * Runs the position search under three flag values with a fake clock and a stubbed location
 * service. The `search` helper starts a search and records its callbacks in one list, so the tests
 * can check their order as well as their content. Each test ends by cancelling the latest search.
 */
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
/**
 * `mock` is true so that the tests can see it arrive as `mocked`.
 */
const fix: Fix = { coords, timestamp: 7, mock: true };
const fails = (code: number) => Promise.reject(new FixError(code));

const getFix = jest.spyOn(location, 'getFix');
let cancel = () => {};

/** Returns the callback calls, in order. */
function search(method: string, requestAccess = async () => true) {
  jest.spyOn(splitio, 'getInstance').mockReturnValue({
    getTreatment: () => method,
    whenReadyFromCache: async () => {},
  });
  const calls: unknown[] = [];
  cancel = searchPosition({
    onFound: ({ mocked, coords: place }) => calls.push([place.latitude, mocked]),
    onWaiting: (isWaiting) => calls.push(isWaiting ? 'wait' : 'unblock'),
    onDenied: () => calls.push('denied'),
    requestAccess,
  });
  return calls;
}
/**
 * The async variant lets pending promises run between timers, which the awaits in the retry loop
 * need.
 */
const after = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(location, 'isEnabled').mockResolvedValue(true);
  // The reset drops the call count and any failing implementation left by the previous test.
  getFix.mockReset().mockResolvedValue(fix);
});
afterEach(() => {
  cancel();
  jest.useRealTimers();
});

// `control` starts with low accuracy, so it reports `unblock` where the other two report `wait`.
test.each([
  ['geolocation_one', ['wait', [1, true]]],
  ['geolocation_two', ['wait', [1, true]]],
  ['control', ['unblock', [1, true]]],
])('%s finds the position', async (method, expected) => {
  const calls = search(method);
  await after(10);
  expect(calls).toEqual(expected);
});

test('a timeout unblocks the shutter and retries with low accuracy', async () => {
  getFix.mockImplementationOnce(() => fails(FIX_ERROR.TIMEOUT));
  const calls = search('geolocation_one');
  await after(10);
  expect(calls).toEqual(['wait', 'unblock', [1, true]]);
  // The first attempt asks for high accuracy; the timeout switches the second to low.
  expect(getFix.mock.calls.map(([{ isLowAccuracy }]) => isLowAccuracy)).toEqual([false, true]);
});

test.each(['geolocation_two', 'control'])(
  '%s retries a failing location service every second until cancelled',
  async (method) => {
    getFix.mockImplementation(() => fails(FIX_ERROR.UNAVAILABLE));
    search(method);
    await after(3500);
    // Attempts fall at 0, 1000, 2000 and 3000 ms, which makes four within 3500 ms.
    expect(getFix).toHaveBeenCalledTimes(4);
    cancel();
    await after(5000);
    expect(getFix).toHaveBeenCalledTimes(4);
  },
);

test('a denied permission ends the search', async () => {
  getFix.mockImplementation(() => fails(FIX_ERROR.DENIED));
  for (const method of ['geolocation_one', 'geolocation_two', 'control']) {
    const calls = search(method);
    await after(3000);
    expect(calls.at(-1)).toBe('denied');
  }
  // One attempt per method: a denial is not retried, although 3000 ms pass each time.
  expect(getFix).toHaveBeenCalledTimes(3);
});
