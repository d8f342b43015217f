import { parseNumberInput } from './parseNumberInput';

const GROUPED = /^\s*[+-]?[1-9]\d{0,2}([.,])\d{3}(?:\1\d{3})*(?!\d)/;

/** Countries that use a point for thousands and a comma for decimals. */
const POINT_GROUPING_COUNTRIES: readonly unknown[] = ['BR', 'CL', 'CO', 'CR'];

/** Three digits after a separator are thousands, unless it is the country's decimal point. */
function stripThousands(text: string, country: string | undefined): string {
  const [grouped, separator = ''] = GROUPED.exec(text) ?? [];
  if (!grouped || (separator === '.' && !POINT_GROUPING_COUNTRIES.includes(country))) return text;
  return grouped.replaceAll(separator, '') + text.slice(grouped.length);
}

/** Amounts are stored as whole, non-negative cents. */
export function toCents(amount: string | number | undefined, country?: string): number | null {
  const value =
    typeof amount === 'string' ? parseNumberInput(stripThousands(amount, country)) : amount;
  return value == null ? null : Number(value.toFixed(2).replace(/\D/g, ''));
}
