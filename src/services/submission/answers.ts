import {
  type Answer,
  type Answers,
  type FormQuestion,
  type FormSchema,
  type ImageAnswer,
  isImageQuestion,
  RESPONSE_TYPES,
} from '@/model/Form';
import { type SubmissionRecord } from '@/model/Submission';

const PAGE_START_TYPES: readonly string[] = [RESPONSE_TYPES.HTML, RESPONSE_TYPES.SIGNATURE_PAD];

const photosOf = (answer: Answer | undefined) =>
  Array.isArray(answer) ? (answer as ImageAnswer[]) : [];

/** Replaces each photo list with the ids of its uploaded files. */
function withRemoteIds(answers: Answers, questions: FormQuestion[] | null | undefined): Answers {
  const replaced = (questions ?? [])
    .filter((question) => isImageQuestion(question) && Array.isArray(answers[question.id]))
    .map((question) => [question.id, photosOf(answers[question.id]).map((photo) => photo.remote)]);
  return { ...answers, ...Object.fromEntries(replaced) };
}

/** A copy of a record with photos reduced to their uploaded ids, so that two can be compared. */
export function prepareSubmission(
  schema: FormSchema,
  record: SubmissionRecord,
): { normalized: SubmissionRecord } {
  const copy = JSON.parse(JSON.stringify(record)) as SubmissionRecord;
  const { questions, header_questions, footer_questions } = schema;
  if (schema.products?.length) {
    const products = Object.entries(copy.productAnswers ?? {});
    copy.productAnswers = Object.fromEntries(
      products.map(([id, answers]) => [id, withRemoteIds(answers, questions)]),
    );
  } else {
    copy.separateAnswers = withRemoteIds(copy.separateAnswers ?? {}, questions);
  }
  copy.headerAnswers = withRemoteIds(copy.headerAnswers ?? {}, header_questions);
  copy.footerAnswers = withRemoteIds(copy.footerAnswers ?? {}, footer_questions);
  return { normalized: copy };
}

export const getAnswersObj = ({
  headerAnswers,
  footerAnswers,
  productAnswers,
  separateAnswers,
}: SubmissionRecord) => ({ headerAnswers, footerAnswers, productAnswers, separateAnswers });

/** Splits questions into pages. Questions before the first HTML or signature one are dropped. */
export function extractSections(questions: FormQuestion[]): FormQuestion[][] {
  const sections: FormQuestion[][] = [];
  for (const question of questions) {
    if (PAGE_START_TYPES.includes(question.response_type)) sections.push([question]);
    else sections.at(-1)?.push(question);
  }
  return sections;
}

/** "¿Cuántos años?" becomes "cuantosAnos". */
function camelCase(title: string): string {
  const words = title
    .toLowerCase()
    .replace(/['’]/g, '')
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .split(/[^\p{L}\p{N}]+/u)
    .filter(Boolean);
  return words
    .map((word, index) => (index === 0 ? word : word.charAt(0).toUpperCase() + word.slice(1)))
    .join('');
}

function analyticsValue(answer: Answer, question: FormQuestion): unknown {
  const options = question.question_options ?? [];
  switch (question.response_type) {
    case 'DROPDOWN':
      return options.find((option) => option.id === answer)?.value;
    case 'CHECKBOX':
      return (Array.isArray(answer) ? answer : []).flatMap(
        (id) => options.find((option) => option.id === id)?.value ?? [],
      );
    case 'IMAGE_LOADER':
    case 'SIGNATURE_PAD':
      return photosOf(answer)[0]?.remote;
    case 'VEHICLE':
      return answer && typeof answer === 'object' && 'payload' in answer
        ? answer.payload
        : undefined;
    case 'HIDDEN_INPUT':
      return undefined;
    default:
      return answer;
  }
}

/** The answers as properties of an analytics event. */
export function getAnswersForAnalytics(
  answers: Answers,
  questions: FormQuestion[],
): Record<string, unknown> {
  const properties = Object.entries(answers).flatMap(([id, answer]) => {
    const question = questions.find((candidate) => String(candidate.id) === id);
    const value = question && analyticsValue(answer, question);
    if (!question || value === undefined) return [];
    return [[question.db_field || camelCase(question.title ?? ''), value]];
  });
  return Object.fromEntries(properties) as Record<string, unknown>;
}
