import { strings } from '@/locales';
import { type Country } from '@/platform/settings.types';
import { forCountry } from './countries';

type MaybeString = string | null | undefined;

// Despite their names, these return the error message to show, except for `validatePlateNumber`. For
// valid input some return '' and others null. Callers compare strictly, so do not swap one for the
// other.

const patterns = {
  email:
    /^(([^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*)|(".+"))@((\[\d{1,3}\.\d{1,3}\.\d{1,3}\.\d{1,3}\])|(([a-zA-Z\d-]+\.)+[a-zA-Z]{2,}))$/,
  rfc: /^[A-ZÑ&]{3,4} ?(- ?)?\d{2}(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01]) ?(- ?)?[A-Z\d]{2}[A\d]$/,
  curp: /^[A-Z][AEIOUX][A-Z]{2}\d{2}(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])[HMX](AS|BC|BS|CC|CL|CM|CS|CH|DF|DG|GT|GR|HG|JC|MC|MN|MS|NE|NT|NL|OC|PL|QT|QR|SP|SL|SR|TC|TS|TL|VZ|YN|ZS)[B-DF-HJ-NP-TV-Z]{3}[A-Z\d]\d$/,
  cpf: /^\d{3}\.\d{3}\.\d{3}-\d{2}$/,
  rut: /^\d{7,8}-[\dK]$/,
};

const emptyNames: Record<string, () => string> = {
  name: () => strings.emptyName,
  lastname1: () => strings.emptyLastName1,
  lastname2: () => strings.emptyLastName2,
  documentID: () => strings.emptyDocumentID,
};

export function isValidName(value: MaybeString, kind = 'none'): string {
  if (value) return '';
  return emptyNames[kind]?.() ?? strings.emptyInput;
}

export function isEmailValid(value: MaybeString): string {
  if (!value) return strings.emptyEmail;
  return patterns.email.test(value) ? '' : strings.wrongEmail;
}

export function isPhoneNumberValid(value: MaybeString): string | null {
  if (!value) return strings.emptyPhone;
  return /^\d+$/.test(value) ? null : strings.signupErrorPhoneInvalid;
}

export function isReferralCodeValid(value: MaybeString): string | null {
  return !value || /^[A-Z\d]{8}$/.test(value) ? null : strings.signupErrorFriendCodeInvalid;
}

export function validateSignupInput(value: MaybeString, field: string): string | null {
  if (value) return null;
  if (field === 'documentNumber') return strings.signupDocumentNumberError;
  if (field === 'rfcNumber') return strings.signupRFCNumberError;
  return strings.signupDocumentTypeError;
}

export function isValidRfc(value: MaybeString): string | null {
  return value && patterns.rfc.test(value) ? null : strings.signupRFCNumberError;
}

export function isValidCep(value: MaybeString): string {
  return /^\d{5}-?(\d{3})?$/.test(value ?? '') ? '' : strings.signupErrorCep;
}

export function isZipcodeValidFromBrazil(value: MaybeString): string {
  if (!value) return strings.CEPError;
  return /^\d{5}-\d{3}$/.test(value) ? '' : strings.CEPErrorValidation;
}

export function isValidAddress(value: MaybeString): string {
  if (!value) return strings.addressInputSignupEmpty;
  const isPlain = /^[\p{L}\p{M}\d\s'’]{4,255}$/u.test(value);
  return isPlain ? '' : strings.addressInputSignupCharactersError;
}

/** Brazil's tax id: nine digits followed by two check digits. */
export function isValidCpf(value: MaybeString): string {
  if (!patterns.cpf.test(value ?? '')) return strings.cpfFormatError;
  const digits = (value ?? '').replace(/\D/g, '').split('').map(Number);
  const checkDigit = (length: number) => {
    const sum = digits.slice(0, length).reduce((s, d, i) => s + d * (length + 1 - i), 0);
    return ((sum * 10) % 11) % 10;
  };
  const valid =
    new Set(digits).size > 1 && checkDigit(9) === digits[9] && checkDigit(10) === digits[10];
  return valid ? '' : strings.signupDocumentNumberError;
}

const CURP_ALPHABET = '0123456789ABCDEFGHIJKLMNÑOPQRSTUVWXYZ';

/** Mexico's population id: 17 characters followed by a check digit. */
export function isValidCurp(value: MaybeString): string | null {
  if (!value || !patterns.curp.test(value)) return strings.signupCurpError;
  const sum = value
    .slice(0, 17)
    .split('')
    .reduce((s, char, i) => s + CURP_ALPHABET.indexOf(char) * (18 - i), 0);
  return Number(value[17]) === (10 - (sum % 10)) % 10 ? null : strings.signupCurpError;
}

/** Chile's national id: a mod 11 check character, with weights 2 to 7 from the right. */
export function isValidRut(value: MaybeString): string {
  if (!value) return strings.rutInputSignupEmpty;
  if (!patterns.rut.test(value)) return strings.rutInputSignupCharactersError;
  const [body = '', check] = value.split('-');
  const sum = body
    .split('')
    .reverse()
    .reduce((s, digit, i) => s + Number(digit) * (2 + (i % 6)), 0);
  const expected = '0K987654321'[sum % 11];
  return check === expected ? '' : strings.rutInputSignupFormatError;
}

const documents = new Map([
  ['rut', /^\d{7,8}-[A-Z\d]$/],
  ['fm3', /^[A-Z]{3}\d{17}$/],
  ['ine', /^[A-Z]{6}\d{8}[HM]\d{3}$/],
  ['cc', /^[1-9]\d{4,11}$/],
  ['ce', /^[A-Za-z\d]{5,15}$/],
  ['pep', /^[A-Za-z\d]{10,15}$/],
  ['ppt', /^[A-Za-z\d]{5,15}$/],
  ['passport', /^[A-Za-z\d]{5,15}$/],
  ['cedula_de_identidad', /^[A-Za-z\d]{9}$/],
  ['dni', /^[A-Za-z\d]{8}$/],
  ['carne_de_extranjeria', /^[A-Za-z\d]{5,15}$/],
  ['permiso_temporal_de_permanencia', /^[A-Za-z\d]{7}$/],
]);

const withoutSeparators = (text: string) => text.replace(/[\s.-]/g, '');

/**
 * A document's number as the backend stores it, from one typed as printed: "1.020.345.678" becomes
 * "1020345678". Validate and send this one.
 */
export function cleanDocumentNumber(value: string, kind: string): string {
  const type = kind.toLowerCase();
  // Without its hyphen, a RUT that lacks the check digit could pass for a shorter one.
  if (type === 'rut') return value.replace(/[\s.]/g, '').toUpperCase();
  const bare = withoutSeparators(value);
  // Peru prints a check digit after a DNI's eight characters.
  if (type === 'dni' && bare.length === 9) {
    return withoutSeparators(value.replace(/-\s*[A-Za-z\d]\s*$/, ''));
  }
  if (type === 'cpf') return bare.replace(/^(\d{3})(\d{3})(\d{3})(\d{2})$/, '$1.$2.$3-$4');
  if (['curp', 'fm3', 'ine'].includes(type)) return bare.toUpperCase();
  return documents.has(type) ? bare : value;
}

/** `kind` is one of the backend's document types for the worker's country. */
export function validateDocumentNumber(value: MaybeString, kind: string): string {
  if (kind === 'cpf') return isValidCpf(value);
  if (kind === 'curp') return isValidCurp(value) ?? '';
  if (kind === 'rut') return isValidRut(value);
  const pattern = documents.get(String(kind).toLowerCase());
  return !pattern || pattern.test(value ?? '') ? '' : strings.signupDocumentNumberError;
}

const plates: Record<Country, { car: RegExp; moto?: RegExp }> = {
  BR: { car: /^[A-Z\d]{6,7}$/ },
  // Colombia's older motorcycle plates lack the final letter.
  CO: { car: /^[A-Z\d]{6}$/, moto: /^[A-Z\d]{5,6}$/ },
  // Costa Rica's light trucks have "CL" before up to six digits, which belongs to the plate.
  CR: { car: /^([A-Z\d]{4,6}|CL\d{5,6})$/, moto: /^[A-Z\d]{4,6}$/ },
  MX: { car: /^[A-Z\d]{6,7}$/, moto: /^[A-Z\d]{5,7}$/ },
  PE: { car: /^[A-Z\d]{5,6}$/, moto: /^[A-Z\d]{5,7}$/ },
  // Chile's older plate formats match anywhere in the string.
  CL: {
    car: /^[BCDFGHJ-NP-TV-Z]{4}\d{2}|[A-Z]{2}\d{4}|PR\d{3,4}/,
    moto: /^[BCDFGHJ-NP-TV-Z]{2}\d{3}|^[BCDFGHJ-NP-TV-Z]{4}\d\b|[A-Z]{3}\d{2}/,
  },
};

export function validatePlateNumber(plate: MaybeString, vehicle: string, country: string): boolean {
  const rules = forCountry(plates, country);
  const pattern = (vehicle === 'moto' && rules?.moto) || rules?.car;
  return pattern ? pattern.test(plate ?? '') : !!plate;
}

/**
 * The same as `cleanDocumentNumber` for a plate: "abc-123" becomes "ABC123". One that is valid with
 * its hyphen keeps it: Chile's registration papers add a check digit ("BBCL12-5"). Costa Rica prints
 * "MOT" before a motorcycle's number, which is not part of it.
 */
export function cleanPlateNumber(plate: string, vehicle: string, country: string): string {
  const text = plate.replace(/\s/g, '');
  if (validatePlateNumber(text, vehicle, country)) return text;
  const bare = withoutSeparators(text).toUpperCase();
  return country === 'CR' && vehicle === 'moto'
    ? bare.replace(/^MOT(?=(\d{4,6}|\d{3}[A-Z]{3})$)/, '')
    : bare;
}
