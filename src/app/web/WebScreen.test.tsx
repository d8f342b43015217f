import { act, fireEvent, screen } from '@testing-library/react-native';
import { strings } from '@/locales';
import { onBackPress } from '@/platform/lifecycle/backButton';
import { goBack, navigation } from '@/services/navigation/navigation';
import { renderScreen } from '@/testing';
import { WebScreen } from './WebScreen';

jest.mock('@/platform/lifecycle/backButton', () => ({ onBackPress: jest.fn(() => () => {}) }));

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

test.each([
  ['a trainee', '+525510000006', 'AuthScreen'],
  ['an active worker', undefined, 'App'],
])("the phone's back button takes %s from the privacy policy to work", async (_, worker, home) => {
  const showUpdatedPrivacyPolicy = jest.fn();
  const params = { url: 'https://policy.example', showUpdatedPrivacyPolicy };
  const { currentRoute } = await renderScreen(WebScreen, 'PrivacyPolicyScreen', params, { worker });
  act(() => void jest.mocked(onBackPress).mock.lastCall?.[0]());
  expect(showUpdatedPrivacyPolicy).toHaveBeenCalledTimes(1);
  expect(currentRoute()?.name).toBe(home);
});
