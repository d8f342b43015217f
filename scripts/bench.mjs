// npm run bench [-- NAME... --rounds N]
// Measures start-up ("startup") and every scenario in e2e/bench/NAME.bench.ts, or only the named ones.
import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { ensureBrowser } from './browser.mjs';
import { ensureInstalled, environment, root } from './install.mjs';

const SUFFIX = '.bench.ts';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { rounds: { type: 'string', default: '5' } },
});
const files = readdirSync(join(root, 'e2e/bench')).filter((file) => file.endsWith(SUFFIX));
const available = ['startup', ...files.map((file) => file.slice(0, -SUFFIX.length))];
const names = positionals.length > 0 ? positionals : available;
const unknown = names.filter((name) => !available.includes(name));
if (unknown.length > 0) {
  console.error(`No scenario named ${unknown.join(', ')}. Available: ${available.join(', ')}.`);
  process.exit(1);
}

ensureInstalled();
const env = { ...environment, CHROMIUM_PATH: ensureBrowser() };

function run(...args) {
  const { status } = spawnSync(process.execPath, args, { cwd: root, env, stdio: 'inherit' });
  if (status !== 0) process.exit(status ?? 1);
}

if (names.includes('startup')) run('scripts/bench/startup.mjs');

const scenarios = names.filter((name) => name !== 'startup');
if (scenarios.length > 0) {
  run('scripts/web-build.mjs');
  run(
    ...['node_modules/@playwright/test/cli.js', 'test', '-c', 'e2e/bench/playwright.config.ts'],
    `--repeat-each=${values.rounds}`,
    ...scenarios.map((name) => `bench/${name}${SUFFIX}`),
  );
}
