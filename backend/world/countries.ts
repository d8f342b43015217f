import type { Country as CountryCode } from '../../src/platform/settings.types';

type Country = {
  code: string;
  name: string;
  callingCode: string;
  currency: string;
  currencySymbol: string;
};

const countries: Record<CountryCode, Country> = {
  MX: { code: 'MX', name: 'Mexico', callingCode: '52', currency: 'MXN', currencySymbol: '$' },
  CO: { code: 'CO', name: 'Colombia', callingCode: '57', currency: 'COP', currencySymbol: '$' },
  CR: { code: 'CR', name: 'Costa Rica', callingCode: '506', currency: 'CRC', currencySymbol: '₡' },
  PE: { code: 'PE', name: 'Peru', callingCode: '51', currency: 'PEN', currencySymbol: 'S/' },
  BR: { code: 'BR', name: 'Brazil', callingCode: '55', currency: 'BRL', currencySymbol: 'R$' },
  CL: { code: 'CL', name: 'Chile', callingCode: '56', currency: 'CLP', currencySymbol: '$' },
};

export function countryOf(code: string): Country {
  return code in countries ? countries[code as CountryCode] : countries.MX;
}
