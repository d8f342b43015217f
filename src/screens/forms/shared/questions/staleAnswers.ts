/*
 * Turns answers that no longer fit their question into null. `withoutStaleAnswers` looks up each
 * question's answer by id and hands it to `currentAnswer`, which rejects a wrong shape through
 * `isPossible` and then removes checkbox ticks without an option. Answers to questions outside the
 * list pass through, and the given object is not modified.
 */
import { ratings } from '@/app-components/form/ratings';
import { isRecord } from '@/lib/isRecord';
import { type Answer, type Answers, type FormQuestion } from '@/model/Form';

/**
 * An empty list passes, so a photo question can keep []; a signature also needs exactly one
 * picture.
 */
const arePictures = (answer: unknown): answer is unknown[] =>
  Array.isArray(answer) && answer.every((each) => typeof each?.remote === 'string');

const isText = (answer: Answer, format?: RegExp) =>
  typeof answer === 'string' && (!format || format.test(answer));

/** Whether the question's field could have given this answer. */
function isPossible(question: FormQuestion, answer: Answer): boolean {
  const options = question.question_options ?? [];
  switch (question.response_type) {
    case 'NUMBER':
    case 'CURRENCY':
    case 'PICKING_INPUT':
      return typeof answer === 'number';
    case 'DROPDOWN':
      return options.some(({ id }) => id === answer);
    case 'DROPDOWN_TEXT':
      return question.hideOther ? options.some(({ value }) => value === answer) : isText(answer);
    case 'CHECKBOX':
      return Array.isArray(answer);
    case 'TEXT_INPUT':
    case 'TEXT_AREA':
      return isText(answer);
    case 'CALENDAR':
      // Only the start is checked, so a date followed by a time passes as well.
      return isText(answer, /^\d{4}-\d\d-\d\d/);
    case 'TIME':
      return isText(answer, /^\d\d?:\d\d/);
    case 'RATING_SCALE':
      return ratings.some(({ value }) => value === answer);
    case 'VEHICLE':
      return isRecord(answer);
    case 'IMAGE_LOADER':
      return arePictures(answer);
    case 'SIGNATURE_PAD':
      return arePictures(answer) && answer.length === 1;
    // Hidden inputs and unknown types keep whatever they have.
    default:
      return true;
  }
}

function currentAnswer(question: FormQuestion, answer: Answer): Answer {
  if (!isPossible(question, answer)) return null;
  if (question.response_type !== 'CHECKBOX') return answer;
  const ticked = answer as string[];
  const left = ticked.filter((each) => question.question_options?.some(({ id }) => id === each));
  // Returning the same array lets the caller's identity check see that nothing changed.
  if (left.length === ticked.length) return answer;
  return left.length > 0 ? left : null;
}

/**
 * Forms are edited while workers fill them in. An answer that its question can no longer have, such as
 * a removed option or the text of what is now a photo, becomes null.
 */
export function withoutStaleAnswers(questions: FormQuestion[], answers: Answers): Answers {
  const changed = questions.flatMap((question) => {
    // Missing and null answers both end up as null here, so they are never reported as changed.
    const answer = answers[question.id] ?? null;
    const current = answer === null ? null : currentAnswer(question, answer);
    return current === answer ? [] : [[question.id, current] as const];
  });
  return changed.length > 0 ? { ...answers, ...Object.fromEntries(changed) } : answers;
}
