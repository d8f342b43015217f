import { act, renderHook } from '@testing-library/react-native';
import { AppState, type AppStateStatus, Linking } from 'react-native';
import { useHasBeenForegrounded } from './foreground';
import { links } from './links';

test('an iPhone that was woken for a fence draws the app when a link opens it', async () => {
  const listeners: ((state: AppStateStatus) => void)[] = [];
  jest.mocked(AppState.addEventListener).mockImplementation((_name, listener) => {
    listeners.push(listener);
    return { remove: () => {} };
  });
  const change = (state: AppStateStatus) => {
    AppState.currentState = state;
    act(() => listeners.forEach((listener) => listener(state)));
  };

  AppState.currentState = 'background';
  const { result } = renderHook(useHasBeenForegrounded);
  expect(result.current).toBe(false);

  const [, hear] = jest.mocked(Linking.addEventListener).mock.calls[0] ?? [];
  hear?.({ url: 'quorvi://task/1' });
  change('active');
  expect(result.current).toBe(true);
  expect(await links.initial()).toBe('quorvi://task/1');

  change('background');
  expect(result.current).toBe(true);
});
