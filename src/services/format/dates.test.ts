import dayjs from 'dayjs';
import { type Quest } from '@/model/Quest';
import {
  isBetween,
  isDateValid,
  isShopperOnTime,
  isShopperOutOfTime,
  localizeDate,
  reservationsOverlap,
} from './dates';

const shift = (description: string, day = '2024-12-31T18:00:00') =>
  ({ id: day + description, type: 'RESERVATION', description, cycle: { endDate: day } }) as Quest;

test.each([
  ['half an hour in common', shift('9:00am - 10:30am'), [shift('10:00am - 11:00am')], true],
  ['back to back', shift('9:00am - 10:00am'), [shift('10:00am - 11:00am')], false],
  ['one around the other', shift('8:00am-8:00pm'), [shift('12:30pm-1:00pm')], true],
  ['another day', shift('9:00am-5:00pm'), [shift('9:00am-5:00pm', '2024-12-30T18:00:00')], false],
  [
    'a night shift and the morning of the next year',
    shift('10:00pm - 6:00am'),
    [shift('5:00am - 9:00am', '2025-01-01T18:00:00')],
    true,
  ],
  [
    'two booked shifts that overlap each other only',
    shift('6:00pm - 7:00pm'),
    [shift('9:00am - 11:00am'), shift('10:00am - 12:00pm')],
    false,
  ],
  ['unparseable hours', shift('all day'), [shift('9:00am - 10:00am')], false],
])('shifts: %s', (_, wanted, booked, expected) => {
  expect(reservationsOverlap(wanted, booked)).toBe(expected);
});

test.each([
  ['PT-BR', 'pt-br'],
  ['en-BR', 'pt-br'],
  ['en', 'en'],
  ['es-MX', 'es'],
  ['fr', 'es'],
])('locale %s formats dates in %s', (language, expected) => {
  expect(localizeDate(language)).toBe(expected);
});

test('a worker is of age on the eighteenth birthday', () => {
  const birthday = dayjs().subtract(18, 'year');
  expect(isDateValid(birthday.toDate())).toBe(true);
  expect(isDateValid(birthday.add(1, 'day').toDate())).toBe(false);
  expect(['', 'no date'].map(isDateValid)).toEqual([false, false]);
});

test.each([
  ['on the morning of the 18th birthday', '2026-03-14T00:05', '2008-03-14T12:00', true],
  ['in the last minute before it', '2026-03-13T23:59', '2008-03-14T00:00', false],
  ['born on 29 February, on the 28th', '2026-02-28T23:59', '2008-02-29T00:00', false],
  ['born on 29 February, on 1 March', '2026-03-01T00:00', '2008-02-29T12:00', true],
])('a worker is of age or not %s', (_, now, birthday, expected) => {
  jest.useFakeTimers({ now: new Date(now) });
  expect(isDateValid(new Date(birthday))).toBe(expected);
  jest.useRealTimers();
});

test('a time of day lies strictly between two others, also in the afternoon', () => {
  const at = (time: string) => isBetween(time, '13:00:00', '18:30:00', 'hh:mm:ss');
  expect(['13:00:00', '13:00:01', '18:30:00', '09:00:00'].map(at)).toEqual([
    false,
    true,
    false,
    false,
  ]);
});

test.each([
  [31, true, false],
  [30, false, false],
  [-5, false, false],
  [-6, false, true],
])('%i minutes before the arrival at the store', (minutes, isOnTime, isLate) => {
  jest.useFakeTimers({ now: new Date('2024-05-02T12:00:20Z') });
  const arrival = dayjs.utc('2024-05-02T12:00:00Z').add(minutes, 'minute');
  const text = arrival.format('YYYY-MM-DDTHH:mm:ss');
  expect([isShopperOnTime(text), isShopperOutOfTime(text)]).toEqual([isOnTime, isLate]);
  jest.useRealTimers();
});
