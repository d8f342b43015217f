/*
 * Lays out an icon beside a text that `TextTokenize` renders, and renders nothing when the text is
 * missing or empty.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { TextTokenize } from '@/app-components/text/TextTokenize';
import { typeface } from '@/theme/font';
import { tokens } from '@/theme/tokens';

const { color, font, space } = tokens.qo;

/** A hint with an information icon. The text may hold `<b>` and `<a>` markup. */
export function TextInformation({ text }: { text?: string | null }) {
  if (!text) return null;
  return (
    <View style={styles.row}>
      <Icon name="information" size={24} color={color.informative.x700} />
      <TextTokenize style={styles.text}>{text}</TextTokenize>
    </View>
  );
}

/**
 * `flex: 1` on the text makes long hints wrap beside the icon instead of running past the edge of
 * the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3, paddingVertical: space.x2 },
  text: { ...typeface(font.body2), flex: 1, color: color.neutral.x600 },
});
