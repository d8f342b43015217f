import { act } from '@testing-library/react-native';
import { type AppStateStatus } from 'react-native';
import { appState } from '@/platform/lifecycle/appState';

let restore = () => {};
afterEach(() => restore());

/**
 * Call before rendering. Fakes the clock and what runs each minute. Timeouts stay real, as requests
 * need them.
 */
export function fakeMinutes() {
  const start = jest.spyOn(globalThis, 'setInterval');
  const now = jest.spyOn(Date, 'now');
  const watch = jest.spyOn(appState, 'watch');
  const listeners = new Set<(state: AppStateStatus) => void>();
  watch.mockImplementation((listener) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  });
  restore = () => [start, now, watch].forEach((spy) => spy.mockRestore());

  const pass = (minutes: number) =>
    act(async () => {
      const later = Date.now() + minutes * 60_000;
      now.mockImplementation(() => later);
      for (const [tick, ms] of start.mock.calls) if (ms === 60_000) tick();
    });
  const setAppState = (state: AppStateStatus) =>
    act(async () => listeners.forEach((listener) => listener(state)));

  return {
    pass,
    leaveAppFor: async (minutes: number) => {
      await setAppState('background');
      await pass(minutes);
      await setAppState('active');
    },
  };
}
