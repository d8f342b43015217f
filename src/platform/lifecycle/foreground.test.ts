import { act, renderHook } from '@testing-library/react-native';
import { AppState, type AppStateStatus, Linking } from 'react-native';
import { useHasBeenForegrounded } from './foreground';
import { links } from './links';

test('after an iOS background launch, a deep link foregrounds the app and is kept', async () => {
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

  const [, onUrl] = jest.mocked(Linking.addEventListener).mock.calls[0] ?? [];
  onUrl?.({ url: 'quorvi://task/1' });
  change('active');
  expect(result.current).toBe(true);
  expect(await links.initial()).toBe('quorvi://task/1');

  change('background');
  expect(result.current).toBe(true);
});
