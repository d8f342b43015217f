import dayjs from 'dayjs';
import { strings } from '@/locales';
import { type OnboardingRequest } from '@/model/Onboarding';
import { referralErrorFlags } from '@/services/account/errorCodes';
import { type ApiError } from '@/services/api/clients';
import { isDateValid } from '@/services/format/dates';
import { cleanName } from '@/services/format/formatters';
import { isEmailValid, isReferralCodeValid, isValidName } from '@/services/format/validators';
import { type SessionState } from '@/services/session';

export type Surnames = { firstSurname: string; secondSurname: string };

type Names = Surnames & { name: string };

export type Registration = Surnames & {
  name: string;
  email: string;
  birthday: Date | null;
  vehicleType: string;
  referralCode: string;
};

/** A message for each field; empty where the field is valid. */
type RegistrationErrors = Record<
  'name' | 'lastName' | 'email' | 'birthday' | 'vehicleType' | 'referralCode',
  string
>;

/** The names as they are checked and sent, whereas a form keeps them as typed. */
export const cleanNames = <Form extends Names>(form: Form, known: Names): Form => ({
  ...form,
  name: cleanName(form.name, known.name),
  firstSurname: cleanName(form.firstSurname, known.firstSurname),
  secondSurname: cleanName(form.secondSurname, known.secondSurname),
});

const particles = '(da|das|de|del|do|dos|la|las|los) +';
/**
 * The first surname with the particles before it: "de la Cruz", "dos Santos". A saint's is two words
 * if another surname follows: "San Martín López", but not "Santa López" or "Santa de la Cruz".
 */
const firstSurnamePattern = new RegExp(
  `^(${particles}(?=\\S))*((san|santa|santo) +(?!${particles})(?=\\S+ +\\S))?\\S*`,
  'i',
);

/**
 * Splits the single surname field, as it was typed, after its first surname. `prefilled` is what a
 * CRM profile supplied: its second surname always wins, and an unedited first one stays whole.
 */
export function splitSurnames(
  lastName: string,
  prefilled?: { lastname1: string; lastname2: string },
): Surnames {
  if (prefilled?.lastname2 && lastName === prefilled.lastname1) {
    return { firstSurname: lastName, secondSurname: prefilled.lastname2 };
  }
  const surnames = cleanName(lastName, prefilled?.lastname1);
  const [firstSurname = ''] = firstSurnamePattern.exec(surnames) ?? [];
  const rest = surnames.slice(firstSurname.length + 1);
  return { firstSurname, secondSurname: prefilled?.lastname2 || rest };
}

type KnownWorker = Pick<
  SessionState,
  'name' | 'lastname1' | 'lastname2' | 'email' | 'birthday' | 'shopperDetails'
>;

/**
 * The registration form of a worker whom the platform knows. An import has no birthday yet, and its
 * second surname is kept but not shown. Who has registered before sees everything that was saved.
 */
export function knownRegistration(worker: KnownWorker) {
  const { name, lastname1, lastname2, email } = worker;
  const birthday = dayOf(worker.birthday);
  if (!birthday) return { name, lastName: lastname1, email };
  const lastName = [lastname1, lastname2].filter(Boolean).join(' ');
  const vehicleType = { id: worker.shopperDetails.vehicle?.type ?? '', value: '' };
  return { name, lastName, email, birthday, vehicleType, referralCode: '' };
}

/** The surnames in the form of `knownRegistration`, which an unedited field leaves as they are. */
export function surnamesIn(lastName: string, worker: KnownWorker | undefined): Surnames {
  const shown = worker && knownRegistration(worker).lastName;
  if (!worker || shown === worker.lastname1) return splitSurnames(lastName, worker);
  return lastName === shown
    ? { firstSurname: worker.lastname1, secondSurname: worker.lastname2 }
    : splitSurnames(lastName);
}

export function registrationErrors(form: Registration): RegistrationErrors {
  return {
    name: isValidName(form.name, 'name'),
    lastName: isValidName(form.firstSurname, 'lastname1'),
    email: isEmailValid(form.email),
    birthday: form.birthday && isDateValid(form.birthday) ? '' : strings.wrongBirthday,
    vehicleType: form.vehicleType ? '' : strings.selectVehicleType,
    referralCode: isReferralCodeValid(form.referralCode.toUpperCase()) ?? '',
  };
}

export const hasErrors = (errors: Record<string, string | null | undefined>): boolean =>
  Object.values(errors).some(Boolean);

/** The date in the phone's time zone, as the backend takes it; empty without a date. */
export const calendarDate = (date: Date | null | undefined): string =>
  date ? dayjs(date).format('YYYY-MM-DD') : '';

/** Reads the calendar day alone: as a UTC instant it would be the day before in the Americas. */
export function dayOf(stored: string): Date | null {
  const day = /^\d{4}-\d{2}-\d{2}/.exec(stored)?.[0];
  return day ? dayjs(day).toDate() : null;
}

export function onboardingRequest(
  form: Registration,
  origin: string,
  location?: OnboardingRequest['shopperDetails']['location'],
): OnboardingRequest {
  const { name, firstSurname, secondSurname, email, referralCode } = form;
  return {
    name,
    firstSurname,
    secondSurname,
    email,
    birthday: calendarDate(form.birthday),
    origin: origin === 'app' ? 'APP' : origin,
    toActive: false,
    shopperDetails: { vehicle: { type: form.vehicleType }, ...(location && { location }) },
    ...(referralCode && { referralCode: referralCode.toUpperCase() }),
  };
}

type RegistrationRefusal =
  { kind: 'referralCode'; message: string } | { kind: 'alreadyRegistered' } | { kind: 'network' };

/** Why a post to the onboarding endpoint failed. */
export function registrationRefusal(error: ApiError): RegistrationRefusal {
  switch (error.raw.response?.msg) {
    case referralErrorFlags.NOT_ENOUGH_TASKS:
      return { kind: 'referralCode', message: strings.referralErrorMinAmountTasks };
    case referralErrorFlags.MAX_REFERRALS_REACHED:
      return { kind: 'referralCode', message: strings.referralMaxAmountReferrals };
    case referralErrorFlags.REFERRAL_NOT_FOUND:
      return { kind: 'referralCode', message: strings.referralNotFound };
    case referralErrorFlags.USER_ALREADY_REGISTERED:
      return { kind: 'alreadyRegistered' };
    default:
      return { kind: 'network' };
  }
}
