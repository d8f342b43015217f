/*
 * Runs the welcome step from the typed fields to the next screen. The form keeps only the edits,
 * and values, worked out anew at each render, adds the CRM's data and is what gets checked and
 * sent. A press goes through runExclusive to submit, which ends early when a check or the saving
 * fails.
 */
import { useExclusive } from '@/lib/useExclusive';
import { updatePrivacyPolicy } from '@/screens/onboarding/shared/registrationApi';
import {
  hasErrors,
  onboardingRequest,
  registrationErrors,
} from '@/screens/onboarding/shared/registrationRules';
import { useFormFields } from '@/screens/onboarding/shared/useFormFields';
import { STAGES_ERP, updateStageInERP } from '@/services/account/stages';
import { analyticsTrack } from '@/services/analytics';
import { cleanName } from '@/services/format/formatters';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { followsAndroidSignup } from '@/services/navigation/signupNavigation';
import { useSession } from '@/services/session';
import { useGoToStep } from '../useGoToStep';
import { useSignupWrites } from '../useSignupWrites';
import {
  askedFields,
  emptyWelcomeForm,
  importedNames,
  routeAfterWelcome,
  welcomeValues,
} from './secondFlowRules';

export function useWelcomeStep(navigation: ScreenNavigation<'SignupWelcomeStepScreen'>) {
  const session = useSession();
  const { postOnboarding } = useSignupWrites();
  const goToStep = useGoToStep(navigation);
  const { isBusy, runExclusive } = useExclusive();
  const form = useFormFields(emptyWelcomeForm);
  const values = welcomeValues(form.values, session);

  async function submit() {
    const { origin } = session;
    const { email, name, firstSurname, secondSurname, birthday } = values;
    const errors = registrationErrors(values);
    const success = !hasErrors(errors);
    // Tracked before the early return, so that rejected attempts are recorded too, with success
    // false.
    analyticsTrack('sign_up_next', {
      email,
      name,
      firstSurname,
      secondSurname,
      birthday,
      success,
      origin,
    });
    // Also set when there are no errors, so that those of an earlier attempt give way.
    form.setErrors(errors);
    if (!success) return;

    // A message about the referral code is put on its field. Any result but success leaves the
    // worker here with the form as typed.
    const isSaved = await postOnboarding(
      onboardingRequest(values, origin),
      'update-user',
      (message) => form.addErrors({ referralCode: message }),
    );
    if (!isSaved) return;
    // Awaited, unlike the two calls after it, so the next screen opens only once this is done.
    await updatePrivacyPolicy();
    void session.updateUserData();
    void updateStageInERP(STAGES_ERP.USER_REGISTERED);
    goToStep(routeAfterWelcome(values.vehicleType, followsAndroidSignup()));
  }

  return {
    form,
    values,
    asked: askedFields(form.values, session),
    isBusy,
    // An empty value is handed back as it is. That keeps null, which stands for an unedited field,
    // from becoming a text and hiding the CRM's name.
    onLeaveName: (field: 'name' | 'lastName') =>
      form.tidy(field, (text) => text && cleanName(text, importedNames(session)[field])),
    onNextButtonPress: () => void runExclusive(submit),
  };
}
