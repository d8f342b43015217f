/*
 * Checks the withdrawal rules with worked figures: the minimum per country, the fee with its
 * effect on the balance check, and the amount text.
 */
import {
  amountErrorOf,
  feeFor,
  getMinimumAmountCountry,
  termsOf,
  wholeAmountText,
} from './withdrawalRules';

/**
 * Three withdrawals are free, so the percentage applies once `used` reaches 3.
 */
const terms = (used: number, percent: number) =>
  termsOf({ maxFreeWithdrawal: 3, usedFreeWithdrawal: used, fee: { amount: percent } });

test.each([
  ['MX', 50],
  ['CO', 30_000],
  ['CR', 5000],
  ['PE', 30],
  ['CL', 40_000],
  ['BR', 100],
  ['AR', 50],
])('the smallest withdrawal in %s is %i', (country, smallest) => {
  const limits = { minimum: getMinimumAmountCountry(country), balance: 1e6, terms: null };
  expect(amountErrorOf(smallest, limits)).toBeNull();
  expect(amountErrorOf(smallest - 1, limits)).toBe('belowMinimum');
});

// At 2 percent, 98 costs 1.96 and fits into 100, but 99 needs 100.98. A total equal to the balance
// passes: 51 + 1.28 = 52.28. The last balance must be rounded to 500 before comparing.
test.each([
  // amount, terms, balance, fee, error
  [100, terms(1, 2), 100, 0, null],
  [98, terms(3, 2), 100, 1.96, null],
  [99, terms(3, 2), 100, 1.98, 'aboveBalanceWithFee'],
  [101, terms(3, 2), 100, 2.02, 'aboveBalance'],
  [51, terms(4, 2.5), 52.28, 1.28, null],
  [100, null, 100, null, null],
  [500, terms(0, 2), 499.99999999999994, 0, null],
])('withdrawing %d under %j from %d costs %s', (amount, known, balance, fee, error) => {
  expect(feeFor(amount, known)).toBe(fee);
  expect(amountErrorOf(amount, { minimum: 50, balance, terms: known })).toBe(error);
});

test.each([
  ['$ 1,5000', '$ 15,000'],
  ['0', '$ '],
  ['$', '$ '],
])('typing %j shows %j', (typed, shown) => {
  expect(wholeAmountText(typed, '$')).toBe(shown);
});
