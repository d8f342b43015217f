import dayjs from 'dayjs';
import { setLocale, strings } from '@/locales';
import { tableCodeOf } from '@/locales/language';
import { k } from '@/services/config';
import { localizeDate } from '@/services/format/dates';
import { kvstorage } from '@/services/storage/storage';

/** Sets the locale of both the strings and dayjs. */
export function applyLocale(locale: string): void {
  setLocale(locale);
  dayjs.locale(localizeDate(strings.language));
}

/**
 * Applies the locale of the country chosen at login, or else the device language. The latter is
 * reduced to its string table's code, because callers compare with "en", not "en-US".
 */
export function applyStoredLocale(): void {
  const stored = kvstorage.getString(k.storageKeys.QUORVI_LOCALE);
  applyLocale(stored || tableCodeOf(strings.getInterfaceLanguage()));
}
