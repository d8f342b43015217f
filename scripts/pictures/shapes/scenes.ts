import { beto, person } from './people';
import { type Svg, amber, azure, blue, ink, orange, put, rect, white } from './svg';
import { cube, goods, scooter, words } from './things';

/** Parts that several pictures share. */

export const full = (...rows: (readonly (keyof typeof goods)[])[]): Svg[] =>
  rows.map((row) => row.map((kind, i) => put(-36 + i * 24, 0, goods[kind])).join(''));

/** A worker on a scooter with the delivery bag on the back. */
export const rider = (colour: string = blue): Svg =>
  put(-38, -52, cube(amber), { scale: 0.95 }) +
  put(
    -10,
    -6,
    person(
      { ...beto, helmet: orange },
      {
        look: 1,
        right: '20 -62 33 -60',
        left: '2 -58 22 -58',
        leftLeg: '10 -34 10 -10',
        rightLeg: '14 -36 16 -12',
      },
    ),
  ) +
  scooter(colour);

/** A small list in a hand, around its middle. */
export const checklist: Svg =
  rect(-14, -24, 28, 38, ink, 4) +
  rect(-10, -20, 20, 30, white, 2) +
  words(-6, -13, [12, 12, 7], azure, 8, 3.4);
