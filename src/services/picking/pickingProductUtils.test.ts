import { type OrderProduct } from '@/model/Product';
import { type SubmissionRecord } from '@/model/Submission';
import {
  getCountByState,
  getProductsSummary,
  mapAddedProductByQuest,
  mapAndFilterProductStateBatch,
  mapAndFilterReplacementBatch,
  mapTitleByAisle,
  roundTo,
  skuBehaviorParse,
  sortProductsByState,
  transformProductSuggestion,
  validateObjectDefineInProducts,
  verifyKeysAdditionalProductByQuest,
  verifyProductRelation,
} from './pickingProductUtils';

const line = (id: string, more: Partial<OrderProduct> = {}): OrderProduct => ({
  id,
  sku: id,
  questId: 'Q1',
  ...more,
});
const progress = (more: Partial<SubmissionRecord>) =>
  ({
    productState: {},
    productStatus: {},
    additionalProducts: {},
    ...more,
  }) as SubmissionRecord;
const ids = (products: OrderProduct[]) => products.map(({ id }) => id);

test('counts products by their state in their own task', () => {
  const submissions = {
    Q1: progress({ productState: { a: 'NOT_AVAILABLE', b: 'PENDING' } }),
    Q2: progress({ productState: { a: 'NOT_AVAILABLE' } }),
  };
  const products = [line('a'), line('b'), line('a', { questId: 'Q2' })];
  const state = 'NOT_AVAILABLE';
  expect(getCountByState({ state, products, submissions })).toBe(2);
  expect(getCountByState({ state, products: [line('b')], questId: 'Q1', submissions })).toBe(0);
});

test('sorts open products before closed ones, stably', () => {
  const productStatus = { b: 'CLOSED', c: 'OPEN', d: 'CLOSED' } as const;
  const given = [line('b'), line('a', { questId: undefined }), line('d'), line('c')];
  const sorted = sortProductsByState(given, 'Q1', { Q1: progress({ productStatus }) });
  expect(ids(sorted)).toEqual(['a', 'c', 'b', 'd']);
  expect(sorted[0]?.questId).toBe('Q1');
  expect(given[1]?.questId).toBeUndefined();
});

test('sorts numeric departments first, and falls back to the aisle', () => {
  const of = (department: string) => ({ attributes: { department } });
  const sections = mapTitleByAisle([
    line('a', of('Drinks')),
    line('b', of('12')),
    line('c', of('3')),
    line('d', of('Drinks')),
    line('e', { aisle: '7' }),
    line('f'),
  ]);
  expect(sections.map(({ title, data }) => [title, ids(data)])).toEqual([
    ['3', ['c']],
    ['7', ['e']],
    ['12', ['b']],
    ['Drinks', ['a', 'd']],
    [undefined, ['f']],
  ]);
  expect(sections[1]?.data[0]?.attributes?.department).toBe('7');
});

test('ignores the batch prefix, and counts a product in its own task only', () => {
  const allProductsState = { Q1: { a: 'PENDING' }, BTCH1: { b: 'PENDING' } } as const;
  const scopedProducts = [line('a'), line('a', { questId: 'Q2' }), line('b', { questId: 'BTCH1' })];
  const found = mapAndFilterProductStateBatch({
    batchId: 'BTCH1,Q1,Q2',
    allProductsState,
    scopedProducts,
    state: 'PENDING',
  });
  expect(found).toEqual([line('a')]);
});

test('replacements point at the lines of their own order', () => {
  const added = { x: line('x', { replacingTo: 'a' }), y: line('y', { replacingTo: '' }) };
  const ordered = [line('a'), line('a', { questId: 'Q2' }), line('y'), line('b')];
  expect(mapAndFilterReplacementBatch({ Q1: added }, ordered)).toEqual([line('a'), line('y')]);
  expect(mapAndFilterReplacementBatch({ Q1: { y: added.y } }, ordered)).toEqual([]);
  expect(mapAddedProductByQuest('Q1', added)).toEqual([added.y]);
  expect(verifyKeysAdditionalProductByQuest('Q1', added)).toEqual(['x', 'y']);
  expect(verifyKeysAdditionalProductByQuest(null, { Q1: added, Q2: { z: line('z') } })).toEqual([
    'x',
    'y',
  ]);
});

test('a suggestion pairs the missing product with its replacement', () => {
  const priced = (id: string, suggested_price: number) =>
    line(id, { name: id, quantity: 2, attributes: { suggested_price } });
  const replacement = { ...priced('oats', 31), originalProduct: priced('rice', 28) };
  expect(transformProductSuggestion([replacement])).toMatchObject({
    replacements: [
      {
        index: 1,
        originalProduct: { sku: 'rice', quantity: 2, price: 28 },
        suggestions: [{ sku: 'oats', quantity: 2, price: 31 }],
      },
    ],
  });
});

test('only a task without entries takes the fallback', () => {
  const states = { Q1: { b: 'IN_CART' }, Q2: {} };
  expect(validateObjectDefineInProducts(states, line('a'), 'IN_LIST')).toBeUndefined();
  expect(validateObjectDefineInProducts(states, line('a', { questId: 'Q2' }), 'IN_LIST')).toBe(
    'IN_LIST',
  );
});

test('the summary of an order names what was replaced, added and removed', () => {
  const record = progress({
    productState: {
      A: 'REPLACED',
      B: 'IN_CART',
      C: 'DELETED',
      D: 'IN_LIST',
      E: 'IN_CART',
      F: 'DELETED',
    },
    additionalProducts: {
      B: line('B', { name: 'Soap', isNewProduct: true }),
      F: line('F', { name: 'Gum', isNewProduct: true }),
    },
  });
  const products = [line('A', { name: 'Rice' }), line('E', { name: 'Salt' })];
  expect(getProductsSummary({ products }, record)).toEqual({
    replacedProducts: [{ sku: 'A', name: 'Rice' }],
    addedProducts: [{ sku: 'B', name: 'Soap' }],
    removedProducts: [{ sku: 'C', name: '' }],
  });
});

test.each([
  [1.005, 2, 1.01],
  [1.0005, 3, 1.001],
  [2.675, 2, 2.68],
  [3, 3, 3],
  [1e-7, 2, 0],
])('%d rounded to %d places is %d', (value, places, rounded) => {
  expect(roundTo(value, places)).toBe(rounded);
});

test('a product with the SCAN behaviour takes the scanned code as its sku', () => {
  const behaviour = (sku_behavior: string) => line('a', { attributes: { sku_behavior } });
  expect(skuBehaviorParse(behaviour('SCAN'), '77').sku).toBe('77');
  expect(skuBehaviorParse(behaviour('API'), '77').sku).toBe('a');
});

test('matches a scanned product to an order line by alternate id', () => {
  const scanned = line('77', { attributes: { alternateIds: ['12', 'b'] } });
  expect(verifyProductRelation([line('a'), line('b')], scanned)?.id).toBe('b');
  expect(verifyProductRelation([line('a'), line('77')], scanned)).toBeUndefined();
});
