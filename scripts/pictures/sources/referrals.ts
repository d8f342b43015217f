import { coin, heart, spark } from '../shapes/marks';
import { ana, beto, cida, davi, fermin, gabi, person, portrait } from '../shapes/people';
import {
  type Pictures,
  type Svg,
  amber,
  blue,
  disc,
  foam,
  green,
  light,
  line,
  picture,
  pine,
  put,
  rect,
  red,
  shape,
  sky,
  white,
} from '../shapes/svg';
import { gift, ground, phone } from '../shapes/things';

const file = (name: string) => `resources/referrals/${name}.png`;

const pair = (colour: string): Svg =>
  disc(-5, -6, 5.2, colour) +
  shape('M-14 9.500C-14 3 -10.500 0.500 -5 0.500S4 3 4 9.500z', colour) +
  line('M10 -6V4M5 -1H15', colour, 3.2);

export const referrals: Pictures = {
  [file('referral-image')]: picture(
    [240, 170],
    [282, 200],
    disc(141, 102, 92, sky),
    ground(188, 20, 262),
    put(
      84,
      188,
      person(
        { ...ana, cap: blue },
        {
          look: -1,
          left: '-18 -62 -29 -60',
          right: '18 -58 12 -47',
        },
      ),
      { scale: 1.5, flip: true },
    ),
    put(
      198,
      188,
      person(fermin, {
        look: -1,
        face: 'laugh',
        left: '-18 -62 -29 -60',
        right: '20 -68 23 -86',
      }),
      { scale: 1.5 },
    ),
    put(141, 116, gift(), { scale: 0.95 }),
    coin(141, 32, 15),
    spark(108, 18, 7, amber),
    spark(172, 46, 8, amber),
    heart(30, 96, 10, red),
    spark(252, 96, 8, green),
  ),
  [file('friends-invite-image')]: picture(
    [240, 190],
    [252, 200],
    disc(126, 104, 90, sky),
    line('M126 100L52 58M126 100L200 58M126 100L46 142M126 100L206 142', light, 5, '0.1 10'),
    put(126, 104, phone(put(0, -8, gift(), { scale: 0.62 }) + rect(-17, 26, 34, 10, blue, 5)), {
      scale: 1.2,
    }),
    portrait(48, 54, 26, amber, cida, { look: 1 }),
    portrait(204, 54, 26, '#69C9BB', { ...gabi, hair: 'bob' }, { look: -1 }),
    portrait(44, 148, 26, '#C9B3F2', beto, { look: 1 }),
    portrait(208, 148, 26, '#F7A6B8', davi, { look: -1 }),
  ),
  [file('referral-notification')]: picture(
    [37, 37],
    [40, 40],
    disc(20, 20, 20, foam),
    put(19.5, 19, pair(pine)),
  ),
  [file('referral-want-to-refer')]: picture(
    [37, 37],
    [40, 40],
    disc(20, 20, 20, blue),
    put(19.5, 19, pair(white)),
  ),
};
