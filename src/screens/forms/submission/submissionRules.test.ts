/*
 * Tests the pure rules around a submission: what the request body contains, whether a task was
 * already submitted or accepted, whether the customer now has the order, what the courier is told
 * and what counts as a correction. The tables list small changes to a default quest or record,
 * which the builders below merge into complete objects. Nothing here needs a store or a backend.
 */
import { type Quest } from '@/model/Quest';
import { SUBMISSION_FLAGS, type SubmissionRecord } from '@/model/Submission';
import { createSubmissionRecord } from '@/store/submission/record';
import {
  buildPayload,
  findAccepted,
  isDuplicateSubmission,
  isFirstHandover,
  splitFlowData,
  submissionComparison,
} from './submissionRules';

/**
 * `more` is spread last, so a test can override any default, including the type.
 */
const quest = (more: Partial<Quest> = {}): Quest => ({
  id: 'Q',
  type: 'PICKING_SHOPPER',
  status: 'IN_PROGRESS',
  ...more,
});
/**
 * The worker supports the orders handler, so the `handler` flow depends on the brand's setting
 * alone.
 */
const worker = { userId: '7', phone: '+52', supportOrdersHandler: true };
/**
 * Uses timestamp 5 and no check-in; the tests of accepted attempts rely on the 5.
 */
const payloadOf = (task: Quest) =>
  buildPayload(createSubmissionRecord('Q'), task, worker, 5, undefined);

// Merchandising has no flows, and `e2e` appears only when no other flow applies. A batch size of 3
// is above 1 and so adds `batching`.
test.each<[Partial<Quest>, string, string[]]>([
  [{ type: 'MERCHANDISING' }, 'MERCHANDISING', []],
  [{}, 'PICKING_SHOPPER', ['e2e']],
  [
    { batching: { batchSize: 3 }, meta: { brand: { ordersHandler: true } } },
    'PICKING_SHOPPER',
    ['batching', 'handler'],
  ],
  [{ internalType: 'CANCELLATION' }, 'CANCELLATION', ['e2e']],
])('%j is sent as %s through %j', (more, type, flows) => {
  const payload = payloadOf(quest(more));
  // `correlative` falls back to 1 because the quest has no form info.
  expect(payload).toMatchObject({
    questId: 'Q',
    userId: '7',
    type,
    correlative: 1,
    countSoftReject: 0,
    submissionTimestamp: 5,
  });
  // `meta.type` keeps the quest's own type, even where `internalType` replaces the outer one, as
  // for a cancellation.
  expect(payload.meta).toEqual({ type: quest(more).type, flows });
});

test('drops the check-in of an earlier submission, and what only concerns this phone', () => {
  // Of the six flags only CHAT_FINISHED may reach the server; the other five are in the local
  // list.
  const restored = {
    ...createSubmissionRecord('Q'),
    updated: 3,
    checkinData: { checkinId: 'old' },
    flags: [
      SUBMISSION_FLAGS.CHAT_FINISHED,
      SUBMISSION_FLAGS.DEPARTURE_LOST,
      SUBMISSION_FLAGS.FINAL_ORDER_SENT,
      SUBMISSION_FLAGS.FINAL_ORDER_FAILED,
      SUBMISSION_FLAGS.CASHIER_NOTIFIED,
      SUBMISSION_FLAGS.DELIVERY_NOTIFIED,
    ],
    unconfirmedFinalOrder: {},
    outdatedStatus: 'AT_DROPOFF',
  };
  // With `undefined` as the new check-in the key is left out altogether, so the old one cannot
  // slip through.
  const payload = buildPayload(restored, quest(), worker, 5, undefined);
  expect(payload).not.toHaveProperty('checkinData');
  expect(payload).not.toHaveProperty('unconfirmedFinalOrder');
  expect(payload).not.toHaveProperty('outdatedStatus');
  expect(payload).toMatchObject({ flags: ['CHAT_FINISHED'], updated: 0 });
});

test('an order is submitted once, unless soft-rejected, cancelled or resubmittable', () => {
  // The order id is what makes a quest subject to the rule: without it, even one in the history is
  // no duplicate.
  const order = { pickingAndDelivery: { quorviOrderId: 'O' } };
  expect(isDuplicateSubmission(quest(order), true)).toBe(true);
  expect(isDuplicateSubmission(quest(order), false)).toBe(false);
  expect(isDuplicateSubmission(quest(), true)).toBe(false);
  expect(isDuplicateSubmission(quest({ ...order, countSoftReject: 1 }), true)).toBe(false);
  expect(isDuplicateSubmission(quest({ ...order, internalType: 'MANUALLY' }), true)).toBe(false);
  // A batch size of 2 is enough, as the limit is more than 1.
  expect(isDuplicateSubmission(quest({ ...order, batching: { batchSize: 2 } }), true)).toBe(false);
});

const onMonday = { reservation: { date: 'Monday' } };
const onTuesday = { reservation: { date: 'Tuesday' } };

// The first quest is the one that was sent, the second the one at hand. A match needs the same
// type, soft-reject count and reservation date.
test.each<[string, Partial<Quest>, Partial<Quest>, boolean]>([
  ['a hand-in', {}, {}, true],
  ['a correction', { countSoftReject: 1 }, { countSoftReject: 1 }, true],
  ['a hand-in after its cancellation form', { internalType: 'CANCELLATION' }, {}, false],
  ['a cancellation form after a hand-in', {}, { internalType: 'CANCELLATION' }, false],
  ['the correction of a rejected hand-in', {}, { countSoftReject: 1 }, false],
  ['a hand-in of an order that was taken again', onMonday, onTuesday, false],
])('%s counts as sent if the server has it: %j, %j: %s', (_name, tried, now, expected) => {
  // Plays the server's copy, built from the quest as it was sent, with timestamp 5.
  const copy = payloadOf(quest(tried));
  const { type, countSoftReject } = copy;
  const reservation = tried.reservation?.date;
  // The two attempts differ only in time, so finding 5 shows that the timestamp picks the attempt.
  // Where no reservation is set, the lookup falls back to the quest's own date.
  const attempts = [4, 5].map((time) => ({ time, type, countSoftReject, reservation }));
  expect(findAccepted(attempts, quest(now), copy)?.time).toBe(expected ? 5 : undefined);
  // Neither attempt was made at 3, so this copy came from elsewhere and must not match.
  expect(findAccepted(attempts, quest(now), { ...copy, submissionTimestamp: 3 })).toBeUndefined();
});

const pickup = { deliveryType: 'RECOGIDA' };
/**
 * Ready but not delivered: the record of an order that did not reach the customer.
 */
const returned = { isReady: true, delivered: false };

// The step that blocks a second survey depends on the type: DELIVERED for the client's app,
// SUBMITTED for the others. That is why the first row expects true although its `localState` is
// DELIVERED. A RETURNED order of the client's app counts as delivered only with `returnStore`.
test.each<[string, Partial<Quest>, Partial<SubmissionRecord>, boolean]>([
  ['a delivered order', {}, { isReady: true, delivered: true, localState: 'DELIVERED' }, true],
  [
    'one that a courier has yet to deliver',
    { pickingAndDelivery: { splittedFlow: true } },
    {},
    false,
  ],
  [
    'its delivery',
    { type: 'DELIVERY_SHOPPER', pickingAndDelivery: { splittedFlow: true } },
    {},
    true,
  ],
  ['an order that was brought back', {}, returned, false],
  ['a pickup order', { type: 'PICKING_SHOPPER', pickingAndDelivery: pickup }, {}, true],
  [
    'one for the carrier',
    { type: 'PICKING_SHOPPER', pickingAndDelivery: { deliveryType: 'DHL' } },
    {},
    false,
  ],
  ['an order of the client’s app', { type: 'BELLVO_SHOPPER' }, {}, true],
  [
    'one that was brought back',
    { type: 'BELLVO_SHOPPER', inProgressStatus: 'RETURNED' },
    {},
    false,
  ],
  [
    'one that was delivered before',
    {
      type: 'BELLVO_SHOPPER',
      inProgressStatus: 'RETURNED',
      pickingAndDelivery: { returnStore: true },
    },
    {},
    true,
  ],
  ['the same, submitted again', { type: 'BELLVO_SHOPPER' }, { localState: 'DELIVERED' }, false],
  ['an order that is submitted again', {}, { localState: 'SUBMITTED' }, false],
  ['a correction', { countSoftReject: 1 }, {}, false],
])('the customer gets the survey after %s: %j, %j: %s', (_name, more, record, expected) => {
  const order = quest({ type: 'PICKING_DELIVERY_SHOPPER', ...more });
  expect(isFirstHandover(order, { ...createSubmissionRecord('Q'), ...record })).toBe(expected);
});

test('the courier receives the split-flow answers', () => {
  // The header has an answer under the same id, 9, so the expected 3 shows that the value is read
  // from the footer. Question 2 lacks the `splittedData` mark and is dropped.
  const bags = {
    id: 1,
    response_type: 'NUMBER',
    title: 'Bags',
    meta: { splittedData: true },
  } as const;
  const schema = { footer_questions: [bags, { id: 2, response_type: 'TEXT_INPUT' as const }] };
  const record = {
    ...createSubmissionRecord('Q'),
    headerAnswers: { 1: 9 },
    footerAnswers: { 1: 3, 2: 'x' },
  };
  expect(splitFlowData(schema, record).splittedData).toEqual([
    { type: 'NUMBER', title: 'Bags', value: 3 },
  ]);
});

test('only what the worker changes is a correction', () => {
  const schema = {
    questions: [
      { id: 1, response_type: 'IMAGE_LOADER' as const },
      { id: 2, response_type: 'HIDDEN_INPUT' as const },
    ],
  };
  // `distance` fills the hidden input, and `local` and `remote` describe the same photo on the
  // phone and after its upload.
  const record = (local: string, remote: string, distance: string) => ({
    ...createSubmissionRecord('Q'),
    separateAnswers: { 2: distance, 1: [{ local, remote, meta: {} }] },
  });
  const sent = record('a', '1', '0.1');
  // A new local path and a new distance leave the answers equal; only another uploaded file, 2
  // instead of 1, makes a difference.
  expect(submissionComparison(schema, record('b', '1', '0.2'), sent)).toBe(true);
  expect(submissionComparison(schema, record('a', '2', '0.1'), sent)).toBe(false);
});
