import { type FlagClient } from '@/platform/vendors/flags';
import {
  evaluateFlag,
  featureFlags,
  flagsLoaded,
  flagsReady,
  splitio,
  validateTreatmentByCountry,
} from '.';

/** "Ana" may mock her location; the new sign-up is on in Brazil. */
const mockClientOf = jest.fn((user = 'quorvi'): FlagClient => ({
  getTreatment: (name, attributes) => {
    if (name === 'onboarding_revamp') return attributes?.country === 'BR' ? 'on' : 'off';
    return user === 'Ana' ? 'on' : 'off';
  },
  whenReadyFromCache: async () => {},
}));
const mockStart = jest.fn(() => mockClientOf);
jest.mock('@/platform/vendors/flags', () => ({ startFlags: () => mockStart() }));

test('flags are off until the client loads, then follow the worker identity', async () => {
  mockStart.mockImplementationOnce(() => {
    throw new Error('No network');
  });
  await splitio.initSDK();
  expect(evaluateFlag(featureFlags.MOCK_GPS)).toBe(false);

  await splitio.initSDK();
  expect(mockClientOf.mock.calls).toEqual([[undefined]]);
  expect(evaluateFlag(featureFlags.MOCK_GPS)).toBe(false);

  splitio.setIdentity('Ana');
  splitio.setIdentity('Ana');
  expect(mockClientOf.mock.calls).toEqual([[undefined], ['Ana']]);
  expect(evaluateFlag(featureFlags.MOCK_GPS)).toBe(true);
});

test('a flag can depend on the country', () => {
  const { ONBOARDING_REVAMP } = featureFlags;
  expect(
    ['BR', 'MX'].map((country) => validateTreatmentByCountry(ONBOARDING_REVAMP, country)),
  ).toEqual([true, false]);
});

test('flagsReady times out when the flags never load', async () => {
  const late = { getTreatment: () => 'control', whenReadyFromCache: () => new Promise(() => {}) };
  mockClientOf.mockReturnValueOnce(late as FlagClient);
  splitio.setIdentity('Luis');
  jest.useFakeTimers();
  const onReady = jest.fn();
  void flagsReady().then(onReady);
  await jest.advanceTimersByTimeAsync(2999);
  expect(onReady).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(onReady).toHaveBeenCalled();
  jest.useRealTimers();
});

test.each([
  ['are there', 0, 0, true],
  ['only arrive after a restart', 1, 3000, true],
  ['never arrive', 2, 33_000, false],
])('flagsLoaded resolves in time if the flags %s', async (name, lateClients, ms, areLoaded) => {
  const late = { getTreatment: () => 'control', whenReadyFromCache: () => new Promise(() => {}) };
  for (let i = 0; i < lateClients; i++) mockClientOf.mockReturnValueOnce(late);
  mockStart.mockClear();
  splitio.setIdentity(name);
  jest.useFakeTimers();
  const onLoaded = jest.fn();
  void flagsLoaded().then(onLoaded);
  void flagsLoaded();
  await jest.advanceTimersByTimeAsync(Math.max(ms - 1, 0));
  expect(onLoaded).toHaveBeenCalledTimes(ms ? 0 : 1);
  await jest.advanceTimersByTimeAsync(10);
  expect(onLoaded).toHaveBeenCalledWith(areLoaded);
  expect(mockStart).toHaveBeenCalledTimes(lateClients ? 1 : 0);
  jest.useRealTimers();
});

test('the next worker on the phone does not go by the flags of the last one', async () => {
  jest.useFakeTimers();
  const onLoaded = jest.fn();
  for (const [name, loadsAfterMs] of [
    ['Rosa', 5000],
    ['Hugo', 20_000],
  ] as const) {
    const wait = () => new Promise((resolve) => setTimeout(resolve, loadsAfterMs));
    const client = { getTreatment: () => 'control', whenReadyFromCache: wait };
    mockClientOf.mockReturnValueOnce(client).mockReturnValueOnce(client);
    splitio.setIdentity(name);
    void flagsLoaded().then(() => onLoaded(name));
    await jest.advanceTimersByTimeAsync(4000);
  }
  await jest.advanceTimersByTimeAsync(10_000);
  expect(onLoaded.mock.calls).toEqual([['Rosa']]);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(onLoaded.mock.calls).toEqual([['Rosa'], ['Hugo']]);
  jest.useRealTimers();
});
