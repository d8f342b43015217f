/*
 * Runs the checkout rules over tables of quests and refusals: which final order form goes out,
 * whether the confirmation sheet is used, which footer questions and steps appear, and how barcode
 * lines are totalled. Quests come from one small factory and are spread over the shared mixed
 * order, so a row shows just the settings that matter to it. Refusals are plain error objects, so
 * no request is made. The refusal table checks two functions per row, because what the worker is
 * offered and whether the order was certainly not charged are decided separately.
 */
import { type FormQuestion } from '@/model/Form';
import { type Quest, type QuestType } from '@/model/Quest';
import { type SettingsLevel } from '@/model/TaskSettings';
import { type ApiError, type ErrorBody } from '@/services/api/result';
import { getCashierQuestions, getPickingSteps } from '../shared/checkoutRules';
import { mixedOrder } from '../shared/testOrder';
import { getBarCodeParams } from './barcodeRules';
import {
  getCashierOrder,
  getRefusalOutcome,
  getReviewStepOrder,
  isFinalOrderRefused,
  usesFinalOrderSheet,
} from './cashierRules';

/**
 * An empty `brand` leaves every setting absent, so a row depends on the quest type and the
 * settings it names itself.
 */
const questOf = (type: QuestType, brand: SettingsLevel = {}, deliveryType = ''): Quest => ({
  id: 'Q',
  type,
  status: 'IN_PROGRESS',
  meta: { brand },
  pickingAndDelivery: { deliveryType },
});
const pin = { pinAtCashierSettings: { pinAtCashier: true } };

// The field tells the forms apart: the status form has `removed`, the old form has `cashier`.
// Setting `vtex` is not enough for the status form, as the `PERLANU_SHOPPER` row shows, and
// `anyCashier` turns the sheet off even for a type that otherwise uses it.
test.each<[QuestType, SettingsLevel, string, boolean]>([
  ['PICKING_DELIVERY_SHOPPER', {}, 'removed', true],
  ['PICKING_DELIVERY_SHOPPER', { anyCashier: true }, 'removed', false],
  ['PERLANU_SHOPPER', { vtex: true }, 'cashier', true],
  ['DASTIRO_SHOPPER', { vtex: true }, 'removed', false],
  ['DASTIRO_SHOPPER', {}, 'cashier', false],
  ['PICKING_SHOPPER', pin, 'cashier', true],
])('%s with %j: the body has "%s", the sheet is used: %s', (type, brand, field, usesSheet) => {
  const quest = questOf(type, brand);
  // The cashier number is empty, so `cashier` is null in the old form. The check still passes,
  // since it asks for the key and not for a value.
  expect(getCashierOrder({ ...mixedOrder, quest }, mixedOrder.record, '')).toHaveProperty(field);
  expect(usesFinalOrderSheet(quest)).toBe(usesSheet);
});

// `toEqual` compares arrays in order, so these rows also fix the order in which the builders write
// their keys.
test.each([
  [true, ['skus', 'removed', 'quest_id']],
  [false, ['skus', 'quest_id']],
])('with vtex %s the review step sends %j', (vtex, fields) => {
  const quest = questOf('DASTIRO_SHOPPER', { vtex });
  expect(Object.keys(getReviewStepOrder({ ...mixedOrder, quest }, undefined))).toEqual(fields);
});

// Each id is the question's position in `types`. The last hidden input, 4, is added for DHL, while
// the signature pad, 2, and the second number, 3, are left out for both orders.
test.each([
  ['STANDARD', [0, 1]],
  ['DHL', [0, 1, 4]],
])('the cashier asks a %s order the footer questions %j', (deliveryType, ids) => {
  const types = ['HIDDEN_INPUT', 'NUMBER', 'SIGNATURE_PAD', 'NUMBER', 'HIDDEN_INPUT'] as const;
  const footer_questions = types.map((response_type, id): FormQuestion => ({ id, response_type }));
  const asked = getCashierQuestions({ footer_questions }, questOf('SHOPPER', {}, deliveryType));
  expect(asked.map(({ id }) => id)).toEqual(ids);
});

// A tick marks a finished step and a star a focused one. Two steps can have the focus at once, as
// in the last row, and the review drops the PIN and register steps altogether.
test.each([
  ['summary', 'picking✓* validate select_cashier review cashier'],
  ['review', 'picking✓ review* cashier'],
  ['cashier', 'picking✓ validate* select_cashier* review✓ cashier'],
] as const)('the step bar of the %s', (at, expected) => {
  const steps = getPickingSteps(questOf('DASTIRO_SHOPPER', { ...pin, anyCashier: true }), at);
  const shown = steps.map(
    ({ title, done, focus }) => title + (done ? '✓' : '') + (focus ? '*' : ''),
  );
  expect(shown.join(' ')).toBe(expected);
});

/**
 * Must equal the text in `isAlreadyInvoiced` exactly, because the whole message is compared.
 */
const FINAL = 'Order already in FINAL status';

// The order of the checks shows in the rows that carry two signals. With the final message and
// `TASK_CANCELLED`, the VTEX notice is found first, so the result is `cancelled` and not `pass`.
// Without VTEX the same kind of status word is ignored: 500 with `TASK_AUDITED` stays a retry.
test.each<[boolean, number, ErrorBody | undefined, object, boolean]>([
  [false, 0, undefined, { kind: 'retry', code: 0 }, false],
  [false, 408, undefined, { kind: 'retry', code: 408 }, false],
  [true, 429, undefined, { kind: 'unknownStatus' }, false],
  [false, 500, { status: 'TASK_AUDITED' }, { kind: 'retry', code: 500 }, false],
  [false, 409, { message: FINAL }, { kind: 'pass' }, false],
  [true, 409, { message: FINAL }, { kind: 'pass' }, false],
  [true, 409, { message: FINAL, status: 'TASK_CANCELLED' }, { notice: 'cancelled' }, true],
  [true, 409, { status: 'TASK_AUDITED' }, { notice: 'audited' }, true],
  [true, 409, { status: 'CHECK_PROMOTIONS' }, { notice: 'waiting' }, false],
  [true, 409, { status: 'PICKING_STARTED' }, { notice: 'backToPicking' }, true],
  [true, 409, { status: 'TASK_INVOICED' }, { kind: 'pass' }, false],
  [true, 504, { status: 'AT_CASHIER' }, { kind: 'retry', code: 504 }, false],
  [
    true,
    409,
    { status: 'NEW_WORD', message: 'Why' },
    { kind: 'unknownStatus', message: 'Why' },
    true,
  ],
  [true, 0, undefined, { kind: 'unknownStatus', message: null }, false],
])(
  'vtex %s, refused with %i %j: %j, can change: %s',
  (isVtex, statusCode, response, outcome, canChange) => {
    // An undefined `response` stands for a refusal without a body, for which `readRefusal` gives
    // null for both status and message.
    const error: ApiError = {
      statusCode,
      statusText: `Response: refused (${statusCode})`,
      raw: { message: 'refused', type: 'response', response },
    };
    // A partial match: a row that names just `notice` leaves `kind` unchecked.
    expect(getRefusalOutcome(error, isVtex)).toMatchObject(outcome);
    expect(isFinalOrderRefused(error, isVtex)).toBe(canChange);
  },
);

describe('barcode lines', () => {
  // The index n is the entry's `upc` and also the product's `id` and `sku`, so the first entry is
  // weightable and the second is not. The attribute is the text 'true' or 'false', not a boolean.
  const of = (...entries: [quantity: number, unitPrice: number][]) =>
    getBarCodeParams(
      {
        order: {
          entries: entries.map(([quantity, unitPrice], n) => ({
            upc: `${n}`,
            quantity,
            unitPrice,
          })),
        },
      },
      ['true', 'false'].map((weightable, n) => ({
        id: `${n}`,
        sku: `${n}`,
        attributes: { weightable },
      })),
    );

  // Quantities arrive in thousandths: 1500 becomes 1.5, and 1.5 × 1000 gives the subtotal 1500.
  // Both subtotals add up to 3500, padded with zeros to eight digits.
  test('describe each entry', () => {
    const line = { department: '000', price: 1000 };
    expect(of([1500, 1000], [2000, 1000])).toEqual({
      products: [
        { ...line, upc: '0', weightable: 1, quantity: 1.5, subtotal: 1500 },
        { ...line, upc: '1', weightable: 0, quantity: 2, subtotal: 2000 },
      ],
      total: '00003500',
    });
  });

  // In floating point 0.29 × 100 and 100 × 1.15 fall just below 29 and 115, so plain truncation
  // would lose a unit. A real fraction is dropped, 1.999 giving 1, and a total of nine digits is
  // kept whole.
  test.each([
    [290, 100, '00000029'],
    [100_000, 1.15, '00000115'],
    [1999, 1, '00000001'],
    [2000, 99_999_999, '199999998'],
  ])('%i thousandths at %d total %s', (quantity, price, total) => {
    expect(of([quantity, price]).total).toBe(total);
  });

  test('are empty without an order', () => {
    expect(getBarCodeParams(null, [])).toEqual({ products: [], total: '00000000' });
  });
});
