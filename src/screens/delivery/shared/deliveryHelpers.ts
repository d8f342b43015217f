import dayjs from 'dayjs';
import { strings } from '@/locales';
import { type Answer, type Answers, type FormQuestion, type ImageAnswer } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { type ReattemptRecord, type SubmissionRecord } from '@/model/Submission';
import { color } from '@/theme/color';
import { type Glyph } from '@/theme/glyphs';
import { icons } from '@/theme/icons';

/** Translates a backend code. Anything that is not a string key is returned unchanged. */
export const getStringLanguage = (key: string): string =>
  strings.getString(key, strings.getLanguage()) || key;

/** The labels of the payment mode and, if there is one, of the means of payment at the door. */
export function paymentLabelsOf(order: Quest): string[] {
  const { paymentMode, payOnDeliveryType } = order.pickingAndDelivery?.paymentInfo ?? {};
  if (!paymentMode) return [];
  const codes = payOnDeliveryType ? [paymentMode, payOnDeliveryType] : [paymentMode];
  return codes.map((code) => getStringLanguage(code.toLowerCase()));
}

export type ReattemptDayCounter = Pick<
  ReattemptRecord,
  'currentAttempt' | 'currentAttemptDay' | 'currentAttemptDayTimespan'
>;

/** The number of the attempt that is ending, and of its day. An order that starts anew begins at 1. */
export function countAttempt(record: SubmissionRecord | undefined): ReattemptDayCounter {
  const now = new Date();
  const last = record?.reattemptsReason?.at(-1);
  const isNewDay = !last || dayjs(last.currentAttemptDayTimespan).isBefore(now, 'day');
  return {
    currentAttempt: (record?.numberReattempts ?? 0) + 1,
    currentAttemptDay: (last?.currentAttemptDay ?? 0) + (isNewDay ? 1 : 0),
    currentAttemptDayTimespan: now.toISOString(),
  };
}

/** The task's attempts, followed by this one. */
export const createRetryingPayload = (
  { userId, answers, reason }: { userId: string; answers: Answers; reason: string },
  counter: ReattemptDayCounter,
  earlier: readonly ReattemptRecord[],
): ReattemptRecord[] => [
  ...earlier,
  {
    ...counter,
    currentAttemptTimespan: new Date().toISOString(),
    userId,
    evidence: answers,
    reason,
  },
];

export type FormDataEntry = {
  title: FormQuestion['title'];
  type: FormQuestion['response_type'];
  value: Answer;
};

/** The answered questions, with photos as file ids. An answer of 0 counts as none. */
export const createFormDataPayload = (
  questions: readonly FormQuestion[],
  answers: Answers,
): FormDataEntry[] =>
  questions.flatMap(({ id, title, response_type: type }) => {
    const answer = answers[id];
    if (!answer) return [];
    return [{ title, type, value: Array.isArray(answer) ? answer.map(fileIdOf) : answer }];
  });

/** A checkbox answer is a list too, but of strings. */
const fileIdOf = (item: ImageAnswer | string) => (typeof item === 'string' ? item : item.remote);

export const validateIfQuestReattempting = (
  reattempts: number | null | undefined,
  allowed: number | null | undefined,
): boolean => !!reattempts && !!allowed && reattempts > 0 && reattempts <= allowed;

const recommendationGlyphs = new Map<string, Glyph>([
  ['card', icons.card],
  ['cash', icons.cash],
  ['clock', icons.clockTimeFive],
  ['phone', icons.phone],
  ['supervised', icons.accountSupervisor],
]);

export const getRecommendationImage = (icon: string): Glyph =>
  recommendationGlyphs.get(icon) ?? icons.check;

/** A step of the delivery summary. `fail`: not delivered. `attempt`: waiting for another try. */
type StepStatus = { isPending?: boolean; isDone?: boolean; fail?: boolean; attempt?: boolean };

export function getBackgroundColorByStatus({ isDone, fail, attempt }: StepStatus): string {
  if (attempt) return color.warning.x700;
  if (!isDone) return color.neutral.x100;
  return fail ? color.negative.x700 : color.brand.primary;
}

export function getBorderColorByStatus({ isPending, isDone, fail, attempt }: StepStatus): string {
  if (attempt) return color.warning.x700;
  if (isPending) return color.neutral.x400;
  return isDone && fail ? color.negative.x700 : color.brand.primary;
}

export function getIconByStatus({ fail, attempt }: StepStatus): Glyph {
  if (attempt) return icons.timer;
  return fail ? icons.close : icons.check;
}
