import { isEmailValid as emailError } from '@/services/format/validators';
import { maskWithAreaCode } from '@/services/wallet/walletHelpers';

type MaybeString = string | null | undefined;

export const onlyNumbers = (text: string): string => text.replace(/\D/g, '');

/** Inserts each separator after its count of digits, once a further digit follows. */
const mask = (digits: string, separators: Record<number, string>) =>
  [...digits].map((digit, index) => (separators[index] ?? '') + digit).join('');

export const formatBrasilPhone = (text: MaybeString) =>
  text ? maskWithAreaCode(onlyNumbers(text), 5) : undefined;

export const formatCPF = (text: MaybeString) =>
  text ? mask(onlyNumbers(text).slice(0, 11), { 3: '.', 6: '.', 9: '-' }) : undefined;

export const formatCNPJ = (text: MaybeString) =>
  text ? mask(onlyNumbers(text), { 2: '.', 5: '.', 8: '/', 12: '-' }) : undefined;

/** Unlike the validator of the same name, ignores surrounding spaces and returns a boolean. */
export const isEmailValid = (text: MaybeString) =>
  text ? !emailError(text.trim().toLowerCase()) : undefined;
