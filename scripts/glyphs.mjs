// Subsets the icon font to the glyphs that the app uses. `src/theme/glyphs.json` lists them, and the
// type `Glyph` is derived from that list. To add one: node scripts/glyphs.mjs NAME
// Without a name it rebuilds the font from the list.
import { readFile, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import subsetFont from 'subset-font';

const require = createRequire(import.meta.url);
const vendor = '@expo/vector-icons/build/vendor/react-native-vector-icons';
const glyphMap = require(`${vendor}/glyphmaps/MaterialCommunityIcons.json`);
const LIST = 'src/theme/glyphs.json';

/** The app's name for a glyph, where it differs from the font's. */
const aliases = { route: 'routes' };

const listed = Object.keys(JSON.parse(await readFile(LIST, 'utf8')));
const names = [...new Set([...listed, ...process.argv.slice(2)])].sort();
const unknown = names.filter((name) => !glyphMap[aliases[name] ?? name]);
if (unknown.length > 0) {
  console.error(`The font has no ${unknown.join(', ')}.`);
  process.exit(1);
}
const table = Object.fromEntries(names.map((name) => [name, glyphMap[aliases[name] ?? name]]));

const font = await readFile(require.resolve(`${vendor}/Fonts/MaterialCommunityIcons.ttf`));
const subset = await subsetFont(font, String.fromCodePoint(...Object.values(table)), {
  targetFormat: 'truetype',
  preserveNameIds: [1, 2, 4, 6],
});

await writeFile('resources/fonts/Glyphs.ttf', subset);
await writeFile(LIST, `${JSON.stringify(table, null, 2)}\n`);
console.log(`${names.length} glyphs, ${Math.round(subset.length / 1024)} KB`);
