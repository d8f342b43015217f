import { compareDays, type Day, sameDay } from './days';

/** A range, or a picker's single day in `start`. `end` is never set without `start`. */
export type Selection = { start?: Day; end?: Day };

export type CalendarType = 'picker' | 'filter';

/** The selectable days. `min` and `max` are inclusive. */
export type Limits = { min: Day; max: Day; blocked: readonly Day[] };

export const isOutside = (day: Day, { min, max }: Pick<Limits, 'min' | 'max'>) =>
  compareDays(day, min) < 0 || compareDays(day, max) > 0;

export const isBlocked = (day: Day, { blocked }: Pick<Limits, 'blocked'>) =>
  blocked.some((each) => sameDay(each, day));

export const isInRange = (day: Day, { start, end }: Selection) =>
  start !== undefined &&
  end !== undefined &&
  compareDays(day, start) > 0 &&
  compareDays(day, end) < 0;

/** Returns the selection after a day is pressed. */
export function onPressDay(
  type: CalendarType,
  selection: Selection,
  day: Day,
  limits: Limits,
): Selection {
  if (isOutside(day, limits) || isBlocked(day, limits)) return selection;

  const { start, end } = selection;
  if (type === 'picker') return sameDay(day, start) ? {} : { start: day };
  if (!start) return { start: day };
  const earlier = compareDays(day, start) < 0;
  if (!end) {
    if (sameDay(day, start)) return {};
    return earlier ? { start: day, end: start } : { start, end: day };
  }
  if (sameDay(day, start)) return { start: end };
  if (sameDay(day, end)) return { start };
  return earlier ? { start: day, end } : { start, end: day };
}
