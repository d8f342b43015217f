import { type Page } from '@playwright/test';
import { type DevHandle } from '../src/store/devHandle';

export type WithHandle = { dovra: DevHandle };

/** What the app knows, as soon as it has read what it kept. */
export const stateOf = (page: Page) =>
  page.evaluate(async () => {
    const { persistor, store } = (globalThis as unknown as WithHandle).dovra;
    await persistor.restored;
    return store.getState();
  });

/** Ends when what the app knows is written down, which it does by itself a moment later. */
export const writeDown = (page: Page) =>
  page.evaluate(() => (globalThis as unknown as WithHandle).dovra.persistor.flush());
