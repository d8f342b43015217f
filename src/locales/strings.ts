import { getInterfaceLanguage, getLanguage, setLanguage, tableCodeOf } from './language';
import { ownEntry, textReader } from './reader';
import { type Strings } from './strings.types';
import { tables } from './tables';

/** The text under a code from the backend, in the table of that language; empty when it has none. */
function getString(key: string, language: string): string {
  const value = ownEntry(tables[tableCodeOf(language)](), key);
  return typeof value === 'string' ? value : '';
}

/** Every text of the app, in the language in force. A text that it lacks is read in Spanish. */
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
