import { act, fireEvent, screen } from '@testing-library/react-native';
import { strings } from '@/locales';
import { goBack, navigation } from '@/services/navigation/navigation';
import { renderScreen } from '@/testing';
import { WebScreen } from './WebScreen';

jest.mock('@/platform/lifecycle/backButton', () => ({ onBackPress: () => () => {} }));

test.each([
  ["the header's arrow", () => fireEvent.press(screen.getByLabelText(strings.goBack))],
  ["the phone's back button", () => goBack(navigation)],
])('%s closes the page and reports it once', async (_, close) => {
  const onGoBack = jest.fn();
  const { stack } = await renderScreen(
    WebScreen,
    'EdumeTrainingScreen',
    { url: 'https://courses.example/1', onGoBack },
    { from: 'SignupTrainingStepScreen' },
  );
  jest.useFakeTimers();
  act(close);
  act(() => void jest.runAllTimers());
  expect(stack()).toEqual(['SignupTrainingStepScreen']);
  expect(onGoBack).toHaveBeenCalledTimes(1);
});
