export { componentStrings, type ComponentStringKey, type ComponentStrings } from './kit';
export { getLanguage } from './language';
/** The one switch: what the app and its kit read from now on is in the words of this locale. */
export { setLanguage as setLocale } from './language';
export { plainName, shortName } from './markup';
export { strings } from './strings';
export { type StringKey, type Strings, type TextKey } from './strings.types';
