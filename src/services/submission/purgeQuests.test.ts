import { waitFor } from '@testing-library/react-native';
import { storage } from '@/services/storage/storage';
import { purgeQuests } from './purgeQuests';

const DAY = 24 * 60 * 60 * 1000;
const start = Date.parse('2026-01-10T12:00:00Z');

test('deletes old drafts once a week, and never on the first run', async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(start);
  await storage.set('TASKold', JSON.stringify({ updated: start - 30 * DAY }));
  await storage.set('TASKnew', JSON.stringify({ updated: start + 6 * DAY }));
  await storage.set('TASKbroken', '{');
  await storage.set('OTHER', JSON.stringify({ updated: 0 }));
  const stored = async () => (await storage.getAll())?.filter((key) => key !== 'PURGE_LAST_CHECK');

  await purgeQuests();
  now.mockReturnValue(start + 7 * DAY);
  await purgeQuests();
  expect(await stored()).toHaveLength(4);

  now.mockReturnValue(start + 7 * DAY + 1);
  await purgeQuests();
  // The entries are removed asynchronously, after the purge resolves.
  await waitFor(async () => expect(await stored()).toEqual(['OTHER', 'TASKbroken', 'TASKnew']));
});
