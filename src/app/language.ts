import dayjs from 'dayjs';
import { setLocale, strings } from '@/locales';
import { k } from '@/services/config';
import { localizeDate } from '@/services/dates';
import { kvstorage } from '@/services/storage';

/** Texts and dates speak one language. */
export function applyLocale(locale: string): void {
  setLocale(locale);
  dayjs.locale(localizeDate(strings.language));
}

/** The language of the country chosen at the login; before that and after a logout the phone's own. */
export function applyStoredLocale(): void {
  const stored = kvstorage.getString(k.storageKeys.QUORVI_LOCALE);
  applyLocale(stored || strings.getInterfaceLanguage());
}
