import { ana, elsa, portrait } from '../shapes/people';
import {
  type Pictures,
  type Svg,
  amber,
  azure,
  blue,
  disc,
  ink,
  light,
  line,
  orange,
  peach,
  picture,
  put,
  rect,
  red,
  rose,
  shape,
  sky,
  tone,
  white,
  yellow,
} from '../shapes/svg';
import { bubble, dots, phone, words } from '../shapes/things';

const file = (name: string) => `resources/img/chat/${name}.png`;
const box = [210, 176] as const;

const fur = '#F5A04A';
const stripe = tone(fur, -0.2);

/** A cat that sleeps, rolled up, 120 wide. */
const cat: Svg =
  shape('M-62 0C-70 -40 -30 -58 6 -54C46 -50 66 -30 62 0z', fur) +
  line(
    'M6 -53C10 -46 10 -40 8 -36M24 -50C28 -44 28 -38 26 -33M40 -43C44 -38 44 -33 42 -29',
    stripe,
    6,
  ) +
  line('M58 -8C44 2 10 2 -8 -4', stripe, 13) +
  shape('M-62 -46L-56 -30L-42 -40zM-16 -46L-22 -30L-36 -40z', fur) +
  `<ellipse cx="-39" cy="-20" rx="27" ry="21" fill="${fur}"/>` +
  line('M-39 -40v6M-47 -38v5M-31 -38v5', stripe, 4) +
  line('M-54 -21q5 5 10 0M-34 -21q5 5 10 0', ink, 3) +
  shape('M-42 -14h6l-3 4z', ink) +
  line('M-39 -10q-3 4 -6 1M-39 -10q3 4 6 1', ink, 2);

export const chat: Pictures = {
  [file('cat-slepping')]: picture(
    [180, 150],
    box,
    disc(105, 88, 82, '#1B316A'),
    disc(148, 44, 15, yellow),
    disc(155, 39, 13, '#1B316A'),
    disc(66, 42, 2.5, white),
    disc(104, 26, 2.5, white),
    disc(44, 78, 2.5, white),
    disc(166, 82, 2.5, white),
    rect(24, 142, 162, 16, azure, 8),
    put(110, 144, cat, { scale: 1.12 }),
    line('M62 84h9l-9 10h9M78 62h12l-12 13h12', white, 4),
  ),
  [file('chat-warning')]: picture(
    [180, 150],
    box,
    disc(105, 88, 82, peach),
    put(86, 88, phone(put(0, -6, bubble(40, 26, light) + dots(0, 0, 9, 3, white))), { scale: 1.2 }),
    put(
      146,
      116,
      disc(0, 0, 31, white) +
        disc(0, 0, 26, orange) +
        line('M0 -12V2', white, 7) +
        disc(0, 12, 4.2, white),
    ),
  ),
  [file('chat-connecting')]: picture(
    [180, 150],
    box,
    disc(105, 88, 82, sky),
    portrait(50, 108, 32, amber, { ...ana, cap: blue }, { look: 1 }),
    portrait(160, 108, 32, '#F7A6B8', elsa, { look: -1 }),
    put(105, 48, bubble(74, 42, blue) + dots(0, 0, 16, 5, white)),
    line('M94 112h0.100M105 112h0.100M116 112h0.100', blue, 6),
  ),
  [file('bubble-warning')]: picture(
    [140, 120],
    [198, 170],
    disc(99, 86, 80, rose),
    put(94, 84, bubble(118, 76, blue)),
    words(52, 70, [84, 84, 50], white, 15, 6),
    put(
      154,
      46,
      disc(0, 0, 22, white) +
        disc(0, 0, 17.5, red) +
        line('M0 -8V1.500', white, 5) +
        disc(0, 8.5, 3, white),
    ),
  ),
};
