import { badge, coin, spark } from '../shapes/marks';
import { ana, beto, davi, gabi, person, portrait } from '../shapes/people';
import {
  type Pictures,
  amber,
  blue,
  cut,
  disc,
  green,
  ink,
  light,
  line,
  oval,
  picture,
  put,
  rect,
  red,
  shape,
  sky,
  tone,
  white,
} from '../shapes/svg';
import { card, credential, ground, note, placed, route, stage, streets } from '../shapes/things';

/** A new worker's route to the first store. */

const square = [200, 200] as const;
const img = (name: string) => `resources/img/${name}.png`;

export const trainee: Pictures = {
  [img('person')]: picture(
    [125, 150],
    [125, 150],
    disc(62, 78, 60, sky),
    line('M14 144H110', light, 4),
    put(
      60,
      145,
      person(
        { ...ana, cap: blue },
        {
          look: -0.4,
          left: '-18 -58 -25 -74',
          right: '16 -57 9 -47',
        },
      ),
      { scale: 1.3, flip: true },
    ),
    put(
      95,
      42,
      rect(-10, -18, 20, 34, ink, 4) +
        rect(-7.5, -15, 15, 28, white, 2) +
        line('M-3.500 -1l3 3.500l5 -6', green, 3),
      { turn: 8 },
    ),
    spark(18, 34, 7, amber),
    spark(108, 16, 5, amber),
  ),
  // The retailer's logo, 40 by 40, is laid over the opening of the pin: its middle is at (68, 42).
  [img('profiling-map-pin')]: picture(
    [136, 134],
    [136, 134],
    put(
      68,
      108,
      line('M-62 0L-14 -24H14L62 0L16 24H-16z', light, 4) +
        cut('M-62 0L-14 -24H14L62 0L16 24H-16z', put(-62, -24, streets(124, 48))),
    ),
    oval(68, 110, 14, 5, light),
    shape('M68 110C63 110 28 74 28 42a40 40 0 0 1 80 0C108 74 73 110 68 110z', blue),
    disc(68, 42, 27, white),
  ),
  [img('profiling-map-person')]: picture(
    [180, 150],
    [216, 180],
    line(
      'M34 30H182a14 14 0 0 1 14 14V142a14 14 0 0 1 -14 14H34a14 14 0 0 1 -14 -14V44a14 14 0 0 1 14 -14z',
      light,
      5,
    ),
    cut(
      'M34 30H182a14 14 0 0 1 14 14V142a14 14 0 0 1 -14 14H34a14 14 0 0 1 -14 -14V44a14 14 0 0 1 14 -14z',
      put(20, 30, streets(176, 126)),
    ),
    route('M58 132C80 104 96 120 108 96S128 82 140 78'),
    placed(142, 80, 1.2, red),
    put(
      56,
      176,
      person(
        { ...gabi, top: ink, vest: false },
        {
          look: 1,
          right: '16 -60 24 -70',
        },
      ),
      { scale: 1.12 },
    ),
  ),
  [img('profiling-start-training')]: picture(
    [180, 160],
    [220, 196],
    disc(110, 98, 88, sky),
    ground(178, 20, 200),
    card(92, 34, 100, 72, 10),
    rect(92, 34, 100, 14, blue, 7),
    rect(92, 42, 100, 6, blue),
    put(
      142,
      78,
      disc(0, 0, 17, blue) +
        `<path d="M-4.500 -7.500L8 0L-4.500 7.500z" fill="${white}" stroke="${white}" stroke-width="2" stroke-linejoin="round"/>`,
    ),
    put(
      66,
      178,
      person(beto, {
        look: 1,
        right: '19 -62 30 -72',
      }),
      { scale: 1.2 },
    ),
    put(
      162,
      178,
      person(
        { ...davi, vest: false, top: ink, shortSleeves: true },
        {
          look: -1,
          left: '-16 -57 -6 -52',
          right: '14 -56 4 -50',
        },
      ),
    ),
    put(162, 126, rect(-9, -8, 18, 13, amber, 2), { turn: -6 }),
  ),
  [img('profiling-training-money')]: picture(
    [80, 80],
    [100, 100],
    put(46, 52, note(green), { scale: 1.08, turn: -12 }),
    put(52, 60, note(tone(green, 0.12)), { scale: 1.08, turn: 6 }),
    coin(76, 74, 20),
    coin(26, 82, 14),
    spark(84, 28, 8, amber),
  ),
  [img('profiling-download-credential')]: picture(
    [150, 150],
    square,
    stage(),
    put(96, 176, credential(portrait(0, -43, 16, sky, ana)), { scale: 1.4 }),
    badge('down', 148, 152, 2, blue),
  ),
};
