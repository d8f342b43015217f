/*
 * Draws an icon as text in the icon font, with `glyphText` turning the name into the characters to
 * show. The line height equals the font size, so the box is as tall as the icon. The caller's
 * `style` comes last and can override size and colour.
 */
import { type ColorValue, type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { type Glyph, glyphFont, glyphText } from '@/theme/glyphs';

type Props = {
  name: Glyph;
  size?: number;
  color?: ColorValue;
  style?: StyleProp<TextStyle>;
  testID?: string;
};

/** An icon font glyph. Decorative: the parent element carries the accessibility label. */
export function Icon({ name, size = 24, color, style, testID }: Props) {
  return (
    <Text
      aria-hidden
      selectable={false}
      testID={testID}
      style={[styles.glyph, { fontSize: size, lineHeight: size, color }, style]}
    >
      {glyphText(name)}
    </Text>
  );
}

const styles = StyleSheet.create({
  glyph: { fontFamily: glyphFont, fontWeight: '400', textAlign: 'center' },
});
