import { type Answer, type Answers } from '@/model/Form';
import { evaluateExpression } from './conditionLanguage';

const textOf = (answer: unknown): string =>
  Array.isArray(answer) ? answer.map(textOf).join(',') : String(answer);

/** A record, such as a choice of vehicle, has no text to compare. */
const isRecord = (answer: Answer | undefined) =>
  typeof answer === 'object' && !Array.isArray(answer);

const isGiven = (answer: Answer | undefined) => Boolean(answer) && !isRecord(answer);

/**
 * Whether the question with this condition is shown. Answers stand in it as "{id}"; a condition
 * without any, with one that is not given, or that cannot be read does not hold.
 */
export function evaluate(condition: string, answers: Answers | null | undefined): boolean {
  const ids = Array.from(condition.matchAll(/\{(\d+)\}/g), ([, id]) => id ?? '');
  if (ids.length === 0 || !ids.every((id) => isGiven(answers?.[id]))) return false;
  try {
    return Boolean(evaluateExpression(condition, (id) => textOf(answers?.[id])));
  } catch {
    return false;
  }
}
