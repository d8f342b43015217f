import { font } from '@/theme/font';
import { rem } from '@/theme/rem';

export const StyleFont = {
  bold: { fontFamily: font.family.primary.bold, fontWeight: font.weight.bold },
} as const;

/** Converts rem lengths to points and leaves the rest of the style unchanged. */
export function createExtendedStyle<Style extends object>(style: Style): Resolved<Style> {
  return Object.fromEntries(
    Object.entries(style).map(([name, value]) => [name, resolve(value)]),
  ) as Resolved<Style>;
}

type Resolved<Style> = {
  [Name in keyof Style]: Style[Name] extends `${number}rem`
    ? number
    : Style[Name] extends string
      ? string extends Style[Name]
        ? string | number
        : Style[Name]
      : Style[Name];
};

const resolve = (value: unknown): unknown => {
  const length = typeof value === 'string' && /^(-?\d*\.?\d+)rem$/.exec(value);
  return length ? rem(Number(length[1])) : value;
};
