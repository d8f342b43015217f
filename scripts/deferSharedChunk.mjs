import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/**
 * Takes Metro's shared chunk out of the exported page, so that the first screen does not wait for it.
 * `src/platform/bundler/asyncRequire.js` loads it with the first lazy import.
 */
export function deferSharedChunk(dist) {
  const page = join(dist, 'index.html');
  const html = readFileSync(page, 'utf8');
  const tag = /<script src="([^"]*__common-[^"]*)" defer><\/script>/;
  if (!tag.test(html)) {
    throw new Error(`${page} has no script tag for the __common chunk. Has Expo's export changed?`);
  }
  writeFileSync(page, html.replace(tag, '<script>globalThis.sharedScript = "$1";</script>'));
}
