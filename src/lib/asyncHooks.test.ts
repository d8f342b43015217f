import { act, renderHook } from '@testing-library/react-native';
import { useExclusive } from './useExclusive';
import { useLatestRequest } from './useLatestRequest';

test('a request goes stale when another begins, on cancel and on unmount', () => {
  const { result, unmount } = renderHook(useLatestRequest);
  const first = result.current.begin();
  const second = result.current.begin();
  expect([first(), second()]).toEqual([false, true]);

  result.current.cancel();
  expect(second()).toBe(false);

  const third = result.current.begin();
  unmount();
  expect(third()).toBe(false);
});

test('a double press runs once, and a failure releases the lock', async () => {
  const { result } = renderHook(useExclusive);
  const { runExclusive } = result.current;
  let fail = (_error: Error) => {};
  const save = jest.fn(() => new Promise<void>((_, reject) => (fail = reject)));

  let first: Promise<unknown> | undefined;
  await act(async () => {
    first = runExclusive(save);
    await runExclusive(save);
  });
  expect(save).toHaveBeenCalledTimes(1);
  expect(result.current.isBusy).toBe(true);

  await act(async () => {
    fail(new Error('offline'));
    await expect(first).rejects.toThrow('offline');
  });
  expect(result.current.isBusy).toBe(false);
  await act(async () => expect(await runExclusive(() => 'saved')).toBe('saved'));
});
