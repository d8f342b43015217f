/*
 * Pins the switch to separators and decimals at 1,000, on both sides of zero, and the fixed
 * trainee amount.
 */
import { balanceAmount } from './balanceAmount';

test.each([
  [1, 0, '0'],
  [1, 999, '999'],
  [1, -123.45, '-123.45'],
  [1, 1000, '1,000.00'],
  [1, 1234567.5, '1,234,567.50'],
  [1, -1234.56, '-1,234.56'],
  [163, 98765, '200'],
])('user type %i with a balance of %d shows %s', (userTypeId, balance, shown) =>
  expect(balanceAmount(userTypeId, balance)).toBe(shown),
);
