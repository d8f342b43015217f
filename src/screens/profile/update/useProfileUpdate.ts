/*
 * Runs the profile form: it loads fresh user data on opening, holds the fields, and saves them
 * when the worker presses the button. A press cleans the values, checks them, and either shows and
 * scrolls to the errors or sends the request. The values known at opening serve as the reference
 * for cleaning names.
 */
import { useEffect, useRef, useState } from 'react';
import { type ScrollView } from 'react-native';
import { pause } from '@/lib/pause';
import { useExclusive } from '@/lib/useExclusive';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { type UserDataUpdate } from '@/model/Onboarding';
import { showAlert } from '@/platform/dialogs/alert';
import { cleanNames } from '@/screens/onboarding/shared/registrationRules';
import { useFormFields } from '@/screens/onboarding/shared/useFormFields';
import { useProfileWrites } from '@/screens/onboarding/shared/useProfileWrites';
import { errorTrack } from '@/services/errors';
import { cleanName } from '@/services/format/formatters';
import { isValidRfc } from '@/services/format/validators';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { trackProfileEvent } from '../profileEvents';
import {
  cleanValues,
  errorsOf,
  initialValuesOf,
  isCurpEditable,
  type NameField,
  scrollTargetOf,
  updateBodyOf,
} from './updateRules';

const CONFIRMATION_DELAY_MS = 250;

export function useProfileUpdate({ navigation, route }: ScreenProps<'UpdateProfileScreen'>) {
  const session = useSession();
  const { saveProfile } = useProfileWrites();
  const { isBusy: isSaving, runExclusive } = useExclusive();
  // The state initialiser runs once, so a session reload while the form is open does not replace
  // this reference.
  const [known] = useState(() => initialValuesOf(session));
  const { values, errors, change, tidy, setErrors } = useFormFields(known);
  const scrollView = useRef<ScrollView>(null);
  const isMexico = session.country === 'MX';

  const { reload, onClose } = useStable({
    reload: session.updateUserData,
    onClose: () => route.params?.callback?.(),
  });
  // The cleanup calls the route's callback, so both functions need a stable identity. A new one on
  // some render would run the callback early and reload again.
  useEffect(() => {
    void reload();
    return onClose;
  }, [reload, onClose]);

  async function save(request: UserDataUpdate) {
    const { error, traceId } = await saveProfile(request);
    // A failure returns before the session is touched or the screen closes, so the worker can try
    // again.
    if (error) {
      errorTrack(new Error('update-user'), { error, request, traceId });
      showAlert('', strings.updateDataFail);
      return;
    }
    trackProfileEvent('profile_edit', session, request);
    // The backend sets this date too, but the digital ID must not wait for the reload.
    session.applySavedProfile({ updateDate: new Date().toISOString() });
    // Not awaited: the confirmation does not depend on the reload.
    void session.updateUserData();
    await pause(CONFIRMATION_DELAY_MS);
    showAlert('', strings.updateDataSuccess);
    // The worker may have left during the request.
    if (navigation.isFocused()) navigation.goBack();
  }

  function onPressSave() {
    // Both the check and the request use this cleaned copy, not the raw field values.
    const sent = cleanNames(cleanValues(values, isMexico), known);
    const found = errorsOf(sent, isMexico);
    // An empty result also clears the messages of an earlier press.
    setErrors(found);
    if (Object.keys(found).length === 0) {
      void runExclusive(() => save(updateBodyOf(sent, isMexico)));
    }
    const target = scrollTargetOf(found);
    if (target === 'top') scrollView.current?.scrollTo({ y: 0 });
    // Once the messages have made the form longer.
    if (target === 'end') requestAnimationFrame(() => scrollView.current?.scrollToEnd());
  }

  return {
    values,
    errors,
    isMexico,
    canEditCurp: isCurpEditable(session.curp, isMexico),
    canEditRfc: isValidRfc(session.shopperDetails.document?.rfcNumber) !== null,
    isSaving,
    scrollView,
    change,
    onLeaveName: (field: NameField) => tidy(field, (name) => cleanName(name, known[field])),
    onPressSave,
  };
}
