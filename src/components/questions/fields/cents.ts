import { typedNumber } from './typedNumber';

/** Amounts are answered in whole hundredths, and never below nothing. */
export function centsOf(amount: string | number | undefined): number | null {
  const value = typeof amount === 'string' ? typedNumber(amount) : amount;
  return value == null ? null : Number(value.toFixed(2).replace(/\D/g, ''));
}
