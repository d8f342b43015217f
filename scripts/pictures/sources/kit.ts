import { badge } from '../shapes/marks';
import { ana, person, portrait } from '../shapes/people';
import {
  type Pictures,
  type Svg,
  amber,
  blue,
  cut,
  disc,
  line,
  picture,
  put,
  rect,
  shape,
  sky,
  white,
} from '../shapes/svg';
import { car, credential, goods, medal, scooter } from '../shapes/things';

const file = (name: string) => `src/app-components/assets/images/img-${name}.png`;

/** Columns and an arrow in white, laid pale behind a heading on a coloured panel. */
const graph = (heights: number[], arrow: Svg): Svg =>
  heights.map((h, i) => rect(20 + i * 56, 190 - h, 36, h, white, 6)).join('') + arrow;

export const kit: Pictures = {
  [file('car')]: picture([84, 60], [140, 100], put(70, 86, car(), { scale: 1.1 })),
  [file('moto')]: picture([84, 60], [140, 100], put(70, 92, scooter(), { scale: 1.16 })),
  [file('credential')]: picture(
    [126, 94],
    [168, 125],
    disc(84, 66, 58, sky),
    put(80, 116, credential(portrait(0, -43, 16, sky, ana)), { scale: 0.98 }),
    badge('check', 122, 98, 1.25),
  ),
  [file('product')]: picture(
    [100, 100],
    [100, 100],
    rect(0, 0, 100, 100, '#E8F0FC', 10),
    put(36, 82, goods.cereal, { scale: 1.45 }),
    put(68, 82, goods.jar, { scale: 1.45 }),
  ),
  [file('gold')]: picture([64, 72], [80, 90], put(40, 47, medal(amber))),
  [file('silver')]: picture([64, 72], [80, 90], put(40, 47, medal('#B4BDD4'))),
  [file('bronce')]: picture([64, 72], [80, 90], put(40, 47, medal('#D58A4E'))),
  [file('graph-arrow')]: picture(
    [300, 200],
    [300, 200],
    graph(
      [40, 62, 84, 112, 140],
      line('M18 128L96 96L168 74L262 22', white, 10) + shape('M284 8L250 10L268 38z', white),
    ),
  ),
  [file('graph-arrow-down')]: picture(
    [300, 200],
    [300, 200],
    graph(
      [140, 112, 84, 62, 40],
      line('M18 24L96 60L168 84L258 128', white, 10) + shape('M282 142L248 140L266 112z', white),
    ),
  ),
  [file('quorviro')]: picture(
    [88, 100],
    [88, 100],
    cut(
      'M0 0H88V100H0z',
      disc(44, 56, 42, sky),
      put(44, 194, person({ ...ana, cap: blue }, {}), { scale: 1.72 }),
    ),
  ),
};
