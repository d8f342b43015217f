import { parseNumberInput } from './parseNumberInput';

const GROUPED = /^\s*[+-]?[1-9]\d{0,2}([.,])\d{3}(?:\1\d{3})*(?!\d)/;

/** Where thousands are written with a point, and cents with a comma. */
const POINT_GROUPS: readonly unknown[] = ['BR', 'CL', 'CO', 'CR'];

/** Money has no thousandths, so three digits after a mark are thousands, unless it is the cents' point. */
function withoutGroups(text: string, country: string | undefined): string {
  const [grouped, mark = ''] = GROUPED.exec(text) ?? [];
  if (!grouped || (mark === '.' && !POINT_GROUPS.includes(country))) return text;
  return grouped.replaceAll(mark, '') + text.slice(grouped.length);
}

/** Amounts are answered in whole hundredths, and never below nothing. */
export function toCents(amount: string | number | undefined, country?: string): number | null {
  const value =
    typeof amount === 'string' ? parseNumberInput(withoutGroups(amount, country)) : amount;
  return value == null ? null : Number(value.toFixed(2).replace(/\D/g, ''));
}
