import { startFlags } from './flags';

// Jest resolves the factory for servers, which knows no workers.
jest.mock('@splitsoftware/splitio', () => jest.requireActual('@splitsoftware/splitio/client'));
const mockFetch = jest.fn<Promise<unknown>, [string]>();
jest.mock('node-fetch', () => (url: string) => mockFetch(url));

const RESPONSE_MS = 20_000;
const loads = () => mockFetch.mock.calls.filter(([url]) => url.includes('/splitChanges')).length;

test('a slow response counts, and a new factory ends the polling of the former one', async () => {
  jest.useFakeTimers();
  const changes = { ff: { d: [], s: -1, t: 1 }, rbs: { d: [], s: -1, t: -1 } };
  const response = { ok: true, status: 200, json: async () => changes, text: async () => '' };
  mockFetch.mockImplementation(
    () => new Promise((resolve) => setTimeout(resolve, RESPONSE_MS, response)),
  );
  const options = { key: 'key', address: 'https://flags.example', anonymous: 'nobody' };
  startFlags(options);
  const onReady = jest.fn();
  void startFlags(options)('Ana').whenReadyFromCache().then(onReady);
  await jest.advanceTimersByTimeAsync(RESPONSE_MS + 1000);
  expect(onReady).toHaveBeenCalled();
  const before = loads();
  await jest.advanceTimersByTimeAsync(300_000);
  expect(loads()).toBe(before + 1);
  jest.useRealTimers();
});
