// Cuts the icon font to the glyphs that the app names, and writes their table beside it.
// Run it after a new glyph name has entered the sources: node scripts/glyphs.mjs
// With --check it only tells which names are missing.
import { readdir, readFile, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import subsetFont from 'subset-font';

const require = createRequire(import.meta.url);
const vendor = '@expo/vector-icons/build/vendor/react-native-vector-icons';
const all = require(`${vendor}/glyphmaps/MaterialCommunityIcons.json`);
const TABLE = 'src/theme/glyphs.json';

/** Any text in quotes that is the name of a glyph counts: a few too many weigh nothing. */
async function namesIn(folder) {
  const names = new Set();
  const entries = await readdir(folder, { recursive: true, withFileTypes: true });
  const files = entries.filter((entry) => entry.isFile() && /\.tsx?$/.test(entry.name));
  for (const file of files) {
    const text = await readFile(join(file.parentPath ?? file.path, file.name), 'utf8');
    for (const [, name] of text.matchAll(/['"]([a-z][a-z0-9-]+)['"]/g)) {
      if (Object.hasOwn(all, name)) names.add(name);
    }
  }
  return names;
}

const names = new Set([...(await namesIn('src')), ...(await namesIn('backend'))]);

if (process.argv.includes('--check')) {
  const shipped = JSON.parse(await readFile(TABLE, 'utf8'));
  const missing = [...names].filter((name) => !Object.hasOwn(shipped, name));
  if (missing.length > 0) console.error(`Run "node scripts/glyphs.mjs": ${missing.join(', ')}`);
  process.exit(missing.length > 0 ? 1 : 0);
}

const table = Object.fromEntries([...names].sort().map((name) => [name, all[name]]));

const font = await readFile(require.resolve(`${vendor}/Fonts/MaterialCommunityIcons.ttf`));
const glyphs = String.fromCodePoint(...Object.values(table));
const subset = await subsetFont(font, glyphs, {
  targetFormat: 'truetype',
  preserveNameIds: [1, 2, 4, 6],
});

await writeFile('resources/fonts/Glyphs.ttf', subset);
await writeFile(TABLE, `${JSON.stringify(table, null, 2)}\n`);
console.log(`${names.size} glyphs, ${Math.round(subset.length / 1024)} KB`);
