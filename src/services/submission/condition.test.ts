import { type Answers } from '@/model/Form';
import { evaluate } from './condition';

const answers: Answers = {
  1: 5,
  2: 'yes',
  3: "O'Brien",
  4: 0,
  5: '',
  6: ['a', 'b'],
  7: true,
  8: '2.50',
  9: 'is {2}',
  10: '" || "1',
  11: '1 || 1',
  13: -5,
  14: { payload: 'car' },
  15: 'constructor',
};

test.each<[string, boolean]>([
  ['{1} == 5', true],
  ['{1} > 5 || {1} < 6 && {7}', true],
  ['({1} + 1) * 2 == 12', true],
  ['2 - 1 - 1 == {4}', false],
  ['"{2}" == "yes"', true],
  ['{2} == "yes"', false],
  ["'{2}' != 'no'", true],
  ['"{2}" === "yes" && !({1} === "5")', true],
  ['{1} == "5"', true],
  ['"{2}" == 0', false],
  ['"{2}" >= "y"', true],
  ['{8} == 2.5', true],
  ['"{6}" == "a,b"', true],
  ['{7} == 1', true],
  ['{7} == null', false],
  ['10-{13} == 15', true],
  ['"{2}{2}" == "yesyes"', true],
  // A missing or empty answer makes the condition false.
  ['{4} == 0', false],
  ['{5} == ""', false],
  ['{99} == null', false],
  ["'{14}' != 'moto'", false],
  ['true', false],
  // Typed answers are data, never syntax.
  [`'{3}' == "O'Brien"`, true],
  ['"{9}" == "is {2}"', false],
  [String.raw`"{9}" == "is \{2}"`, true],
  ['"{10}" == "x"', false],
  ['{11} == 2', false],
  ['{15} != 1', false],
  // Unsupported syntax.
  ['{1} ==', false],
  ['({1} == 5', false],
  ['{1} == 5)', false],
  ['"{2} == "yes"', false],
  ['{1} = 5', false],
  ['alert({1})', false],
  ['{1}; 1', false],
])('%s', (condition, shown) => {
  expect(evaluate(condition, answers)).toBe(shown);
});

test('a form without answers shows no conditional question', () => {
  expect(evaluate('{1} == 5', undefined)).toBe(false);
});

test('a condition nested too deeply to parse hides its question', () => {
  expect(evaluate(`${'('.repeat(100_000)}{1}`, answers)).toBe(false);
});
