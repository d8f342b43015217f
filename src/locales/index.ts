import { setLanguage } from './language';

export { componentStrings, type ComponentStringKey, type ComponentStrings } from './kit';
export { getInterfaceLanguage, getLanguage, setLanguage } from './language';
export { plainName, shortName } from './markup';
export { strings } from './strings';
export { type StringKey, type Strings, type TextKey } from './strings.types';

/** The one switch: what the app and its kit read from now on is in the words of this locale. */
export function setLocale(locale: string): void {
  setLanguage(locale);
}
