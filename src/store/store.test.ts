import { lastWrites } from '@/platform/lifecycle/lastWrites';
import { asyncStore } from '@/platform/storage/asyncStore';
import { actions, store, storeReady } from '@/store';

// The flush has a timeout, whose timer would outlive the test.
jest.mock('@/lib/pause', () => ({ pause: () => new Promise(() => {}) }));

test('persists the last answer before the app restarts', async () => {
  await storeReady;
  store.dispatch(actions.SubmissionActions.setQuestId('q1'));
  store.dispatch(actions.SubmissionActions.setHeaderAnswer({ 1: 'two crates' }));
  await lastWrites();
  expect(await asyncStore.getItem('root/submission')).toContain('two crates');
});
