import { strings } from '@/locales';
import { type Coordinates } from '@/model/wire';
import { getTimeZone } from '@/platform/device/language';
import { type Country } from '@/platform/settings.types';
import { k } from '@/services/config';
import { correlatives } from '@/services/config/countries';
import { kvstorage } from '@/services/storage/storage';

type CountryRecord = {
  cca2: Country;
  currency: string;
  callingCode: string[];
  /** Digits of a complete mobile number, without the calling code. */
  phoneLength: number;
  name: string;
  locale: string;
};

export const countries: Record<Country, CountryRecord> = {
  MX: {
    cca2: 'MX',
    currency: 'MXN',
    callingCode: ['52'],
    phoneLength: 10,
    name: 'Mexico',
    locale: 'es-MX',
  },
  CO: {
    cca2: 'CO',
    currency: 'COP',
    callingCode: ['57'],
    phoneLength: 10,
    name: 'Colombia',
    locale: 'es-CO',
  },
  CR: {
    cca2: 'CR',
    currency: 'CRC',
    callingCode: ['506'],
    phoneLength: 8,
    name: 'Costa Rica',
    locale: 'es-CR',
  },
  PE: {
    cca2: 'PE',
    currency: 'PEN',
    callingCode: ['51'],
    phoneLength: 9,
    name: 'Peru',
    locale: 'es-PE',
  },
  BR: {
    cca2: 'BR',
    currency: 'BRL',
    callingCode: ['55'],
    phoneLength: 11,
    name: 'Brazil',
    locale: 'pt-BR',
  },
  CL: {
    cca2: 'CL',
    currency: 'CLP',
    callingCode: ['56'],
    phoneLength: 9,
    name: 'Chile',
    locale: 'es-CL',
  },
};

const isCountry = (code: unknown): code is Country =>
  typeof code === 'string' && Object.hasOwn(countries, code);

/** Looks up a country code from the backend, which may be missing or unsupported. */
export const forCountry = <Value>(
  table: Record<Country, Value>,
  code: string | null | undefined,
): Value | undefined => (isCountry(code) ? table[code] : undefined);

export const getCallingCode = (code: string | null | undefined) =>
  (forCountry(countries, code) ?? countries.MX).callingCode[0];

export const getCountryLocale = (code: string | null | undefined): string =>
  (forCountry(countries, code) ?? countries.MX).locale;

const timeZones: Record<Exclude<Country, 'MX'>, RegExp> = {
  CO: /^America\/Bogota$/,
  CR: /^America\/Costa_Rica$/,
  PE: /^America\/Lima$/,
  BR: /^America\/(Araguaina|Bahia|Belem|Boa_Vista|Campo_Grande|Cuiaba|Eirunepe|Fortaleza|Maceio|Manaus|Noronha|Porto_Velho|Recife|Rio_Branco|Santarem|Sao_Paulo)$/,
  CL: /^(America\/(Coyhaique|Punta_Arenas|Santiago)|Pacific\/Easter)$/,
};

/**
 * The country chosen at login, or else the device language's region. Many phones are set to "Español
 * (Estados Unidos)", so if that is none of our countries, the time zone decides.
 */
export function getCountryMetaData(): CountryRecord {
  const locale = kvstorage.getString(k.storageKeys.QUORVI_LOCALE) || strings.getInterfaceLanguage();
  const country = forCountry(countries, locale.split('-')[1]);
  if (country) return country;
  const zone = getTimeZone();
  const found = Object.entries(timeZones).find(([, pattern]) => pattern.test(zone));
  return forCountry(countries, found?.[0]) ?? countries.MX;
}

/** Each country's largest city, where the map starts without a position. */
export const largestCities: Record<Country, Coordinates> = {
  MX: { latitude: 19.4326, longitude: -99.1332 },
  CO: { latitude: 4.711, longitude: -74.0721 },
  CR: { latitude: 9.9281, longitude: -84.0907 },
  PE: { latitude: -12.0464, longitude: -77.0428 },
  BR: { latitude: -23.5505, longitude: -46.6333 },
  CL: { latitude: -33.4489, longitude: -70.6693 },
};

export const isMexicoCountry = (code: string | null | undefined): boolean => code === 'MX';

/** Undefined for an unsupported country. */
export const getInvoicingAvailable = (code: string | null | undefined): boolean | undefined =>
  isCountry(code) ? isMexicoCountry(code) : undefined;

export const getCorrelativeCountry = (code: string | null | undefined): string =>
  forCountry(correlatives, code) ?? correlatives.MX;
