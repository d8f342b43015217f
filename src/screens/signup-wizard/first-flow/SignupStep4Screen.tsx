/*
 * Shows the vehicle questions for the session's country and saves the answers as the end of the
 * signup. useVehicleForm moves between loading, failed and ready, and each state has its own
 * content. A submit maps the answers to a request, posts it and opens the welcome screen.
 */
import { LoadingArea } from '@/components/LoadingArea';
import { useExclusive } from '@/lib/useExclusive';
import { strings } from '@/locales';
import { type Answers, type FormQuestion } from '@/model/Form';
import { Questions } from '@/screens/forms/shared/questions/Questions';
import { mapAnswers } from '@/services/account/workerFields';
import { analyticsTrack } from '@/services/analytics';
import { withTraceId } from '@/services/format/formatters';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { RetryNotice } from '../RetryNotice';
import { useGoToStep } from '../useGoToStep';
import { useSignupWrites } from '../useSignupWrites';
import { vehicleBody } from './firstFlowRules';
import { StepFrame } from './StepFrame';
import { useVehicleForm } from './useVehicleForm';

/** The form belongs to no task, but its photos are filed under one. */
const PLACEHOLDER_TASK_ID = '1';

/** The vehicle of a shopper or a courier. */
export function SignupStep4Screen({ navigation, route }: ScreenProps<'SignupStep4Screen'>) {
  // Comes from the previous step and is handed on unchanged to the welcome screen, so this screen
  // cannot be opened without params.
  const { isInvoicingUserRegistered } = route.params;
  const session = useSession();
  const { postUserData } = useSignupWrites();
  const goToStep = useGoToStep(navigation);
  const { form, retry } = useVehicleForm(session.country);
  const { isBusy, runExclusive } = useExclusive();

  // The questions travel with the answers because mapAnswers needs both to build the worker's
  // fields.
  async function onSubmit(answers: Answers, questions: FormQuestion[]) {
    const request = vehicleBody(session, mapAnswers(answers, questions));
    // Tracked before the request, so a failed attempt is counted too, and a repeated one again.
    analyticsTrack('sign_up_user_vehicle', request);
    // A falsy result keeps the user on the form, where the answers can be submitted again.
    if (!(await postUserData(request))) return;
    void session.updateUserData();
    goToStep('WelcomeScreen', { isInvoicingUserRegistered });
  }

  return (
    <StepFrame navigation={navigation} isLoading={isBusy}>
      {form.kind === 'loading' ? <LoadingArea /> : null}
      {form.kind === 'failed' ? (
        <RetryNotice message={withTraceId(strings.networkError, form.traceId)} onRetry={retry} />
      ) : null}
      {form.kind === 'ready' ? (
        <Questions
          userId={session.userId}
          questId={PLACEHOLDER_TASK_ID}
          questions={form.questions}
          buttonTitle="FINALIZAR"
          onSubmit={(answers) => runExclusive(() => onSubmit(answers, form.questions))}
        />
      ) : null}
    </StepFrame>
  );
}
