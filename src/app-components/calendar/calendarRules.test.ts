import { createMonthList, type Day } from './days';
import { type CalendarType, onPressDay, type Selection } from './selection';

const may = (day: number): Day => ({ year: 2026, month: 5, day });

test.each([
  // year, zero-based month, first and last day of the grid, days in the month
  [2024, 1, '2024-1-28', '2024-3-9', 29],
  [2025, 1, '2025-1-26', '2025-3-8', 28],
  [2026, 1, '2026-2-1', '2026-3-14', 28],
  [2026, 0, '2025-12-28', '2026-2-7', 31],
  [2026, 11, '2026-11-29', '2027-1-9', 31],
])('the grid for %i, month %i, runs from %s to %s', (year, month, first, last, own) => {
  const grid = createMonthList({ year, month });
  const text = (day?: Day) => `${day?.year}-${day?.month}-${day?.day}`;
  expect(grid).toHaveLength(42);
  expect([text(grid[0]), text(grid[41])]).toEqual([first, last]);
  expect(grid.filter((day) => day.month === month + 1)).toHaveLength(own);
});

test.each<[CalendarType, number[], number[]]>([
  ['picker', [10], [10]],
  ['picker', [10, 12], [12]],
  ['picker', [10, 10], []],
  ['filter', [10, 10], []],
  ['filter', [10, 5], [5, 10]],
  ['filter', [5, 10, 5], [10]],
  ['filter', [5, 10, 10], [5]],
  ['filter', [5, 10, 7], [5, 7]],
  ['filter', [5, 10, 7, 3], [3, 7]],
  ['filter', [5, 10, 12], [5, 12]],
  // The 20th is blocked and the 28th is past the maximum; the limits are inclusive.
  ['filter', [20, 28, 2, 1, 27], [2, 27]],
])('in a %s, pressing %j selects %j', (type, presses, selected) => {
  const limits = { min: may(2), max: may(27), blocked: [may(20)] };
  const result = presses.reduce<Selection>(
    (selection, day) => onPressDay(type, selection, may(day), limits),
    {},
  );
  expect([result.start, result.end].flatMap((day) => day?.day ?? [])).toEqual(selected);
});
