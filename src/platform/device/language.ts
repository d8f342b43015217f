import { getLocales } from 'expo-localization';
import { type GetInterfaceLanguage } from './language.types';

export const getInterfaceLanguage: GetInterfaceLanguage = () => {
  const [locale] = getLocales();
  if (!locale) return '';
  // "es-419" is Spanish for all of Latin America; the region of the phone says which country.
  const region = /^[A-Z]{2}$/.test(locale.languageRegionCode ?? '')
    ? locale.languageRegionCode
    : locale.regionCode;
  return region ? `${locale.languageCode}-${region}` : locale.languageTag;
};
