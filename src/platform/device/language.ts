import { getCalendars, getLocales } from 'expo-localization';
import { type GetInterfaceLanguage, type GetTimeZone } from './language.types';

export const getInterfaceLanguage: GetInterfaceLanguage = () => {
  const [locale] = getLocales();
  if (!locale) return '';
  // "es-419" (Latin America) names no country, so fall back to the device's region.
  const region = /^[A-Z]{2}$/.test(locale.languageRegionCode ?? '')
    ? locale.languageRegionCode
    : locale.regionCode;
  return region ? `${locale.languageCode}-${region}` : locale.languageTag;
};

export const getTimeZone: GetTimeZone = () => getCalendars()[0].timeZone ?? '';
