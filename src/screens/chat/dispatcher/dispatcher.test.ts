/*
 * Runs the message handlers against the real store, with the clock, the toast display and the
 * navigator under the tests' control. The table test seeds order A's record, stores one message,
 * lets the handlers consume it, then checks the record and the text of the toast. The later tests
 * cover a backlog, an open chat screen and the start-up clean-up of requests. The store outlives
 * each test, so every case seeds the record anew and handled messages must stay handled.
 */
import { Toast } from '@/app-components/toast/Toast';
import { setLocale } from '@/locales';
import { type CommsMessage, type CommsMessageData } from '@/model/Comms';
import { type SubmissionRecord } from '@/model/Submission';
import { setTopLevelNavigator } from '@/services/navigation/navigation';
import { storeMessage } from '@/services/session/comms';
import { actions, store, storeReady } from '@/store';
import { createSubmissionRecord } from '@/store/submission/record';
import { color } from '@/theme/color';
import { dropStaleChatRequests, handleNewMessages } from './handleNewMessages';

/**
 * A fixed clock lets the cases state deadlines exactly: a timeout of 60 seconds must be stored as
 * NOW + 60_000.
 */
const NOW = 1_800_000_000_000;
const toasts = jest.spyOn(Toast, 'show').mockImplementation(() => {});
/**
 * Not reset between tests, because the store isn't either: each message built needs a uuid of its
 * own.
 */
let messageCount = 0;

const message = (origin: string, event: string, data: CommsMessageData): CommsMessage => ({
  uuid: String(++messageCount),
  origin,
  event,
  senderName: 'Lucía',
  data,
});
/**
 * A chat message carries the order id on the message itself, while one about stockouts carries it
 * in its data. The two builders keep that difference, as each handler looks in one place only.
 */
const chat = (event: string, data: CommsMessageData = {}) => ({
  ...message('chat', event, data),
  questId: 'A',
});
const stockout = (event: string, data: CommsMessageData = {}) =>
  message('stockout_replacement', event, { questId: 'A', totalProducts: 2, ...data });

const record = () => store.getState().submission.quests.A;
/**
 * Starts from a freshly created record, so that a case names only the fields that matter to it.
 */
const seed = (changes: Partial<SubmissionRecord>) =>
  store.dispatch(
    actions.SubmissionActions.setNewSubmission({ ...createSubmissionRecord('A'), ...changes }),
  );

/**
 * Stores all the messages before handling the first, so that several arguments act as a backlog.
 */
function receive(...messages: CommsMessage[]) {
  messages.forEach(storeMessage);
  handleNewMessages();
}

// Nothing may be seeded before the store is ready.
beforeAll(() => storeReady);
beforeEach(() => {
  jest.spyOn(Date, 'now').mockReturnValue(NOW);
  setLocale('en');
  // The toasts expected by the table depend on no chat screen being open, so a view set by an
  // earlier test is cleared.
  setTopLevelNavigator(undefined);
  toasts.mockClear();
  store.dispatch(actions.SubmissionActions.setQuestId('A'));
});

/**
 * The last two entries are the part of the record expected afterwards and the toast. A case
 * without a toast asserts that none is shown.
 */
type Case = [
  name: string,
  before: Partial<SubmissionRecord>,
  CommsMessage,
  after: object,
  toast?: RegExp,
];

const open: Partial<SubmissionRecord> = { flags: ['CHAT_HAS_INITIALIZED'], conversationId: 'c1' };
const requested: Partial<SubmissionRecord> = { flags: ['CHAT_REQUESTED'] };
/**
 * The state when a finished chat is asked for again: the old conversation's flags are still there
 * beside the new request.
 */
const finished: Partial<SubmissionRecord> = {
  flags: ['CHAT_HAS_INITIALIZED', 'CHAT_FINISHED', 'CHAT_REQUESTED'],
};
const created = { conversationId: 'c2', settings: { timeoutValue: 60 } };
/**
 * One suggestion is settled and the other still waits, so a case can show that only the right one
 * changes. The deadline lies 300,000 ms ahead, which the toast words as 5 min.
 */
const suggested: Partial<SubmissionRecord> = {
  flags: ['STOCKOUTS_REQUESTED'],
  stockoutsTimeStamp: NOW + 300_000,
  additionalProducts: {
    x: { id: 'x', replacementState: 'CUSTOMER_ACCEPTED' },
    y: { id: 'y', replacementState: 'CUSTOMER_WAITING_FOR_RESPONSE' },
  },
};
/**
 * The SKU differs from the id x under which the product is stored, so the handler has to find it
 * by its scanned code.
 */
const scanned = {
  id: 'x',
  sku: 'code',
  replacementType: 'WHATSAPP',
  replacementState: 'WAITING_FOR_RESPONSE',
} as const;
const states = (x: string, y: string) => ({
  additionalProducts: { x: { replacementState: x }, y: { replacementState: y } },
});
const both = { replacements: [{ sku: 'x' }, { sku: 'y' }] };
/**
 * The customer answers the second of two products, hence "2 of 2" in the toast.
 */
const aboutY = { suggestedProduct: { sku: 'y' }, currentProduct: 2 };

// prettier-ignore
const cases: Case[] = [
  ['chat created', finished, chat('CONVERSATION_CREATED', created), { flags: ['CHAT_REQUESTED'], chatRequestTimeStamp: NOW + 60_000, conversationId: 'c2', prevConversationId: 'c2' }],
  ['chat created unasked', {}, chat('CONVERSATION_CREATED', created), { chatRequestTimeStamp: null, conversationId: 'c2' }],
  ['chat started', requested, chat('CONVERSATION_STARTED', { conversationId: 'c1', botMessage: 'Hi' }), open, /Hi/],
  ['chat not opened', requested, chat('FAILED_SENT_MESSAGE'), { flags: [] }, /couldn't start/],
  ['customer away', requested, chat('CONVERSATION_TIMEOUT', { reasonClose: 'timeout' }), { flags: ['CLIENT_NOT_AVAILABLE', 'CHAT_FINISHED'] }],
  ['ended before it started', requested, chat('CONVERSATION_FINISHED'), { flags: ['CHAT_FINISHED'] }],
  ['ended for the survey', open, chat('CONVERSATION_FINISHED', { reasonClose: 'closed_chat_nps' }), { flags: ['CHAT_HAS_INITIALIZED', 'CLOSED_CHAT_NPS', 'CHAT_FINISHED'], conversationId: '' }],
  ['resumed', finished, chat('RESUME_FROM_APP'), requested],
  ['resumed, reply after the start', open, chat('RESUME_FROM_APP'), open],
  ['invalid number', {}, chat('INVALID_PHONE_NUMBER'), { flags: ['INVALID_PHONE_NUMBER'] }],
  ['customer writes', open, chat('SUCCESSFUL_SENT_MESSAGE'), open, /<b>Lucía<\/b> has sent/],
  ['markup in a name', {}, chat('SUCCESSFUL_SENT_MESSAGE', { subFlow: 'upselling', customerName: '</b>x', paymentMethod: 'CASH' }), { upsellingPaymentMethod: 'CASH' }, /<b>(?!<\/b>).*x<\/b> want/],
  ['suggestions sent', { flags: ['STOCKOUTS_REQUESTED', 'STOCKOUTS_FINISHED'] }, stockout('CONVERSATION_CREATED', { conversationTimeout: 90 }), { flags: ['STOCKOUTS_REQUESTED', 'STOCKOUTS_HAS_INITIALIZED'], stockoutsTimeStamp: NOW + 90_000 }, /the 2 replacement/],
  ['suggestions sent, response lost', { additionalProducts: { x: scanned } }, stockout('CONVERSATION_CREATED'), { flags: ['STOCKOUTS_REQUESTED', 'STOCKOUTS_HAS_INITIALIZED'], additionalProducts: { x: { replacementState: 'CUSTOMER_WAITING_FOR_RESPONSE' } } }, /the 2 replacement/],
  ['accepted under its scanned code', { additionalProducts: { x: scanned } }, stockout('CONVERSATION_STARTED', { suggestedProduct: { sku: 'code' }, currentProduct: 1, messageResponse: 'accepted_product' }), { stockoutsAnswered: ['x'], additionalProducts: { x: { replacementState: 'CUSTOMER_ACCEPTED' } } }, /1 of 2/],
  ['suggestions not sent', suggested, stockout('FAILED_SENT_MESSAGE', both), { flags: [], ...states('WAITING_FOR_RESPONSE', 'WAITING_FOR_RESPONSE') }, /could not send/],
  ['accepted', suggested, stockout('CONVERSATION_UPDATED', { ...aboutY, messageResponse: 'accepted_product' }), { stockoutsAnswered: ['y'], ...states('CUSTOMER_ACCEPTED', 'CUSTOMER_ACCEPTED') }, /2 of 2.*Has 5 min/],
  ['any other response, late', suggested, stockout('CONVERSATION_STARTED', { ...aboutY, extraTimeConversation: 60 }), { stockoutsTimeStamp: NOW + 360_000, flags: ['STOCKOUTS_REQUESTED', 'STOCKOUTS_EXTRATIME'], ...states('CUSTOMER_ACCEPTED', 'CUSTOMER_REJECTED') }, /few more minutes/],
  ['all rejected, no deadline', { ...suggested, stockoutsTimeStamp: null }, stockout('CONVERSATION_STARTED', { ...both, messageResponse: 'rejected_all' }), states('CUSTOMER_REJECTED', 'CUSTOMER_REJECTED'), /replacements $/],
  ['time is up', suggested, stockout('CONVERSATION_TIMEOUT', { totalAnswered: 1 }), { flags: ['STOCKOUTS_REQUESTED', 'STOCKOUTS_TIMEOUT', 'STOCKOUTS_FINISHED'], ...states('CUSTOMER_ACCEPTED', 'CUSTOMER_TIMEOUT') }, /did not finish/],
  ['all answered', {}, stockout('CONVERSATION_FINISHED', { acceptedProducts: 1, rejectedProducts: 1 }), { flags: ['STOCKOUTS_FINISHED'] }, /accepted 1 and rejected 1/],
  ['no order named', suggested, stockout('CONVERSATION_TIMEOUT', { questId: undefined }), { ...suggested, stockoutsAnswered: [] }, /did not respond/],
];

// Fields that a case doesn't name are ignored, but arrays are compared in full, so the flags must
// match to the last one and in order. Title and body are joined by a space, so a toast without a
// body ends in one.
test.each(cases)('%s', (...[, before, received, after, toast]) => {
  seed(before);
  receive(received);
  expect(record()).toMatchObject(after);
  const shown = toasts.mock.calls.map(([{ text1 = '', text2 = '' }]) => `${text1} ${text2}`);
  expect(shown).toEqual(toast ? [expect.stringMatching(toast)] : []);
});

test('a backlog is handled in order and once, past a malformed message', () => {
  seed(suggested);
  const answer = stockout('CONVERSATION_UPDATED', aboutY);
  // A number can't be iterated, so the handler throws on this message, but only after it has
  // removed STOCKOUTS_REQUESTED. That is why the flag is absent below, while the messages behind
  // it are still applied.
  const malformed = stockout('FAILED_SENT_MESSAGE', { replacements: 7 as never });
  receive(malformed, answer, chat('CONVERSATION_STARTED'), chat('CONVERSATION_FINISHED'));
  // The same message arrives again, uuid included, and y must still be listed once.
  receive(answer);
  expect(record()).toMatchObject({
    stockoutsAnswered: ['y'],
    flags: ['CHAT_HAS_INITIALIZED', 'CHAT_FINISHED'],
  });
});

test('the open chat shows no toast of its own order, but still notes added products', () => {
  // Position 16 lies past the end of the palette and wraps round to its second colour, which the
  // last assertion checks.
  seed({ sort: 16 });
  const view = (id: string) =>
    setTopLevelNavigator({
      dispatch() {},
      getCurrentRoute: () => ({ name: 'ChatScreen', params: { quest: { id } } }),
    });
  view('A');
  // The payment method is written whether or not the toast is held back.
  receive(chat('SUCCESSFUL_SENT_MESSAGE', { subFlow: 'upselling', paymentMethod: 'CARD' }));
  expect(toasts).not.toHaveBeenCalled();
  expect(record()?.upsellingPaymentMethod).toBe('CARD');

  // With another order's chat open, a message for order A does call for a toast.
  view('B');
  receive(chat('SUCCESSFUL_SENT_MESSAGE'));
  expect(toasts.mock.lastCall?.[0].props?.color).toBe(color.Orders[1]);
});

// The deadline is set when the server reports the conversation as created, so a request that has
// one stays and can still be answered.
test.each([
  [null, []],
  [NOW, ['CHAT_REQUESTED']],
])('at start-up a request with the deadline %s leaves %j', (chatRequestTimeStamp, flags) => {
  seed({ ...requested, chatRequestTimeStamp });
  dropStaleChatRequests();
  expect(record()?.flags).toEqual(flags);
});
