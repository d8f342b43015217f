/*
 * Draws a legend and one stacked bar per day, with red for unfulfilled above green for completed
 * reservations. FulfillmentGraphics collects the font props and hands them on to BarGraphic, which
 * asks segmentHeights for the two heights and prints each count inside its segment. The segments
 * and the frame around them both go through rem, so they share one scale.
 */
import { StyleSheet, Text, View } from 'react-native';
import { face, typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { type CardFonts, fontStyles } from '../tasks/fonts';
import { componentTheme } from '../theme';
import { barHeight, getDay, segmentHeights, type WeekDayFulfillment } from './fulfillment';

const { string, testids } = componentTheme;
const { color, font, space } = tokens.qo;

type Props = CardFonts & {
  /**
   * Drawn in the order given. The weekday serves as the React key, so it must not occur twice.
   */
  weekData: readonly WeekDayFulfillment[];
  /**
   * The left text labels the green square and the right one the red, so replacements must keep
   * that meaning.
   */
  leftIndicatorText?: string;
  rightIndicatorText?: string;
};

/** A bar chart of the week's fulfilled and unfulfilled reservations. */
export function FulfillmentGraphics({
  weekData,
  leftIndicatorText = string.reservationsCompleted,
  rightIndicatorText = string.reservationsUnfulfilled,
  ...fonts
}: Props) {
  const { regular } = fontStyles(fonts);
  return (
    <View style={styles.graph} testID={testids.reservations.fullfillmentGraphic}>
      <View style={styles.legend}>
        <View style={[styles.square, styles.green]} />
        <Text style={[styles.legendText, regular]}>{leftIndicatorText}</Text>
        <View style={[styles.square, styles.red]} />
        <Text style={[styles.legendText, regular]}>{rightIndicatorText}</Text>
      </View>
      <View style={styles.bars}>
        {weekData.map((dayData) => (
          <BarGraphic key={dayData.weekday} dayData={dayData} {...fonts} />
        ))}
      </View>
    </View>
  );
}

function BarGraphic({ dayData, ...fonts }: CardFonts & { dayData: WeekDayFulfillment }) {
  const { regular, boldFamily } = fontStyles(fonts);
  // Without heights the frame stays empty, but the weekday and the date below it are still drawn.
  const heights = segmentHeights(dayData);
  // Limits the font size to the segment's height, with font.size.x14 as the ceiling. A scaled
  // height of 0 gives a size of 1, and a null count leaves the text empty.
  const count = (value: number | null | undefined, height: number) => (
    <Text
      adjustsFontSizeToFit
      numberOfLines={1}
      style={[styles.count, boldFamily, { fontSize: Math.min(font.size.x14, rem(height) || 1) }]}
    >
      {value}
    </Text>
  );
  return (
    <View style={styles.day}>
      <View style={styles.bar}>
        {heights ? (
          <>
            <View style={[styles.segment, styles.red, styles.end, { height: rem(heights.red) }]}>
              {count(dayData.unfulfilledTasks, heights.red)}
            </View>
            <View style={[styles.segment, styles.green, { height: rem(heights.green) }]}>
              {count(dayData.completedTasks, heights.green)}
            </View>
          </>
        ) : null}
      </View>
      <Text style={[styles.initial, regular]}>{getDay(dayData.weekday).toUpperCase()}</Text>
      <Text style={[styles.date, regular]}>{dayData.date}</Text>
    </View>
  );
}

/**
 * The red segment aligns its count to the bottom, next to the green one. The frame and the
 * segments clip whatever is taller than they are.
 */
const styles = StyleSheet.create({
  graph: { gap: space.x4, paddingVertical: space.x5 },
  legend: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.x2 },
  square: { width: 12, height: 12, marginLeft: space.x2 },
  legendText: { ...typeface(font.body3), color: color.neutral.x600 },
  green: { backgroundColor: color.positive.x700 },
  red: { backgroundColor: color.negative.x700 },
  bars: { flexDirection: 'row', justifyContent: 'center' },
  day: { width: rem(40), marginHorizontal: rem(4) },
  bar: { height: rem(barHeight), overflow: 'hidden', backgroundColor: color.neutral.x200 },
  segment: { overflow: 'hidden' },
  end: { justifyContent: 'flex-end' },
  count: { ...face(font.subtitle1), textAlign: 'center', color: color.neutral.x100 },
  initial: {
    ...typeface(font.subtitle1),
    marginTop: space.x1,
    textAlign: 'center',
    color: color.neutral.x700,
  },
  date: { ...typeface(font.body3), textAlign: 'center', color: color.neutral.x500 },
});
