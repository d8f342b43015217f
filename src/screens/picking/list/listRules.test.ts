/*
 * Checks the rules of the picking list on plain data, without rendering a screen. The first half
 * builds products and a submission record and passes them through getOrderItems, to see which
 * items come out and in what state. The second half writes items as short texts, which one helper
 * parses and another turns back into text after getSections has run, so that a whole tab fits in
 * one expected row. The same texts feed countItems and the review gate.
 */
import { type FormSchema } from '@/model/Form';
import { type OrderProduct } from '@/model/Product';
import { type SubmissionRecord } from '@/model/Submission';
import { createSubmissionRecord } from '@/store/submission/record';
import { getOrderItems, type ListItem } from './listItems';
import { canGoToReview, countItems, getSections } from './listRules';

/**
 * The id equals the sku, so one letter serves both the rules that match by sku and the records
 * that are keyed by id.
 */
const product = (sku: string, more?: Partial<OrderProduct>): OrderProduct => ({
  id: sku,
  sku,
  quantity: 2,
  ...more,
});

const schemaOf = (...products: OrderProduct[]): FormSchema => ({
  products,
  questions: [
    { id: 1, response_type: 'TEXT_INPUT' },
    { id: 5, response_type: 'PICKING_INPUT' },
  ],
});

const itemsOf = (schema: FormSchema, record: Partial<SubmissionRecord>, questId = 'Q1') =>
  getOrderItems(schema, { ...createSubmissionRecord(questId), ...record });

describe('getOrderItems', () => {
  const schema = schemaOf(product('A'), product('B'));
  // Its sku is R and it has no alternate ids, so it covers only R and line A stays listed.
  const related = product('R', { relatingTo: 'A' });

  // Lines come first, then additional products. In the second case the added A covers sku A, so
  // only B is left as a line and the result is B, A.
  test.each<[string, Record<string, OrderProduct>, string[]]>([
    [
      'a replacement stands beside its line',
      { X: product('X', { replacingTo: 'A' }) },
      ['A', 'B', 'X'],
    ],
    ['an added product takes over the line with its sku', { A: product('A') }, ['B', 'A']],
    [
      'or the lines with its alternate ids',
      { X: product('X', { alternateIds: ['A', 'B'] }) },
      ['X'],
    ],
    [
      'a related product that is stored twice is listed once',
      { R: related, A: { ...related } },
      ['A', 'B', 'R'],
    ],
  ])('%s', (_, additionalProducts, ids) => {
    expect(itemsOf(schema, { additionalProducts }).map(({ id }) => id)).toEqual(ids);
  });

  test('a line without a state is in the list, unless its order is closed', () => {
    // Only A has a stored state, so index 1 below is B, whose state comes from the fallback alone.
    const productState = { A: 'IN_CART' } as const;
    expect(itemsOf(schema, { productState })[1]?.state).toBe('IN_LIST');
    expect(
      itemsOf(schema, { productState, localState: 'FormPickingCashier' })[1]?.state,
    ).toBeUndefined();
  });

  test('shows the picked quantity, else the ordered one, except for pieces not yet weighed', () => {
    const lines = schemaOf(product('A'), product('B'), product('C', { alternative_quantity: 4 }));
    // A has two answers, and the one under the PICKING_INPUT question, 5, counts: 1.0005 rounds to
    // 1.001. B falls back to its ordered 2, and C has pieces but no answer, so it shows no amount.
    const items = itemsOf(lines, { productAnswers: { A: { 1: '9', 5: 1.0005 } } });
    expect(items.map(({ inCartQuantity }) => inCartQuantity)).toEqual([1.001, 2, undefined]);
  });

  test('a change to one product leaves the other items as they are', () => {
    const before = itemsOf(schema, {});
    // B is compared field by field with its previous item: the stored IN_LIST equals the state it
    // had by default, so the same object returns. This works only because both calls share the
    // product objects of one schema, which are the cache's keys.
    const after = itemsOf(schema, { productState: { A: 'IN_CART', B: 'IN_LIST' } });
    expect(after[0]).not.toBe(before[0]);
    expect(after[1]).toBe(before[1]);
  });
});

/** "A:REPLACED", or "X:IN_CART>A" for a product that replaces A; "2/" puts it in a second order. */
function item(text: string): ListItem {
  // The order keeps its slash: "2/X:IN_CART" gives order "2/", sku X and state IN_CART, while a
  // text without the prefix gets an empty order.
  const [, order = '', sku = '', state, replacingTo] =
    /^(2\/)?(\w+):(\w+)(?:>(\w+))?$/.exec(text) ?? [];
  return { ...product(sku, { replacingTo }), questId: order, state, pickedQuantity: 1 } as ListItem;
}

function describeSections(...args: Parameters<typeof getSections>) {
  return getSections(...args).map((section) => {
    const rows = section.data.map((line) => {
      // Only two kinds of section carry a map. "A<X" reads as line A shown with its replacement X.
      const paired = 'replacements' in section ? section.replacements.get(line) : undefined;
      return `${line.questId}${line.sku}${paired ? `<${paired.sku}` : ''}`;
    });
    return `${section.kind} ${rows.join(' ')}`;
  });
}

// In the first case X is in the cart and names A, so the pair leaves both the department and the
// removed rows. Only a product in the cart can pair here, which is why a deleted X ends up beside
// A under removed.
test.each([
  [
    'a replacement shows with its line only',
    'A:REPLACED X:IN_CART>A B:IN_CART C:DELETED',
    ['department B', 'replaced A<X', 'removed C'],
  ],
  [
    'a removed line that a picked product names cannot be restored',
    'A:DELETED X:IN_CART>A',
    ['replaced A<X'],
  ],
  ['a replaced line that nothing names is removed', 'A:REPLACED X:DELETED>A', ['removed A X']],
  [
    'a replacement does not reach into another order',
    'A:REPLACED X:IN_CART>A 2/X:IN_CART 2/A:DELETED',
    ['department 2/X', 'replaced A<X', 'removed 2/A'],
  ],
  ['a replacement without its line still shows', 'X:IN_CART>A', ['department X']],
])('cart: %s', (_, items, sections) => {
  expect(describeSections('IN_CART', items.split(' ').map(item), false)).toEqual(sections);
});

test('the pending tab splits only where suggestions are on', () => {
  // W also names B and stands before X, yet X is paired, because suggested items are searched
  // first. The count of 2 is A plus the pending B.
  const items = ['A:NOT_AVAILABLE', 'B:PENDING', 'W:DELETED>B', 'X:SUGGESTED>B'].map(item);
  expect(describeSections('NOT_AVAILABLE', items, true)).toEqual(['notFound A', 'suggested B<X']);
  expect(describeSections('NOT_AVAILABLE', items, false)).toEqual(['department A']);
  expect(countItems(items)).toEqual({ IN_LIST: 0, NOT_AVAILABLE: 2, IN_CART: 0, suggested: 1 });
});

test.each([
  ['all picked or removed', ['A:IN_CART B:DELETED'], false, true],
  ['nothing in the cart', ['A:DELETED'], false, false],
  ['a suggestion is open', ['A:IN_CART B:PENDING'], false, false],
  ['one order of a batch is unfinished', ['A:IN_CART', 'B:IN_LIST'], false, false],
  ['the same in a split batch', ['A:IN_CART', 'B:IN_LIST'], true, true],
  [
    'no order of a split batch is finished',
    ['A:IN_CART B:NOT_AVAILABLE', 'B:IN_LIST'],
    true,
    false,
  ],
])('review gate: %s', (_, orders, isSplit, isOpen) => {
  // Each text is one order and is counted by itself, since the gate asks whether single orders are
  // finished.
  const counts = orders.map((items) => countItems(items.split(' ').map(item)));
  expect(canGoToReview(counts, isSplit)).toBe(isOpen);
});
