// Start-up on a cheap phone: the time to the first text on screen and the JavaScript loaded until
// then, for a production build of this app and for an empty Expo app, with the CPU slowed four times.
import { spawn, spawnSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { ensureBrowser } from '../browser.mjs';
import { deferSharedChunk } from '../deferSharedChunk.mjs';
import { ensureInstalled, environment, root } from '../install.mjs';

const ROUNDS = 9;
const SLOWDOWN = 4;

ensureInstalled();
const tempDir = mkdtempSync(join(tmpdir(), 'bench-'));
const env = { ...environment, DEV_TOOLS: '0' };

function build(folder, name) {
  const out = join(tempDir, name);
  const cli = join(root, 'node_modules/expo/bin/cli');
  const args = [cli, 'export', '-p', 'web', '--output-dir', out];
  const { status, signal, stderr } = spawnSync(process.execPath, args, { cwd: folder, env });
  if (status !== 0) throw new Error(`${name} did not build: ${signal ?? ''}\n${stderr}`);
  return out;
}

/** Both apps are served by the same server. */
async function serve(dist) {
  const args = ['--import', 'tsx', 'backend/main.ts', '--port', '4300', '--dist', dist];
  const backend = spawn(process.execPath, args, { cwd: root });
  const url = await new Promise((resolve, reject) => {
    let printed = '';
    backend.stdout.on('data', (chunk) => {
      printed += chunk;
      const address = /https?:\/\/\S+/.exec(printed);
      if (address) resolve(address[0]);
    });
    backend.on('exit', () => reject(new Error('The backend did not start.')));
  });
  return { url, stop: () => backend.kill() };
}

async function visit(browser, url) {
  const context = await browser.newContext({
    viewport: { width: 375, height: 812 },
    permissions: ['geolocation'],
  });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await page.addInitScript(() => {
    const watch = () => {
      if (document.getElementById('root')?.innerText.trim()) {
        requestAnimationFrame(() => (globalThis.firstText = performance.now()));
      } else requestAnimationFrame(watch);
    };
    watch();
  });
  await page.goto(url);
  const handle = await page.waitForFunction(() => globalThis.firstText);
  const time = await handle.jsonValue();
  const bytes = await page.evaluate((until) => {
    const scripts = performance.getEntriesByType('resource').filter((entry) => {
      return entry.initiatorType === 'script' && entry.responseEnd <= until;
    });
    return scripts.reduce((sum, entry) => sum + entry.decodedBodySize, 0);
  }, time);
  await context.close();
  return { time, bytes };
}

const median = (numbers) => [...numbers].sort((a, b) => a - b)[Math.floor(numbers.length / 2)];

const { chromium } = await import('@playwright/test');
const browser = await chromium.launch({ executablePath: ensureBrowser() });
const apps = [
  { name: 'empty app', dist: build(join(root, 'scripts/bench/empty'), 'empty'), visits: [] },
  { name: 'this app', dist: build(root, 'app'), visits: [] },
];
try {
  deferSharedChunk(apps[1].dist);
  for (const app of apps) app.server = await serve(app.dist);
  for (let round = 0; round <= ROUNDS; round += 1) {
    for (const app of apps) {
      const result = await visit(browser, app.server.url);
      // The first round only warms up the backend.
      if (round > 0) app.visits.push(result);
    }
  }
  for (const app of apps) {
    app.time = median(app.visits.map(({ time }) => time));
    const kilobytes = Math.round(median(app.visits.map(({ bytes }) => bytes)) / 1024);
    console.log(
      `${app.name}: first text after ${Math.round(app.time)} ms, ${kilobytes} KB of script`,
    );
  }
  console.log(`ratio ${(apps[1].time / apps[0].time).toFixed(2)}`);
} finally {
  for (const app of apps) app.server?.stop();
  await browser.close();
  rmSync(tempDir, { recursive: true });
}
