import { strings } from '@/locales';
import { type ReservationInfo, type Store } from '@/model/Quest';

/** "1234567" becomes "1,234,567". */
export const groupThousands = (digits: string) => digits.replace(/\B(?=(\d{3})+$)/g, ',');

/** Rounds to cents, as sums of decimals can end in "80.30000000000001". */
export function toCurrency(value: string | number): string {
  const text = String(value);
  const isLong = /\.\d{3}/.test(text);
  return commaSeparatePrice(isLong ? Number(Number(text).toFixed(2)) : text);
}

export function commaSeparatePrice(value: string | number): string {
  const [whole = '', decimals] = String(value).split('.');
  return groupThousands(whole) + (decimals ? `.${decimals}` : '');
}

export const convertToPrice = (text: string): string =>
  text.startsWith('0') ? '' : text.replace(/\D/g, '');

/** Accented letters lose their accents: "José Peña" becomes "Jose Pena". */
export const convertToName = (text: string): string =>
  text.normalize('NFD').replace(/[^A-Za-z -]/g, '');

/**
 * A name as it is checked and sent. One that equals the `known` name, the platform's own, keeps its
 * accents. Do not rewrite a field while it has the focus: Android's keyboards lose the word that they
 * are composing, and double it at the next key.
 */
export const cleanName = (typed: string, known?: string): string =>
  typed === known ? typed : convertToName(typed);

export function shortText(text: string | null | undefined, length: number): string {
  if (!text) return '';
  return text.length <= length ? text : `${text.slice(0, length - 1)}...`;
}

/** Appends the trace id to an error message, so that support can find the request. */
export const withTraceId = (text: string, traceId: string): string =>
  `${text}\n\nTraceId: ${traceId}`;

/** The backend sends some booleans as strings. */
export const validateBooleanString = <T>(value: T): T | boolean =>
  typeof value === 'string' ? value === 'true' : value;

export function getOrdinalNumber(value: number): string {
  return value + (strings.language === 'en' ? englishOrdinal(value) : romanceOrdinal(value));
}

function englishOrdinal(value: number): string {
  if ([11, 12, 13].includes(value % 100)) return 'th';
  return ['th', 'st', 'nd', 'rd'][value % 10] ?? 'th';
}

const romanceOrdinal = (value: number): string =>
  ['mo', 'er', 'do', 'er', 'to', 'to', 'to', 'mo', 'vo', 'no'][value % 10] ?? '';

export function weekDayNumberToString(day: number): string {
  const names = [
    strings.sunday,
    strings.monday,
    strings.tuesday,
    strings.wednesday,
    strings.thursday,
    strings.friday,
    strings.saturday,
  ];
  return names[day] ?? strings.sunday;
}

export function monthNumberToString(month: number): string {
  const names = [
    strings.january,
    strings.february,
    strings.march,
    strings.april,
    strings.may,
    strings.june,
    strings.july,
    strings.august,
    strings.september,
    strings.october,
    strings.november,
    strings.december,
  ];
  return names[month] ?? '';
}

export const dateFormat = (date: Date): string =>
  strings.formattedDate(
    weekDayNumberToString(date.getDay()),
    date.getDate(),
    monthNumberToString(date.getMonth()),
  );

/** The retailer's name and the store's, unless the store's name already starts with it. */
export function storeTitle(store: Store | null | undefined, separator = ' '): string {
  const name = store?.name ?? '';
  const retailer = store?.retailer?.name ?? '';
  if (`${name} `.startsWith(`${retailer} `)) return name;
  return [retailer, name].filter(Boolean).join(separator);
}

/** Slot times are local, with a space in place of the ISO "T". */
export const slotDate = (text: string | null | undefined) =>
  new Date((text ?? '').replace(' ', 'T'));

export function getSlotTimeString(slot: ReservationInfo | null | undefined): string {
  if (!slot) return '';
  return [slot.slotStartTime, slot.slotEndTime]
    .map((time) => slotDate(time).toLocaleTimeString([], { hour: '2-digit', minute: '2-digit' }))
    .join(' - ');
}

export function getDateTimeFromReservation(slot: ReservationInfo | null | undefined): string {
  if (!slot) return '';
  const start = slotDate(slot.slotStartTime);
  const now = new Date();
  const isToday = start.getDate() === now.getDate() && start.getMonth() === now.getMonth();
  return `${isToday ? strings.today : dateFormat(start)}, ${getSlotTimeString(slot)}`;
}

/** "Ana López Ruiz" becomes "Ana L." */
export function getShortName(name: string): string {
  const [first, second] = name.split(' ');
  return second === undefined ? name : `${first} ${second.charAt(0)}.`;
}

/** Parses the number at the start of a string; null if there is none. */
export function parseFloatString(text: string): number | null {
  const [number] = /^\s*[+-]?(?:\d+\.?\d*|\.\d+)(?:[eE][+-]?\d+)?/.exec(text) ?? [];
  return number === undefined ? null : Number(number);
}
