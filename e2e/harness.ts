import { join } from 'node:path';
import { test as base, expect, type Page } from '@playwright/test';
import { type Backend, startBackend } from '../backend/server';
import { type Camera, installCamera } from './camera';
import { restartApp, type RestartOptions, startApp, type StartOptions } from './launch';
import { addSystemBars } from './systemBars';

/** `APP_DIST` runs the journeys against another build. */
const dist = process.env.APP_DIST ?? join(__dirname, '../dist');

type Fixtures = {
  /** Whether the pages have a phone's system bars. Set it with `test.use`. */
  hasSystemBars: boolean;
  /** Each journey gets its own backend and world, so journeys can run in parallel. */
  backend: Backend;
  /** The app's page, blank until `start` or `logIn`. An uncaught error in it fails the journey. */
  app: Page;
  /** Opens the app logged in, skipping the login screens. Change the world before calling it. */
  start: (options?: StartOptions) => Promise<void>;
  /** Kills the app and opens it again: only what it stored survives. */
  restart: (options?: RestartOptions) => Promise<void>;
  /** Replaces Chromium's fake camera with one that shows barcodes. */
  camera: Camera;
};

export const test = base.extend<Fixtures>({
  backend: async ({}, use) => {
    const backend = await startBackend({ port: 0, dist, quiet: true });
    await use(backend);
    await backend.close();
  },
  hasSystemBars: [true, { option: true }],
  page: async ({ page, hasSystemBars }, use) => {
    if (hasSystemBars) await addSystemBars(page);
    await use(page);
  },
  // Depends on `backend` so that errors are checked before the backend closes.
  app: async ({ page, backend: _ }, use) => {
    const errors: Error[] = [];
    page.on('pageerror', (error) => errors.push(error));
    await use(page);
    expect(errors, 'uncaught errors in the app').toEqual([]);
  },
  start: ({ app, backend }, use) => use((options) => startApp({ app, backend }, options)),
  restart: ({ app, backend }, use) => use((options) => restartApp({ app, backend }, options)),
  camera: async ({ app }, use) => use(await installCamera(app)),
});

export { type Backend, expect };
