import { act, screen } from '@testing-library/react-native';
import { type CommsMessage } from '@/model/Comms';
import { storeMessage } from '@/services/session/comms';
import { store, storeReady } from '@/store';
import { RESTORED } from '@/store/persistence';
import { backend, renderScreen } from '@/testing';
import { addOrder } from '../../../backend/world/orderBuilder';
import { ChatScreen } from './ChatScreen';
import { handleNewMessages } from './dispatcher/handleNewMessages';

const halfEmoji = '\ud83d';

/** Each has a value that once made rendering throw, for as long as the message was stored. */
const malformed = {
  place: { data: { type: 'location', value: `19.4,-99.1${halfEmoji}` } },
  name: { senderName: { first: 'Lucía' }, data: { value: 'Hola' } },
  started: { event: 'CONVERSATION_STARTED', senderName: 7, data: { botMessage: { text: 'Hi' } } },
  bot: { senderType: 'quorvi_bot', data: { botMessage: { toString: 'x' } } },
  texts: { data: [], timestamp: {}, questId: 'A', uuid: { id: 1 } },
};

const messagesFor = (questId: string) =>
  [...Object.entries(malformed), ['last', { data: { value: 'Gracias' } }] as const].map(
    ([uuid, fields]) =>
      ({
        uuid,
        origin: 'chat',
        event: 'SUCCESSFUL_SENT_MESSAGE',
        questId,
        ...fields,
      }) as unknown as CommsMessage,
  );

beforeAll(() => storeReady);

test.each<[string, (messages: CommsMessage[]) => void]>([
  ['received', (messages) => messages.forEach(storeMessage)],
  [
    'stored by an earlier version',
    (messages) => void store.dispatch({ type: RESTORED, payload: { comms: { messages } } }),
  ],
])('malformed messages that were %s leave the chat usable', async (_, receive) => {
  const quest = addOrder(backend.world);
  receive(messagesFor(quest.id));
  await renderScreen(ChatScreen, 'ChatScreen', { quest }, { records: { [quest.id]: {} } });
  await act(async () => handleNewMessages());
  expect(screen.getByText('Gracias')).toBeTruthy();
});
