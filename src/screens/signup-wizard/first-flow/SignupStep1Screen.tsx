/*
 * Collects the names, birthday, email and identity document of a new worker. usePersonalStep owns
 * the form, the photos and the press on the button, while this screen decides which inputs appear.
 * Each input reads from and writes to the form through `bind`, and isBusy drives both the frame
 * and the button.
 */
import { strings } from '@/locales';
import { FormArea } from '@/screens/onboarding/shared/fields';
import { cleanName } from '@/services/format/formatters';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { testids } from '@/theme/testids';
import { bind, BirthdayField, EmailField, ReadOnlyField, TextField } from '../fields';
import { IdentityPhotoFields } from '../IdentityPhotoFields';
import { isFromCrm, namesOf } from '../profileFields';
import { FooterView } from './FooterView';
import { StepFrame } from './StepFrame';
import { usePersonalStep } from './usePersonalStep';

/**
 * The order here is the order on screen. `as const` keeps the literal types, which are needed
 * because each entry indexes the form, the locale strings and the test ids.
 */
const nameFields = [
  { field: 'name', label: 'names', testId: 'inputNames' },
  { field: 'firstSurname', label: 'surname', testId: 'inputSurname' },
  { field: 'secondSurname', label: 'motherMaidenName', testId: 'inputMotherMaidenName' },
] as const;

/** Personal data and the identity document. */
export function SignupStep1Screen({ navigation }: ScreenProps<'SignupStep1Screen'>) {
  const profile = useSession();
  const { form, photos, isChile, isBusy, onNextButtonPress } = usePersonalStep(navigation);
  // For an imported profile the names and the email come from the session as plain text, so this
  // step offers no way to edit them. The birthday, the document number and the photos stay
  // editable.
  const isImported = isFromCrm(profile);
  const ids = testids.registerScreen;

  // When a name input loses focus, its text is passed through cleanName along with the session's
  // name for the same field. The `rut` and `address` inputs are mounted for Chile alone, so
  // elsewhere the user cannot fill them in here.
  return (
    <StepFrame navigation={navigation} isEntry isLoading={isBusy}>
      <FormArea errorReports={form.errorReports}>
        {nameFields.map(({ field, label, testId }) =>
          isImported ? (
            <ReadOnlyField key={field} title={strings[label]} value={namesOf(profile)[field]} />
          ) : (
            <TextField
              key={field}
              {...bind(form, field)}
              onBlur={() => form.tidy(field, (name) => cleanName(name, namesOf(profile)[field]))}
              title={strings[label]}
              testId={ids[testId]}
            />
          ),
        )}
        <BirthdayField {...bind(form, 'birthday')} />
        {isImported ? (
          <ReadOnlyField title={strings.email} value={profile.email} />
        ) : (
          <EmailField {...bind(form, 'email')} />
        )}
        {isChile ? (
          <>
            <TextField
              {...bind(form, 'rut')}
              title={strings.rutInputSignup}
              autoCapitalize="characters"
              testId={ids.inputRut}
            />
            <TextField
              {...bind(form, 'address')}
              title={strings.addressInputSignup}
              testId={ids.inputAddress}
            />
          </>
        ) : null}
        <TextField
          {...bind(form, 'documentNumber')}
          title={strings.documentID}
          autoCapitalize="none"
          maxLength={25}
          testId={ids.inputDocumentID}
        />
        <IdentityPhotoFields photos={photos} />
      </FormArea>
      <FooterView
        buttonPressHandler={onNextButtonPress}
        isLoading={isBusy}
        testID={ids.nextButton}
      />
    </StepFrame>
  );
}
