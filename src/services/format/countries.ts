import { strings } from '@/locales';
import { k } from '@/services/config';
import { kvstorage } from '@/services/storage/storage';

export const countries = {
  MX: { cca2: 'MX', currency: 'MXN', callingCode: ['52'], name: 'Mexico', locale: 'es-MX' },
  CO: { cca2: 'CO', currency: 'COP', callingCode: ['57'], name: 'Colombia', locale: 'es-CO' },
  CR: { cca2: 'CR', currency: 'CRC', callingCode: ['506'], name: 'Costa Rica', locale: 'es-CR' },
  PE: { cca2: 'PE', currency: 'PEN', callingCode: ['51'], name: 'Peru', locale: 'es-PE' },
  BR: { cca2: 'BR', currency: 'BRL', callingCode: ['55'], name: 'Brazil', locale: 'pt-BR' },
  CL: { cca2: 'CL', currency: 'CLP', callingCode: ['56'], name: 'Chile', locale: 'es-CL' },
};
type CountryCode = keyof typeof countries;
type Country = (typeof countries)[CountryCode];

const isCountryCode = (code: unknown): code is CountryCode =>
  typeof code === 'string' && Object.keys(countries).includes(code);

export const getCallingCode = (code: string | null | undefined) =>
  countries[isCountryCode(code) ? code : 'MX'].callingCode[0];

export const getCountryLocale = (code: string | null | undefined): string =>
  countries[isCountryCode(code) ? code : 'MX'].locale;

const countryOfLocale: Readonly<Record<string, CountryCode>> = {
  'es-CO': 'CO',
  'es-CR': 'CR',
  'es-PE': 'PE',
  'es-CL': 'CL',
  'pt-BR': 'BR',
  'es-BR': 'BR',
  'en-BR': 'BR',
};

/** The country chosen at login, or else the one in the device locale. */
export function getCountryMetaData(): Country {
  const locale = kvstorage.getString(k.storageKeys.QUORVI_LOCALE) || strings.getInterfaceLanguage();
  return countries[countryOfLocale[locale] ?? 'MX'];
}

export const isMexicoCountry = (code: string | null | undefined): boolean => code === 'MX';

/** Undefined for an unsupported country. */
export const getInvoicingAvailable = (code: string | null | undefined): boolean | undefined =>
  isCountryCode(code) ? isMexicoCountry(code) : undefined;

export function getCorrelativeCountry(code: string | null | undefined) {
  const correlative = k.correlativeCountry;
  switch (code) {
    case 'CO':
      return correlative.COLOMBIA;
    case 'CR':
      return correlative.COSTA_RICA;
    case 'PE':
      return correlative.PERU;
    case 'CL':
      return correlative.CHILE;
    case 'BR':
      return correlative.BRAZIL;
    default:
      return correlative.MEXICO;
  }
}
