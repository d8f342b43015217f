import { act, fireEvent, screen } from '@testing-library/react-native';
import { strings } from '@/locales';
import { goBack, navigation } from '@/services/navigation/navigation';
import { backend, pressAlertButton, renderScreen } from '@/testing';
import { TaskScreen } from './TaskScreen';

const mockFallback = () => false;
let mockGoBack = mockFallback;
jest.mock('@/platform/lifecycle/backButton', () => ({
  onBackPress: (handler: typeof mockGoBack) => {
    mockGoBack = handler;
    return () => {
      mockGoBack = mockFallback;
    };
  },
}));

test('leaves the form only after confirmation, never on hardware back', async () => {
  const onGoBack = jest.fn();
  const params = { task: backend.world.tasks.getOrThrow('1-web'), onGoBack };
  const { currentRoute, navigate } = await renderScreen(TaskScreen, 'TaskScreen', params, {
    from: 'QuestsScreen',
  });
  expect(mockGoBack()).toBe(true);
  // The back button works on a page above the form.
  await navigate('NoticesScreen');
  expect(mockGoBack()).toBe(false);
  await act(async () => goBack(navigation));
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
