/*
 * Builds a row with the level's badge and three labelled counts, and below it a button that calls
 * the parent's handler. The columns come from a small table that pairs each label and value with
 * its test ids, so all three are laid out alike. The font props are resolved by fontOf in three
 * pairs and applied separately to the labels, the numbers and the button.
 */
import {
  Image,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { shade } from '@/theme/color';
import { typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { fontStyles } from '../tasks/fonts';
import { componentTheme } from '../theme';
import { Badge } from './Badge';

const { image, string } = componentTheme;
const ids = componentTheme.testids.reservations;
const { color, font, space } = tokens.qo;

type Weight = TextStyle['fontWeight'];

type Props = {
  rewardLevel?: string | null;
  /**
   * These three fill the columns from left to right. A null count leaves the number empty, but the
   * column and its label stay.
   */
  limitOfBookings?: number | null;
  currentBookings?: number | null;
  completedBookings?: number | null;
  /** The labels of the three columns. */
  textOne?: string;
  textTwo?: string;
  textThree?: string;
  /**
   * Upper-cased for display, also when the caller passes it.
   */
  buttonText?: string;
  /**
   * Laid over the style of the row with the badge and the columns, so its values win; the button
   * lies outside that row.
   */
  containerStyle?: StyleProp<ViewStyle>;
  /** Font family and weight of the labels, the numbers and the button. */
  normalTextStyle?: string;
  normalWeightTextStyle?: Weight;
  valuesTextStyle?: string;
  valuesWeightTextStyle?: Weight;
  buttonFontStyle?: string;
  buttonWeightFontStyle?: Weight;
  /**
   * May be missing; the button is drawn all the same and a press then does nothing.
   */
  onPressHandler?: () => void;
};

/**
 * Takes the bold style of fontStyles for all three groups, even the labels, since the family and
 * weight are passed in as the bold ones.
 */
const fontOf = (boldFont?: string, boldWeight?: Weight) =>
  fontStyles({ boldFont, boldWeight }).bold;

/** The worker's level and reservation counts, with a button to the details. */
export function ReservationHeader(props: Props) {
  const { textOne = string.limitOfBookings, textTwo = string.currentBookings } = props;
  const { textThree = string.bookingsCompleted, buttonText = string.reservationFulfillment } =
    props;
  const labelFont = fontOf(props.normalTextStyle, props.normalWeightTextStyle);
  const valueFont = fontOf(props.valuesTextStyle, props.valuesWeightTextStyle);
  const buttonFont = fontOf(props.buttonFontStyle, props.buttonWeightFontStyle);
  // Each entry holds label, label id, value and value id, in the order in which the map below
  // unpacks them. The const assertion keeps the entries as tuples; as plain arrays, each part
  // would have the union of all the types. The value id is also the React key, so it must differ
  // between entries.
  const columns = [
    [textOne, ids.maxLabel, props.limitOfBookings, ids.max],
    [textTwo, ids.currentLabel, props.currentBookings, ids.current],
    [textThree, ids.fulfilledLabel, props.completedBookings, ids.fulfilled],
  ] as const;

  return (
    <View style={styles.header}>
      <View style={[styles.row, props.containerStyle]}>
        <Badge rewardLevel={props.rewardLevel} size={56} />
        {columns.map(([label, labelId, value, valueId], position) => (
          <View key={valueId} style={[styles.column, position > 0 && styles.divided]}>
            <Text style={[styles.label, labelFont]} testID={labelId}>
              {label}
            </Text>
            <Text style={[styles.value, valueFont]} testID={valueId}>
              {value}
            </Text>
            <Text style={[styles.label, labelFont]}>{string.tasks}</Text>
          </View>
        ))}
      </View>
      <Pressable
        role="button"
        onPress={() => props.onPressHandler?.()}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        testID={ids.complianceButton}
      >
        <Text style={[styles.buttonText, buttonFont]}>{buttonText.toUpperCase()}</Text>
        <Image aria-hidden source={image.icon.Next} resizeMode="contain" style={styles.arrow} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  // Above the list, so that the shadow falls on it.
  header: { zIndex: 1, backgroundColor: color.neutral.x100 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: space.x3,
    paddingLeft: rem(12),
  },
  column: { flex: 1, alignItems: 'center' },
  divided: { borderLeftWidth: 1, borderLeftColor: color.neutral.x300 },
  label: { ...typeface(font.body3), textAlign: 'center', color: color.neutral.x600 },
  value: { ...typeface(font.heading2), color: color.neutral.x700 },
  button: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.x1,
    paddingHorizontal: space.x3,
    borderTopWidth: 1,
    borderTopColor: color.neutral.x200,
    backgroundColor: color.neutral.x100,
    boxShadow: `0 2px 3px ${shade('1F')}`,
  },
  pressed: { backgroundColor: color.neutral.x200 },
  buttonText: {
    ...typeface(font.subtitle2),
    flexShrink: 1,
    textAlign: 'center',
    color: color.brand.primary,
  },
  arrow: { width: 16, height: 16 },
});
