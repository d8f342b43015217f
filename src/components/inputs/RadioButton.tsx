/*
 * Draws one option of a radio group: a ring, a dot when selected, and a caption. Selection comes
 * from the parent, and a press anywhere on the row only calls onPress.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { hitSlopFor } from '@/app-components/hitSlop';
import { color } from '@/theme/color';
import { font, typeface } from '@/theme/font';

type RadioButtonProps = {
  /** Its index in the list. */
  id: number;
  /**
   * When missing or empty, a name is made from the index: id 2 gives "Option 3".
   */
  caption?: string;
  isSelected?: boolean;
  onPress?: () => void;
  isDark?: boolean;
  testID?: string;
};

export function RadioButton(props: RadioButtonProps) {
  const { id, caption, isSelected = false, isDark } = props;
  const selectedColor = isDark ? color.brand.primary : color.informative.x700;
  // With isDark the ring turns from grey to the brand colour on selection. Otherwise it stays
  // white, and the filled centre and dot mark the choice.
  const ring = isDark ? (isSelected ? selectedColor : color.neutral.x400) : color.neutral.x100;
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      hitSlop={{ top: hitSlopFor(28), bottom: hitSlopFor(28) }}
      onPress={props.onPress}
      testID={props.testID}
      style={styles.row}
    >
      <View
        style={[
          styles.ring,
          { borderColor: ring, backgroundColor: isDark || isSelected ? inner : undefined },
        ]}
      >
        {isSelected ? <View style={[styles.dot, { backgroundColor: selectedColor }]} /> : null}
      </View>
      <Text style={[styles.caption, isDark && styles.darkCaption]}>
        {caption || `Option ${id + 1}`}
      </Text>
    </Pressable>
  );
}

/**
 * Declared below the component that uses it, which works because it is read on render, after the
 * module has loaded.
 */
const inner = color.neutral.x100;

/**
 * The ring's 2-wide border leaves 16 inside, so the centred dot of 10 has 3 around it. A long
 * caption shrinks and wraps instead of running off the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 4 },
  ring: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: 10, height: 10, borderRadius: 5 },
  caption: { ...typeface(font.body2), flexShrink: 1, marginLeft: 8, color: color.neutral.x100 },
  darkCaption: { color: color.neutral.x700 },
});
