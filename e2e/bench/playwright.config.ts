import { defineConfig } from '@playwright/test';
import journeys from '../playwright.config';

/** The journeys' phone, but one at a time and without tracing, which would distort the timings. */
export default defineConfig({
  ...journeys,
  testDir: '.',
  testMatch: '*.bench.ts',
  outputDir: '../../test-results/bench',
  workers: 1,
  retries: 0,
  timeout: 180_000,
  reporter: [['dot'], ['./reporter.ts']],
  use: { ...journeys.use, trace: 'off' },
});
