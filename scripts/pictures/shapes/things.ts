import { pin, symbol } from './marks';
import {
  type Svg,
  amber,
  azure,
  bark,
  blue,
  clay,
  cloud,
  cut,
  boxPath,
  disc,
  green,
  ink,
  kraft,
  light,
  line,
  mint,
  orange,
  oval,
  peach,
  pine,
  put,
  rect,
  red,
  shape,
  sky,
  slate,
  steel,
  tone,
  white,
  yellow,
} from './svg';

/** Things for the illustrations, each with its origin at the middle of its foot unless it says otherwise. */

/** A pale disc on which an illustration stands. */
export const stage = (x = 100, y = 98, r = 84, colour: string = sky): Svg => disc(x, y, r, colour);

export const ground = (y = 172, from = 20, to = 180, colour: string = light): Svg =>
  line(`M${from} ${y}H${to}`, colour, 5);

/** Text as lines, from the top left. */
export const words = (
  x: number,
  y: number,
  widths: number[],
  colour: string = steel,
  gap = 10,
  width = 4,
): Svg => widths.map((w, i) => line(`M${x} ${y + i * gap}h${w}`, colour, width)).join('');

/** White things carry a rim, or they vanish where they leave the stage. */
const rim = '#A9C4F3';

export const card = (x: number, y: number, w: number, h: number, r = 8): Svg =>
  rect(x - 2.5, y - 2.5, w + 5, h + 5, rim, r + 2.5) + rect(x, y, w, h, white, r);

/** A phone, 60 by 110, with its origin at the middle; what is on the screen is drawn around the same origin. */
export const phone = (screen: Svg, screenColour: string = white): Svg =>
  rect(-32, -57, 64, 114, ink, 11) +
  rect(-27, -51, 54, 102, screenColour, 6) +
  cut(boxPath(-27, -51, 54, 102, 6), screen) +
  rect(-7, -55.4, 14, 2.6, slate, 1.3);

/** A hand that holds the phone from below; the arm leaves to the lower right. */
export const handWithPhone = (
  skin: string,
  sleeve: string,
  screen: Svg,
  screenColour: string = white,
): Svg => {
  const fold = tone(skin, -0.14);
  return (
    line('M26 78L44 120', sleeve, 42) +
    line('M14 50L28 82', skin, 34) +
    shape('M-30 20C-30 52 -14 74 14 76C36 76 46 58 46 34V8H-30z', fold) +
    [-12, 6, 24, 42].map((y) => line(`M-36 ${y}h14`, skin, 14)).join('') +
    phone(screen, screenColour) +
    [-12, 6, 24, 42].map((y) => line(`M-35.500 ${y}h3`, skin, 14)).join('') +
    shape('M18 84C8 70 14 58 26 50C32 44 33 30 33 14C33 4 46 2 48 14C52 40 52 62 42 84z', skin)
  );
};

export const paper = (w: number, h: number): Svg => {
  const sheet = `M${6 - w / 2} ${-h}H${w / 2 - 16}L${w / 2} ${16 - h}V-6a6 6 0 0 1 -6 6H${6 - w / 2}a6 6 0 0 1 -6 -6V${6 - h}a6 6 0 0 1 6 -6z`;
  return (
    line(sheet, rim, 5) +
    shape(sheet, white) +
    shape(`M${w / 2 - 16} ${-h}V${10 - h}a6 6 0 0 0 6 6H${w / 2}z`, rim)
  );
};

export const clipboard = (w: number, h: number, art: Svg): Svg =>
  rect(-w / 2, -h, w, h, blue, 9) +
  rect(7 - w / 2, 9 - h, w - 14, h - 16, white, 4) +
  rect(-15, -h - 6, 30, 14, ink, 5) +
  disc(0, -h - 6, 5, ink) +
  art;

/** A shopping bag of paper with food looking out, 60 wide and 66 tall. */
export const groceries = (colour: string = kraft): Svg =>
  line('M14 -60L22 -86', amber, 11) +
  line('M15.500 -72l6 2M18 -80l6 2', '#F0A310', 2.5) +
  shape('M-20 -58C-34 -70 -30 -88 -18 -90C-14 -98 -2 -96 -2 -86C6 -84 8 -70 0 -58z', green) +
  line('M-12 -60V-80M-12 -72l-8 -6M-12 -68l7 -8', mint, 2.5) +
  disc(6, -62, 10, red) +
  line('M6 -71q1 -5 5 -6', pine, 3) +
  shape('M-30 -60H30L27 -4a5 5 0 0 1 -5 4H-22a5 5 0 0 1 -5 -4z', colour) +
  shape('M-30 -60H30L29.500 -51H-29.500z', tone(colour, -0.14)) +
  put(0, -25, symbol(white), { scale: 0.95 });

/** A parcel, 56 wide and 46 tall. */
export const parcel = (colour: string = kraft): Svg =>
  rect(-28, -46, 56, 46, colour, 5) +
  shape('M-28 -41a5 5 0 0 1 5 -5H23a5 5 0 0 1 5 5V-34H-28z', tone(colour, -0.14)) +
  rect(-6, -46, 12, 20, peach) +
  line('M-20 -9h12', tone(colour, -0.35), 3.5);

export const basket = (content: Svg): Svg =>
  line('M-34 -38C-30 -84 30 -84 34 -38', ink, 6) +
  content +
  shape('M-44 -42H44L37 -5a6 6 0 0 1 -6 5H-31a6 6 0 0 1 -6 -5z', blue) +
  rect(-47, -46, 94, 11, ink, 5) +
  line('M-20 -26l2 16M0 -26v16M20 -26l-2 16', light, 5);

/** A shopping cart with its origin between the wheels, 110 wide and 96 tall. */
export const cart = (content: Svg): Svg =>
  line('M-58 -90h12l17 62h62', ink, 6) +
  content +
  shape('M-42 -74H54a4 4 0 0 1 4 5l-9 30a5 5 0 0 1 -5 4H-31z', blue) +
  line('M-18 -64l5 20M4 -64l2 20M27 -64l-2 20M-36 -54h84', light, 4) +
  disc(-20, -9, 9, ink) +
  disc(-20, -9, 3.5, white) +
  disc(30, -9, 9, ink) +
  disc(30, -9, 3.5, white);

/** A scooter that rides to the right, about 110 wide; the rider sits at (-12, -44). */
export const scooter = (colour: string = blue): Svg =>
  disc(-36, -14, 14, ink) +
  disc(-36, -14, 6, steel) +
  disc(38, -14, 14, ink) +
  disc(38, -14, 6, steel) +
  line('M38 -14L26 -62', slate, 6) +
  line('M18 -66l13 -3', ink, 6) +
  shape(
    'M-52 -26C-52 -42 -40 -46 -26 -46H2C6 -46 6 -24 10 -22H20L18 -52C24 -58 32 -54 32 -48L34 -20C30 -12 26 -10 20 -10H-18C-18 -24 -40 -30 -52 -26z',
    colour,
  ) +
  rect(-38, -52, 42, 8, ink, 4) +
  disc(32, -50, 5, yellow);

/** A delivery bag as a cube, 40 by 40. */
export const cube = (colour: string = blue): Svg =>
  rect(-20, -40, 40, 40, colour, 5) +
  rect(-20, -40, 40, 9, tone(colour, -0.28), 4) +
  put(0, -15, symbol(white), { scale: 0.75 });

export const car = (colour: string = blue): Svg =>
  shape(
    'M-56 -14V-28C-56 -35 -50 -38 -42 -39L-28 -40L-15 -57C-13 -59 -11 -60 -8 -60H18C22 -60 25 -59 27 -56L38 -40C50 -39 57 -36 57 -27V-16C57 -12 54 -11 51 -11H-52C-55 -11 -56 -12 -56 -14z',
    colour,
  ) +
  shape('M-20 -40L-11 -52H3V-40zM9 -52H19L28 -40H9z', sky) +
  disc(-31, -11, 12, ink) +
  disc(-31, -11, 5, steel) +
  disc(31, -11, 12, ink) +
  disc(31, -11, 5, steel) +
  rect(50, -31, 7, 6, yellow, 3) +
  rect(-56, -31, 6, 6, red, 3);

/** A calendar page, 84 by 80; `marks` are drawn around the middle of its days. */
export const calendar = (colour: string, marks: Svg, days: string = cloud): Svg =>
  card(-44, -82, 88, 82, 10) +
  shape('M-44 -72a10 10 0 0 1 10 -10H34a10 10 0 0 1 10 10V-58H-44z', colour) +
  line('M-22 -88v12M22 -88v12', tone(colour, -0.45), 7) +
  [0, 1, 2]
    .flatMap((row) =>
      [0, 1, 2, 3].map((column) => rect(-33 + column * 17.5, -48 + row * 14.5, 13, 10, days, 3)),
    )
    .join('') +
  marks;

/** One of the days of `calendar`, filled. */
export const day = (column: number, row: number, colour: string): Svg =>
  rect(-33 + column * 17.5, -48 + row * 14.5, 13, 10, colour, 3);

export const clock = (r: number, colour: string = blue, hands: string = ink): Svg =>
  disc(0, 0, r, colour) +
  disc(0, 0, r * 0.78, white) +
  line(`M0 ${-r * 0.48}V0L${r * 0.34} ${r * 0.22}`, hands, r * 0.13);

/** A banknote, 70 by 40, around its middle. */
export const note = (colour: string = green): Svg =>
  rect(-35, -20, 70, 40, colour, 6) +
  rect(-30, -15, 60, 30, tone(colour, 0.24), 3) +
  disc(0, 0, 10, colour) +
  disc(-22, 0, 3, colour) +
  disc(22, 0, 3, colour);

/** A speech bubble around its middle; the tail points down, to the left or the right. */
export const bubble = (w: number, h: number, colour: string, tail: -1 | 1 = -1): Svg =>
  rect(-w / 2, -h / 2, w, h, colour, Math.min(14, h / 2)) +
  shape(`M${tail * (w / 2 - 10)} ${h / 2 - 6}v18q${-tail * 4} 0 ${-tail * 18} -16z`, colour);

export const dots = (x: number, y: number, gap: number, r: number, colour: string): Svg =>
  [-1, 0, 1].map((i) => disc(x + i * gap, y, r, colour)).join('');

/** A worker's card on a ribbon, 62 by 80. */
export const credential = (face: Svg, ribbon: string = blue): Svg =>
  shape('M-9 -80L-22 -112H-10L0 -88L10 -112H22L9 -80z', ribbon) +
  card(-33, -84, 66, 84, 9) +
  shape('M-33 -75a9 9 0 0 1 9 -9H24a9 9 0 0 1 9 9V-62H-33z', blue) +
  rect(-8, -79, 16, 5, white, 2.5) +
  face +
  words(-15, -19, [30], ink, 8, 5) +
  words(-11, -9, [22], steel, 8, 4);

/** A map seen from above, to be cut to a shape: streets, blocks, a park and a river. */
export const streets = (w: number, h: number): Svg =>
  rect(0, 0, w, h, '#D3E2FA') +
  shape(
    `M${w * 0.62} 0C${w * 0.56} ${h * 0.3} ${w * 0.9} ${h * 0.42} ${w} ${h * 0.36}V0z`,
    '#A6C5F7',
  ) +
  rect(w * 0.08, h * 0.56, w * 0.3, h * 0.28, '#A9E5D0', 5) +
  line(
    `M0 ${h * 0.46}H${w}M${w * 0.46} 0V${h}M0 ${h * 0.92}L${w * 0.46} ${h * 0.92}M${w * 0.46} ${h * 0.74}L${w} ${h * 0.66}M${w * 0.18} 0V${h * 0.46}`,
    white,
    Math.max(5, w * 0.05),
  );

export const route = (d: string, colour: string = blue, width = 6): Svg =>
  line(d, colour, width, `0.1 ${width * 2}`);

export const placed = (
  x: number,
  y: number,
  scale: number,
  colour: string = blue,
  hole: string = white,
): Svg =>
  oval(x, y, 9 * scale, 3 * scale, tone(azure, 0.45)) + put(x, y, pin(colour, hole), { scale });

/** A gift with a bow, 60 wide and 66 tall. */
export const gift = (colour: string = blue, ribbon: string = amber): Svg =>
  rect(-27, -40, 54, 40, colour, 5) +
  rect(-31, -52, 62, 16, tone(colour, -0.25), 5) +
  rect(-6, -52, 12, 52, ribbon) +
  `<path d="M0 -52C-8 -70 -26 -68 -22 -58C-20 -53 -8 -52 0 -52zM0 -52C8 -70 26 -68 22 -58C20 -53 8 -52 0 -52z" fill="none" stroke="${ribbon}" stroke-width="6" stroke-linejoin="round"/>`;

export const wallet = (colour: string = blue): Svg =>
  rect(-46, -62, 92, 62, colour, 10) +
  shape('M-46 -52a10 10 0 0 1 10 -10H36a10 10 0 0 1 10 10V-48H-46z', tone(colour, -0.3)) +
  rect(14, -40, 38, 24, tone(colour, -0.5), 8) +
  disc(27, -28, 5, amber);

/** A bottle, a tin, a carton, a jar: what stands on shelves, about 20 wide. */
export const goods = {
  milk:
    rect(-9, -32, 18, 32, white, 2) +
    shape('M-9 -30L-4 -40H4L9 -30z', light) +
    rect(-9, -22, 18, 9, blue),
  tin: rect(-9, -24, 18, 24, red, 3) + rect(-9, -17, 18, 10, white) + disc(0, -12, 3.5, red),
  bottle:
    rect(-7, -28, 14, 28, green, 4) +
    rect(-3, -39, 6, 12, green, 2) +
    rect(-4, -42, 8, 4, ink, 1.5) +
    rect(-7, -19, 14, 9, yellow),
  jar: rect(-9, -20, 18, 20, amber, 4) + rect(-8, -25, 16, 6, ink, 2) + rect(-9, -14, 18, 8, white),
  cereal:
    rect(-11, -34, 22, 34, orange, 3) + disc(0, -20, 6.5, yellow) + rect(-6, -9, 12, 3, white, 1.5),
  soap:
    rect(-8, -26, 16, 26, '#69C9BB', 5) + line('M0 -26v-7h7', ink, 4) + rect(-8, -17, 16, 8, white),
  coffee:
    rect(-10, -26, 20, 26, bark, 3) +
    rect(-10, -26, 20, 5, tone(bark, -0.3), 2) +
    oval(0, -11, 5, 6, clay),
} as const;

export const avocado = (x: number, y: number, s: number): Svg =>
  put(
    x,
    y,
    shape('M0 -13C7 -13 12 0 12 5A12 12 0 0 1 -12 5C-12 0 -7 -13 0 -13z', pine) +
      shape('M0 -9.500C5 -9.500 9 1 9 5A9 9 0 0 1 -9 5C-9 1 -5 -9.500 0 -9.500z', '#D8EE9C') +
      disc(0, 5, 5, bark),
    { scale: s },
  );

export const tomato = (x: number, y: number, s: number): Svg =>
  put(x, y, disc(0, 0, 12, red) + line('M0 -9V-14M0 -9L-5 -11M0 -9L5 -11', pine, 3), { scale: s });

export const banana = (x: number, y: number, s: number, turn = 0): Svg =>
  put(
    x,
    y,
    shape('M-16 -8C-12 8 8 12 17 -3L14 -7C4 -1 -8 -2 -12 -12z', amber) +
      rect(13, -9, 4, 5, bark, 1),
    { scale: s, turn },
  );

export const shelf = (w: number, rows: Svg[]): Svg =>
  rect(-w / 2, -rows.length * 50 - 8, w, rows.length * 50 + 8, cloud, 6) +
  rows
    .map((row, i) => put(0, -i * 50 - 8, row) + rect(-w / 2, -i * 50 - 8, w, 7, slate, 2))
    .join('');

export const medal = (metal: string): Svg =>
  shape('M-24 -2L-30 34L-15 27L0 36V0z', blue) +
  shape('M24 -2L30 34L15 27L0 36V0z', azure) +
  disc(0, -12, 32, metal) +
  disc(0, -12, 25, tone(metal, 0.35)) +
  shape(
    'M0 -30l5.400 11.400l12.600 1.600l-9.200 8.600l2.400 12.400l-11.200 -6.200l-11.200 6.200l2.400 -12.400l-9.200 -8.600l12.600 -1.600z',
    tone(metal, -0.25),
  );

export const padlock = (colour: string): Svg =>
  line('M-11 -24v-8a11 11 0 0 1 22 0v8', tone(colour, -0.35), 7) +
  rect(-20, -28, 40, 30, colour, 7) +
  disc(0, -15, 4.5, white) +
  rect(-2, -14, 4, 8, white, 2);
