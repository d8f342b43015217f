/*
 * Holds the state and actions of the screen where a worker reports why a delivery failed. The
 * answers give a reason, and the settings of that reason decide whether another attempt is allowed
 * and which recommendations appear. The worker then goes on to the evidence of an attempt, sends
 * the order back to the store, or goes back because the problem is solved.
 */
import { useState } from 'react';
import { useExclusive } from '@/lib/useExclusive';
import { type Answers } from '@/model/Form';
import { DELIVERY_STATUS } from '@/model/Quest';
import { SUBMISSION_STEP } from '@/model/Submission';
import { useUpdateQuestStatus } from '@/services/hooks/requestHooks';
import { useModal } from '@/services/hooks/useModal';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useAppDispatch } from '@/store/hooks';
import { SubmissionActions } from '@/store/submission/actions';
import { analyticsTaxonomies } from '@/utils';
import { showFailureAlert } from '../shared/failureAlert';
import { leaveInView, markAsReturning, problemParamsOf, useProblemForm } from './failedDelivery';
import { behaviorOf, reasonOf, recommendationsOf } from './problemRules';

export function useProblemReport({ navigation, route }: ScreenProps<'ReportProblemScreen'>) {
  const params = problemParamsOf(route.params);
  const { quest } = params;
  const dispatch = useAppDispatch();
  const { mutate } = useUpdateQuestStatus();
  const { isBusy, runExclusive } = useExclusive();
  const confirmation = useModal();
  const [answers, setAnswers] = useState<Answers>({});

  const handleGoBackPressed = () => navigation.navigate(SUBMISSION_STEP.DELIVERY_SUMMARY, params);
  const form = useProblemForm(quest, handleGoBackPressed);
  const behavior = behaviorOf(form?.header_questions ?? [], answers);
  // Empty while the form is loading, which keeps `hasReason` false until there is something to
  // choose.
  const reason = reasonOf(form ?? {}, answers);

  const track = (event: string, properties?: object) =>
    analyticsTaxonomies(quest, event, 'REPORT_REATTEMPT_SCREEN', properties);
  const storeReason = () => dispatch(SubmissionActions.setCancellationReason(reason, quest.id));

  async function returnToStore() {
    confirmation.toggle('closed');
    // Stored before the request, so the reason stays in the record even if the report is refused.
    storeReason();
    route.params.onSubmitAdditionalActions?.();
    const result = await mutate({
      userId: quest.reservation?.userId,
      questId: quest.id,
      action: DELIVERY_STATUS.BACK_FOR_PROBLEM,
      quest,
      additionalData: { reason },
    });
    // A refusal stops here, before the record is marked as returning, so the worker can try again
    // from the same page.
    if (result.error) return showFailureAlert(quest, result);
    markAsReturning(quest);
    track('SELECT_ACCEPT_RETURN_ORDER', { problemType: reason });
    leaveInView(navigation, handleGoBackPressed);
  }

  return {
    form,
    isBusy,
    confirmation,
    hasReason: reason !== '',
    allowsReattempt: behavior?.isReattemptsEnable === true,
    recommendations: recommendationsOf(behavior),
    handleGoBackPressed,
    onChangeAnswers(changed: Answers) {
      // Works from `changed`, since `answers` still holds the old choice here; an empty reason
      // becomes undefined in the event.
      const problemType = reasonOf(form ?? {}, changed) || undefined;
      track('SELECT_REATTEMPTS_PROBLEM_TYPE', { problemType });
      setAnswers(changed);
    },
    handleReattemptsSubmission() {
      // The evidence screen gets no reason in its params and reads it from the record, so it must
      // be stored before navigating.
      storeReason();
      navigation.navigate(SUBMISSION_STEP.UPLOAD_REATTEMPTS_EVIDENCE, params);
    },
    handleReturn2StoreSubmission: () => void runExclusive(returnToStore),
    onPressSolved() {
      track('SELECT_SOLVED_PROBLEM');
      navigation.goBack();
    },
  };
}
