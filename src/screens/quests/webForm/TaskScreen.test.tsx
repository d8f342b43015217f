/*
 * Checks how the web form screen behaves when it is left or covered. The first test drives the
 * back buttons through a mocked hardware handler and real alerts. The second reads from the fake
 * backend which busy and ready reports were sent.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { updateCheckinRecords } from '@/services/checkin/checkin';
import { goBack, navigation } from '@/services/navigation/navigation';
import { backend, logInAs, pressAlertButton, renderScreen } from '@/testing';
import { TaskScreen } from './TaskScreen';

/**
 * Stands for no registered handler. Jest lifts the mock factory above the imports and lets it use
 * outer variables whose names begin with `mock`.
 */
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
  // True means that the form took the press itself, so the app does not go back.
  expect(mockGoBack()).toBe(true);
  // The back button works on a page above the form.
  await navigate('NoticesScreen');
  // The form has removed its handler while covered, so the fallback answers.
  expect(mockGoBack()).toBe(false);
  await act(async () => goBack(navigation));
  expect(mockGoBack()).toBe(true);

  jest.useFakeTimers();
  async function close(confirmation: string) {
    fireEvent.press(screen.getByTestId('common-backButton'));
    // Gives the alert time to appear before its button is pressed.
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

// Each row names the screen that hosts the form, the page opened above it, the reports expected
// while covered, and those after both are closed.
test.each([
  ['TaskScreen', 'NoticesScreen', ['busy'], ['busy', 'ready']],
  // In its tab the form stays open under other pages.
  ['QuestScreen', 'NoticesScreen', ['busy', 'ready'], ['busy', 'ready', 'busy', 'ready']],
  ['QuestScreen', 'FormScreen', ['busy'], ['busy', 'ready']],
] as const)('reports from %s under %s', async (name, cover, whileCovered, whenClosed) => {
  const { controlTower, asked, tasks } = backend.world;
  const userId = String((await logInAs()).userId);
  // The worker is checked in both at the backend and in the app's own records before the form
  // opens.
  controlTower.checkIn(userId, { storeId: 1 });
  await updateCheckinRecords({ store: { id: 1, name: 'Centro' }, userId, ordersHandler: true });
  // Picks the last part of matching paths in the order they were asked, and drops all other
  // requests.
  const reports = () =>
    asked.flatMap(({ path }) => /control-tower\/api\/user\/(busy|ready)/.exec(path)?.[1] ?? []);
  const params = { task: tasks.getOrThrow('1-web') };
  const { navigate } = await renderScreen<'TaskScreen' | 'QuestScreen'>(TaskScreen, name, params, {
    from: 'QuestsScreen',
  });
  await waitFor(() => expect(reports()).toEqual(['busy']));
  await navigate(cover, { quest: tasks.getOrThrow('1-audit') });
  await waitFor(() => expect(reports()).toEqual(whileCovered));
  await act(async () => goBack(navigation));
  // Back on the form the worker is busy again, either by a new report or because 'ready' was not
  // sent.
  await waitFor(() => expect(reports().at(-1)).toBe('busy'));
  await act(async () => goBack(navigation));
  await waitFor(() => expect(reports()).toEqual(whenClosed));
});
