import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactElement } from 'react';
import { type AlertButton } from '@/platform/dialogs/alert.types';
import { TaskScreen } from './TaskScreen';

const mockAlertButtons: (() => void)[][] = [];
jest.mock('@/platform/dialogs/alert', () => ({
  showAlert: (_title: string, _text: string, buttons: AlertButton[]) =>
    mockAlertButtons.push(
      buttons.map(
        ({ onPress }) =>
          () =>
            onPress?.(),
      ),
    ),
}));
let mockGoBack = (): boolean => false;
jest.mock('@/platform/lifecycle/backButton', () => ({
  onBackPress: (handler: typeof mockGoBack) => {
    mockGoBack = handler;
    return () => {};
  },
}));

test('leaves the form only after confirmation, never on hardware back', async () => {
  jest.useFakeTimers();
  let close: ReactElement | undefined;
  const onGoBack = jest.fn();
  const navigation = {
    setOptions: ({ headerLeft }: { headerLeft: () => ReactElement }) => (close = headerLeft()),
    goBack: jest.fn(),
  };
  const route = { key: 'a', name: 'TaskScreen', params: { onGoBack } };
  render(<TaskScreen navigation={navigation as never} route={route as never} />);
  expect(mockGoBack()).toBe(true);

  render(close ?? <></>);
  const askToLeave = async () => {
    fireEvent.press(screen.getByTestId('common-backButton'));
    await act(() => jest.advanceTimersByTimeAsync(1000));
    return mockAlertButtons.pop() ?? [];
  };
  const [, stay] = await askToLeave();
  stay?.();
  await jest.advanceTimersByTimeAsync(2000);
  expect(navigation.goBack).not.toHaveBeenCalled();

  const [leave] = await askToLeave();
  leave?.();
  await jest.advanceTimersByTimeAsync(2000);
  expect(navigation.goBack).toHaveBeenCalled();
  expect(onGoBack).toHaveBeenCalled();
  jest.useRealTimers();
});
