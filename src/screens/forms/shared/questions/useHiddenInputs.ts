/*
 * Answers the page's HIDDEN_INPUT questions by itself. A second after mount or a change of
 * `questions`, `fill` asks `getHiddenValue` about them, stores plain values at once and hands
 * distances to `lookUp`, which answers later. The returned functions let the submit flow fill what
 * is still unanswered and tell the hook that the page was submitted, after which a late distance
 * also goes to `onSave`. Session, task and `onSave` are read through refs, so a new one does not
 * restart the timer.
 */
import { useCallback, useEffect, useRef } from 'react';
import { useLatest } from '@/lib/useLatest';
import { type Answer, type FormQuestion, RESPONSE_TYPES } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { getDistanceFromCurrentLocation, UNKNOWN_DISTANCE_KM } from '@/services/location/location';
import { useSession } from '@/services/session';
import { store } from '@/store/store';
import { actions } from '@/store/storeIndex';
import { getHiddenValue, IN_DROPOFF_RADIUS, formatKm } from './hiddenInputs';
import { type Page } from './page';

const FILL_AFTER_MS = 1000;

export type HiddenInputs = {
  /** Fills the unanswered hidden inputs. Distances are filled asynchronously. */
  fillMissing: () => void;
  onCheckLocation: (near: boolean) => void;
  /** Call when the page is submitted. A position that arrives later is stored by itself. */
  onSubmitted: () => void;
};

type Options = {
  /** Fills only the hidden inputs that have no answer, and measures no distance. */
  keepsAnswers?: boolean;
  onSave?: (questionId: number, answer: Answer) => void;
};

/** Fills the page's hidden inputs. Does nothing without a task. */
export function useHiddenInputs(
  page: Page,
  questions: FormQuestion[],
  quest: Quest | undefined,
  questId: string,
  { keepsAnswers = false, onSave }: Options = {},
): HiddenInputs {
  const session = useSession();
  const latest = useLatest({ session, quest, questId });
  const latestOnSave = useLatest(onSave);
  const isSubmitted = useRef(false);
  const lookups = useRef(new Set<number>());

  const lookUp = useCallback(
    async (questionId: number, to: Parameters<typeof getDistanceFromCurrentLocation>[0][]) => {
      // A running lookup leaves the answer undefined, so `fillMissing` would pick the question
      // again. The set prevents a second measurement.
      if (lookups.current.has(questionId)) return;
      lookups.current.add(questionId);
      // The distance from where the page was open before must not be submitted.
      page.setAnswer(questionId, undefined);
      // The nearest target counts: distances of 3, 1.2 and 5 km give 1.2.
      const km = Math.min(...(await Promise.all(to.map(getDistanceFromCurrentLocation))));
      lookups.current.delete(questionId);
      page.setAnswer(questionId, formatKm(km));
      // An unknown distance still becomes the page's answer, but is not passed to `onSave`.
      const isFound = km < UNKNOWN_DISTANCE_KM;
      if (isSubmitted.current && isFound) latestOnSave.current?.(questionId, formatKm(km));
    },
    [latestOnSave, page],
  );

  const fill = useCallback(
    (isWanted: (question: FormQuestion) => boolean) => {
      const { quest: task, ...rest } = latest.current;
      if (!task) return;
      const distance = formatKm(task.deliveryDistance);
      // Dispatched before the loop, so the state that `getHiddenValue` receives already follows
      // this update.
      store.dispatch(actions.SubmissionActions.setRealDistance(distance, rest.questId));
      for (const question of page.get().questions) {
        if (question.response_type !== RESPONSE_TYPES.HIDDEN_INPUT || !isWanted(question)) continue;
        const found = getHiddenValue(question, { ...rest, quest: task, state: store.getState() });
        if (found?.kind === 'value') page.getSetter(question.id)(found.value);
        if (found?.kind === 'distance' && !keepsAnswers) void lookUp(question.id, found.to);
      }
    },
    [keepsAnswers, latest, page, lookUp],
  );

  const fillMissing = useCallback(
    () => fill(({ id }) => page.get().answers[id] === undefined),
    [fill, page],
  );
  useEffect(() => {
    // A rerun clears the pending timer, so quick changes of `questions` lead to one fill, 1000 ms
    // after the last. Without `keepsAnswers` that fill also replaces existing answers.
    const timer = setTimeout(keepsAnswers ? fillMissing : () => fill(() => true), FILL_AFTER_MS);
    return () => clearTimeout(timer);
  }, [fill, fillMissing, keepsAnswers, questions]);

  // Only the first question with this helper is answered. Without one the call has no effect.
  const onCheckLocation = useCallback(
    (near: boolean) => {
      const question = page
        .get()
        .questions.find(
          ({ response_type, helper }) =>
            response_type === RESPONSE_TYPES.HIDDEN_INPUT && helper === IN_DROPOFF_RADIUS,
        );
      if (question) page.setAnswer(question.id, near ? '1' : '0');
    },
    [page],
  );
  const onSubmitted = useCallback(() => {
    isSubmitted.current = true;
  }, []);
  return { fillMissing, onCheckLocation, onSubmitted };
}
