import {
  type Animation,
  animation,
  curve,
  ellipse,
  fill,
  group,
  moving,
  still,
  stroke,
  trim,
} from '../shapes/lottie';
import { amber, blue, green, ink, light, mint, orange, sky, white, yellow } from '../shapes/svg';

const file = (name: string) => `resources/animations/${name}.json`;

/** Three dots that rise one after the other. */
const loader = animation(
  'loader',
  50,
  42,
  [0, 1, 2].map((i) => ({
    items: [group([ellipse(9), fill(blue)])],
    place: {
      at: moving(
        [
          [0, [11 + i * 14, 29]],
          [i * 6, [11 + i * 14, 29]],
          [i * 6 + 9, [11 + i * 14, 19]],
          [i * 6 + 20, [11 + i * 14, 29]],
          [42, [11 + i * 14, 29]],
        ].slice(i ? 0 : 1) as [number, number[]][],
      ),
    },
  })),
);

/** An arc that runs round a pale ring, growing and shrinking. */
const spinner = animation('spinner', 128, 60, [
  {
    items: [
      group([
        ellipse(64),
        trim(
          moving([
            [0, 0],
            [30, 6],
            [60, 0],
          ]),
          moving([
            [0, 18],
            [30, 62],
            [60, 18],
          ]),
        ),
        stroke(blue, 9),
      ]),
    ],
    place: {
      turn: moving(
        [
          [0, 0],
          [60, 360],
        ],
        false,
      ),
    },
  },
  { items: [group([ellipse(64), stroke(sky, 9)])] },
]);

const blink = moving([
  [0, [100, 100]],
  [48, [100, 100]],
  [52, [100, 12]],
  [56, [100, 100]],
  [90, [100, 100]],
]);

/** It looks down to one side, blinks, and comes back. */
const sadFace = animation('sad-face', 80, 90, [
  {
    items: [
      group([ellipse(7, 9), fill(ink)], { at: [-11, -5], scale: blink }),
      group([ellipse(7, 9), fill(ink)], { at: [11, -5], scale: blink }),
      group([
        curve([
          [-11, 16, 0, 0, 5, -9],
          [11, 16, -5, -9, 0, 0],
        ]),
        stroke(ink, 4),
      ]),
      group([ellipse(66), fill(amber)]),
    ],
    place: {
      turn: moving([
        [0, 0],
        [30, -7],
        [62, -7],
        [90, 0],
      ]),
      at: moving([
        [0, [40, 40]],
        [30, [39, 42]],
        [62, [39, 42]],
        [90, [40, 40]],
      ]),
    },
  },
]);

const burst = [yellow, mint, light, orange, yellow, mint, light, orange];

/** The disc grows, the tick is drawn, eight dots fly out. It ends on the tick. */
const success = animation('success', 140, 54, [
  {
    items: [
      group([
        curve([
          [-17, 1],
          [-5, 13],
          [18, -12],
        ]),
        trim(
          still(0),
          moving([
            [0, 0],
            [13, 0],
            [27, 100],
          ]),
        ),
        stroke(white, 9),
      ]),
    ],
  },
  {
    items: [group([ellipse(84), fill(green)])],
    place: {
      scale: moving([
        [0, [0, 0]],
        [13, [108, 108]],
        [20, [100, 100]],
      ]),
    },
  },
  ...burst.map((colour, i) => {
    const angle = (i * Math.PI) / 4 + 0.3;
    const from = (r: number) => [
      +(70 + Math.cos(angle) * r).toFixed(1),
      +(70 + Math.sin(angle) * r).toFixed(1),
    ];
    return {
      items: [group([ellipse(i % 2 ? 6 : 9), fill(colour)])],
      place: {
        at: moving([
          [0, from(30)],
          [12, from(30)],
          [34, from(60)],
        ]),
        scale: moving([
          [0, [0, 0]],
          [11, [0, 0]],
          [13, [100, 100]],
          [34, [100, 100]],
          [50, [0, 0]],
        ]),
      },
    };
  }),
]);

const period = 120;

/** Rings that widen and fade around an empty middle, where the hand with the phone stands. */
const waiting = animation(
  'waiting',
  240,
  period,
  [0, 1, 2].map((i) => {
    const start = (i * period) / 3;
    // A ring that is still growing at the end of the loop wraps around to its start.
    const size = (t: number) => 50 + (t / period) * 50;
    const strength = (t: number) => (t < 20 ? (t / 20) * 70 : 70 * (1 - (t - 20) / (period - 20)));
    const frames = (of: (t: number) => number, pair: boolean): [number, number | number[]][] => {
      const value = (t: number) => {
        const v = +of(t).toFixed(1);
        return pair ? [v, v] : v;
      };
      const wrapped: [number, number | number[]][] = start
        ? [
            [0, value(period - start)],
            [start - 1, value(period - 1)],
          ]
        : [];
      const grown = start + 20;
      return [...wrapped, [start, value(0)], [grown, value(20)], [period, value(period - start)]];
    };
    return {
      items: [group([ellipse(226), stroke(blue, 7)])],
      place: {
        scale: moving(frames(size, true), false),
        opacity: moving(frames(strength, false), false),
      },
    };
  }),
);

export const animations: Record<string, Animation> = {
  [file('loader')]: loader,
  [file('spinner')]: spinner,
  [file('sad-face')]: sadFace,
  [file('success')]: success,
  [file('waiting')]: waiting,
};
