import { type Answer, type Answers } from '@/model/Form';
import { evaluateExpression } from './conditionLanguage';

const stringify = (answer: unknown): string =>
  Array.isArray(answer) ? answer.map(stringify).join(',') : String(answer);

/** An object answer, such as a vehicle, has no string form to compare. */
const isObject = (answer: Answer | undefined) =>
  typeof answer === 'object' && !Array.isArray(answer);

const isAnswered = (answer: Answer | undefined) => Boolean(answer) && !isObject(answer);

/**
 * Evaluates a question's visibility condition, in which "{id}" refers to an answer. False if it has
 * no placeholder, refers to an unanswered question or does not parse.
 */
export function evaluate(condition: string, answers: Answers | null | undefined): boolean {
  const ids = Array.from(condition.matchAll(/\{(\d+)\}/g), ([, id]) => id ?? '');
  if (ids.length === 0 || !ids.every((id) => isAnswered(answers?.[id]))) return false;
  try {
    return Boolean(evaluateExpression(condition, (id) => stringify(answers?.[id])));
  } catch {
    return false;
  }
}
