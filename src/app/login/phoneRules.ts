import { countries, forCountry } from '@/services/format/countries';

const withoutZeros = (digits: string) => digits.replace(/^0+/, '');

/**
 * The digits of a number as people write it or paste it from their contacts: "+52 1 55 1234-5678" is
 * "5512345678" in Mexico. Undefined if they are too many. Outside our countries, all digits count.
 */
export function nationalNumber(typed: string, cca2: string): string | undefined {
  const digits = typed.replace(/\D/g, '');
  const country = forCountry(countries, cca2);
  if (!country) return digits;
  const isTooLong = (number: string) => number.length > country.phoneLength;

  const number = withoutZeros(digits);
  if (!isTooLong(number)) return number;
  // Mexico's mobile numbers once had a 1 after the country's code.
  const prefix = new RegExp(`^${country.callingCode[0]}${country.cca2 === 'MX' ? '1?' : ''}`);
  const national = withoutZeros(number.replace(prefix, ''));
  return isTooLong(national) ? undefined : national;
}
