/*
 * Runs the routing after login against the test backend and the alert mock, following it through
 * failed requests and missing flags. Where a retry is expected, the start is left pending, the
 * alert is awaited and its button pressed, and only then is the start awaited.
 */
import { waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { type UserProfile } from '@/model/User';
import * as flags from '@/services/flags';
import { alerts, backend, logInAs, pressAlertButton } from '@/testing';
import { removeToken } from '../storage/storage';
import { signupNavigationStart } from './signupNavigation';

// The real client keeps polling after the tests.
jest.mock('@/platform/vendors/flags', () => ({
  startFlags: () => () => ({ getTreatment: () => 'off', whenReadyFromCache: async () => {} }),
}));

test.each([
  ['resumes at the same step', () => {}, 'StartTrainingScreen'],
  ['who was logged out meanwhile goes to the login', removeToken, 'AuthStack'],
])('after a failed request and a retry, a trainee %s', async (_, whileAsked, route) => {
  const trainee = await logInAs('+525510000006');
  const settings = { trainingStatus: 'START_TRAINING', trainingStoreId: 1 };
  const navigate = jest.fn<void, [string, unknown?]>();
  // Only one request fails, so the one made after the retry succeeds.
  backend.world.outages.push({ path: 'graphql', answer: 503, times: 1 });
  // Not awaited here, because it cannot finish until the retry button is pressed.
  const start = signupNavigationStart({ ...trainee, settings }, { navigate }, false);
  await waitFor(() => expect(alerts).toHaveBeenCalled());
  expect(navigate).not.toHaveBeenCalled();

  // Runs while the alert is open. Removing the token at this point makes the retry lead to the
  // login instead of a second request.
  await whileAsked();
  await pressAlertButton(strings.retry);
  await start;
  expect(navigate.mock.calls.map(([name]) => name)).toEqual([route]);
});

test.each([
  ['a newcomer goes on with the flags', 'created', [true], 'SignupStep1Screen'],
  ['a newcomer is asked to retry without them', 'created', [false, true], 'SignupStep1Screen'],
  ['a newcomer gets in during an outage', 'created', [false, false], 'SignupStep1Screen'],
  ['a worker who is in does not wait for them', 'active', [], 'App'],
])('%s', async (_, status, answers, route) => {
  // The reset discards the answers and call counts of the previous row.
  const load = jest.spyOn(flags, 'flagsLoaded').mockReset();
  for (const areLoaded of answers) load.mockResolvedValueOnce(areLoaded);
  const navigate = jest.fn<void, [string, unknown?]>();
  const newcomer = { userId: '7', status, country: 'CO' } as UserProfile;
  const start = signupNavigationStart(newcomer, { navigate }, false);
  // A first answer of false opens the alert. The second answer is not examined, so even two
  // failures let the newcomer in.
  if (answers[0] === false) {
    await waitFor(() => expect(alerts).toHaveBeenCalled());
    expect(navigate).not.toHaveBeenCalled();
    await pressAlertButton(strings.retry);
  }
  await start;
  expect(navigate.mock.calls.map(([name]) => name)).toEqual([route]);
  // A newcomer asks once or twice, while an active worker must not ask at all.
  expect(load).toHaveBeenCalledTimes(answers.length);
});
