/*
 * Draws an order number as a small coloured chip, with a flash icon in front for express orders.
 * One pair of colours, picked from the express flag, fills the chip and tints both the icon and
 * the text.
 */
import { Image, type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { type BatchOrderChip } from '@/model/FormattedQuest';
import { tokens } from '@/theme/tokens';
import { componentTheme } from '../theme';

const { color, font, space } = tokens.qo;

type Props = {
  task: BatchOrderChip;
  /** An express order keeps its flash icon, but not its colours. */
  ignoreExpressColor?: boolean;
  /**
   * Applied after the chip's own font but before the bold weight and the text colour, so it can
   * change the family or size and neither of those two.
   */
  regularFont?: StyleProp<TextStyle>;
  testID?: string;
};

export function OrderId({ task, ignoreExpressColor = false, regularFont, testID }: Props) {
  // Governs colours alone; the icon tests task.expressOrder itself. An express order with
  // ignoreExpressColor thus gets the flash in neutral grey tones.
  const express = task.expressOrder && !ignoreExpressColor;
  const fill = express ? color.informative.x300 : color.neutral.x300;
  const textColor = express ? color.informative.x700 : color.neutral.x600;

  return (
    <View style={[styles.chip, { backgroundColor: fill }]}>
      {task.expressOrder ? (
        <Image
          source={componentTheme.image.icon.FlashOn}
          resizeMode="contain"
          tintColor={textColor}
          style={styles.flash}
        />
      ) : null}
      <Text testID={testID} style={[styles.id, regularFont, styles.bold, { color: textColor }]}>
        {task.orderId}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    marginRight: space.x2,
    marginBottom: space.x1,
    paddingHorizontal: space.x2,
    paddingVertical: 2,
    borderRadius: 2,
  },
  flash: { width: 12, height: 14, marginRight: space.x1 },
  id: { flexShrink: 1, fontFamily: font.body2.family, fontSize: font.size.x14 },
  bold: { fontWeight: font.weight.bold },
});
