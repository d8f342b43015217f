/*
 * Checks the account rules as plain functions, without rendering a screen. Numbers go through the
 * rule of their country or key type in the order the form uses: format, check, then convert for
 * sending. The PIX tests feed each resulting field into the next call, as the form does with
 * successive changes. The last tests cover the prefilled answers and the request body.
 */
import { strings } from '@/locales';
import { type FormQuestion } from '@/model/Form';
import {
  followPixKind,
  type NumberField,
  numberRule,
  prefilledForm,
  saveRequest,
  shownNumber,
} from './accountRules';

/**
 * Repeats a 2, so that no generated number starts with the refused prefix 137.
 */
const digits = (count: number) => '2'.repeat(count);

// Tests both sides of each limit: Colombia refuses 7 and 17 digits and accepts 8 and 16.
test.each([
  ['MX', 18, 18],
  ['CR', 20, 20],
  ['PE', 20, 20],
  ['CO', 8, 16],
  ['CL', 7, 45],
])('an account number in %s has %i to %i digits', (country, min, max) => {
  const rule = numberRule(country);
  expect(rule.errorOf(digits(min - 1))).toBe(strings.clabeMustBe18);
  expect(rule.errorOf(digits(min))).toBeUndefined();
  expect(rule.errorOf(digits(max))).toBeUndefined();
  expect(rule.errorOf(digits(max + 1))).toBe(strings.clabeMustBe18);
  expect(rule.format('12 a-3')).toBe('123');
});

// The length is checked before the prefix, so both numbers need a valid one: 3 + 15 = 18 digits
// for Mexico and 3 + 7 = 10 for Colombia.
test('only Mexico refuses numbers that start with 137', () => {
  expect(numberRule('MX').errorOf(`137${digits(15)}`)).toBe(strings.bancopelClabeError);
  expect(numberRule('CO').errorOf(`137${digits(7)}`)).toBeUndefined();
});

// In 55987654321 the 55 is an area code, so it must survive next to the country code that is added
// on sending. A CNPJ pasted into a CPF key stays too long, as 123.456.780-00195, and is refused
// instead of being cut to a CPF. The CPF 12345678901 has the right length but fails the validator.
test.each([
  // kind, typed, shown, sent, refused
  ['Telefone', '11987654321', '(11) 98765-4321', '+5511987654321', '1198765432'],
  ['Telefone', '+55 11 98765-4321', '(11) 98765-4321', '+5511987654321', '011 3456-7890'],
  ['Telefone', '55987654321', '(55) 98765-4321', '+5555987654321', '55'],
  ['CPF', '12345678909', '123.456.789-09', '12345678909', '1234567890'],
  ['CPF', ' 123.456.789-09', '123.456.789-09', '12345678909', '12.345.678/0001-95'],
  ['CPF', '12345678909', '123.456.789-09', '12345678909', '12345678901'],
  ['CNPJ', '12345678000195', '12.345.678/0001-95', '12345678000195', '123456789'],
  ['CNPJ', '12.abc.345/01de-35', '12.ABC.345/01DE-35', '12ABC34501DE35', '12ABC34501DE3X'],
  ['CNPJ', 'CNPJ 12.345.678/0001-95', '12.345.678/0001-95', '12345678000195', '12ABC34501DE3'],
  ['Email', 'Bia@Example.com', 'Bia@Example.com', 'Bia@Example.com', 'bia@example'],
  ['Chave Aleatória', 'a1-b2-c3-d', 'a1-b2-c3-d', 'a1-b2-c3-d', 'a1-b2-c3-'],
])(
  'a %s key typed as %j is sent, and opens again as it was',
  (kind, typed, shown, sent, refused) => {
    const rule = numberRule('BR', kind);
    expect(rule.format(typed)).toBe(shown);
    expect(rule.errorOf(shown)).toBeUndefined();
    // `errorOf` expects formatted text, as masked keys are measured with their separators.
    expect(rule.errorOf(rule.format(refused))).toBeTruthy();
    expect(rule.toSent(shown)).toBe(sent);
    expect(shownNumber(sent, 'BR', kind)).toBe(shown);
  },
);

/**
 * Complete by its 14 characters, which is all that the copying looks at; whether the CPF is valid
 * is checked on saving.
 */
const cpf = '123.456.789-01';

test.each([
  ['the first kind keeps the key', { text: 'key' }, 'Email', 'key'],
  ['another kind empties it', { text: 'key', pixKind: 'Email' }, 'Telefone', ''],
  ['a switch to CPF copies the document', { text: 'key', pixKind: 'Email' }, 'CPF', cpf],
  ['a saved CPF key is kept', { text: 'saved' }, 'CPF', 'saved'],
  ['the CPF is copied only once', { text: 'own', pixKind: 'CPF', isCpfCopied: true }, 'CPF', 'own'],
])('%s', (_name, field, accountType, text) => {
  // The document is complete in each case, so that only the key type and the field's history
  // decide whether it is copied.
  const answers = { accountType, documentId: cpf };
  // The form reports its answers again after every change.
  expect(followPixKind(followPixKind(field, answers), answers).text).toBe(text);
});

test('a copied CPF follows its corrections until the worker types another key', () => {
  const after = (field: NumberField, documentId: string, accountType = 'CPF') =>
    followPixKind(field, { accountType, documentId });
  const copied = after({ text: '', pixKind: 'CPF' }, cpf);
  // The shortened document has 13 characters and leaves the key alone; the next complete one
  // replaces it.
  const corrected = after(after(copied, '123.456.789-0'), '123.456.789-09');
  expect([copied.text, corrected.text]).toEqual([cpf, '123.456.789-09']);
  expect(after({ ...corrected, text: 'own', followsCpf: false }, cpf).text).toBe('own');
  // Another kind in between starts with an empty key.
  expect(after(after(after(copied, cpf, 'Email'), cpf), '123.456.789-09').text).toBe('');
});

test("Chile's document is the RUT, or the saved one, and cannot be edited", () => {
  const questions: FormQuestion[] = [
    { id: 3, response_type: 'TEXT_INPUT', db_field: 'documentId' },
  ];
  const locked = [{ ...questions[0], editable: false }];
  expect(prefilledForm(questions, undefined, '1-9')).toEqual({
    questions: locked,
    answers: { 3: '1-9' },
  });
  // The saved document wins over the RUT, because the previous answers are spread after it.
  expect(prefilledForm(questions, { number: '1', documentId: '2-7' }, '1-9')).toEqual({
    questions: locked,
    answers: { 3: '2-7' },
  });
});

test('the save request leaves out what was not answered', () => {
  // `JSON.stringify` drops undefined fields, which leaves an empty `accountHolder`. The string
  // comparison also fixes the order of the keys.
  expect(saveRequest('123', { address: 'Colima' }, 'MX')).toEqual({
    account: '{"number":"123","accountHolder":{},"address":"Colima"}',
    type: 'CLABE',
  });
});
