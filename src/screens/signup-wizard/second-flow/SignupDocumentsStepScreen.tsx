/*
 * Asks for the document type and number, the RFC and the academic level, and saves them. On submit
 * the values are cleaned, checked, tracked and posted in that order, and only a successful post
 * leads to the pictures step. A failed check leaves its texts on the fields, to which bind
 * connects the form state by name.
 */
import { useRef } from 'react';
import { type ScrollView } from 'react-native';
import { useExclusive } from '@/lib/useExclusive';
import { strings } from '@/locales';
import { FormArea } from '@/screens/onboarding/shared/fields';
import { hasErrors } from '@/screens/onboarding/shared/registrationRules';
import { useFormFields } from '@/screens/onboarding/shared/useFormFields';
import { analyticsTrack } from '@/services/analytics';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { testids } from '@/theme/testids';
import { bind, ListField, RfcField, TextField } from '../fields';
import { useGoToStep } from '../useGoToStep';
import { useSignupWrites } from '../useSignupWrites';
import { FooterView } from './FooterView';
import { headerStates, HeaderView } from './HeaderView';
import {
  ACADEMIC_LEVELS,
  cleanDocuments,
  DOCUMENT_TYPES,
  documentsBody,
  documentsErrors,
  emptyDocumentsForm,
} from './secondFlowRules';
import { StepFrame } from './StepFrame';

export function SignupDocumentsStepScreen({
  navigation,
}: ScreenProps<'SignupDocumentsStepScreen'>) {
  const session = useSession();
  const { postUserData } = useSignupWrites();
  const goToStep = useGoToStep(navigation);
  // One flag covers the whole submit, from the checks to the navigation, and feeds both the frame
  // and the footer's button.
  const { isBusy, runExclusive } = useExclusive();
  const form = useFormFields(emptyDocumentsForm);
  const scrollView = useRef<ScrollView>(null);

  async function submit() {
    // The checks, the event and the request share this cleaned copy, so what is sent is exactly
    // what was checked.
    const values = cleanDocuments(form.values);
    const errors = documentsErrors(values);
    form.setErrors(errors);
    // Only an error on the document number scrolls to the end; errors on the other fields show
    // where they are without moving the view.
    if (errors.documentNumber) scrollView.current?.scrollToEnd();
    if (hasErrors(errors)) return;
    analyticsTrack('sign_up_done', values);
    // A failed post ends here, before the refresh and the navigation, so the worker keeps the
    // filled form and can submit again.
    if (!(await postUserData(documentsBody(values, session)))) return;
    // Not awaited, so the pictures step can open while the session still holds the data from
    // before this save.
    void session.updateUserData();
    goToStep('SignupPicturesStepScreen');
  }

  return (
    <StepFrame navigation={navigation} title={strings.signupIdentityHeaderTitle} isLoading={isBusy}>
      <FormArea ref={scrollView}>
        <HeaderView step={headerStates.DOCUMENTS} />
        <ListField
          {...bind(form, 'documentType')}
          title={strings.signupDocumentType}
          options={DOCUMENT_TYPES}
        />
        <TextField
          {...bind(form, 'documentNumber')}
          title={strings.signupDocumentNumber}
          placeholder={strings.signupDocumentNumberPlaceholder}
          autoCapitalize="characters"
          isTrimmed
        />
        <RfcField {...bind(form, 'rfcNumber')} />
        <ListField
          {...bind(form, 'academicLevel')}
          title={strings.signupAcademicLevel}
          options={ACADEMIC_LEVELS}
        />
      </FormArea>
      <FooterView
        showHelp
        buttonPressHandler={() => void runExclusive(submit)}
        isLoading={isBusy}
        testID={testids.registerScreen.next2Button}
      />
    </StepFrame>
  );
}
