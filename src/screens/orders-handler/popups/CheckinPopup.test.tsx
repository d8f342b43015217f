/*
 * Renders the check-in popup over the real `useOrdersHandler` hook and drives it with the back
 * button. The gate, the position lookup, the request client and the socket channel are replaced,
 * so the test decides when the channel answers and can place a cancel before or after the request
 * goes out.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { type Channel } from 'phoenix';
import { Modal } from 'react-native';
import * as clients from '@/services/api/clients';
import * as checkinGate from '@/services/checkin/checkinGate';
import * as position from '@/services/location/findPosition';
import { ContextManager, initialSession, noopSessionFunctions } from '@/services/session';
import { type TaskListHost } from '../shared/types';
import { type OrdersHandlerWithPopups, useOrdersHandler } from '../shared/useOrdersHandler';
import { CheckinPopup } from './CheckinPopup';

const list = {
  params: () => ({ store: { id: 2 }, userId: '1', userTypeId: 1 }),
  needsNoPosition: () => true,
} as TaskListHost;

let handler: OrdersHandlerWithPopups;
function List() {
  handler = useOrdersHandler(list);
  return <CheckinPopup handler={handler} />;
}

// Covers two orders of events. With back, 500 ms and then the answer, nothing may be sent. With
// back and then the answer inside those 500 ms, one request goes out, and a further back press
// must leave the popup open.
test('a check-in can be cancelled until it has been sent', async () => {
  jest.useFakeTimers();
  jest.spyOn(checkinGate, 'mayCheckIn').mockResolvedValue(true);
  jest.spyOn(position, 'findPosition').mockResolvedValue('notFound');
  const send = jest.spyOn(clients, 'postQuestRequestApiClient');
  // A promise that never settles keeps the second check-in in its sent state until the test ends.
  send.mockReturnValue(new Promise(() => {}));
  let joined = () => {};
  // `receive` keeps the latest "ok" callback in `joined`, so an answer registered in reply to the
  // first one replaces it. That is why `answer` calls `joined` twice.
  const push = {
    receive: (status: string, callback: (response: object) => void) => {
      if (status === 'ok') joined = () => callback({});
      return push;
    },
  };
  const channel = { on: () => 0, join: () => push, push: () => push, leave: () => push };
  const joinWebSocketChannel = async () => channel as unknown as Channel;
  render(
    <ContextManager.Provider
      value={{ ...initialSession, ...noopSessionFunctions, joinWebSocketChannel }}
    >
      <List />
    </ContextManager.Provider>,
  );
  const pressBack = () => act(() => void screen.UNSAFE_getByType(Modal).props.onRequestClose?.());
  const isOpen = () => screen.UNSAFE_queryByType(Modal) !== null;
  const checkIn = () => act(async () => handler.showCheckInPopup());
  /** The channel has joined and knows the worker. */
  const answer = () => act(async () => [1, 2].forEach(() => joined()));

  await checkIn();
  pressBack();
  act(() => jest.advanceTimersByTime(500));
  expect(isOpen()).toBe(false);
  await answer();
  expect(send).not.toHaveBeenCalled();

  await checkIn();
  // It is sent while the popup is still closing.
  pressBack();
  await answer();
  await waitFor(() => expect(send).toHaveBeenCalledTimes(1));
  act(() => jest.advanceTimersByTime(500));
  pressBack();
  act(() => jest.advanceTimersByTime(500));
  expect(isOpen()).toBe(true);
  jest.useRealTimers();
});
