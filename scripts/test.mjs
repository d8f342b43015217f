// The whole suite: types, lint, unit tests and journeys, side by side. Ends with one line of counts.
import { spawn } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { ensureBrowser } from './browser.mjs';
import { ensureInstalled, environment, root } from './install.mjs';

ensureInstalled();
const results = mkdtempSync(join(tmpdir(), 'tests-'));
const env = {
  ...environment,
  CHROMIUM_PATH: ensureBrowser(),
  PLAYWRIGHT_JSON_OUTPUT_FILE: join(results, 'journeys.json'),
};
let failed = false;

/** Runs one tool of the project; its output shows when it ends, so that nothing interleaves. */
function run(title, tool, ...args) {
  const started = Date.now();
  return new Promise((resolve) => {
    const child = spawn(process.execPath, [join(root, tool), ...args], { cwd: root, env });
    let output = '';
    child.stdout.on('data', (chunk) => (output += chunk));
    child.stderr.on('data', (chunk) => (output += chunk));
    child.on('close', (code) => {
      const seconds = Math.round((Date.now() - started) / 1000);
      console.log(`${code === 0 ? '✓' : '✗'} ${title} (${seconds} s)`);
      if (code !== 0) {
        failed = true;
        console.log(output);
      }
      resolve(code === 0);
    });
  });
}

async function journeys() {
  if (await run('browser app', 'scripts/web-build.mjs')) {
    await run(
      'journeys',
      'node_modules/@playwright/test/cli.js',
      ...['test', '-c', 'e2e/playwright.config.ts', '--reporter=line,json'],
    );
  }
}

async function types() {
  for (const target of ['tsconfig.json', 'tsconfig.web.json', 'tsconfig.node.json']) {
    await run(`types of ${target}`, 'node_modules/typescript/bin/tsc', '-p', target);
  }
}

async function style() {
  await run('lint', 'node_modules/eslint/bin/eslint.js', '.');
  await run(
    'format',
    'node_modules/prettier/bin/prettier.cjs',
    '--check',
    '--log-level',
    'warn',
    '.',
  );
}

async function units() {
  const report = join(results, 'units.json');
  await run('unit tests', 'node_modules/jest/bin/jest.js', '--json', `--outputFile=${report}`);
}

function countsOf(file, read) {
  try {
    return read(JSON.parse(readFileSync(join(results, file), 'utf8')));
  } catch {
    failed = true;
    return [0, 0];
  }
}

// The journeys come first and alone with the unit tests: a starved browser is a slow one.
await Promise.all([journeys(), units().then(types).then(style)]);
const counts = [
  countsOf('units.json', (report) => [report.numPassedTests, report.numFailedTests]),
  countsOf('journeys.json', ({ stats }) => [stats.expected + stats.flaky, stats.unexpected]),
];
rmSync(results, { recursive: true });
const sum = (index) => counts.reduce((total, pair) => total + pair[index], 0);
console.log(`${sum(0)} passed, ${sum(1)} failed`);
process.exit(failed ? 1 : 0);
