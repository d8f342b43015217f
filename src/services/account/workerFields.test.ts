/*
 * Takes one form through both directions of the mapping.
 */
import { getPreviousAnswers, mapAnswers } from './workerFields';

test('maps answers to profile fields and back', () => {
  const questions = [
    {
      id: 1,
      response_type: 'DROPDOWN',
      db_field: 'accountType',
      question_options: [{ id: '4', value: 'checking' }],
    },
    { id: 2, response_type: 'IMAGE_LOADER', db_field: 'statement' },
    { id: 3, response_type: 'TEXT_INPUT', db_field: 'name' },
    { id: 4, response_type: 'TEXT_INPUT' },
    { id: 5, response_type: 'TEXT_INPUT', db_field: 'number' },
  ] as const;
  const form = questions.map((question) => ({ ...question })) as Parameters<typeof mapAnswers>[1];
  const image = { local: 'file:1', remote: 'r1', meta: {} };
  // Answer 4 has no profile field and 9 no question, so both are left out. The number 4 still
  // finds the option with the id "4".
  expect(mapAnswers({ 1: 4, 2: [image], 3: 'Ana', 4: 'left out', 9: 'unknown' }, form)).toEqual({
    accountType: 'checking',
    statement: 'r1',
    name: 'Ana',
  });
  // The account number is never prefilled.
  const stored = { number: '123', accountType: 'checking', accountHolder: { name: 'Ana' } };
  // The name is found inside `accountHolder`, and "checking" turns back into its option id.
  expect(getPreviousAnswers(stored, form)).toEqual({ 1: '4', 3: 'Ana' });
});
