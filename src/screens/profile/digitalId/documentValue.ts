import { type Session } from '@/services/session';

const DIGIT_LETTERS = 'ABCDEFGHIJ';

const codeOf = (phone: string) =>
  phone.replace(/\D/g, '').replace(/\d/g, (digit) => DIGIT_LETTERS.charAt(Number(digit)));

type Worker = Pick<Session, 'country' | 'curp' | 'phone' | 'shopperDetails'>;

/**
 * The card's document number, spaced out. Outside Mexico, the step-by-step sign-up saves it only with
 * the document, and a code of the phone number can stand in.
 */
export function documentValueOf(worker: Worker): string {
  const isMexico = (worker.country || 'MX') === 'MX';
  const ownNumber = worker.shopperDetails.document?.documentNumber;
  const value = worker.curp || (isMexico ? '' : ownNumber || codeOf(worker.phone));
  return [...value.toUpperCase()].join(' ');
}
