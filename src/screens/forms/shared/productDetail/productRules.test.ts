/*
 * Checks the product and button rules as pure functions, without rendering a screen. Small
 * builders make a quest, a record and two products, and tables run the rules over variations of
 * them. The rules get their record as an argument, so a case controls what has been picked,
 * answered or logged just by what it passes in.
 */
import { type OrderProduct, type ProductEvent } from '@/model/Product';
import { type Quest, type QuestType } from '@/model/Quest';
import { type ProductState, type SubmissionRecord } from '@/model/Submission';
import { createSubmissionRecord } from '@/store/submission/record';
import { type ButtonContext, getBar, getSheetOptions } from './buttonRules';
import {
  getAddToCartStep,
  getConfirmation,
  getConfirmedState,
  getStartingQuantity,
  getStepper,
} from './productRules';

const questOf = (type: QuestType, brandId = 1): Quest => ({
  id: 'Q',
  type,
  status: 'IN_PROGRESS',
  brand: { id: brandId },
});
const recordOf = (fields: Partial<SubmissionRecord> = {}) => ({
  ...createSubmissionRecord('Q'),
  ...fields,
});
/**
 * Without an argument no product has a state, which differs from IN_LIST: only a product without a
 * state can be held back as short.
 */
const inState = (state?: ProductState) => recordOf({ productState: state ? { P: state } : {} });

const schema = { questions: [{ id: 7, response_type: 'PICKING_INPUT' as const }] };
/**
 * States and answers are looked up by id, the log by sku. Both are P here, so one product serves
 * for all of them.
 */
const milk: OrderProduct = { id: 'P', sku: 'P', quantity: 3, attributes: { weightable: 'false' } };
/**
 * The sku splits into 2, 007770, 12500 and 9; the five digits 12500 are grams, which gives 12.5.
 * The id stays P, so states and answers under P apply to this product too.
 */
const cheese: OrderProduct = {
  ...milk,
  sku: '2007770125009',
  attributes: { weightable: 'true', units: 'KGM' },
};

// These rows pin down which source wins. The code 2501234000005 holds 00000 grams and so falls
// back to the ordered 3, while 7501009123458 does not start with 2 and never matches. With a plain
// original the stored 9 is ignored, but relatingTo keeps the stored answer in play.
test.each<[string, OrderProduct, { stored?: number; original?: OrderProduct }, number | undefined]>(
  [
    ['the ordered quantity', milk, {}, 3],
    ['the stored answer', milk, { stored: 0 }, 0],
    ['the weight in a prepacked code', cheese, {}, 12.5],
    ['the stored weight over the code', cheese, { stored: 2 }, 2],
    ['the quantity if the code has no weight', { ...cheese, sku: '2501234000005' }, {}, 3],
    ['the quantity if the code is an ordinary one', { ...cheese, sku: '7501009123458' }, {}, 3],
    ['at least 1 once scanned', { ...milk, scanned: true }, { stored: 0 }, 1],
    ['nothing if none was ordered', { ...milk, quantity: 0, scanned: true }, {}, undefined],
    ["a replacement's own quantity", milk, { stored: 9, original: milk }, 3],
    ['1 piece in place of a weight', milk, { original: cheese }, 1],
    [
      'the stored answer of a related product',
      { ...milk, relatingTo: 'L' },
      { stored: 2, original: milk },
      2,
    ],
  ],
)('the stepper starts at %s', (_, product, { stored, original }, expected) => {
  const record = recordOf({
    productAnswers: stored === undefined ? {} : { P: { 2: 'x', 7: stored } },
  });
  const quest = questOf('PICKING_DELIVERY_SHOPPER');
  expect(getStartingQuantity({ quest, schema, product, originalProduct: original }, record)).toBe(
    expected,
  );
});

// An alternative quantity makes even milk fractional, hence its step of 0.1. The decimals follow
// the brand and not the product.
test.each<[QuestType, number, OrderProduct, number, number]>([
  ['SHOPPER', 1, milk, 1, 2],
  ['SHOPPER', 121, cheese, 0.1, 3],
  ['SHOPPER', 1, { ...milk, alternative_quantity: 4 }, 0.1, 2],
  ['PERLANU_SHOPPER', 1, cheese, 0.5, 2],
])('step and decimals on a %s task of brand %d (%#)', (type, brand, product, step, decimals) => {
  expect(getStepper(questOf(type, brand), product)).toEqual({ step, decimals });
});

// The last three values are the entered quantity, whether the product already counts as confirmed,
// and the expected step. A weighed product normally skips the scan; the last two rows are the
// quests on which it still needs one.
test.each<[string, Quest, OrderProduct, ProductState | undefined, number, boolean, string]>([
  ['a listed product', questOf('SHOPPER'), milk, 'IN_LIST', 3, false, 'scan'],
  ['no quantity', questOf('SHOPPER'), milk, 'IN_LIST', 0, false, 'needsQuantity'],
  ['a pending product', questOf('SHOPPER'), milk, 'NOT_AVAILABLE', 3, false, 'warnPending'],
  ['a product in the cart', questOf('SHOPPER'), milk, 'IN_CART', 2, false, 'confirm'],
  ['a scanned product', questOf('SHOPPER'), milk, 'IN_LIST', 3, true, 'confirm'],
  [
    'an added product',
    questOf('SHOPPER'),
    { ...milk, isNewProduct: true },
    undefined,
    1,
    true,
    'askChannel',
  ],
  ['a weighed product', questOf('SHOPPER', 121), cheese, 'IN_LIST', 1, false, 'confirm'],
  ['a weighed product of Dastiro', questOf('DASTIRO_SHOPPER'), cheese, 'IN_LIST', 1, false, 'scan'],
  [
    'a weighed product of Vadeli',
    questOf('PICKING_DELIVERY_SHOPPER', 122),
    cheese,
    'IN_LIST',
    1,
    false,
    'scan',
  ],
])('"Add to cart" with %s', (_, quest, product, state, quantity, isConfirmed, step) => {
  expect(getAddToCartStep({ quest, product }, inState(state), { quantity, isConfirmed })).toBe(
    step,
  );
});

// With 3 ordered, 2 is short only while the product has no state; from IN_LIST the same 2 goes to
// the cart. Added products and replacements have no ordered amount to fall short of, so 0.5 is
// enough for them, but 0 is pending in every case.
test.each<[number, ProductState | undefined, ProductState, Partial<OrderProduct>]>([
  [2, undefined, 'NOT_AVAILABLE', {}],
  [3, undefined, 'IN_CART', {}],
  [2, 'IN_LIST', 'IN_CART', {}],
  [0, 'IN_CART', 'NOT_AVAILABLE', {}],
  [0.5, undefined, 'IN_CART', { isNewProduct: true }],
  [0, undefined, 'NOT_AVAILABLE', { isNewProduct: true }],
  [0.5, undefined, 'IN_CART', { replacingTo: 'L' }],
])('%d of 3 confirmed from the state %s is saved as %s', (quantity, state, saved, fields) => {
  expect(getConfirmedState({ ...milk, ...fields }, quantity, inState(state))).toBe(saved);
});

describe('what a confirmation logs', () => {
  // The last entry for the sku P is 3, so the earlier 5 and the other product's 9 must both be
  // passed over.
  const log = [
    { sku: 'P', quantity: '5' },
    { sku: 'P', quantity: '3' },
    { sku: 'other', quantity: '9' },
  ] as ProductEvent[];
  const inCart = { record: inState('IN_CART'), log };

  test('a change in the cart refers to the last logged quantity', () => {
    expect(getConfirmation(milk, 3, inCart)).toBeUndefined();
    expect(getConfirmation(milk, 2, inCart)).toEqual({
      actionType: 'QUANTITY_DECREASED',
      reference: { quantity: '3' },
      toast: 'updated',
    });
    expect(getConfirmation({ ...milk, relatingTo: 'L' }, 4, inCart)).toMatchObject({
      actionType: 'QUANTITY_INCREASED',
      reference: { quantity: '3', reason: 'RELATED', sku: 'P' },
    });
    // P is in the cart here too, yet nothing is logged, because replacingTo is tested first.
    expect(getConfirmation({ ...milk, replacingTo: 'L' }, 4, inCart)).toBeUndefined();
  });

  test('only a product outside the picking list carries its channel', () => {
    // No state means not in the cart, so both calls take the ADDED path and differ only in whether
    // the sku P is listed.
    const record = inState();
    expect(getConfirmation(milk, 1, { record, listedSkus: ['P'] }, 'CALL')).toEqual({
      actionType: 'ADDED',
    });
    expect(getConfirmation(milk, 1, { record, listedSkus: ['L'] }, 'CALL')).toEqual({
      actionType: 'ADDED',
      reference: { upsellingConfirmChannel: 'CALL' },
      toast: 'added',
    });
  });
});

const suggestion = { replacingTo: 'L', state: 'SUGGESTED' };

// Each expected string is the bar flattened: "disabled" if it is set, the primary, then the
// secondary. A row with a single name therefore expects no primary button.
test.each<[ButtonContext['tabFrom'], number, Partial<OrderProduct>, boolean, string]>([
  ['IN_LIST', 3, {}, true, 'addToCart moreOptions'],
  ['IN_CART', 3, {}, true, 'update moreOptions'],
  ['NOT_AVAILABLE', 0, {}, true, 'replace moreOptions'],
  ['NOT_AVAILABLE', 2, {}, true, 'addToCart moreOptions'],
  ['NOT_AVAILABLE', 2, suggestion, true, 'addReplacementToCart removeReplacement'],
  ['NOT_AVAILABLE', 0, suggestion, true, 'removeReplacement'],
  [
    'NOT_AVAILABLE',
    2,
    { ...suggestion, replacementState: 'CUSTOMER_WAITING_FOR_RESPONSE' },
    true,
    'disabled addReplacementToCart removeReplacement',
  ],
  [
    'NOT_AVAILABLE',
    2,
    { ...suggestion, replacementState: 'CUSTOMER_REJECTED' },
    true,
    'removeReplacement',
  ],
  [undefined, 1, { replacingTo: 'L' }, true, 'saveToValidate addWithoutValidating'],
  [undefined, 1, { replacingTo: 'L' }, false, 'addReplacement cancelReplacement'],
  [undefined, 1, {}, true, 'addReplacement cancelReplacement'],
])(
  'the bar from %s with %d of %j, negotiating: %s',
  (tabFrom, quantity, fields, isActiveStockoutReplacement, expected) => {
    const bar = getBar({
      tabFrom,
      quantity,
      product: { ...milk, ...fields },
      isActiveStockoutReplacement,
    });
    expect(
      [bar.isDisabled && 'disabled', bar.primary, bar.secondary].filter(Boolean).join(' '),
    ).toBe(expected);
  },
);

test('a pending product offers the call only while nothing of it is picked', () => {
  expect(getSheetOptions('NOT_AVAILABLE', 0)).toEqual(['call', 'delete']);
  expect(getSheetOptions('NOT_AVAILABLE', 2)).toEqual(['replace', 'moveDisabled', 'delete']);
});
