/* eslint-disable @typescript-eslint/no-require-imports -- tables load lazily, and a language switch cannot await an import */
import { type cl as clTexts } from './cl';
import { type co as coTexts } from './co';
import { type cr as crTexts } from './cr';
import { type en as enTexts } from './en';
import { type es as esTexts } from './es';
import { type TableCode } from './language';
import { type pe as peTexts } from './pe';
import { type pt as ptTexts } from './pt';
import { lazyTable } from './reader';
import { type EveryLanguage, type Strings } from './strings.types';

export type Table = Partial<Strings>;

/**
 * The `EveryLanguage` return type makes compilation fail if a full table lacks a Spanish key. The
 * `require` runs on the first call.
 */
const es = lazyTable((): EveryLanguage => (require('./es') as { es: typeof esTexts }).es);
const en = lazyTable((): EveryLanguage => (require('./en') as { en: typeof enTexts }).en);
const pt = lazyTable((): EveryLanguage => (require('./pt') as { pt: typeof ptTexts }).pt);
/**
 * The later spread wins: Colombia's entries replace the Spanish ones and the rest is inherited.
 */
const co = lazyTable((): Table => ({
  ...es(),
  ...(require('./co') as { co: typeof coTexts }).co,
}));
const cr = lazyTable((): Table => ({
  ...es(),
  ...(require('./cr') as { cr: typeof crTexts }).cr,
}));
/**
 * Built on Colombia's table, so an edit there also reaches Peru unless Peru overrides the key.
 */
const pe = lazyTable((): Table => ({
  ...co(),
  ...(require('./pe') as { pe: typeof peTexts }).pe,
}));
const cl = lazyTable((): Table => ({
  ...es(),
  ...(require('./cl') as { cl: typeof clTexts }).cl,
}));

/**
 * Holds the loaders, not their results; calling one also builds the table it is based on.
 */
export const tables: Record<TableCode, () => Table> = {
  es,
  en,
  'pt-BR': pt,
  'es-CO': co,
  'es-CR': cr,
  'es-PE': pe,
  'es-CL': cl,
};
