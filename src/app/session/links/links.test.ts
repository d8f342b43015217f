/*
 * Checks the rules that turn link and push data into decisions: what a URL means, how a task
 * reference splits and when it counts as encrypted, which screen a task opens, and what a push
 * does. Most tests are tables of input and expected output, so a new case is usually a new row.
 * The decryption test is the one that sets shared state: it adds a global and puts a private key
 * in the config, and both remain for the tests after it.
 */
import { constants, generateKeyPairSync, publicEncrypt } from 'node:crypto';
import { type Quest } from '@/model/Quest';
import { k } from '@/services/config';
import { testQuest } from '@/services/quests/testQuest';
import { decrypt } from './decrypt';
import { taskDestination } from './goToTask';
import { parseLink } from './parseLink';
import { foregroundPushAction, openedPushAction, type PushAction } from './pushRules';
import { isEncrypted, parseTaskReference } from './taskReference';

const nothing = { kind: 'nothing' };
/**
 * Rows spread these defaults first, so each states just its reference and the flag that differs.
 */
const task = { kind: 'task', isAssignment: false, opensForm: false };
const web = 'https://app.quorvi.example/';

// The rejected rows matter as much as the accepted ones. "constructor", "toString" and "__proto__"
// are names that a plain object inherits, so a careless lookup would accept them. "1e3" is there
// because Number would read it as 1000, a store that the link never spelled out in digits.
test.each([
  ['quorvi://wallet', { kind: 'route', route: 'BalanceScreen' }],
  [`${web}ranking`, { kind: 'route', route: 'ReservationsScreen', params: { goToRanking: true } }],
  ['quorvi://soft_reject/17', { kind: 'route', route: 'NoticesScreen' }],
  ['quorvi://constructor', nothing],
  ['https://elsewhere.example/wallet', nothing],

  ['quorvi://task/345', { ...task, reference: '345' }],
  [`${web}task/BTCH12,345/chat`, { ...task, reference: 'BTCH12,345/chat' }],
  ['quorvi://assignment/task/345', { ...task, reference: '345', isAssignment: true }],
  ['quorvi://team/task/345', { ...task, reference: '345', opensForm: true }],
  ['quorvi://task/', nothing],

  ['quorvi://action/checkin_fallback', { kind: 'checkinFallback' }],
  ['quorvi://geolocation_fallback', { kind: 'geolocationFallback' }],
  [`${web}action/checkout`, { kind: 'checkOut' }],
  ['quorvi://action/orders_handler_disabled', { kind: 'ordersHandler', isOn: false }],
  ['quorvi://action/supervise_store/12', { kind: 'superviseStore', storeId: 12 }],
  ['quorvi://action/supervise_store/', nothing],
  ['quorvi://action/supervise_store/1e3', nothing],
  [
    'quorvi://action/modify_product/345/p1/IN_CART/7/2',
    {
      kind: 'productAnswer',
      questId: '345',
      productId: 'p1',
      state: 'IN_CART',
      answer: { 7: '2' },
    },
  ],
  ['quorvi://action/modify_product/345/p1/toString/7/2', nothing],
  ['quorvi://action/modify_product/345/p1/IN_CART/__proto__/2', nothing],
  ['quorvi://action/modify_product/__proto__/p1/IN_CART/7/2', nothing],
])('%s', (url, meaning) => expect(parseLink(url, false)).toEqual(meaning));

// The second argument is the developer switch. With it off, the same URL falls through to the
// other checks and ends as nothing. The last two cases differ on purpose: "reset" carries an empty
// value, whereas a link without a value makes handleDeepLink show the options.
test('only developers switch the backend with a link', () => {
  expect(parseLink('quorvi://yaf/team-1', false)).toEqual(nothing);
  expect(parseLink('quorvi://yaf/team-1', true)).toEqual({ kind: 'environment', value: 'team-1' });
  expect(parseLink('quorvi://yaf/reset', true)).toEqual({ kind: 'environment', value: '' });
  expect(parseLink('quorvi://yaf', true)).toEqual({ kind: 'environment' });
});

// The quest id of a batch reference is the first order after the batch prefix, here 345 of 345 and
// 346. toEqual ignores undefined properties, so an unknown view such as "elsewhere" may be either
// absent or undefined.
test.each([
  ['345', { questId: '345' }],
  ['345/autoassigned', { questId: '345', view: 'autoassigned' }],
  ['345/elsewhere', { questId: '345' }],
  ['BTCH12,345,346', { questId: '345', batchRef: 'BTCH12,345,346' }],
  ['BTCH12,345/chat', { questId: '345', batchRef: 'BTCH12,345', view: 'chat' }],
])('the reference %s', (reference, expected) =>
  expect(parseTaskReference(reference)).toEqual(expected),
);

// The limit lies between 40 and 41 characters, but length alone does not decide: the batch
// reference has 4 + 20 * 4 = 84 characters and must still count as plain.
test.each([
  ['x'.repeat(40), false],
  ['x'.repeat(41), true],
  [`BTCH${',345'.repeat(20)}`, false],
])('%s is encrypted: %s', (reference, expected) => expect(isEncrypted(reference)).toBe(expected));

test('only a reference encrypted for this app decrypts', async () => {
  // JSEncrypt expects this global, which phones and browsers have.
  Object.assign(globalThis, { self: globalThis });
  const { privateKey, publicKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });
  // JSEncrypt decrypts PKCS#1 v1.5 padding and takes base64 text, whereas Node would pad with OAEP
  // by default, so the padding has to be named.
  const written = publicEncrypt(
    { key: publicKey, padding: constants.RSA_PKCS1_PADDING },
    Buffer.from('345/chat'),
  ).toString('base64');
  // This must run before the key is installed below, as it covers the early return for a missing
  // key.
  expect(await decrypt(written)).toBe('');

  // The base64 of the DER bytes is the body of a PEM key without its header and footer lines,
  // which JSEncrypt accepts too.
  const rsaPrivateKey = privateKey.export({ type: 'pkcs1', format: 'der' }).toString('base64');
  // decrypt reads the config on each call, so changing the object in place is enough.
  Object.assign(k.keys, { rsaPrivateKey });
  expect(await decrypt(written)).toBe('345/chat');
  // Text that is no ciphertext gives a falsy result in JSEncrypt, which decrypt turns into an
  // empty string.
  expect(await decrypt('x'.repeat(41))).toBe('');
});

/**
 * Has to match the worker id "7" that the tests below pass to taskDestination.
 */
const own = { reservation: { userId: '7' } };
const store = { id: 1 };
const order = testQuest({ type: 'BELLVO_SHOPPER' });
const webForm = { formType: 'WEB', formInfo: { url: '/web-form' } };
/**
 * Both batch rows share this id, which shows that the number of batched quests decides, not the
 * id: one gives the store's list, two give the form.
 */
const batching = { batchId: 'BTCH1,1' };

// The last column is the expected route, with undefined for no destination. An open task leads to
// the list before its owner is checked; after that, a reservation for worker "8" ends the search
// whatever the status.
test.each<[string, Partial<Quest>, string | undefined]>([
  ['one that nobody has taken', { status: 'OPEN' }, 'QuestsScreen'],
  ['an own one in progress', { status: 'IN_PROGRESS', ...own }, 'FormScreen'],
  ['an own one with a web form', { status: 'IN_PROGRESS', ...webForm, ...own }, 'TaskScreen'],
  [
    'an own order with a web form',
    { status: 'IN_PROGRESS', type: 'SHOPPER', ...webForm, ...own },
    'FormScreen',
  ],
  ['an own one that was submitted', { status: 'REVIEWING', ...own }, 'QuestsScreen'],
  ["somebody else's", { status: 'IN_PROGRESS', reservation: { userId: '8' } }, undefined],
  ["a client's order", { status: 'IN_PROGRESS', type: 'BELLVO_SHOPPER', ...own }, 'QuestsScreen'],
  [
    "a client's order that was delivered",
    { status: 'IN_PROGRESS', type: 'BELLVO_SHOPPER', inProgressStatus: 'DELIVERED', ...own },
    'FormScreen',
  ],
  [
    "a client's order that is alone in its batch",
    { status: 'IN_PROGRESS', type: 'BELLVO_SHOPPER', batching, batchedQuests: [order], ...own },
    'QuestsScreen',
  ],
  [
    "a client's order in a batch",
    {
      status: 'IN_PROGRESS',
      type: 'BELLVO_SHOPPER',
      batching,
      batchedQuests: [order, order],
      ...own,
    },
    'FormScreen',
  ],
])('a link to a task opens, for %s, %s', (_, quest, route) => {
  // The row comes last in the spread so that it can override the type and status. The store is
  // needed because without one there is no list to open.
  const linked = { id: '1', type: 'INVENTORY', status: 'OPEN', store, ...quest } as Quest;
  expect(taskDestination(linked, { userId: '7', userTypeId: 1 })?.route).toBe(route);
});

test('a form gets the link params and store settings, a list the store location', () => {
  const meta = { store: { cancelEnabled: false } };
  const location = { latitude: 19.43, longitude: -99.13 };
  const quest = {
    id: '1',
    type: 'PICKING',
    status: 'IN_PROGRESS',
    meta,
    store,
    location,
    ...own,
  } as Quest;
  const worker = { userId: '7', userTypeId: 1 };
  // The settings go in under meta.store and are expected under meta.brand, so this also covers
  // their conversion on the way to the form.
  expect(taskDestination(quest, worker, { tabIndex: 1 })?.params).toMatchObject({
    customParams: { tabIndex: 1 },
    quest: { meta: { brand: { cancelEnabled: false } } },
  });
  // Changing just the status switches the same quest from the form to the list, although it is
  // still reserved.
  expect(taskDestination({ ...quest, status: 'OPEN' }, worker)?.params).toMatchObject({ location });
});

const referral = { app_url: 'quorvi://referrals' };

type Push = Parameters<typeof foregroundPushAction>[0];

// Each row holds a push, its whole action in the foreground, and what opening it adds to a hidden
// banner. The wallet row shows the difference: in the foreground that push does nothing, and its
// link counts only once the worker opens it.
test.each<[Push, PushAction, Partial<PushAction>]>([
  [{}, { showsBanner: true }, { link: undefined }],
  [
    { additionalData: referral },
    { showsBanner: true, bannerLink: referral.app_url },
    { link: referral.app_url, isReferral: true },
  ],
  [
    { launchURL: 'quorvi://assignment/task/1' },
    { showsBanner: false, link: 'quorvi://assignment/task/1', isUrgent: true },
    { link: 'quorvi://assignment/task/1' },
  ],
  [
    { launchURL: 'quorvi://geolocation_fallback' },
    { showsBanner: true, link: 'quorvi://geolocation_fallback' },
    { link: 'quorvi://geolocation_fallback' },
  ],
  [{ launchURL: 'quorvi://wallet' }, { showsBanner: false }, { link: 'quorvi://wallet' }],
])('the push %j, in the foreground and when opened', (push, inForeground, opened) => {
  expect(foregroundPushAction(push)).toEqual(inForeground);
  expect(openedPushAction(push)).toEqual({ showsBanner: false, ...opened });
});
