import '@/platform/display/fonts';
import { type TextStyle } from 'react-native';
import { tokens, type TypeStyle } from './tokens';

export const font = { ...tokens.qo.font };

/** A type style without its line height. */
export const face = ({ family, size, weight }: TypeStyle) =>
  ({ fontFamily: family, fontSize: size, fontWeight: weight }) satisfies TextStyle;

/** A full type style, for text that may wrap. */
export const typeface = (style: TypeStyle) =>
  ({ ...face(style), lineHeight: style.lineHeight }) satisfies TextStyle;

/** Input text follows the system font scale, up to what fits the field. */
export const MAX_INPUT_FONT_SCALE = 1.5;

/** The design system's type styles, by name. */
export const typefaces = {
  hero: typeface(font.hero),
  heading1: typeface(font.heading1),
  heading2: typeface(font.heading2),
  heading3: typeface(font.heading3),
  heading4: typeface(font.heading4),
  heading5: typeface(font.heading5),
  heading6: typeface(font.heading6),
  subtitle1: typeface(font.subtitle1),
  subtitle2: typeface(font.subtitle2),
  body1: typeface(font.body1),
  body2: typeface(font.body2),
  body3: typeface(font.body3),
  caption: typeface(font.caption),
  button: typeface(font.button),
  overline: typeface(font.overline),
  link: typeface(font.link),
};
