/*
 * Draws the map as PNG pictures, either a numbered tile or a square around a point. Both entry
 * points only work out which box of the world to show, in the zoom 16 pixels of `streets.ts`, and
 * hand it to `render`. That builds an SVG with coordinates relative to the box and lets Resvg
 * scale it to the wanted width.
 */
import { join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import type { Coordinates } from '../../src/model/wire';
import { neighborhoods, parks, project, streets, worldSize, type Box } from './streets';

/** Twice the display size, for sharp lines on high-density screens. */
const TILE_SIZE_PX = 512;

const font = join(__dirname, '../../resources/fonts/Lexend-Regular.ttf');

/** Road classes: grid spacing, minimum zoom, stroke width and colour. */
const roads = [
  { step: 1, from: 15, width: 6, colour: '#ffffff' },
  { step: 4, from: 13, width: 11, colour: '#ffffff' },
  { step: 16, from: 11, width: 18, colour: '#e3e3e6' },
  { step: 128, from: 7, width: 40, colour: '#d9d9dd' },
];

export function renderTile(zoom: number, x: number, y: number): Buffer {
  // A tile spans 256 units at zoom 16 and twice as many with each level further out: 512 at zoom
  // 15, where tile x = 3 starts at 1536.
  const size = worldSize / 2 ** zoom;
  return render(zoom, { left: x * size, top: y * size, size }, TILE_SIZE_PX);
}

/** A square picture around a point. */
export function renderStaticMap(zoom: number, center: Coordinates, sidePx: number): Buffer {
  // Here 256 px of picture cover one tile's span, so 512 px at zoom 16 show 512 units.
  const size = (worldSize / 2 ** zoom) * (sidePx / 256);
  const [x, y] = project(center.latitude, center.longitude);
  return render(zoom, { left: x - size / 2, top: y - size / 2, size }, sidePx);
}

function render(zoom: number, box: Box, sidePx: number): Buffer {
  const { size } = box;
  const round = (value: number) => value.toFixed(1);
  const path = (points: [number, number][]) =>
    `M${points.map(([px, py]) => `${round(px - box.left)} ${round(py - box.top)}`).join('L')}`;

  const green = zoom < 13 ? '' : `<path fill="#e4ebe2" d="${parks(box).map(path).join('')}"/>`;
  // The finest streets are split off to be painted beneath the parks, which hide them. Wider roads
  // come after the parks and stay visible along their edges, since parks and the `step: 4` roads
  // share the same multiples of 4.
  const [local = '', ...lines] = roads.map(({ step, from, width, colour }) => {
    if (zoom < from) return '';
    // Keep roads at least 1.5 px wide when zoomed out.
    const strokeWidth = Math.max(width, (size / 256) * 1.5);
    const d = streets(box, step).map(path).join('');
    return `<path fill="none" stroke="${colour}" stroke-width="${round(strokeWidth)}" d="${d}"/>`;
  });

  // Grows with the box so that names keep their size on screen: 11 units at zoom 16, 44 on a zoom
  // 14 tile.
  const fontSize = (size / 256) * 11;
  const names = (zoom < 13 ? [] : neighborhoods).map(
    ({ name, at: [px, py] }) =>
      `<text x="${round(px - box.left)}" y="${round(py - box.top)}" text-anchor="middle"
        font-family="Lexend" font-size="${round(fontSize)}" fill="#7d7f8a" stroke="#f4f4f5"
        stroke-width="${round(fontSize / 4)}" paint-order="stroke">${name}</text>`,
  );

  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size} ${size}">
    <rect width="${size}" height="${size}" fill="#f0f0f2"/>${local}${green}${lines.join('')}${names.join('')}
  </svg>`;
  const options = { fontFiles: [font], loadSystemFonts: false };
  return new Resvg(svg, { fitTo: { mode: 'width', value: sidePx }, font: options })
    .render()
    .asPng();
}
