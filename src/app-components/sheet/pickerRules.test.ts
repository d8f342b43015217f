import { formatAmount, shownLabel, valueAt } from './pickerRules';

test.each([
  ['1234', '1,234.00'],
  ['12.5', '12.50'],
  ['0.05', '0.05'],
  ['1234567.891', '1,234,567.891'],
  ['0', '0.00'],
  ['', undefined],
])('formats the amount %j as %j', (text, amount) => {
  expect(formatAmount(text)).toBe(amount);
});

const plans = [
  { id: 1, amount: 150_000, company: { name: 'Uno' } },
  { id: 2, amount: 0, company: { name: 'Dos' } },
];
const paths = { selectedValue: 'id', selectedLabel: 'company.name', currencySymbol: 'S/' };

test.each([
  [1, 'S/ 1,500.00'],
  [2, 'Dos'],
  ['1', undefined],
  [undefined, undefined],
])('a picker with the value %j shows %j', (value, label) => {
  expect(shownLabel(plans, value, paths)).toBe(label);
});

test('a path reads own properties only', () => {
  expect(valueAt(plans[0], 'company.constructor.name')).toBeUndefined();
});
