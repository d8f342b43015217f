import { isEmailValid } from '@/services/format/validators';
import { maskPhoneNumber } from '@/services/wallet/walletHelpers';

type MaybeString = string | null | undefined;

export const onlyNumbers = (text: string): string => text.replace(/\D/g, '');

/** The capital letters and digits of a CNPJ. */
export const withoutMask = (text: string): string => text.replace(/[^A-Z\d]/g, '');

/** Inserts each separator after its count of characters, once a further one follows. */
const mask = (number: string, separators: Record<number, string>) =>
  [...number].map((char, index) => (separators[index] ?? '') + char).join('');

export const formatBrasilPhone = (text: MaybeString) => maskPhoneNumber(text, 'BR');

/** Keeps surplus digits: the start of a CNPJ can be someone else's CPF. */
export const maskCPF = (text: MaybeString) =>
  text ? mask(onlyNumbers(text), { 3: '.', 6: '.', 9: '-' }) : undefined;

/** Cut to the length of a complete CPF. */
export const formatCPF = (text: MaybeString) => maskCPF(text)?.slice(0, 14);

/** Newer numbers can have letters. With all 14 digits, letters are a label that was pasted along. */
export function formatCNPJ(text: MaybeString) {
  if (!text) return undefined;
  const digits = onlyNumbers(text);
  const number = digits.length === 14 ? digits : withoutMask(text.toUpperCase());
  return mask(number, { 2: '.', 5: '.', 8: '/', 12: '-' });
}

/** Ignores blanks around the address. */
export const isEmailAddress = (text: MaybeString) =>
  text ? !isEmailValid(text.trim().toLowerCase()) : undefined;
