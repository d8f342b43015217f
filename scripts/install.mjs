import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Without these, the Expo CLI blocks on network requests at every start. */
export const environment = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

const stamp = join(root, 'node_modules/.installed');

/** Changes with everything that `npm ci` installs: the locked packages and the patches to them. */
function installHash() {
  const hash = createHash('sha1').update(readFileSync(join(root, 'package-lock.json')));
  const patches = join(root, 'patches');
  const names = existsSync(patches) ? readdirSync(patches).sort() : [];
  for (const name of names) hash.update(readFileSync(join(patches, name)));
  return hash.digest('hex');
}

/**
 * npm calls this as the last step of a complete install (`prepare` in package.json), whoever started
 * it. An interrupted install, or one whose patches fail, leaves no stamp.
 */
export const markInstalled = () => writeFileSync(stamp, installHash());

/** Runs `npm ci` when node_modules is missing or out of date. */
export function ensureInstalled() {
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === installHash()) return;
  console.log('Installing packages…');
  const { status } = spawnSync('npm', ['ci', '--loglevel=error'], {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (status !== 0) {
    console.error('The packages could not be installed. The first time, this needs the network.');
    process.exit(status ?? 1);
  }
  // npm skips `prepare` where its `ignore-scripts` is set.
  markInstalled();
}
