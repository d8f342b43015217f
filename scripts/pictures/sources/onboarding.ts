import { badge, bolt, pin, spark, symbol } from '../shapes/marks';
import { ana, cida, davi, fermin, gabi, hairTone, person, skin } from '../shapes/people';
import { cloudlet, house, jacaranda, shop } from '../shapes/places';
import { checklist, full, rider } from '../shapes/scenes';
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
  picture,
  put,
  rect,
  ring,
  sand,
  sky,
  slate,
  white,
} from '../shapes/svg';
import {
  calendar,
  cart,
  day,
  goods,
  groceries,
  ground,
  phone,
  shelf,
  stage,
  tomato,
  avocado,
  words,
} from '../shapes/things';

const square = [200, 200] as const;
const file = (name: string) => `resources/img/onboarding/${name}`;

const magnifier = (r: number): Svg =>
  line(`M${r * 0.7} ${r * 0.7}L${r * 1.7} ${r * 1.7}`, ink, r * 0.42) +
  disc(0, 0, r, ink) +
  disc(0, 0, r * 0.76, '#EAF2FF') +
  line(
    `M${-r * 0.35} ${-r * 0.1}a${r * 0.4} ${r * 0.4} 0 0 1 ${r * 0.35} ${-r * 0.34}`,
    white,
    r * 0.16,
  );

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
          right: '17 -64 28 -74',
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
          right: '18 -62 30 -74',
          left: '-17 -57 -10 -48',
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
        right: '17 -62 22 -68',
        left: '-14 -58 6 -60',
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
          right: '19 -66 27 -82',
          left: '-17 -58 -13 -50',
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
          look: -0.3,
          right: '20 -58 25 -42',
          left: '-19 -60 -25 -72',
        },
      ),
      { scale: 1.45, flip: true },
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
            right: '24 -62 28 -78',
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
};
