import { Text, type TextProps } from 'react-native';
import { color } from '@/theme/color';
import { font, typeface } from '@/theme/font';

const types = {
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

export type QoTextType = keyof typeof types;

const typeOf = new Map<string, (typeof types)[QoTextType]>(Object.entries(types));

export type QoTextProps = TextProps & { type?: QoTextType; color?: string };

/** A text in one of the design's type styles. A caller's style changes all but the type itself. */
export function QoText({
  type = 'body1',
  color: textColor = color.neutral.x600,
  style,
  ...rest
}: QoTextProps) {
  return <Text {...rest} style={[{ color: textColor }, style, typeOf.get(type) ?? types.body1]} />;
}
