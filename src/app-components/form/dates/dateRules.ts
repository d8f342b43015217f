import dayjs from 'dayjs';

type DateUnit = 'day' | 'days' | 'year' | 'years';

export type DateRange = {
  /** Offset of the earliest day into the past; negative means the future. Omit for no limit. */
  minDate?: number | null;
  minDateFormat?: DateUnit;
  /** Offset of the latest day into the future. */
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

/** Parses an answer as a local day; undefined if it is not a valid date. */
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

/** The picker's initial day, clamped to the selectable range. */
export function startingDay(
  answer: Date | undefined,
  { minimumDate, maximumDate }: ReturnType<typeof dateLimits>,
  now = new Date(),
): Date {
  const day = answer ?? now;
  if (day > maximumDate) return maximumDate;
  return day < minimumDate ? minimumDate : day;
}
