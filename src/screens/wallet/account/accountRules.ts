import { type KeyboardTypeOptions } from 'react-native';
import { strings } from '@/locales';
import { type Answers, type FormQuestion } from '@/model/Form';
import { type BankAccount } from '@/model/Wallet';
import { type Country } from '@/platform/settings.types';
import { getPreviousAnswers } from '@/services/account/workerFields';
import { forCountry } from '@/services/format/countries';
import { isValidCpf } from '@/services/format/validators';
import { isPhoneNumberComplete } from '@/services/wallet/walletHelpers';
import {
  formatBrasilPhone,
  formatCNPJ,
  formatCPF,
  isEmailAddress,
  maskCPF,
  onlyNumbers,
  withoutMask,
} from './brazilFormatters';

/** Option values of the Brazilian form's "accountType" question. */
export const PixKeyType = {
  RANDOM: 'Chave Aleatória',
  EMAIL: 'Email',
  PHONE: 'Telefone',
  CPF: 'CPF',
  CNPJ: 'CNPJ',
} as const;

/** The form's answers, by `db_field`. */
export type AccountFields = Omit<BankAccount, 'number' | 'accountHolder'> &
  NonNullable<BankAccount['accountHolder']>;

/**
 * How an account number or PIX key is typed, checked and sent. Its field has no `maxLength`, which
 * would cut a pasted number before `format` removes the blanks: `errorOf` refuses a long one.
 */
type NumberRule = {
  title: string;
  placeholder: string;
  keyboardType: KeyboardTypeOptions;
  autoCapitalize?: 'characters';
  format: (text: string) => string;
  errorOf: (text: string) => string | undefined;
  toSent: (text: string) => string;
};

const BRAZIL_CODE = '+55';
const CPF_LENGTH = 14;
/** CLABEs of this bank take no electronic transfers. */
const BANCOPEL_PREFIX = '137';

const unchanged = (text: string) => text;

/** Minimum and maximum number of digits. Brazil has PIX keys instead. */
const accountLengths: Record<Country, readonly [number, number] | null> = {
  MX: [18, 18],
  CR: [20, 20],
  PE: [20, 20],
  CO: [8, 16],
  CL: [7, 45],
  BR: null,
};

function bankAccountRule(country: string): NumberRule {
  const [min, max] = forCountry(accountLengths, country) ?? [0, 18];
  return {
    title: strings.noClabeInterbank,
    placeholder: '00000 00000 0000 0000',
    keyboardType: 'numeric',
    format: onlyNumbers,
    errorOf(text) {
      if (text.length < min || text.length > max) return strings.clabeMustBe18;
      const isBancopel = country === 'MX' && text.startsWith(BANCOPEL_PREFIX);
      return isBancopel ? strings.bancopelClabeError : undefined;
    },
    toSent: unchanged,
  };
}

function pixRule(kind: string | undefined): NumberRule {
  const title = `${kind} (PIX)`;
  const freeText = {
    title,
    keyboardType: 'default',
    format: unchanged,
    toSent: unchanged,
  } as const;
  /** A masked key is complete when it is as long as its placeholder. */
  const masked = (placeholder: string, format: typeof formatCPF, error: string): NumberRule => ({
    title,
    placeholder,
    keyboardType: 'numeric',
    format: (text) => format(text) ?? '',
    errorOf: (text) => (text.length === placeholder.length ? undefined : error),
    toSent: onlyNumbers,
  });

  switch (kind) {
    case PixKeyType.RANDOM:
      return {
        ...freeText,
        placeholder: `Entre ${kind}`,
        errorOf: (text) =>
          text.length >= 10 && text.length <= 10_000 ? undefined : `${kind} é inválida`,
      };
    case PixKeyType.EMAIL:
      return {
        ...freeText,
        placeholder: 'nome@example.com',
        errorOf: (text) =>
          text.length <= 100 && isEmailAddress(text) ? undefined : strings.wrongEmail,
      };
    case PixKeyType.PHONE:
      return {
        ...masked('(00) 00000-0000', formatBrasilPhone, strings.wrongPhoneMessage),
        errorOf: (text) =>
          isPhoneNumberComplete(text, 'BR') ? undefined : strings.wrongPhoneMessage,
        toSent: (text) => BRAZIL_CODE + onlyNumbers(text),
      };
    case PixKeyType.CPF:
      return {
        ...masked('000.000.000-00', maskCPF, strings.pixError(11)),
        errorOf: (text) =>
          text.length === CPF_LENGTH ? isValidCpf(text) || undefined : strings.pixError(11),
      };
    case PixKeyType.CNPJ:
      return {
        ...masked('XX.XXX.XXX/0001-XX', formatCNPJ, strings.pixError(14)),
        keyboardType: 'default',
        autoCapitalize: 'characters',
        errorOf: (text) => (/^.{16}\d{2}$/.test(text) ? undefined : strings.pixError(14)),
        toSent: withoutMask,
      };
    default:
      return {
        ...bankAccountRule('BR'),
        format: unchanged,
        errorOf: (text) => (text.length === 14 ? undefined : strings.clabeMustBe18),
      };
  }
}

export const numberRule = (country: string, pixKind?: string): NumberRule =>
  country === 'BR' ? pixRule(pixKind) : bankAccountRule(country);

/** A saved number as the field shows it: a PIX key gets its mask back. */
export function shownNumber(saved: string, country: string, pixKind?: string): string {
  if (country !== 'BR') return saved;
  const hasCode = pixKind === PixKeyType.PHONE && saved.startsWith(BRAZIL_CODE);
  return pixRule(pixKind).format(hasCode ? saved.slice(BRAZIL_CODE.length) : saved);
}

export type NumberField = {
  text: string;
  pixKind?: string;
  isCpfCopied?: boolean;
  /** The key is the copied CPF, which the worker has not changed since. */
  followsCpf?: boolean;
};

/**
 * The key field after a change to the Brazilian form. Another kind empties it. A complete CPF is copied
 * into a CPF key once, unless that would overwrite the key that the form opened with, and the copy
 * follows the CPF's corrections.
 */
export function followPixKind(field: NumberField, answers: AccountFields): NumberField {
  const { accountType: pixKind, documentId } = answers;
  const hasCpf = pixKind === PixKeyType.CPF && documentId?.length === CPF_LENGTH;
  const cpf = (hasCpf && formatCPF(documentId)) || '';
  if (hasCpf && !field.isCpfCopied) {
    const followsCpf = !!field.pixKind;
    return { pixKind, isCpfCopied: true, followsCpf, text: followsCpf ? cpf : field.text };
  }
  if (pixKind !== field.pixKind) {
    return { ...field, pixKind, followsCpf: false, text: field.pixKind ? '' : field.text };
  }
  return cpf && field.followsCpf && cpf !== field.text ? { ...field, text: cpf } : field;
}

export type AccountForm = { questions: FormQuestion[]; answers: Answers };

/** Prefills the form with the saved account. A Chilean worker's RUT cannot be edited. */
export function prefilledForm(
  questions: FormQuestion[],
  account: BankAccount | undefined,
  rut: string | null | undefined,
): AccountForm {
  const locked = rut ? questions.find((question) => question.db_field === 'documentId') : undefined;
  return {
    questions: questions.map((each) => (each === locked ? { ...each, editable: false } : each)),
    answers: {
      ...(locked && { [locked.id]: rut ?? '' }),
      ...getPreviousAnswers(account, questions),
    },
  };
}

export function saveRequest(number: string, fields: AccountFields, country: string) {
  const { names, lastName, address, documentId, documentType, bankName, accountType } = fields;
  const account: BankAccount = {
    number,
    accountHolder: { names, lastName },
    address,
    documentId,
    documentType,
    bankName,
    accountType,
  };
  return { account: JSON.stringify(account), type: country === 'MX' ? 'CLABE' : country };
}

export const fullNameOf = ({ names, lastName }: AccountFields = {}): string =>
  [names, lastName].filter(Boolean).join(' ');
