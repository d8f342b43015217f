import { type Quest } from '@/model/Quest';
import { storeAttempts } from '@/services/submission/attempts';
import { getTaskStart, saveTaskStart } from './taskStart';

const HOUR_MS = 60 * 60 * 1000;

afterEach(() => jest.restoreAllMocks());

test.each<[string, number, number | undefined, boolean]>([
  ['the worker comes back to after a night', 12, undefined, false],
  ['the worker had only looked at', 13, undefined, true],
  ['could not be submitted', 100, 2, false],
  ['could not be submitted the time before', 100, 0, true],
])('a visit that %s', async (id, hours, triedAt, isAnew) => {
  const visit: Quest = { id, type: 'MERCHANDISING', status: 'OPEN' };
  const clock = jest.spyOn(Date, 'now').mockReturnValue(1);
  await saveTaskStart('7', [visit]);
  if (triedAt !== undefined) {
    const { type } = visit;
    await storeAttempts('7', id, [{ time: triedAt, type, countSoftReject: 0 }]);
  }
  const later = 1 + hours * HOUR_MS;
  clock.mockReturnValue(later);
  await saveTaskStart('7', [visit]);
  expect(await getTaskStart('7', visit)).toBe(isAnew ? later : 1);
});
