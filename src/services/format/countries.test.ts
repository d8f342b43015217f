import { kvstorage } from '@/services/storage/storage';
import { getDefaultLocation } from '../location/location';
import { getCountryLocale, getCountryMetaData } from './countries';

const stored = (locale: string) => kvstorage.set('QUORVI_LOCALE', locale);

test.each([
  ['MX', 19],
  ['CO', 5],
  ['CR', 10],
  ['PE', -12],
  ['BR', -24],
  ['CL', -33],
])('remembers %s as the country chosen at login, where the map starts', (code, latitude) => {
  stored(getCountryLocale(code));
  expect(getCountryMetaData().cca2).toBe(code);
  expect(Math.round(getDefaultLocation().latitude)).toBe(latitude);
});

test.each([
  ['en-BR', 'America/Bogota', 'BR'],
  ['es-MX', 'America/Bogota', 'MX'],
  ['es-US', 'America/Bogota', 'CO'],
  ['es', 'America/Sao_Paulo', 'BR'],
  ['en-US', 'America/New_York', 'MX'],
])('a phone in %s and %s starts in %s', (language, timeZone, code) => {
  stored('');
  const options = { ...new Intl.DateTimeFormat().resolvedOptions(), timeZone };
  jest.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions').mockReturnValue(options);
  Object.defineProperty(globalThis, 'navigator', { configurable: true, value: { language } });
  expect(getCountryMetaData().cca2).toBe(code);
});
