import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';
import { type Picture } from './shapes/svg';
import { pictures } from './sources';
import { animations } from './sources/animations';

/**
 * Writes every picture and animation of the app: `npm run pictures`.
 * A drawing that has not changed since the last run is left alone; `--all` draws them afresh.
 */

const memory = 'node_modules/.cache/pictures.json';
const known: Record<string, string> =
  !process.argv.includes('--all') && existsSync(memory)
    ? JSON.parse(readFileSync(memory, 'utf8'))
    : {};

const document = ({ size, box = size, art }: Picture) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${size[0]}" height="${size[1]}" viewBox="0 0 ${box[0]} ${box[1]}">${art}</svg>`;

async function write(path: string, svg: string, width: number) {
  const image = new Resvg(svg, {
    fitTo: { mode: 'width', value: width },
    font: { loadSystemFonts: false },
  }).render();
  const pixels = sharp(image.asPng());
  const file = path.endsWith('.webp')
    ? pixels.webp({ quality: 88, alphaQuality: 90, effort: 5 })
    : pixels.png({ palette: true, quality: 100, effort: 8, compressionLevel: 9 });
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, await file.toBuffer());
}

async function draw(path: string, picture: Picture) {
  // Files of `resources/app` are read by the build, which wants one size.
  const scales = path.startsWith('resources/app/') ? [1] : [1, 2, 3];
  const svg = document(picture);
  const hash = createHash('sha1').update(svg).digest('hex');
  const files = scales.map((scale) => ({
    scale,
    name: scale === 1 ? path : path.replace(/(\.\w+)$/, `@${scale}x$1`),
  }));
  if (known[path] === hash && files.every(({ name }) => existsSync(name))) return 0;
  await Promise.all(files.map(({ name, scale }) => write(name, svg, picture.size[0] * scale)));
  known[path] = hash;
  return 1;
}

async function main() {
  const drawn = await Promise.all(
    Object.entries(pictures).map(([path, picture]) => draw(path, picture)),
  );
  for (const [path, data] of Object.entries(animations)) {
    mkdirSync(dirname(path), { recursive: true });
    writeFileSync(path, `${JSON.stringify(data)}\n`);
  }
  mkdirSync(dirname(memory), { recursive: true });
  writeFileSync(memory, JSON.stringify(known));
  console.log(`${drawn.filter(Boolean).length} of ${drawn.length} pictures drawn`);
}

void main();
