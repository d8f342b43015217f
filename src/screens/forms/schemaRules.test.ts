import { type Quest } from '@/model/Quest';
import { inBatchOrder } from '@/services/batch/orders';
import { getSchemaParamId, getSchemaParams, schemaForOrder } from './schemaRules';

const quest = (id: string, more: Partial<Quest> = {}): Quest => ({
  id,
  type: 'MERCHANDISING',
  status: 'IN_PROGRESS',
  brand: { id: 12 },
  store: { id: 345 },
  ...more,
});

test('tasks without an order share a schema; each order has its own', () => {
  const key = (order: Quest) => getSchemaParamId(getSchemaParams(quest('a'), order));
  expect(key(quest('b'))).toBe('12:null:MERCHANDISING:345:1');
  expect(key(quest('c', { pickingAndDelivery: { quorviOrderId: 'O1' } }))).toContain(':O1:');
});

test('sorts a batch without mutating the input', () => {
  const given = [
    quest('b', { batching: { batchIndex: 1 } }),
    quest('a', { batching: { batchIndex: 0 } }),
  ];
  const batch = inBatchOrder(given, ['red', 'blue']);
  expect(batch.map(({ id, index, color }) => [id, index, color])).toEqual([
    ['a', 0, 'red'],
    ['b', 1, 'blue'],
  ]);
  expect(given.map(({ id }) => id)).toEqual(['b', 'a']);
});

test('an order that is no longer listed leaves its colour free', () => {
  const listed = (id: string, batchIndex: number) =>
    quest(id, { batching: { batchIndex, batchId: 'BTCH1,a,b,c' } });
  const colors = ['red', 'blue', 'green'];
  const batch = inBatchOrder([listed('c', 2), listed('b', 1)], colors);
  expect(batch.map(({ id, index, color }) => [id, index, color])).toEqual([
    ['b', 0, 'blue'],
    ['c', 1, 'green'],
  ]);
});

test('tags products with their order and rejects a schema with missing products', () => {
  const [order] = inBatchOrder([quest('a', { type: 'PICKING_SHOPPER' })], ['red']);
  if (!order) throw new Error('No order');
  const schema = {
    questions: [],
    has_products: true,
    products: [{ id: '1', sku: '77' }, { id: '2' }],
  };
  const marks = { color: 'red', orderIndex: 0, questId: 'a' };
  expect(schemaForOrder(schema, order, order)?.products).toEqual([
    { id: '77', sku: '77', ...marks },
    { id: '2', ...marks },
  ]);
  expect(schema.products[0]).toEqual({ id: '1', sku: '77' });
  expect(schemaForOrder(schema, quest('m'), order)?.products?.[0]?.id).toBe('1');

  const empty = { questions: [], has_products: true, products: [] };
  expect(schemaForOrder(empty, order, order)).toBeUndefined();
  expect(schemaForOrder(empty, quest('b', { type: 'BELLVO_SHOPPER' }), order)?.has_products).toBe(
    false,
  );
});
