import { reloadAppAsync } from 'expo';
import { restartApp } from './restart';

jest.mock('expo', () => ({ reloadAppAsync: jest.fn() }));

test.each([
  ['fails', () => Promise.reject(new Error('No activity'))],
  ['does nothing', () => Promise.resolve()],
])('reports a reload that %s', async (_outcome, reload) => {
  jest.useFakeTimers();
  jest.mocked(reloadAppAsync).mockImplementation(reload);
  const onFailure = jest.fn();
  restartApp(onFailure);
  await jest.advanceTimersByTimeAsync(20_000);
  expect(onFailure).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
