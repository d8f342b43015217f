import { searchable } from '@/lib/searchable';

/** ISO alpha-2 code, calling code, and the name in English, Spanish and Portuguese. */
type Row = readonly string[];

export type CountryRecord = {
  cca2: string;
  /** Only digits. */
  callingCode: string[];
  name: string;
};

const columns: Readonly<Record<string, number>> = { en: 2, es: 3, pt: 4 };

/** All countries, named and sorted for a language such as "pt-BR". */
export function countriesIn(language: string, table: readonly Row[]): CountryRecord[] {
  const column = columns[language.slice(0, 2)] ?? 3;
  return table
    .map(([cca2 = '', code = '', ...names]) => ({
      cca2,
      callingCode: [code],
      name: names[column - 2] ?? cca2,
    }))
    .sort((a, b) => (searchable(a.name) < searchable(b.name) ? -1 : 1));
}

/** Matches the start of any word in the name, the calling code, or the alpha-2 code. */
export function search(countries: readonly CountryRecord[], query: string): CountryRecord[] {
  const needle = searchable(query).replace(/^\+/, '');
  if (!needle) return [...countries];
  return countries.filter(({ cca2, callingCode, name }) => {
    const words = ` ${searchable(name).replace(/[^\p{L}]+/gu, ' ')}`;
    return (
      words.includes(` ${needle}`) ||
      callingCode.some((code) => code.startsWith(needle)) ||
      cca2.toLowerCase() === needle
    );
  });
}
