import { join } from 'node:path';
import { test as base, expect, type Page } from '@playwright/test';
import { startBackend } from '../backend/server';

/** Another build than that of the suite can be walked through, to try something out. */
const dist = process.env.APP_DIST ?? join(__dirname, '../dist');

export type Backend = Awaited<ReturnType<typeof startBackend>>;

/** Every journey walks through a world of its own, so that they run side by side. */
export const test = base.extend<{ backend: Backend; app: Page }>({
  backend: async ({}, use) => {
    const backend = await startBackend({ port: 0, dist, quiet: true });
    await use(backend);
    await backend.close();
  },
  /** The page, with the app open in it. */
  app: async ({ page, backend }, use) => {
    const errors: Error[] = [];
    page.on('pageerror', (error) => errors.push(error));
    await page.goto(backend.url);
    await use(page);
    expect(errors, 'errors that nothing in the app caught').toEqual([]);
  },
});

export { expect };
