/*
 * Turns a quest into the display texts of an offer, tolerating a missing currency, reward or
 * delivery window, and remaining milliseconds into countdown text.
 */
import dayjs from 'dayjs';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import { minutesAndSeconds, twoDigits } from '@/lib/clockText';
import { type Quest } from '@/model/Quest';
import { convertDate } from '@/services/format/dates';
import { storeTitle } from '@/services/format/formatters';

dayjs.extend(localizedFormat);

export function offerTexts({ brand, country, pickingAndDelivery: order, store, ...quest }: Quest) {
  const { deliveryWindowStartTime: start, deliveryWindowEndTime: end } = order ?? {};
  const time = (text: string | null | undefined) => (text ? convertDate(text, 'LT', true) : '');
  return {
    currency: country?.currencySymbol ?? '',
    reward: quest.rewardAmount ?? 0,
    place: `${brand?.name ?? ''} - ${storeTitle(store)} ${store?.address ?? ''}`,
    date: start ? convertDate(start, 'DD/MMMM', true) : '',
    window: `${time(start)} - ${time(end)}`,
  };
}

export function countdownText(remainingMs: number, onlySeconds = false): string {
  if (!onlySeconds) return minutesAndSeconds(remainingMs);
  // Partial seconds are dropped, so 1999 ms counts as 1, and a time already past counts as 0.
  // Minutes are not split off: 75000 ms counts as 75.
  return twoDigits(Math.max(0, Math.trunc(remainingMs / 1000)));
}
