/*
 * Takes the booking calendar through choosing a store, moving between days and booking a slot,
 * against a fake backend that can refuse, fail or lose a response. After each booking the tests
 * compare what the backend holds for the worker with what the screen says, since the two can
 * differ when a response is lost. Location and analytics are spied on: the first is answered with
 * a fixed position, the second records which steps a booking went through.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { Toast } from '@/app-components/toast/Toast';
import { strings } from '@/locales';
import { type RouteParams } from '@/model/routeParams';
import * as analytics from '@/services/analytics';
import { storeTitle } from '@/services/format/formatters';
import * as location from '@/services/location/location';
import { alerts, backend, renderScreen } from '@/testing';
import { dateFormat } from '@/utils';
import { addDays } from '../shiftRules';
import * as shiftsApi from '../shiftsApi';
import { BookReservationsScreen } from './BookReservationsScreen';

const userId = '1001';
const [ROMA, NARVARTE] = [2, 9];

const id = (name: string) => `bookReservationsScreen-${name}`;
const press = async (name: string) => fireEvent.press(await screen.findByTestId(id(name)));
/**
 * Waits until no progress indicator is left, hidden or not, so that the next press does not meet a
 * screen that is still loading.
 */
const idle = () =>
  waitFor(() => expect(screen.UNSAFE_queryAllByProps({ role: 'progressbar' }).length).toBe(0));
const heldIds = () => backend.world.tasks.heldBy(userId).map((task) => task.id);

const locate: jest.SpyInstance = jest.spyOn(location, 'getCurrentLocation');
const track = jest.spyOn(analytics, 'analyticsTrack');
// The toast and the location spy outlive a single test, so both are reset here. A test that needs
// a failing location overrides just the next call.
beforeEach(() => {
  Toast.hide();
  locate.mockClear().mockResolvedValue({ location: { latitude: 19.43, longitude: -99.13 } });
});

const open = (params?: RouteParams['BookReservationsScreen']) =>
  renderScreen(BookReservationsScreen, 'BookReservationsScreen', params);

const dayAfter = (days: number) => dateFormat(addDays(new Date(), days));

/** Opens the day that lies this many days ahead. In the evening, the calendar starts at tomorrow. */
async function moveTo(days: number) {
  await idle();
  while (!screen.queryByText(dayAfter(days))) {
    // The button is disabled on the last bookable day. Asking for a day beyond the store's range
    // therefore fails here by timeout instead of looping for ever.
    await waitFor(() => expect(screen.getByTestId(id('increaseDateButton'))).toBeEnabled());
    await press('increaseDateButton');
    await idle();
  }
}

/** Books the day's first slot. */
async function book() {
  await press('bookReservationButton-scheduled-0');
  await press('confirmBookReservationButton');
  await idle();
}

const taken = 'QUEST_ALREADY_RESERVED';
const limit = 'RESERVE_LIMIT_REACHED';
const [unavailable, overlap] = ['VIEW_UNAVAILABLE_SHIFT', 'VIEW_OVERLAP_SHIFT'];
const confirmed = ['VIEW_CONFIRMED_RESERVATION', 'SELECT_CONFIRM_RESERVATION'];

// A refusal may be followed by a try for another place in the same slot. In the second row the
// first place is taken, the next is refused for the limit, and the third try holds
// `2-shift-1-9-3`. Three refusals end the booking, and one limit among them decides the message
// even if the later ones say "taken". An unknown code ends it at once with an alert.
test.each([
  [[], ['2-shift-1-9'], confirmed, 'booked'],
  [[taken, limit], ['2-shift-1-9-3'], [unavailable, overlap, ...confirmed], 'booked'],
  [[taken, taken, taken], [], [unavailable, unavailable, unavailable], 'not available'],
  [[limit, taken, taken], [], [overlap, unavailable, unavailable], 'limit'],
  [[taken, 'OTHER'], [], [unavailable], 'alert'],
])('a booking refused with %j holds %j', async (refusals, holds, events, result) => {
  // Each outage answers one request and they are used up in order, so the list of refusals is also
  // the order of the tries.
  for (const errorCode of refusals) {
    const body = { errors: { errorCode } };
    backend.world.outages.push({ path: 'task-reservations', answer: 409, body, times: 1 });
  }
  await open({ storeId: ROMA });
  await moveTo(1);
  // Drops the events from opening and moving, so that only those of the booking are compared.
  track.mockClear();
  await book();

  expect(heldIds()).toEqual(holds);
  expect(track.mock.calls.map(([event]) => event)).toEqual(['SELECT_RESERVE', ...events]);
  expect(!!screen.queryByText(strings.slotNotAvailable)).toBe(result === 'not available');
  expect(!!screen.queryByText(strings.bookingLimitReached)).toBe(result === 'limit');
  expect(alerts).toHaveBeenCalledTimes(result === 'alert' ? 1 : 0);
});

test('a slot that overlaps a shift at another store is not booked', async () => {
  backend.world.tasks.reserve('9-shift-1-10', userId);
  await open({ selectedStore: { store: { id: ROMA } } });
  await moveTo(1);
  await book();
  await screen.findByText(strings.youCannotReserveThisTurn);
  expect(heldIds()).toEqual(['9-shift-1-10']);
  // The overlap is found before the position is asked for, so the worker does not wait for a
  // location that is not needed.
  expect(locate).not.toHaveBeenCalled();
});

test('after a lost response nothing is booked until the shifts have loaded again', async () => {
  await open({ storeId: ROMA });
  await moveTo(1);
  // The first booking is carried out but its answer is lost, and the next two loads of the shifts
  // fail. The later attempts must not take another place in the same slot, which would show up as
  // a second id in `heldIds`.
  backend.world.outages.push(
    { path: 'task-reservations', answer: 'lost', times: 1 },
    { path: '/quests/graphql', answer: 500, times: 2 },
  );
  await book();
  await book();
  await book();
  expect(heldIds()).toEqual(['2-shift-1-9']);
  expect(screen.getByText(strings.turnReserved)).toBeTruthy();
});

test('a place refused because the worker already holds it does not lead to a second', async () => {
  await open({ storeId: ROMA });
  await moveTo(1);
  // Reserved after the screen has loaded its shifts, so the slot still looks free. The refusal has
  // to be recognised as the worker's own reservation, not as a reason to try the next place.
  backend.world.tasks.reserve('2-shift-1-9', userId);
  await book();
  expect(heldIds()).toEqual(['2-shift-1-9']);
  expect(screen.getByText(strings.turnReserved)).toBeTruthy();
});

test('shifts that failed to load at first are loaded before a booking', async () => {
  backend.world.tasks.reserve('9-shift-1-10', userId);
  // Only the first load returns null, the sign of a failure; later calls reach the real function.
  // The conflict with the other store can be found only if the booking loads the shifts again.
  jest.spyOn(shiftsApi, 'loadShifts').mockResolvedValueOnce(null);
  await open({ storeId: ROMA });
  await moveTo(1);
  await book();
  await screen.findByText(strings.youCannotReserveThisTurn);
  expect(heldIds()).toEqual(['9-shift-1-10']);
});

// Roma can be booked three days ahead, Narvarte only two. Switching from day 3 must therefore land
// on day 2, where the button for the next day is disabled.
test("another store's shorter range moves the day back, and brings its warning", async () => {
  const { currentRoute, navigate } = await open({ storeId: ROMA });
  await moveTo(3);
  await screen.findByText(strings.noReservationsAvailable);

  await press('selectStoreButton');
  // The store chooser receives its list and its callback as route parameters. The test calls the
  // callback itself, in place of a press in the chooser, and needs `act` because the call changes
  // state outside any event.
  const chooser = currentRoute()?.params as RouteParams['ModalSelectStore'];
  const narvarte = chooser.stores.find(({ store }) => store.id === NARVARTE);
  await navigate('BookReservationsScreen');
  await act(async () => narvarte && chooser.onSelectOption(narvarte));
  await screen.findByText(dayAfter(2));
  await idle();
  expect(screen.getByTestId(id('increaseDateButton'))).toBeDisabled();
  await press('bookReservationButton-scheduled-0');
  await screen.findByText(/entrada de personal/);
});

test('a calendar that is opened again leaves the store that was chosen in it', async () => {
  const { currentRoute, navigate } = await open({ storeId: ROMA });
  const roma = backend.world.tasks.getOrThrow('2-shift-1-9').store;
  await screen.findByText(storeTitle(roma!));
  await press('selectStoreButton');
  const chooser = currentRoute()?.params as RouteParams['ModalSelectStore'];
  const narvarte = chooser.stores.find(({ store }) => store.id === NARVARTE);
  await navigate('BookReservationsScreen');
  await act(async () => narvarte && chooser.onSelectOption(narvarte));
  expect(screen.queryByText(storeTitle(roma!))).toBeNull();
  // The store is the same as at the first opening, so an unchanged `storeId` must not be taken for
  // "nothing to do". Only a fresh start brings Roma back.
  await navigate('BookReservationsScreen', { storeId: ROMA });
  await screen.findByText(storeTitle(roma!));
});

test('empty settings are a failure, not a store that only books today', async () => {
  backend.world.outages.push({ path: 'reservations/settings', answer: 'empty', times: 1 });
  await open({ selectedStore: { store: { id: ROMA } } });
  await waitFor(() =>
    expect(alerts).toHaveBeenCalledWith(strings.errorOops, expect.stringContaining('TraceId')),
  );
  // The loading indicator has to disappear after the failure too.
  await idle();
});

// An undefined position and a rejected promise stand for different causes and have different
// titles. Both fail once only, so the retry gets the usual position and reaches the store chooser.
test.each([
  [strings.location_off_title, () => locate.mockResolvedValueOnce(undefined)],
  [strings.location_not_found_title, () => locate.mockRejectedValueOnce(new Error('timeout'))],
])('after "%s" the search for stores can be repeated', async (title, fail) => {
  fail();
  const { currentRoute } = await open();
  const retry = await screen.findByText(strings.retry);
  await idle();
  expect(alerts).toHaveBeenCalledWith(title, expect.any(String));
  fireEvent.press(retry);
  await waitFor(() => expect(currentRoute()?.name).toBe('ModalSelectStore'));
});

/** Lets the clock run on from this hour of the day. */
function setClock(hour: number, daysAhead = 0) {
  // The distance from the real time to the wanted hour. At 15:00, `setClock(14, 1)` gives 23
  // hours. It is added to a clock that keeps running, so time still passes. `new Date()` does not
  // go through the mocked `Date.now`, which avoids endless recursion; code that uses `new Date()`
  // keeps seeing the real time.
  const ahead = dayjs().add(daysAhead, 'day').startOf('day').hour(hour).diff(dayjs());
  jest.spyOn(Date, 'now').mockImplementation(() => new Date().getTime() + ahead);
}

test("after today's last shift, tomorrow's show unless the worker has chosen a day", async () => {
  setClock(22);
  await open({ storeId: ROMA });
  await screen.findByText(dayAfter(1));
  await screen.findByTestId(id('bookReservationButton-scheduled-0'));
  // Going back to today is a choice of the worker, so the calendar must stay there although the
  // day has nothing left to book.
  await press('decreseDateButton');
  await screen.findByText(strings.noReservationsAvailable);
  expect(screen.getByText(dayAfter(0))).toBeTruthy();
});

test('a shift that has ended since the list was loaded cannot be booked', async () => {
  await open({ storeId: ROMA });
  await moveTo(1);
  await press('bookReservationButton-scheduled-0');
  // The clock moves while the confirmation is already open, so the check has to take place on
  // confirming. The second press shows that an ended slot no longer opens the confirmation at all.
  setClock(14, 1);
  await press('confirmBookReservationButton');
  await screen.findByText(strings.slotNotAvailable);
  await press('bookReservationButton-scheduled-0');
  expect(screen.queryByTestId(id('confirmBookReservationButton'))).toBeNull();
  expect(heldIds()).toEqual([]);
});
