// Exports the browser app into `--out` (default dist), unless that build is up to date.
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
import { deferSharedChunk } from './deferSharedChunk.mjs';
import { environment, ensureInstalled, root } from './install.mjs';
import { linkKey } from './linkKey.mjs';

const { values } = parseArgs({
  options: { out: { type: 'string', default: 'dist' }, force: { type: 'boolean', default: false } },
});
const out = resolve(root, values.out);

// First of all, as a new installation also deletes the key below.
ensureInstalled();

// The browser build is how people see the app without a phone, so it has the dev tools.
Object.assign(process.env, { DEV_TOOLS: '1', ...environment });
if (process.env.DEV_TOOLS === '1') process.env.RSA_PRIVATE_KEY = linkKey(root);

/** WebAssembly that these packages would otherwise fetch from a CDN on first use. */
const wasmFiles = {
  'zxing_reader.wasm': 'zxing-wasm/dist/reader/zxing_reader.wasm',
  'dotlottie-player.wasm': '@lottiefiles/dotlottie-web/dist/dotlottie-player.wasm',
};

/** PDF.js runs as an ES module with a worker, which Metro cannot bundle. */
const pdfFiles = ['pdf.min.mjs', 'pdf.worker.min.mjs'];

function* walkFiles(path) {
  if (!existsSync(path)) return;
  if (!statSync(path).isDirectory()) return yield path;
  for (const name of readdirSync(path).sort()) yield* walkFiles(join(path, name));
}

function fingerprint() {
  const { getConfig } = createRequire(import.meta.url)('expo/config');
  const hash = createHash('sha1').update(JSON.stringify(getConfig(root).exp.extra));
  const parts = ['src', 'resources', 'public', 'index.ts', 'app.config.ts', 'metro.config.js'];
  for (const part of [...parts, 'babel.config.js', 'package-lock.json']) {
    for (const file of walkFiles(join(root, part))) {
      if (!/\.test\.tsx?$/.test(file))
        hash.update(file.slice(root.length)).update(readFileSync(file));
    }
  }
  return hash.digest('hex');
}

const stamp = join(out, '.built');
const sourceHash = fingerprint();
if (!values.force && existsSync(stamp) && readFileSync(stamp, 'utf8') === sourceHash)
  process.exit(0);

console.log('Building the browser app…');
// Build in a temporary folder, so that a running server keeps serving the previous build.
const staging = mkdtempSync(join(tmpdir(), 'web-'));
const result = spawnSync(
  process.execPath,
  [join(root, 'node_modules/expo/bin/cli'), 'export', '-p', 'web', '--output-dir', staging],
  { cwd: root, encoding: 'utf8' },
);
if (result.status !== 0) {
  rmSync(staging, { recursive: true });
  // An out-of-memory kill leaves no output, only a signal.
  console.error(result.stdout + result.stderr, result.signal ?? '');
  process.exit(result.status ?? 1);
}
deferSharedChunk(staging);
for (const [name, file] of Object.entries(wasmFiles)) {
  cpSync(join(root, 'node_modules', file), join(staging, 'wasm', name));
}
for (const name of pdfFiles) {
  cpSync(join(root, 'node_modules/pdfjs-dist/legacy/build', name), join(staging, 'pdf', name));
}
// The backend serves these precompressed copies, which are about a third of the size.
for (const file of walkFiles(staging)) {
  if (/\.(m?js|html|wasm|ttf)$/.test(file))
    writeFileSync(`${file}.gz`, gzipSync(readFileSync(file)));
}
writeFileSync(join(staging, '.built'), sourceHash);
rmSync(out, { recursive: true, force: true });
cpSync(staging, out, { recursive: true });
rmSync(staging, { recursive: true });
