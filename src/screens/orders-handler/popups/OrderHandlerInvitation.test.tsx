/*
 * Runs the invitation popup over the real `useOrdersHandler` hook and follows an offer from its
 * arrival to its loss. The sound, the trusted time and the control tower are replaced, which
 * leaves the countdown, the ringing and the return from the background to the real code. Most of
 * the cases move a fake clock, and the popup's visible texts tell which state it is in.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Keyboard } from 'react-native';
import { pause } from '@/lib/pause';
import { setLocale } from '@/locales';
import { type Quest } from '@/model/Quest';
import { openOffer } from '@/services/checkin/openOffer';
import { emitAppEvent } from '@/services/events';
import { getActiveInvitations, getOfferedQuest } from '../handler/controlTower';
import { type TaskListHost } from '../shared/types';
import { type OrdersHandlerWithPopups, useOrdersHandler } from '../shared/useOrdersHandler';
import { OrderHandlerInvitation } from './OrderHandlerInvitation';

/**
 * Holds one object for each sound that is playing, so a size of 2 would mean that two overlap.
 * Stopping the same sound twice does no harm. Jest lifts `jest.mock` above the imports and accepts
 * outer variables in its factory only if their names start with "mock".
 */
const mockRinging = new Set<object>();
jest.mock('@/services/device/sound', () => ({
  startRing: () => {
    const ringer = {};
    mockRinging.add(ringer);
    return () => mockRinging.delete(ringer);
  },
}));

// The trusted time follows `Date.now()` here, so `jest.setSystemTime` moves it as well.
jest.mock('@/services/device/time', () => ({
  syncNetworkTime: async () => {},
  trustedNow: () => Date.now(),
}));
jest.mock('../handler/controlTower', () => ({
  getRoom: async () => 'store:2',
  checkSummary: async () => {},
  getActiveInvitations: jest.fn(),
  getOfferedQuest: jest.fn(),
}));

const list = {
  isFocused: () => true,
  params: () => ({ store: { id: 2 }, userId: '1', userTypeId: 1 }),
} as TaskListHost;
const order = (id: string) => ({ id, type: 'SHOPPER', status: 'OPEN', rewardAmount: 95 }) as Quest;

let handler: OrdersHandlerWithPopups;
/**
 * `handler` is replaced on every render, so the tests call the functions of the latest one.
 * Rerendering with `isFocused` false hides the popup but keeps the hook mounted.
 */
function Popup({ isFocused = true }) {
  handler = useOrdersHandler(list);
  return <OrderHandlerInvitation handler={handler} isFocused={isFocused} />;
}

test('an invitation rings until it expires, and the next one rings again', async () => {
  setLocale('en');
  const closeKeyboard = jest.spyOn(Keyboard, 'dismiss');
  render(<Popup />);
  await act(async () => handler.invitations.showFromRoute(order('a')));
  expect(mockRinging.size).toBe(1);
  expect(closeKeyboard).toHaveBeenCalled();

  // Expires the offer directly, without waiting for the countdown; this test uses real timers.
  await act(async () => handler.invitations.expire());
  screen.getByText('Order lost!');
  expect(mockRinging.size).toBe(0);

  await act(async () => handler.invitations.showFromRoute(order('b')));
  screen.getByText('Disappears in:');
  expect(mockRinging.size).toBe(1);
  screen.unmount();
  expect(mockRinging.size).toBe(0);
});

// The clock jumps back an hour after 30 s. At 55 s of elapsed time the offer must still be open
// and at 65 s it must be lost; a countdown that trusted the clock alone would run an hour too
// long.
test('an invitation expires on time although the clock is set back meanwhile', async () => {
  setLocale('en');
  jest.useFakeTimers();
  render(<Popup />);
  await act(async () => handler.invitations.showFromRoute(order('c')));
  await act(() => jest.advanceTimersByTimeAsync(30_000));
  jest.setSystemTime(Date.now() - 3_600_000);
  await act(() => jest.advanceTimersByTimeAsync(25_000));
  screen.getByText('Disappears in:');
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  screen.getByText('Order lost!');
  jest.useRealTimers();
});

test('an invitation also expires while the reasons for a rejection cover it', async () => {
  setLocale('en');
  jest.useFakeTimers();
  render(<Popup />);
  await act(async () => handler.invitations.showFromRoute(order('d')));
  screen.rerender(<Popup isFocused={false} />);
  expect(screen.queryByText('Disappears in:')).toBeNull();
  // Enough for the whole countdown to pass while nothing of it is drawn. The loss must already be
  // known when the popup is shown again.
  await act(() => jest.advanceTimersByTimeAsync(62_000));
  screen.rerender(<Popup />);
  screen.getByText('Order lost!');
  jest.useRealTimers();
});

test('an invitation that outlasts its countdown is shown again on the return to the app', async () => {
  setLocale('en');
  // The storage mock resolves through setImmediate.
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  // Cutting the ISO text to 19 characters drops the milliseconds and the final Z, which leaves a
  // timestamp without a time zone.
  let data = [{ quest_id: 'e', updated_at: new Date().toISOString().slice(0, 19) }];
  // Each lookup takes five seconds of fake time, which gives the test room to return a second time
  // while one is pending. `data` is read when the pause ends, so a later assignment changes the
  // next answers.
  jest.mocked(getActiveInvitations).mockImplementation(async () => {
    await pause(5000);
    return { data, error: null, traceId: '' };
  });
  jest.mocked(getOfferedQuest).mockImplementation(async () => order('e'));
  render(<Popup />);
  // Not awaited, because the lookup can finish only once `pass` moves the fake clock.
  void handler.checkPendingInvitations();
  const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
  await pass(6);
  await screen.findByText('Disappears in:');
  const returnAfter = async (secondsAway: number) => {
    // The phone pauses timers in the background.
    jest.setSystemTime(Date.now() + secondsAway * 1000);
    act(() => emitAppEvent('fromBackground'));
    await pass(2);
    // A second return, while the lookup is still in flight.
    act(() => emitAppEvent('fromBackground'));
    await pass(3);
    // Five seconds after the first return the popup must not have announced a loss, and
    // `openOffer` must still be set, so the offer counts as open while its fate is being looked
    // up.
    expect(screen.queryByText('Order lost!')).toBeNull();
    expect(openOffer.get().isOpen).toBe(true);
    await pass(3);
  };
  // The 65 s away are longer than the countdown, but the lookup still lists the offer, so it has
  // to come back instead of being lost.
  await returnAfter(65);
  await screen.findByText('Disappears in:');
  await returnAfter(60);
  const left = Number((await screen.findByRole('timer')).props.children);
  // About 147 s have passed since `updated_at`: 6, then 65 + 8, then 60 + 8. That leaves about 33
  // s of the third minute, inside this range. A countdown begun afresh on the return would show
  // more.
  expect(left).toBeGreaterThan(25);
  expect(left).toBeLessThan(35);
  // From here the lookup finds no invitation. The 40 s away also outlast the time that was left,
  // so this time the offer ends as lost.
  data = [];
  await returnAfter(40);
  await screen.findByText('Order lost!');
  jest.useRealTimers();
});
