import { type Session } from '@/services/session';

const DIGIT_LETTERS = 'ABCDEFGHIJ';

const codeOf = (phone: string) =>
  phone.replace(/\D/g, '').replace(/\d/g, (digit) => DIGIT_LETTERS.charAt(Number(digit)));

/** The card's document number, spaced out. Outside Mexico a code of the phone number can stand in. */
export function documentValueOf(worker: Pick<Session, 'country' | 'curp' | 'phone'>): string {
  const isMexico = (worker.country || 'MX') === 'MX';
  const value = worker.curp || (isMexico ? '' : codeOf(worker.phone));
  return [...value.toUpperCase()].join(' ');
}
