export { componentStrings, type ComponentStringKey, type ComponentStrings } from './kit';
export { getLanguage } from './language';
/** Switches the locale of both the app and the kit. */
export { setLanguage as setLocale } from './language';
export { plainName, shortName } from './markup';
export { strings } from './strings';
export { type StringKey, type Strings, type TextKey } from './strings.types';
