import {
  type Svg,
  amber,
  azure,
  bark,
  blue,
  clay,
  disc,
  green,
  ink,
  light,
  line,
  mint,
  pine,
  put,
  rect,
  sand,
  shape,
  sky,
  slate,
  tone,
  violet,
  white,
  yellow,
} from './svg';

/** Houses and shops stand with the middle of their foot at the origin. */

type House = {
  w: number;
  h: number;
  colour: string;
  roof?: 'flat' | 'tiles';
  door?: string;
  balcony?: boolean;
};

const pane = (x: number, y: number, colour = '#DCEBFF') =>
  rect(x - 6, y, 12, 15, white, 2) + rect(x - 4, y + 2, 8, 11, colour, 1);

export const house = ({ w, h, colour, roof = 'flat', door = ink, balcony = false }: House): Svg =>
  rect(-w / 2, -h, w, h, colour) +
  (roof === 'flat'
    ? rect(-w / 2 - 3, -h - 4, w + 6, 7, tone(colour, -0.2), 2)
    : shape(
        `M${-w / 2 - 5} ${-h}L${-w / 2 + 8} ${-h - 16}H${w / 2 - 8}L${w / 2 + 5} ${-h}z`,
        clay,
      ) +
      line(
        `M${-w / 4} ${-h - 13}l-4 10M0 ${-h - 13}v10M${w / 4} ${-h - 13}l4 10`,
        tone(clay, -0.2),
        2,
      )) +
  (h > 56 ? pane(-w / 4, -h + 12) + pane(w / 4, -h + 12) : '') +
  (balcony
    ? rect(-w / 2 + 4, -h + 28, w - 8, 3, ink, 1) +
      line(
        `M${-w / 4 - 6} ${-h + 28}v-6M${-w / 4 + 6} ${-h + 28}v-6M${w / 4 - 6} ${-h + 28}v-6M${w / 4 + 6} ${-h + 28}v-6`,
        ink,
        1.6,
      )
    : '') +
  rect(-w / 4 - 7, -26, 14, 26, door, 2) +
  pane(w / 4, -25);

const awning = (x: number, y: number, w: number, h: number, colour: string, stripes = 6): Svg => {
  const step = w / stripes;
  return Array.from({ length: stripes }, (_, i) => {
    const left = x + i * step;
    return shape(
      `M${left} ${y}h${step}v${h - step / 2}a${step / 2} ${step / 2} 0 0 1 ${-step} 0z`,
      i % 2 ? white : colour,
    );
  }).join('');
};

/** A corner shop, 110 wide and 92 tall, with a thing on its sign. */
export const shop = (colour: string = blue, wall: string = sand, sign: Svg = ''): Svg =>
  rect(-52, -74, 104, 74, wall) +
  rect(-56, -96, 112, 26, tone(colour, -0.35), 5) +
  disc(0, -83, 10, white) +
  put(0, -83, sign) +
  rect(-44, -46, 50, 32, '#DCEBFF', 3) +
  put(-30, -14, rect(-5, -14, 10, 14, amber, 2)) +
  put(-17, -14, rect(-5, -18, 10, 18, green, 2)) +
  put(-4, -14, rect(-5, -12, 10, 12, '#E82C50', 2)) +
  rect(-47, -14, 56, 5, tone(wall, -0.25), 2) +
  rect(16, -48, 28, 48, ink, 3) +
  rect(20, -44, 20, 26, '#DCEBFF', 2) +
  awning(-58, -71, 116, 20, colour, 7);

export const basketSign: Svg = line(
  'M-5.500 -1h11l-1.400 5.500h-8.200zM-3 -1.500l2 -4M3 -1.500l-2 -4',
  blue,
  2,
);

export const palm = (h: number): Svg =>
  line(`M0 0C-1 ${-h * 0.4} 3 ${-h * 0.7} 2 ${-h}`, bark, 5) +
  line(
    `M2 ${-h}c-8 -10 -18 -8 -22 2M2 ${-h}c8 -10 18 -8 22 2M2 ${-h}c-10 -2 -14 6 -14 14M2 ${-h}c10 -2 14 6 14 14M2 ${-h}c-2 -8 -4 -12 -10 -14M2 ${-h}c2 -8 6 -12 12 -13`,
    pine,
    5,
  );

export const jacaranda = (h: number, colour: string = tone(violet, 0.45)): Svg =>
  line(`M0 0V${-h * 0.6}M0 ${-h * 0.4}l8 -10M0 ${-h * 0.32}l-8 -10`, bark, 4.5) +
  disc(-11, -h * 0.68, 13, colour) +
  disc(11, -h * 0.7, 14, colour) +
  disc(0, -h * 0.9, 15, tone(colour, 0.12));

export const bush = (colour: string = green): Svg =>
  shape('M-18 0a11 11 0 0 1 4 -16a13 13 0 0 1 24 -2a10 10 0 0 1 8 18z', colour);

/** A hill with small houses up its side; `colours` paint them. */
export const hill = (w: number, h: number, colour: string, colours: string[] = []): Svg =>
  shape(
    `M${-w / 2} 0C${-w / 3} ${-h * 0.9} ${-w / 6} ${-h} 0 ${-h}C${w / 5} ${-h} ${w / 3} ${-h * 0.6} ${w / 2} 0z`,
    colour,
  ) +
  colours
    .map((paint, i) => {
      const row = i % 3;
      const x = Math.floor(i / 3) * 15 - (colours.length / 3) * 7 + (row % 2) * 7;
      const y = -h * 0.88 + row * 13;
      return rect(x, y, 12, 10, paint, 1) + rect(x + 4.5, y + 4, 3, 6, tone(paint, -0.5));
    })
    .join('');

export const cloudlet = (x: number, y: number, scale: number, colour: string = white): Svg =>
  put(
    x,
    y,
    shape(
      'M-22 8a9 9 0 0 1 2 -18a13 13 0 0 1 24 -4a10 10 0 0 1 16 10a6.500 6.500 0 0 1 0 12z',
      colour,
    ),
    { scale },
  );

export const sun = (x: number, y: number, r: number): Svg => disc(x, y, r, yellow);

export const paints = {
  rosa: '#F7A6B8',
  ochre: '#F5B84F',
  aqua: '#69C9BB',
  brick: clay,
  cream: sand,
  azul: light,
  lila: '#C9B3F2',
  white,
  slate,
  azure,
  sky,
  mint,
};
