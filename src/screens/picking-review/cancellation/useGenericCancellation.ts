/*
 * Runs the generic cancellation screen, from form to confirmation to result. The chosen reason
 * feeds back into the questions: each change of answers updates it, and adjustQuestions then
 * decides which reasons are offered and which details are asked. Submitting only opens the
 * confirmation; confirming stores the answers and sends the status, either directly or after the
 * submission screen has posted the form. While that work is busy, going back and submitting again
 * are blocked.
 */
import { useEffect, useMemo, useState } from 'react';
import { pause } from '@/lib/pause';
import { useExclusive } from '@/lib/useExclusive';
import { useStable } from '@/lib/useStable';
import { type Answer, type Answers } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { onBackPress } from '@/platform/lifecycle/backButton';
import { getQuestById } from '@/services/api/graphqlApi';
import { isAtDoor } from '@/services/batch/workLeft';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { leaveTask } from '@/services/navigation/taskStack';
import { isBegun } from '@/services/quests/cancelRules';
import { useSession } from '@/services/session';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { actions } from '@/store/storeIndex';
import { analyticsTaxonomies, updateUserStatus } from '@/utils';
import { sendCancellation } from '../shared/sendCancellation';
import {
  adjustQuestions,
  getBodyByName,
  getOutcome,
  questIdOf,
  reasonOf,
  withoutUnasked,
} from './cancellationRules';
import { MODAL_GAP_MS, useCancellationForm } from './useCancellationForm';

/** From there, an order may be cancelled that has not begun. */
const TASK_LISTS = ['QUESTS_SCREEN', 'RESERVATIONS_SCREEN'];

/**
 * The confirming stage carries the answers as they were at submit, so what the worker confirms is
 * exactly what gets sent.
 */
type Stage = { kind: 'form' | 'sending' | 'cancelled' } | { kind: 'confirming'; answers: Answers };

export function useGenericCancellation(props: ScreenProps<'CancelGenericScreen'>) {
  const { navigation, route } = props;
  const { quest, source, onNavigateBack } = route.params;
  const session = useSession();
  const [stage, setStage] = useState<Stage>({ kind: 'form' });
  const [freshQuest, setFreshQuest] = useState<Quest | null>(null);
  const [reason, setReason] = useState<Answer>();
  const { isBusy, runExclusive } = useExclusive();
  // The route's quest serves until the fresh one arrives, and also when the fetch yields no data.
  const latestQuest = freshQuest ?? quest;

  const track = (event: string, extra?: object) => analyticsTaxonomies(quest, event, source, extra);

  function leave() {
    track('SELECT_GO_TO_TASK_LIST');
    leaveTask(navigation);
    setTimeout(() => onNavigateBack?.(), MODAL_GAP_MS);
  }

  function goBack() {
    if (isBusy) return;
    onNavigateBack?.();
    navigation.goBack();
  }

  const form = useCancellationForm(props, {
    // The form waits for this fetch, so whether the worker is at the door is judged on current
    // data before any reason is shown. A batch is looked up by its first order's id.
    onLoaded: async () => setFreshQuest((await getQuestById({ questId: questIdOf(quest) })).data),
    onGiveUp: goBack,
    onChangeFirstAnswer: (answer) =>
      track('SELECT_CANCELLATION_REASON', { ...(answer ? { cancellationReason: answer } : {}) }),
  });

  const { onMount } = useStable({
    onMount() {
      store.dispatch(actions.SubmissionActions.setQuestId(form.questId));
      track('SELECT_CANCEL_ORDER');
    },
  });
  useEffect(() => onMount(), [onMount]);
  // Going back after confirming would leave the worker inside a task that is being cancelled.
  useEffect(() => (isBusy ? onBackPress(() => true) : undefined), [isBusy]);

  // Needs both the quest and the local record, and decides whether door reasons or the others are
  // offered.
  const isWorkerAtDoor = isAtDoor(latestQuest, readRecord(form.questId));
  // Starts from the form's full question list each time, not from the previous result, so
  // questions hidden under one reason return when another is chosen.
  const questions = useMemo(
    () => adjustQuestions(form.questions, reason, isWorkerAtDoor),
    [form.questions, isWorkerAtDoor, reason],
  );

  async function cancel(answers: Answers) {
    // Closes the confirmation first, then waits, because the loading state or the next screen must
    // not appear while that modal is still being dismissed.
    setStage({ kind: 'form' });
    await pause(MODAL_GAP_MS);
    form.storeAnswers(answers);
    // Takes the adjusted questions, which keep the reason's behaviours even though its options are
    // filtered, so the outcome can still be looked up by label.
    const { status, submitsForm } = getOutcome(questions, answers);
    const body = getBodyByName(questions, answers, { quest: latestQuest, user: session });
    track('SELECT_CANCEL_ORDER', {
      ...(body.reason ? { cancellationReason: body.reason } : {}),
      ...(body.description ? { additionalComments: body.description } : {}),
    });
    const cancellation = { quest, questId: form.questId, status, additionalData: body };
    // The submission screen updates the worker's presence on this path.
    if (submitsForm)
      return form.submitThenCancel(cancellation, () => setStage({ kind: 'cancelled' }));

    setStage({ kind: 'sending' });
    const isCancelled = await sendCancellation(cancellation);
    // After a failure the worker is back on the form with the answers already stored, and can
    // submit again.
    setStage({ kind: isCancelled ? 'cancelled' : 'form' });
    // This form creates the order's record, so only the status tells.
    const wasBegun = !TASK_LISTS.includes(source) || isBegun(quest, {});
    // An order cancelled from a task list before it was begun leaves the worker's status alone.
    // From any other source the order counts as begun.
    if (isCancelled && wasBegun) void updateUserStatus(quest);
  }

  return {
    stage: stage.kind,
    isLoading: form.isLoading || stage.kind === 'sending',
    form: {
      questId: form.questId,
      questions,
      answers: form.answers,
      onSave: form.onSave,
      onChangeAnswers(answers: Answers) {
        // Setting the reason renders again with new questions. form.onChangeAnswers separately
        // reports a changed first answer for tracking.
        setReason(reasonOf(form.questions, answers));
        form.onChangeAnswers(answers);
      },
      // Answers to questions that the current reason no longer asks are dropped here. A photo
      // added under one reason is not sent if the worker then switches to a reason that needs
      // none.
      onSubmit(answers: Answers) {
        if (isBusy) return;
        setStage({
          kind: 'confirming',
          answers: withoutUnasked(answers, form.questions, questions),
        });
      },
    },
    onPressConfirm() {
      // The answers exist only in the confirming stage, so a press in any other stage does
      // nothing.
      if (stage.kind === 'confirming') void runExclusive(() => cancel(stage.answers));
    },
    onPressKeep: () => setStage({ kind: 'form' }),
    onPressBack: goBack,
    onPressDone: leave,
  };
}
