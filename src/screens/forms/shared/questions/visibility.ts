import { type Answers, type FormQuestion } from '@/model/Form';
import { evaluate } from '@/services/submission/condition';

export const visibleQuestions = (questions: FormQuestion[], answers: Answers): FormQuestion[] =>
  questions.filter(({ condition }) => !condition || evaluate(condition, answers));

/**
 * The answers without those of hidden questions. One that goes may hide the next question, whose
 * answer then goes too.
 */
export function withoutHiddenAnswers(questions: FormQuestion[], answers: Answers): Answers {
  const visible = new Set(visibleQuestions(questions, answers));
  const hidden = questions.filter(
    (question) => !visible.has(question) && Object.hasOwn(answers, question.id),
  );
  if (hidden.length === 0) return answers;
  const left = { ...answers };
  for (const { id } of hidden) delete left[id];
  return withoutHiddenAnswers(questions, left);
}
