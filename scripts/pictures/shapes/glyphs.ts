import { type Svg, disc, line, rect, ring, shape, white } from './svg';

/** Icons on a grid of 24: line 2, round ends, 2 free on every side. */
type Glyph = (colour: string, width?: number) => Svg;

const drawn =
  (d: string): Glyph =>
  (colour, width = 2) =>
    line(d, colour, width);

export const chevronRight = drawn('M9 5l7 7l-7 7');
export const chevronLeft = drawn('M15 5l-7 7l7 7');
export const chevronDown = drawn('M5 9l7 7l7 -7');
export const chevronUp = drawn('M5 15l7 -7l7 7');
export const arrowLeft = drawn('M20 12H4.500M11 5l-7 7l7 7');
export const cross = drawn('M5.500 5.500l13 13M18.500 5.500l-13 13');
export const check = drawn('M4.500 12.500l5 5l10 -11');
export const menu = drawn('M4 6h16M4 12h16M4 18h16');
export const copy = drawn(
  'M10 8.500h8.500a1.500 1.500 0 0 1 1.500 1.500v9a1.500 1.500 0 0 1 -1.500 1.500h-8.500a1.500 1.500 0 0 1 -1.500 -1.500v-9a1.500 1.500 0 0 1 1.500 -1.500zM5 15.500h-0.500a1 1 0 0 1 -1 -1v-10a1 1 0 0 1 1 -1h9.500a1 1 0 0 1 1 1v0.500',
);
export const clipboard: Glyph = (colour, width = 2) =>
  line(
    'M8 5h-2.500a1.500 1.500 0 0 0 -1.500 1.500v13a1.500 1.500 0 0 0 1.500 1.500h13a1.500 1.500 0 0 0 1.500 -1.500v-13a1.500 1.500 0 0 0 -1.500 -1.500h-2.500M8 11h8M8 15.500h5',
    colour,
    width,
  ) + rect(8, 2.5, 8, 5, colour, 1.5);
export const clipboardCheck: Glyph = (colour, width = 2) =>
  line(
    'M8 5h-2.500a1.500 1.500 0 0 0 -1.500 1.500v13a1.500 1.500 0 0 0 1.500 1.500h13a1.500 1.500 0 0 0 1.500 -1.500v-13a1.500 1.500 0 0 0 -1.500 -1.500h-2.500M8.500 14l2.500 2.500l4.500 -5',
    colour,
    width,
  ) + rect(8, 2.5, 8, 5, colour, 1.5);
export const clipboardNext: Glyph = (colour, width = 2) =>
  line(
    'M8 5h-2.500a1.500 1.500 0 0 0 -1.500 1.500v13a1.500 1.500 0 0 0 1.500 1.500h13a1.500 1.500 0 0 0 1.500 -1.500v-13a1.500 1.500 0 0 0 -1.500 -1.500h-2.500M8 14h8M13 11l3 3l-3 3',
    colour,
    width,
  ) + rect(8, 2.5, 8, 5, colour, 1.5);
export const users: Glyph = (colour, width = 2) =>
  disc(9, 7.5, 4, colour) +
  shape(
    'M1.500 20c0 -4.500 3 -7 7.500 -7s7.500 2.500 7.500 7a1 1 0 0 1 -1 1h-13a1 1 0 0 1 -1 -1z',
    colour,
  ) +
  line(
    'M16 4.300a3.600 3.600 0 0 1 0 6.600M18.500 14.200c2.300 0.900 3.600 2.900 3.600 5.800',
    colour,
    width,
  );
export const chat: Glyph = (colour) =>
  `<path fill-rule="evenodd" fill="${colour}" d="M5 3h14a3 3 0 0 1 3 3v9a3 3 0 0 1 -3 3h-8l-4.700 3.700a0.800 0.800 0 0 1 -1.300 -0.600v-3.100a3 3 0 0 1 -3 -3v-9a3 3 0 0 1 3 -3zM7.500 9a1.500 1.500 0 1 0 0 3a1.500 1.500 0 0 0 0 -3zM12 9a1.500 1.500 0 1 0 0 3a1.500 1.500 0 0 0 0 -3zM16.500 9a1.500 1.500 0 1 0 0 3a1.500 1.500 0 0 0 0 -3z"/>`;
export const forum: Glyph = (colour, width = 2) =>
  line(
    'M4 3.500h10a1.500 1.500 0 0 1 1.500 1.500v6a1.500 1.500 0 0 1 -1.500 1.500h-6.500l-3.500 3v-3a1.500 1.500 0 0 1 -1.500 -1.500v-6a1.500 1.500 0 0 1 1.500 -1.500z',
    colour,
    width,
  ) +
  line(
    'M19 8.500h0.500a1.500 1.500 0 0 1 1.500 1.500v6a1.500 1.500 0 0 1 -1.500 1.500v3l-3.500 -3h-5a1.500 1.500 0 0 1 -1.500 -1.500',
    colour,
    width,
  );
export const cart: Glyph = (colour, width = 2.2) =>
  line('M2.500 3.500h2.300l2.700 12h10.500', colour, width) +
  `<path d="M7 6.500h13.500l-1.800 6.500h-10.200z" fill="${colour}" stroke="${colour}" stroke-width="1.500" stroke-linejoin="round"/>` +
  disc(9, 19.5, 2, colour) +
  disc(17, 19.5, 2, colour);
export const camera: Glyph = (colour, width = 2) =>
  line(
    'M8.500 6l1.200 -2a1 1 0 0 1 0.900 -0.500h2.800a1 1 0 0 1 0.900 0.500l1.200 2h4a1.500 1.500 0 0 1 1.500 1.500v11a1.500 1.500 0 0 1 -1.500 1.500h-15a1.500 1.500 0 0 1 -1.500 -1.500v-11a1.500 1.500 0 0 1 1.500 -1.500z',
    colour,
    width,
  ) + ring(12, 12.8, 3.6, colour, width);
export const resend: Glyph = (colour, width = 2) =>
  line('M19.500 13.500a7.800 7.800 0 1 1 -1.800 -6.800l2 2', colour, width) +
  line('M20.500 3.500v5.500h-5.500', colour, width);
export const calendar: Glyph = (colour, width = 2) =>
  line(
    'M5 5h14a1.500 1.500 0 0 1 1.500 1.500v12.500a1.500 1.500 0 0 1 -1.500 1.500h-14a1.500 1.500 0 0 1 -1.500 -1.500v-12.500a1.500 1.500 0 0 1 1.500 -1.500zM3.500 10h17M8 3v3.500M16 3v3.500',
    colour,
    width,
  ) + rect(13.5, 13.5, 3.8, 3.8, colour, 0.8);
export const clock: Glyph = (colour, width = 2) =>
  ring(12, 12, 9, colour, width) + line('M12 7v5.500l3.500 2', colour, width);
export const phone: Glyph = (colour) =>
  `<path d="M6.800 3.800h2.400l1.500 4.200l-2.200 1.700c1.100 2.500 3.200 4.600 5.800 5.800l1.700 -2.200l4.200 1.500v2.400a2.600 2.600 0 0 1 -2.800 2.600c-7.200 -0.500 -12.700 -6 -13.200 -13.200a2.600 2.600 0 0 1 2.600 -2.800z" fill="${colour}" stroke="${colour}" stroke-width="1.400" stroke-linejoin="round"/>`;
export const navigate: Glyph = (colour) =>
  `<path d="M20.500 3.500l-6.800 17l-3.200 -7l-7 -3.200z" fill="${colour}" stroke="${colour}" stroke-width="2" stroke-linejoin="round"/>`;
export const pin: Glyph = (colour) =>
  `<path fill-rule="evenodd" fill="${colour}" d="M12 22c-1 0 -7.500 -6.800 -7.500 -12.300a7.500 7.500 0 0 1 15 0c0 5.500 -6.500 12.300 -7.500 12.300zM12 6.700a3 3 0 1 0 0 6a3 3 0 0 0 0 -6z"/>`;
export const padlock: Glyph = (colour, width = 2) =>
  line('M8 11v-3.500a4 4 0 0 1 8 0v3.500', colour, width) +
  `<path fill-rule="evenodd" fill="${colour}" d="M6.500 10h11a2 2 0 0 1 2 2v7.500a2 2 0 0 1 -2 2h-11a2 2 0 0 1 -2 -2v-7.500a2 2 0 0 1 2 -2zM12 13.800a1.600 1.600 0 0 0 -0.900 2.900v1.300a0.900 0.900 0 0 0 1.800 0v-1.300a1.600 1.600 0 0 0 -0.900 -2.900z"/>`;
export const padlockOpen: Glyph = (colour, width = 2) =>
  line('M8 11v-4a4 4 0 0 1 7.700 -1.500', colour, width) + padlock(colour, 0);
export const bookmark: Glyph = (colour) =>
  `<path d="M6.500 3.500h11v17l-5.500 -4.500l-5.500 4.500z" fill="${colour}" stroke="${colour}" stroke-width="2" stroke-linejoin="round"/>`;
export const receipt: Glyph = (colour, width = 2) =>
  line(
    'M5 3l2.300 1.800l2.300 -1.800l2.400 1.800l2.400 -1.800l2.300 1.800l2.300 -1.800v18l-2.300 -1.800l-2.300 1.800l-2.400 -1.800l-2.400 1.800l-2.300 -1.800l-2.300 1.800zM8.500 9.500h7M8.500 14h7',
    colour,
    width,
  );
export const bolt: Glyph = (colour) =>
  `<path d="M13 2.800L5.500 13.500H11L10 21.200L18.500 10H12.800z" fill="${colour}" stroke="${colour}" stroke-width="1.600" stroke-linejoin="round"/>`;
export const store: Glyph = (colour) =>
  `<path fill="${colour}" d="M4.500 3h15l2 5.200a2.700 2.700 0 0 1 -4.750 1.800a2.700 2.700 0 0 1 -4.750 0a2.700 2.700 0 0 1 -4.750 0a2.700 2.700 0 0 1 -4.750 -1.800z"/><path fill-rule="evenodd" fill="${colour}" d="M4 12.600c1.200 0.200 2.300 0 3.250 -0.700c1.400 1 3.350 1 4.750 0c1.400 1 3.350 1 4.750 0c0.950 0.700 2.050 0.900 3.250 0.700v7.400a1 1 0 0 1 -1 1h-14a1 1 0 0 1 -1 -1zM7 14.800v3.200h5.500v-3.200z"/>`;
export const image: Glyph = (colour, width = 2) =>
  line(
    'M5 4h14a1.500 1.500 0 0 1 1.500 1.500v13a1.500 1.500 0 0 1 -1.500 1.500h-14a1.500 1.500 0 0 1 -1.500 -1.500v-13a1.500 1.500 0 0 1 1.500 -1.500zM4 17l5 -5.500l4 4l2.500 -2.500l4.500 4.500',
    colour,
    width,
  ) + disc(15.5, 8.8, 1.7, colour);

/** A filled triangle, circle or round square with a mark left open in the middle. */
export const triangle = (colour: string, mark = white): Svg =>
  `<path d="M12 4L21 19.500H3z" fill="${colour}" stroke="${colour}" stroke-width="3" stroke-linejoin="round"/>` +
  line('M12 9v5', mark, 2.2) +
  disc(12, 17.6, 1.4, mark);
export const roundAlert = (colour: string, mark = white): Svg =>
  disc(12, 12, 10, colour) + line('M12 6.800v6', mark, 2.4) + disc(12, 16.8, 1.5, mark);
export const roundInfo = (colour: string, mark = white): Svg =>
  disc(12, 12, 10, colour) + disc(12, 7.3, 1.5, mark) + line('M12 11.200v6', mark, 2.4);
export const roundCheck = (colour: string, mark = white): Svg =>
  disc(12, 12, 10, colour) + line('M7.400 12.400l3.200 3.300l6 -6.600', mark, 2.4);
/** A round sign with its mark cut out, for pictures that the app tints whole. */
export const pierced = (sign: (colour: string, mark: string) => Svg, colour: string): Svg =>
  `<mask id="sign">${sign('#FFFFFF', '#000000')}</mask><rect width="24" height="24" fill="${colour}" mask="url(#sign)"/>`;
export const roundCross = (colour: string, mark = white): Svg =>
  disc(12, 12, 10, colour) + line('M8.400 8.400l7.200 7.200M15.600 8.400l-7.200 7.200', mark, 2.4);
