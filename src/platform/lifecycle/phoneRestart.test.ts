import { reloadAppAsync } from 'expo';
import { beforeRestart } from './lastWrites';
import { leaveToReload } from './reload';
import { restartApp } from './restart';

jest.mock('expo', () => ({ reloadAppAsync: jest.fn() }));

test.each([
  ['fails', () => Promise.reject(new Error('No activity'))],
  ['does nothing', () => Promise.resolve()],
])('reports a reload that %s, and goes on as before', async (_outcome, reload) => {
  jest.useFakeTimers();
  jest.mocked(reloadAppAsync).mockImplementation(reload);
  const undo = jest.fn();
  beforeRestart(async () => {}, undo);
  const onFailure = jest.fn();
  restartApp(onFailure);
  await jest.advanceTimersByTimeAsync(20_000);
  expect(onFailure).toHaveBeenCalledTimes(1);
  expect(undo).toHaveBeenCalledTimes(1);
  expect(leaveToReload('quorvi://wallet')).toBe(false);
  jest.useRealTimers();
});
