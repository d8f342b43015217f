import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** See `src/platform/bundler/asyncRequire.js`. */
export function lateSharedScript(dist) {
  const page = join(dist, 'index.html');
  const html = readFileSync(page, 'utf8');
  const tag = /<script src="([^"]*__common-[^"]*)" defer><\/script>/;
  writeFileSync(page, html.replace(tag, '<script>globalThis.sharedScript = "$1";</script>'));
}
