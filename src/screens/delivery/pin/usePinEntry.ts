/*
 * Holds the state and the actions of the PIN entry screen. Confirming sends the code to the
 * backend: a valid PIN is recorded and leads to the signature step, while a failure ends in a
 * toast or an alert. The block and the waiting time for resending come from the order's record in
 * the store, so changes made by the resend screen arrive here by themselves. The input's ref is
 * used to blur the field and to shake it on a wrong PIN.
 */
import { type RefObject, useState } from 'react';
import { Toast } from '@/app-components/toast/Toast';
import { useExclusive } from '@/lib/useExclusive';
import { strings } from '@/locales';
import { SUBMISSION_STEP } from '@/model/Submission';
import { useDrawerButton } from '@/screens/picking-review/shared/useDrawerButton';
import { verifyCode } from '@/services/api/restApi';
import { isConclusiveRefusal } from '@/services/api/result';
import { taskParamsOf } from '@/services/batch/orders';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { SubmissionSelector } from '@/store/selectors/submission';
import { SubmissionActions } from '@/store/submission/actions';
import { showFailureAlert } from '../shared/failureAlert';
import { type PinInputHandle } from './PinInput';
import { pinRefusalTexts } from './pinRules';
import { showPinToast } from './pinToast';
import { useResendCountdown } from './useResendCountdown';

export function usePinEntry(
  { navigation, route }: ScreenProps<'FormPinScreen'>,
  input: RefObject<PinInputHandle | null>,
) {
  const params = taskParamsOf(route.params);
  const { quest } = params;
  const dispatch = useAppDispatch();
  const { isBusy, runExclusive } = useExclusive();
  const [code, setCode] = useState('');
  const [hasError, setError] = useState(false);
  const record = useAppSelector((state) => SubmissionSelector.getSubmission(state, quest.id));
  // The record may not exist yet; resending then counts as allowed. A block takes precedence over
  // a wait: null makes the countdown return 0.
  const { blockPinResend = false, lastPinResendTimestamp } = record ?? {};
  const secondsLeft = useResendCountdown(quest.id, blockPinResend ? null : lastPinResendTimestamp);

  useDrawerButton(navigation, () => {});

  function clear() {
    setCode('');
    setError(false);
  }

  function markAsWrong() {
    setError(true);
    input.current?.shake();
  }

  async function verify() {
    const result = await verifyCode(quest.reservation?.userId ?? '', quest.id, code);
    if (result.data?.valid) {
      // The user may have left during the request. Navigation is then skipped, but the success
      // below is still recorded.
      if (navigation.isFocused()) {
        // As on the summary: this screen's drawer opens the problem report too.
        dispatch(SubmissionActions.setCancellationReason('', quest.id));
        navigation.replace(SUBMISSION_STEP.DELIVERY_SIGNATURE, params);
      }
      dispatch(SubmissionActions.setPinSuccess(true, quest.id));
      const text2 = strings.continue_to_complete_the_evidences;
      return Toast.show({ type: 'success', text1: strings.correct_pin, text2 });
    }
    const { data, error } = result;
    // Only a judgement on the PIN marks it as wrong: an error must be a conclusive refusal, and
    // without an error valid must be exactly false. A dropped connection therefore leaves the
    // digits as they are.
    if (error ? isConclusiveRefusal(error) : data?.valid === false) markAsWrong();
    // An answer of valid: false without an error has no message, so it gives no refusal text and
    // ends in the general alert, although the digits are marked.
    const refusal = pinRefusalTexts(error?.raw.message, blockPinResend);
    if (refusal) showPinToast('error', ...refusal);
    else await showFailureAlert(quest, result);
  }

  return {
    code,
    hasError,
    isBusy,
    secondsLeft,
    canResend: !blockPinResend && !lastPinResendTimestamp,
    setCode,
    clear,
    // Blurring comes first so that the next tap on the field is a new focus, which clears the old
    // entry. An empty code is marked as wrong without a request; a shorter one than PIN_LENGTH is
    // still sent.
    handleVerificateCode() {
      input.current?.blur();
      if (code) return void runExclusive(verify);
      markAsWrong();
      showPinToast('error', 'pin_has_not_been_entered', 'type_the_verification_pin_to_continue');
    },
    // This screen stays mounted under the resend screen, so without clearing, the old digits would
    // be there on return.
    onPressResend() {
      clear();
      navigation.navigate(SUBMISSION_STEP.RESEND_PIN_SCREEN, params);
    },
    onPressProblems: () => navigation.navigate(SUBMISSION_STEP.PIN_PROBLEMS_SCREEN, params),
  };
}
