import { type PickerOption } from '@/app-components/form/picker/options';
import { strings, type TextKey } from '@/locales';
import { type OnboardingData } from '@/model/Onboarding';
import { testids } from '@/theme/testids';
import { DropdownComponent, InputComponent } from '../../shared/fields';
import { type FormFields } from '../../shared/useFormFields';
import { optionsOf } from '../../shared/useOnboardingData';
import {
  emptyInformation,
  type InformationField,
  informationFields,
  type UserInformation,
  type Validations,
} from './identityRules';

const ids = testids.onboardingRevamp.documentsScreen;

type Field = { label: TextKey; testId: string; maxLength?: number; isTrimmed?: boolean };

/** `maxLength` must not cut what the validators accept, such as an RFC with its hyphens. */
const fields: Record<InformationField, Field> = {
  documentType: { label: 'signupDocumentType', testId: ids.selectDocumentType },
  documentNumber: {
    label: 'signupDocumentNumber',
    testId: ids.inputDocumentNumber,
    isTrimmed: true,
  },
  rfcNumber: { label: 'signupRFCNumber', testId: ids.inputRFCNumber, isTrimmed: true },
  state: { label: 'signupPickState', testId: ids.selectState },
  municipality: { label: 'signupPickYourCity', testId: ids.selectMunicipality },
  address: { label: 'addressInputSignup', testId: ids.inputAddress },
  source: { label: 'signupHowFoundOut', testId: ids.selectSource },
  plateNumber: { label: 'vehiclePlate', testId: ids.inputPlate, maxLength: 13 },
  plateType: { label: 'vehiclePlateType', testId: ids.selectPlateType },
  vaccinationCard: { label: 'hasVaccinationCard', testId: ids.selectVaccinationCard },
  academicLevel: { label: 'signupAcademicLevel', testId: ids.selectAcedemicLevel },
  cep: { label: 'signupCEPNumber', testId: ids.inputCEP, maxLength: 13 },
};

const byPosition = (texts: readonly string[] = []) =>
  texts.map((value, index) => ({ id: String(index), value }));

const onboardingAnswers = (
  data: OnboardingData | undefined,
  state: string,
): Partial<Record<InformationField, PickerOption[]>> => ({
  documentType: optionsOf(data?.document_type),
  state: byPosition(Object.keys(data?.states ?? {})),
  municipality: byPosition(data?.states[state]),
  source: byPosition(data?.sources),
  academicLevel: optionsOf(data?.academic_level),
  plateType: [
    { id: 'even', value: strings.evenPlate },
    { id: 'odd', value: strings.oddPlate },
    { id: 'white', value: strings.whitePlate },
  ],
  vaccinationCard: [
    { id: 'yes', value: strings.yes },
    { id: 'no', value: strings.no },
  ],
});

type Props = {
  form: FormFields<UserInformation>;
  onboardingData: OnboardingData | undefined;
  validations: Validations;
};

export function UserInformationForm({ form, onboardingData, validations }: Props) {
  const { values, errors, change } = form;
  const answers = onboardingAnswers(onboardingData, values.state.value);

  function onSelect(field: InformationField, option: PickerOption) {
    if (field === 'state' && option.value !== values.state.value) {
      form.setValues({ ...values, municipality: emptyInformation.municipality });
    }
    change(field, option);
  }

  return informationFields(validations).map((field) => {
    const { label, testId, ...input } = fields[field];
    const value = values[field];
    return typeof value === 'string' ? (
      <InputComponent
        {...input}
        key={field}
        title={strings[label]}
        value={value}
        error={errors[field]}
        autoCapitalize="characters"
        onChangeText={(text) => change(field, text)}
        testId={testId}
      />
    ) : (
      <DropdownComponent
        key={field}
        question={strings[label]}
        options={answers[field] ?? []}
        selectedValue={value.value}
        error={errors[field]}
        onSelectHandler={(option) => onSelect(field, option)}
        testId={testId}
      />
    );
  });
}
