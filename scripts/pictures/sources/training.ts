import { badge, coin, pin, spark } from '../shapes/marks';
import { beto, davi, gabi, hugo, person } from '../shapes/people';
import { basketSign, paints, shop } from '../shapes/places';
import {
  type Pictures,
  amber,
  blue,
  disc,
  green,
  ink,
  picture,
  put,
  rect,
  red,
  shape,
  sky,
  slate,
  white,
  yellow,
} from '../shapes/svg';
import { card, goods, ground, route, shelf, stage } from '../shapes/things';

const square = [200, 200] as const;

export const training: Pictures = {
  'resources/img/signup/signup-confirm-exit.png': picture(
    [140, 130],
    [200, 186],
    disc(100, 94, 84, sky),
    ground(172, 20, 180),
    rect(100, 40, 64, 132, ink, 6),
    rect(108, 48, 48, 124, amber),
    shape('M108 48L140 62V172H108z', blue),
    disc(133, 116, 4, yellow),
    put(
      62,
      174,
      person(hugo, {
        look: 1,
        face: 'calm',
        right: '17 -60 20 -46',
        leftLeg: '-8 -22 -11 0',
        rightLeg: '7 -22 9 0',
      }),
      { scale: 1.22 },
    ),
    badge('question', 158, 42, 1.5, blue),
  ),

  'resources/img/training/step1.png': picture(
    [150, 150],
    square,
    stage(),
    ground(),
    card(42, 62, 116, 78, 8),
    rect(42, 62, 116, 78, ink, 8),
    rect(49, 69, 102, 64, white, 3),
    rect(28, 140, 144, 12, slate, 6),
    put(
      100,
      101,
      disc(0, 0, 20, blue) +
        `<path d="M-5 -8.500L9 0L-5 8.500z" fill="${white}" stroke="${white}" stroke-width="2" stroke-linejoin="round"/>`,
    ),
    ...[0, 1, 2, 3].map((i) => badge('check', 58 + i * 28, 44, 1, green)),
    coin(160, 152, 20),
  ),
  'resources/img/training/step2.png': picture(
    [150, 150],
    square,
    stage(),
    ground(),
    put(128, 172, shop(blue, paints.cream, basketSign), { scale: 0.98 }),
    put(
      48,
      174,
      person(
        { ...gabi, top: ink },
        {
          look: 1,
          right: '17 -60 22 -70',
        },
      ),
      { scale: 1.2 },
    ),
    put(128, 70, pin(red), { scale: 1 }),
    route('M74 60C86 40 100 36 112 40', blue, 5),
  ),
  'resources/img/training/step3.png': picture(
    [150, 150],
    square,
    stage(),
    ground(),
    put(
      138,
      172,
      shelf(84, [
        put(-26, 0, goods.milk) + put(0, 0, goods.tin) + put(24, 0, goods.jar),
        put(-26, 0, goods.cereal) + put(0, 0, goods.soap) + put(24, 0, goods.bottle),
      ]),
      { scale: 1 },
    ),
    put(
      48,
      174,
      person(beto, {
        look: 1,
        right: '21 -76 33 -92',
      }),
      { scale: 1.2 },
    ),
    put(
      98,
      174,
      person(
        { ...davi, vest: false, top: ink },
        {
          look: 1,
          left: '-15 -57 -6 -50',
        },
      ),
      { scale: 1.02 },
    ),
    coin(166, 46, 19),
    spark(138, 34, 7, amber),
  ),
};
