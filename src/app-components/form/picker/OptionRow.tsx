/*
 * Draws one option of a radio list: a circle, a dot in it when selected, and a label of up to two
 * lines. The row does not track selection itself; it reports its value on a press and waits for
 * the parent to send back `isSelected`.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { componentTheme } from '../../theme';
import { family } from '../formFieldStyles';

const { color, font } = tokens.qo;
const ids = componentTheme.testids.picker;

type Props = {
  /**
   * Serves as both the visible label and the reported value.
   */
  value: string;
  isSelected: boolean;
  textFont?: string;
  /**
   * Takes the value as an argument so that one function can serve all rows. With a stable function
   * such as a state setter, memo then redraws only the rows whose `isSelected` changed.
   */
  onPress: (value: string) => void;
};

export const OptionRow = memo(function OptionRow({ value, isSelected, textFont, onPress }: Props) {
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      onPress={() => onPress(value)}
      testID={ids.buttonItem}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.circle}>{isSelected ? <View style={styles.dot} /> : null}</View>
      <Text
        numberOfLines={2}
        ellipsizeMode="tail"
        testID={ids.itemLabel}
        style={[styles.label, family(textFont)]}
      >
        {value}
      </Text>
    </Pressable>
  );
});

/**
 * Each radius is half the size, 10 of 20 and 6 of 12, which makes both shapes round. The row has
 * only a minimum height, so a second line of text can stretch it.
 */
const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', paddingVertical: rem(4) },
  pressed: { opacity: 0.5 },
  circle: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 10,
    borderColor: color.neutral.x500,
  },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: color.brand.primary },
  label: { ...typeface(font.body1), flex: 1, marginLeft: rem(12), color: color.neutral.x700 },
});
