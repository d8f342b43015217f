import { groupThousands } from '@/services/format/formatters';

/** Beyond this many digits a number loses precision. */
const MAX_DIGITS = 15;

/** "1,234.50". Returns an empty string when there is no amount, so that the placeholder shows. */
export function formatAmountInput(value: number | null | undefined, decimals: number): string {
  if (!value) return '';
  const [whole = '', fraction] = value.toFixed(decimals).split('.');
  const grouped = groupThousands(whole);
  return fraction === undefined ? grouped : `${grouped}.${fraction}`;
}

/**
 * Digits enter from the right, as on a cash register: 1, 2 and 3 give 0.01, 0.12 and 1.23. Deleting
 * the last digit empties the field, because the leading zeros were never typed.
 */
export function parseAmountInput(
  text: string,
  shown: string,
  decimals: number,
): number | undefined {
  const digits = text.replace(/\D/g, '').slice(0, MAX_DIGITS);
  if (digits === '') return undefined;
  const amount = Number(digits) / 10 ** decimals;
  return amount === 0 && text.length < shown.length ? undefined : amount;
}
