import { parseFloatString } from '@/services/format/formatters';

/** Parses the leading number. Many numeric keyboards have a comma and no point. */
export const parseNumberInput = (text: string): number | null =>
  parseFloatString(text.replace(',', '.'));

const GROUPED = /^\s*[+-]?[1-9]\d{0,2}([.,])\d{3}(?:\1\d{3})*(?!\d)/;

/** Countries that use a point for thousands and a comma for decimals. */
const POINT_GROUPING_COUNTRIES: readonly unknown[] = ['BR', 'CL', 'CO', 'CR'];

/** Three digits after a separator are thousands, unless it is the country's decimal point. */
export function stripThousands(text: string, country: string | undefined): string {
  const [grouped, separator = ''] = GROUPED.exec(text) ?? [];
  if (!grouped || (separator === '.' && !POINT_GROUPING_COUNTRIES.includes(country))) return text;
  return grouped.replaceAll(separator, '') + text.slice(grouped.length);
}

/** Countries where a comma in a plain number separates thousands. A point never does: "1.250" kg. */
const COMMA_GROUPING_COUNTRIES: readonly unknown[] = ['MX', 'PE'];

export const parseNumberAnswer = (text: string, country: string | undefined): number | null =>
  parseNumberInput(
    COMMA_GROUPING_COUNTRIES.includes(country) ? stripThousands(text, country) : text,
  );
