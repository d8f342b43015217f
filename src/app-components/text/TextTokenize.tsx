import { StyleSheet, Text, type TextProps } from 'react-native';
import { tokens } from '@/theme/tokens';
import { tokenize } from './markup';

const { color, font } = tokens.qo;

type Props = Omit<TextProps, 'children'> & { children?: string };

/** Renders text with `<b>` and `<a>` markup. `<a>` is styled as a link but is not pressable. */
export function TextTokenize({ children = '', ...rest }: Props) {
  return (
    <Text {...rest}>
      {tokenize(children).map(({ type, text }, position) => (
        <Text key={position} style={styles[type]}>
          {text}
        </Text>
      ))}
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { letterSpacing: 0.5 },
  b: { fontWeight: font.weight.bold },
  a: {
    color: color.brand.primary,
    textDecorationLine: 'underline',
    textDecorationColor: color.brand.primary,
  },
});
