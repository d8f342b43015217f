import { evaluateFlag, flagsReady, splitio } from '.';

let deliver: () => void = () => {};
const mockClient = {
  getTreatment: () => 'on',
  whenReadyFromCache: () => new Promise<void>((resolve) => (deliver = resolve)),
};
jest.mock('@/platform/flags', () => ({ startFlags: () => () => mockClient }));

test('a worker waits once for flags that do not come, and again after another login', async () => {
  await splitio.initSDK();
  jest.useFakeTimers();
  const ended: string[] = [];
  const wait = (name: string) => void flagsReady().then(() => ended.push(name));

  wait('first');
  await jest.advanceTimersByTimeAsync(2900);
  expect(ended).toEqual([]);
  await jest.advanceTimersByTimeAsync(100);
  wait('second');
  await jest.advanceTimersByTimeAsync(0);
  expect(ended).toEqual(['first', 'second']);

  splitio.setIdentity('+525510000001');
  wait('next worker');
  await jest.advanceTimersByTimeAsync(0);
  expect(ended).toHaveLength(2);
  deliver();
  await jest.advanceTimersByTimeAsync(0);
  expect(ended).toHaveLength(3);
  expect(evaluateFlag('any')).toBe(true);
  jest.useRealTimers();
});
