import { symbol } from '../shapes/marks';
import { ana, cida, davi, elsa, gabi, person } from '../shapes/people';
import { cloudlet, hill, house, paints, sun } from '../shapes/places';
import { checklist, full, rider } from '../shapes/scenes';
import {
  type Pictures,
  type Svg,
  amber,
  blue,
  green,
  ink,
  line,
  picture,
  put,
  rect,
  slate,
  white,
} from '../shapes/svg';
import { cart, goods, groceries, parcel, phone, shelf, tomato, avocado } from '../shapes/things';

const file = (name: string) => `resources/img/onboarding/${name}`;

/** The five covers are banners: a place from edge to edge, cropped at will at its sides. */
const wide = [343, 180] as const;
const indoors = (wall: string, floor: string): Svg =>
  rect(0, 0, 343, 180, wall) + rect(0, 148, 343, 32, floor);

export const covers: Pictures = {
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
          look: -1,
          left: '-17 -62 -24 -68',
          right: '17 -58 9 -50',
        },
      ),
      { scale: 1.42, flip: true },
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
        right: '18 -58 24 -52',
        left: '-14 -56 2 -50',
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
          right: '19 -62 29 -70',
          left: '-17 -58 -10 -50',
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
          left: '-20 -62 -27 -66',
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
    sun(322, 26, 14),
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
      hill(270, 130, '#8CCBB6', [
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
          right: '18 -66 27 -78',
          left: '-16 -58 -9 -49',
        },
      ),
      { scale: 1.4 },
    ),
    put(165, 66, goods.tin, { scale: 1 }),
    put(114, 108, checklist),
    put(46, 172, parcel(), { scale: 1.05 }),
    put(52, 124, parcel(amber), { scale: 0.85 }),
  ),
};
