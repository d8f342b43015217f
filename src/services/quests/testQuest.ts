import { type Quest } from '@/model/Quest';

/** A task fixture; tests override only the fields that matter to them. */
export const testQuest = (changes: Partial<Quest> = {}): Quest => ({
  id: 'q1',
  type: 'MERCHANDISING',
  status: 'OPEN',
  available: true,
  rewardAmount: 12.5,
  storeDepartment: 'Snacks',
  brand: { id: 7, name: 'Nublar' },
  store: { id: 1, name: 'Centro' },
  userTypes: [1],
  meta: { task: {}, store: {}, brand: {} },
  ...changes,
});
