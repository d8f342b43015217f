/*
 * Checks the chat's rules as plain functions, without rendering. The footer's cases turn an
 * order's situation into a button, its enabled state and a hint; a list of messages is turned into
 * rows one by one, as each row depends on the message before it; and map links are parsed again to
 * see that a customer's text stays inside its parameter.
 */
import { setLocale } from '@/locales';
import { type CommsMessage } from '@/model/Comms';
import { type Quest } from '@/model/Quest';
import { type SubmissionFlag, type SubmissionRecord } from '@/model/Submission';
import { directionsUrl, staticMapUrl } from '@/screens/delivery/shared/mapLinks';
import { getStartState } from './footerRules';
import { normalizeChatItem } from './messages/chatItem';

// The rows below are compared with English texts such as "You" and "Sending...", so the locale
// must be set first.
beforeAll(() => setLocale('en'));

describe('the footer', () => {
  // A submission record plus two settings that live elsewhere; `stateOf` takes those two out again
  // before it passes the record on.
  type Situation = Partial<SubmissionRecord> & { isClosed?: boolean; disableChatPicking?: boolean };
  const picking = { localState: 'FormPickingProductList' } as const;
  const driving = { pickedOut: true };
  const away = { ...driving, flags: ['CLIENT_NOT_AVAILABLE'] as SubmissionFlag[] };
  // A conversation that is over but can be looked up by its id. Extra flags tell apart the ways in
  // which it ended.
  const ended = (...flags: SubmissionFlag[]): Situation => ({
    ...driving,
    prevConversationId: 'c1',
    flags: ['CHAT_HAS_INITIALIZED', 'CHAT_FINISHED', ...flags],
  });
  // `getStartState` takes whether the hours are open, hence the negation: a row that leaves out
  // `isClosed` is within business hours.
  const stateOf = ({ isClosed, disableChatPicking, ...record }: Situation) =>
    getStartState(
      { meta: { brand: { cesSettings: { disableChatPicking } } } } as Quest,
      record,
      !isClosed,
    );

  // prettier-ignore
  test.each<[string, Situation, button: string | undefined, isEnabled: boolean, hint?: string]>([
    ['picking', picking, 'start_conversation', true],
    ['at the cashier', { localState: 'FormPickingCashier', disableChatPicking: true }, 'start_conversation', false, 'the_chat_will_be_enabled_when_start_route'],
    ['picking chat off', { ...picking, disableChatPicking: true, isClosed: true }, 'start_conversation', false, 'soon_you_will_have_the_chat_enabled_for_picking'],
    ['picking chat off, on the road', { ...driving, disableChatPicking: true }, 'start_conversation', true],
    ['after hours', { ...driving, isClosed: true }, 'start_conversation', false, 'youre_outside_the_hours_to_send_messages'],
    ['suggestions out', { ...picking, flags: ['STOCKOUTS_HAS_INITIALIZED'] }, 'start_conversation', false],
    ['customer away while picking', { ...away, ...picking, pickedOut: false }, 'start_conversation', false, 'the_chat_will_be_enabled_when_start_delivery'],
    ['customer away at the store', away, 'start_conversation', false, 'chat_will_be_reenabled_when_you_go_to_delivery'],
    ['customer away on the road', { ...away, startedNavigation: true }, 'start_conversation', false, 'chat_will_be_reenabled_when_you_reach_destination'],
    ['customer away at the door', { ...away, startedNavigation: true, atDropOff: true }, 'start_conversation', false, 'the_client_is_not_available_to_attend_the_chat'],
    ['ended', ended(), 'start_conversation', true],
    ['ended, asked again', ended('CHAT_REQUESTED'), 'start_conversation', false],
    ['ended for the survey', ended('CLOSED_CHAT_NPS'), 'start_conversation', false],
    ['ended for suggestions', ended('STOCKOUTS_FINISHED'), 'resume_conversation', true],
    ['delivered', { ...away, delivered: true }, undefined, false, 'order_delivered_you_cant_send_messages_to_client'],
  ])('%s', (...[, situation, button, isEnabled, hint]) => {
    // A row without a hint expects it to be undefined, so a hint that appears where none belongs
    // fails the test too.
    expect(stateOf(situation)).toMatchObject({ button, isDisabled: !isEnabled, hint });
  });

  test('offers other reasons on the picking list than on the road', () => {
    // Compares one option from each list, at different positions, which is enough to show that the
    // two situations do not share a list.
    expect([stateOf(picking).options[0], stateOf(driving).options[1]]).toEqual([
      'out_of_stock',
      'address_problem',
    ]);
  });
});

test('rows name each speaker once, and only the last shows its status', () => {
  // Built from local time, so 14:07 is shown as 02:07 in whatever time zone the test runs. Divided
  // by 1000 because message timestamps are in seconds.
  const timestamp = new Date(2026, 0, 5, 14, 7).getTime() / 1000;
  const base = { uuid: '', origin: 'chat', event: 'SUCCESSFUL_SENT_MESSAGE', timestamp };
  const customer = { ...base, sender: 'c', senderName: 'Lucía Herrera', senderType: 'client' };
  // The sender is the number 1001 while the user id below is the string "1001". The row must still
  // be titled "You", so the comparison may not depend on the type.
  const own = { ...base, sender: 1001 as never, status: 'pending' };
  const messages: CommsMessage[] = [
    { ...customer, event: 'CONVERSATION_STARTED' },
    { ...customer, data: { value: 'Hola' } },
    { ...customer, data: { value: '¿Sigues ahí?' } },
    {
      ...customer,
      senderName: 'Bot',
      senderType: 'quorvi_bot',
      data: { value: 'x', botMessage: 'Aviso' },
    },
    { ...customer, data: { value: 'Ok' } },
    { ...own, data: { value: 'Sí' } },
    { ...own, data: { value: 'Voy' } },
  ];
  const rows = messages.map((message, index) => {
    // The first message has no predecessor, so `previous` is undefined there.
    const context = { previous: messages[index - 1], isLast: index === messages.length - 1 };
    const item = normalizeChatItem(message, { ...context, userId: '1001', orderColor: 'red' });
    // A hidden title becomes an empty string, which lets the expected rows show where a name is
    // left out.
    return [item.hideTitle ? '' : item.title, item.message, item.status];
  });
  // "Hola" still names the customer, since the row before it is an event and not a message. "Ok"
  // names her again because the bot spoke in between. Both own messages are pending, yet only the
  // last one says so.
  expect(rows).toEqual([
    ['Lucía Herrera', expect.stringMatching(/^<b>Lucía<\/b> started a conversation · 02:07/), ''],
    ['Lucía Herrera', 'Hola', ''],
    ['', '¿Sigues ahí?', ''],
    ['', 'Aviso', ''],
    ['Lucía Herrera', 'Ok', ''],
    ['You', 'Sí', ''],
    ['', 'Voy', 'Sending...'],
  ]);
});

test('a place from a customer cannot add parameters to a link', () => {
  // Left unencoded, the ampersand would start a second parameter and the hash would cut off the
  // rest of the query.
  const place = '19.4,-99.1&zoom=1#';
  // The base is used only if the URL is relative. Reading through `searchParams` decodes the
  // value, so it equals the original only if the link had encoded it.
  const param = (url: string, name: string) =>
    new URL(url, 'http://localhost').searchParams.get(name);
  expect(param(staticMapUrl(place), 'center')).toBe(place);
  expect(param(directionsUrl('Waze', place), 'to')).toBe(`ll.${place}`);
  expect(param(directionsUrl('Google Maps', place), 'destination')).toBe(place);
});
