/*
 * Frames gallery content with a caption above it. The caption always has side padding, while the
 * content gets it unless `bare` is set; `row` separately places the children side by side and lets
 * them wrap.
 */
import { type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { color, font, tokens, typeface } from '@/theme';

const { space } = tokens.qo;

/** One labelled state of a component. Use `bare` for components with their own margins. */
export function Sample(props: {
  name: string;
  bare?: boolean;
  row?: boolean;
  children: ReactNode;
}) {
  // A false or undefined entry in a style array is skipped, so `bare` and `row` can be combined
  // freely.
  return (
    <View style={styles.sample}>
      <Text style={styles.name}>{props.name}</Text>
      <View style={[!props.bare && styles.inset, props.row && styles.row]}>{props.children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  sample: { marginBottom: space.x3 },
  name: { ...typeface(font.caption), paddingHorizontal: space.x4, color: color.neutral.x600 },
  inset: { paddingHorizontal: space.x4, paddingTop: space.x1 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.x2 },
});
