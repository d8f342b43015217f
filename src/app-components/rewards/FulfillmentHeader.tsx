/*
 * Lays out the worker's badge, the fulfilment rate with its period, and the two reservation counts
 * side by side. It holds no state and formats nothing: the dates and numbers are printed as the
 * props supply them. The level is used twice, by Badge for the medal and through getBadgeInfo for
 * the colour of the rate.
 */
import { StyleSheet, Text, type TextStyle, View } from 'react-native';
import { shade } from '@/theme/color';
import { typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { fontStyles } from '../tasks/fonts';
import { componentTheme } from '../theme';
import { Badge } from './Badge';
import { getBadgeInfo } from './design';

const { string } = componentTheme;
const ids = componentTheme.testids.reservations;
const { color, font, space } = tokens.qo;

type Props = {
  rewardLevel?: string | null;
  /** A percentage. */
  fulfillmentRate?: number | null;
  /**
   * Both dates are printed as they are, next to the words from the string table, so they must come
   * formatted for display.
   */
  startDate?: string | null;
  endDate?: string | null;
  /**
   * A count that is null or undefined leaves its line blank, whereas 0 is printed.
   */
  completedTasks?: number | null;
  unfulfilledTasks?: number | null;
  /**
   * Goes to the captions and the period; valueFont and boldWeight go to the rate and both counts.
   */
  textFont?: string;
  valueFont?: string;
  boldWeight?: TextStyle['fontWeight'];
};

/** The worker's level and fulfilment rate in the current period. */
export function FulfillmentHeader(props: Props) {
  const { rewardLevel, textFont, valueFont, boldWeight } = props;
  const { regular, bold } = fontStyles({ regularFont: textFont, boldFont: valueFont, boldWeight });
  // A level without a text colour falls back to neutral. The colour stands last in the rate's
  // style array, so it wins over the typeface and the bold style.
  const { badgeTextColor = color.neutral.x700 } = getBadgeInfo(rewardLevel);
  return (
    <View style={styles.band}>
      <Badge rewardLevel={rewardLevel} size={56} testID={ids.fulfillmentBadge} />
      <View style={styles.summary}>
        <Text style={[styles.text, regular]}>{string.fulfillment}</Text>
        <Text style={[styles.rate, bold, { color: badgeTextColor }]} testID={ids.fulfillmentRate}>
          {props.fulfillmentRate}%
        </Text>
        <Text style={[styles.text, regular]}>
          {string.from}
          {props.startDate}
          {string.to}
          {props.endDate}
        </Text>
      </View>
      <View style={styles.counts}>
        <Text style={[styles.count, styles.positive, bold]} testID={ids.completed}>
          {props.completedTasks}
        </Text>
        <Text style={[styles.text, styles.positive, regular]}>{string.reservationsCompleted}</Text>
        <Text style={[styles.count, styles.second, styles.negative, bold]} testID={ids.unfulfilled}>
          {props.unfulfilledTasks}
        </Text>
        <Text style={[styles.text, styles.negative, regular]}>
          {string.reservationsUnfulfilled}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rem(8),
    padding: rem(12),
    backgroundColor: color.neutral.x100,
    boxShadow: `0 2px 3px ${shade('1F')}`,
  },
  summary: { flex: 1, alignItems: 'center' },
  text: { ...typeface(font.body3), textAlign: 'center', color: color.neutral.x600 },
  rate: typeface(font.heading1),
  counts: {
    alignItems: 'center',
    paddingLeft: rem(12),
    borderLeftWidth: 1,
    borderLeftColor: color.neutral.x300,
  },
  count: typeface(font.heading4),
  second: { marginTop: space.x2 },
  positive: { color: color.positive.x700 },
  negative: { color: color.negative.x700 },
});
