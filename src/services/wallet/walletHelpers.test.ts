/*
 * Checks the wallet helpers with tables of inputs and expected outputs: amounts, phone numbers,
 * transaction rows and alert texts. Phone numbers are tested in two ways, once cut to length for
 * display and once as a paste that is masked and then checked for completeness. Expected titles
 * and colours come from the same string and theme tables that the helpers read, so a new wording
 * or shade there does not break a test.
 */
import { strings } from '@/locales';
import { type ApiError } from '@/services/api/result';
import { color } from '@/theme/color';
import {
  createModalAlert,
  formatAmount,
  formatPhoneNumber,
  isPhoneNumberComplete,
  maskPhoneNumber,
  priceWithCurrency,
  roundAmount,
  selectTransactionDescription,
  selectTransactionTitle,
  selectTransactionType,
} from './walletHelpers';

// The row with `roundAmount` passes on the result of a subtraction, whose floating-point noise
// would otherwise show up as extra decimals.
test.each([
  ['1500', false, '1,500.00'],
  ['1,234.5', false, '1,234.50'],
  ['-250', false, '-250.00'],
  ['12.345', false, '12.345'],
  ['350.000', false, '350.00'],
  ['abc', false, '0.00'],
  ['-0', false, '-0.00'],
  ['', false, undefined],
  [String(roundAmount(1500.1 - 1000)), false, '500.10'],
  ['5', true, '0.05'],
  ['$ 0.125', true, '1.25'],
  ['$ 0.0', true, '0.00'],
  ['100000000000000000000000', true, '1,000,000,000,000,000,000,000.00'],
])('formatAmount(%j, cents: %s) is %j', (text, isCents, expected) => {
  expect(formatAmount(text, isCents)).toBe(expected);
});

test.each([
  ['0.00', true, '+S/ 0.00'],
  ['-50.00', true, '-S/ 50.00'],
  ['1,234.50', false, 'S/ 1,234.50'],
])('priceWithCurrency(%j, plus: %s) is %j', (amount, withPlus, expected) => {
  expect(priceWithCurrency(amount, 'S/', withPlus)).toBe(expected);
});

// An incomplete number gets as much of the mask as its digits reach, and one that is too long
// loses its surplus.
test.each([
  ['BR', '119', '(11) 9'],
  ['BR', '551234567890', '(55) 12345-6789'],
  ['CO', '55123', '551 23'],
  ['CO', '30012345678', '300 123 4567'],
  ['MX', '1198765', '(11) 9876-5'],
  ['MX', '(55) 1234-5678', '(55) 1234-5678'],
  ['PE', '900 abc', '900 abc'],
])('in %s the phone number %j shows as %j', (country, text, expected) => {
  expect(formatPhoneNumber(text, country)).toBe(expected);
});

// Undefined means only that the number does not count as complete; `maskPhoneNumber` still returns
// a text for it.
test.each([
  ['MX', '+52 55 1234 5678', '(55) 1234-5678'],
  ['MX', '55\u00a01234\u20115678 (casa)', '(55) 1234-5678'],
  ['CO', '(+57) 300-123-4567', '300 123 4567'],
  ['BR', '+55 11 98765-4321', '(11) 98765-4321'],
  ['BR', '(55) 98765-4321', '(55) 98765-4321'],
  ['BR', '+55 12 98765-4321', '(12) 98765-4321'],
  ['MX', '+52 1 55 1234 5678', '(55) 1234-5678'],
  ['MX', '521 55 1234 5678', '(55) 1234-5678'],
  ['MX', '1 55 1234 5678', undefined],
  // The same number without its last digit, and with one too many.
  ['MX', '+52 1 55 1234 567', undefined],
  ['MX', '+52 1 55 1234 56789', undefined],
  ['MX', '0052 55 1234 5678', undefined],
  ['MX', '044 55 1234 5678', undefined],
  ['MX', '01 55 1234 5678', undefined],
  ['BR', '011 3456-7890', undefined],
  ['BR', '+55 11 3456-7890', undefined],
  ['CO', '3001234567, 3017654321', undefined],
  // Eleven digits, as a Brazilian number has.
  ['BR', '+51 987 654 321', undefined],
  ['BR', '+55 98765-4321', undefined],
])('in %s a pasted %j is the number %j', (country, pasted, expected) => {
  const shown = maskPhoneNumber(pasted, country) ?? '';
  expect(isPhoneNumberComplete(shown, country) ? shown : undefined).toBe(expected);
});

// `constructor` is inherited by plain objects, so its row fails if a lookup accepts more than the
// table's own keys.
test.each([
  ['BILLQ7', '-120.00', 'BILLQ7', 'credit-card-minus-outline', color.negative.x700],
  ['BILLQ7', undefined, 'BILLQ7', 'redo-variant', color.positive.x700],
  ['REFUND', '10.00', 'OTHER', 'redo-variant', color.positive.x700],
  ['constructor', '10.00', 'OTHER', undefined, color.neutral.x600],
] as const)('a %s movement of %s is titled %s', (reason, amount, title, logo, tint) => {
  expect(selectTransactionTitle(reason)).toBe(strings[title]);
  expect(selectTransactionType(reason, amount)).toEqual({ logo, color: tint });
});

// The spaces around ' Tienda -- ' go first, then a single dash, which is why one dash is left.
test('withdrawals have a fixed description, other movements their details', () => {
  expect(selectTransactionDescription('REDEMPTION', 'x')).toBe(strings.REDEMPTION_DESCRIPTION);
  expect(selectTransactionDescription('REWARD', ' Tienda -- ')).toBe('Tienda -');
});

// The error holds just the field that the helper reads, hence the cast.
test('an alert shows the text of a known error code', () => {
  const bodyFor = (errorCode: string) =>
    createModalAlert({ raw: { response: { errorCode } } } as ApiError, 'default').body;
  expect(bodyFor('invalidAmount')).toBe(strings.invalidAmount);
  expect(bodyFor('unheardOf')).toBe('default');
});
