/*
 * Runs the place step: merges what the CRM knows with what the worker enters, checks and saves the
 * result, then moves on. The checks, the event, the request and the list of cities read the merged
 * answers, not the raw form. An imported worker is activated by a second save and goes to the
 * welcome screen; others continue with the third step.
 */
import { type RefObject } from 'react';
import { type ScrollView } from 'react-native';
import { useExclusive } from '@/lib/useExclusive';
import { strings } from '@/locales';
import { type UserDataUpdate } from '@/model/Onboarding';
import { showAlert } from '@/platform/dialogs/alert';
import { postDataInvoicingUser } from '@/screens/onboarding/shared/registrationApi';
import { hasErrors } from '@/screens/onboarding/shared/registrationRules';
import { useFormFields } from '@/screens/onboarding/shared/useFormFields';
import { useOnboardingData } from '@/screens/onboarding/shared/useOnboardingData';
import { useProfileWrites } from '@/screens/onboarding/shared/useProfileWrites';
import { analyticsTrack } from '@/services/analytics';
import { errorTrack } from '@/services/errors';
import { isMexicoCountry } from '@/services/format/countries';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { isFromCrm } from '../profileFields';
import { useGoToStep } from '../useGoToStep';
import { useSignupWrites } from '../useSignupWrites';
import {
  countsAsInvoicingUser,
  crmActivationBody,
  emptyPlaceForm,
  knownPlace,
  placeBody,
  placeErrors,
} from './firstFlowRules';

export function usePlaceStep(
  navigation: ScreenNavigation<'SignupStep2Screen'>,
  scrollView: RefObject<ScrollView | null>,
) {
  const session = useSession();
  const { country, updateUserData, updateShowReferredDialog } = session;
  const { saveProfile } = useProfileWrites();
  const { postOnboarding } = useSignupWrites();
  const goToStep = useGoToStep(navigation);
  const { isBusy, runExclusive } = useExclusive();
  const options = useOnboardingData(country);
  const form = useFormFields(emptyPlaceForm);
  // The welcome step asks for the vehicle and the referral code together.
  const asksForCode = !session.shopperDetails.vehicle?.type;

  const known = knownPlace(session, options.data?.states);
  // A known value wins over the form, so a prefilled answer cannot be overridden by one entered
  // here. Codes are upper-cased on the way out: a typed 'ab12' is checked and sent as 'AB12',
  // while null stays null.
  const answers = {
    ...form.values,
    state: known.state || form.values.state,
    municipality: known.municipality || form.values.municipality,
    source: known.source || form.values.source,
    referralCode: form.values.referralCode?.toUpperCase() ?? null,
    rfcNumber: form.values.rfcNumber?.toUpperCase() ?? null,
  };
  const { state, municipality, source, referralCode, zipCode, rfcNumber } = answers;

  async function submit() {
    const errors = placeErrors(answers, country);
    form.setErrors(errors);
    // Only these three fields scroll the view to its end; a missing state, city or source leaves
    // the position alone.
    if (errors.referralCode || errors.zipCode || errors.rfcNumber)
      scrollView.current?.scrollToEnd();
    if (hasErrors(errors)) return;

    analyticsTrack('sign_up_done', { state, municipality, source, referralCode, zipCode });
    const body = placeBody(answers, country);
    // The callback puts the message it receives on the referral code field and scrolls there,
    // since the checks above have already passed and left that field without an error.
    const isSaved = await postOnboarding(body, 'onboarding-data', (message) => {
      form.addErrors({ referralCode: message });
      scrollView.current?.scrollToEnd();
    });
    if (!isSaved) return;
    // The imported path leaves before the refresh below and does its own, after the second save.
    if (isFromCrm(session)) return activateImportedWorker(body);
    // An empty code passes false, which resets the flag. Where the code is not asked for here, the
    // flag is left untouched.
    if (asksForCode) updateShowReferredDialog(Boolean(referralCode));
    void updateUserData();
    goToStep('SignupStep3Screen');
  }

  /** The CRM has supplied the kind of work, so the remaining steps are skipped. */
  async function activateImportedWorker(saved: UserDataUpdate) {
    // A false result does not stop the activation; it is only passed on to the welcome screen by
    // way of countsAsInvoicingUser.
    const isRegistered = await postDataInvoicingUser(session.phone);
    const request = crmActivationBody(session, saved);
    const { error } = await saveProfile(request);
    // The worker stays on this step after a failure, and pressing the button again repeats the
    // whole submit, the first save included.
    if (error) {
      errorTrack(new Error('update-user'), { errorUserData: error, request });
      return showAlert(strings.networkError);
    }
    void updateUserData();
    if (referralCode) updateShowReferredDialog(true);
    goToStep('WelcomeScreen', {
      isInvoicingUserRegistered: countsAsInvoicingUser(isRegistered, country),
    });
  }

  return {
    form,
    known,
    asksForCode,
    states: Object.keys(options.data?.states ?? {}),
    cities: options.data?.states?.[state] ?? [],
    sources: options.data?.sources ?? [],
    retryOptions: options.retry,
    isIncomplete: !state || !municipality || !source || (isMexicoCountry(country) && !rfcNumber),
    isBusy,
    onSelectState: (chosen: string) => {
      form.change('state', chosen);
      // A city belongs to its state, so a new choice clears it. The updater builds on the values
      // it is handed, because form.values of this render still holds the old state.
      form.setValues((values) => ({ ...values, municipality: '' }));
    },
    onOpenCities: state ? undefined : () => form.addErrors({ state: strings.signupErrorState }),
    onNextButtonPress: () => void runExclusive(submit),
  };
}
