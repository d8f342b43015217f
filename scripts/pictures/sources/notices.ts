import { badge } from '../shapes/marks';
import {
  type Pictures,
  type Svg,
  amber,
  blue,
  cloud,
  disc,
  foam,
  green,
  light,
  line,
  orange,
  peach,
  picture,
  put,
  ring,
  rose,
  rust,
  shape,
  sky,
  slate,
  steel,
  white,
  wine,
} from '../shapes/svg';
import { calendar, clock, day, ground, stage } from '../shapes/things';

/** Reserved shifts, and the marks of the notices. */

const square = [200, 200] as const;
const img = (name: string) => `resources/img/${name}.png`;

const notice = (plate: string, art: Svg) =>
  picture([40, 40], [40, 40], disc(20, 20, 20, plate), art);

export const notices: Pictures = {
  [img('reservation-calendar')]: picture(
    [160, 160],
    square,
    stage(),
    ground(172, 30, 170),
    put(88, 170, calendar(blue, day(1, 1, light)), { scale: 1.35 }),
    badge('plus', 150, 148, 2),
  ),
  [img('reservation-calendar-blue')]: picture(
    [86, 86],
    [100, 100],
    put(46, 90, calendar(blue, day(1, 0, blue) + day(2, 1, amber) + day(0, 2, blue), sky), {
      scale: 0.92,
    }),
    put(80, 76, disc(0, 0, 19, blue) + clock(16, amber)),
  ),
  [img('reservation-calendar-alert')]: picture(
    [140, 140],
    square,
    stage(100, 98, 84, peach),
    ground(172, 30, 170, '#F5BE85'),
    put(88, 170, calendar(orange, day(1, 1, orange)), { scale: 1.35 }),
    badge('alert', 150, 148, 2),
  ),
  [img('no-reservation-calendar')]: picture(
    [160, 160],
    square,
    stage(100, 98, 84, cloud),
    ground(172, 30, 170, steel),
    put(
      88,
      170,
      calendar(slate, '', steel) +
        line(
          'M-31 -46l9 6M-13 -46l9 6M4 -46l9 6M22 -46l9 6M-31 -32l9 6M-13 -32l9 6M4 -32l9 6M22 -32l9 6M-31 -17l9 6M-13 -17l9 6M4 -17l9 6M22 -17l9 6',
          white,
          2.5,
        ),
      { scale: 1.35 },
    ),
    badge('cross', 150, 148, 2),
  ),
  [img('result-passed-v2')]: notice(foam, line('M11.500 20.500l6 6l11.500 -13', green, 4)),
  [img('result-warning-soft-reject-v2')]: notice(
    peach,
    put(
      20,
      20,
      line('M8 4.600a9.200 9.200 0 1 1 -0.600 -10', rust, 3.6) +
        shape('M11.600 -12v9.600h-9.600z', rust),
    ),
  ),
  [img('result-error-v2')]: notice(rose, line('M13 13l14 14M27 13l-14 14', wine, 4)),
  [img('revision-v2')]: notice(
    sky,
    ring(18, 18, 7.5, blue, 3.6) + line('M23.800 23.800l6 6', blue, 4),
  ),
  'resources/notifications/raffle-draw.png': picture(
    [37, 37],
    [40, 40],
    disc(20, 20, 20, peach),
    put(
      20,
      20,
      shape('M-13 -8H13V-2.500a2.500 2.500 0 0 0 0 5V8H-13V2.500a2.500 2.500 0 0 0 0 -5z', rust) +
        `<path d="M0 -5l1.500 3.200l3.500 0.400l-2.600 2.400l0.700 3.500l-3.100 -1.800l-3.100 1.800l0.700 -3.500l-2.600 -2.400l3.500 -0.400z" fill="${white}"/>`,
      { turn: -14 },
    ),
  ),
};
