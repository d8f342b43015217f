/*
 * Covers the support chat's protocol and its stored token: the page's URL, the messages it sends,
 * the links that may leave the app, and which worker a token belongs to. The storage tests run in
 * order on the same storage, so what one leaves behind is seen by the next.
 */
import { readConversationToken, saveConversationToken } from '@/services/account/conversationToken';
import { k } from '@/services/config';
import { initialSession, noopSessionFunctions } from '@/services/session';
import { kvstorage, storage } from '@/services/storage/storage';
import { canOpenOutside, parseWidgetMessage, widgetSettingsOf, widgetUrl } from './widgetProtocol';

test("the page's URL names the country's inbox and carries the token unchanged", () => {
  const queryFor = (country: string | undefined, token: string) => {
    const worker = { ...initialSession, ...noopSessionFunctions, country };
    const url = widgetUrl(widgetSettingsOf(worker, 'es', 'es'), token);
    // Parsing the query undoes the encoding, so the comparison shows what the page will read.
    return Object.fromEntries(new URLSearchParams(url.split('?')[1]));
  };
  const { CHATWOOT_TOKEN, CHATWOOT_TOKEN_BR } = k.servicesKeys;
  expect(queryFor(undefined, '')).toEqual({ website_token: CHATWOOT_TOKEN, locale: 'es' });
  // Unencoded, this token would be cut at `&`, add a second `locale` and have its `+` read as a
  // space.
  expect(queryFor('BR', 'a+b&locale=x')).toEqual({
    website_token: CHATWOOT_TOKEN_BR,
    locale: 'es',
    cw_conversation: 'a+b&locale=x',
  });
});

// The last three rows are a missing token, valid JSON that is no object, and text that does not
// parse; none of them may throw.
test.each([
  ['{"event":"loaded","config":{"authToken":"t1"}}', { kind: 'loaded', token: 't1' }],
  ['{"type":"close-widget"}', { kind: 'close' }],
  ['{"event":"loaded"}', undefined],
  ['null', undefined],
  ['{oops', undefined],
])("the page's message %s", (json, event) => {
  expect(parseWidgetMessage(`chatwoot-widget:${json}`)).toEqual(event);
});

test('only harmless schemes open outside', () => {
  const allowed = ['https://a.mx', 'tel:5510', 'mailto:a@b.mx', 'sms:5510', 'quorvi://wallet'];
  // The first one contains `https:`, but not at the start, where the scheme is matched.
  const refused = ['intent://x#https:', 'file:///data', 'javascript:alert(1)', 'about:blank'];
  expect([...allowed, ...refused].filter(canOpenOutside)).toEqual(allowed);
});

test('a conversation that was stored unencrypted goes on, and is encrypted', async () => {
  await storage.set(k.storageKeys.SUPPORT_CONVERSATION, 'earlier');
  expect(await readConversationToken()).toBe('earlier');
  // The first read has removed the token from `storage`, yet the next read must still find it.
  expect(await storage.get(k.storageKeys.SUPPORT_CONVERSATION)).toBeUndefined();
  expect(await readConversationToken()).toBe('earlier');
  // Otherwise the next test would read `earlier` where it expects no token.
  kvstorage.delete(k.storageKeys.SUPPORT_CONVERSATION);
});

test('a token that arrives after its worker has logged out is not stored', async () => {
  await saveConversationToken('late', '1001');
  await storage.set(k.storageKeys.USER_ID, '1002');
  await saveConversationToken('later', '1001');
  // Neither token of worker 1001 may be readable while 1002 is the stored user.
  expect(await readConversationToken()).toBe('');

  await saveConversationToken('own', '1002');
  expect(await readConversationToken()).toBe('own');
});
