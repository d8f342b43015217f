// Exports the browser app into `--out` (default dist), unless what stands there is still good.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import {
  cpSync,
  existsSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { parseArgs } from 'node:util';
import { gzipSync } from 'node:zlib';
import { environment, ensureInstalled, root } from './install.mjs';
import { lateSharedScript } from './lateSharedScript.mjs';
import { linkKey } from './linkKey.mjs';

const { values } = parseArgs({
  options: { out: { type: 'string', default: 'dist' }, force: { type: 'boolean', default: false } },
});
const out = resolve(root, values.out);

// The browser build is how people see the app without a phone, so it has the developers' tools.
Object.assign(process.env, { DEV_TOOLS: '1', ...environment });
if (process.env.DEV_TOOLS === '1') process.env.RSA_PRIVATE_KEY = linkKey(root);

/** Programs that two packages would otherwise fetch from a public network when first used. */
const served = {
  'zxing_reader.wasm': 'zxing-wasm/dist/reader/zxing_reader.wasm',
  'dotlottie-player.wasm': '@lottiefiles/dotlottie-web/dist/dotlottie-player.wasm',
};

function* filesBelow(path) {
  if (!existsSync(path)) return;
  if (!statSync(path).isDirectory()) return yield path;
  for (const name of readdirSync(path).sort()) yield* filesBelow(join(path, name));
}

function fingerprint() {
  const { getConfig } = createRequire(import.meta.url)('expo/config');
  const hash = createHash('sha1').update(JSON.stringify(getConfig(root).exp.extra));
  const parts = ['src', 'resources', 'public', 'index.ts', 'app.config.ts', 'metro.config.js'];
  for (const part of [...parts, 'babel.config.js', 'package-lock.json']) {
    for (const file of filesBelow(join(root, part))) {
      if (!/\.test\.tsx?$/.test(file))
        hash.update(file.slice(root.length)).update(readFileSync(file));
    }
  }
  return hash.digest('hex');
}

ensureInstalled();
const stamp = join(out, '.built');
const wanted = fingerprint();
if (!values.force && existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) process.exit(0);

console.log('Building the browser app…');
// Whoever looks at the last build meanwhile keeps it whole.
const fresh = mkdtempSync(join(tmpdir(), 'web-'));
const result = spawnSync(
  process.execPath,
  [join(root, 'node_modules/expo/bin/cli'), 'export', '-p', 'web', '--output-dir', fresh],
  { cwd: root, encoding: 'utf8' },
);
if (result.status !== 0) {
  rmSync(fresh, { recursive: true });
  // A system short of memory ends it without a word.
  console.error(result.stdout + result.stderr, result.signal ?? '');
  process.exit(result.status ?? 1);
}
lateSharedScript(fresh);
for (const [name, file] of Object.entries(served)) {
  cpSync(join(root, 'node_modules', file), join(fresh, 'wasm', name));
}
// Served in their place, they reach a phone in a third of the time.
for (const file of filesBelow(fresh)) {
  if (/\.(js|html|wasm|ttf)$/.test(file)) writeFileSync(`${file}.gz`, gzipSync(readFileSync(file)));
}
writeFileSync(join(fresh, '.built'), wanted);
rmSync(out, { recursive: true, force: true });
cpSync(fresh, out, { recursive: true });
rmSync(fresh, { recursive: true });
