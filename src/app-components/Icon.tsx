import { type ColorValue, type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { glyphFont, glyphText, isGlyph } from '@/theme/glyphs';

type Props = {
  /** A glyph's name. Names also come from the backend; one that the font lacks shows nothing. */
  name: string;
  size?: number;
  color?: ColorValue;
  style?: StyleProp<TextStyle>;
  testID?: string;
};

/** A glyph of the icon font. It is decoration: what it means is told by the element around it. */
export function Icon({ name, size = 24, color, style, testID }: Props) {
  if (!isGlyph(name)) return null;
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
