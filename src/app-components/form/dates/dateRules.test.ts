import dayjs from 'dayjs';
import { DAY, dateLimits, type DateRange, dayOf, startingDay } from './dateRules';

const now = new Date(2026, 1, 28, 9, 30);
const text = (date: Date) => dayjs(date).format(DAY);

test.each<[string, DateRange, string, string, string]>([
  // case, range, earliest, latest, the picker's initial day when there is no answer
  ['no limits', {}, '1900-01-01', '2036-02-28', '2026-02-28'],
  ['a question without limits', { minDate: 1 }, '2026-02-27', '2036-02-28', '2026-02-28'],
  ['any day until today', { minDate: 0, maxDate: 0 }, '1900-01-01', '2026-02-28', '2026-02-28'],
  [
    'from the day after tomorrow for a week',
    { minDate: -2, maxDate: 9, maxDateFormat: 'day' },
    '2026-03-02',
    '2026-03-09',
    '2026-03-02',
  ],
  [
    'two years back',
    { minDate: 2, minDateFormat: 'year', maxDate: -1 },
    '2024-02-28',
    '2025-02-28',
    '2025-02-28',
  ],
])('%s', (_case, range, earliest, latest, start) => {
  const limits = dateLimits(range, now);
  const days = [limits.minimumDate, limits.maximumDate, startingDay(undefined, limits, now)];
  expect(days.map(text)).toEqual([earliest, latest, start]);
});

test('parses an answer as a local day, and rejects an invalid date', () => {
  expect(dayOf('2026-05-20')).toEqual(new Date(2026, 4, 20));
  expect([dayOf(''), dayOf(null), dayOf('mañana')]).toEqual([undefined, undefined, undefined]);
});
