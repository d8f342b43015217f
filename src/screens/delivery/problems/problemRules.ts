import { isRecord } from '@/lib/isRecord';
import {
  type Answers,
  type FormQuestion,
  type FormSchema,
  isStoreEvidence,
  type ReasonBehavior,
} from '@/model/Form';

/** The settings of the chosen reason, if the form has any for it. */
export function behaviorOf(
  questions: readonly FormQuestion[],
  answers: Answers,
): ReasonBehavior | undefined {
  const reason = questions.find(({ meta }) => meta?.name === 'reason');
  return reason?.meta?.behaviors?.find(({ label }) => label === answers[reason.id]);
}

export function recommendationsOf(behavior: ReasonBehavior | undefined) {
  const entries: unknown[] = Array.isArray(behavior?.recommendations)
    ? behavior.recommendations
    : [];
  return entries.flatMap((entry) =>
    isRecord(entry) && typeof entry.label === 'string'
      ? { label: entry.label, icon: typeof entry.icon === 'string' ? entry.icon : '' }
      : [],
  );
}

/** The problem form asks for the reason first. Empty until one is chosen. */
export function reasonOf({ header_questions: questions }: FormSchema, answers: Answers): string {
  const answer = questions?.[0] && answers[questions[0].id];
  return typeof answer === 'string' || typeof answer === 'number' ? String(answer) : '';
}

/** How many attempts remain after the one that is ending. A brand without a limit allows one. */
export const attemptsLeftAfter = (endedBefore: number, attemptsPerDay = 1): number =>
  Math.max(0, attemptsPerDay - (endedBefore + 1));

export const geofenceQuestionsOf = (schema: FormSchema): FormQuestion[] =>
  (schema.footer_questions ?? []).filter(({ meta }) => meta?.geofenceProblems === true);

export const storeEvidenceQuestionsOf = (schema: FormSchema): FormQuestion[] =>
  (schema.footer_questions ?? []).filter(isStoreEvidence);
