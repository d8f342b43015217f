/*
 * Checks the shift rules at their edges: shifts that end at this very moment, slots that touch,
 * and date ranges that cross a month. Shifts are written as short texts and compared with a fixed
 * noon, so the results do not depend on the clock.
 */
import { testQuest } from '@/services/quests/testQuest';
import {
  formatListOfTasksByTime,
  isEarlierDay,
  isReservedByUser,
  isSlotOverlapping,
  lastBookableDay,
  localDate,
  splitShifts,
} from './shiftRules';

/** A shift in May 2026, such as "12 09:00-13:00", which is also its id. */
function shift(text: string, storeId = 1) {
  // "12 09:00-13:00" splits into 12, 09:00 and 13:00, and the start becomes "2026-05-12 09:00:00".
  const [day, from, to] = text.split(/[ -]/);
  const at = (time?: string) => `2026-05-${day} ${time}:00`;
  const reservationInfo = { slotStartTime: at(from), slotEndTime: at(to) };
  return testQuest({ id: text, store: { id: storeId }, reservationInfo });
}

/**
 * Months count from 0, so 4 is May.
 */
const noon = new Date(2026, 4, 12, 12).getTime();

test('a shift is upcoming until it ends, and the nearest ones come first', () => {
  const upcoming = ['12 06:00-12:01', '13 07:00-11:00', '13 09:00-13:00'];
  // The shift that ends exactly at noon is already previous, while the one that ends at 12:01 is
  // still upcoming.
  const previous = ['12 08:00-12:00', '11 09:00-13:00', '04 09:00-13:00'];
  const shuffled = [...upcoming, ...previous].reverse().map((text) => shift(text));
  expect(splitShifts(shuffled, noon)).toMatchObject({
    upcoming: upcoming.map((id) => ({ id })),
    previous: previous.map((id) => ({ id })),
  });
});

test("a day's tasks are grouped into the slots that have not ended", () => {
  const [late, running] = [shift('12 17:00-21:00'), shift('12 09:00-13:00')];
  // Same times as late but another id: a second place in the same slot, which must join its group
  // and not form a new one.
  const second = { ...late, id: 'second' };
  const tasks = [late, shift('12 07:00-11:00'), testQuest(), running, second];
  expect(formatListOfTasksByTime(tasks, noon)).toEqual([[running], [late, second]]);
});

test.each([
  ['12 13:00-17:00', true],
  ['12 08:00-10:30', true],
  ['12 11:00-12:00', true],
  ['12 09:00-15:00', true],
  ['12 10:00-14:00', true],
  ['12 14:00-18:00', false],
  ['12 06:00-10:00', false],
  ['13 10:00-14:00', false],
])('%s against 12 10:00-14:00 at another store: overlaps is %s', (slot, overlaps) => {
  // The held shift is at store 2 and the slot at store 1, so an overlap counts across stores. The
  // rows that start at 14:00 or end at 10:00 only touch it.
  expect(isSlotOverlapping([shift(slot)], [shift('12 10:00-14:00', 2)])).toBe(overlaps);
});

test('a slot counts as booked only at the store where it is held', () => {
  const slot = shift('12 10:00-14:00');
  // The ids differ, so the match must come from the times and the store.
  expect(isReservedByUser([slot], [{ ...slot, id: 'another place' }])).toBe(true);
  expect(isReservedByUser([slot], [shift('12 10:00-14:00', 2)])).toBe(false);
});

// Three days from 30 January are 31 January, 1 February and 2 February; undefined falls back to
// the same three days.
test.each([
  [new Date(2026, 0, 30, 23), 3, '2026-02-02'],
  [new Date(2026, 0, 30, 23), undefined, '2026-02-02'],
  [new Date(2026, 0, 30, 23), 0, '2026-01-30'],
  [new Date(2026, 0, 5), 31, '2026-02-05'],
])('opened at %s with %s visible days, the range ends on %s', (openedAt, days, last) => {
  const lastDay = lastBookableDay(openedAt, days);
  expect(localDate(lastDay)).toBe(last);
  expect(isEarlierDay(openedAt, lastDay)).toBe(days !== 0);
  // Midnight is earlier than 23:00 on the last day, yet the date is the same, so it must not count
  // as an earlier day.
  expect(isEarlierDay(new Date(`${last}T00:00`), lastDay)).toBe(false);
});
