/*
 * Holds the rules of the second flow as plain functions that neither send requests nor keep state.
 * The welcome form passes through welcomeValues, which askedFields reuses, so the fields shown and
 * the data sent rest on the same values. The documents go through cleanDocuments first, because
 * documentsBody sends the numbers as it gets them. The remaining functions build the updates that
 * hooks save, and courseProgress turns a course list into cards and a stage.
 */
import { strings } from '@/locales';
import { type Course, type UserDataUpdate } from '@/model/Onboarding';
import { TrainingStatus, type UserSettings, UserTypeId } from '@/model/User';
import { formatCourse, isMandatory } from '@/screens/onboarding/shared/courses';
import { type Registration, splitSurnames } from '@/screens/onboarding/shared/registrationRules';
import { type Stage, STAGES_ERP } from '@/services/account/stages';
import { USER_TYPES } from '@/services/account/userTypes';
import { cleanName } from '@/services/format/formatters';
import {
  cleanDocumentNumber,
  isEmailValid,
  isValidCurp,
  isValidRfc,
  validateSignupInput,
} from '@/services/format/validators';
import { isFromCrm, namesOf, personalDataOf, type SignupProfile } from '../profileFields';
import { type PhotoIds } from '../useIdentityPhotos';

/** Name, surnames and e-mail are null until edited, so that the CRM's values show through. */
export const emptyWelcomeForm = {
  name: null as string | null,
  /** Both surnames. */
  lastName: null as string | null,
  email: null as string | null,
  birthday: null as Date | null,
  vehicleType: '',
  referralCode: '',
};
type WelcomeForm = typeof emptyWelcomeForm;

/** The CRM's names, as the two fields show them. */
export function importedNames(profile: SignupProfile) {
  const { name, lastname1, lastname2 } = profile;
  // Names of a worker who is not from the CRM are ignored even if the profile has them, so nothing
  // counts as known.
  if (!isFromCrm(profile)) return { name: '', lastName: '' };
  // Dropping an empty surname keeps a lone 'Paz' free of a trailing blank.
  return { name, lastName: [lastname1, lastname2].filter(Boolean).join(' ') };
}

/** What the welcome step's fields show, and the registration that they amount to. */
export function welcomeValues(
  form: WelcomeForm,
  profile: SignupProfile,
): Registration & { lastName: string } {
  const crm = isFromCrm(profile) ? profile : undefined;
  const known = importedNames(profile);
  // Only null falls back to the CRM. A field that the worker has emptied stays empty.
  const lastName = form.lastName ?? known.lastName;
  // The form is spread first so that the resolved values replace its nulls. Untouched CRM surnames
  // are split from lastname1 with the profile as a guide: 'Paz Gil' without a lastname2 becomes
  // Paz and Gil, while 'de la Cruz' beside 'Mora' stays whole. An edited text holds both surnames,
  // so it is split against the joined imported ones.
  return {
    ...form,
    name: cleanName(form.name ?? known.name, known.name),
    email: form.email ?? crm?.email ?? '',
    lastName,
    ...(crm && form.lastName === null
      ? splitSurnames(crm.lastname1, crm)
      : splitSurnames(lastName, { lastname1: known.lastName, lastname2: '' })),
  };
}

/** An imported worker is only asked for what the CRM got wrong. An edited field stays in view. */
export function askedFields(form: WelcomeForm, profile: SignupProfile) {
  // A missing second surname alone does not bring the field up. The result of isEmailValid is
  // truthy for a bad address such as 'sara', hence the conversion without a negation.
  const { name, firstSurname, email } = welcomeValues(form, profile);
  return {
    name: form.name !== null || !name,
    lastName: form.lastName !== null || !firstSurname,
    email: form.email !== null || Boolean(isEmailValid(email)),
  };
}

/**
 * Only a car on Android leads to SignupInfoStepScreen. A car on iOS and the other vehicles on
 * either platform lead to SignupStep2Screen.
 */
export const routeAfterWelcome = (vehicleType: string, isAndroid: boolean) =>
  vehicleType === 'car' && isAndroid ? 'SignupInfoStepScreen' : 'SignupStep2Screen';

export const DOCUMENT_TYPES = ['CURP', 'FM3'];
export const ACADEMIC_LEVELS = ['secundaria', 'preparatoria', 'licenciatura', 'ninguno'];

export const emptyDocumentsForm = {
  documentType: '',
  academicLevel: '',
  documentNumber: '',
  rfcNumber: '',
};
type DocumentsForm = typeof emptyDocumentsForm;

/** The numbers as they are checked and sent. An FM3's is taken as typed. */
export const cleanDocuments = (form: DocumentsForm): DocumentsForm => ({
  ...form,
  documentNumber:
    form.documentType === 'CURP'
      ? cleanDocumentNumber(form.documentNumber, 'curp')
      : form.documentNumber,
  rfcNumber: form.rfcNumber.toUpperCase(),
});

/**
 * An empty string means that the field has no error, so a validator's null or undefined is turned
 * into one.
 */
export function documentsErrors({ documentType, documentNumber, ...form }: DocumentsForm) {
  // Until a type is chosen, the number gets the same general check as an FM3's.
  const numberError =
    documentType === 'CURP'
      ? isValidCurp(documentNumber)
      : validateSignupInput(documentNumber, 'documentNumber');
  return {
    documentType: documentType ? '' : strings.signupDocumentTypeError,
    academicLevel: form.academicLevel ? '' : strings.signupAcademicLevelError,
    documentNumber: numberError ?? '',
    rfcNumber: isValidRfc(form.rfcNumber) ?? '',
  };
}

/**
 * The academic level is split off because it belongs beside the document, not inside it. A CURP
 * also goes out at the top level; for an FM3 the spread of false adds no key.
 */
export const documentsBody = (
  { academicLevel, ...document }: DocumentsForm,
  profile: SignupProfile,
): UserDataUpdate => ({
  ...personalDataOf(profile),
  shopperDetails: { academicLevel, document },
  ...(document.documentType === 'CURP' && { curp: document.documentNumber }),
});

/**
 * Sends the type and numbers already in the profile together with the photo ids, as one document.
 * Without a stored document the fallback keeps the destructuring from throwing, and those three
 * are undefined.
 */
export function picturesBody(photoIds: PhotoIds, profile: SignupProfile): UserDataUpdate {
  const { documentType, documentNumber, rfcNumber } = profile.shopperDetails.document ?? {};
  return {
    ...personalDataOf(profile),
    curp: profile.curp,
    shopperDetails: { document: { documentType, documentNumber, rfcNumber, ...photoIds } },
  };
}

/** In pesos, as advertised. The backend pays them. */
export const REWARDS = { onlineCourse: 50, inStore: 100, finishedSheet: 200, total: 300 };

/**
 * The order matters, since the number of completed courses picks the entry. The length is also the
 * number of courses that opens the in-store training.
 */
const courseStages = [
  STAGES_ERP.TRAINING_ONE_COMPLETED,
  STAGES_ERP.TRAINING_TWO_COMPLETED,
  STAGES_ERP.TRAINING_THREE_COMPLETED,
  STAGES_ERP.TRAINING_FOUR_COMPLETED,
];

/** Only mandatory courses are shown and counted. */
export function courseProgress(courses: readonly Course[], hasFinishedTraining: boolean) {
  const cards = courses.map(formatCourse).filter(isMandatory);
  const completed = cards.filter((card) => card.completed);
  const offersInStore = completed.length >= courseStages.length;
  // One completed course reads index 0 and three read index 2. None reads index -1 and five read
  // index 4, both of which give undefined, so nothing is reported. After the in-store training the
  // fourth stage is held back, as the list is loaded again then.
  const stage: Stage | undefined =
    offersInStore && hasFinishedTraining ? undefined : courseStages[completed.length - 1];
  return { pending: cards.filter((card) => !card.completed), completed, offersInStore, stage };
}

export const traineeBody = (profile: SignupProfile): UserDataUpdate => ({
  birthday: profile.birthday,
  email: profile.email,
  ...namesOf(profile),
  curp: profile.curp,
  userTypeId: UserTypeId.TRAINEE,
  userType: USER_TYPES.SHOPPER,
  toActive: true,
});

export const traineeSettings = (): UserSettings => ({
  trainingStatus: TrainingStatus.SELECT_STORE,
  trainingStoreId: 0,
  trainingTaskId: '',
});

/**
 * Goes with promotionSettings, which usePromotion saves only after this update has succeeded.
 */
export const promotionBody = (profile: SignupProfile): UserDataUpdate => ({
  ...personalDataOf(profile),
  userTypeId: UserTypeId.TRAINED_HELPER,
});

export const promotionSettings = (): UserSettings => ({
  trainingStatus: TrainingStatus.FINISHED,
  trainingStoreId: '',
  trainingTaskId: '',
  ignoreOrderHandler: true,
});
