/*
 * Checks the pure rules behind the fields, without rendering: amounts to cents, choices to answers
 * and back, and numbers typed with the separators of different countries.
 */
import { toCents } from './cents';
import { answerForOption, resolveOtherOption, toggleOption } from './choiceRules';
import { parseNumberAnswer } from './parseNumberInput';

// Text without a number gives null, not 0. Decimals past the second are rounded away, so "3.14159"
// becomes 314.
test.each([
  [2.5, 250],
  [7, 700],
  [5.03, 503],
  [undefined, null],
  ['12', 1200],
  ['12,5', 1250],
  ['3.14159', 314],
  ['-3', 300],
  ['1e2', 10000],
  ['', null],
  ['abc', null],
])('an amount of %s is stored as %s cents', (amount, cents) => {
  expect(toCents(amount)).toBe(cents);
});

// "45.0000" has no group of exactly three digits, so its point is decimal even in CL. "1.000,50"
// is grouped even in MX, because a second separator follows the first.
test.each([
  ['45.000', 'CL', 45_000],
  ['1.250.000,50', 'CO', 1_250_000.5],
  ['45.5', 'BR', 45.5],
  ['0.500', 'CR', 0.5],
  ['45,000', 'MX', 45_000],
  ['45,000.50', 'PE', 45_000.5],
  ['45.000', 'MX', 45],
  ['45.0000', 'CL', 45],
  ['1.000,50', 'MX', 1000.5],
  ['45 000', 'CR', 45_000],
])('%s typed in %s is an amount of %s', (typed, country, amount) => {
  // The fractions in the table are all halves, which keeps `amount * 100` exact.
  expect(toCents(typed, country)).toBe(amount * 100);
});

/**
 * The ids are "0", "1" and "2", and the last option stands for "other".
 */
const options = ['A', 'B', 'Other'].map((value, id) => ({ id: String(id), value }));

// The ids come back in option order, whatever the order in the old answer: "2", "0" and a press on
// "1" give "0", "1", "2".
test.each([
  [undefined, '0', ['0']],
  [['2'], '0', ['0', '2']],
  [['2', '0'], '1', ['0', '1', '2']],
  [['0', '1'], '1', ['0']],
  [['0'], '0', null],
])('%j with a press on %s becomes %j', (answer, id, next) => {
  expect(toggleOption(options, answer, id)).toEqual(next);
});

// An empty string opens the free text, since "other" was just chosen, while undefined means no
// choice yet. With the text hidden, an empty string selects nothing.
test.each([
  // answer, hidden free text, shown choice, free text open
  [undefined, false, '', false],
  ['A', false, 'A', false],
  ['', false, 'Other', true],
  ['x', false, 'Other', true],
  ['Other', false, 'Other', true],
  ['Other', true, 'Other', false],
  ['x', true, 'Other', false],
  ['', true, '', false],
])('the answer %j, hiding the text: %s', (answer, hideOther, shown, isTyped) => {
  expect(resolveOtherOption(options, answer, hideOther)).toEqual({ shown, isTyped });
});

// There is no last option to show, yet the text must stay open for the question to be answerable.
test('a choice without options is a free text', () => {
  expect(resolveOtherOption([], 'x', false)).toEqual({ shown: '', isTyped: true });
});

// "Other" is stored under its own name only when the free text is hidden.
test.each([
  ['A', false, 'A'],
  ['Other', false, ''],
  ['Other', true, 'Other'],
  ['', false, ''],
])('choosing %j, hiding the text: %s, answers %j', (value, hideOther, answer) => {
  expect(answerForOption(options, value, hideOther)).toBe(answer);
});

// A lone point is decimal here in every country, so "1.250" is 1.25 even in CL. A leading zero
// rules out thousands, as in "0,250". A blank joins digits only before exactly three of them, so
// "45 00" stops at 45.
test.each([
  ['1,250', 'MX', 1250],
  ['1,250,000.5', 'PE', 1_250_000.5],
  ['0,250', 'MX', 0.25],
  ['1,25', 'MX', 1.25],
  ['1.250', 'MX', 1.25],
  ['1,250', 'BR', 1.25],
  ['1.250', 'CL', 1.25],
  ['1.000,50', 'CO', 1000.5],
  ['1.250.000,5', 'BR', 1_250_000.5],
  ['1,000.50', 'BR', 1000.5],
  ['1.250.000', 'CO', 1_250_000],
  ['1,250,000', 'CL', 1_250_000],
  ['1.250.000', 'MX', 1_250_000],
  ['-1 250 000,5', 'CR', -1_250_000.5],
  ['45\u00a0000', 'CR', 45_000],
  ['45\u202f000.25', 'MX', 45_000.25],
  ['45 00', 'CR', 45],
  ['45 0000', 'CR', 45],
  ['1,5 250', 'CR', 1.5],
])('%s typed in %s is the number %s', (typed, country, number) => {
  expect(parseNumberAnswer(typed, country)).toBe(number);
});
