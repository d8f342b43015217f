/*
 * Translates between a form's answers, keyed by question id, and the worker's saved fields, keyed
 * by each question's `db_field`. Both directions convert by the question's response type, so a new
 * type that needs converting has to be added to both `fieldOf` and `answerOf`.
 */
import { type Answer, type Answers, type FormQuestion, type ImageAnswer } from '@/model/Form';

type Fields = Record<string, unknown>;

/** Maps form answers to profile fields. */
export function mapAnswers(answers: Answers, questions: readonly FormQuestion[]): Fields {
  const fields: Fields = {};
  for (const [id, answer] of Object.entries(answers)) {
    // Object keys are strings, so a numeric question id has to be converted to match.
    const question = questions.find((candidate) => String(candidate.id) === id);
    if (!question?.db_field) continue;
    const value = fieldOf(answer, question);
    // Undefined, as from an unknown option or an empty image list, leaves the field out; null from
    // a plain answer is kept.
    if (value !== undefined) fields[question.db_field] = value;
  }
  return fields;
}

function fieldOf(answer: Answer, question: FormQuestion): unknown {
  switch (question.response_type) {
    case 'DROPDOWN':
      // Option ids are numbers in some forms and strings in others.
      return question.question_options?.find((option) => String(option.id) === String(answer))
        ?.value;
    case 'IMAGE_LOADER':
      // Only the first image counts, and only its remote id is saved.
      return (answer as ImageAnswer[] | null)?.[0]?.remote;
    case 'VEHICLE':
      return (answer as { payload?: unknown } | null)?.payload;
    default:
      return answer;
  }
}

/** The reverse of `mapAnswers`: prefills a form from saved fields. */
export function getPreviousAnswers(
  record: object | null | undefined,
  questions: readonly FormQuestion[],
): Answers {
  const answers: Answers = {};
  const questionOf = (field: string) => questions.find((question) => question.db_field === field);

  for (const [field, value] of Object.entries(record ?? {})) {
    if (field === 'number') continue;
    // The holder's details are nested one level deeper. They are matched by their own names and
    // taken over as they are, without `answerOf`.
    if (field === 'accountHolder') {
      for (const [name, holderValue] of Object.entries(value ?? {})) {
        const question = questionOf(name);
        if (question) answers[question.id] = holderValue as Answer;
      }
      continue;
    }
    const question = questionOf(field);
    const answer = question && answerOf(value, question);
    if (question && answer !== undefined) answers[question.id] = answer;
  }
  return answers;
}

function answerOf(value: unknown, question: FormQuestion): Answer | undefined {
  switch (question.response_type) {
    case 'DROPDOWN':
      // Returns the id as the form has it, "4" or 4. A saved value that is no longer among the
      // options gives no answer.
      return question.question_options?.find((option) => option.value === value)?.id;
    case 'VEHICLE':
      return (value as { payload?: Answer } | null)?.payload;
    case 'IMAGE_LOADER':
      // Only the uploaded file's id is saved, which is enough for the image to count as uploaded.
      return value ? [{ local: '', remote: String(value), meta: {} }] : undefined;
    default:
      return value as Answer;
  }
}
