/*
 * Turns a session into form values, normalises and checks them, and builds the request body from
 * them. Callers run cleanValues before errorsOf and updateBodyOf, so the text that was checked is
 * the text that is sent. The country flag decides whether the CURP and RFC follow Mexican rules.
 * Nothing here keeps state.
 */
import dayjs from 'dayjs';
import { strings } from '@/locales';
import { type UserDataUpdate } from '@/model/Onboarding';
import { dayOf } from '@/screens/onboarding/shared/registrationRules';
import { isDateValid } from '@/services/format/dates';
import {
  cleanDocumentNumber,
  isEmailValid,
  isValidCurp,
  isValidName,
  isValidRfc,
} from '@/services/format/validators';
import { type Session } from '@/services/session';

export type ProfileValues = {
  name: string;
  firstSurname: string;
  secondSurname: string;
  gender: string;
  birthday: Date;
  email: string;
  curp: string;
  rfc: string;
};

export type NameField = 'name' | 'firstSurname' | 'secondSurname';

type ProfileErrors = Partial<Record<keyof ProfileValues, string>>;

type Worker = Pick<
  Session,
  'name' | 'lastname1' | 'lastname2' | 'gender' | 'birthday' | 'email' | 'curp' | 'shopperDetails'
>;

/**
 * Missing codes become empty strings. A birthday that dayOf cannot supply starts as the current
 * moment.
 */
export const initialValuesOf = (worker: Worker): ProfileValues => ({
  name: worker.name,
  firstSurname: worker.lastname1,
  secondSurname: worker.lastname2,
  gender: worker.gender,
  birthday: dayOf(worker.birthday) ?? new Date(),
  email: worker.email,
  curp: worker.curp ?? '',
  rfc: worker.shopperDetails.document?.rfcNumber ?? '',
});

/** Onboarding stores any document's number as the CURP, so in Mexico only a valid one is final. */
export const isCurpEditable = (stored: string | null | undefined, isMexico: boolean): boolean =>
  isMexico ? isValidCurp(stored) !== null : !stored;

/** In Mexico the codes are checked, and sent, as they are printed. Elsewhere they are free text. */
export const cleanValues = (values: ProfileValues, isMexico: boolean): ProfileValues =>
  isMexico
    ? {
        ...values,
        curp: cleanDocumentNumber(values.curp, 'curp'),
        rfc: values.rfc.toUpperCase(),
      }
    : values;

/** The messages of the invalid fields. */
export function errorsOf(values: ProfileValues, isMexico: boolean): ProfileErrors {
  // The validators return a message for a bad value, so a truthy entry is an error. The second
  // surname has no entry and can stay empty.
  const results = {
    name: isValidName(values.name, 'name'),
    firstSurname: isValidName(values.firstSurname, 'lastname1'),
    gender: !values.gender && strings.emptyGender,
    birthday: !isDateValid(values.birthday) && strings.wrongBirthday,
    email: isEmailValid(values.email),
    curp: isMexico && isValidCurp(values.curp) && strings.invalidCurp,
    rfc: isMexico && isValidRfc(values.rfc),
  };
  // Dropping the falsy entries lets callers count keys: if only gender is empty, one key is left.
  return Object.fromEntries(Object.entries(results).filter(([, message]) => message));
}

/**
 * The names win when both ends have errors. An error in gender alone gives undefined.
 */
export function scrollTargetOf(errors: ProfileErrors): 'top' | 'end' | undefined {
  if (errors.name || errors.firstSurname) return 'top';
  return errors.birthday || errors.email || errors.curp || errors.rfc ? 'end' : undefined;
}

/**
 * The birthday is formatted in local time, which keeps the calendar day that was picked. Outside
 * Mexico, spreading false adds no shopperDetails key.
 */
export const updateBodyOf = (values: ProfileValues, isMexico: boolean): UserDataUpdate => ({
  name: values.name,
  firstSurname: values.firstSurname,
  secondSurname: values.secondSurname,
  email: values.email,
  birthday: dayjs(values.birthday).format('YYYY-MM-DD'),
  gender: values.gender,
  curp: values.curp,
  ...(isMexico && { shopperDetails: { document: { rfcNumber: values.rfc } } }),
});
