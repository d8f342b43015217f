import { getInterfaceLanguage, getLanguage, setLanguage, tableCodeOf } from './language';
import { ownEntry, textReader } from './reader';
import { type Strings } from './strings.types';
import { tables } from './tables';

/** The string for a backend code in the given language; empty if there is none. */
function getString(key: string, language: string): string {
  const value = ownEntry(tables[tableCodeOf(language)](), key);
  return typeof value === 'string' ? value : '';
}

/** All app strings, in the current language. Missing ones fall back to Spanish. */
export const strings = textReader<
  Strings,
  {
    setLanguage: typeof setLanguage;
    getLanguage: typeof getLanguage;
    getInterfaceLanguage: typeof getInterfaceLanguage;
    getString: typeof getString;
  }
>(() => [tables[tableCodeOf(getLanguage())], tables.es, tables['pt-BR']], {
  setLanguage,
  getLanguage,
  getInterfaceLanguage,
  getString,
});
