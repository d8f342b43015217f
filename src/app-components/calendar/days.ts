/** A day of the local calendar; months count from 1. */
export type Day = { year: number; month: number; day: number };

export const dayOf = (date: Date): Day => ({
  year: date.getFullYear(),
  month: date.getMonth() + 1,
  day: date.getDate(),
});

/** The local midnight at which a day begins. */
export const dateOf = ({ year, month, day }: Day) => new Date(year, month - 1, day);

/** Negative when the first day is earlier, 0 when both are the same. */
export const compareDays = (a: Day, b: Day) =>
  a.year - b.year || a.month - b.month || a.day - b.day;

export const sameDay = (a: Day | undefined, b: Day | undefined) =>
  a !== undefined && b !== undefined && compareDays(a, b) === 0;

/** `month` is zero-based, as in `Date`. */
export type Page = { year: number; month: number };

export const findNumberOfDays = ({ year, month }: Page) => new Date(year, month + 1, 0).getDate();

/** The weekday on which a month begins, 0 for Sunday. */
export const getDayOfMonth = ({ year, month }: Page) => new Date(year, month, 1).getDay();

export function addMonths({ year, month }: Page, months: 1 | -1): Page {
  const shifted = new Date(year, month + months, 1);
  return { year: shifted.getFullYear(), month: shifted.getMonth() };
}

const GRID_CELLS = 42;

/** Six full weeks starting on Sunday, padded with days of the adjacent months. */
export function createMonthList({ year, month }: Page): Day[] {
  const before = getDayOfMonth({ year, month });
  return Array.from({ length: GRID_CELLS }, (_, cell) =>
    dayOf(new Date(year, month, cell - before + 1)),
  );
}
