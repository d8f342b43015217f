import dayjs from 'dayjs';
import { setLocale, strings } from '@/locales';
import { tableCodeOf } from '@/locales/language';
import { k } from '@/services/config';
import { localizeDate } from '@/services/format/dates';
import { kvstorage } from '@/services/storage/storage';

/** Texts and dates speak one language. */
export function applyLocale(locale: string): void {
  setLocale(locale);
  dayjs.locale(localizeDate(strings.language));
}

/**
 * The language of the country chosen at the login; before that and after a logout the phone's own,
 * by the code of its table: what asks for English compares with "en", not with "en-US".
 */
export function applyStoredLocale(): void {
  const stored = kvstorage.getString(k.storageKeys.QUORVI_LOCALE);
  applyLocale(stored || tableCodeOf(strings.getInterfaceLanguage()));
}
