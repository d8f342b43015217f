/*
 * Checks the helpers for attempt counting, the reattempt limit, form payloads and translation. The
 * attempt test chains them: a first count goes into createRetryingPayload, and the entry that
 * comes out is handed back to countAttempt.
 */
import { type FormQuestion } from '@/model/Form';
import { type ReattemptRecord } from '@/model/Submission';
import { createSubmissionRecord } from '@/store/submission/record';
import {
  countAttempt,
  createFormDataPayload,
  createRetryingPayload,
  getStringLanguage,
  validateIfQuestReattempting,
} from './deliveryHelpers';

it("counts the record's attempts, and a day for each new local date", () => {
  const record = createSubmissionRecord('q1');
  const first = countAttempt(record);
  expect(first).toMatchObject({ currentAttempt: 1, currentAttemptDay: 1 });

  // Counts again after a first attempt whose timestamp is moved by the given days. The stored day
  // is 1, so -2 gives a new day, 1 + 1 = 2, while a date in the future adds nothing.
  const lastCountedIn = (days: number) => {
    const currentAttemptDayTimespan = new Date(Date.now() + days * 86_400_000).toISOString();
    const [last] = createRetryingPayload({ userId: '7', answers: {}, reason: '' }, first, []);
    const reattemptsReason = [{ ...last, currentAttemptDayTimespan } as ReattemptRecord];
    return countAttempt({ ...record, numberReattempts: 1, reattemptsReason });
  };
  expect(lastCountedIn(-2)).toMatchObject({ currentAttempt: 2, currentAttemptDay: 2 });
  // The phone's clock was set back.
  expect(lastCountedIn(2)).toMatchObject({ currentAttempt: 2, currentAttemptDay: 1 });
});

// The limit is inclusive, and a missing limit never counts as reattempting.
it.each([
  [0, 3, false],
  [3, 3, true],
  [4, 3, false],
  [1, undefined, false],
])('%s reattempts of %s is reattempting: %s', (made, allowed, expected) => {
  expect(validateIfQuestReattempting(made, allowed)).toBe(expected);
});

it('sends the answered questions, with photos as file ids', () => {
  const questions = (
    ['TEXT_INPUT', 'NUMBER', 'IMAGE_LOADER', 'CHECKBOX', 'TEXT_AREA'] as const
  ).map((type, id): FormQuestion => ({ id, response_type: type, title: `Q${id}` }));
  // The keys are the question ids. The 0 for Q1 is falsy and Q4 has no answer, so both drop out.
  const answers = { 0: 'Nadie', 1: 0, 2: [{ local: 'a.jpg', remote: 'f1', meta: {} }], 3: ['7'] };
  expect(createFormDataPayload(questions, answers)).toEqual([
    { title: 'Q0', type: 'TEXT_INPUT', value: 'Nadie' },
    { title: 'Q2', type: 'IMAGE_LOADER', value: ['f1'] },
    { title: 'Q3', type: 'CHECKBOX', value: ['7'] },
  ]);
});

// "constructor" is a property that plain objects inherit, so a careless lookup would return a
// function for it.
it('translates a backend code, and leaves anything else as it came', () => {
  expect(['card', 'No such key', 'constructor'].map(getStringLanguage)).toEqual([
    'Tarjeta',
    'No such key',
    'constructor',
  ]);
});
