import { groupThousands } from '@/services/format/formatters';

/** More digits than a number keeps exactly. */
const MOST_DIGITS = 15;

/** "1,234.50". An amount of nothing leaves its place to the placeholder. */
export function formatAmountInput(value: number | null | undefined, decimals: number): string {
  if (!value) return '';
  const [whole = '', fraction] = value.toFixed(decimals).split('.');
  const grouped = groupThousands(whole);
  return fraction === undefined ? grouped : `${grouped}.${fraction}`;
}

/**
 * Digits enter from the right, as on a till: 1, 2 and 3 give 0.01, 0.12 and 1.23. Nothing is left
 * once the last of them is deleted, for the zeros before it were never typed.
 */
export function parseAmountInput(
  text: string,
  shown: string,
  decimals: number,
): number | undefined {
  const digits = text.replace(/\D/g, '').slice(0, MOST_DIGITS);
  if (digits === '') return undefined;
  const amount = Number(digits) / 10 ** decimals;
  return amount === 0 && text.length < shown.length ? undefined : amount;
}
