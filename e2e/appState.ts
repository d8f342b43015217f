import { type Page } from '@playwright/test';
import { type DevHandle } from '../src/store/devHandle';

export type WithHandle = { dovra: DevHandle };

/** The Redux state, once the persisted state has been restored. */
export async function stateOf(page: Page) {
  // The store's chunk can load after the page.
  await page.waitForFunction(() => 'dovra' in globalThis);
  return page.evaluate(async () => {
    const { persistor, store } = (globalThis as unknown as WithHandle).dovra;
    await persistor.restored;
    return store.getState();
  });
}

/** The `SubmissionRecord` of a task, if it has one. */
export const recordOf = async (page: Page, questId: string) =>
  (await stateOf(page)).submission.quests[questId];

/** Persists the Redux state now instead of after the write delay. */
export const flushState = (page: Page) =>
  page.evaluate(() => (globalThis as unknown as WithHandle).dovra.persistor.flush());
