/*
 * Checks how an order's lines, replacements and added products are combined, for one order and for
 * a batch. The tests share one schema and one record, whose entries each stand for a different
 * case, so a change to either shifts the expected lists of several tests.
 */
import { type FormSchema } from '@/model/Form';
import { type OrderProduct } from '@/model/Product';
import { type SubmissionRecord } from '@/model/Submission';
import { createSubmissionRecord } from '@/store/submission/record';
import { getBatchProducts, getOrderProducts, getReplacementPairs } from './orderProducts';

const product = (sku: string, more?: Partial<OrderProduct>) => ({
  id: sku,
  sku,
  questId: 'Q',
  quantity: 2,
  ...more,
});

/**
 * Frozen so that code which sorts or changes the order's own list in place fails here.
 */
const schema: FormSchema = {
  products: Object.freeze([product('A'), product('B'), product('C')]) as OrderProduct[],
  questions: [{ id: 5, response_type: 'PICKING_INPUT' }],
};

const record: SubmissionRecord = {
  ...createSubmissionRecord('Q'),
  additionalProducts: {
    A: product('A', { isNewProduct: true }),
    X: product('X', { replacingTo: 'B', replacementType: 'WHATSAPP' }),
    Y: product('Y', { replacingTo: 'gone', replacementType: 'WHATSAPP' }),
    Z: product('Z', {
      replacingTo: 'C',
      replacementType: 'QUORVI_SCAN',
      replacementState: 'REPLACEMENT',
    }),
  },
  productAnswers: { X: { 1: 'note', 5: 3 } },
  productState: { X: 'SUGGESTED' },
};

// A is both a line and an added product, so it is listed once, at the end. X shows 3, its answer
// to question 5, not the note stored before it. The others show 0 because the ordered 2 is not
// what was picked.
test('an order lists its remaining lines, its replacements, then its added products', () => {
  const products = getOrderProducts(schema, record);
  expect(products.map(({ id, quantity }) => `${id}${quantity}`)).toEqual([
    'B0',
    'C0',
    'X3',
    'Y0',
    'Z0',
    'A0',
  ]);
});

// Y is never paired, since no product matches "gone". Z is left out of its own type because its
// state is already `REPLACEMENT`.
test.each([
  ['WHATSAPP', ['X for B']],
  ['QUORVI_SCAN', []],
  ['any', ['X for B', 'Z for C']],
])('replacement pairs of type %s', (type, pairs) => {
  const found = getReplacementPairs(getOrderProducts(schema, record), type);
  expect(found.map(({ sku, originalProduct }) => `${sku} for ${originalProduct.sku}`)).toEqual(
    pairs,
  );
});

test('a suggestion that names its product by id is paired too', () => {
  const products = getOrderProducts({ products: [product('B', { sku: 'label' })] }, record);
  expect(getReplacementPairs(products, 'WHATSAPP')).toMatchObject([
    { sku: 'X', originalProduct: { sku: 'label' } },
  ]);
});

// Q has a state for X, so its other products get none. R has no record at all, so its A falls back
// to `IN_LIST`.
test('in a batch only an order without any state counts as listed', () => {
  const untouched = { products: [product('A', { questId: 'R' })] };
  const products = getBatchProducts([schema, untouched], ['Q', 'R'], { Q: record });
  expect(products.map(({ id, state }) => `${id}${state ?? ''}`)).toEqual([
    'A',
    'B',
    'C',
    'AIN_LIST',
    'A',
    'XSUGGESTED',
    'Y',
    'Z',
  ]);
});
