import dayjs from 'dayjs';
import { localizeDate } from '@/services/dates';
import { setLocale } from '@/services/countries';

/** Texts and dates speak one language. */
export function applyLocale(locale: string): void {
  setLocale(locale);
  dayjs.locale(localizeDate(locale));
}
