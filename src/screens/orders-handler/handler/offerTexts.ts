import dayjs from 'dayjs';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import { type Quest, type Store } from '@/model/Quest';
import { convertDate } from '@/services/format/dates';

dayjs.extend(localizedFormat);

/** Some stores are named after their retailer already. */
export function fullNameOf(store: Store | null | undefined): string {
  const name = store?.name ?? '';
  const retailer = store?.retailer?.name ?? '';
  return `${name} `.startsWith(`${retailer} `) ? name : `${retailer} ${name}`.trim();
}

/** What an offered order tells of itself, ready to be shown. */
export function offerTexts({ brand, country, pickingAndDelivery: order, store, ...quest }: Quest) {
  const { deliveryWindowStartTime: start, deliveryWindowEndTime: end } = order ?? {};
  const time = (text: string | null | undefined) => (text ? convertDate(text, 'LT', true) : '');
  return {
    currency: country?.currencySymbol ?? '',
    reward: quest.rewardAmount ?? 0,
    place: `${brand?.name ?? ''} - ${fullNameOf(store)} ${store?.address ?? ''}`,
    date: start ? convertDate(start, 'DD/MMMM', true) : '',
    window: `${time(start)} - ${time(end)}`,
  };
}

/** What a countdown shows, given the milliseconds that are left. */
export function countdownText(left: number, onlySeconds = false): string {
  const seconds = Math.max(0, Math.trunc(left / 1000));
  const two = (value: number) => String(value).padStart(2, '0');
  return onlySeconds ? two(seconds) : `${two(Math.trunc(seconds / 60))}:${two(seconds % 60)}`;
}
