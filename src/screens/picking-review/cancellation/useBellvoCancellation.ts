/*
 * Drives the CancelBellvoScreen through its stages, on top of the form that useCancellationForm
 * loads and stores. Unless the route says "manually", the worker is first asked what kind of
 * reason applies: order problems lead back to the form, personal motives cancel at once. A
 * submitted form goes out as ABORT through the submission screen, or directly as MANUALLY when the
 * route asks for that. Answers are stored before each request, and a direct request that fails
 * returns the worker to the stage it came from.
 */
import { useEffect, useState } from 'react';
import { pause } from '@/lib/pause';
import { useExclusive } from '@/lib/useExclusive';
import { strings } from '@/locales';
import { type Answer, type Answers } from '@/model/Form';
import { syncPresence } from '@/services/checkin/presence';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { analyticsTaxonomies, errorTrack } from '@/utils';
import { type Cancellation, sendCancellation } from '../shared/sendCancellation';
import { getBodyByPosition } from './cancellationRules';
import { MODAL_GAP_MS, useCancellationForm } from './useCancellationForm';

const REASON_MODAL_DELAY_MS = 400;
const PERSONAL_MOTIVES_DELAY_MS = 1000;

type Stage = 'form' | 'choosing' | 'sending' | 'instructions' | 'aborted' | 'withdrawn';

export function useBellvoCancellation(props: ScreenProps<'CancelBellvoScreen'>) {
  const { navigation, route } = props;
  const { quest, manually, justGoBack, onNavigateBack } = route.params;
  const session = useSession();
  const [stage, setStage] = useState<Stage>('form');
  const { runExclusive } = useExclusive();

  const track = (event: string, extra?: object) =>
    analyticsTaxonomies(quest, event, 'CANCELLATION_SCREEN', extra);

  // Runs with the stage of the render in which leave was called. Only a withdrawn worker whose
  // quest has a store goes on to QuestsScreen, and justGoBack turns that off; otherwise the
  // caller's callback runs.
  function afterLeaving() {
    const { store, brand } = quest;
    if (stage !== 'withdrawn' || justGoBack || !store) return onNavigateBack?.();
    const { userId, userTypeId } = session;
    // Not every store record has a type.
    const { type } = store as { type?: string };
    navigation.navigate('QuestsScreen', { store, type, userId, userTypeId, brand });
  }

  function leave() {
    void syncPresence();
    navigation.goBack();
    // The gap lets this screen finish closing before the next one, or the caller, presents
    // anything.
    setTimeout(afterLeaving, MODAL_GAP_MS);
  }

  const form = useCancellationForm(props, {
    onLoadError: (failure) => errorTrack(new Error('get-schema-cancel-bellvo'), failure),
    onGiveUp: leave,
    onChangeFirstAnswer: (answer) =>
      track('SELECT_PROBLEM_TYPE', answer ? { problemType: answer } : {}),
  });

  // Turns true once, when the form becomes ready, so returning to the form from the reason choice
  // does not start the timer again.
  const asksReason = form.isReady && !manually;
  useEffect(() => {
    if (!asksReason) return;
    const timer = setTimeout(() => setStage('choosing'), REASON_MODAL_DELAY_MS);
    // Stops the choice from opening if the screen goes away within the 400 ms.
    return () => clearTimeout(timer);
  }, [asksReason]);

  // Besides building the request, this stores the answers, which the submission screen relies on.
  // Call it before submitThenCancel.
  function prepare(status: Cancellation['status'], answers: Answers): Cancellation {
    form.storeAnswers(answers);
    const additionalData = getBodyByPosition(form.questions, answers, { quest, user: session });
    return { quest, questId: form.questId, status, additionalData };
  }

  async function onSubmit(answers: Answers) {
    if (!manually)
      return form.submitThenCancel(prepare('ABORT', answers), () => setStage('aborted'));
    setStage('sending');
    setStage((await sendCancellation(prepare('MANUALLY', answers))) ? 'instructions' : 'form');
  }

  async function withdraw() {
    track('SELECT_CANCELLATION_REASON', { cancellationReason: strings.for_personal_motives });
    setStage('sending');
    await pause(PERSONAL_MOTIVES_DELAY_MS);
    // The worker may withdraw without having submitted anything, so the body is made from whatever
    // was saved so far. With no answers, its reason and description are undefined.
    const isCancelled = await sendCancellation(prepare('CANCEL_DELIVERY', form.answers ?? {}));
    setStage(isCancelled ? 'withdrawn' : 'choosing');
  }

  return {
    stage,
    isLoading: form.isLoading || stage === 'sending',
    form: {
      questId: form.questId,
      questions: form.questions,
      answers: form.answers,
      onChangeAnswers: form.onChangeAnswers,
      onSave(questionId: number, answer: Answer) {
        form.onSave(questionId, answer);
        track('SELECT_NEXT');
      },
      onSubmit,
    },
    onPressOrderProblems() {
      track('SELECT_CANCELLATION_REASON', { cancellationReason: strings.for_order_problems });
      setStage('form');
    },
    onPressPersonalMotives: () => void runExclusive(withdraw),
    // Unlike leave, this tells the caller at once and does not sync presence, as going back
    // cancels nothing.
    onPressBack() {
      onNavigateBack?.();
      navigation.goBack();
    },
    leave,
  };
}
