import { type Country } from '@/platform/settings.types';
import { forCountry } from '@/services/format/countries';
import { parseFloatString } from '@/services/format/formatters';

/** A whole part whose thousands are separated by blanks, non-breaking ones included. */
const SPACED = /^\s*[+-]?\d+(?:\s\d{3}(?!\d))+/;

/** Parses the leading number. Many numeric keyboards have a comma and no point. */
export const parseNumberInput = (text: string): number | null =>
  parseFloatString(text.replace(SPACED, (number) => number.replace(/\s/g, '')).replace(',', '.'));

const GROUPED = /^\s*[+-]?[1-9]\d{0,2}([.,])\d{3}(?:\1\d{3})*(?!\d)/;

/** The first separator is followed by another one, so it is for thousands, whatever the country. */
const SURELY_GROUPED = /^\s*[+-]?[1-9]\d{0,2}([.,])\d{3}(?:\1\d{3}(?!\d)|(?!\1)[.,])/;

/** What separates thousands. Decimals have the other one. */
const groupings: Record<Country, '.' | ','> = {
  MX: ',',
  CO: '.',
  CR: '.',
  PE: ',',
  BR: '.',
  CL: '.',
};

/** Three digits after a separator are thousands, unless it is the country's decimal point. */
export function stripThousands(text: string, country: string | undefined): string {
  const [grouped, separator = ''] = GROUPED.exec(text) ?? [];
  const isDecimal = separator === '.' && forCountry(groupings, country) !== '.';
  if (!grouped || (isDecimal && !SURELY_GROUPED.test(text))) return text;
  return grouped.replaceAll(separator, '') + text.slice(grouped.length);
}

/** In a plain number a comma can separate thousands, but a lone point never does: "1.250" kg. */
export function parseNumberAnswer(text: string, country: string | undefined): number | null {
  const isGrouped = forCountry(groupings, country) === ',' || SURELY_GROUPED.test(text);
  return parseNumberInput(isGrouped ? stripThousands(text, country) : text);
}
