import {
  type Svg,
  amber,
  blue,
  circlePath,
  cloud,
  cut,
  disc,
  ink,
  line,
  oval,
  put,
  rect,
  shape,
  tone,
  white,
  yellow,
} from './svg';

/** People stand with their feet at the origin and are 100 units tall. */
export const skin = {
  pale: '#F4CDAA',
  tan: '#E3AB80',
  brown: '#C58458',
  deep: '#97593A',
  dark: '#6A3E2A',
} as const;

export const hairTone = {
  black: '#221B33',
  brown: '#4A2A1C',
  chestnut: '#7A4526',
  grey: '#A9AEC4',
} as const;

type Point = readonly [number, number];
type Hair =
  'short' | 'side' | 'curls' | 'afro' | 'long' | 'bob' | 'bun' | 'tail' | 'braid' | 'bald';

type Look = {
  skin: string;
  hair: Hair;
  hairTone?: string;
  top: string;
  /** Bare forearms. */
  shortSleeves?: boolean;
  legs?: string;
  shoes?: string;
  vest?: boolean;
  apron?: string;
  cap?: string;
  helmet?: string;
  glasses?: boolean;
  beard?: boolean;
  earrings?: boolean;
  /** Width of the body, 1 for the middle. */
  build?: number;
};

/** Two points: the elbow and the hand, or the knee and the ankle. */
type Limb = string;

type Pose = {
  /** Left and right as the viewer sees them. */
  left?: Limb;
  right?: Limb;
  leftLeg?: Limb;
  rightLeg?: Limb;
  /** Where the face looks: from -1 (left) to 1 (right). */
  look?: number;
  nod?: number;
  face?: 'smile' | 'calm' | 'sad' | 'sleep' | 'laugh';
};

const joints = (limb: Limb): readonly [Point, Point] => {
  const [a = 0, b = 0, c = 0, d = 0] = limb.split(' ').map(Number);
  return [
    [a, b],
    [c, d],
  ];
};

const xy = ([x, y]: Point) => `${x} ${y}`;
const between = (a: Point, b: Point, t: number): Point => [
  a[0] + (b[0] - a[0]) * t,
  a[1] + (b[1] - a[1]) * t,
];

function arm(shoulder: Point, limb: Limb, look: Look): Svg {
  const [elbow, hand] = joints(limb);
  const sleeve = look.top === white ? cloud : tone(look.top, -0.1);
  const bare = look.shortSleeves
    ? line(`M${xy(shoulder)}L${xy(elbow)}L${xy(hand)}`, look.skin, 5.6)
    : line(`M${xy(between(elbow, hand, 0.7))}L${xy(hand)}`, look.skin, 5.2);
  const cloth = look.shortSleeves
    ? line(`M${xy(shoulder)}L${xy(between(shoulder, elbow, 0.6))}`, sleeve, 7.6)
    : line(`M${xy(shoulder)}L${xy(elbow)}L${xy(between(elbow, hand, 0.72))}`, sleeve, 7);
  return bare + disc(hand[0], hand[1], 3.5, look.skin) + cloth;
}

function leg(hip: Point, limb: Limb, look: Look): Svg {
  const [knee, ankle] = joints(limb);
  const [x, y] = ankle;
  const toe = x < hip[0] ? -1 : 1;
  return (
    line(`M${xy(hip)}L${xy(knee)}L${xy([x, y - 5])}`, look.legs ?? ink, 8.8) +
    shape(
      `M${x - toe * 4.6} ${y - 4.6}H${x + toe * 4.4}Q${x + toe * 9} ${y - 4.4} ${x + toe * 9} ${y}H${x - toe * 4.6}z`,
      look.shoes ?? tone(look.legs ?? ink, -0.45),
    )
  );
}

function hairBehind(hair: Hair, colour: string): Svg {
  switch (hair) {
    case 'afro':
      return disc(0, -92, 14, colour);
    case 'long':
      return shape(
        'M-11 -90a11 11 0 0 1 22 0c0 8 0.500 12 2 18c-3 2.500 -6 3 -8 3h-10c-2 0 -5 -0.500 -8 -3c1.500 -6 2 -10 2 -18z',
        colour,
      );
    case 'bob':
      return shape('M-11 -90a11 11.500 0 0 1 22 0l1 10c-6 3 -18 3 -24 0z', colour);
    case 'bun':
      return disc(0, -102, 5.5, colour);
    case 'tail':
      return shape('M4 -98c10 -2 14 6 13 14c0 5 2 8 4 10c-8 1 -13 -4 -13 -11z', colour);
    case 'braid':
      return line('M8 -88L12 -80L10 -73L13 -66', colour, 5);
    default:
      return '';
  }
}

function hairInFront(hair: Hair, colour: string, turn: number): Svg {
  const fringe = turn * 2;
  switch (hair) {
    case 'bald':
      return '';
    case 'short':
      return shape(
        'M-9.600 -88c-1.500 -8 2 -12.500 9.600 -12.500s11.100 4.500 9.600 12.500l-1.600 -4.500c-5 -1.500 -11 -1.500 -16 0z',
        colour,
      );
    case 'side':
      return shape(
        'M-9.600 -87c-2 -9 1.500 -13.500 8 -14c8 -1 13 4 11.200 14l-2 -5c-6 0 -10 -1.500 -12 -4.500c-1 3 -3 4.500 -4 5z',
        colour,
      );
    case 'curls':
      return [
        [-8, -93],
        [-5, -98],
        [0, -100],
        [5, -98],
        [8, -93],
      ]
        .map(([x = 0, y = 0]) => disc(x, y, 4.6, colour))
        .join('');
    case 'afro':
      return shape(
        'M-9.500 -88c-1 -7 3 -10 9.500 -10s10.500 3 9.500 10l-2 -4c-5 -2 -10 -2 -15 0z',
        colour,
      );
    case 'long':
    case 'bob':
      return shape(
        `M-10.500 -84c-2 -11 2 -17 10.500 -17s12.500 6 10.500 17c-1.500 -4 -2.500 -7 -3 -9c-5 0 -8 -1 -${9 - fringe} -4c-2 4 -5 6 -7 7c-1 2 -1.500 4 -2 6z`,
        colour,
      );
    default:
      return shape(
        'M-9.800 -87c-2 -9 2 -13.800 9.800 -13.800s11.800 4.800 9.800 13.800c-1 -5 -4 -7.500 -9.800 -7.500s-8.800 2.500 -9.800 7.500z',
        colour,
      );
  }
}

function face({ look = 0, face: mood = 'smile' }: Pose, person: Look): Svg {
  const x = look * 2.6;
  const eye = (dx: number) =>
    mood === 'sleep' || mood === 'laugh'
      ? line(
          mood === 'sleep'
            ? `M${x + dx - 1.5} -88.300q1.500 1.600 3 0`
            : `M${x + dx - 1.5} -87.600q1.500 -1.800 3 0`,
          ink,
          1,
        )
      : disc(x + dx, -88, 1.15, ink);
  const mouth = {
    smile: line(`M${x - 2.8} -83.600q2.800 2.800 5.600 0`, ink, 1.1),
    laugh: shape(`M${x - 3} -84.200h6a3 3.400 0 0 1 -6 0z`, white),
    calm: line(`M${x - 2} -82.800h4`, ink, 1.1),
    sleep: line(`M${x - 1.5} -82.800h3`, ink, 1.1),
    sad: line(`M${x - 2.6} -82q2.600 -2.400 5.200 0`, ink, 1.1),
  }[mood];
  const beard = person.beard
    ? shape(
        `M-9.300 -87c0 8.500 3.500 11.500 9.300 11.500s9.300 -3 9.300 -11.500c-1.300 2.400 -2.500 3.200 -4.500 3.200h-9.600c-2 0 -3.200 -0.800 -4.500 -3.200z`,
        person.hairTone ?? hairTone.black,
      ) + line(`M${x - 2.4} -81.800q2.400 2 4.800 0`, white, 1.2)
    : mouth;
  const glasses = person.glasses
    ? `<g fill="none" stroke="${ink}" stroke-width="0.9"><circle cx="${x - 3.4}" cy="-88" r="2.700"/><circle cx="${x + 3.4}" cy="-88" r="2.700"/><path d="M${x - 0.7} -88h1.400"/></g>`
    : '';
  return beard + eye(-3.4) + eye(3.4) + glasses;
}

function head(person: Look, pose: Pose = {}): Svg {
  const colour = person.hairTone ?? hairTone.black;
  const turn = pose.look ?? 0;
  const ears = disc(-9.2, -87, 2, person.skin) + disc(9.2, -87, 2, person.skin);
  const rings = person.earrings
    ? disc(-9.8, -83.6, 1.3, yellow) + disc(9.8, -83.6, 1.3, yellow)
    : '';
  const hat = person.cap
    ? shape('M-10.200 -91c0 -8 4 -11.500 10.200 -11.500s10.200 3.500 10.200 11.500z', person.cap) +
      shape(
        turn < 0
          ? 'M8 -93.500l-21 0a3.500 3 0 0 0 -3.500 3.500h20z'
          : 'M-8 -93.500l21 0a3.500 3 0 0 1 3.500 3.500h-20z',
        tone(person.cap, -0.25),
      )
    : person.helmet
      ? shape(
          'M-12 -86c-1 -12 4 -18.500 12 -18.500s13 6.500 12 18.500h-3.500c0 -4 -1 -6 -2.500 -7h-12c-1.500 1 -2.500 3 -2.500 7z',
          person.helmet,
        ) + line('M0 -104V-94', white, 3)
      : '';
  return put(
    0,
    -80,
    put(
      0,
      80,
      hairBehind(person.hair, colour) +
        ears +
        oval(0, -88, 9.3, 10.3, person.skin) +
        hairInFront(person.hair, colour, turn) +
        face(pose, person) +
        rings +
        hat,
    ),
    { turn: pose.nod ?? 0 },
  );
}

export function person(look: Look, pose: Pose = {}): Svg {
  const b = look.build ?? 1;
  const s = 11.5 * b;
  const h = 9 * b;
  const side = (sign: number, inner: number) =>
    `M${sign * inner} -75H${sign * (s - 6)}Q${sign * s} -75 ${sign * s} -67L${sign * h} -39.500H${sign * inner}z`;
  const {
    left = `${-s - 2} -57 ${-s - 1} -43`,
    right = `${s + 2} -57 ${s + 1} -43`,
    leftLeg = `${-5 * b} -22 ${-5.4 * b} 0`,
    rightLeg = `${5 * b} -22 ${5.4 * b} 0`,
  } = pose;
  const vest = look.vest
    ? shape(side(-1, 2.4) + side(1, 2.4), blue) +
      cut(side(-1, 2.4) + side(1, 2.4), rect(-20, -57, 40, 3, yellow))
    : '';
  const apron = look.apron
    ? shape(
        `M-5.500 -66H5.500V-57L${h} -53V-32Q${h} -30 ${h - 2} -30H${2 - h}Q${-h} -30 ${-h} -32V-53L-5.500 -57z`,
        look.apron,
      )
    : '';
  return [
    leg([-4.5 * b, -42], leftLeg, look),
    leg([4.5 * b, -42], rightLeg, look),
    rect(-3.4, -82, 6.8, 10, tone(look.skin, -0.12), 2),
    shape(
      `M${6 - s} -75H${s - 6}Q${s} -75 ${s} -67L${h} -39.5H${-h}L${-s} -67Q${-s} -75 ${6 - s} -75z`,
      look.top,
    ),
    shape('M-4.200 -75.200H4.200L0 -70.500z', tone(look.skin, -0.12)),
    vest,
    apron,
    head(look, pose),
    arm([1.8 - s, -70.5], left, look),
    arm([s - 1.8, -70.5], right, look),
  ].join('');
}

/** The regulars: the same faces come back, each in their own clothes. */
export const ana: Look = {
  skin: skin.brown,
  hair: 'tail',
  top: white,
  vest: true,
  legs: ink,
  earrings: true,
};
export const beto: Look = {
  skin: skin.tan,
  hair: 'short',
  top: amber,
  vest: true,
  legs: '#1B316A',
  beard: true,
  build: 1.18,
};
export const cida: Look = {
  skin: skin.dark,
  hair: 'afro',
  top: yellow,
  legs: '#1B316A',
  earrings: true,
  shortSleeves: true,
};
export const davi: Look = {
  skin: skin.deep,
  hair: 'curls',
  top: white,
  vest: true,
  legs: ink,
  shortSleeves: true,
};
export const elsa: Look = {
  skin: skin.tan,
  hair: 'bun',
  hairTone: hairTone.grey,
  top: '#F7A6B8',
  legs: '#6675A3',
  glasses: true,
  build: 1.12,
};
export const fermin: Look = {
  skin: skin.pale,
  hair: 'side',
  hairTone: hairTone.chestnut,
  top: '#69C9BB',
  legs: ink,
};
export const gabi: Look = {
  skin: skin.pale,
  hair: 'long',
  hairTone: hairTone.brown,
  top: amber,
  legs: ink,
};
export const hugo: Look = {
  skin: skin.brown,
  hair: 'bald',
  top: '#69C9BB',
  legs: '#1B316A',
  beard: true,
  build: 1.2,
};

/** A round picture of somebody's face and shoulders, with a white rim. */
export const portrait = (
  x: number,
  y: number,
  r: number,
  plate: string,
  look: Look,
  pose: Pose = {},
): Svg =>
  put(
    x,
    y,
    disc(0, 0, r * 1.12, white) +
      cut(
        circlePath(0, 0, r),
        disc(0, 0, r, plate),
        put(0, r * 5.15, person(look, pose), { scale: r / 17 }),
      ),
  );
