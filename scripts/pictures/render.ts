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
 * Pictures that have not changed since the last run are skipped; `--all` renders them all.
 */

const cacheFile = 'node_modules/.cache/pictures.json';
const hashes: Record<string, string> =
  !process.argv.includes('--all') && existsSync(cacheFile)
    ? JSON.parse(readFileSync(cacheFile, 'utf8'))
    : {};

const toSvg = ({ size, box = size, art }: Picture) =>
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

async function render(path: string, picture: Picture) {
  // Files of `resources/app` are read by the build, which needs only one size.
  const scales = path.startsWith('resources/app/') ? [1] : [1, 2, 3];
  const svg = toSvg(picture);
  const hash = createHash('sha1').update(svg).digest('hex');
  const files = scales.map((scale) => ({
    scale,
    name: scale === 1 ? path : path.replace(/(\.\w+)$/, `@${scale}x$1`),
  }));
  if (hashes[path] === hash && files.every(({ name }) => existsSync(name))) return 0;
  await Promise.all(files.map(({ name, scale }) => write(name, svg, picture.size[0] * scale)));
  hashes[path] = hash;
  return 1;
}

async function main() {
  const rendered = await Promise.all(
    Object.entries(pictures).map(([path, picture]) => render(path, picture)),
  );
  for (const [path, data] of Object.entries(animations)) {
    mkdirSync(dirname(path), { recursive: true });
    writeFileSync(path, `${JSON.stringify(data)}\n`);
  }
  mkdirSync(dirname(cacheFile), { recursive: true });
  writeFileSync(cacheFile, JSON.stringify(hashes));
  console.log(`${rendered.filter(Boolean).length} of ${rendered.length} pictures rendered`);
}

void main();
