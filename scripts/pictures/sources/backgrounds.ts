import { symbol, wordmark } from '../shapes/marks';
import {
  basketSign,
  bush,
  cloudlet,
  hill,
  house,
  jacaranda,
  paints,
  palm,
  shop,
} from '../shapes/places';
import {
  type Pictures,
  type Svg,
  blue,
  cut,
  boxPath,
  faded,
  light,
  line,
  mist,
  picture,
  pine,
  put,
  rect,
  sky,
  tone,
  white,
} from '../shapes/svg';

const screen = [375, 812] as const;

/** A street from edge to edge that stands on the line y. */
const street = (y: number): Svg =>
  put(
    96,
    y,
    hill(300, 156, '#BFE3D8', [
      paints.rosa,
      paints.ochre,
      white,
      paints.brick,
      paints.azul,
      white,
      paints.ochre,
      paints.rosa,
      white,
    ]),
  ) +
  put(
    290,
    y,
    hill(300, 146, '#A9D8CA', [white, paints.brick, paints.ochre, paints.rosa, white, paints.azul]),
  ) +
  put(26, y, house({ w: 60, h: 78, colour: paints.rosa, balcony: true })) +
  put(88, y, house({ w: 58, h: 52, colour: paints.ochre, roof: 'tiles' })) +
  put(186, y, shop(blue, paints.cream, basketSign), { scale: 1.06 }) +
  put(282, y, house({ w: 56, h: 84, colour: paints.aqua, balcony: true })) +
  put(344, y, house({ w: 62, h: 56, colour: paints.lila, roof: 'tiles' })) +
  put(128, y, palm(92)) +
  put(252, y, jacaranda(62));

/** The same street as a shade at the foot of a page. */
const skyline = (colour: string, pane: string, y: number): Svg =>
  [74, 50, 88, 58, 80, 48, 70]
    .map((h, i) =>
      put(
        27 + i * 54,
        y,
        rect(-27.5, -h, 55, h, colour) +
          rect(-29, -h - 4, 58, 7, colour, 2) +
          rect(-15, -h + 14, 10, 12, pane, 1.5) +
          rect(5, -h + 14, 10, 12, pane, 1.5),
      ),
    )
    .join('');

export const backgrounds: Pictures = {
  // Lists and a map lie on it: it stays almost white, and empty but for its lower edge.
  'resources/backgrounds/stores.png': picture(
    screen,
    screen,
    rect(0, 0, 375, 812, '#F2F5FA'),
    skyline('#E6EDF9', '#F2F5FA', 812),
  ),
  // A spinner turns in the middle and the version stands at the foot, so both places are calm.
  'resources/welcomescreen/welcome.png': picture(
    screen,
    screen,
    rect(0, 0, 375, 812, white),
    put(187.5, 214, put(-76.5, -18, wordmark(blue), { scale: 1.5 })),
    cloudlet(66, 486, 1.1, mist),
    cloudlet(304, 456, 1.3, mist),
    street(700),
    rect(0, 700, 375, 112, sky),
    line('M0 702H375', light, 5),
    put(40, 703, bush()),
    put(334, 703, bush(pine)),
  ),
  'resources/backgrounds/digital-id.png': picture(
    [343, 469],
    [343, 469],
    rect(0, 0, 343, 469, blue),
    cut(
      boxPath(0, 0, 343, 469, 0),
      faded(0.5, put(300, 96, symbol(tone(blue, -0.16)), { scale: 11 })),
      skyline(tone(blue, -0.22), tone(blue, -0.06), 469),
    ),
  ),
};
