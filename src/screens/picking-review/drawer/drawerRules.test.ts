/*
 * Checks the drawer's pure rules: which buttons show at each stage of an order, how payment and
 * address are worded, and how products fall into found, replaced and removed. The cases are tables
 * of small overrides laid over a default quest and a fresh submission record, so each row names
 * only what matters to it. No screen is rendered and no store is set up.
 */
import { VARIANTS } from '@/app-components/actions';
import { type Quest } from '@/model/Quest';
import { type SubmissionRecord } from '@/model/Submission';
import { createSubmissionRecord } from '@/store/submission/record';
import { mixedOrder, pickedOrder } from '../shared/testOrder';
import { getMenuButtons, getOrderDetails } from './drawerRules';
import { getProductReview } from './productReviewRules';

/**
 * A delivery in progress, unless overridden. The spread is shallow: passing `meta` or
 * `pickingAndDelivery` sets the whole object, not single fields inside it.
 */
const order = (more: Partial<Quest>): Quest => ({
  id: 'Q',
  type: 'DELIVERY_SHOPPER',
  status: 'IN_PROGRESS',
  country: { currencySymbol: '$' },
  ...more,
});
/**
 * Starts from the record the store itself creates, so fields a case does not name have their real
 * defaults.
 */
const recordWith = (more: Partial<SubmissionRecord>) => ({
  ...createSubmissionRecord('Q'),
  ...more,
});

const withSummary = { meta: { brand: { isSummaryEnabled: true } } };
/**
 * Both flags are needed for the problem report: `pickedOut` ends the cancellation for a
 * summary-enabled brand, and `atDropOff` then lets the report appear.
 */
const atDoor = { pickedOut: true, atDropOff: true };

// Each row holds a name, quest overrides, record overrides and the expected buttons. Neighbouring
// rows often differ by one flag, as 'at the door' and 'handled' do by `isReady`, which shows what
// that flag alone changes.
test.each<[string, Partial<Quest>, Partial<SubmissionRecord>, object]>([
  [
    'a new delivery',
    {},
    {},
    { hideCancel: false, showOrderResume: false, withOrderSummary: false },
  ],
  [
    'the store forbids cancelling',
    { meta: { store: { cancelEnabled: false }, brand: { cancelEnabled: true } } },
    {},
    { hideCancel: true },
  ],
  ['picked up', withSummary, { pickedOut: true }, { hideCancel: true, withReportProblem: false }],
  ['at the door', withSummary, atDoor, { withReportProblem: true }],
  ['handled', withSummary, { ...atDoor, isReady: true }, { withReportProblem: false }],
  ['at a door without the summary', {}, atDoor, { hideCancel: false }],
  [
    'delivered, on the way back to the store',
    { type: 'PICKING_DELIVERY_SHOPPER', pickingAndDelivery: { returnStore: true } },
    { ...atDoor, isReady: true, delivered: true },
    { hideCancel: true },
  ],
  ['submitted at the store', withSummary, { submissionTimestamp: 1 }, { hideCancel: true }],
  [
    'submitted and sent back',
    { ...withSummary, countSoftReject: 1 },
    { submissionTimestamp: 1 },
    { hideCancel: false },
  ],
  [
    'at the cashier',
    { type: 'PICKING_SHOPPER' },
    { currentStep: 'FormPickingCashier' },
    { withOrderSummary: true, showOrderResume: true },
  ],
  ['goods on the road', { cartaPorte: true }, atDoor, { showCartaPorteLabel: true }],
  [
    'goods delivered',
    { cartaPorte: true },
    { ...atDoor, delivered: true },
    { showCartaPorteLabel: false },
  ],
])('buttons: %s', (_, quest, record, expected) => {
  // toMatchObject compares just the listed keys, so a row says nothing about the buttons it leaves
  // out.
  expect(getMenuButtons(order(quest), recordWith(record))).toMatchObject(expected);
});

test('only a delivery shows the amount to collect', () => {
  const paymentInfo = { paymentMode: 'Contra entrega', payOnDeliveryType: 'Efectivo', amount: 250 };
  const paymentOf = (type: Quest['type']) =>
    getOrderDetails(order({ type, pickingAndDelivery: { paymentInfo } }), undefined).paymentMethod;
  expect(paymentOf('DELIVERY_SHOPPER')).toBe('Contra entrega, Efectivo\n$250.00');
  // The line break stays even when no amount follows it, so the text has two lines for every order
  // type.
  expect(paymentOf('PICKING_SHOPPER')).toBe('Contra entrega, Efectivo\n');
});

test('a corrected address comes before the customer’s own', () => {
  const quest = order({
    pickingAndDelivery: { customerInfo: { address: 'Old' }, meta: { invalidAddress: true } },
  });
  const addressSuggested = { summary: 'New', dropOffLocation: { latitude: 1, longitude: 2 } };
  expect(getOrderDetails(quest, undefined)).toMatchObject({
    clientAddress: 'Old',
    addressTag: VARIANTS.WARNING,
  });
  // The suggested address goes first and its positive tag wins over the warning, although
  // `invalidAddress` is still true on the quest.
  expect(getOrderDetails(quest, recordWith({ addressSuggested }))).toMatchObject({
    clientAddress: 'New\nOld',
    addressTag: VARIANTS.POSITIVE,
  });
});

// Expected ids are listed as found, replaced, removed. In the second case `b` was to replace `a`
// but was deleted, so nothing in the cart stands in for `a` and both count as removed. In the
// third, `b` names a line the order does not have, so it is a plain found product.
test.each([
  [
    'every kind of line',
    mixedOrder,
    [['exact', 'short', 'more', 'otherCode', 'extra'], ['replaced'], ['removed', 'dropped']],
  ],
  [
    'a replacement that was removed again',
    pickedOrder({ a: 1 }, { a: ['REPLACED', 1], b: ['DELETED', 0, { replacingTo: 'a' }] }),
    [[], [], ['a', 'b']],
  ],
  [
    'a replacement of an unknown line',
    pickedOrder({}, { b: ['IN_CART', 1, { replacingTo: 'a' }] }),
    [['b'], [], []],
  ],
])('found, replaced and removed products: %s', (_, { schema, record }, expected) => {
  const { found, replaced, removed } = getProductReview(schema, recordWith(record));
  // Compares ids in order, so a change in the sequence within a list fails as well.
  expect([found, replaced, removed].map((list) => list.map(({ id }) => id))).toEqual(expected);
});
