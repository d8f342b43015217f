import dayjs, { type ConfigType, type Dayjs } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';
import utc from 'dayjs/plugin/utc';
import 'dayjs/locale/es';
import 'dayjs/locale/pt-br';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { trustedNow } from '@/services/device/time';

dayjs.extend(customParseFormat);
dayjs.extend(localizedFormat);
dayjs.extend(relativeTime);
dayjs.extend(utc);

type MaybeString = string | null | undefined;

/** The backend sends task times in UTC with no offset. */
const fromUtc = (text: MaybeString): Dayjs => dayjs.utc(text).local();

const portuguese = ['pt-br', 'pt-pt', 'pt-es', 'es-br', 'en-br'];

export function localizeDate(language: string): 'en' | 'es' | 'pt-br' {
  const code = String(language).toLowerCase();
  if (code === 'en') return 'en';
  return portuguese.includes(code) ? 'pt-br' : 'es';
}

export const formatQuestEndTime = (time: MaybeString): string =>
  fromUtc(time).format('DD MMM, HH:mm');

export const formatReservationTime = <T extends MaybeString>(time: T): T | string =>
  time ? fromUtc(time).format('ddd DD MMM') : time;

export const formatShiftDate = (time: MaybeString): string =>
  time ? fromUtc(time).format('DD/MMM') : '';

/** Empty for an order that may be delivered at any time. */
export function formatShiftTime({ pickingAndDelivery }: Quest): string {
  const { deliveryWindowStartTime: start, deliveryWindowEndTime: end } = pickingAndDelivery ?? {};
  if (!start || !end) return '';
  return [start, end].map((time) => fromUtc(time).format('HH:mm')).join(' - ');
}

export const formatDate = (date: ConfigType): string =>
  date ? dayjs(date).format('YYYY-MM-DD') : '';

/** The EXIF date-time format. */
export const formatDateTime = (date: ConfigType): string =>
  dayjs(date).format('YYYY:MM:DD HH:mm:ss');

export function convertDate(text: MaybeString, pattern: string, isUtc = false): string {
  const date = isUtc ? fromUtc(text) : dayjs(text);
  return date.locale(localizeDate(strings.language)).format(pattern);
}

/** In the language's short time format. Empty for an order that may be delivered at any time. */
export const formatDeliveryWindow = ({ pickingAndDelivery: order }: Quest): string =>
  [order?.deliveryWindowStartTime, order?.deliveryWindowEndTime]
    .flatMap((time) => (time ? convertDate(time, 'LT', true) : []))
    .join(' - ');

export const durationHumanize = (first: ConfigType, second: ConfigType): string =>
  dayjs(first).from(second, true);

/** A worker must be at least 18 to sign up, from the start of the 18th birthday. */
export const isDateValid = (birth: ConfigType): boolean =>
  !!birth && dayjs(birth).startOf('day').valueOf() <= dayjs().subtract(18, 'year').valueOf();

export const isEndDateValid = (expiry: ConfigType): boolean =>
  !!expiry && dayjs(expiry).isAfter(dayjs());

export const isSameDay = (first: ConfigType, second: ConfigType): boolean =>
  dayjs(first).isSame(second, 'day');

// Uses the network time: a manually set clock can be hours off and would mark every order late.

export const isShopperOnTime = (storeArrival: MaybeString): boolean =>
  dayjs
    .utc(storeArrival)
    .subtract(30, 'minute')
    .startOf('minute')
    .isAfter(dayjs.utc(trustedNow()).startOf('minute'));

export const isShopperOutOfTime = (storeArrival: MaybeString): boolean =>
  dayjs.utc(trustedNow()).subtract(5, 'minute').startOf('minute').isAfter(dayjs.utc(storeArrival));

/** Compares times of day, both bounds excluded. */
export function isBetween(value: string, lower: string, upper: string, pattern: string): boolean {
  const time = dayjs(value, pattern);
  return time.isAfter(dayjs(lower, pattern)) && time.isBefore(dayjs(upper, pattern));
}

/** Whether customers may be messaged at this local time. Without a slot they never may. */
export function isInSlot(slotTime: unknown, now: Date): boolean {
  const { startTime, endTime } = (slotTime ?? {}) as { startTime?: string; endTime?: string };
  if (!startTime || !endTime) return false;
  return isBetween(now.toTimeString().slice(0, 8), startTime, endTime, 'HH:mm:ss');
}

type Shift = { start: Dayjs; end: Dayjs };

/** Whether the wanted shift overlaps one that is already booked. */
export function reservationsOverlap(wanted: Quest, booked: readonly Quest[]): boolean {
  const shift = shiftOf(wanted);
  if (!shift) return false;
  return booked.some((quest) => {
    const other = shiftOf(quest);
    return !!other && !shift.start.isAfter(other.end) && !other.start.isAfter(shift.end);
  });
}

/** A shift's hours are in its description ("9:00am - 6:00pm"), its date in `cycle`. */
function shiftOf(quest: Quest): Shift | undefined {
  const endDate = quest.cycle?.endDate;
  const [from, to] = (quest.description ?? '').replace(/\s/g, '').split('-').map(minutesOfDay);
  if (!endDate || from === undefined || to === undefined) return undefined;
  const day = fromUtc(endDate).startOf('day');
  const at = (date: Dayjs, minutes: number) =>
    date.hour(Math.floor(minutes / 60)).minute(minutes % 60);
  return {
    start: at(day, from),
    // Night shifts end the next day. Drop a minute so that back-to-back shifts do not overlap.
    end: at(to > from ? day : day.add(1, 'day'), to).subtract(1, 'minute'),
  };
}

function minutesOfDay(text: string): number | undefined {
  const parts = /^(\d{1,2}):(\d{2})([ap])m$/i.exec(text);
  if (!parts) return undefined;
  const afternoon = parts[3]?.toLowerCase() === 'p' ? 12 : 0;
  return ((Number(parts[1]) % 12) + afternoon) * 60 + Number(parts[2]);
}
