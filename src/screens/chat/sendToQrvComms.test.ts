import { type Socket } from 'phoenix';
import { buildChatMessage, storeMessage } from '@/services/session/comms';
import { actions, store, storeReady } from '@/store';
import { failInterruptedMessages } from './dispatcher/handleNewMessages';
import { sendChatMessage } from './sendToQrvComms';

/** Times out the latest push. */
let timeOut = () => {};

/** Sends a text over a channel that replies as given. */
async function send(state: string, status?: string, reply?: object) {
  const receiver = {
    receive(on: string, callback: (response?: object) => void) {
      if (on === status) callback(reply);
      if (on === 'timeout') timeOut = callback;
      return receiver;
    },
  };
  const push = jest.fn(() => receiver);
  const socketComms = { channels: [{ topic: 'users:1', state, push }] } as unknown as Socket;
  const session = { socketComms, userId: '1', name: 'Ana', lastname1: 'Robles' };
  const message = buildChatMessage(session, 'A', 'SEND_FROM_APP', { value: 'Hola' });
  await sendChatMessage(session, message);
  return push.mock.calls.length;
}

const own = () => store.getState().comms.messages.filter(({ sender }) => sender === '1');

beforeAll(() => storeReady);
beforeEach(() => store.dispatch(actions.CommsActions.removeMessagesByQuest('A')));

test.each([
  ['accepted and acknowledged', 'joined', 'ok', { uuid: 'u1' }, 'pending', 2],
  ['refused without a record', 'joined', 'error', { reason: 'closed' }, 'error', 1],
  ['never answered', 'joined', 'timeout', undefined, 'error', 1],
  ['not pushed while the channel reconnects', 'errored', undefined, undefined, 'error', 0],
])('a text that is %s stays in the chat', async (_, state, status, reply, stored, pushes) => {
  expect(await send(state, status, reply)).toBe(pushes);
  // The worker may have left the chat when it fails.
  const read = stored !== 'error';
  expect(own()).toMatchObject([{ status: stored, read, data: { value: 'Hola' } }]);
});

test('a text shows while it awaits the reply, and as not sent after a restart', () => {
  void send('joined');
  expect(own()).toMatchObject([{ status: 'pending', read: true, data: { value: 'Hola' } }]);
  failInterruptedMessages();
  expect(own()).toMatchObject([{ status: 'error', read: false, data: { value: 'Hola' } }]);
});

test('a text that is sent again after the app was reopened shows once', async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(1_800_000_000_000);
  const first = send('joined');
  const timeOutFirst = timeOut;
  failInterruptedMessages();
  store.dispatch(actions.CommsActions.removeMessage(own()[0]?.uuid ?? ''));
  now.mockReturnValue(1_800_000_005_000);
  void send('joined');
  timeOutFirst();
  await first;
  now.mockRestore();
  expect(own()).toMatchObject([{ status: 'pending' }]);
});

test('a delivery report that overtakes the reply still marks the message as sent', async () => {
  const report = { origin: 'chat', event: 'SUCCESSFUL_SENT_MESSAGE', questId: 'A' };
  storeMessage({ ...report, uuid: 'r1', data: { messageId: 'u1' } });
  await send('joined', 'ok', { uuid: 'u1' });
  await send('joined', 'ok', { uuid: 'u1' });
  expect(own()).toMatchObject([{ uuid: 'u1', status: 'sent' }]);
});

test('two messages that fail in the same millisecond are both kept', async () => {
  jest.spyOn(Date, 'now').mockReturnValue(1_800_000_000_000);
  await Promise.all([send('closed'), send('closed')]);
  expect(own()).toHaveLength(2);
});
