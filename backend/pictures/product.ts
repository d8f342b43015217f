/*
 * Draws a product's picture as a PNG from its name, packaging shape and colour. `renderProduct`
 * picks the drawing function for the shape and passes it the first word of the name, which most
 * shapes print through `label`. The colour is set once on the surrounding group, so parts without
 * a fill of their own take it.
 */
import { join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import type { Shape } from '../world/catalogue';

const font = join(__dirname, '../../resources/fonts/Lexend-Regular.ttf');

/**
 * Translucent black and white darken or lighten whatever colour lies beneath, so the drawings work
 * for any product.
 */
const SHADE = 'fill="#000" opacity=".14"';
const SHINE = 'fill="#fff" opacity=".3"';

/** A white label with the product's first word, centred on `y`. */
function label(word: string, y: number, width: number) {
  // Long words shrink to fit: on a label 72 wide, 5 letters get the maximum of 15, while 12
  // letters get 9.
  const size = Math.min(15, (width * 1.5) / word.length);
  // SVG places text by its baseline, so it is lowered by a third of its size to look centred on
  // `y`.
  return `<rect x="${100 - width / 2}" y="${y - 17}" width="${width}" height="34" rx="5" fill="#fff"/>
    <text x="100" y="${y + size / 3}" text-anchor="middle" font-family="Lexend" font-size="${size}"
      fill="#22242e">${word}</text>`;
}

/** Each shape is drawn in a 200 by 200 box and inherits the product's colour as its fill. */
const shapes: Record<Shape, (word: string) => string> = {
  bag: (word) => `<path d="M56 26h88l-4 20q16 66 8 134H52q-8-68 8-134z"/>
    <path d="M56 26h88l-3 16H59z" ${SHADE}/><path d="M66 54q-9 56-5 114h7q-3-58 5-114z" ${SHINE}/>
    ${label(word, 112, 72)}`,
  bottle: (word) => `<rect x="87" y="14" width="26" height="16" rx="3" fill="#3a3d4a"/>
    <path d="M89 30h22v14q25 14 25 38v88q0 10-10 10H74q-10 0-10-10V82q0-24 25-38z"/>
    <rect x="70" y="76" width="6" height="94" rx="3" ${SHINE}/>${label(word, 122, 64)}`,
  // The front face runs from x = 46 to 140, so its middle is 93. The label centres on 100 and is
  // moved 7 to the left.
  box: (word) => `<path d="M46 44l16-14h94v136l-16 14H46z"/>
    <path d="M140 44l16-14v136l-16 14z" ${SHADE}/><path d="M46 44l16-14h94l-16 14z" ${SHINE}/>
    <circle cx="93" cy="142" r="22" ${SHINE}/><g transform="translate(-7)">${label(word, 86, 78)}</g>`,
  // The grey base reaches down to y = 180 but the body's curve only to 174, which leaves a rim
  // showing.
  can: (word) => `<ellipse cx="100" cy="170" rx="46" ry="10" fill="#aeb3bf"/>
    <path d="M54 60h92v104a46 10 0 0 1-92 0z"/><ellipse cx="100" cy="60" rx="46" ry="10" fill="#cfd3dc"/>
    <ellipse cx="100" cy="60" rx="36" ry="6" ${SHADE}/>${label(word, 118, 76)}`,
  carton: (word) => `<path d="M72 18h56v12l12 26v124H60V56l12-26z"/>
    <path d="M72 30h56l12 26H60z" ${SHINE}/><circle cx="100" cy="43" r="7" fill="#fff"/>
    <path d="M60 150q20-14 40 0t40 0v30H60z" ${SHINE}/>${label(word, 100, 68)}`,
  // No label here, so the word is ignored. The rear fruit is drawn twice, the second time as
  // shade, to set it apart from the front one.
  fruit: () => `<circle cx="134" cy="130" r="44"/><circle cx="134" cy="130" r="44" ${SHADE}/>
    <circle cx="82" cy="124" r="56"/><ellipse cx="60" cy="104" rx="10" ry="17" ${SHINE}/>
    <path d="M80 74q-2-16 4-26l5 2q-5 10-3 24z" fill="#5c4326"/>
    <path d="M87 62q14-24 38-14q-12 24-38 14z" fill="#3f9447"/>`,
  jar: (word) => `<rect x="54" y="62" width="92" height="118" rx="18"/>
    <rect x="60" y="40" width="80" height="24" rx="5" fill="#3a3d4a"/>
    <rect x="60" y="76" width="6" height="90" rx="3" ${SHINE}/>${label(word, 122, 74)}`,
  // The tray has its own dark fill, so the product's colour shows only on the food.
  tray: (word) => `<rect x="20" y="66" width="160" height="114" rx="16" fill="#2f323d"/>
    <path d="M40 110q4-32 52-28t68 22q8 36-34 42t-66 0q-22-8-20-36z"/>
    <path d="M62 104q30-12 70 2l-2 5q-38-12-66-2z" ${SHINE}/>${label(word, 154, 72)}`,
};

type Packaging = { name: string; shape: Shape; colour: string };

export function renderProduct({ name, shape, colour }: Packaging, widthPx: number): Buffer {
  const [word = ''] = name.split(' ');
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200">
    <ellipse cx="100" cy="181" rx="66" ry="7" fill="#000" opacity=".08"/>
    <g fill="${colour}">${shapes[shape](word)}</g>
  </svg>`;
  // Without system fonts the text looks the same on every machine.
  const options = { fontFiles: [font], loadSystemFonts: false };
  return new Resvg(svg, { fitTo: { mode: 'width', value: widthPx }, font: options })
    .render()
    .asPng();
}
