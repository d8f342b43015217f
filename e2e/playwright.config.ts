import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { defineConfig } from '@playwright/test';
import { findBrowser } from '../scripts/browser.mjs';

// Playwright's loader cannot handle `import()` on Node.js 20, so Babel turns it into `require`.
process.env.PW_TEST_SOURCE_TRANSFORM = require.resolve('@babel/plugin-transform-dynamic-import');
process.env.PW_TEST_SOURCE_TRANSFORM_SCOPE = join(__dirname, '../backend');

export default defineConfig({
  testDir: '.',
  outputDir: '../test-results',
  fullyParallel: true,
  // More than one for each processor take as long: the browsers keep them busy.
  workers: availableParallelism(),
  // Generous: these only bound a failure, and must not decide one on a busy machine.
  timeout: 150_000,
  expect: { timeout: 45_000, toPass: { timeout: 45_000 } },
  // One retry for a busy CI machine; `npm test` names the journeys that needed it.
  retries: process.env.CI ? 1 : 0,
  use: {
    // By default, waiting for something that never comes ends only with the journey's own timeout.
    actionTimeout: 45_000,
    navigationTimeout: 45_000,
    viewport: { width: 375, height: 812 },
    hasTouch: true,
    isMobile: true,
    locale: 'es-MX',
    timezoneId: 'America/Mexico_City',
    permissions: ['geolocation', 'camera', 'notifications'],
    geolocation: { latitude: 19.4326, longitude: -99.1332, accuracy: 10 },
    screenshot: 'only-on-failure',
    // Recording each journey would take longer than the journeys.
    trace: 'on-first-retry',
    launchOptions: {
      executablePath: findBrowser(),
      args: [
        '--use-fake-ui-for-media-stream',
        '--use-fake-device-for-media-stream',
        '--disable-background-networking',
        '--disable-component-update',
        '--disable-quic',
      ],
    },
  },
});
