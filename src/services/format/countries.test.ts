import { kvstorage } from '@/services/storage/storage';
import { countries, getCountryLocale, getCountryMetaData } from './countries';

const stored = (locale: string) => kvstorage.set('QUORVI_LOCALE', locale);

test.each(Object.keys(countries))('remembers %s as the country chosen at login', (code) => {
  stored(getCountryLocale(code));
  expect(getCountryMetaData().cca2).toBe(code);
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
