/* eslint-disable @typescript-eslint/no-require-imports -- tables load lazily, and a language switch cannot await an import */
import { getLanguage, setLanguage, tableCodeOf } from '../language';
import { lazyTable, textReader } from '../reader';
import { type en as enTexts } from './en';
import { type es as esTexts } from './es';
import { type pt as ptTexts } from './pt';

export type ComponentStrings = typeof esTexts;
/** The keys of plain texts, without those of templates. */
export type ComponentStringKey = {
  [Key in keyof ComponentStrings]: ComponentStrings[Key] extends string ? Key : never;
}[keyof ComponentStrings];

type Table = Partial<ComponentStrings>;

const es = lazyTable((): Table => (require('./es') as { es: typeof esTexts }).es);
const en = lazyTable((): Table => (require('./en') as { en: typeof enTexts }).en);
const pt = lazyTable((): Table => (require('./pt') as { pt: typeof ptTexts }).pt);

/** One Spanish for all countries: the kit has no words that differ between them. */
function tables() {
  const code = tableCodeOf(getLanguage());
  if (code === 'en') return [en, es];
  return code === 'pt-BR' ? [pt, es] : [es];
}

/** The design-system kit's strings, in the same language as the app's. */
export const componentStrings = textReader<ComponentStrings, { setLanguage: typeof setLanguage }>(
  tables,
  { setLanguage },
);
