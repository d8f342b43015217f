import { k } from '@/services/config';
import { setLocale, strings } from '@/locales';
import { type Answer, type Answers, type FormQuestion, type ImageAnswer } from '@/model/Form';
import { kvstorage } from './storage';

export { setLocale };

export const countries = {
  MX: { cca2: 'MX', currency: 'MXN', callingCode: ['52'], name: 'Mexico', locale: 'es-MX' },
  CO: { cca2: 'CO', currency: 'COP', callingCode: ['57'], name: 'Colombia', locale: 'es-CO' },
  CR: { cca2: 'CR', currency: 'CRC', callingCode: ['506'], name: 'Costa Rica', locale: 'es-CR' },
  PE: { cca2: 'PE', currency: 'PEN', callingCode: ['51'], name: 'Peru', locale: 'es-PE' },
  BR: { cca2: 'BR', currency: 'BRL', callingCode: ['55'], name: 'Brazil', locale: 'pt-BR' },
  CL: { cca2: 'CL', currency: 'CLP', callingCode: ['56'], name: 'Chile', locale: 'es-CL' },
};
export type CountryCode = keyof typeof countries;
export type Country = (typeof countries)[CountryCode];

const isCountryCode = (code: unknown): code is CountryCode =>
  typeof code === 'string' && Object.keys(countries).includes(code);

export const getCountryLocale = (code: string | null | undefined): string =>
  countries[isCountryCode(code) ? code : 'MX'].locale;

const countryOfLocale: Readonly<Record<string, CountryCode>> = {
  'es-CO': 'CO',
  'es-CR': 'CR',
  'es-PE': 'PE',
  'es-CL': 'CL',
  'pt-BR': 'BR',
  'es-BR': 'BR',
  'en-BR': 'BR',
};

/** The country that the worker chose at login, or the one that the phone's language names. */
export function getCountryMetaData(): Country {
  const locale = kvstorage.getString(k.storageKeys.QUORVI_LOCALE) || strings.getInterfaceLanguage();
  return countries[countryOfLocale[locale] ?? 'MX'];
}

export const isMexicoCountry = (code: string | null | undefined): boolean => code === 'MX';

/** Nothing for a country that the app does not work in. */
export const getInvoicingAvailable = (code: string | null | undefined): boolean | undefined =>
  isCountryCode(code) ? isMexicoCountry(code) : undefined;

export function getCorrelativeCountry(code: string | null | undefined) {
  const correlative = k.correlativeCountry;
  switch (code) {
    case 'CO':
      return correlative.COLOMBIA;
    case 'CR':
      return correlative.COSTA_RICA;
    case 'PE':
      return correlative.PERU;
    case 'CL':
      return correlative.CHILE;
    case 'BR':
      return correlative.BRAZIL;
    default:
      return correlative.MEXICO;
  }
}

type Fields = Record<string, unknown>;

/** The worker's fields that a form's answers fill. */
export function mapAnswers(answers: Answers, questions: readonly FormQuestion[]): Fields {
  const fields: Fields = {};
  for (const [id, answer] of Object.entries(answers)) {
    const question = questions.find((candidate) => String(candidate.id) === id);
    if (!question?.db_field) continue;
    const value = fieldOf(answer, question);
    if (value !== undefined) fields[question.db_field] = value;
  }
  return fields;
}

function fieldOf(answer: Answer, question: FormQuestion): unknown {
  switch (question.response_type) {
    case 'DROPDOWN':
      // Ids arrive as numbers from some forms and as texts from others.
      return question.question_options?.find((option) => String(option.id) === String(answer))
        ?.value;
    case 'IMAGE_LOADER':
      return (answer as ImageAnswer[] | null)?.[0]?.remote;
    case 'VEHICLE':
      return (answer as { payload?: unknown } | null)?.payload;
    default:
      return answer;
  }
}

/** The answers that a stored record gives back, to show a form filled in. */
export function getPreviousAnswers(
  record: object | null | undefined,
  questions: readonly FormQuestion[],
): Answers {
  const answers: Answers = {};
  const questionOf = (field: string) => questions.find((question) => question.db_field === field);

  for (const [field, value] of Object.entries(record ?? {})) {
    if (field === 'number') continue;
    if (field === 'accountHolder') {
      for (const [name, held] of Object.entries(value ?? {})) {
        const question = questionOf(name);
        if (question) answers[question.id] = held as Answer;
      }
      continue;
    }
    const question = questionOf(field);
    const answer = question && answerOf(value, question);
    if (question && answer !== undefined) answers[question.id] = answer;
  }
  return answers;
}

function answerOf(value: unknown, question: FormQuestion): Answer | undefined {
  switch (question.response_type) {
    case 'DROPDOWN':
      return question.question_options?.find((option) => option.value === value)?.id;
    case 'VEHICLE':
      return (value as { payload?: Answer } | null)?.payload;
    case 'IMAGE_LOADER':
      // Only the id of the uploaded file was kept, which is what makes a picture count as sent.
      return value ? [{ local: '', remote: String(value), meta: {} }] : undefined;
    default:
      return value as Answer;
  }
}
