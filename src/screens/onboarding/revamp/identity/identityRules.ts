/*
 * Holds the rules of the information stage as pure functions, from the options on offer to the
 * body that is saved. Everything starts from the profile: identityStageOf tells where the worker
 * resumes, and validationsOf reduces the profile to what the other rules need. The form is filled
 * by savedInformation, normalized by cleanInformation, then checked by informationErrors and sent
 * through duplicateQuery and informationBody. The checks and requests expect the cleaned form, so
 * cleaning has to come first. useIdentityCheck runs these steps and keeps the state.
 */
import { type PickerOption } from '@/app-components/form/picker/options';
import { strings } from '@/locales';
import { type OnboardingData, type UserDataUpdate } from '@/model/Onboarding';
import { type ShopperDetails } from '@/model/User';
import {
  cleanDocumentNumber,
  cleanPlateNumber,
  isValidAddress,
  isValidCep,
  isValidRfc,
  validateDocumentNumber,
  validatePlateNumber,
} from '@/services/format/validators';
import { type DeviceLocation } from '@/services/location/location';
import { type SessionState } from '@/services/session';
import { optionsOf } from '../../shared/useOnboardingData';

export type Profile = Pick<
  SessionState,
  | 'country'
  | 'name'
  | 'lastname1'
  | 'lastname2'
  | 'email'
  | 'birthday'
  | 'userType'
  | 'state'
  | 'municipality'
  | 'sourceUser'
  | 'zipCode'
  | 'shopperDetails'
>;

/**
 * The order matters: useIdentityCheck compares positions in this list to tell whether a stage lies
 * ahead.
 */
export const identityStages = ['information', 'documents', 'completed'] as const;
export type IdentityStage = (typeof identityStages)[number];

/**
 * A missing vehicle or type counts as 'none', hence || rather than ??.
 */
const typeOfCarIn = (vehicle: ShopperDetails['vehicle']) => vehicle?.type || 'none';

/** The first stage whose data the profile lacks. */
export function identityStageOf({ document, vehicle }: ShopperDetails): IdentityStage {
  // The document number is written by the first save, so without it nothing of this step has been
  // saved.
  if (!document?.documentNumber) return 'information';
  // Tested before the plate, so a worker whose photos are saved is not sent back for a missing
  // plate.
  if (document.frontSideId) return 'completed';
  const needsPlate = typeOfCarIn(vehicle) !== 'none';
  // A car without a plate gives 'information', while a car with plate 'A1' gives 'documents'. This
  // catches a worker who changed to a vehicle after saving the information.
  return needsPlate && !vehicle?.licensePlateNumber ? 'information' : 'documents';
}

/** What decides which fields and photos are asked for. */
export type Validations = {
  country: string;
  hasCar: boolean;
  typeOfCar: string;
  hasVaccinationCard: boolean;
};

/**
 * Reads the saved profile and not the form, so a vaccination card chosen in the form changes the
 * asked photos once the profile has it.
 */
export function validationsOf({ country = '', shopperDetails }: Profile): Validations {
  const typeOfCar = typeOfCarIn(shopperDetails.vehicle);
  // An unanswered question is undefined and counts here as no card; savedInformation keeps the two
  // apart.
  const hasVaccinationCard = shopperDetails.document?.hasVaccinationCard === true;
  return { country, hasCar: typeOfCar !== 'none', typeOfCar, hasVaccinationCard };
}

/**
 * One shared object for each open choice, so replace it and do not change it in place.
 */
const noChoice: PickerOption = { id: '', value: '' };

/**
 * Also defines the form's type: a string start value makes a text field, and noChoice makes a
 * list.
 */
export const emptyInformation = {
  documentType: noChoice,
  documentNumber: '',
  rfcNumber: '',
  state: noChoice,
  municipality: noChoice,
  address: '',
  source: noChoice,
  plateNumber: '',
  plateType: noChoice,
  vaccinationCard: noChoice,
  academicLevel: noChoice,
  cep: '',
};

export type UserInformation = typeof emptyInformation;
export type InformationField = keyof UserInformation;

/**
 * The id is the place in the list, so ['Radio', 'Otro'] gives 'Otro' the id '1'. Such an id holds
 * for that list only, which is why informationBody saves the text of the state, city and source.
 */
const byPosition = (texts: readonly string[] = []) =>
  texts.map((value, index) => ({ id: String(index), value }));

/** The options of each list. The cities are those of `state`. */
export const choicesOf = (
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

/** Only the fields that are filled in. */
export const answersIn = (form: UserInformation): Partial<UserInformation> =>
  Object.fromEntries(
    Object.entries(form).filter(([, answer]) =>
      typeof answer === 'string' ? answer : answer.value,
    ),
  );

/** The form as the worker saved it earlier. A choice that is not on offer is left open. */
export function savedInformation(profile: Profile, data: OnboardingData): UserInformation {
  // The name, birthday and similar fields are not part of this form, so only the shopper details
  // and a few profile fields are read.
  const { document, vehicle, address, academicLevel } = profile.shopperDetails;
  if (!document?.documentNumber) return emptyInformation;
  // The cities must be those of the saved state, as the form has no state chosen yet. An unknown
  // state gives no cities, so the city is left open as well.
  const choices = choicesOf(data, profile.state ?? '');
  // Some lists are saved by id, and others by text.
  const chosen = (field: InformationField, saved: unknown) =>
    choices[field]?.find(({ id, value }) => id === saved || value === saved) ?? noChoice;
  // Three cases: true selects 'yes', false selects 'no', and undefined matches no option, so the
  // question stays open.
  const hasCard = document.hasVaccinationCard;
  return {
    documentType: chosen('documentType', document.documentType),
    documentNumber: document.documentNumber,
    rfcNumber: document.rfcNumber ?? '',
    state: chosen('state', profile.state),
    municipality: chosen('municipality', profile.municipality),
    address: address ?? '',
    source: chosen('source', profile.sourceUser),
    plateNumber: vehicle?.licensePlateNumber ?? '',
    // That of the earlier vehicle stays in the profile.
    plateType: chosen('plateType', vehicle?.licensePlateNumber && vehicle.plateType),
    vaccinationCard: chosen('vaccinationCard', hasCard ? 'yes' : hasCard === false && 'no'),
    academicLevel: chosen('academicLevel', academicLevel),
    cep: profile.zipCode,
  };
}

/** Another vehicle has another plate. */
export const withoutPlate = (form: UserInformation): UserInformation => ({
  ...form,
  plateNumber: emptyInformation.plateNumber,
  plateType: emptyInformation.plateType,
});

/** The numbers as they are checked and sent, whereas the form keeps them as typed. */
export const cleanInformation = (
  form: UserInformation,
  { typeOfCar, country }: Validations,
): UserInformation => ({
  ...form,
  documentNumber: cleanDocumentNumber(form.documentNumber, form.documentType.id),
  rfcNumber: form.rfcNumber.toUpperCase(),
  plateNumber: cleanPlateNumber(form.plateNumber, typeOfCar, country),
});

/** The fields that a worker is asked for, in the form's order. */
export function informationFields({ country, hasCar }: Validations): InformationField[] {
  // The order of these keys is the order on screen. The Record type makes the compiler demand an
  // entry for each new field.
  const isAsked: Record<InformationField, boolean> = {
    documentType: true,
    documentNumber: true,
    rfcNumber: country === 'MX',
    state: true,
    municipality: true,
    address: country === 'CL',
    source: true,
    plateNumber: hasCar,
    plateType: country === 'CO' && hasCar,
    vaccinationCard: country === 'PE',
    academicLevel: country === 'MX',
    cep: country === 'BR',
  };
  // Example: Colombia with a motorcycle gives the five common fields, with plateNumber and
  // plateType after source.
  return (Object.keys(isAsked) as InformationField[]).filter((field) => isAsked[field]);
}

/**
 * Expects the form from cleanInformation, so that what is checked is what is sent.
 */
export function informationErrors(form: UserInformation, validations: Validations) {
  const { typeOfCar, country } = validations;
  const required = ({ value }: PickerOption, message: string) => (value ? '' : message);
  // Each field is checked here, whether it is asked for or not; the last line then keeps the asked
  // ones. A Mexican RFC check on a Chilean form is thus computed and dropped.
  const errors: Record<InformationField, string> = {
    documentType: required(form.documentType, strings.signupDocumentTypeError),
    documentNumber: validateDocumentNumber(form.documentNumber, form.documentType.id),
    rfcNumber: isValidRfc(form.rfcNumber) ?? '',
    state: required(form.state, strings.signupErrorState),
    municipality: required(form.municipality, strings.signupErrorCity),
    address: isValidAddress(form.address),
    source: required(form.source, strings.signupErrorOption),
    plateNumber: validatePlateNumber(form.plateNumber, typeOfCar, country)
      ? ''
      : strings.signupErrorPlateNumber,
    plateType: required(form.plateType, strings.signupErrorOption),
    vaccinationCard: required(form.vaccinationCard, strings.signupErrorOption),
    academicLevel: required(form.academicLevel, strings.signupAcademicLevelError),
    cep: isValidCep(form.cep),
  };
  // A valid field keeps its key with an empty message, so callers must look at the values and not
  // count the keys.
  return Object.fromEntries(informationFields(validations).map((field) => [field, errors[field]]));
}

/** The numbers that the duplicate check may find on the worker's own account. */
export function ownNumbers(form: UserInformation, { shopperDetails }: Profile) {
  const { document, vehicle } = shopperDetails;
  // Compares cleaned numbers with the saved ones, which were cleaned before they were sent. With
  // nothing saved both are false, since a string does not equal undefined.
  return {
    documentNumber: form.documentNumber === document?.documentNumber,
    plateNumber: form.plateNumber === vehicle?.licensePlateNumber,
  };
}

/** The query of the duplicate check. Plates are unique only in Chile. */
export function duplicateQuery(form: UserInformation, { country, hasCar }: Validations): string {
  // Spreading false adds nothing, so the plate is absent elsewhere. The number 'A 1&' with type
  // passport in Colombia gives documentNumber=A%201%26&documentType=passport&countryCode=CO.
  return Object.entries({
    documentNumber: form.documentNumber,
    documentType: form.documentType.id,
    countryCode: country,
    ...(country === 'CL' && hasCar && { plateNumber: form.plateNumber }),
  })
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');
}

/** The profile's fields that every save repeats. */
export const profileFields = (profile: Profile): UserDataUpdate => ({
  name: profile.name,
  firstSurname: profile.lastname1,
  secondSurname: profile.lastname2,
  email: profile.email,
  birthday: profile.birthday,
  state: profile.state,
  municipality: profile.municipality,
  source: profile.sourceUser,
  userType: profile.userType,
});

export function informationBody(
  form: UserInformation,
  profile: Profile,
  location: DeviceLocation | undefined,
): UserDataUpdate {
  // The vehicle comes from the profile, since this form asks for the plate but not for the vehicle
  // type.
  const { country, hasCar } = validationsOf(profile);
  // The form's state, city and source follow profileFields and so replace the saved ones; the
  // reverse order would send the old answers. The document and vehicle hold just what this stage
  // knows, and fields of other countries are left out rather than sent empty. Without a position
  // there is no location key.
  return {
    ...profileFields(profile),
    state: form.state.value,
    municipality: form.municipality.value,
    source: form.source.value,
    curp: form.documentNumber,
    zipCode: form.cep,
    shopperDetails: {
      document: {
        documentType: form.documentType.id,
        documentNumber: form.documentNumber,
        ...(country === 'MX' && { rfcNumber: form.rfcNumber }),
        ...(country === 'PE' && { hasVaccinationCard: form.vaccinationCard.id === 'yes' }),
      },
      vehicle: {
        type: profile.shopperDetails.vehicle?.type,
        ...(hasCar && { licensePlateNumber: form.plateNumber }),
        ...(hasCar && country === 'CO' && { plateType: form.plateType.id }),
      },
      ...(location && { location }),
      ...(country === 'CL' && { address: form.address }),
      ...(country === 'MX' && { academicLevel: form.academicLevel.id }),
    },
  };
}

/**
 * Sends back all saved shopper details, with a new position replacing the old one when there is
 * one. Without a position the saved one stays.
 */
export const activationBody = (
  profile: Profile,
  location: DeviceLocation | undefined,
): UserDataUpdate => ({
  ...profileFields(profile),
  shopperDetails: { ...profile.shopperDetails, ...(location && { location }) },
  toActive: true,
});
