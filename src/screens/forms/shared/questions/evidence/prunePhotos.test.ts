/*
 * Checks the two arguments that `prunePhotos` gives to `files.prune`: the age limit and the test
 * for names still in use. The store is real, so the photo is dispatched before pruning.
 */
import { files } from '@/platform/files/files';
import { actions, store, storeReady } from '@/store';
import { prunePhotos } from './prunePhotos';

jest.mock('@/platform/files/files', () => ({ files: { prune: jest.fn(async () => {}) } }));

test('a photo that a task still needs stays, however old it is', async () => {
  await storeReady;
  const shot = { local: 'file:///install/evidence/m1-shelf.jpg', remote: '', meta: {} };
  store.dispatch(actions.SubmissionActions.setQuestId('q1'));
  store.dispatch(actions.SubmissionActions.setFooterAnswer({ 1: [shot] }));
  await prunePhotos();
  const [before, isNeeded] = jest.mocked(files.prune).mock.lastCall ?? [];
  // The clock is read later here than in `prunePhotos`, so its limit can only be equal or lower.
  expect(before).toBeLessThanOrEqual(Date.now() - 3 * 24 * 60 * 60 * 1000);
  expect([isNeeded?.('m1-shelf.jpg'), isNeeded?.('m1-other.jpg')]).toEqual([true, false]);
});
