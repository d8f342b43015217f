import {
  type Answer,
  type Answers,
  endsWithOther,
  type FormQuestion,
  type ImageAnswer,
  isImageQuestion,
  type QuestionOption,
  RESPONSE_TYPES,
} from '@/model/Form';
import { DELIVERY_STATUS, type Quest } from '@/model/Quest';
import { batchQuestIds, isBatchReference } from '@/model/references';
import { readPath } from '@/screens/forms/shared/questions/readPath';
import { k } from '@/services/config';

const { HIDDEN_INPUT, DROPDOWN_TEXT } = RESPONSE_TYPES;

/** A batch's card stands for its first order. */
export const questIdOf = ({ id }: Quest): string =>
  (isBatchReference(id) ? batchQuestIds(id)[0] : id) ?? id;

const findByName = (questions: FormQuestion[], name: string) =>
  questions.find(({ meta }) => meta?.name === name);

const answerTo = (question: FormQuestion | undefined, answers: Answers) =>
  question && answers[question.id];

export const reasonOf = (questions: FormQuestion[], answers: Answers) =>
  answerTo(findByName(questions, 'reason'), answers);

const behaviorOf = (questions: FormQuestion[], reason: Answer | undefined) =>
  findByName(questions, 'reason')?.meta?.behaviors?.find(({ label }) => label && label === reason);

/** Offers the reasons that fit where the worker is, and asks only what the chosen one needs. */
export function adjustQuestions(
  questions: FormQuestion[],
  reason: Answer | undefined,
  isWorkerAtDoor: boolean,
): FormQuestion[] {
  const reasonQuestion = findByName(questions, 'reason');
  if (!reasonQuestion) return questions;
  const all = reasonQuestion.question_options ?? [];
  const isForDoor = ({ value }: QuestionOption) =>
    behaviorOf(questions, value)?.showOn === DELIVERY_STATUS.AT_DROPOFF;
  // Some forms have no reasons for the door. A worker there still needs one.
  const asksForDoor = isWorkerAtDoor && all.some(isForDoor);
  const options = all.filter((option) => isForDoor(option) === asksForDoor);
  const behavior = behaviorOf(questions, reason);
  const isAsked = ({ meta }: FormQuestion) =>
    !behavior ||
    (meta?.name !== 'evidence' && meta?.name !== 'description') ||
    behavior[meta.name] === true;
  return [
    {
      ...reasonQuestion,
      response_type: DROPDOWN_TEXT,
      question_options: options,
      hideOther: !endsWithOther(options),
    },
    ...questions.slice(1).filter(isAsked),
  ];
}

/** Drops what was entered under an earlier reason, such as a photo that was never uploaded. */
export function withoutUnasked(answers: Answers, all: FormQuestion[], asked: FormQuestion[]) {
  const remaining = { ...answers };
  for (const { id } of all) if (!asked.some((question) => question.id === id)) delete remaining[id];
  return remaining;
}

export function getOutcome(questions: FormQuestion[], answers: Answers) {
  const { action, submit } = behaviorOf(questions, reasonOf(questions, answers)) ?? {};
  return {
    status: action === 'ABORT' ? 'ABORT' : 'CANCEL_DELIVERY',
    submitsForm: submit === 'ABORT' || submit === 'CANCEL_DELIVERY',
  } as const;
}

function fileUrlOf(answer: Answer | undefined): string {
  const remote = (answer as ImageAnswer[] | null | undefined)?.[0]?.remote;
  return remote ? k.api.FILES_MANAGER + remote : '';
}

/** What a form's hidden inputs can read. */
type Sources = { quest: Quest; user: object };

function getOrderFields(questions: FormQuestion[], sources: Sources) {
  const fields: Record<string, unknown> = {};
  for (const { response_type, description: source, helper, db_field } of questions) {
    if (response_type !== HIDDEN_INPUT || !db_field || !helper) continue;
    if (source === 'quest' || source === 'user') {
      fields[db_field] = readPath(sources[source], helper);
    } else if (source === 'custom' && helper === 'app_version') {
      fields[db_field] = k.device.APP_VERSION;
    }
  }
  return { ...fields, orderId: sources.quest.pickingAndDelivery?.externalOrderId };
}

/** The status body of the generic form, whose questions are known by name. */
export const getBodyByName = (questions: FormQuestion[], answers: Answers, sources: Sources) => ({
  reason: reasonOf(questions, answers),
  description: answerTo(findByName(questions, 'description'), answers),
  evidence: fileUrlOf(answerTo(findByName(questions, 'evidence'), answers)),
  ...getOrderFields(questions, sources),
});

/** The status body of Bellvo's forms, whose questions are known by position. */
export function getBodyByPosition(questions: FormQuestion[], answers: Answers, sources: Sources) {
  const [reason, description, evidence] = questions.map((question) =>
    isImageQuestion(question) ? fileUrlOf(answers[question.id]) : answers[question.id],
  );
  return { reason, description, evidence, ...getOrderFields(questions, sources) };
}
