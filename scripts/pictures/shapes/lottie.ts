/** Just enough of the Lottie format for the app's animations. Times are frames, 30 per second. */

type Value = number | number[];
type Frame = readonly [time: number, value: Value];
type Animated = { a: 0 | 1; k: unknown };
type Item = Record<string, unknown>;

const list = (value: Value) => (Array.isArray(value) ? value : [value]);

export const still = (value: Value): Animated => ({ a: 0, k: value });

/** Interpolates between keyframes; `soft` eases in and out of each. */
export const moving = (frames: readonly Frame[], soft = true): Animated => ({
  a: 1,
  k: frames.map(([t, value], i) =>
    i === frames.length - 1
      ? { t, s: list(value) }
      : {
          t,
          s: list(value),
          o: soft ? { x: [0.4], y: [0] } : { x: [0], y: [0] },
          i: soft ? { x: [0.4], y: [1] } : { x: [1], y: [1] },
        },
  ),
});

const rgba = (hex: string) =>
  [1, 3, 5].map((i) => +(parseInt(hex.slice(i, i + 2), 16) / 255).toFixed(3)).concat(1);

export const ellipse = (w: number, h = w, x = 0, y = 0): Item => ({
  ty: 'el',
  p: still([x, y]),
  s: still([w, h]),
});

/** A path of points, each with its in and out Bézier handles. */
export const curve = (points: readonly (readonly number[])[], closed = false): Item => ({
  ty: 'sh',
  ks: {
    a: 0,
    k: {
      c: closed,
      v: points.map(([x = 0, y = 0]) => [x, y]),
      i: points.map(([, , x = 0, y = 0]) => [x, y]),
      o: points.map(([, , , , x = 0, y = 0]) => [x, y]),
    },
  },
});

export const fill = (hex: string): Item => ({ ty: 'fl', c: still(rgba(hex)), o: still(100), r: 1 });
export const stroke = (hex: string, width: number): Item => ({
  ty: 'st',
  c: still(rgba(hex)),
  o: still(100),
  w: still(width),
  lc: 2,
  lj: 2,
});
export const trim = (start: Animated, end: Animated, offset = still(0)): Item => ({
  ty: 'tm',
  s: start,
  e: end,
  o: offset,
  m: 1,
});

type Place = { at?: Value | Animated; scale?: Animated; turn?: Animated; opacity?: Animated };

const animated = (value: Value | Animated): Animated =>
  typeof value === 'object' && 'a' in value ? value : still(value);

const placing = ({
  at = [0, 0],
  scale = still([100, 100]),
  turn = still(0),
  opacity = still(100),
}: Place) => ({
  o: opacity,
  r: turn,
  p: animated(at),
  a: still([0, 0]),
  s: scale,
});

export const group = (items: readonly Item[], place: Place = {}): Item => ({
  ty: 'gr',
  it: [...items, { ty: 'tr', ...placing(place) }],
});

export type Animation = {
  v: string;
  fr: number;
  ip: number;
  op: number;
  w: number;
  h: number;
  nm: string;
  ddd: number;
  assets: never[];
  layers: Item[];
};

/** Layers from the top to the bottom, each a list of groups around the middle of the square. */
export const animation = (
  nm: string,
  side: number,
  frames: number,
  layers: readonly { items: readonly Item[]; place?: Place }[],
): Animation => ({
  v: '5.7.0',
  fr: 30,
  ip: 0,
  op: frames,
  w: side,
  h: side,
  nm,
  ddd: 0,
  assets: [],
  layers: layers.map(({ items, place = {} }, i) => ({
    ddd: 0,
    ind: i + 1,
    ty: 4,
    sr: 1,
    ks: placing({ at: [side / 2, side / 2], ...place }),
    shapes: items,
    ip: 0,
    op: frames,
    st: 0,
  })),
});
