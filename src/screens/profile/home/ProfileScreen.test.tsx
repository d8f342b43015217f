/*
 * Drives the profile page through its visible controls and its route params, then checks the
 * current route, the session and the texts on screen. The cases follow the flows that span several
 * modules: the update modal with its way to the digital ID, deep links, logout, metrics and the
 * app update. Where timing matters, a test holds back an answer or plays the update service
 * itself, so that it can look at the state in between.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { componentStrings, strings } from '@/locales';
import { appUpdates } from '@/platform/lifecycle/appUpdates';
import { type UpdateListeners } from '@/platform/lifecycle/appUpdates.types';
import * as graphqlApi from '@/services/api/graphqlApi';
import { backend, renderScreen } from '@/testing';
import { testids } from '@/theme/testids';
import { UpdateProfileScreen } from '../update/UpdateProfileScreen';
import { ProfileScreen } from './ProfileScreen';

const ids = testids.profileScreen;
/**
 * `needsDataUpdate` compares calendar years, so for a worker in Mexico a date in a past year
 * raises the modal whether or not there is a CURP.
 */
const staleProfile = { updateDate: '2020-06-01T12:00:00Z' };

// Both rows press the same button and close the same form. They differ in whether `wantsDigitalId`
// was set before the modal appeared.
test.each([
  ['the digital ID entry', true, 'DigitalIDScreen'],
  ['the mount', false, 'ProfileScreen'],
])('after a modal raised by %s, closing the form leads on', async (_by, viaEntry, expected) => {
  const { currentRoute, navigate } = await renderScreen(ProfileScreen, 'ProfileScreen', undefined, {
    session: staleProfile,
    screens: { UpdateProfileScreen },
  });
  await screen.findAllByTestId(ids.metric);
  if (viaEntry) {
    // The mount has already raised the modal. It is sent away first, so that the menu entry can
    // raise it again, this time with the wish for the digital ID noted.
    fireEvent.press(screen.getByText(componentStrings.back));
    fireEvent.press(screen.getByTestId(ids.digitalId));
  }
  fireEvent.press(screen.getByText(componentStrings.updateData));
  expect(currentRoute()).toMatchObject({ name: 'UpdateProfileScreen' });
  // Returning to the profile closes the form, and its callback decides whether the digital ID
  // follows.
  await act(async () => navigate('ProfileScreen'));
  expect(currentRoute()).toMatchObject({ name: expected });
});

test('a link acts on a mounted screen, and again the next time', async () => {
  const { currentRoute, navigate } = await renderScreen(ProfileScreen, 'ProfileScreen', undefined);
  await screen.findAllByTestId(ids.metric);
  // The second pass sends the same `true` again. It has an effect because the hook sets the params
  // back to `false` after acting on them; otherwise nothing would change and its effect would not
  // run.
  for (let time = 0; time < 2; time++) {
    await act(async () => navigate('ProfileScreen', { goToReleasesNotes: true }));
    expect(currentRoute()).toMatchObject({ name: 'ReleaseNotes' });
  }
});

test('a link that dismisses the modal also drops the request for the digital ID', async () => {
  const { currentRoute, navigate } = await renderScreen(ProfileScreen, 'ProfileScreen', undefined, {
    session: staleProfile,
    screens: { UpdateProfileScreen },
  });
  await screen.findAllByTestId(ids.metric);
  fireEvent.press(screen.getByText(componentStrings.back));
  fireEvent.press(screen.getByTestId(ids.digitalId));
  // The link arrives while the modal is open and the digital ID is still wanted. It has to clear
  // both.
  await act(async () => navigate('ProfileScreen', { goToReleasesNotes: true }));
  await act(async () => navigate('ProfileScreen'));

  // The menu entry passes the form the same callback as the modal does, so a leftover wish would
  // show here as a jump to the digital ID.
  fireEvent.press(screen.getByTestId(ids.updateData));
  expect(currentRoute()).toMatchObject({ name: 'UpdateProfileScreen' });
  await act(async () => navigate('ProfileScreen'));
  expect(currentRoute()).toMatchObject({ name: 'ProfileScreen' });
});

test('logout is refused when the task list cannot be loaded', async () => {
  const clearData = jest.fn();
  await renderScreen(ProfileScreen, 'ProfileScreen', undefined, { session: { clearData } });
  // The outage makes the request return an error instead of a list. Logout cannot rule out an open
  // task then, so it refuses with the same popup.
  backend.world.outages.push({ path: '/quests/graphql', answer: 503 });
  fireEvent.press(screen.getByTestId(ids.closeSession));
  await screen.findByText(strings.you_are_checking_out_when_you_have_orders_in_progress);
  expect(clearData).not.toHaveBeenCalled();
});

test.each([
  ['ends the session', false, 'AuthScreen'],
  ['stops if another page has opened meanwhile', true, 'UpdateProfileScreen'],
])('logout covers the page while the task list loads, and %s', async (_, isLeft, route) => {
  const clearData = jest.fn(async () => 200);
  const { currentRoute, navigate } = await renderScreen(ProfileScreen, 'ProfileScreen', undefined, {
    session: { clearData },
    screens: { UpdateProfileScreen },
  });
  await screen.findAllByTestId(ids.metric);
  // A promise runs its executor at once, so `answer` is already the real resolver when the next
  // statement runs. The test can then keep the request pending for as long as it needs.
  let answer = (_: Awaited<ReturnType<typeof graphqlApi.getQuestsByUser>>) => {};
  const response = new Promise<Parameters<typeof answer>[0]>((resolve) => (answer = resolve));
  jest.spyOn(graphqlApi, 'getQuestsByUser').mockReturnValueOnce(response);
  fireEvent.press(screen.getByTestId(ids.closeSession));
  await screen.findByLabelText(strings.loading);
  // Leaving before the answer arrives makes `isFocused()` false when `logout` checks it, so the
  // session is kept and no warning opens.
  if (isLeft) await act(async () => navigate('UpdateProfileScreen'));
  await act(async () => answer({ data: [], error: null, traceId: 't' }));
  // The overlay goes before the route changes, because `logout` pauses between the two. Hence the
  // separate wait for the route.
  await waitFor(() => expect(screen.queryByLabelText(strings.loading)).toBeNull());
  await waitFor(() => expect(currentRoute()).toMatchObject({ name: route }));
  expect(clearData).toHaveBeenCalledTimes(isLeft ? 0 : 1);
});

test('a failed metrics request becomes the session error', async () => {
  backend.world.outages.push({ path: '/metrics/', answer: 503 });
  const { getSession } = await renderScreen(ProfileScreen, 'ProfileScreen', undefined);
  await waitFor(() => expect(getSession().error).toMatchObject({ statusCode: 503 }));
});

test('a download takes the place of the version, and restarts the app only on this screen', async () => {
  let update: UpdateListeners | undefined;
  // The stub keeps the listeners and resolves at once, so from here on the test itself reports
  // status and progress.
  jest.spyOn(appUpdates, 'sync').mockImplementationOnce(async (given) => void (update = given));
  const { navigate } = await renderScreen(ProfileScreen, 'ProfileScreen', undefined);
  await screen.findAllByTestId(ids.metric);
  act(() => {
    update?.onStatus('downloading');
    update?.onProgress(0.4);
  });
  screen.getByRole('progressbar', { name: strings.downloading_update });
  expect(screen.queryByTestId(ids.appVersion)).toBeNull();

  // A failure sets the progress back to 0, which brings the version line back below the message.
  act(() => update?.onStatus('failed'));
  screen.getByText(strings.something_failed_with_update);
  screen.getByTestId(ids.appVersion);

  expect(update?.mayRestart()).toBe(true);
  await navigate('UpdateProfileScreen');
  expect(update?.mayRestart()).toBe(false);
});
