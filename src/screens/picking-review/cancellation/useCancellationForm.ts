/*
 * Loads the cancellation form for one task and ties it to the task's record in the store; both
 * cancellation hooks build on it. Loading makes sure the record exists, fetches the schema, lets
 * the caller finish its own loading, and only then reports the form as ready. A failed load ends
 * in a blocking alert that hands control to onGiveUp. Callers must store the answers before
 * submitThenCancel, since the submission screen posts what is stored.
 */
import { CommonActions } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { pause } from '@/lib/pause';
import { useIsMounted } from '@/lib/useIsMounted';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { type Answer, type Answers, type FormQuestion, type FormSchema } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { type ApiError } from '@/services/api/clients';
import { showBlockingAlert } from '@/services/device/alerts';
import { fetchCancellationForm } from '@/services/hooks/requestHooks';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useAppSelector } from '@/store/hooks';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { actions, selectors } from '@/store/storeIndex';
import { withTraceId } from '@/utils';
import { type Cancellation, postCancellation } from '../shared/sendCancellation';
import { questIdOf } from './cancellationRules';

/** iOS cannot present a modal or an alert while another one is being dismissed. */
export const MODAL_GAP_MS = 500;

/**
 * One shared array keeps the same reference between renders while there is no schema, so memos
 * that depend on the questions are not recomputed needlessly.
 */
const NO_QUESTIONS: FormQuestion[] = [];

const { getSubmission } = selectors.SubmissionSelector;
const { setInitQuest, setFooterAnswer, setFooterQuestionAnswer } = actions.SubmissionActions;

type Form = { kind: 'loading' } | { kind: 'failed' } | { kind: 'ready'; schema: FormSchema };

type Events = {
  /** The form is shown once this settles. */
  onLoaded?: () => Promise<unknown>;
  onLoadError?: (failure: { error: ApiError; params: object; traceId: string }) => void;
  /** The worker acknowledged that the form could not be loaded. */
  onGiveUp: () => void;
  /** Called with an empty string when the answer is cleared. */
  onChangeFirstAnswer: (answer: Answer) => void;
};

/** Loads a task's cancellation form and keeps its answers in the task's record. */
export function useCancellationForm(
  { navigation, route }: ScreenProps<'CancelGenericScreen'> | ScreenProps<'CancelBellvoScreen'>,
  events: Events,
) {
  const { quest, manually } = route.params;
  const questId = questIdOf(quest);
  const type = manually ? 'MANUALLY' : 'CANCELLATION';
  const [form, setForm] = useState<Form>({ kind: 'loading' });
  // Undefined until the record has footer answers, so callers need a fallback.
  const answers = useAppSelector((state) => getSubmission(state, questId)?.footerAnswers);
  const isMounted = useIsMounted();
  // A ref, because remembering the last reported answer must not cause a render.
  const firstAnswer = useRef<Answer>('');
  const schema = form.kind === 'ready' ? form.schema : undefined;
  const questions = schema?.footer_questions ?? NO_QUESTIONS;

  const { load } = useStable({
    async load() {
      // An existing record is left alone, so answers saved on an earlier visit are not reset by
      // opening the form again.
      if (!readRecord(questId)) store.dispatch(setInitQuest(questId));
      const params = {
        brand_id: quest.brand?.id,
        store_id: 0,
        type,
        order_id: quest.pickingAndDelivery?.quorviOrderId || null,
        correlative: 1,
      };
      const { data, error, traceId } = await fetchCancellationForm(params);
      if (!error) {
        // Awaited before the form turns ready, so what the caller loads here is in place when the
        // questions first appear.
        await events.onLoaded?.();
        return setForm({ kind: 'ready', schema: data });
      }
      events.onLoadError?.({ error, params, traceId });
      // Leaving "loading" first lets the loading indicator close; the alert follows 500 ms later,
      // so the two do not overlap.
      setForm({ kind: 'failed' });
      await pause(MODAL_GAP_MS);
      // The worker may have left during the pause, and an alert would then appear over another
      // screen and call onGiveUp for this one.
      if (!isMounted.current) return;
      showBlockingAlert(
        strings.errorTitle,
        withTraceId(error.statusText, traceId),
        events.onGiveUp,
      );
    },
  });
  useEffect(() => void load(), [load]);

  return {
    questId,
    isLoading: form.kind === 'loading',
    isReady: form.kind === 'ready',
    questions,
    answers,
    storeAnswers: (all: Answers) => store.dispatch(setFooterAnswer(all, questId)),
    onSave: (questionId: number, answer: Answer) =>
      void store.dispatch(setFooterQuestionAnswer(questionId, answer, questId)),
    onChangeAnswers(current: Answers) {
      // A missing question or answer counts as an empty string, which is also the starting value.
      // Opening an empty form therefore reports nothing, choosing "A" reports once however often
      // other answers change, and clearing it reports "".
      const answer = (questions[0] && current[questions[0].id]) ?? '';
      if (answer === firstAnswer.current) return;
      firstAnswer.current = answer;
      events.onChangeFirstAnswer(answer);
    },
    /** Posts the stored answers on the submission screen, then the status, and comes back. */
    submitThenCancel(cancellation: Cancellation, onCancelled: () => void) {
      // The submission uses the single order's id: for "BTCH1,Q1,Q2" that is Q1, the key under
      // which the answers are stored.
      const submitted: Quest = { ...quest, id: questId, internalType: type };
      navigation.navigate('FormSubmission', {
        quest: submitted,
        schema: schema ?? {},
        onNavigateBack: () => {},
        // The returned text tells the submission screen that the status failed; undefined means
        // success. On failure neither the stage nor the screen changes. On success the stage is
        // set before navigating, so this screen reappears already showing the result.
        async onSubmitted() {
          const { error, traceId } = await postCancellation(cancellation);
          if (error) return withTraceId(error.statusText, traceId);
          onCancelled();
          navigation.dispatch(CommonActions.navigate(route.name, route.params));
          return undefined;
        },
      });
    },
  };
}
