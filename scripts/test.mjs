// Runs unit tests, journeys, types and lint, and prints the totals last.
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

/** Runs one tool. Its output is buffered and printed on failure, so parallel runs do not interleave. */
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

const build = () => run('browser app', 'scripts/web-build.mjs');

const journeys = () =>
  run(
    'journeys',
    'node_modules/@playwright/test/cli.js',
    ...['test', '-c', 'e2e/playwright.config.ts', '--reporter=line,json'],
  );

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
  // Silent: the console output of all tests would bury the one that failed.
  await run(
    'unit tests',
    'node_modules/jest/bin/jest.js',
    ...['--silent', '--json', `--outputFile=${report}`],
  );
}

/** A missing report means that its runner crashed or never started. */
function readReport(file) {
  try {
    return JSON.parse(readFileSync(join(results, file), 'utf8'));
  } catch {
    failed = true;
    return null;
  }
}

/** The journeys of a Playwright JSON report that failed first and passed on retry. */
const flakyJourneys = ({ specs = [], suites = [] }) => [
  ...specs
    .filter(({ tests }) => tests.some(({ status }) => status === 'flaky'))
    .map(({ file, line, title }) => `${file}:${line} ${title}`),
  ...suites.flatMap(flakyJourneys),
];

// The journeys wait for the unit tests, which use every processor.
const [isBuilt] = await Promise.all([build(), units()]);
await Promise.all([isBuilt && journeys(), types().then(style)]);
const unitReport = readReport('units.json');
const journeyReport = readReport('journeys.json');
rmSync(results, { recursive: true });

for (const journey of flakyJourneys(journeyReport ?? {})) {
  console.log(`! passed only on retry: ${journey}`);
}
const { expected = 0, flaky = 0, unexpected = 0 } = journeyReport?.stats ?? {};
const { numPassedTests = 0, numFailedTests = 0 } = unitReport ?? {};
console.log(`${numPassedTests + expected + flaky} passed, ${numFailedTests + unexpected} failed`);
process.exit(failed ? 1 : 0);
