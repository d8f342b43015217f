import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useExclusive } from '@/lib/useExclusive';
import { strings } from '@/locales';
import { type OnboardingRequest } from '@/model/Onboarding';
import { showAlert } from '@/platform/dialogs/alert';
import { STAGES_ERP, updateStageInERP } from '@/services/account/stages';
import { analyticsTrack } from '@/services/analytics';
import { errorTrack } from '@/services/errors';
import { cleanName } from '@/services/format/formatters';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { alertNetworkError } from '../../shared/alertNetworkError';
import { getPrecisePosition } from '../../shared/getPrecisePosition';
import { updatePrivacyPolicy } from '../../shared/registrationApi';
import {
  hasErrors,
  onboardingRequest,
  registrationErrors,
  registrationRefusal,
  splitSurnames,
} from '../../shared/registrationRules';
import { useFormFields } from '../../shared/useFormFields';
import { useProfileWrites } from '../../shared/useProfileWrites';

const emptyForm = {
  name: '',
  /** Both surnames. */
  lastName: '',
  email: '',
  birthday: null as Date | null,
  vehicleType: { id: '', value: '' },
  referralCode: '',
};

export type RegisterFormState = typeof emptyForm;

export function useRegistration(navigation: ScreenNavigation<'SignupScreen'>) {
  const { origin, name, lastname1, lastname2, email, updateUserData } = useSession();
  const { register } = useProfileWrites();
  const { isBusy, runExclusive } = useExclusive();
  const form = useFormFields(emptyForm);

  // Once only: a later profile reload must not overwrite the worker's corrections.
  const [prefilled, setPrefilled] = useState<{
    name: string;
    lastname1: string;
    lastname2: string;
  }>();
  if (origin === 'CRM' && !prefilled) {
    setPrefilled({ name, lastname1, lastname2 });
    form.setValues({ ...form.values, name, lastName: lastname1, email });
  }

  async function submit() {
    const { values } = form;
    const vehicleType = values.vehicleType.id;
    const registration = {
      ...values,
      name: cleanName(values.name, prefilled?.name),
      ...splitSurnames(values.lastName, prefilled),
      vehicleType,
    };
    const errors = registrationErrors(registration);
    form.setErrors(errors);
    if (hasErrors(errors)) return Keyboard.dismiss();
    analyticsTrack('SELECT_USER_REGISTER', { source: 'PROFILING_SCREEN', vehicleType });
    const position = await getPrecisePosition();
    if (!position) return showAlert(strings.errorOops, strings.locationRequestMessage);
    await updateUserDataHandler(onboardingRequest(registration, origin, position));
  }

  async function updateUserDataHandler(request: OnboardingRequest) {
    const { error, traceId } = await register(request);
    if (error) {
      errorTrack(new Error('update-user'), { error, request, traceId });
      const refusal = registrationRefusal(error);
      if (refusal.kind === 'network') return alertNetworkError(traceId);
      if (refusal.kind === 'alreadyRegistered') {
        return showAlert(strings.oops, strings.userAlreadyRegistered);
      }
      return form.addErrors({ referralCode: refusal.message });
    }
    await updatePrivacyPolicy();
    await updateUserData();
    await updateStageInERP(STAGES_ERP.USER_REGISTERED);
    navigation.navigate('KnowYourCostumerScreen');
  }

  return {
    form,
    isBusy,
    onLeaveName: () => form.tidy('name', (text) => cleanName(text, prefilled?.name)),
    onLeaveLastName: () => form.tidy('lastName', (text) => cleanName(text, prefilled?.lastname1)),
    onNextButtonPress: () => void runExclusive(submit),
  };
}
