import { coin, pin, spark, symbol } from '../shapes/marks';
import { ana, cida, davi, person, skin } from '../shapes/people';
import { basketSign, cloudlet, house, jacaranda, paints, palm, shop } from '../shapes/places';
import { rider } from '../shapes/scenes';
import {
  type Pictures,
  amber,
  blue,
  disc,
  green,
  ink,
  light,
  line,
  mist,
  picture,
  put,
  rect,
  red,
  sky,
} from '../shapes/svg';
import {
  calendar,
  clock,
  day,
  goods,
  groceries,
  ground,
  note,
  parcel,
  phone,
  route,
} from '../shapes/things';

export const tutorial: Pictures = {
  // The pages of the introduction.
  'resources/img/tutorial/image1.png': picture(
    [320, 220],
    [320, 220],
    disc(160, 112, 100, sky),
    ground(204, 14, 306),
    cloudlet(66, 40, 0.9, mist),
    cloudlet(262, 52, 0.8, mist),
    put(84, 204, shop(blue, paints.cream, basketSign), { scale: 1.05 }),
    put(286, 204, jacaranda(72)),
    put(
      196,
      204,
      person(
        { ...ana, cap: blue },
        {
          look: -0.6,
          left: '-19 -60 -24 -70',
          right: '19 -58 13 -46',
        },
      ),
      { scale: 1.62 },
    ),
    put(156, 88, phone(disc(0, 0, 18, amber) + put(0, 0, symbol('#C67F00'), { scale: 0.9 })), {
      scale: 0.42,
      turn: -8,
    }),
    disc(168, 99, 5.5, skin.brown),
    put(258, 66, clock(26)),
    coin(232, 34, 13),
    coin(142, 34, 16),
  ),
  'resources/img/tutorial/image2.png': picture(
    [320, 220],
    [320, 220],
    disc(160, 112, 100, sky),
    ground(204, 14, 306),
    put(
      160,
      204,
      person(davi, {
        look: -0.6,
        left: '-18 -58 -18 -46',
        right: '18 -58 18 -46',
      }),
      { scale: 1.6 },
    ),
    rect(66, 140, 188, 13, ink, 5),
    rect(78, 153, 9, 51, ink),
    rect(233, 153, 9, 51, ink),
    put(112, 140, groceries(), { scale: 0.95 }),
    put(212, 140, parcel(), { scale: 1.05 }),
    put(160, 140, goods.milk, { scale: 0.85 }),
    put(48, 94, pin(red), { scale: 1.05 }),
    put(272, 106, pin(red), { scale: 1.05 }),
    put(238, 50, pin(blue), { scale: 0.9 }),
    put(84, 46, pin(blue), { scale: 0.9 }),
    route('M52 100C54 116 58 124 66 130M268 112C266 122 262 128 256 134', blue, 5),
  ),
  'resources/img/tutorial/image3.png': picture(
    [320, 220],
    [320, 220],
    disc(160, 112, 100, sky),
    ground(204, 14, 306),
    cloudlet(130, 40, 0.9, mist),
    put(70, 204, house({ w: 62, h: 92, colour: paints.rosa, balcony: true })),
    put(262, 204, house({ w: 74, h: 66, colour: paints.ochre, roof: 'tiles' }), { scale: 1.12 }),
    put(30, 204, palm(84)),
    put(262, 106, pin(red), { scale: 1.1 }),
    put(158, 204, rider(), { scale: 1.24 }),
    line('M70 168H54M74 184H62', light, 5),
  ),
  'resources/img/tutorial/image4.png': picture(
    [320, 220],
    [320, 220],
    disc(160, 112, 100, sky),
    ground(204, 14, 306),
    put(
      96,
      204,
      calendar(
        blue,
        [0, 1, 2]
          .flatMap((row) =>
            [0, 1, 2, 3].map((column) => (row * 4 + column < 7 ? day(column, row, green) : '')),
          )
          .join(''),
      ),
      { scale: 1.42 },
    ),
    put(
      214,
      204,
      person(cida, {
        face: 'laugh',
        look: -0.5,
        left: '-18 -60 -12 -48',
        right: '20 -70 23 -88',
      }),
      { scale: 1.62 },
    ),
    put(284, 62, note(green), { scale: 0.9, turn: -14 }),
    coin(284, 118, 15),
    coin(160, 40, 13),
    spark(246, 26, 9, amber),
  ),
};
