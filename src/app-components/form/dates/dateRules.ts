import dayjs from 'dayjs';

type DateUnit = 'day' | 'days' | 'year' | 'years';

export type DateRange = {
  /** How far back the earliest day lies; below 0 it lies ahead. Without it any day will do. */
  minDate?: number | null;
  minDateFormat?: DateUnit;
  /** How far ahead the latest day lies. */
  maxDate?: number | null;
  maxDateFormat?: DateUnit;
};

const EARLIEST = new Date(1900, 0, 1);

export const DAY = 'YYYY-MM-DD';
export const TIME = 'HH:mm';

export function dateLimits(range: DateRange, now = new Date()) {
  const { minDate, minDateFormat = 'days', maxDate, maxDateFormat = 'years' } = range;
  return {
    minimumDate: minDate ? dayjs(now).subtract(minDate, minDateFormat).toDate() : EARLIEST,
    maximumDate: dayjs(now)
      .add(maxDate ?? 10, maxDateFormat)
      .toDate(),
  };
}

/** The local day of an answer; nothing for one that is none. */
export function dayOf(text: string | null | undefined): Date | undefined {
  const day = dayjs(text || null);
  return day.isValid() ? day.toDate() : undefined;
}

/** Today at that time. */
export function getDateFromTime(text: string): Date {
  const [hours = 0, minutes = 0] = text.split(':').map(Number);
  const date = new Date();
  date.setHours(hours, minutes);
  return date;
}

/** A window opens on a day that can be chosen in it. */
export function startingDay(
  answer: Date | undefined,
  { minimumDate, maximumDate }: ReturnType<typeof dateLimits>,
  now = new Date(),
): Date {
  const day = answer ?? now;
  if (day > maximumDate) return maximumDate;
  return day < minimumDate ? minimumDate : day;
}
