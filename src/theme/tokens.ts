/** A colour step, in hex and in "rgb(…)" notation. */
type Ramp<Step extends string> = Readonly<Record<Step | `${Step}Rgb`, string>>;

function rgb(hex: string): string {
  const channels = [1, 3, 5].map((at) => parseInt(hex.slice(at, at + 2), 16));
  return `rgb(${channels.join(' ')})`;
}

function ramp<Step extends string>(steps: Readonly<Record<Step, string>>): Ramp<Step> {
  const entries = Object.entries<string>(steps);
  return Object.fromEntries(
    entries.flatMap(([step, hex]) => [
      [step, hex],
      [`${step}Rgb`, rgb(hex)],
    ]),
  ) as Ramp<Step>;
}

const color = {
  brand: ramp({ primary: '#0043FC', accent: '#02015D' }),
  neutral: ramp({
    x700: '#02015D',
    x600: '#1B316A',
    x500: '#6675A3',
    x400: '#C2C8DA',
    x300: '#DFE6F6',
    x200: '#F2F5FA',
    x100: '#FFFFFF',
  }),
  positive: ramp({ x700: '#00705F', x500: '#008C78', x300: '#D0F7F2' }),
  warning: ramp({ x700: '#D96D02', x500: '#F38401', x300: '#FFE2C5' }),
  informative: ramp({ x700: '#2750A1', x500: '#3A6CCF', x300: '#D1E2FA' }),
  negative: ramp({ x700: '#B0203C', x500: '#E82C50', x300: '#FFD3DC' }),
  complementary: ramp({ x1: '#BA22EC', x2: '#69F0A2', x3: '#FAE34B', x4: '#EB2F90' }),
};

const FAMILY = 'Lexend';
const WEB_FAMILY = "'Lexend', sans-serif";

export type FontWeight = '300' | '400' | '600' | '700';

export type TypeStyle = Readonly<{
  full: string;
  family: string;
  size: number;
  weight: FontWeight;
  lineHeight: number;
}>;

function type(weight: FontWeight, size: number, lineHeight: number): TypeStyle {
  return {
    full: `${weight} ${size} ${WEB_FAMILY}`,
    family: FAMILY,
    size,
    weight,
    lineHeight,
  };
}

const font = {
  family: {
    primary: {
      web: WEB_FAMILY,
      light: FAMILY,
      regular: FAMILY,
      semibold: FAMILY,
      bold: FAMILY,
    },
  },
  size: {
    x60: 60,
    x48: 48,
    x32: 32,
    x28: 28,
    x24: 24,
    x20: 20,
    x18: 18,
    x16: 16,
    x14: 14,
    x12: 12,
    x10: 10,
  },
  weight: { light: '300', regular: '400', semibold: '600', bold: '700' },
  style: { underline: 'underline' },
  hero: type('700', 60, 60),
  heading1: type('700', 32, 40),
  heading2: type('700', 28, 32),
  heading3: type('700', 24, 28),
  heading4: type('700', 20, 24),
  heading5: type('600', 18, 24),
  heading6: type('600', 16, 24),
  body1: type('300', 16, 24),
  body2: type('300', 14, 20),
  body3: type('400', 12, 16),
  subtitle1: type('600', 14, 20),
  subtitle2: type('600', 12, 16),
  button: type('600', 16, 24),
  qoButton: type('600', 16, 24),
  caption: type('400', 10, 12),
  overline: type('600', 12, 16),
  link: { ...type('400', 16, 19), style: 'underline' },
} as const;

const space = {
  x1: 4,
  x2: 8,
  x3: 12,
  x4: 16,
  x5: 20,
  x6: 24,
  x7: 28,
  x8: 32,
  x9: 40,
  x10: 56,
  x11: 72,
  x12: 80,
  x13: 96,
} as const;

/** The design tokens. Sizes and spacings are points and do not scale with the screen. */
export const tokens = { qo: { color, font, space } } as const;
