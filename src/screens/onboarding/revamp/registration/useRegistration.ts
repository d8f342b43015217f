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
import { alertNoPosition, findPosition } from '@/services/location/findPosition';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { alertNetworkError } from '../../shared/alertNetworkError';
import { updatePrivacyPolicy } from '../../shared/registrationApi';
import {
  hasErrors,
  knownRegistration,
  onboardingRequest,
  registrationErrors,
  registrationRefusal,
  surnamesIn,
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

export function useRegistration(navigation: ScreenNavigation<'SignupScreen'>) {
  const session = useSession();
  const { origin, updateUserData } = session;
  const { register } = useProfileWrites();
  const { isBusy, runExclusive } = useExclusive();
  const form = useFormFields(emptyForm);

  // Once for each save: a later profile reload must not overwrite the worker's corrections.
  const [prefilled, setPrefilled] = useState<typeof session>();
  if ((origin === 'CRM' || session.name) && !prefilled) {
    setPrefilled(session);
    form.setValues({ ...form.values, ...knownRegistration(session) });
  }
  const shown = prefilled && knownRegistration(prefilled);

  async function submit() {
    const { values } = form;
    const vehicleType = values.vehicleType.id;
    const registration = {
      ...values,
      name: cleanName(values.name, shown?.name),
      ...surnamesIn(values.lastName, prefilled),
      vehicleType,
    };
    const errors = registrationErrors(registration);
    form.setErrors(errors);
    if (hasErrors(errors)) return Keyboard.dismiss();
    analyticsTrack('SELECT_USER_REGISTER', { source: 'PROFILING_SCREEN', vehicleType });
    const position = await findPosition();
    if (typeof position === 'string') return alertNoPosition(position);
    const request = onboardingRequest(registration, origin, position);
    const { vehicle } = session.shopperDetails;
    // Another vehicle has another plate, which is asked for next. The session lacks the last one if
    // the response to its save was lost.
    if (vehicle && vehicle.type !== vehicleType) {
      request.shopperDetails.vehicle = { type: vehicleType, licensePlateNumber: '' };
    }
    await updateUserDataHandler(request);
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
    setPrefilled(undefined);
    await updatePrivacyPolicy();
    await updateUserData();
    await updateStageInERP(STAGES_ERP.USER_REGISTERED);
    navigation.navigate('KnowYourCostumerScreen', { isCorrecting: true });
  }

  return {
    form,
    isBusy,
    onLeaveName: () => form.tidy('name', (text) => cleanName(text, shown?.name)),
    onLeaveLastName: () => form.tidy('lastName', (text) => cleanName(text, shown?.lastName)),
    onNextButtonPress: () => void runExclusive(submit),
  };
}
