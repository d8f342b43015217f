import { isEmailValid } from '@/services/format/validators';
import { maskPhoneNumber } from '@/services/wallet/walletHelpers';

type MaybeString = string | null | undefined;

export const onlyNumbers = (text: string): string => text.replace(/\D/g, '');

/** Inserts each separator after its count of digits, once a further digit follows. */
const mask = (digits: string, separators: Record<number, string>) =>
  [...digits].map((digit, index) => (separators[index] ?? '') + digit).join('');

export const formatBrasilPhone = (text: MaybeString) => maskPhoneNumber(text, 'BR');

/** Keeps surplus digits: the start of a CNPJ can be someone else's CPF. */
export const maskCPF = (text: MaybeString) =>
  text ? mask(onlyNumbers(text), { 3: '.', 6: '.', 9: '-' }) : undefined;

/** Cut to the length of a complete CPF. */
export const formatCPF = (text: MaybeString) => maskCPF(text)?.slice(0, 14);

export const formatCNPJ = (text: MaybeString) =>
  text ? mask(onlyNumbers(text), { 2: '.', 5: '.', 8: '/', 12: '-' }) : undefined;

/** Ignores blanks around the address. */
export const isEmailAddress = (text: MaybeString) =>
  text ? !isEmailValid(text.trim().toLowerCase()) : undefined;
