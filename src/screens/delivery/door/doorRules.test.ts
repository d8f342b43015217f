/*
 * Checks when the door screen may show a price. Each row describes how an order of two "a" and one
 * "b" was picked, and the expected text is either the full price or empty. The same order as a
 * plain delivery must show its price in every row, whatever was picked.
 */
import { type Quest } from '@/model/Quest';
import { type Picked, pickedOrder } from '@/screens/picking-review/shared/testOrder';
import { createSubmissionRecord } from '@/store/submission/record';
import { amountOf } from './doorRules';

/**
 * The amount of 250 is formatted with two decimals behind the symbol, giving "$250.00".
 */
const order: Quest = {
  id: 'Q',
  type: 'PICKING_DELIVERY_SHOPPER',
  status: 'IN_PROGRESS',
  country: { currencySymbol: '$' },
  pickingAndDelivery: { paymentInfo: { amount: 250 } },
};

const asOrdered: Picked = { a: ['IN_CART', 2], b: ['IN_CART', 1] };

// In the row with another code, "a" is RELATED and "other" points to it with quantity 2, which
// equals the 2 ordered, so the price stays. A weight of 1.98 against 2 is already a difference and
// empties it.
test.each<[string, Picked, string]>([
  ['as ordered', asOrdered, '$250.00'],
  [
    'as ordered, under another code',
    { a: ['RELATED'], b: ['IN_CART', 1], other: ['IN_CART', 2, { relatingTo: 'a' }] },
    '$250.00',
  ],
  ['with an addition that was dropped', { ...asOrdered, c: ['DELETED', 0, {}] }, '$250.00'],
  ['with less of one', { a: ['IN_CART', 1.98], b: ['IN_CART', 1] }, ''],
  ['with more of one', { a: ['IN_CART', 2], b: ['IN_CART', 2] }, ''],
  ['without one', { a: ['IN_CART', 2], b: ['DELETED', 0] }, ''],
  ['without one that was out of stock', { a: ['IN_CART', 2], b: ['NOT_AVAILABLE', 0] }, ''],
  [
    'with a replacement',
    { a: ['IN_CART', 2], b: ['REPLACED', 1], c: ['IN_CART', 1, { replacingTo: 'b' }] },
    '',
  ],
  ['with an addition', { ...asOrdered, c: ['IN_CART', 1, { isNewProduct: true }] }, ''],
])('the price of an order that was picked %s', (_, picked, expected) => {
  const { schema, record } = pickedOrder({ a: 2, b: 1 }, picked);
  const progress = { ...createSubmissionRecord('Q'), ...record };
  expect(amountOf(order, schema, progress)).toBe(expected);
  // A delivery without picking skips the comparison, so even an undefined record gives the price.
  const courier: Quest = { ...order, type: 'DELIVERY_SHOPPER' };
  expect(amountOf(courier, schema, undefined)).toBe('$250.00');
});
