/*
 * Runs the notices screen against a simulated backend and checks what the worker sees and where
 * each press leads. Each test prepares the world first, by adding notices, rejecting a task or
 * declaring an outage, and then renders, because the screen fetches as soon as it has focus. The
 * cases cover reconnection, unreadable notices, links, time zones, failures and both ways to
 * reopen a rejected task.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { links } from '@/platform/lifecycle/links';
import { k } from '@/services/config';
import { alerts, backend, renderScreen } from '@/testing';
import { resendableIds } from '../../../../backend/world/defaultTasks';
import { softReject } from '../../../../backend/world/submissions';
import { NoticesScreen } from './NoticesScreen';

const [questId] = resendableIds;

/**
 * Worker 1001 has to hold the task before it can be rejected, since both ways of reopening check
 * the reservation. Call this before rendering, so that the first fetch finds the notice.
 */
function rejectTask() {
  const { world } = backend;
  world.tasks.start(questId, '1001');
  softReject(world, world.tasks.getOrThrow(questId));
}

test('a fetch that was due offline runs on reconnection', async () => {
  const { setSession, currentRoute } = await renderScreen(
    NoticesScreen,
    'NoticesScreen',
    undefined,
    {
      session: { hasInternet: false },
    },
  );
  expect(screen.getByText(strings.emptyNotices)).toBeTruthy();

  await setSession({ hasInternet: true });
  fireEvent.press(await screen.findByText(/Invita a tus amigos/));
  expect(currentRoute()).toMatchObject({
    name: 'InviteFriendsScreen',
    params: { userData: { userId: '1001' } },
  });
  // One request in total: none went out while offline, and the reconnection caused a single fetch.
  expect(backend.world.asked.filter(({ path }) => path.endsWith('/messages'))).toHaveLength(1);
});

test('a notice without a message does not hide the others', async () => {
  // `as never` gets the notice without a message past the type check.
  backend.world.notices.get('1001')?.unshift({ type: 'SUCCESS', date: '2025-01-01' } as never);
  await renderScreen(NoticesScreen, 'NoticesScreen', undefined);
  expect(await screen.findByText(/Invita a tus amigos/)).toBeTruthy();
});

test('a link in a notice opens outside, unless it is one of the app', async () => {
  // Both addresses end in "wallet", so the base alone decides which way each link goes.
  const own = `${k.device.APP_DEEP_LINK_URL_BASE}wallet`;
  const message = `Mira ${own} o https://example.com/wallet`;
  backend.world.notices.get('1001')?.unshift({ type: 'SUCCESS', message, date: '2025-01-01' });
  const handleDeepLink = jest.fn();
  const open = jest.spyOn(links, 'open').mockResolvedValue();
  await renderScreen(NoticesScreen, 'NoticesScreen', undefined, { session: { handleDeepLink } });
  fireEvent.press(await screen.findByText(own));
  fireEvent.press(screen.getByText('https://example.com/wallet'));
  // The outside link opens only after the asynchronous `canOpen` check, hence the wait. The exact
  // list also proves that the app's own link did not go this way.
  await waitFor(() => expect(open.mock.calls).toEqual([['https://example.com/wallet']]));
  expect(handleDeepLink.mock.calls).toEqual([[own]]);
});

test("a notice's time without an offset is UTC", async () => {
  const notice = { type: 'SUCCESS', message: 'Hola', date: '2025-01-01T15:30:00' };
  backend.world.notices.get('1001')?.unshift(notice);
  await renderScreen(NoticesScreen, 'NoticesScreen', undefined);
  // 15:30 UTC is 9:30 at an offset of -6 hours. The pattern stops at the minutes and leaves the
  // day-period text open.
  expect(await screen.findByText(/^1 de enero de 2025 9:30/)).toBeTruthy();
});

test("a failed fetch becomes the session's error", async () => {
  backend.world.outages.push({ path: '/messages', answer: 500 });
  await renderScreen(NoticesScreen, 'NoticesScreen', undefined);
  expect(await screen.findByText(/TraceId: [0-9a-f]{16}/)).toBeTruthy();
});

test('"Resend" works again after a failed lookup', async () => {
  rejectTask();
  const { currentRoute } = await renderScreen(NoticesScreen, 'NoticesScreen', undefined);
  // Limited to one answer, so that the second press gets through.
  backend.world.outages.push({ path: '/quests/graphql', answer: 500, times: 1 });
  fireEvent.press(await screen.findByText('REENVIAR'));
  await waitFor(() =>
    expect(alerts).toHaveBeenCalledWith(strings.errorTitle, strings.errorMessage),
  );

  // The button is still there because a failed lookup, unlike a missing task, does not mark the
  // notice unavailable.
  fireEvent.press(await screen.findByText('REENVIAR'));
  await waitFor(() => expect(currentRoute()?.name).toBe('FormScreen'));
});

test('a tap on a soft rejection opens its form', async () => {
  rejectTask();
  const { currentRoute } = await renderScreen(NoticesScreen, 'NoticesScreen', undefined);
  // The title has no press handler of its own, so the press reaches the card.
  fireEvent.press(await screen.findByText('Tarea rechazada (1/3 intentos)'));
  await waitFor(() =>
    expect(currentRoute()).toMatchObject({
      name: 'FormScreen',
      params: { batchedQuests: [{ id: questId }], origin: 'quests' },
    }),
  );
});
