/*
 * Renders the chat screen on top of the app's store and a test backend, and checks that it
 * survives malformed messages, keeps a draft across visits and handles a start request that times
 * out. Each test adds its own order to the backend's world and passes it to the screen as the
 * route's quest. Incoming messages take two steps, as the tests drive them: they are put in the
 * store, then `handleNewMessages` acts on them.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type Socket } from 'phoenix';
import { Toast } from '@/app-components/toast/Toast';
import { strings } from '@/locales';
import { type CommsMessage } from '@/model/Comms';
import { storeMessage } from '@/services/session/comms';
import { store, storeReady } from '@/store';
import { RESTORED } from '@/store/persistence';
import { backend, renderScreen } from '@/testing';
import { stockoutSettings } from '../../../backend/world/defaultTasks';
import { addOrder } from '../../../backend/world/orderBuilder';
import { ChatScreen } from './ChatScreen';
import { handleNewMessages } from './dispatcher/handleNewMessages';

/**
 * The first half of a surrogate pair with no second half. `encodeURIComponent` throws a URIError
 * on such a string, so a place holding it breaks any link built without a guard.
 */
const halfEmoji = '\ud83d';

/** Each has a value that once made rendering throw, for as long as the message was stored. */
const malformed = {
  place: { data: { type: 'location', value: `19.4,-99.1${halfEmoji}` } },
  name: { senderName: { first: 'Lucía' }, data: { value: 'Hola' } },
  started: { event: 'CONVERSATION_STARTED', senderName: 7, data: { botMessage: { text: 'Hi' } } },
  bot: { senderType: 'quorvi_bot', data: { botMessage: { toString: 'x' } } },
  texts: { data: [], timestamp: {}, questId: 'A', uuid: { id: 1 } },
};

/**
 * Fields are spread last, so a malformed entry can replace even the uuid or the questId given
 * here.
 */
const messageOf = (questId: string, uuid: string, fields: object): CommsMessage => ({
  uuid,
  origin: 'chat',
  event: 'SUCCESSFUL_SENT_MESSAGE',
  questId,
  ...fields,
});

beforeAll(() => storeReady);

// Both rows deliver the same messages by different routes: one by one through `storeMessage`, or
// all at once as state that persistence restores.
test.each<[string, (messages: CommsMessage[]) => void]>([
  ['received', (messages) => messages.forEach(storeMessage)],
  [
    'stored by an earlier version',
    (messages) => void store.dispatch({ type: RESTORED, payload: { comms: { messages } } }),
  ],
])('malformed messages that were %s leave the chat usable', async (_, receive) => {
  const quest = addOrder(backend.world);
  // The one well-formed message goes last, so finding its text shows that the malformed ones
  // before it did not stop the list from rendering.
  const messages = Object.entries({ ...malformed, last: { data: { value: 'Gracias' } } });
  receive(messages.map(([uuid, fields]) => messageOf(quest.id, uuid, fields)));
  await renderScreen(ChatScreen, 'ChatScreen', { quest }, { records: { [quest.id]: {} } });
  await act(async () => handleNewMessages());
  expect(screen.getByText('Gracias')).toBeTruthy();
});

test('a half-typed text is kept until it is sent', async () => {
  const quest = addOrder(backend.world, { settings: stockoutSettings() });
  // The text field exists only while the conversation counts as open, which this flag brings
  // about.
  const records = { [quest.id]: { flags: ['CHAT_HAS_INITIALIZED' as const] } };
  const open = () => renderScreen(ChatScreen, 'ChatScreen', { quest }, { records });
  const field = () => screen.getByLabelText(strings.write_here);
  await open();
  fireEvent.changeText(field(), 'Ya estoy');
  // Unmounting discards the component's state, so a text that comes back must have been kept
  // outside it.
  screen.unmount();
  await open();
  expect(field().props.value).toBe('Ya estoy');
  fireEvent.press(screen.getByLabelText(strings.send));
  screen.unmount();
  await open();
  expect(field().props.value).toBe('');
});

describe('a start whose reply never comes', () => {
  async function start() {
    const quest = addOrder(backend.world, { settings: stockoutSettings() });
    const timeouts: (() => void)[] = [];
    // Stands in for a Phoenix push. `receive` returns the push itself so that calls can be
    // chained, and only timeout callbacks are kept, so no other reply can ever arrive.
    const push = {
      receive(status: string, callback: () => void) {
        if (status === 'timeout') timeouts.push(callback);
        return push;
      },
    };
    const channel = { topic: 'users:1001', state: 'joined', push: () => push };
    await renderScreen(
      ChatScreen,
      'ChatScreen',
      { quest },
      {
        session: { socketComms: { channels: [channel] } as unknown as Socket },
        records: { [quest.id]: { localState: 'FormPickingProductList' } },
      },
    );
    const request = () => {
      fireEvent.press(screen.getByText(strings.start_conversation));
      fireEvent.press(screen.getByText(strings.out_of_stock));
    };
    // The first request goes out here, which makes its timeout the one at index 0 even after a
    // test calls `request` again.
    request();
    return {
      request,
      receive: (...events: string[]) =>
        act(async () => {
          for (const event of events)
            storeMessage(messageOf(quest.id, `${quest.id}/${event}`, { event }));
          handleNewMessages();
        }),
      /** Of the first request. */
      timeOut: () => act(async () => timeouts[0]?.()),
    };
  }
  // Matches part of a text, because the connecting notice goes on with the customer's name.
  const isShown = (text: string) => screen.queryByText(text, { exact: false }) !== null;
  const hasFailed = () => isShown(strings.we_couldnt_start_the_conversation_try_again);
  const isConnecting = () => isShown(strings.we_are_contacting_you_with);

  // A toast left up by an earlier test could otherwise be taken for this test's failure.
  beforeEach(() => Toast.hide());

  test('has failed if no event has answered it either', async () => {
    const { timeOut } = await start();
    expect(isConnecting()).toBe(true);
    await timeOut();
    expect([hasFailed(), isConnecting()]).toEqual([true, false]);
  });

  test('still waits for the customer once the conversation is created', async () => {
    const { receive, timeOut } = await start();
    await receive('CONVERSATION_CREATED');
    await timeOut();
    expect([hasFailed(), isConnecting()]).toEqual([false, true]);
  });

  // The first conversation runs its whole course before the second request. The late timeout of
  // the first must then leave the second one connecting.
  test('does not end the request after it', async () => {
    const { receive, timeOut, request } = await start();
    await receive('CONVERSATION_CREATED', 'CONVERSATION_STARTED', 'CONVERSATION_FINISHED');
    request();
    await timeOut();
    expect([hasFailed(), isConnecting()]).toEqual([false, true]);
  });
});
