import {
  type Svg,
  amber,
  blue,
  disc,
  green,
  line,
  orange,
  put,
  red,
  ring,
  shape,
  white,
} from './svg';

const tail = 'M-1.6 2.2L3.8 8.4L11 0.6';

/** The brand's Q: a ring whose tail is a tick. It fills 26 by 24 around the origin. */
export const symbol = (colour: string): Svg =>
  `<mask id="q" maskUnits="userSpaceOnUse" x="-14" y="-14" width="30" height="30"><path d="M-14 -14h30v30h-30z" fill="#fff"/>${line(
    tail,
    '#000',
    7.8,
  )}</mask><g mask="url(#q)">${ring(-2, -0.6, 8.7, colour, 4.8)}</g>${line(tail, colour, 4.6)}`;

/** The name: the symbol followed by "uorvi" in round strokes. It fills 102 by 24, from the top left. */
export const wordmark = (colour: string): Svg =>
  put(13, 11.7, symbol(colour)) +
  line(
    [
      'M33 9.500v6.400a5.250 5.250 0 0 0 10.500 0v-6.400m0 0v12.100',
      'M62.300 15.600a5.900 5.900 0 1 1 -11.800 0a5.900 5.900 0 0 1 11.800 0z',
      'M69.400 21.600v-12.100m0 5.600a5.400 5.400 0 0 1 5.200 -5.400',
      'M79.800 9.500l5.200 12.100l5.200 -12.100',
      'M97.300 9.500v12.100',
    ].join(''),
    colour,
    4.2,
  ) +
  disc(97.3, 3, 2.5, colour);

type Glyph =
  'check' | 'cross' | 'alert' | 'plus' | 'clock' | 'retry' | 'up' | 'down' | 'play' | 'question';

/** Marks that stand inside a circle of radius 10 around the origin. */
const glyph = (kind: Glyph, colour: string, width = 2.8): Svg => {
  switch (kind) {
    case 'check':
      return line('M-4.600 0.400L-1.400 3.800L5 -3.400', colour, width);
    case 'cross':
      return line('M-3.800 -3.800L3.800 3.800M3.800 -3.800L-3.800 3.800', colour, width);
    case 'alert':
      return line('M0 -5V1', colour, width) + disc(0, 5, width * 0.6, colour);
    case 'plus':
      return line('M-5 0H5M0 -5V5', colour, width);
    case 'clock':
      return line('M0 -5V0.400L3.800 2.800', colour, width);
    case 'retry':
      return (
        line('M4.600 2.600a5.300 5.300 0 1 1 -0.300 -5.600', colour, width * 0.85) +
        shape('M6.600 -7.200v5.800h-5.800z', colour)
      );
    case 'up':
      return line('M0 5V-4.600M-4.200 -0.800L0 -5L4.200 -0.800', colour, width);
    case 'down':
      return line('M0 -5V4.600M-4.200 0.800L0 5L4.200 0.800', colour, width);
    case 'play':
      return `<path d="M-2.600 -4.200L4.600 0L-2.600 4.200z" fill="${colour}" stroke="${colour}" stroke-width="1.600" stroke-linejoin="round"/>`;
    case 'question':
      return (
        line(
          'M-3 -3a3.100 3.100 0 1 1 4.600 2.700c-1 0.600 -1.600 1.100 -1.600 2.300',
          colour,
          width * 0.85,
        ) + disc(0, 5.6, width * 0.55, colour)
      );
  }
};

const stateColour: Record<Glyph, string> = {
  check: green,
  cross: red,
  alert: orange,
  plus: blue,
  clock: orange,
  retry: orange,
  up: green,
  down: red,
  play: blue,
  question: blue,
};

/** The state of a thing, at its lower right. */
export const badge = (
  kind: Glyph,
  x: number,
  y: number,
  scale = 2,
  colour = stateColour[kind],
): Svg =>
  put(x, y, disc(0, 0, 12.2, white) + disc(0, 0, 10, colour) + glyph(kind, white), { scale });

export const coin = (x: number, y: number, r: number): Svg =>
  disc(x, y, r, amber) +
  ring(x, y, r * 0.74, '#F0A310', r * 0.1) +
  put(x, y, symbol('#F0A310'), { scale: r * 0.036 });

export const spark = (x: number, y: number, size: number, colour: string): Svg =>
  put(
    x,
    y,
    shape(
      'M0 -10Q1.600 -1.600 10 0Q1.600 1.600 0 10Q-1.600 1.600 -10 0Q-1.600 -1.600 0 -10z',
      colour,
    ),
    {
      scale: size / 10,
    },
  );

export const heart = (x: number, y: number, size: number, colour = red): Svg =>
  put(
    x,
    y,
    shape(
      'M0 9C-14 0 -10 -9 -4.800 -9C-2 -9 -0.500 -7.500 0 -6C0.500 -7.500 2 -9 4.800 -9C10 -9 14 0 0 9z',
      colour,
    ),
    {
      scale: size / 10,
    },
  );

export const bolt = (x: number, y: number, size: number, colour = amber): Svg =>
  put(
    x,
    y,
    `<path d="M2 -10L-6 2H-0.500L-2 10L6 -2H0.500z" fill="${colour}" stroke="${colour}" stroke-width="1.500" stroke-linejoin="round"/>`,
    {
      scale: size / 10,
    },
  );

/** A pin whose tip is at the origin, 40 tall and 30 wide. */
export const pin = (colour: string, hole = white, holeSize = 6): Svg =>
  shape('M0 0C-2.500 0 -15 -13 -15 -25A15 15 0 0 1 15 -25C15 -13 2.500 0 0 0z', colour) +
  disc(0, -25, holeSize, hole);
