import { type Page } from '@playwright/test';
import { recordOf, type WithHandle } from './appState';
import { expect, test } from './harness';
import { stored } from './phoneStorage';

/** Types an answer into the open task. */
const answer = (page: Page, given: string) =>
  page.evaluate(async (text) => {
    const { actions, persistor, store } = (globalThis as unknown as WithHandle).dovra;
    await persistor.restored;
    store.dispatch(actions.SubmissionActions.setQuestId('journey-1'));
    store.dispatch(actions.SubmissionActions.setHeaderQuestionAnswer(7, text));
  }, given);

test('the record of a task survives a reload', async ({ app, backend }) => {
  await app.goto(backend.url);
  expect(await recordOf(app, 'journey-1')).toBeUndefined();

  await answer(app, 'two crates');
  await expect.poll(() => stored(app, 'root/submission')).toContain('two crates');
  await app.reload();
  expect(await recordOf(app, 'journey-1')).toMatchObject({
    questId: 'journey-1',
    sort: -1,
    headerAnswers: { 7: 'two crates' },
  });

  // The page may be closed before anything is written.
  await answer(app, 'three crates');
  await app.reload();
  expect((await recordOf(app, 'journey-1'))?.headerAnswers).toEqual({ 7: 'three crates' });
});
