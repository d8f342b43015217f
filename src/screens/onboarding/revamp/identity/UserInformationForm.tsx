/*
 * Renders the personal information fields that the worker's country and vehicle call for.
 * informationFields gives the fields and their order, the table here gives each one its label and
 * input settings, and choicesOf gives the options of the lists. Values and errors live in the form
 * passed in, so this component keeps no state of its own. Edits go back through the form's change,
 * with one extra step when the state is changed.
 */
import { type PickerOption } from '@/app-components/form/picker/options';
import { strings, type TextKey } from '@/locales';
import { type OnboardingData } from '@/model/Onboarding';
import { testids } from '@/theme/testids';
import { DropdownComponent, InputComponent } from '../../shared/fields';
import { type FormFields } from '../../shared/useFormFields';
import {
  choicesOf,
  emptyInformation,
  type InformationField,
  informationFields,
  type UserInformation,
  type Validations,
} from './identityRules';

const ids = testids.onboardingRevamp.documentsScreen;

/**
 * label is a key into strings, looked up at render time. maxLength and isTrimmed have an effect on
 * text inputs only.
 */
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

type Props = {
  form: FormFields<UserInformation>;
  onboardingData: OnboardingData | undefined;
  validations: Validations;
};

export function UserInformationForm({ form, onboardingData, validations }: Props) {
  const { values, errors, change } = form;
  // Takes the state's text and not its id, because the cities are keyed by that text.
  const answers = choicesOf(onboardingData, values.state.value);

  function onSelect(field: InformationField, option: PickerOption) {
    // Picking the same state again keeps the city. Another state clears it, as the old city would
    // not be among the new options.
    if (field === 'state' && option.value !== values.state.value) {
      form.setValues({ ...values, municipality: emptyInformation.municipality });
    }
    // Runs after the reset above, so change has to build on the latest values; working from the
    // older ones would bring the old city back.
    change(field, option);
  }

  return informationFields(validations).map((field) => {
    // What remains in input after label and testId are taken out is spread onto InputComponent, so
    // a new input setting needs an entry in the table and no change here.
    const { label, testId, ...input } = fields[field];
    const value = values[field];
    // The type of the value picks the control: a string gets a text input and an option gets a
    // dropdown. A field's start value in emptyInformation therefore decides how it is drawn.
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
