/*
 * Checks the review's rules on plain data, without a screen or a store: how ordered and picked
 * products are divided over the summary, when an audit is due, what is still pending and what a
 * row leads to. The schemas and records come from mixedOrder and pickedOrder, and the quests are
 * variants of one base order.
 */
import { type Quest } from '@/model/Quest';
import { type SubmissionRecord } from '@/model/Submission';
import { mixedOrder, type Picked, pickedOrder } from '../shared/testOrder';
import { countInCart, countPending, getRowAction, isOrderDone } from './reviewRules';
import { getAudit, getOrderSummary, getTaskSummary, type OrderSummary } from './summaryRules';

const delivered: Quest = { id: 'Q', type: 'PICKING_DELIVERY_SHOPPER', status: 'IN_PROGRESS' };

/**
 * Turns a summary into strings such as "found a 2", so that one comparison covers the list, the
 * product, the quantity and the order of the lines.
 */
const listed = (summary: OrderSummary) =>
  Object.entries(summary).flatMap(([list, lines]) =>
    lines.map(({ product, quantity }) => `${list} ${product.id} ${quantity}`),
  );

test('the summary and the row count a replaced and a related line once', () => {
  const { schema, record } = mixedOrder;
  expect(listed(getOrderSummary(schema, record))).toEqual([
    'found exact 1',
    'found related 2',
    'modified short 1.5',
    'modified more 2',
    'modified replaced 2',
    'added extra 5',
    'deleted removed 4',
  ]);
  // Two found, three modified and one added line make 6, and the deleted one is left out.
  expect(countInCart(delivered, schema, record, false)).toBe(6);
  // A return counts the quest's orderDetails instead. This quest has none, so the count falls back
  // to 1.
  expect(countInCart(delivered, schema, record, true)).toBe(1);
});

// The ordered quantity is 2 in all four cases. 2.004 equals it in hundredths and is listed as
// picked. A deleted line shows the ordered 2, also when it is marked as replaced but no
// replacement exists. Product b stands for a, so the line is modified even though the quantities
// match.
test.each<[string, Picked, string]>([
  ['within two decimals', { a: ['IN_CART', 2.004] }, 'found a 2.004'],
  ['unanswered', {}, 'deleted a 2'],
  ['replaced by nothing', { a: ['REPLACED', 2] }, 'deleted a 2'],
  [
    'stored under an alternate code',
    { a: ['DELETED'], b: ['IN_CART', 2, { replacingTo: 'a', relatingTo: 'a' }] },
    'modified a 2',
  ],
])('a line that is %s', (_, picked, expected) => {
  const { schema, record } = pickedOrder({ a: 2 }, picked);
  expect(listed(getOrderSummary(schema, record))).toEqual([expected]);
});

// The record is equally empty in both cases, so the quest type alone decides between found and
// deleted.
test.each<[Quest['type'], string]>([
  ['DELIVERY_SHOPPER', 'found a 2'],
  ['PICKING_DELIVERY_SHOPPER', 'deleted a 2'],
])('a %s order with nothing picked on this phone: %s', (type, expected) => {
  const { schema, record } = pickedOrder({ a: 2 }, {});
  expect(listed(getTaskSummary({ ...delivered, type }, schema, record))).toEqual([expected]);
});

// Product b is no longer in the cart, so it is skipped. Its replacement c points at b, which is
// not an order line, and is therefore listed as added.
test('an added product that was replaced counts once', () => {
  const { schema, record } = pickedOrder(
    {},
    { b: ['REPLACED', 1, { isNewProduct: true }], c: ['IN_CART', 2, { replacingTo: 'b' }] },
  );
  expect(listed(getOrderSummary(schema, record))).toEqual(['added c 2']);
});

// 17 of 20 is exactly 85% and passes, while 16 of 20 is 80% and reports a minimum of 17.00. In
// floating point 0.57 * 100 falls just below 57, so the third case fails without rounding. In the
// fourth, 57% of 1.126 is 0.64182, shown as 0.64. Without a fill rate, or with nothing ordered, no
// audit is due.
test.each([
  [85, 20, 17, undefined],
  [85, 20, 16, { picked: 16, total: 20, min: '17.00', expected: 85 }],
  [57, 100, 57, undefined],
  [57, 1.126, 0.333, { picked: 0.33, total: 1.13, min: '0.64', expected: 57 }],
  [undefined, 20, 1, undefined],
  [85, 0, 1, undefined],
])('fill rate %s, %d ordered, %d picked: audit %j', (fillRate, ordered, picked, audit) => {
  const { schema, record } = pickedOrder({ a: ordered }, { a: ['IN_CART', picked] });
  const quest = { ...delivered, meta: { brand: { auditRules: { fillRate } } } };
  expect(getAudit(quest, schema, getOrderSummary(schema, record))).toEqual(audit);
});

// An empty record counts both lines. A deleted product is a decision and a suggested one is not
// counted, which leaves only a in the third case.
test.each<[Picked, number]>([
  [{}, 2],
  [{ a: ['IN_LIST'], b: ['NOT_AVAILABLE'] }, 2],
  [{ a: ['PENDING', 1], b: ['DELETED', 0], c: ['SUGGESTED', 1, { replacingTo: 'a' }] }, 1],
  [{ a: ['IN_CART', 1], b: ['DELETED', 0] }, 0],
])('%j has %i pending', (picked, count) => {
  const { schema, record } = pickedOrder({ a: 1, b: 1 }, picked);
  expect(countPending(schema, record)).toBe(count);
});

/**
 * The variants differ from the base in one field each. With satisfies the object keeps its own
 * keys, so the table below accepts only these four names.
 */
const orders = {
  delivered,
  pickup: { ...delivered, pickingAndDelivery: { deliveryType: 'RECOGIDA' } },
  split: { ...delivered, pickingAndDelivery: { splittedFlow: true } },
  pickingOnly: { ...delivered, type: 'PICKING_SHOPPER' },
} satisfies Record<string, Quest>;

// The cashier step finishes a delivered order, but not a split or a picking-only one, which still
// open the summary. A synced final step alone does not finish an order either.
test.each<[keyof typeof orders, Partial<SubmissionRecord>, string]>([
  ['delivered', { syncedFinalStep: true }, 'summary'],
  ['delivered', { syncedFinalStep: true, localState: 'FormPickingCustoms' }, 'cashier'],
  ['delivered', { localState: 'FormPickingCashier' }, 'alreadyDone'],
  ['pickup', { localState: 'FormPickingCustoms' }, 'cashier'],
  ['pickup', { localState: 'SUBMITTED' }, 'alreadyDone'],
  ['split', { localState: 'FormPickingCashier' }, 'summary'],
  ['split', { submissionTimestamp: 1 }, 'alreadyDone'],
  ['pickingOnly', { localState: 'FormPickingCashier' }, 'summary'],
])('a %s order with %j: %s', (kind, record, action) => {
  expect(getRowAction(orders[kind], record, { isReturn: false, isPending: false })).toBe(action);
  // With nothing pending and no return, both functions must agree on when an order is done.
  expect(isOrderDone(orders[kind], record, false)).toBe(action === 'alreadyDone');
});

// The cashier step, which ends a normal review, still leaves the evidence to do on a return.
test.each<[Partial<SubmissionRecord>, string, boolean]>([
  [{ localState: 'FormPickingCashier' }, 'evidence', false],
  [{ localState: 'SUBMITTED', submissionTimestamp: 1 }, 'none', true],
])('a returned order with %j: %s', (record, action, done) => {
  expect(getRowAction(delivered, record, { isReturn: true, isPending: false })).toBe(action);
  expect(isOrderDone(delivered, record, true)).toBe(done);
});
