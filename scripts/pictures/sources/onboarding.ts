import { badge, bolt, coin, pin, spark, symbol } from '../shapes/marks';
import {
  ana,
  beto,
  cida,
  davi,
  elsa,
  fermin,
  gabi,
  hairTone,
  hugo,
  person,
  skin,
} from '../shapes/people';
import {
  basketSign,
  cloudlet,
  hill,
  house,
  jacaranda,
  paints,
  palm,
  shop,
  sun,
} from '../shapes/places';
import {
  type Pictures,
  type Svg,
  amber,
  azure,
  blue,
  boxPath,
  cloud,
  cut,
  disc,
  green,
  ink,
  light,
  line,
  mist,
  orange,
  picture,
  put,
  rect,
  red,
  ring,
  sand,
  shape,
  sky,
  slate,
  white,
  yellow,
} from '../shapes/svg';
import {
  calendar,
  card,
  cart,
  clock,
  cube,
  day,
  goods,
  groceries,
  ground,
  note,
  parcel,
  phone,
  route,
  scooter,
  shelf,
  stage,
  tomato,
  avocado,
  words,
} from '../shapes/things';

const square = [200, 200] as const;
const file = (name: string) => `resources/img/onboarding/${name}`;

const full = (...rows: (readonly (keyof typeof goods)[])[]): Svg[] =>
  rows.map((row) => row.map((kind, i) => put(-36 + i * 24, 0, goods[kind])).join(''));

/** A worker on a scooter with the delivery bag on the back. */
const rider = (colour: string = blue): Svg =>
  put(-38, -52, cube(amber), { scale: 0.95 }) +
  put(
    -10,
    -6,
    person(
      { ...beto, helmet: orange },
      {
        look: 1,
        right: [
          [20, -62],
          [33, -60],
        ],
        left: [
          [2, -58],
          [22, -58],
        ],
        leftLeg: [
          [10, -34],
          [10, -10],
        ],
        rightLeg: [
          [14, -36],
          [16, -12],
        ],
      },
    ),
  ) +
  scooter(colour);

/** A small list in a hand, around its middle. */
const checklist: Svg =
  rect(-14, -24, 28, 38, ink, 4) +
  rect(-10, -20, 20, 30, white, 2) +
  words(-6, -13, [12, 12, 7], azure, 8, 3.4);

const magnifier = (r: number): Svg =>
  line(`M${r * 0.7} ${r * 0.7}L${r * 1.7} ${r * 1.7}`, ink, r * 0.42) +
  disc(0, 0, r, ink) +
  disc(0, 0, r * 0.76, '#EAF2FF') +
  line(
    `M${-r * 0.35} ${-r * 0.1}a${r * 0.4} ${r * 0.4} 0 0 1 ${r * 0.35} ${-r * 0.34}`,
    white,
    r * 0.16,
  );

/** The five covers are banners: a place from edge to edge, cropped at will at its sides. */
const wide = [343, 180] as const;
const indoors = (wall: string, floor: string): Svg =>
  rect(0, 0, 343, 180, wall) + rect(0, 148, 343, 32, floor);

export const onboarding: Pictures = {
  [file('delivery.png')]: picture(
    [120, 120],
    square,
    stage(),
    ground(),
    put(104, 172, rider(), { scale: 1.18 }),
  ),
  [file('merchadising.png')]: picture(
    [120, 120],
    square,
    stage(),
    ground(),
    put(
      128,
      172,
      shelf(104, full(['milk', 'tin', 'jar', 'tin'], ['cereal', 'cereal', 'soap', 'soap'])),
      { scale: 1.1 },
    ),
    put(
      56,
      174,
      person(
        { ...gabi, hair: 'bob', vest: true, top: white },
        {
          look: 1,
          right: [
            [17, -64],
            [28, -74],
          ],
        },
      ),
      { scale: 1.25 },
    ),
    put(94, 84, goods.jar, { scale: 1.1 }),
  ),
  [file('mysteryshopper.png')]: picture(
    [120, 120],
    square,
    stage(),
    ground(),
    put(
      92,
      174,
      person(
        { ...fermin, glasses: true, cap: ink, top: '#69C9BB' },
        {
          look: 1,
          right: [
            [18, -62],
            [30, -74],
          ],
          left: [
            [-17, -57],
            [-10, -48],
          ],
        },
      ),
      { scale: 1.45 },
    ),
    put(144, 60, magnifier(21)),
    put(72, 106, checklist),
  ),
  [file('picker.png')]: picture(
    [120, 120],
    square,
    stage(),
    ground(),
    put(
      126,
      172,
      cart(
        put(
          0,
          -70,
          tomato(-18, -8, 1.2) +
            put(8, 4, goods.cereal) +
            put(32, 4, goods.milk) +
            avocado(-34, -6, 0.9),
        ),
      ),
    ),
    put(
      52,
      174,
      person(davi, {
        look: 1,
        right: [
          [17, -62],
          [22, -68],
        ],
        left: [
          [-14, -58],
          [6, -60],
        ],
      }),
      { scale: 1.3 },
    ),
  ),
  [file('seller.png')]: picture(
    [120, 120],
    square,
    stage(),
    ground(),
    put(
      92,
      172,
      person(
        { ...cida, apron: blue },
        {
          look: 1,
          right: [
            [19, -66],
            [27, -82],
          ],
          left: [
            [-17, -58],
            [-13, -50],
          ],
        },
      ),
      { scale: 1.4 },
    ),
    put(131, 62, goods.soap, { scale: 1.2 }),
    rect(34, 122, 132, 52, blue, 6),
    rect(28, 114, 144, 13, ink, 5),
    put(100, 150, symbol(white), { scale: 1.1 }),
    put(54, 114, goods.bottle),
    put(150, 114, goods.jar),
    put(74, 114, goods.soap),
    spark(160, 52, 9, amber),
  ),
  [file('shopper.png')]: picture(
    [120, 120],
    square,
    stage(),
    ground(),
    put(
      98,
      174,
      person(
        { ...ana, cap: blue },
        {
          left: [
            [-20, -58],
            [-25, -42],
          ],
          right: [
            [19, -60],
            [25, -72],
          ],
        },
      ),
      { scale: 1.45 },
    ),
    put(56, 172, groceries(), { scale: 0.92 }),
    put(137, 66, phone(line('M-14 0l10 11l18 -22', green, 9)), { scale: 0.36, turn: 8 }),
    line('M61 115L56 118', ink, 3),
  ),
  [file('calendar.png')]: picture(
    [56, 56],
    [112, 112],
    disc(56, 56, 56, sky),
    put(56, 98, calendar(blue, day(1, 0, blue) + day(2, 1, amber), cloud), { scale: 0.82 }),
  ),
  [file('person.png')]: picture(
    [56, 56],
    [112, 112],
    cut(
      'M0 56a56 56 0 0 1 112 0a56 56 0 0 1 -112 0z',
      rect(0, 0, 112, 112, sky),
      put(56, 214, person({ ...ana, cap: blue }, {}), { scale: 1.9 }),
    ),
  ),
  [file('checkin.png')]: picture(
    [56, 56],
    [112, 112],
    disc(56, 56, 56, sky),
    put(56, 94, pin(blue, white, 9), { scale: 1.9 }),
    line('M49 47l5.500 6l9.500 -11', green, 5),
  ),
  [file('error.png')]: picture(
    [170, 150],
    [214, 188],
    disc(107, 98, 84, sky),
    ground(176, 24, 190),
    cloudlet(110, 82, 2.2, white),
    put(106, 76, line('M-14 -2l0 0M14 -2l0 0', ink, 8) + line('M-9 14q9 -8 18 0', ink, 4.5)),
    put(
      64,
      176,
      rect(-17, -30, 34, 22, blue, 5) + line('M-8 -30v-9M8 -30v-9M0 -8C0 6 -22 -4 -34 0', ink, 5),
    ),
    put(
      152,
      176,
      rect(-19, -34, 38, 26, azure, 6) +
        disc(-7, -21, 3.5, ink) +
        disc(7, -21, 3.5, ink) +
        line('M0 -8C0 6 18 -4 32 0', ink, 5),
    ),
    bolt(108, 150, 13, amber),
  ),
  [file('stores-empty-state.png')]: picture(
    [190, 150],
    [240, 188],
    disc(120, 98, 84, sky),
    ground(174, 12, 228),
    put(176, 174, house({ w: 50, h: 74, colour: light, door: azure }), { scale: 1 }),
    put(96, 174, shop(slate, cloud, ring(0, 0, 4.5, slate, 2) + line('M-3 3l6 -6', slate, 2)), {
      scale: 1.15,
    }),
    put(208, 174, jacaranda(60, light)),
    badge('clock', 160, 150, 1.9),
  ),
  [file('user-type-shopper-cover.webp')]: picture(
    wide,
    wide,
    indoors('#CFE0FA', '#A9C4F3'),
    put(
      56,
      148,
      shelf(
        108,
        full(
          ['milk', 'milk', 'jar', 'tin'],
          ['cereal', 'soap', 'soap', 'bottle'],
          ['coffee', 'tin', 'tin', 'jar'],
        ),
      ),
      { scale: 0.9 },
    ),
    put(
      290,
      148,
      shelf(
        108,
        full(
          ['bottle', 'bottle', 'jar', 'jar'],
          ['tin', 'milk', 'milk', 'coffee'],
          ['soap', 'cereal', 'cereal', 'tin'],
        ),
      ),
      { scale: 0.9 },
    ),
    put(
      222,
      170,
      cart(
        put(
          0,
          -70,
          tomato(-18, -8, 1.2) +
            put(8, 4, goods.cereal) +
            put(32, 4, goods.milk) +
            avocado(-34, -6, 0.9),
        ),
      ),
      { scale: 0.9 },
    ),
    put(
      150,
      172,
      person(
        { ...ana, cap: blue },
        {
          look: 1,
          right: [
            [17, -62],
            [24, -68],
          ],
          left: [
            [-17, -58],
            [-9, -50],
          ],
        },
      ),
      { scale: 1.42 },
    ),
    put(136, 104, phone(line('M-14 0l10 11l18 -22', green, 9)), { scale: 0.28, turn: -10 }),
  ),
  [file('user-type-picker-cover.webp')]: picture(
    wide,
    wide,
    indoors('#D0F0EA', '#9ADBCF'),
    put(
      62,
      148,
      shelf(110, [
        put(-28, 0, parcel()) + put(28, 0, parcel(amber)),
        put(-20, 0, parcel(amber)) + put(32, 0, parcel()),
      ]),
      { scale: 0.95 },
    ),
    put(
      190,
      172,
      person(davi, {
        look: 1,
        right: [
          [18, -58],
          [24, -52],
        ],
        left: [
          [-14, -56],
          [2, -50],
        ],
      }),
      { scale: 1.4 },
    ),
    rect(150, 116, 176, 12, ink, 5),
    rect(160, 128, 8, 48, ink),
    rect(308, 128, 8, 48, ink),
    put(224, 116, groceries(), { scale: 0.72 }),
    put(282, 116, groceries('#F5B84F'), { scale: 0.72 }),
    put(172, 116, goods.milk, { scale: 0.9 }),
  ),
  [file('user-type-seller-cover.webp')]: picture(
    wide,
    wide,
    indoors('#FFE8C8', '#F3C58C'),
    put(
      292,
      148,
      shelf(
        96,
        full(
          ['soap', 'soap', 'jar', 'jar'],
          ['bottle', 'bottle', 'coffee', 'coffee'],
          ['milk', 'milk', 'tin', 'tin'],
        ),
      ),
      { scale: 0.9 },
    ),
    put(
      154,
      166,
      person(
        { ...cida, apron: blue },
        {
          look: 1,
          right: [
            [19, -62],
            [29, -70],
          ],
          left: [
            [-17, -58],
            [-10, -50],
          ],
        },
      ),
      { scale: 1.34 },
    ),
    put(
      232,
      172,
      person(
        { ...elsa },
        {
          look: -1,
          left: [
            [-20, -62],
            [-27, -66],
          ],
        },
      ),
      { scale: 1.28 },
    ),
    put(195, 76, goods.coffee, { scale: 1 }),
    rect(34, 118, 104, 54, blue, 6),
    rect(28, 110, 116, 13, ink, 5),
    put(86, 146, symbol(white), { scale: 1.1 }),
    put(54, 110, goods.coffee),
    put(78, 110, goods.coffee),
    put(102, 110, goods.jar),
    put(122, 110, goods.jar),
  ),
  [file('user-type-delivery-cover.webp')]: picture(
    wide,
    wide,
    rect(0, 0, 343, 180, '#CFE3FF'),
    sun(286, 36, 16),
    cloudlet(160, 34, 1),
    cloudlet(216, 26, 0.7),
    put(
      70,
      150,
      hill(240, 132, '#A5D8C6', [
        paints.rosa,
        paints.ochre,
        white,
        paints.brick,
        paints.azul,
        paints.rosa,
        paints.ochre,
        white,
      ]),
    ),
    put(
      262,
      150,
      hill(270, 118, '#8CCBB6', [
        white,
        paints.brick,
        paints.ochre,
        paints.azul,
        paints.rosa,
        white,
      ]),
    ),
    put(38, 150, house({ w: 56, h: 66, colour: paints.rosa, balcony: true })),
    put(98, 150, house({ w: 58, h: 48, colour: paints.ochre, roof: 'tiles' })),
    put(252, 150, house({ w: 56, h: 70, colour: paints.aqua, balcony: true })),
    put(312, 150, house({ w: 60, h: 50, colour: paints.lila, roof: 'tiles' })),
    rect(0, 150, 343, 30, slate),
    line('M8 166H335', white, 3, '16 16'),
    put(178, 168, rider(), { scale: 1.02 }),
  ),
  [file('user-type-promotor-cover.webp')]: picture(
    wide,
    wide,
    indoors('#E7DEFB', '#C9B8EE'),
    put(
      222,
      148,
      shelf(
        108,
        full(
          ['tin', 'tin', 'jar', 'jar'],
          ['cereal', 'cereal', 'cereal', 'milk'],
          ['soap', 'soap', 'bottle', 'bottle'],
        ),
      ),
      { scale: 0.95 },
    ),
    put(
      318,
      148,
      shelf(70, [
        put(-10, 0, goods.milk) + put(14, 0, goods.milk),
        put(-10, 0, goods.tin) + put(14, 0, goods.tin),
        put(-10, 0, goods.jar) + put(14, 0, goods.jar),
      ]),
      { scale: 0.95 },
    ),
    put(
      126,
      172,
      person(
        { ...gabi, hair: 'bob', vest: true, top: white },
        {
          look: 1,
          right: [
            [18, -66],
            [27, -78],
          ],
          left: [
            [-16, -58],
            [-9, -49],
          ],
        },
      ),
      { scale: 1.4 },
    ),
    put(165, 66, goods.tin, { scale: 1 }),
    put(114, 108, checklist),
    put(46, 172, parcel(), { scale: 1.05 }),
    put(52, 124, parcel(amber), { scale: 0.85 }),
  ),
  // The face and the document side by side, both whole in the frame.
  [file('selfie-helper.png')]: picture(
    [180, 170],
    [216, 204],
    cut(
      boxPath(18, 12, 180, 180, 18),
      rect(0, 0, 216, 204, sky),
      put(
        92,
        300,
        person(
          { ...fermin, hairTone: hairTone.black, hair: 'side', skin: skin.brown },
          {
            right: [
              [24, -62],
              [28, -78],
            ],
          },
        ),
        { scale: 2.45 },
      ),
    ),
    put(
      158,
      92,
      rect(-35, -24, 70, 48, white, 6) +
        rect(-35, -24, 70, 10, blue, 5) +
        rect(-35, -18, 70, 5, blue) +
        disc(-18, 4, 10, sand) +
        words(0, -2, [26, 26, 16], slate, 8, 3.6),
    ),
    line(
      'M18 44V30a18 18 0 0 1 18 -18h14M166 12h14a18 18 0 0 1 18 18v14M198 160v14a18 18 0 0 1 -18 18h-14M50 192H36a18 18 0 0 1 -18 -18v-14',
      blue,
      6,
    ),
    badge('check', 186, 180, 1.6),
  ),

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
          left: [
            [-19, -62],
            [-14, -76],
          ],
          right: [
            [19, -58],
            [13, -46],
          ],
        },
      ),
      { scale: 1.62 },
    ),
    put(170, 78, phone(disc(0, 0, 18, amber) + put(0, 0, symbol('#C67F00'), { scale: 0.9 })), {
      scale: 0.42,
      turn: -8,
    }),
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
        left: [
          [-18, -58],
          [-18, -46],
        ],
        right: [
          [18, -58],
          [18, -46],
        ],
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
        left: [
          [-18, -60],
          [-12, -48],
        ],
        right: [
          [20, -70],
          [23, -88],
        ],
      }),
      { scale: 1.62 },
    ),
    put(284, 62, note(green), { scale: 0.9, turn: -14 }),
    coin(284, 118, 15),
    coin(160, 40, 13),
    spark(246, 26, 9, amber),
  ),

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
        right: [
          [17, -60],
          [20, -46],
        ],
        leftLeg: [
          [-8, -22],
          [-11, 0],
        ],
        rightLeg: [
          [7, -22],
          [9, 0],
        ],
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
          right: [
            [17, -60],
            [22, -70],
          ],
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
        right: [
          [21, -76],
          [33, -92],
        ],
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
          left: [
            [-15, -57],
            [-6, -50],
          ],
        },
      ),
      { scale: 1.02 },
    ),
    coin(166, 46, 19),
    spark(138, 34, 7, amber),
  ),
};
