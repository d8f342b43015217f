import { balanceAmount } from './balanceAmount';

test.each([
  [1, 0, '0'],
  [1, 123456, '123,456'],
  [1, 1234567, '1,234,...'],
  [1, 1234.56, '1,234....'],
  [163, 98765, '200'],
])('user type %i with a balance of %d shows %s', (userTypeId, balance, shown) =>
  expect(balanceAmount(userTypeId, balance)).toBe(shown),
);
