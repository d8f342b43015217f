import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const commands = [
  // Takes a third less CPU time than a whole browser without its window.
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
];
const installPaths = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
];

function isExecutable(path) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/** The browser named by CHROMIUM_PATH, else the first one found on this machine. */
export function findBrowser() {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  const onPath = (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) => commands.map((name) => join(folder, name)));
  return [...onPath, ...installPaths].find(isExecutable);
}

/** Like `findBrowser`, but installs Chromium when root on Debian, and otherwise exits with a hint. */
export function ensureBrowser() {
  const found = findBrowser();
  if (found && isExecutable(found)) return found;
  if (found) {
    console.error(`CHROMIUM_PATH names ${found}, which is not executable.`);
    process.exit(1);
  }
  if (existsSync('/etc/debian_version') && process.getuid?.() === 0) {
    console.log('Installing Chromium…');
    const quiet = { stdio: ['ignore', 'ignore', 'inherit'] };
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    spawnSync('apt-get', ['update', '-qq'], { ...quiet, env });
    spawnSync('apt-get', ['install', '-y', '-qq', 'chromium-headless-shell'], { ...quiet, env });
    const installed = findBrowser();
    if (installed) return installed;
  }
  console.error('The journeys need Chromium or Chrome: install one, or name it in CHROMIUM_PATH.');
  process.exit(1);
}
