/*
 * Checks the rules behind scanning, searching and saving a product, by calling them directly with
 * small fixtures. The order has two lines, five of milk (100) and two of rice (200), while the
 * other products play the catalogue's results. Modes are plain scanner params, and submission
 * records stand for what the worker has already stored. Many expectations use toMatchObject, so
 * fields that a row leaves out are not checked.
 */
import { type OrderProduct } from '@/model/Product';
import { type Quest, type QuestType } from '@/model/Quest';
import { type ScannerParams } from '@/model/routeParams/picking';
import { type SubmissionRecord } from '@/model/Submission';
import { createSubmissionRecord } from '@/store/submission/record';
import {
  getPickingEventsParams,
  needsLookup,
  normalizeCode,
  resolveScan,
} from '../scanner/scanRules';
import { filterProducts, getSearchTarget, mergeResults } from '../search/searchRules';
import { getAdditionalProduct, getProductWrites } from './storageRules';

/**
 * The id doubles as the SKU, so one code such as '100' identifies a line either way.
 */
const line = (id: string, quantity: number): OrderProduct => ({
  id,
  sku: id,
  quantity,
  questId: 'Q',
});
/**
 * The quantities differ so that an expected 5 or 2 shows which line a result was built from.
 */
const [milk, rice] = [line('100', 5), line('200', 2)];
/**
 * It is on no line and has no quantity, so an expected quantity of 1 must come from the rules
 * themselves.
 */
const soap: OrderProduct = { id: '900', sku: '900', name: 'Soap' };
/** The catalogue's products for other codes of the milk and the rice. */
const otherMilk: OrderProduct = {
  id: 'c1',
  sku: '100',
  attributes: { alternateIds: ['200', '100', '101'] },
};
/**
 * A scan of 201 can return this record, whose SKU and alternate id 200 both lead to the rice line.
 */
const otherRice: OrderProduct = {
  id: 'c2',
  sku: '200',
  attributes: { alternateIds: ['200', '201'] },
};

/** Its SKU becomes the scanned code, and is not among its alternate ids. */
const packedRice: OrderProduct = { id: 'c3', sku: '200', attributes: { sku_behavior: 'SCAN' } };

const quest: Quest = { id: 'Q', type: 'PICKING_SHOPPER', status: 'IN_PROGRESS' };
/**
 * The single question has id 1, which is the key used in the answers below, as in { 1: 4 }.
 */
const schema = {
  products: [milk, rice],
  questions: [{ id: 1, response_type: 'PICKING_INPUT' as const }],
};
/**
 * Given fields replace the fresh record's fields whole. Called with nothing, it stands for an
 * order where nothing is stored yet.
 */
const recordOf = (fields: Partial<SubmissionRecord> = {}) => ({
  ...createSubmissionRecord('Q'),
  ...fields,
});

/**
 * The params that are set decide the mode: addProduct adds, productToConfirm expects one given
 * line, and currentProduct names what is being replaced. Passing just quest and schema is the case
 * without a mode.
 */
const add = { quest, schema, addProduct: true };
const confirmRice = { quest, schema, productToConfirm: rice };
const replaceMilk = { quest, schema, currentProduct: milk, parentId: milk.id };

const riceInCart = recordOf({
  productState: { 200: 'IN_CART' },
  productAnswers: { 200: { 1: 1 } },
});
const soapSuggestedForRice = recordOf({
  productState: { 200: 'PENDING', 900: 'SUGGESTED' },
  additionalProducts: { 900: { ...soap, parentId: '200', replacingTo: '200' } },
});
/** Updating a related product stores it under its line's id too, and numeric ids come first. */
const otherRiceInCart = recordOf({
  productState: { 200: 'RELATED', '0201': 'IN_CART' },
  additionalProducts: {
    '0201': { ...otherRice, id: '0201', relatingTo: '200' },
    200: { ...otherRice, id: '0201', relatingTo: '200' },
  },
});
/**
 * The quantity matches the answer of 1 stored in riceInCart, not the 2 that were ordered.
 */
const storedRice = { product: { id: '200', quantity: 1 }, tabFrom: 'IN_CART' };
/**
 * The rice is the original product even when the soap is scanned to replace the milk, because the
 * stored suggestion belongs to the rice.
 */
const storedSoap = {
  product: { id: '900', state: 'SUGGESTED' },
  tabFrom: 'NOT_AVAILABLE',
  originalProduct: rice,
};

describe('a scan', () => {
  // Each row holds a title, the scanner params, the scanned code, the catalogue's product for it
  // and the expected outcome. An undefined product means that the rule must decide from the order
  // alone or report the code as not found.
  test.each<[string, ScannerParams, string, OrderProduct | undefined, object]>([
    ['add: an order line', add, '100', undefined, { kind: 'record', product: milk }],
    [
      'add: another code of a line',
      add,
      '201',
      otherRice,
      {
        kind: 'record',
        product: { id: '201', parentId: '200', relatingTo: '200', quantity: 2, inlist: true },
      },
    ],
    [
      'add: a package of a line',
      add,
      '555',
      packedRice,
      { kind: 'record', product: { id: '555', sku: '555', relatingTo: '200', quantity: 2 } },
    ],
    [
      'add: a new product',
      add,
      '900',
      soap,
      {
        kind: 'open',
        tabFrom: 'IN_LIST',
        product: { quantity: 1, isNewProduct: true, scanned: true, questId: 'Q' },
      },
    ],
    [
      'add: a product that takes the scanned code',
      add,
      '901',
      { ...soap, attributes: { sku_behavior: 'SCAN' } },
      { product: { id: '900', sku: '901' } },
    ],
    ['add: an unknown code', add, '999', undefined, { kind: 'notFound' }],
    ['add: a product without an id', add, '900', { ...soap, id: '' }, { kind: 'notFound' }],
    ['confirm: the right line', confirmRice, '200', undefined, { kind: 'record', product: rice }],
    ['confirm: another line', confirmRice, '100', undefined, { kind: 'notFound' }],
    ['confirm: another product', confirmRice, '900', soap, { kind: 'notFound' }],
    [
      'confirm: another code',
      confirmRice,
      '201',
      otherRice,
      { kind: 'record', product: { id: '201', parentId: 'c2', relatingTo: '200' } },
    ],
    [
      'confirm: a package of the line',
      confirmRice,
      '555',
      packedRice,
      { kind: 'record', product: { id: '555', relatingTo: '200' } },
    ],
    ['replace: itself', replaceMilk, '100', undefined, { kind: 'sameProduct' }],
    ['replace: itself with a check digit', replaceMilk, '1007', undefined, { kind: 'sameProduct' }],
    ['replace: itself under another code', replaceMilk, '555', milk, { kind: 'sameProduct' }],
    [
      'replace: another line',
      replaceMilk,
      '200',
      undefined,
      { kind: 'open', product: rice, originalProduct: milk },
    ],
    [
      'replace: another code of its own',
      replaceMilk,
      '101',
      otherMilk,
      { kind: 'record', product: { parentId: '101', relatingTo: '100', quantity: 5 } },
    ],
    [
      'replace: another code of another line',
      replaceMilk,
      '201',
      otherRice,
      { kind: 'open', product: rice, originalProduct: milk },
    ],
    [
      'replace: a new product',
      replaceMilk,
      '900',
      soap,
      {
        kind: 'open',
        barcode: true,
        product: {
          replacingTo: '100',
          parentId: '100',
          quantity: 1,
          replacementState: 'REPLACEMENT',
        },
      },
    ],
    [
      "no mode: one of the form's products",
      { quest, schema },
      '200',
      undefined,
      { kind: 'open', product: rice },
    ],
    ['no mode: any other', { quest, schema }, '900', undefined, { kind: 'notFound' }],
  ])('%s', (_, params, code, found, outcome) => {
    // The record is empty, so these outcomes depend on the mode, the order and the catalogue's
    // product, not on earlier work.
    expect(resolveScan({ params, code, found, record: recordOf() })).toMatchObject(outcome);
  });

  // Here the record already holds something for the scanned line, and that takes precedence in
  // both add and replace mode. In the related product row, the key 200 is enumerated before '0201'
  // although it is written after it, yet the product opened must be 0201.
  test.each<[string, ScannerParams, SubmissionRecord, string, OrderProduct | undefined, object]>([
    ['a line in the cart', add, riceInCart, '200', undefined, storedRice],
    ['another code of it', add, riceInCart, '201', otherRice, storedRice],
    ['a line in the cart as a replacement', replaceMilk, riceInCart, '200', undefined, storedRice],
    [
      'a line with a related product',
      add,
      otherRiceInCart,
      '200',
      undefined,
      { product: { id: '0201', state: 'IN_CART' }, tabFrom: 'IN_CART' },
    ],
    ['a line with a suggestion', add, soapSuggestedForRice, '200', undefined, storedSoap],
    ['a suggestion for a second line', replaceMilk, soapSuggestedForRice, '900', soap, storedSoap],
  ])('of %s opens what is stored', (_, params, record, code, found, stored) => {
    expect(resolveScan({ params, code, found, record })).toMatchObject({
      kind: 'stored',
      ...stored,
    });
  });

  test('asks the catalogue only about codes that the order cannot explain', () => {
    const asked = (params: ScannerParams) =>
      ['100', '1007', '900'].filter((code) => needsLookup(params, code));
    // Code 1007 is the milk's 100 plus a check digit. Replacing the milk, that already means the
    // same product, so just 900 is looked up. Adding, both are looked up, and without a mode none
    // is.
    expect([add, replaceMilk, { quest, schema }].map(asked)).toEqual([
      ['1007', '900'],
      ['900'],
      [],
    ]);
  });

  // In the first and third rows, digits 8 to 12 of the label (16425) become zeros, so 290045016425
  // reads as 290045000000. In the other two the code stays as scanned. The outcome therefore
  // depends on the quest type and, for the first type, on the vtex flag.
  test.each<[QuestType, boolean, string]>([
    ['DASTIRO_SHOPPER', true, '290045000000'],
    ['DASTIRO_SHOPPER', false, '2900450164256'],
    ['PERLANU_SHOPPER', false, '290045000000'],
    ['PICKING_SHOPPER', true, '2900450164256'],
  ])('of a priced label on a %s task, vtex %s, reads as %s', (type, vtex, code) => {
    const read = normalizeCode({ ...quest, type, meta: { brand: { vtex } } }, '2900450164256');
    // Compares just the first 12 digits, so these rows say nothing about the thirteenth.
    expect(read.slice(0, 12)).toBe(code.slice(0, 12));
  });

  // Five were ordered. No entry and an entry of 0 both log the ordered 5 as found, 3 logs a
  // decrease and 6 an increase. A change carries the ordered quantity as a string in the
  // reference, and a related product adds its reason and the scanned SKU 101.
  test.each<[number | undefined, OrderProduct, string, number, object | undefined]>([
    [undefined, milk, 'PRODUCT_FOUND', 5, undefined],
    [0, milk, 'PRODUCT_FOUND', 5, undefined],
    [3, milk, 'QUANTITY_DECREASED', 3, { quantity: '5' }],
    [
      6,
      { ...milk, relatingTo: 'L' },
      'QUANTITY_INCREASED',
      6,
      { quantity: '5', reason: 'RELATED', sku: '101' },
    ],
  ])('with %s entered logs its event (%#)', (entered, product, actionType, quantity, reference) => {
    expect(getPickingEventsParams(product, '101', entered)).toEqual({
      actionType,
      product,
      quantity,
      reference,
    });
  });
});

describe('the search', () => {
  test('lists the order first, without repeats, and filters by name or SKU', () => {
    const sugar: OrderProduct = { id: '901', sku: '901', name: 'Azúcar  morena' };
    const all = mergeResults([milk, rice], [otherRice, soap, sugar]);
    // The other rice is dropped although its id c2 is new, because its SKU 200 is already on the
    // list.
    expect(all).toEqual([milk, rice, soap, sugar]);
    // Matching ignores case, accents and extra spaces, so ' azucar morena ' finds 'Azúcar
    // morena'. The query '20' finds the rice by SKU 200. The milk and rice have no name, which the
    // filter must cope with.
    const found = ['SOA', '20', ' azucar morena '].map((query) => filterProducts(all, query));
    expect(found).toEqual([[soap], [rice], [sugar]]);
  });

  test('opens a product to add, a suggestion, or another line as it stands', () => {
    // Differs from replaceMilk by the stockoutActive setting, with which the chosen soap is
    // expected as PRODUCT_SUGGESTED.
    const suggesting = {
      ...replaceMilk,
      quest: { ...quest, meta: { brand: { cesSettings: { stockoutActive: true } } } },
    };
    // The quantity of 2 comes from the rice line. The soap below has none and gets 1.
    expect(getSearchTarget(add, rice, recordOf())).toMatchObject({
      tabFrom: 'IN_LIST',
      product: { isNewProduct: true, quantity: 2 },
    });
    expect(getSearchTarget(suggesting, soap, recordOf())).toMatchObject({
      tabFrom: undefined,
      originalProduct: milk,
      product: { replacingTo: '100', quantity: 1, replacementState: 'PRODUCT_SUGGESTED' },
    });
    // toEqual on the product proves that another order line gains no replacement fields.
    expect(getSearchTarget(replaceMilk, rice, recordOf()).product).toEqual(rice);
  });

  test('names a replaced product by its id, as its SKU may be a scanned code', () => {
    // Three codes could be taken by mistake: the id 900, the SKU 901 and the parentId 100
    // inherited from replaceMilk. The id must win.
    const replaceSoap = { ...replaceMilk, currentProduct: { ...soap, sku: '901' } };
    expect(getSearchTarget(replaceSoap, { id: '902' }, recordOf()).product.replacingTo).toBe('900');
  });

  test('opens what is already stored', () => {
    expect(getSearchTarget(add, otherRice, riceInCart)).toMatchObject(storedRice);
    expect(getSearchTarget(replaceMilk, soap, soapSuggestedForRice)).toMatchObject(storedSoap);
  });
});

describe('saving the detail', () => {
  const answers = { 1: 4 };
  // Returns the list of writes for one submit. The handed product is the one that the detail
  // passes back with the answers, and it may be left out. The matchers on whole lists below also
  // check the number and order of the writes.
  const writesOf = (product: OrderProduct, handed?: OrderProduct, checkIfReplacement = false) =>
    getProductWrites(
      { quest, schema, product, checkIfReplacement },
      { id: product.id, answers, state: 'IN_CART', product: handed },
    );

  test('marks the line of a related product, with the same answers', () => {
    expect(writesOf({ ...otherRice, id: '201', relatingTo: '200' })).toMatchObject([
      { id: '201', state: 'IN_CART', answers },
      { id: '200', state: 'RELATED', answers },
    ]);
  });

  test('stores a related product whose codes name no line of the order', () => {
    // Neither the soap's code 900 nor 'added' is a line in the schema, so the second write has to
    // come from relatingTo itself.
    const related = { ...soap, inlist: true, relatingTo: 'added' };
    expect(writesOf(related, related)).toMatchObject([
      { id: soap.id, state: 'IN_CART', answers },
      { id: 'added', state: 'RELATED', answers },
    ]);
  });

  test('lets a product with alternate codes take the place of every line that they name', () => {
    // The alternate ids name both order lines, and parentId is set to a value that must not
    // survive the save.
    const pack = {
      ...soap,
      parentId: 'x',
      inlist: true,
      attributes: { alternateIds: ['100', '200'] },
    };
    const writes = writesOf(pack, pack);
    // The writes come in pairs, the pack for a line and then that line as DELETED. The pack is
    // written twice under id 900, first replacing 100 and then 200, so the order of the list
    // matters.
    expect(writes.map(({ id, state, product }) => [id, state, product?.replacingTo])).toEqual([
      ['900', 'IN_CART', '100'],
      ['100', 'DELETED', undefined],
      ['900', 'IN_CART', '200'],
      ['200', 'DELETED', undefined],
    ]);
    expect(writes[0]?.product).not.toHaveProperty('parentId');
  });

  test.each([
    ['takes the place of the line that its code names', soap, ['900 for 200', '200 for none']],
    ['leaves its own line as it is', rice, ['200 for none']],
    [
      'keeps to the line that it already replaces',
      { ...soap, replacingTo: '100' },
      ['900 for none'],
    ],
  ])('a stored product scanned under another code %s', (_, shown, expected) => {
    const writes = writesOf(shown, otherRice, true);
    // Renders a write as text, so '900 for 200' is a write of product 900 that replaces 200, and
    // 'none' means that the write sets no replacingTo.
    expect(writes.map(({ id, product }) => `${id} for ${product?.replacingTo ?? 'none'}`)).toEqual(
      expected,
    );
  });

  test("ignores a scanned record that is only the shown product's own code", () => {
    // Its SKU and parentId are 201, but its alternate ids still include 200. Against the shown
    // product 200 it adds nothing and is dropped, while against 100 it is a different product and
    // comes back unchanged.
    const own = { ...otherRice, sku: '201', parentId: '201' };
    expect([getAdditionalProduct(own, '200'), getAdditionalProduct(own, '100')]).toEqual([
      undefined,
      own,
    ]);
  });
});
