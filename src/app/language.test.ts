/*
 * Checks that a stored locale wins over the device language, and that strings and dates switch
 * together.
 */
import dayjs from 'dayjs';
import { strings } from '@/locales';
import { kvstorage } from '@/services/storage/storage';
import { applyStoredLocale } from './language';

test.each([
  // device language, locale stored at login, resulting language, date locale
  ['en-US', '', 'en', 'en'],
  ['en-BR', '', 'pt-BR', 'pt-br'],
  ['es-CL', '', 'es-CL', 'es'],
  ['en-US', 'es-MX', 'es-MX', 'es'],
])('a phone in %s that has "%s" stored starts in %s', (language, stored, code, dates) => {
  // `configurable` allows the next row to define the property again; without it the second
  // definition would throw.
  Object.defineProperty(globalThis, 'navigator', { configurable: true, value: { language } });
  kvstorage.set('QUORVI_LOCALE', stored);
  applyStoredLocale();
  expect([strings.getLanguage(), dayjs.locale()]).toEqual([code, dates]);
});
