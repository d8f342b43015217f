/*
 * Checks the resend countdown against a clock that jumps, using fake timers and the real store.
 * Each test stores a wait of one minute, moves the clock, and expects both the seconds shown and
 * the removal of the wait at its end.
 */
import { act, renderHook } from '@testing-library/react-native';
import { readRecord } from '@/store/readRecord';
import { store, storeReady } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { useResendCountdown } from './useResendCountdown';

// Moving on 20 s leaves 40 s, and the first tick shows 39. Moving back an hour would leave 3660 s,
// but the cap makes it 60, so the first tick shows 59.
test.each([
  ['is resumed', 20_000, 39],
  ['is at most a minute after the clock was set back by an hour', -3_600_000, 59],
])('the wait for another PIN %s', async (_name, clockChange, expected) => {
  // The store finishes loading on real timers; the fake ones are installed afterwards.
  await storeReady;
  jest.useFakeTimers();
  const allowedAt = Date.now() + 60_000;
  store.dispatch(SubmissionActions.setInitQuest('Q'));
  store.dispatch(SubmissionActions.setTimestampLastPinResend(allowedAt, 'Q'));
  jest.setSystemTime(Date.now() + clockChange);

  const { result } = renderHook(() => useResendCountdown('Q', allowedAt));
  act(() => jest.advanceTimersByTime(1000));
  expect(result.current).toBe(expected);
  // Another minute is enough for both cases to pass zero and clear the stored time.
  act(() => jest.advanceTimersByTime(60_000));
  expect(readRecord('Q')?.lastPinResendTimestamp).toBeNull();
  jest.useRealTimers();
});

test('the wait for another PIN goes on while the app is in the background', async () => {
  await storeReady;
  jest.useFakeTimers();
  const allowedAt = Date.now() + 60_000;
  store.dispatch(SubmissionActions.setInitQuest('P'));
  store.dispatch(SubmissionActions.setTimestampLastPinResend(allowedAt, 'P'));
  const { result } = renderHook(() => useResendCountdown('P', allowedAt));

  // Only the clock moves: timers are paused.
  jest.setSystemTime(Date.now() + 40_000);
  // At this tick 19 s remain by the clock. The hook lowers its count from 60 to 19 + 1 = 20 and
  // then shows 19.
  act(() => jest.advanceTimersByTime(1000));
  expect(result.current).toBe(19);
  jest.setSystemTime(Date.now() + 40_000);
  // The clock is now 82 s past the start, so a single tick must end the wait.
  act(() => jest.advanceTimersByTime(1000));
  expect(readRecord('P')?.lastPinResendTimestamp).toBeNull();
  jest.useRealTimers();
});
