import { formatAmountInput, parseAmountInput } from './amount';

test.each([
  [undefined, 2, ''],
  [0, 2, ''],
  [0.5, 2, '0.50'],
  [1234.5, 2, '1,234.50'],
  [1234567, 3, '1,234,567.000'],
])('%s with %s decimals is shown as "%s"', (value, decimals, shown) => {
  expect(formatAmountInput(value, decimals)).toBe(shown);
});

/** The field's value after each key press; "<" is backspace. */
function type(keys: string, decimals: number, start?: number) {
  let value = start;
  return [...keys].map((key) => {
    const shown = formatAmountInput(value, decimals);
    value = parseAmountInput(key === '<' ? shown.slice(0, -1) : shown + key, shown, decimals);
    return value;
  });
}

test.each([
  ['123', 2, undefined, [0.01, 0.12, 1.23]],
  ['3', 2, 0.5, [5.03]],
  ['125', 3, undefined, [0.001, 0.012, 0.125]],
  ['<<<', 2, 1.23, [0.12, 0.01, undefined]],
  ['0', 2, undefined, [0]],
  ['-.,x', 2, 12, [12, 12, 12, 12]],
])('"%s" typed with %s decimals after %s gives %j', (keys, decimals, start, values) => {
  expect(type(keys, decimals, start)).toEqual(values);
});
