import { StyleSheet, Text, type TextProps } from 'react-native';
import { color } from '@/theme/color';
import { typefaces } from '@/theme/font';

export type QoTextType = keyof typeof typefaces;

const typeOf = new Map<string, (typeof typefaces)[QoTextType]>(Object.entries(typefaces));

type QoTextProps = TextProps & { type?: QoTextType; color?: string; isCentred?: boolean };

/** Text in one of the design system's type styles. `style` can override all but the typography. */
export function QoText({
  type = 'body1',
  color: textColor = color.neutral.x600,
  isCentred,
  style,
  ...rest
}: QoTextProps) {
  return (
    <Text
      {...rest}
      style={[
        { color: textColor },
        isCentred && styles.centred,
        style,
        typeOf.get(type) ?? typefaces.body1,
      ]}
    />
  );
}

const styles = StyleSheet.create({ centred: { textAlign: 'center' } });
