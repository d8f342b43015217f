/*
 * Checks the submission slice through a real store, with the app's reducers and action creators,
 * so that thunks and the effects on other slices are covered too. Most tests open a batch of three
 * tasks, dispatch actions and compare the records. Where an action must leave something alone,
 * they compare by reference, because the reducer returns the same object when nothing changes. The
 * clock is fixed, and tests about expiry move it forward.
 */
import { configureStore, type ThunkAction, type UnknownAction } from '@reduxjs/toolkit';
import { type Quest } from '@/model/Quest';
import { type ReattemptRecord, type SubmissionRecord } from '@/model/Submission';
import { setOwner } from '@/store/perWorker';
import { ProductActions } from '@/store/products';
import { reducers, type RootState } from '@/store/reducers';
import { testChecks } from '@/store/testChecks';
import { SubmissionActions as actions } from './actions';
import { createSubmissionRecord } from './record';

const HOUR = 60 * 60 * 1000;
/**
 * All expiry times are offsets from this moment, which is given in UTC so that it is the same in
 * any time zone.
 */
const noon = Date.parse('2026-01-10T12:00:00.250Z');

/**
 * Builds a fresh store with tasks a, b and c, of which a is open. Actions without a task id
 * therefore go to a.
 */
function openBatch() {
  const store = configureStore({
    reducer: reducers,
    middleware: (defaults) => defaults(testChecks),
  });
  // The state is read anew on each call, since the reducer replaces objects instead of changing
  // them. A value kept from an earlier call is a snapshot to compare with.
  const slice = () => store.getState().submission;
  store.dispatch(actions.setQuestId('a'));
  // Task a already has a record from being opened, so this call must not change it.
  store.dispatch(actions.setInitQuest('a', 0, null));
  store.dispatch(actions.setInitQuest('b', 1, 'a'));
  store.dispatch(actions.setInitQuest('c', 2, 'b'));
  const products = () => store.getState().products;
  return { dispatch: store.dispatch, slice, products, record: (id = 'a') => slice().quests[id] };
}

// Runs before each test, so a clock moved forward by one test starts at noon again in the next.
beforeEach(() => jest.spyOn(Date, 'now').mockReturnValue(noon));

test('opening a batch sets the sort order of its tasks, and is idempotent', () => {
  const { dispatch, slice, record } = openBatch();
  // Task a keeps the factory's sort of -1 and has no previous task, because opening it created the
  // record before its place was set.
  const places = ['a', 'b', 'c'].map((id) => [record(id)?.sort, record(id)?.previousQuestId]);
  expect(places).toEqual([
    [-1, undefined],
    [1, 'a'],
    [2, 'b'],
  ]);
  // Task b exists, so the new sort and previous task are ignored and even the state object stays
  // the same.
  const before = slice();
  dispatch(actions.setInitQuest('b', 5, 'x'));
  expect(slice()).toBe(before);
  // Fails when a field is added to or dropped from the factory, which also decides what an
  // incomplete record is filled up with.
  expect(Object.keys(createSubmissionRecord('a'))).toHaveLength(54);
});

/**
 * Some action creators return thunks, so a step may be either a plain action or a function for the
 * store to run.
 */
type Step = UnknownAction | ThunkAction<void, RootState, unknown, UnknownAction>;
/**
 * Has no stock, which lets a case below check that an added product starts at 0.
 */
const product = { id: 'p9', sku: 's9' };
/**
 * The cast allows a partial attempt, as the case compares just the two counters and the stored
 * object.
 */
const attempt = { currentAttempt: 2, currentAttemptDay: 1 } as ReattemptRecord;

// A row holds a title, the steps to dispatch in order, and the fields to expect in task a. Most
// steps name no task and so rely on a being open. Fields that a row leaves out are not compared,
// but an array must match in full, so a flag stored twice would fail.
test.each<[string, Step[], Partial<SubmissionRecord>]>([
  [
    'a section is replaced, a question added',
    [actions.setHeaderAnswer({ 1: 'x' }), actions.setHeaderQuestionAnswer(2, 'y')],
    { headerAnswers: { 1: 'x', 2: 'y' } },
  ],
  [
    'a product keeps its other answers',
    [
      actions.setProductAnswers('p1', { 1: 3 }, 'CLOSED', 'IN_CART'),
      actions.setQuestionAnswer('p1', 2, 'ripe'),
      actions.setQuestionAnswer('p2', 2, 'green'),
    ],
    {
      productAnswers: { p1: { 1: 3, 2: 'ripe' }, p2: { 2: 'green' } },
      productStatus: { p1: 'CLOSED' },
      productState: { p1: 'IN_CART' },
      additionalProducts: {},
      lastProductStateChanged: 'p1',
    },
  ],
  [
    'adding a product sets its stock; removing it keeps only its meta',
    [
      actions.setProductAnswers('p9', { 1: 1 }, 'CLOSED', 'IN_CART', product),
      actions.addProductMeta('p9', { channel: 'chat' }),
      actions.addProductMeta('p9', { note: 1 }),
      actions.setProductsStock({ p1: 4 }),
      actions.setProductsStock({ p2: 5 }),
      actions.removeProductReplacement('p9'),
      actions.setProductAnswers('p8', {}, 'OPEN', 'SUGGESTED', product),
    ],
    {
      productsStock: { p1: 4, p2: 5, p8: 0 },
      productMeta: { p9: { channel: 'chat', note: 1 } },
      productState: { p8: 'SUGGESTED' },
      additionalProducts: { p8: product },
    },
  ],
  [
    'only suggestions that wait for the customer time out',
    [
      actions.setProductAnswers('p0', {}, 'CLOSED', 'IN_CART', { ...product }),
      actions.setProductAnswers('p1', {}, 'OPEN', 'SUGGESTED', { ...product }),
      actions.setProductAnswers('p2', {}, 'OPEN', 'SUGGESTED', { ...product }),
      actions.setReplacementState('a', 'p0', 'REPLACEMENT'),
      actions.setReplacementState('a', 'p1', 'CUSTOMER_ACCEPTED'),
      actions.setReplacementState('a', 'p2', 'CUSTOMER_WAITING_FOR_RESPONSE'),
      actions.setReplacementState('a', 'unknown', 'CUSTOMER_ACCEPTED'),
      actions.setProductsNotAnswered('a'),
    ],
    {
      stockoutsAnswered: ['p2'],
      additionalProducts: {
        p0: { ...product, replacementState: 'REPLACEMENT' },
        p1: { ...product, replacementState: 'CUSTOMER_ACCEPTED' },
        p2: { ...product, replacementState: 'CUSTOMER_TIMEOUT' },
      },
    },
  ],
  [
    'a deadline grows by whole seconds',
    [actions.setStockoutsTimestamp('a', 60), actions.updateStockoutsTimestamp('a', 60)],
    { stockoutsTimeStamp: noon + 120_000 },
  ],
  [
    'a chat request without a limit has no deadline',
    [actions.setChatRequestTimestamp('a', 5), actions.setChatRequestTimestamp('a')],
    { chatRequestTimeStamp: null },
  ],
  [
    'a flag is added once and removed completely',
    [
      actions.setQuestStatusFlag('CHAT_REQUESTED', 'a'),
      actions.setQuestStatusFlag('CHAT_FINISHED', 'a'),
      actions.setQuestStatusFlag('CHAT_FINISHED', 'a'),
      actions.setQuestStatusFlag('CHAT_HAS_INITIALIZED', ''),
      actions.removeQuestStatusFlag('CHAT_REQUESTED', 'a'),
    ],
    { flags: ['CHAT_FINISHED'] },
  ],
  [
    'the newest attempt counts',
    [actions.updateReattempts({ questId: 'a', retryingPayload: [attempt] })],
    { numberReattempts: 2, numberReattemptsPerDay: 1, reattemptsReason: [attempt] },
  ],
  [
    'payload keys whose names differ from the fields',
    [
      actions.setGeofenceAtDropoff('ENTER'),
      actions.setCancellationReason('closed'),
      actions.setCurrentPinAtCashierAttemp(2),
      actions.setTimestampLastPinResend(7),
      actions.setUpsellingPaymentMethod('cash'),
      actions.setPrevConversationId('k'),
      actions.setSubmissionTimestamp(9),
      actions.setBlockPinResend(true),
      actions.setPinSuccess(true),
    ],
    {
      geofenceAtDropoff: 'ENTER',
      cancellationReason: 'closed',
      currentPinAtCashierAttemps: 2,
      lastPinResendTimestamp: 7,
      upsellingPaymentMethod: 'cash',
      prevConversationId: 'k',
      conversationId: '',
      submissionTimestamp: 9,
      blockPinResend: true,
      pinSuccess: true,
    },
  ],
])('%s', (_, steps, expected) => {
  const { dispatch, record } = openBatch();
  // Kept to prove afterwards that no step touched another task's record.
  const other = record('b');
  steps.forEach((step) => dispatch(step));
  expect(record()).toMatchObject(expected);
  // Compares by reference, so even an equal copy of b's record would fail.
  expect(record('b')).toBe(other);
});

test("a product's removed answer leaves no null to submit", () => {
  const { dispatch, record } = openBatch();
  // The empty array stands for an answer that was given and then emptied; question 1 must survive
  // the removal.
  dispatch(actions.setProductAnswers('p1', { 1: 3, 2: [] }, 'CLOSED', 'IN_CART'));
  dispatch(actions.setQuestionAnswer('p1', 2, null));
  // Compares the whole map, so a null left under question 2 would fail.
  expect(record()?.productAnswers).toEqual({ p1: { 1: 3 } });
});

test('an action with a task id updates only that task, whichever is open', () => {
  const { dispatch, record } = openBatch();
  // Task a stays open throughout, so an action that lost its task id would change this record.
  const open = record('a');
  // The last argument names b in all of these. The order matters for the sections: a whole-section
  // action replaces the answers, and the question action after it adds to them.
  [
    actions.setHeaderAnswer({ 1: 'x' }, 'b'),
    actions.setHeaderQuestionAnswer(2, 'y', 'b'),
    actions.setSeparateQuestionAnswer(1, 'x', 'b'),
    actions.setSeparateQuestionAnswer(2, 'y', 'b'),
    actions.setFooterAnswer({ 1: 'x' }, 'b'),
    actions.setFooterQuestionAnswer(2, 'y', 'b'),
    actions.setProductAnswers('p1', { 1: 3 }, 'CLOSED', 'IN_CART', null, 'b'),
    actions.setQuestionAnswer('p1', 2, 'ripe', 'b'),
    actions.setProductState('p2', 'NOT_AVAILABLE', 'b'),
    actions.setCurrentStep('FormFooter', 'b'),
    actions.setDelivered(true, 'b'),
  ].forEach((step) => dispatch(step));
  // 1 comes from the section action and 2 from the question action that follows it.
  const both = { 1: 'x', 2: 'y' };
  expect(record('b')).toMatchObject({
    headerAnswers: both,
    separateAnswers: both,
    footerAnswers: both,
    productAnswers: { p1: { 1: 3, 2: 'ripe' } },
    productState: { p1: 'IN_CART', p2: 'NOT_AVAILABLE' },
    currentStep: 'FormFooter',
    delivered: true,
  });
  expect(record('a')).toBe(open);
});

test('an action for a task without a record does not create one', () => {
  const { dispatch, slice } = openBatch();
  const before = slice();
  // The id is not empty, so the reducer does not fall back to the open task. It finds no record
  // and returns the state as it was.
  dispatch(actions.setGeofenceAtDropoff('EXIT', 'gone'));
  dispatch(actions.setQuestStatusFlag('CHAT_REQUESTED', 'gone'));
  expect(slice()).toBe(before);
});

test('a cancelled order expires too, and takes its picking log along', () => {
  const { dispatch, slice, products } = openBatch();
  const pickingList = (id: string) => ProductActions.createPickingList('PICKING_LIST', ['p'], id);
  // Gives all three tasks a picking list, so that the last check can tell which lists went with
  // their records.
  ['a', 'b', 'c'].forEach((id) => dispatch(pickingList(id)));
  // The handler stores the current time as the moment of cancelling, so a is zero hours old at the
  // first removal.
  dispatch(actions.setCancelledReservation('2026-01-10T11:00:00', 'a'));
  // Built by hand to have no cancelledAt, like a record from an earlier version. The expiry then
  // reads the reservation time as UTC: from 11:00 on the 7th to noon on the 10th is 73 hours, just
  // past three days.
  const cancelled = { ...slice().quests.b, cancelledReservation: '2026-01-07T11:00:00' };
  dispatch(actions.setNewSubmission(cancelled as SubmissionRecord));
  dispatch(actions.removeExpiredSubmissions());
  expect(Object.keys(slice().quests)).toEqual(['a', 'c']);
  // Exactly 72 hours after a was cancelled, which already counts as expired. Task c was neither
  // submitted nor cancelled and stays.
  jest.spyOn(Date, 'now').mockReturnValue(noon + 72 * HOUR);
  dispatch(actions.removeExpiredSubmissions());
  expect(Object.keys(slice().quests)).toEqual(['c']);
  expect(products().pickingLists).toEqual({ c: ['p'] });
});

test('a cancelled order does not expire while its worker may still have it on the list', () => {
  const { dispatch, slice } = openBatch();
  // Sends the list of tasks as a plain action, with just the fields that this test needs.
  const setList = (payload: Partial<Quest>[]) => dispatch({ type: 'GET_QUESTS_BY_USER', payload });
  const removeExpired = () => {
    dispatch(actions.removeExpiredSubmissions());
    return Object.keys(slice().quests);
  };
  dispatch(setOwner('ana'));
  // An empty reservation still marks the task as cancelled, because the reducer compares with
  // undefined. The expiry runs from the time of cancelling, here noon.
  ['a', 'b', 'c'].forEach((id) => dispatch(actions.setCancelledReservation('', id)));
  // Lists a alone, but its batch id also names b, so both count as listed.
  setList([{ id: 'a', batching: { batchId: 'BTCH1,a,b' } }]);
  jest.spyOn(Date, 'now').mockReturnValue(noon + 72 * HOUR);
  // All three are old enough to expire. Task c goes because it is neither listed nor named in the
  // batch.
  expect(removeExpired()).toEqual(['a', 'b']);

  // Ana's records are set aside while another worker is logged in. Her list is unknown then, so
  // the removal must keep her cancelled orders, although diego's own list is empty.
  dispatch(setOwner('diego'));
  setList([]);
  expect(removeExpired()).toEqual([]);
  dispatch(setOwner('ana'));
  // Read before another removal, to show that the one run for diego left ana's records alone.
  expect(Object.keys(slice().quests)).toEqual(['a', 'b']);
  // With ana logged in again and the orders no longer listed, nothing holds them back and they
  // expire.
  expect(removeExpired()).toEqual([]);
});

test('records expire three full days after submission, open ones never', () => {
  const { dispatch, slice } = openBatch();
  // The limit is inclusive: 72 hours is expired, 71 is not.
  dispatch(actions.setSubmissionTimestamp(noon - 72 * HOUR, 'a'));
  dispatch(actions.setSubmissionTimestamp(noon - 71 * HOUR, 'b'));
  // Zero is falsy and so means not submitted. Read as a time in 1970, it would make the open task
  // expire at once.
  dispatch(actions.setSubmissionTimestamp(0, 'c'));
  dispatch(actions.removeExpiredSubmissions());
  expect(Object.keys(slice().quests)).toEqual(['b', 'c']);
});

test("the backend's copy replaces the record, even if an older app version sent it", () => {
  const { dispatch, record } = openBatch();
  // This answer is missing from the backend's copy and must be gone afterwards, which shows that
  // the copy is not merged into the old record.
  dispatch(actions.setHeaderAnswer({ 1: 'x' }, 'b'));
  dispatch(actions.setNewSubmission({ questId: 'b', origin: 'backend' } as SubmissionRecord));
  // Fields that the copy lacks come from the factory, not from the old record, so the sort of 1
  // and the previous task that b had are reset as well.
  expect(record('b')).toEqual({ ...createSubmissionRecord('b'), origin: 'backend' });
});

test('handles a record from an older app version that lacks arrays and maps', () => {
  const { dispatch, record } = openBatch();
  // Storing the record fills in the missing fields, so the actions below find empty arrays and
  // maps to extend.
  dispatch(actions.setNewSubmission({ questId: 'b' } as SubmissionRecord));
  dispatch(actions.setQuestionAnswer('p1', 2, 'ripe', 'b'));
  // No product p1 was suggested, so this and the timeout after it must pass without creating an
  // entry.
  dispatch(actions.setReplacementState('b', 'p1', 'CUSTOMER_ACCEPTED'));
  dispatch(actions.setProductsNotAnswered('b'));
  dispatch(actions.setQuestStatusFlag('CHAT_REQUESTED', 'b'));
  // Removing a product that was never added must not throw or disturb the answers of p1.
  dispatch(actions.removeProductReplacement('p2', 'b'));
  expect(record('b')).toMatchObject({
    productAnswers: { p1: { 2: 'ripe' } },
    flags: ['CHAT_REQUESTED'],
  });
});
