import { type Page } from '@playwright/test';
import { type DevHandle } from '../src/store/devHandle';
import { expect, test } from './harness';

type WithHandle = { dovra: DevHandle };

const recordOf = (page: Page, questId: string) =>
  page.evaluate(async (id) => {
    const { persistor, selectors, store } = (globalThis as unknown as WithHandle).dovra;
    await persistor.restored;
    return selectors.SubmissionSelector.getSubmission(store.getState(), id);
  }, questId);

/** Types an answer into the open task, and starts the page anew `wait` milliseconds later. */
async function answerAndReload(page: Page, answer: string, wait: number) {
  await page.evaluate(async (text) => {
    const { actions, persistor, store } = (globalThis as unknown as WithHandle).dovra;
    await persistor.restored;
    store.dispatch(actions.SubmissionActions.setQuestId('journey-1'));
    store.dispatch(actions.SubmissionActions.setHeaderQuestionAnswer(7, text));
  }, answer);
  await page.waitForTimeout(wait);
  await page.reload();
}

test('a task goes on where it stood when the app was closed', async ({ app }) => {
  expect(await recordOf(app, 'journey-1')).toBeUndefined();

  await answerAndReload(app, 'two crates', 1000);
  expect(await recordOf(app, 'journey-1')).toMatchObject({
    questId: 'journey-1',
    sort: -1,
    headerAnswers: { 7: 'two crates' },
  });

  await answerAndReload(app, 'three crates', 0);
  expect((await recordOf(app, 'journey-1'))?.headerAnswers).toEqual({ 7: 'three crates' });
});
