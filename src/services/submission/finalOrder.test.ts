import { type OrderProduct } from '@/model/Form';
import {
  getFillRate,
  getFinalOrderDiff,
  getFinalOrderForAnalytics,
  getFinalOrderParams,
} from './finalOrder';

const product = (id: string, quantity: number, price?: number): OrderProduct => ({
  id,
  sku: `sku-${id}`,
  quantity,
  attributes: { suggested_price: price },
});
const products = [product('1', 2, 10), product('2', 1), product('3', 4)];
const added = { 9: product('9', 1, 2.5) };

test('the picked order holds what was picked, added products too', () => {
  const answers = { 1: { 40: 2 }, 2: { 40: 0 }, 3: {}, 9: { 40: 1.5 } };
  expect(getFinalOrderParams(answers, products, added)).toEqual({
    skus: [
      { sku: 'sku-1', quantity: 2 },
      { sku: 'sku-9', quantity: 1.5 },
    ],
  });
  expect(getFinalOrderForAnalytics(answers, products, added)).toEqual({ count: 2, amount: 12.5 });
});

test('the quantity is found by its question when a note has the lower id', () => {
  const answers = { 1: { 12: '7 scratched', 40: 2 } };
  expect(getFinalOrderParams(answers, products, {}, 40).skus).toEqual([
    { sku: 'sku-1', quantity: 2 },
  ]);
});

test('the picked order is compared with the ordered one to two decimals', () => {
  const skus = [
    { sku: 'sku-1', quantity: 2.004 },
    { sku: 'sku-2', quantity: 1.005 },
    { sku: 'sku-9', quantity: 1 },
  ];
  const { equal, modified, deleted } = getFinalOrderDiff(products, { skus });
  expect(equal).toMatchObject([{ sku: 'sku-1', quantity: 2 }]);
  expect(modified).toMatchObject([{ sku: 'sku-2', quantity: 1.005, originalQuantity: 1 }]);
  expect(deleted).toMatchObject([{ sku: 'sku-3' }]);
  expect(products[1]?.quantity).toBe(1);
});

test('an order without products reaches no fill rate', () => {
  expect(getFillRate({ skus: [{ sku: 'a', quantity: 3 }] }, { products }).fillRate).toBe(3 / 7);
  expect(getFillRate({ skus: [] }, { products: [] }).fillRate >= 0).toBe(false);
  expect(getFillRate({ skus: [{ sku: 'a', quantity: 3 }] }, {}).fillRate >= 0).toBe(false);
});
