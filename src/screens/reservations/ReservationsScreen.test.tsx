/*
 * Runs the reservations screen and its ranking page against a fake backend, whose `world` holds
 * the reserved tasks and a queue of outages. The tests change that state behind the screen's back
 * and then check what the worker sees: lists that reload, failures that alert or stay silent, and
 * links that work again on a second use. An outage with `times: 1` spoils a single request, so the
 * next one gets a normal answer.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import * as graphqlApi from '@/services/api/graphqlApi';
import { testQuest } from '@/services/quests/testQuest';
import { type Session } from '@/services/session';
import { alerts, backend, renderScreen } from '@/testing';
import { fakeMinutes } from '@/testing/fakeMinutes';
import { ReservationsInfoGraph } from './ranking/ReservationsInfoGraph';
import { ReservationsScreen } from './ReservationsScreen';
import { loadShifts } from './shiftsApi';

const gloria = '+525510001902';

const open = (worker?: string, session?: Partial<Session>) =>
  renderScreen(ReservationsScreen, 'ReservationsScreen', undefined, { worker, session });

test('a failed load of the shifts offers a retry and the calendar, not "no reservations"', async () => {
  // Only the first load fails, so pressing retry further down gets the real, empty list.
  backend.world.outages.push({ path: '/quests/graphql', answer: 500, times: 1 });
  await open(gloria);
  const retry = await screen.findByText(strings.retry);
  expect(alerts).toHaveBeenCalledWith(strings.errorOops, expect.stringMatching(/^TraceId: /));
  expect(screen.queryByText(strings.dontHaveReserves)).toBeNull();
  expect(screen.getByText(strings.reserveShifts)).toBeTruthy();

  fireEvent.press(retry);
  await screen.findByText(strings.previousShiftsTitle);
  expect(screen.getByText(strings.dontHaveReserves)).toBeTruthy();
});

test('a shift without a slot hides no other one', async () => {
  const slot = { id: 1, slotStartTime: '2026-05-12 09:00:00', slotEndTime: '2026-05-12 13:00:00' };
  // The first shift has no slot, the second entry is null, and only the third is complete. Their
  // positions become the ids "0", "1" and "2", which is why the expected result is just "2".
  const shifts = [{ reservationInfo: null }, null, { reservationInfo: slot }];
  const reservations = shifts.map(
    (shift, id) => shift && { ...testQuest({ id: `${id}` }), ...shift },
  );
  jest.spyOn(graphqlApi, 'getReservationsByUser').mockResolvedValueOnce({
    data: reservations as Quest[],
    error: null,
    traceId: '',
  });
  expect((await loadShifts('1001', () => true))?.map(({ id }) => id)).toEqual(['2']);
  expect(alerts).not.toHaveBeenCalled();
});

// With 500 the backend refuses, so the shift stays listed. With "lost" it cancels the shift but
// the answer never arrives. An alert is expected in both cases, yet in the second the list has to
// drop the shift, so it must follow the backend's state and not the failed response.
test.each([
  ['refused', 500, true],
  ['carried out without a response', 'lost', false],
] as const)('a cancellation that is %s', async (_, answer, staysListed) => {
  backend.world.tasks.reserve('2-shift-1-9', '1001');
  backend.world.outages.push({ path: 'task-reservations', answer });
  await open();
  fireEvent.press(await screen.findByText(strings.cancel));
  fireEvent.press(await screen.findByTestId('common-modalConfirmButton'));
  await waitFor(() => expect(alerts).toHaveBeenCalled());
  await waitFor(() => expect(!!screen.queryByText(strings.scheduledShiftsTitle)).toBe(staysListed));
});

test('a shift that was cancelled already leaves the list when cancelled again', async () => {
  backend.world.tasks.reserve('2-shift-1-9', '1001');
  await open();
  fireEvent.press(await screen.findByText(strings.cancel));
  // Released between opening the dialog and confirming it, so the request concerns a reservation
  // that no longer exists.
  backend.world.tasks.release('2-shift-1-9', '1001');
  fireEvent.press(await screen.findByTestId('common-modalConfirmButton'));
  await screen.findByText(strings.dontHaveReserves);
});

test('a tab loads its list again whenever it is opened', async () => {
  backend.world.tasks.reserve('2-shift-1-9', '1001');
  await open();
  await screen.findByText(strings.scheduledShiftsTitle);
  const openTab = (title: string) => fireEvent.press(screen.getByRole('tab', { name: title }));
  openTab(strings.taskReservationTabTitle);
  // The shifts tab stays mounted while the other tab is shown, hidden but with its old list. The
  // query therefore has to include hidden elements.
  const booked = screen.getByText(strings.scheduledShiftsTitle, { includeHiddenElements: true });
  expect(booked).toBeTruthy();
  // The hidden list does not know of this release. Only a reload on opening the tab can make the
  // shift disappear.
  backend.world.tasks.release('2-shift-1-9', '1001');
  openTab(strings.shiftReservationTabTitle);
  await screen.findByText(strings.dontHaveReserves);
});

test.each([
  ['shifts', '2-shift-1-9', true, strings.scheduledShiftsTitle],
  ['tasks', '1-audit', false, '1-audit'],
])('the %s are loaded again on a return to the app', async (_, id, isReservationsActive, text) => {
  const { leaveAppFor, pass } = fakeMinutes();
  await open(undefined, { isReservationsActive });
  await screen.findByText(
    isReservationsActive ? strings.dontHaveReserves : strings.emptyReservations,
  );
  // Reserved while the screen already shows an empty list. The first reload after the return then
  // meets the outage, so the new entry can appear only through a further attempt, and the failure
  // in between must not raise an alert.
  backend.world.tasks.reserve(id, '1001');
  backend.world.outages.push({ path: '/quests/graphql', answer: 500, times: 1 });
  await leaveAppFor(5);
  // An empty queue proves that the failing request has been made. Without this wait the test could
  // pass without ever meeting the failure.
  await waitFor(() => expect(backend.world.outages).toEqual([]));
  await waitFor(async () => {
    await pass(1);
    screen.getByText(text);
  });
  expect(alerts).not.toHaveBeenCalled();
});

test('held tasks stay without an alert when the network returns, but is weak', async () => {
  const { leaveAppFor, pass } = fakeMinutes();
  backend.world.tasks.reserve('1-audit', '1001');
  const { setSession } = await open(undefined, { isReservationsActive: false });
  await screen.findByText('1-audit');
  await leaveAppFor(0.5);
  // The task is gone on the backend but still on screen, which tells a kept list from a reloaded
  // one.
  backend.world.tasks.release('1-audit', '1001');
  await setSession({ hasInternet: false });
  backend.world.outages.push({ path: '/quests/graphql', answer: 503, times: 1 });
  await setSession({ hasInternet: true });
  await waitFor(() => expect(backend.world.outages).toEqual([]));
  // The reload has just failed with 503, and the old list must still be there. Only a later
  // successful attempt may replace it with the empty text.
  screen.getByText('1-audit');
  await waitFor(async () => {
    await pass(1);
    screen.getByText(strings.emptyReservations);
  });
  expect(alerts).not.toHaveBeenCalled();
});

test('the ranking link also works while the screen is in view, once for each use', async () => {
  const { navigate, currentRoute } = await open();
  await navigate('ReservationsScreen', { goToRanking: true });
  expect(currentRoute()).toMatchObject({
    name: 'ReservationsInfoGraph',
    params: { userData: { phone: '+525510000001' } },
  });
  // This return carries no parameters. The expected `goToRanking: false` is the value the screen
  // wrote itself when it used the link, and it keeps the ranking from opening again.
  await navigate('ReservationsScreen');
  expect(currentRoute()).toMatchObject({
    name: 'ReservationsScreen',
    params: { goToRanking: false },
  });
});

// The link is used twice with the shifts tab chosen in between. If the screen did not reset the
// parameter, the second `true` would be no change and the tab would stay where it is. The task is
// released before the second use, so the empty text also proves a fresh load.
test('opens the held tasks instead of the shifts, once for each use', async () => {
  backend.world.tasks.reserve('1-audit', '1001');
  const { navigate } = await open();
  const openTasks = () => navigate('ReservationsScreen', { opensTasks: true });
  await screen.findByText(strings.dontHaveReserves);
  await openTasks();
  await screen.findByText('1-audit');
  fireEvent.press(screen.getByRole('tab', { name: strings.shiftReservationTabTitle }));
  await screen.findByText(strings.dontHaveReserves);
  backend.world.tasks.release('1-audit', '1001');
  await openTasks();
  await screen.findByText(strings.emptyReservations);
});

// A failed summary must not be shown as a rate or a level. After the retry the real figures
// appear, three level elements and 98%.
test('the ranking shows no level until the summary has loaded', async () => {
  backend.world.outages.push({ path: 'ranking/users', answer: 500, times: 1 });
  await renderScreen(ReservationsInfoGraph, 'ReservationsInfoGraph', undefined, { worker: gloria });
  const retry = await screen.findByText(strings.retry);
  expect(screen.queryByTestId('reservations-fulfillmentRate')).toBeNull();

  fireEvent.press(retry);
  expect(await screen.findAllByTestId('reservations-level')).toHaveLength(3);
  expect(screen.getByTestId('reservations-fulfillmentRate')).toHaveTextContent('98%');
  expect(screen.queryByText(/Atención/)).toBeNull();
});
