/*
 * Decides which questions show for the given answers, and removes the answers of those that do
 * not. A question without a condition is always visible.
 */
import { type Answers, type FormQuestion } from '@/model/Form';
import { evaluate } from '@/services/submission/condition';

export const visibleQuestions = (questions: FormQuestion[], answers: Answers): FormQuestion[] =>
  questions.filter(({ condition }) => !condition || evaluate(condition, answers));

/**
 * Drops the answers of hidden questions. Recursive, since dropping one may hide another question.
 */
export function withoutHiddenAnswers(questions: FormQuestion[], answers: Answers): Answers {
  const visible = new Set(visibleQuestions(questions, answers));
  const hidden = questions.filter(
    (question) => !visible.has(question) && Object.hasOwn(answers, question.id),
  );
  // Returns the same object when there is nothing to drop. Every further round has removed at
  // least one key, so the recursion ends.
  if (hidden.length === 0) return answers;
  const remaining = { ...answers };
  for (const { id } of hidden) delete remaining[id];
  return withoutHiddenAnswers(questions, remaining);
}
