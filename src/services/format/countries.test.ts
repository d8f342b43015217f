import { kvstorage } from '@/services/storage/storage';
import { countries, getCountryLocale, getCountryMetaData } from './countries';

const stored = (locale: string) => kvstorage.set('QUORVI_LOCALE', locale);

test.each(Object.keys(countries))('remembers %s as the country chosen at login', (code) => {
  stored(getCountryLocale(code));
  expect(getCountryMetaData().cca2).toBe(code);
});

test.each([
  ['en-BR', 'BR'],
  ['en-US', 'MX'],
])('a phone in %s starts in %s', (language, code) => {
  stored('');
  Object.defineProperty(globalThis, 'navigator', { configurable: true, value: { language } });
  expect(getCountryMetaData().cca2).toBe(code);
});
