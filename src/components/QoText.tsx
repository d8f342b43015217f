import { Text, type TextProps } from 'react-native';
import { color } from '@/theme/color';
import { typefaces } from '@/theme/font';

export type QoTextType = keyof typeof typefaces;

const typeOf = new Map<string, (typeof typefaces)[QoTextType]>(Object.entries(typefaces));

export type QoTextProps = TextProps & { type?: QoTextType; color?: string };

/** A text in one of the design's type styles. A caller's style changes all but the type itself. */
export function QoText({
  type = 'body1',
  color: textColor = color.neutral.x600,
  style,
  ...rest
}: QoTextProps) {
  return (
    <Text {...rest} style={[{ color: textColor }, style, typeOf.get(type) ?? typefaces.body1]} />
  );
}
