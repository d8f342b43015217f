import { type PickerOption } from '@/app-components/form/picker/options';
import { strings } from '@/locales';
import { type UserDataUpdate } from '@/model/Onboarding';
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
  | 'shopperDetails'
>;

export const identityStages = ['information', 'documents', 'completed'] as const;
export type IdentityStage = (typeof identityStages)[number];

/** The first stage whose data the profile lacks. */
export function identityStageOf({ document }: ShopperDetails): IdentityStage {
  if (!document?.documentNumber) return 'information';
  return document.frontSideId ? 'completed' : 'documents';
}

/** What decides which fields and photos are asked for. */
export type Validations = {
  country: string;
  hasCar: boolean;
  typeOfCar: string;
  hasVaccinationCard: boolean;
};

export function validationsOf({ country = '', shopperDetails }: Profile): Validations {
  const typeOfCar = shopperDetails.vehicle?.type || 'none';
  const hasVaccinationCard = shopperDetails.document?.hasVaccinationCard === true;
  return { country, hasCar: typeOfCar !== 'none', typeOfCar, hasVaccinationCard };
}

const noChoice: PickerOption = { id: '', value: '' };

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
  return (Object.keys(isAsked) as InformationField[]).filter((field) => isAsked[field]);
}

export function informationErrors(form: UserInformation, validations: Validations) {
  const { typeOfCar, country } = validations;
  const required = ({ value }: PickerOption, message: string) => (value ? '' : message);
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
  return Object.fromEntries(informationFields(validations).map((field) => [field, errors[field]]));
}

/** The query of the duplicate check. Plates are unique only in Chile. */
export function duplicateQuery(form: UserInformation, { country, hasCar }: Validations): string {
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
  const { country, hasCar } = validationsOf(profile);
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

export const activationBody = (
  profile: Profile,
  location: DeviceLocation | undefined,
): UserDataUpdate => ({
  ...profileFields(profile),
  shopperDetails: { ...profile.shopperDetails, ...(location && { location }) },
  toActive: true,
});
