export { componentStrings, type ComponentStringKey } from './kit';
export { getLanguage } from './language';
/** Switches the locale of both the app and the kit. */
export { setLanguage as setLocale } from './language';
export { plainName } from './markup';
export { strings } from './strings';
export { type TextKey } from './strings.types';
