import { badge, coin, spark } from '../shapes/marks';
import { beto, portrait } from '../shapes/people';
import {
  type Pictures,
  amber,
  blue,
  cloud,
  disc,
  green,
  ink,
  light,
  line,
  peach,
  picture,
  put,
  rect,
  rose,
  shape,
  sky,
  slate,
  steel,
  tone,
  white,
} from '../shapes/svg';
import { clock, ground, note, paper, stage, wallet, words } from '../shapes/things';

const file = (name: string) => `resources/withdraw/${name}.png`;
const square = [200, 200] as const;

const bars = [
  0, 4, 7, 12, 15, 19, 24, 27, 31, 36, 39, 43, 48, 51, 56, 60, 63, 68, 72, 75, 80, 84, 87, 92, 96,
];

export const withdraw: Pictures = {
  // A balance below the minimum payout.
  [file('withdraw')]: picture(
    [150, 130],
    [200, 174],
    disc(100, 92, 80, sky),
    ground(160, 26, 174),
    put(100, 160, wallet(), { scale: 1.35 }),
    coin(100, 44, 20),
    line('M92 16V6M108 16V6', light, 5),
  ),
  [file('redeem-error')]: picture(
    [130, 130],
    square,
    stage(100, 98, 84, rose),
    put(
      96,
      170,
      paper(96, 126) +
        portrait(0, -82, 22, sky, beto) +
        words(-30, -46, [60, 60, 36], steel, 14, 5),
    ),
    badge('cross', 148, 150, 2),
  ),
  [file('redeem-quorviro-alert')]: picture(
    [130, 130],
    square,
    stage(100, 98, 84, peach),
    put(
      96,
      170,
      paper(96, 126) +
        shape('M-22 -92l14 -7l16 7l14 -7v28l-14 7l-16 -7l-14 7z', light) +
        line('M-8 -98v26M8 -91v26', white, 3) +
        words(-30, -42, [60, 36], steel, 14, 5),
    ),
    badge('alert', 148, 150, 2),
  ),
  [file('redeem-clock')]: picture(
    [130, 130],
    square,
    stage(100, 98, 84, peach),
    put(
      90,
      170,
      paper(96, 126) +
        words(-30, -98, [34, 60, 60], steel, 14, 5) +
        disc(-18, -32, 13, amber) +
        shape('M-26 -24l-2 18l10 -5l10 5l-2 -18z', blue) +
        disc(-18, -32, 7, white),
    ),
    put(144, 142, disc(0, 0, 33, white) + clock(28, tone('#F38401', 0))),
  ),
  // A sample bill. The frame shows where its number stands.
  [file('bill')]: picture(
    [343, 189],
    [343, 189],
    rect(0, 0, 343, 189, sky, 12),
    rect(40, 16, 263, 173, white),
    rect(40, 16, 263, 30, blue),
    put(62, 31, shape('M0 -9C5 -3 7 0 7 3.500a7 7 0 0 1 -14 0C-7 0 -5 -3 0 -9z', white)),
    words(80, 31, [70], white, 8, 6),
    words(58, 66, [92, 70, 82], steel, 13, 5),
    words(206, 66, [80, 56], cloud, 13, 5),
    rect(206, 84, 80, 16, cloud, 4),
    line('M58 110H285', cloud, 2),
    ...bars.map((at, i) => rect(100 + at * 1.45, 122, ((i % 3) + 1) * 1.45, 32, ink)),
    ...[0, 1, 2, 3, 4, 5, 6, 7, 8, 9].map((i) => rect(104 + i * 14, 163, 8, 8, ink, 2)),
    `<rect x="90" y="156" width="164" height="22" rx="8" fill="none" stroke="#F38401" stroke-width="4"/>`,
    put(264, 167, shape('M0 0L14 -10V-4H30V4H14V10z', '#F38401')),
  ),
  [file('empty-wallet')]: picture(
    [104, 80],
    [156, 120],
    disc(78, 62, 58, cloud),
    put(78, 108, wallet(slate), { scale: 1.05 }),
    line('M50 28L46 18M78 24V12M106 28L110 18', steel, 5),
  ),
  [file('withdrawal-process')]: picture(
    [170, 120],
    [226, 160],
    disc(113, 82, 76, sky),
    ground(146, 12, 214),
    put(
      164,
      146,
      shape('M-40 -62L0 -88L40 -62z', tone(blue, -0.3)) +
        rect(-36, -58, 72, 50, light) +
        rect(-40, -62, 80, 9, blue, 2) +
        [-28, -10, 8, 26].map((x) => rect(x - 4, -50, 10, 36, white, 2)).join('') +
        rect(-42, -14, 84, 14, blue, 3) +
        disc(0, -71, 5.5, amber),
    ),
    put(58, 92, note(green), { scale: 0.95, turn: -8 }),
    line('M18 76H6M16 94H2M22 112H12', light, 5),
    coin(94, 122, 16),
    line('M104 84h12M110 77l7 7l-7 7', blue, 5),
    spark(62, 44, 8, amber),
  ),
};
