import '@/platform/fonts';
import { type TextStyle } from 'react-native';
import { tokens, type TypeStyle } from './tokens';

export const font = { ...tokens.qo.font };

/** The face of a type style, without its line height. */
export const face = ({ family, size, weight }: TypeStyle) =>
  ({ fontFamily: family, fontSize: size, fontWeight: weight }) satisfies TextStyle;

/** A type style whole, for texts that may run over several lines. */
export const typeface = (style: TypeStyle) =>
  ({ ...face(style), lineHeight: style.lineHeight }) satisfies TextStyle;
