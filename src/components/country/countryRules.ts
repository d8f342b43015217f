/** ISO alpha-2 code, calling code, and the name in English, Spanish and Portuguese. */
type Row = readonly string[];

export type CountryRecord = {
  cca2: string;
  /** Only digits. */
  callingCode: string[];
  name: string;
};

const columns: Readonly<Record<string, number>> = { en: 2, es: 3, pt: 4 };

/** Strips accents and lowercases: nobody types accents in a hurry. */
const plain = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .trim();

/** All countries, named and sorted for a language such as "pt-BR". */
export function countriesIn(language: string, table: readonly Row[]): CountryRecord[] {
  const column = columns[language.slice(0, 2)] ?? 3;
  return table
    .map(([cca2 = '', code = '', ...names]) => ({
      cca2,
      callingCode: [code],
      name: names[column - 2] ?? cca2,
    }))
    .sort((one, other) => (plain(one.name) < plain(other.name) ? -1 : 1));
}

/** Matches the start of any word in the name, the calling code, or the alpha-2 code. */
export function search(countries: readonly CountryRecord[], typed: string): CountryRecord[] {
  const wanted = plain(typed).replace(/^\+/, '');
  if (!wanted) return [...countries];
  return countries.filter(({ cca2, callingCode, name }) => {
    const words = ` ${plain(name).replace(/[^\p{L}]+/gu, ' ')}`;
    return (
      words.includes(` ${wanted}`) ||
      callingCode.some((code) => code.startsWith(wanted)) ||
      cca2.toLowerCase() === wanted
    );
  });
}
