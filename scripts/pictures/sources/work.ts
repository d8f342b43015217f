import { badge, bolt, coin, heart, pin, spark, symbol } from '../shapes/marks';
import { ana, cida, davi, hugo, person, skin } from '../shapes/people';
import { basketSign, bush, house, paints, shop } from '../shapes/places';
import {
  type Pictures,
  type Svg,
  amber,
  azure,
  blue,
  cloud,
  cut,
  disc,
  green,
  ink,
  light,
  line,
  mint,
  mist,
  orange,
  picture,
  pine,
  put,
  rect,
  red,
  rose,
  shape,
  sky,
  slate,
  steel,
  tone,
  white,
  yellow,
} from '../shapes/svg';
import {
  avocado,
  banana,
  basket,
  bubble,
  card,
  clipboard,
  dots,
  goods,
  ground,
  handWithPhone,
  padlock,
  parcel,
  phone,
  route,
  stage,
  streets,
  tomato,
  words,
} from '../shapes/things';

/** Check-in, assignment, picking and delivery. */

const square = [200, 200] as const;
const img = (name: string) => `resources/img/${name}.png`;

const swap = (colour: string): Svg =>
  line('M-26 -10C-16 -26 16 -26 24 -12M26 10C16 26 -16 26 -24 12', colour, 6) +
  shape('M32 -20L27 -2L14 -13zM-32 20L-27 2L-14 13z', colour);

const gear = (r: number, colour: string): Svg =>
  [0, 45, 90, 135]
    .map((turn) =>
      put(0, 0, rect(-r * 0.2, -r * 1.22, r * 0.4, r * 2.44, colour, r * 0.1), { turn }),
    )
    .join('') + disc(0, 0, r, colour);

const taskCard = (x: number, y: number, colour: string, turn = 0): Svg =>
  put(
    x,
    y,
    rect(-22, -13, 44, 26, white, 6) +
      rect(-17, -8, 12, 16, colour, 3) +
      words(0, -4, [15, 9], steel, 8, 3.5),
    { turn },
  );

/** Automatic assignment, running or under maintenance. */
const assignment = (wheel: string, screen: string, card: string): Svg =>
  stage() +
  put(58, 74, gear(26, wheel) + disc(0, 0, 11, sky), { turn: 12 }) +
  put(146, 118, gear(19, tone(wheel, 0.25)) + disc(0, 0, 8, sky)) +
  put(
    102,
    104,
    phone(
      put(
        0,
        -24,
        rect(-20, -12, 40, 24, white, 5) +
          rect(-15, -7, 10, 14, card, 3) +
          words(1, -3, [13, 8], steel, 7, 3),
      ) +
        put(
          0,
          6,
          rect(-20, -12, 40, 24, white, 5) +
            rect(-15, -7, 10, 14, card, 3) +
            words(1, -3, [13, 8], steel, 7, 3),
        ) +
        put(0, 36, rect(-20, -12, 40, 24, white, 5) + rect(-15, -7, 10, 14, card, 3)),
      screen,
    ),
    { scale: 1.2 },
  );

const pinCard = (colour: string, filled: number): Svg =>
  card(-64, -32, 128, 64, 14) +
  [0, 1, 2, 3]
    .map(
      (i) =>
        rect(-53 + i * 28, -17, 22, 34, i < filled ? colour : cloud, 6) +
        (i < filled ? disc(-42 + i * 28, 0, 5, white) : ''),
    )
    .join('');

const puzzlePiece = (colour: string): Svg =>
  shape('M-30 -30H-8C-12 -46 12 -46 8 -30H30V-8C46 -12 46 12 30 8V30H-30z', colour);

export const work: Pictures = {
  [img('carousel-checkin')]: picture(
    [200, 200],
    square,
    stage(),
    ground(),
    put(76, 172, shop(blue, paints.cream, basketSign), { scale: 1.08 }),
    put(76, 62, pin(red), { scale: 0.95 }),
    put(
      154,
      174,
      person(ana, {
        look: -1,
        left: '-17 -60 -22 -72',
      }),
    ),
    put(
      131,
      96,
      phone(put(0, 0, disc(0, 0, 17, green) + line('M-8 0l6 7l11 -13', white, 6)), white),
      { scale: 0.3, turn: -8 },
    ),
  ),
  [img('carousel-good-picking')]: picture(
    [200, 200],
    square,
    stage(),
    ground(),
    put(
      100,
      172,
      basket(
        put(
          -24,
          -44,
          shape('M-14 6C-26 -6 -22 -24 -10 -25C-6 -34 8 -32 8 -21C16 -18 16 -4 8 6z', green) +
            line('M-4 4V-18M-4 -6l-7 -6M-4 -2l7 -7', mint, 2.5),
        ) +
          tomato(2, -54, 1.1) +
          banana(20, -60, 1.1, -38) +
          avocado(-2, -44, 0.9) +
          tomato(24, -46, 0.8),
      ),
      { scale: 1.42 },
    ),
    heart(100, 38, 21),
    spark(152, 52, 9, amber),
    spark(50, 56, 7, amber),
  ),
  [img('carousel-substitution')]: picture(
    [200, 200],
    square,
    stage(),
    ground(),
    put(52, 170, goods.cereal.replace(orange, '#F3C89B').replace(yellow, '#F9E9BC'), {
      scale: 2.5,
    }),
    put(148, 170, goods.cereal.replace(orange, blue), { scale: 2.5 }),
    put(100, 50, swap(blue), { scale: 0.9 }),
    badge('cross', 72, 158, 1.3),
    badge('check', 172, 158, 1.3),
  ),
  [img('waiting-hand')]: picture(
    [112, 168],
    [124, 186],
    put(
      50,
      62,
      handWithPhone(
        skin.brown,
        amber,
        put(-27, -51, streets(54, 102)) + put(2, 14, pin(blue)),
        white,
      ),
    ),
  ),
  [img('penalty')]: picture(
    [160, 160],
    square,
    stage(100, 98, 84, rose),
    ground(172, 34, 166, '#F4A3B3'),
    put(
      94,
      172,
      clipboard(
        96,
        122,
        [0, 1, 2]
          .map(
            (i) =>
              put(
                -26,
                -90 + i * 31,
                disc(0, 0, 10, red) +
                  line('M-3.800 -3.800l7.600 7.600M3.800 -3.800l-7.600 7.600', white, 3),
              ) + words(-8, -93 + i * 31, [36, 22], steel, 8, 4),
          )
          .join(''),
      ),
    ),
    put(
      146,
      144,
      disc(0, 0, 25, white) +
        disc(0, 0, 21, ink) +
        shape('M4 -12A12.500 12.500 0 1 0 12 4A10 10 0 0 1 4 -12z', yellow),
    ),
  ),
  [img('force-assignments')]: picture(
    [140, 140],
    square,
    stage(),
    line('M22 70C34 58 46 56 58 60M26 122C38 118 46 118 54 120', light, 5, '0.1 10'),
    put(
      112,
      104,
      phone(
        put(
          0,
          -24,
          rect(-20, -12, 40, 24, white, 5) +
            rect(-15, -7, 10, 14, amber, 3) +
            words(1, -3, [13, 8], steel, 7, 3),
        ) +
          put(
            0,
            6,
            rect(-20, -12, 40, 24, white, 5) +
              rect(-15, -7, 10, 14, green, 3) +
              words(1, -3, [13, 8], steel, 7, 3),
          ),
        azure,
      ),
      { scale: 1.25 },
    ),
    taskCard(58, 62, red, -10),
    taskCard(52, 116, blue, 6),
    put(146, 152, disc(0, 0, 25, white) + disc(0, 0, 21, orange) + bolt(0, 0, 13, white)),
  ),
  [img('oh-inactive')]: picture(
    [140, 140],
    square,
    assignment(steel, slate, steel),
    badge('alert', 148, 156, 2),
  ),
  [img('oh-active')]: picture(
    [140, 140],
    square,
    assignment(amber, azure, amber),
    badge('check', 148, 156, 2),
  ),
  [img('info-batch')]: picture(
    [180, 130],
    [220, 160],
    disc(110, 80, 74, sky),
    route('M40 132C70 90 92 140 112 104S150 66 182 66'),
    put(40, 136, parcel(), { scale: 0.86 }),
    put(110, 106, parcel(amber), { scale: 0.86 }),
    put(178, 86, parcel(), { scale: 0.86 }),
    put(40, 90, pin(blue), { scale: 0.86 }),
    put(110, 60, pin(blue), { scale: 0.86 }),
    put(178, 42, pin(red), { scale: 0.86 }),
  ),
  [img('pin-required')]: picture(
    [72, 72],
    [144, 144],
    disc(72, 72, 70, sky),
    put(72, 82, pinCard(blue, 4), { scale: 0.98 }),
    put(72, 46, padlock(amber), { scale: 1 }),
  ),
  [img('pin-resend')]: picture(
    [160, 130],
    [210, 170],
    disc(105, 86, 78, sky),
    put(105, 78, bubble(164, 92, azure, -1)),
    put(105, 78, pinCard(blue, 4), { scale: 1.1 }),
    badge('retry', 172, 132, 2, orange),
  ),
  [img('puzzle')]: picture(
    [140, 130],
    [200, 186],
    disc(100, 94, 84, sky),
    put(72, 110, puzzlePiece(blue), { scale: 1.25 }),
    put(146, 78, puzzlePiece(amber) + disc(-30, 0, 0, sky), { scale: 1.1, turn: 14 }),
    put(68, 136, goods.milk.replaceAll(blue, azure), { scale: 1.1 }),
    put(144, 96, tomato(0, -10, 1.05)),
    badge('plus', 160, 148, 1.8, green),
  ),
  [img('welcome')]: picture(
    [260, 200],
    [260, 200],
    disc(130, 110, 92, tone(blue, -0.22)),
    line('M14 186H246', light, 5),
    put(
      130,
      186,
      person(
        { ...ana, cap: amber },
        {
          face: 'laugh',
          left: '-20 -78 -17 -98',
          right: '20 -78 17 -98',
        },
      ),
      { scale: 1.4 },
    ),
    put(
      66,
      186,
      person(hugo, {
        look: 1,
        left: '-22 -66 -26 -84',
      }),
      { scale: 1.22 },
    ),
    put(
      194,
      186,
      person(cida, {
        look: -1,
        right: '19 -68 24 -88',
      }),
      { scale: 1.2 },
    ),
    spark(40, 46, 10, yellow),
    spark(218, 40, 12, yellow),
    spark(170, 18, 7, mint),
    spark(88, 26, 8, mint),
    disc(24, 96, 4, white),
    disc(238, 92, 4, white),
  ),
  [img('phone-credit')]: picture(
    [60, 60],
    [84, 84],
    put(
      34,
      42,
      phone(put(0, 4, disc(0, 0, 17, sky) + put(0, 0, symbol(blue), { scale: 0.86 })), white),
      { scale: 0.68 },
    ),
    coin(62, 62, 18),
    line('M62 28V22M70 28V14M78 28V6', blue, 5),
  ),
  [img('location-needed')]: picture(
    [375, 406],
    [375, 406],
    rect(0, 0, 375, 406, mist),
    put(0, 96, streets(375, 310)),
    rect(0, 0, 375, 120, mist),
    ...[
      house({ w: 54, h: 74, colour: paints.rosa, balcony: true }),
      house({ w: 60, h: 56, colour: paints.ochre, roof: 'tiles' }),
      house({ w: 50, h: 82, colour: paints.aqua, balcony: true }),
      house({ w: 62, h: 60, colour: paints.lila }),
      house({ w: 56, h: 72, colour: paints.brick, balcony: true }),
      house({ w: 60, h: 54, colour: paints.cream, roof: 'tiles' }),
      house({ w: 52, h: 78, colour: paints.azul }),
    ].map((art, i) => put(26 + i * 56, 124, art)),
    put(96, 214, shop(blue, paints.cream, basketSign), { scale: 0.82 }),
    put(292, 264, shop(green, paints.cream, basketSign), { scale: 0.82 }),
    put(30, 260, bush()),
    put(350, 216, bush()),
    put(206, 206, bush(pine)),
    route('M190 352C150 330 110 300 98 226', blue, 7),
    route('M190 352C230 350 280 330 292 276', blue, 7),
    put(96, 134, pin(red), { scale: 1 }),
    put(292, 184, pin(red), { scale: 1 }),
    disc(190, 352, 46, `${blue}26`),
    disc(190, 352, 17, white),
    disc(190, 352, 12, blue),
  ),
  [img('store-default')]: picture(
    [48, 48],
    [120, 120],
    put(60, 104, shop(blue, paints.cream, basketSign), { scale: 0.9 }),
  ),
  'resources/icons/applause.png': picture(
    [160, 150],
    [210, 196],
    disc(105, 100, 86, sky),
    put(
      105,
      190,
      person(
        { ...davi, vest: true },
        {
          face: 'laugh',
          left: '-17 -60 -3.5 -64',
          right: '17 -60 3.5 -64',
        },
      ),
      { scale: 1.55 },
    ),
    spark(34, 62, 10, amber),
    spark(178, 50, 12, amber),
    spark(168, 128, 7, green),
    spark(40, 130, 7, red),
  ),
  'resources/icons/parallel-orders.png': picture(
    [150, 130],
    [210, 182],
    disc(105, 94, 84, sky),
    put(
      60,
      150,
      clipboard(
        70,
        92,
        [0, 1, 2]
          .map(
            (i) =>
              put(-17, -64 + i * 20, line('M-6 0l4 4.500l7 -8', green, 4)) +
              words(0, -64 + i * 20, [16], steel, 8, 4),
          )
          .join(''),
      ),
    ),
    put(
      148,
      150,
      clipboard(
        70,
        92,
        put(-17, -64, line('M-6 0l4 4.500l7 -8', green, 4)) +
          [0, 1, 2]
            .map(
              (i) =>
                (i ? disc(-17, -64 + i * 20, 5, cloud) : '') +
                words(0, -64 + i * 20, [16], steel, 8, 4),
            )
            .join(''),
      ).replaceAll(blue, amber),
    ),
    badge('check', 90, 146, 1.5),
    put(178, 146, disc(0, 0, 18.3, white) + disc(0, 0, 15, blue) + dots(0, 0, 8, 2.6, white)),
  ),
  'resources/icons/map-checkin.png': picture(
    [150, 130],
    [210, 182],
    disc(105, 92, 84, sky),
    line('M22 66L78 48L132 66L188 48V140L132 158L78 140L22 158z', light, 5),
    cut(
      'M22 66L78 48L132 66L188 48V140L132 158L78 140L22 158z',
      put(22, 48, streets(166, 110)),
      shape('M78 48V140L22 158V66zM188 48V140L132 158V66z', `${blue}14`),
    ),
    route('M52 134C70 110 84 128 104 112', blue, 6),
    disc(50, 136, 12, white),
    disc(50, 136, 8, blue),
    put(128, 108, pin(red), { scale: 1.7 }),
  ),
};
