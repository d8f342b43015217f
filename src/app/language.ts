import dayjs from 'dayjs';
import { getLanguage, setLocale } from '@/locales';
import { k } from '@/services/config';
import { localizeDate } from '@/services/dates';
import { kvstorage } from '@/services/storage';

/** Texts and dates speak one language. */
export function applyLocale(locale: string): void {
  setLocale(locale);
  dayjs.locale(localizeDate(locale));
}

/** The language of the country chosen at the login; before that the phone's own. */
export function applyStoredLocale(): void {
  const stored = kvstorage.getString(k.storageKeys.QUORVI_LOCALE);
  if (stored) applyLocale(stored);
  else dayjs.locale(localizeDate(getLanguage()));
}
