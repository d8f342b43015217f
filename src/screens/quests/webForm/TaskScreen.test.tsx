import { act, fireEvent, screen } from '@testing-library/react-native';
import { strings } from '@/locales';
import { backend, pressAlertButton, renderScreen } from '@/testing';
import { TaskScreen } from './TaskScreen';

let mockGoBack = (): boolean => false;
jest.mock('@/platform/lifecycle/backButton', () => ({
  onBackPress: (handler: typeof mockGoBack) => {
    mockGoBack = handler;
    return () => {};
  },
}));

test('leaves the form only after confirmation, never on hardware back', async () => {
  const onGoBack = jest.fn();
  const params = { task: backend.world.tasks.getOrThrow('1-web'), onGoBack };
  const { currentRoute } = await renderScreen(TaskScreen, 'TaskScreen', params, {
    from: 'QuestsScreen',
  });
  expect(mockGoBack()).toBe(true);

  jest.useFakeTimers();
  async function close(confirmation: string) {
    fireEvent.press(screen.getByTestId('common-backButton'));
    await act(() => jest.advanceTimersByTimeAsync(1000));
    await pressAlertButton(confirmation);
    await act(() => jest.advanceTimersByTimeAsync(2000));
  }
  await close(strings.no);
  expect(currentRoute()?.name).toBe('TaskScreen');

  await close(strings.yes);
  expect(currentRoute()?.name).toBe('QuestsScreen');
  expect(onGoBack).toHaveBeenCalled();
});
