/** The theme's colours, and the few that only pictures need. */
export const ink = '#02015D';
export const blue = '#0043FC';
export const sky = '#D1E2FA';
export const mist = '#E8F0FC';
export const white = '#FFFFFF';
export const slate = '#6675A3';
export const steel = '#C2C8DA';
export const cloud = '#DFE6F6';
export const azure = '#3A6CCF';
export const light = '#8DB4F5';
export const yellow = '#FAE34B';
export const amber = '#FFC23D';
export const orange = '#F38401';
export const rust = '#D96D02';
export const peach = '#FFE2C5';
export const green = '#008C78';
export const pine = '#00705F';
export const mint = '#69F0A2';
export const foam = '#D0F7F2';
export const red = '#E82C50';
export const wine = '#B0203C';
export const rose = '#FFD3DC';
export const violet = '#BA22EC';
export const clay = '#E0875B';
export const sand = '#F6D9A8';
export const kraft = '#D9A066';
export const bark = '#8A5A3B';

/** A fragment of an SVG document. */
export type Svg = string;

export const rect = (x: number, y: number, w: number, h: number, fill: string, r = 0): Svg =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" fill="${fill}"/>`;

export const disc = (x: number, y: number, r: number, fill: string): Svg =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`;

export const oval = (x: number, y: number, rx: number, ry: number, fill: string): Svg =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"/>`;

export const shape = (d: string, fill: string): Svg => `<path d="${d}" fill="${fill}"/>`;

export const line = (d: string, colour: string, width: number, dash = ''): Svg =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"${
    dash && ` stroke-dasharray="${dash}"`
  }/>`;

export const ring = (x: number, y: number, r: number, colour: string, width: number): Svg =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;

type Placing = { scale?: number; turn?: number; flip?: boolean };

/** Translates a drawing, and rotates and scales it around its origin. */
export const put = (x: number, y: number, art: Svg, placing: Placing = {}): Svg => {
  const { scale = 1, turn = 0, flip = false } = placing;
  return `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${flip ? -scale : scale} ${scale})">${art}</g>`;
};

export const faded = (opacity: number, ...art: Svg[]): Svg =>
  `<g opacity="${opacity}">${art.join('')}</g>`;

/** Clips the art to an outline. The id is derived from the outline, so the output is reproducible. */
export const cut = (d: string, ...art: Svg[]): Svg => {
  const id = `c${d.replace(/[^0-9a-z]/gi, '')}`;
  return `<clipPath id="${id}"><path d="${d}"/></clipPath><g clip-path="url(#${id})">${art.join('')}</g>`;
};

export const circlePath = (x: number, y: number, r: number): string =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

export const boxPath = (x: number, y: number, w: number, h: number, r: number): string =>
  `M${x + r} ${y}h${w - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${h - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}h${-(w - 2 * r)}a${r} ${r} 0 0 1 ${-r} ${-r}v${-(h - 2 * r)}a${r} ${r} 0 0 1 ${r} ${-r}z`;

/** A darker (below 0) or lighter (above 0) tone of a colour. */
export const tone = (hex: string, by: number): string => {
  const target = by < 0 ? 0 : 255;
  const channels = [1, 3, 5].map((i) => {
    const value = parseInt(hex.slice(i, i + 2), 16);
    return Math.round(value + (target - value) * Math.abs(by))
      .toString(16)
      .padStart(2, '0');
  });
  return `#${channels.join('')}`;
};

export type Picture = {
  /** Size on the screen in points. The file is rendered at this size and at two and three times it. */
  size: readonly [number, number];
  /** The SVG viewBox, when that differs from its size on the screen. */
  box?: readonly [number, number];
  art: Svg;
};

/** Pictures by their path in the project, with the extension of the file to write. */
export type Pictures = Record<string, Picture>;

export const picture = (
  size: readonly [number, number],
  box: readonly [number, number],
  ...art: Svg[]
): Picture => ({ size, box, art: art.join('') });
