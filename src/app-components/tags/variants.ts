import { tokens } from '@/theme/tokens';

const { color } = tokens.qo;

type Colors = { fill: string; textColor: string };

const variants = {
  default: { fill: color.neutral.x300, textColor: color.neutral.x700 },
  informative: { fill: color.informative.x300, textColor: color.informative.x700 },
  positive: { fill: color.positive.x300, textColor: color.positive.x700 },
  warning: { fill: color.warning.x300, textColor: color.warning.x700 },
  negative: { fill: color.negative.x300, textColor: color.negative.x700 },
  informative_inverted: { fill: color.neutral.x100, textColor: color.neutral.x700 },
} as const satisfies Record<string, Colors>;

const isVariant = (name: string): name is keyof typeof variants => Object.hasOwn(variants, name);

export const variantColors = (name = 'default'): Colors =>
  variants[isVariant(name) ? name : 'default'];
