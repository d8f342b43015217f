/*
 * Holds the checks and request bodies of the first flow as plain functions that keep no state and
 * send nothing. Form values and the session's profile go in; error maps, event properties or a
 * UserDataUpdate come out. Whether the worker came from the CRM and which country applies decide
 * the fields, so a check and the body that sends its field have to branch on the same conditions.
 */
import { deepMerge } from '@/lib/deepMerge';
import { strings } from '@/locales';
import { type OnboardingData, type UserDataUpdate } from '@/model/Onboarding';
import { type ShopperDetails, UserTypeId } from '@/model/User';
import { calendarDate } from '@/screens/onboarding/shared/registrationRules';
import {
  USER_TYPES,
  USER_TYPES_LIST,
  userTypesByCountry,
  type UserType,
} from '@/services/account/userTypes';
import { forCountry, getInvoicingAvailable, isMexicoCountry } from '@/services/format/countries';
import { isDateValid } from '@/services/format/dates';
import {
  cleanDocumentNumber,
  isEmailValid,
  isReferralCodeValid,
  isValidAddress,
  isValidName,
  isValidRfc,
  isValidRut,
  isZipcodeValidFromBrazil,
} from '@/services/format/validators';
import { isFromCrm, namesOf, personalDataOf, type SignupProfile } from '../profileFields';
import { type PhotoIds } from '../useIdentityPhotos';

/**
 * The type of the form is derived from these values, so birthday is cast: a bare null would not
 * admit a Date later.
 */
export const emptyPersonalForm = {
  name: '',
  firstSurname: '',
  secondSurname: '',
  birthday: null as Date | null,
  email: '',
  rut: '',
  address: '',
  documentNumber: '',
};
type PersonalForm = typeof emptyPersonalForm;

const rutOf = (form: PersonalForm) => cleanDocumentNumber(form.rut, 'rut');

/**
 * Maps each checked field to its error text, with '' for a field that passes. For a CRM profile
 * the name, surname and email keys are absent, because those values are sent from the profile and
 * not from the form; rut and address are checked for Chile only.
 */
export function personalErrors(form: PersonalForm, profile: SignupProfile, isChile: boolean) {
  return {
    ...(!isFromCrm(profile) && {
      name: isValidName(form.name, 'name'),
      firstSurname: isValidName(form.firstSurname, 'lastname1'),
      email: isEmailValid(form.email),
    }),
    birthday: form.birthday && isDateValid(form.birthday) ? '' : strings.wrongBirthday,
    ...(isChile && { rut: isValidRut(rutOf(form)), address: isValidAddress(form.address) }),
    documentNumber: isValidName(form.documentNumber, 'documentID'),
  };
}

const crmFieldsOf = (profile: SignupProfile) => ({
  origin: profile.origin,
  state: profile.state,
  municipality: profile.municipality,
  shopperDetails: profile.shopperDetails,
  source: profile.sourceUser,
  userType: profile.userType,
});

function personalFields(form: PersonalForm, profile: SignupProfile) {
  const birthday = calendarDate(form.birthday);
  // The birthday follows the spread of personalDataOf, so the date from the form wins over the one
  // in the profile. Names and email stay those of the CRM.
  if (isFromCrm(profile)) return { ...personalDataOf(profile), birthday, ...crmFieldsOf(profile) };
  const { name, firstSurname, secondSurname, email } = form;
  return { name, firstSurname, secondSurname, email, birthday };
}

/** The properties of "sign_up_next". */
export const personalEvent = (form: PersonalForm, profile: SignupProfile, success: boolean) => ({
  ...personalFields(form, profile),
  ...(!isFromCrm(profile) && { birthday: form.birthday }),
  success,
  origin: profile.origin,
});

/**
 * The shopperDetails key comes after the spread and so replaces the one from crmFieldsOf. The
 * imported details are spread in again to keep keys such as the vehicle, while document is set
 * anew.
 */
export const personalBody = (
  form: PersonalForm,
  profile: SignupProfile,
  isChile: boolean,
  photoIds: PhotoIds,
): UserDataUpdate => ({
  ...personalFields(form, profile),
  shopperDetails: {
    ...(isFromCrm(profile) && profile.shopperDetails),
    document: { documentNumber: form.documentNumber, ...photoIds },
    ...(isChile && { rut: rutOf(form), address: form.address }),
  },
});

/** The texts are null until something is typed, and are sent that way. */
export const emptyPlaceForm = {
  state: '',
  municipality: '',
  source: '',
  referralCode: null as string | null,
  zipCode: null as string | null,
  rfcNumber: null as string | null,
};
type PlaceForm = typeof emptyPlaceForm;

/** The answers that the CRM has supplied; empty where the worker must choose. */
export function knownPlace(profile: SignupProfile, states: OnboardingData['states'] | undefined) {
  // The text 'unknown' counts as no answer: known('unknown') and known(null) both give '', and so
  // does any value when the profile is not from the CRM.
  const known = (value: string | null | undefined) =>
    isFromCrm(profile) && value && value !== 'unknown' ? value : '';
  const state = known(profile.state);
  const municipality = known(profile.municipality);
  // A state that the options lack has no cities to choose from.
  const isDeadEnd = !municipality && states && !states[state];
  // If the CRM gives state 'X' without a city and the options lack 'X', the state comes back as ''
  // and the worker picks one. With a known city, or before the options have loaded, 'X' is kept.
  return { state: isDeadEnd ? '' : state, municipality, source: known(profile.sourceUser) };
}

export function placeErrors(form: PlaceForm, country: string | undefined) {
  return {
    state: form.state ? '' : strings.signupErrorState,
    municipality: form.municipality ? '' : strings.signupErrorCity,
    source: form.source ? '' : strings.signupErrorOption,
    referralCode: isReferralCodeValid(form.referralCode) ?? '',
    zipCode: country === 'BR' ? isZipcodeValidFromBrazil(form.zipCode) : '',
    rfcNumber: isMexicoCountry(country) ? (isValidRfc(form.rfcNumber) ?? '') : '',
  };
}

export function placeBody(form: PlaceForm, country: string | undefined): UserDataUpdate {
  // Both are taken out of the spread so that only the one that applies is put back: Mexico sends
  // rfcNumber inside shopperDetails.document and no zipCode, other countries send zipCode at the
  // top level and no rfcNumber.
  const { rfcNumber, zipCode, ...answers } = form;
  return {
    ...answers,
    ...(isMexicoCountry(country) ? { shopperDetails: { document: { rfcNumber } } } : { zipCode }),
    toActive: false,
  };
}

/** `saved` is the `placeBody` just accepted, which `profile` may predate. */
export function crmActivationBody(profile: SignupProfile, saved: UserDataUpdate): UserDataUpdate {
  const { birthday, username, email, origin, userType } = profile;
  // Sends toActive as true where placeBody sent false. Outside Mexico the saved body has no
  // shopperDetails, so the profile's details are merged with an empty object.
  return {
    birthday,
    username,
    email,
    ...namesOf(profile),
    shopperDetails: deepMerge(profile.shopperDetails, saved.shopperDetails ?? {}),
    toActive: true,
    origin,
    state: saved.state,
    municipality: saved.municipality,
    source: saved.source,
    userType,
  };
}

/** A failed registration only matters where there is invoicing. */
export const countsAsInvoicingUser = (isRegistered: boolean, country: string | undefined) =>
  isRegistered || !getInvoicingAvailable(country);

export const userTypesOf = (country: string | undefined) =>
  forCountry(userTypesByCountry, country) ?? USER_TYPES_LIST;

/** A type that needs no vehicle ends the sign-up. */
export const isFinalType = (type: UserType) =>
  type !== USER_TYPES.SHOPPER && type !== USER_TYPES.DELIVERY;

function workerBody(
  profile: SignupProfile,
  shopperDetails: ShopperDetails,
  userType: UserType,
  toActive: boolean,
): UserDataUpdate {
  const { birthday, gender, username, email } = profile;
  return {
    birthday,
    gender,
    username,
    email,
    ...namesOf(profile),
    shopperDetails,
    userTypeId: UserTypeId.STANDARD,
    userType,
    curp: '',
    toActive,
  };
}

/**
 * A shopper or courier is sent with toActive false, since the vehicle is still to come and
 * vehicleBody then sends true. Any other type is final and is activated by this body.
 */
export const userTypeBody = (profile: SignupProfile, type: UserType) =>
  workerBody(profile, {}, type, isFinalType(type));

/** Couriers are recorded as shoppers too. */
export const vehicleBody = (profile: SignupProfile, vehicle: Record<string, unknown>) =>
  workerBody(profile, { vehicle }, USER_TYPES.SHOPPER, true);
