/*
 * Checks the final order bodies against small picked orders. The mixed order holds one line of
 * each kind and goes through both the simple and the status form, so the two expected lists can be
 * compared line by line. The table then covers combinations of replaced, related and removed
 * products, with each result line shortened to its SKU, quantity and status.
 */
import { mixedOrder, type Picked, pickedOrder } from '../shared/testOrder';
import {
  getCartOrderParams,
  getFinalOrderParamsV3,
  getOldFinalOrderParams,
} from './finalOrderParams';

const { schema, record } = mixedOrder;

// Just products in the cart with a quantity above 0 are sent, so 'replaced' and 'removed' are
// absent while 'substitute' stands by itself. `toStrictEqual` would also reject an extra `cashier`
// key holding undefined.
test('the simple form holds the cart, not the lines that its products stand for', () => {
  expect(getCartOrderParams('Q', schema, record)).toStrictEqual({
    skus: [
      { sku: 'exact', quantity: 1 },
      { sku: 'short', quantity: 1.5 },
      { sku: 'more', quantity: 2 },
      { sku: 'substitute', quantity: 2 },
      { sku: 'related', quantity: 2 },
      { sku: 'extra', quantity: 5 },
    ],
    quest_id: 'Q',
  });
});

// The number is parsed in base ten, which drops the leading zero. An empty text must become null,
// because parsing it would give NaN.
test.each([
  ['07', 7],
  ['', null],
])('cash register "%s" is sent as %s', (typed, cashier) => {
  // Without a record nothing counts as picked, so `skus` is empty although the schema has
  // products.
  expect(getOldFinalOrderParams(typed, 'Q', schema, undefined)).toEqual({
    skus: [],
    quest_id: 'Q',
    cashier,
  });
});

// The reference holds what was ordered and is null when nothing differs: 1.5 picked of 2 is a
// `DECREASE` with reference 2, while 2 picked of 1 is an `INCREASE` with reference 1. Removed
// lines go to their own list and carry no status key, which the strict comparison confirms.
test('the status form says how each line differs from the order', () => {
  expect(getFinalOrderParamsV3(schema, record)).toStrictEqual({
    skus: [
      { sku: 'exact', quantity: 1, status: 'PERSISTENT', reference: null },
      { sku: 'short', quantity: 1.5, status: 'DECREASE', reference: { quantity: 2 } },
      { sku: 'more', quantity: 2, status: 'INCREASE', reference: { quantity: 1 } },
      {
        sku: 'substitute',
        quantity: 2,
        status: 'REPLACE',
        reference: { quantity: 3, sku: 'replaced' },
      },
      {
        sku: 'related',
        quantity: 2,
        status: 'PERSISTENT',
        reference: null,
        meta: { apiSku: 'api', scannedSku: 'otherCode', sku: 'related' },
      },
      { sku: 'extra', quantity: 5, status: 'NEW', reference: null },
    ],
    removed: [{ sku: 'removed', quantity: 0 }],
    quest_id: 'Q',
  });
});

// Each answer is a state, a quantity and product overrides, and the last two columns are the
// expected `skus` and `removed`. For example, with 'a' related to a scanned 'b' of quantity 1, the
// line of 'a' takes that 1; as 2 were ordered, it becomes 'a 1 DECREASE'.
test.each<[string, Picked, string[], string[]]>([
  ['a missing answer counts as 0', { a: ['NOT_AVAILABLE'] }, ['a 0 DECREASE'], []],
  ['a replaced line without a replacement is removed', { a: ['REPLACED', 2] }, [], ['a 0']],
  [
    'a discarded replacement gives way to the one in the cart',
    {
      b: ['DELETED', 0, { replacingTo: 'a' }],
      c: ['IN_CART', 1, { replacingTo: 'a' }],
      a: ['REPLACED', 2],
    },
    ['c 1 REPLACE'],
    ['b 0'],
  ],
  [
    'a replacement that took the scanned code as its SKU is charged once',
    {
      b: ['IN_CART', 1, { sku: 'code', replacingTo: 'a', attributes: { sku_behavior: 'SCAN' } }],
      a: ['REPLACED', 2],
    },
    ['b 1 REPLACE'],
    [],
  ],
  [
    'a scanned product with another SKU keeps its own line',
    { b: ['IN_CART', 2, { relatingTo: 'a' }], a: ['RELATED', 2] },
    ['a 2 PERSISTENT', 'b 2 PERSISTENT'],
    [],
  ],
  [
    'a related line has the updated quantity of its scanned product',
    { b: ['IN_CART', 1, { relatingTo: 'a', replacingTo: 'a', inlist: true }], a: ['RELATED'] },
    ['a 1 DECREASE', 'b 1 PERSISTENT'],
    [],
  ],
  [
    'the copy of a discarded related product is left out',
    { a: ['IN_CART', 2, { id: 'b', sku: 'b', relatingTo: 'a' }] },
    ['a 2 PERSISTENT'],
    [],
  ],
  [
    'a line stored under an alternate code is removed in favour of its product',
    { b: ['IN_CART', 2, { replacingTo: 'a', inlist: true }], a: ['DELETED'] },
    ['b 2 PERSISTENT'],
    ['a 0'],
  ],
  [
    'such a product is charged even if it has the SKU of the removed line',
    { b: ['IN_CART', 2, { sku: 'a', replacingTo: 'a', inlist: true }], a: ['DELETED'] },
    ['a 2 PERSISTENT'],
    [],
  ],
])('%s', (_, picked, skus, removed) => {
  // Two pieces of 'a' are ordered in every row, the amount that its picked quantity is measured
  // against.
  const order = pickedOrder({ a: 2 }, picked);
  const body = getFinalOrderParamsV3(order.schema, order.record);
  // The arrays are compared in order, so a row also fixes the sequence of the lines.
  expect(body.skus.map((line) => `${line.sku} ${line.quantity} ${line.status}`)).toEqual(skus);
  expect(body.removed.map((line) => `${line.sku} ${line.quantity}`)).toEqual(removed);
});

// 'x4087' is the beginning of 'x40871', so matching SKUs by containment would drop a line that
// must be charged. The scanned 'code' has exactly the SKU 'x40871' and does merge with the related
// line, which leaves two lines from three answers.
test('a related line leaves alone a line whose SKU is part of its own', () => {
  const order = pickedOrder(
    { x4087: 1, x40871: 1 },
    {
      x4087: ['IN_CART', 1],
      x40871: ['RELATED', 1],
      code: ['IN_CART', 1, { sku: 'x40871', relatingTo: 'x40871' }],
    },
  );
  const { skus } = getFinalOrderParamsV3(order.schema, order.record);
  expect(skus.map(({ sku }) => sku)).toEqual(['x4087', 'x40871']);
});
