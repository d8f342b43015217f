/*
 * Draws a selectable card with a picture, a label and a description, which acts as one radio
 * button of a group. It holds no selection itself: a press reports `userType` through
 * `onPressHandler`, and the owner answers by passing `selected` to the right card. The fonts come
 * from the `CardFonts` props by way of `fontStyles`.
 */
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { type CardFonts, fontStyles } from '../tasks/fonts';
import { componentTheme } from '../theme';

const { color, font } = tokens.qo;

type Props = CardFonts & {
  /**
   * False when omitted, so `aria-checked` is a definite value in either case.
   */
  selected?: boolean;
  /** The label. */
  userType: string;
  userDescription: string;
  /**
   * The payload is the label text itself, so two cards with the same `userType` could not be told
   * apart by the handler.
   */
  onPressHandler: (action: { payload: string }) => void;
  testID?: string;
};

/** One kind of work in a single-choice list. */
export function UserTypeButton({ selected = false, userType, ...props }: Props) {
  // `props` is what remains after `selected` and `userType` are taken out, and still includes the
  // font props. The resulting styles go after the local ones and win over them.
  const { regular, bold } = fontStyles(props);
  return (
    <Pressable
      role="radio"
      aria-checked={selected}
      onPress={() => props.onPressHandler({ payload: userType })}
      testID={props.testID}
      style={({ pressed }) => [styles.card, selected && styles.selected, pressed && styles.pressed]}
    >
      <Image
        aria-hidden
        source={componentTheme.image.img.Quorviro}
        resizeMode="contain"
        style={styles.picture}
      />
      <View style={styles.texts}>
        <Text style={[styles.label, bold]}>{userType}</Text>
        <Text style={[styles.description, regular]}>{props.userDescription}</Text>
      </View>
    </Pressable>
  );
}

/**
 * Border and padding add up to the same inset in both states: 1 + 13 unselected and 2 + 12
 * selected, each 14 before scaling. Change one of the four and its partner must follow.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rem(16),
    marginBottom: rem(12),
    // Compensates for the selected card's thicker border, so that nothing shifts.
    padding: rem(13),
    borderWidth: rem(1),
    borderRadius: rem(10),
    borderColor: color.neutral.x300,
    backgroundColor: color.neutral.x100,
  },
  selected: { padding: rem(12), borderWidth: rem(2), borderColor: color.brand.primary },
  pressed: { opacity: 0.7 },
  picture: { width: rem(72), height: rem(72) },
  texts: { width: '65%' },
  label: { ...typeface(font.heading5), color: color.neutral.x700 },
  description: { ...typeface(font.body2), color: color.neutral.x700 },
});
