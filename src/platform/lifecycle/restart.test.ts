import { restartApp } from '@/platform/lifecycle/restart';
import { beforeRestart } from './lastWrites';

test('reloads after pending writes finish, or after a timeout', async () => {
  jest.useFakeTimers();
  const reload = jest.fn();
  Object.assign(window, { location: { reload } });
  let stored = () => {};
  beforeRestart(() => new Promise<void>((resolve) => (stored = resolve)));

  restartApp();
  await jest.advanceTimersByTimeAsync(1000);
  expect(reload).not.toHaveBeenCalled();
  stored();
  await jest.advanceTimersByTimeAsync(0);
  expect(reload).toHaveBeenCalledTimes(1);

  restartApp();
  await jest.advanceTimersByTimeAsync(2000);
  expect(reload).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});
