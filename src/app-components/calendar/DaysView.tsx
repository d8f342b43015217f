/*
 * Lays out a month as a wrapping grid: a row of weekday initials, then a cell for each day that
 * `createMonthList` returns. Cells keep no state; their look is worked out on each render from the
 * selection, limits and page in `calendar`. It has two layers, a band across the cell for a range
 * and a circle with the number on top. A press is passed to `calendar.pressDay` whatever the day's
 * look, so that function decides what it does.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { selectedButton } from '@/platform/display/selectedButton';
import { tokens } from '@/theme/tokens';
import { componentTheme } from '../theme';
import { monthNames, weekdayNames } from './dateNames';
import { createMonthList, type Day, sameDay } from './days';
import { isBlocked, isInRange, isOutside } from './selection';
import { type Calendar } from './useCalendar';

const { color, font } = tokens.qo;

export function DaysView({ calendar }: { calendar: Calendar }) {
  // The key includes the month because a number such as 28 can occur twice when days of a
  // neighbouring month fill up the grid.
  return (
    <View style={styles.grid}>
      {weekdayNames().map((name) => (
        <View key={name} style={styles.cell}>
          <Text aria-label={name} style={styles.weekday}>
            {name.charAt(0).toUpperCase()}
          </Text>
        </View>
      ))}
      {createMonthList(calendar.page).map((day) => (
        <DayCell key={`${day.month}-${day.day}`} day={day} calendar={calendar} />
      ))}
    </View>
  );
}

/**
 * A day's `month` counts from 1, while `monthNames()` and `page.month` count from 0. Month 3
 * therefore reads `monthNames()[2]` here and matches a `page.month` of 2 in `numberStyle`.
 */
function DayCell({ day, calendar }: { day: Day; calendar: Calendar }) {
  const { start, end } = calendar.selection;
  // Only the two ends of a range get the circle and are announced as selected; the days between
  // them get the band and the selected text style.
  const isSelected = sameDay(day, start) || sameDay(day, end);

  return (
    <Pressable
      role="button"
      aria-label={`${day.day} ${monthNames()[day.month - 1]}`}
      {...selectedButton(isSelected)}
      onPress={() => calendar.pressDay(day)}
      style={[styles.cell, bandStyle(day, calendar)]}
      testID={componentTheme.testids.qoCalendar.dayItem}
    >
      <View style={[styles.circle, isSelected && styles.selectedCircle]}>
        <Text style={[styles.number, numberStyle(day, calendar)]}>{day.day}</Text>
      </View>
    </Pressable>
  );
}

/** The band that joins the two ends of a range, rounded at each. */
function bandStyle(day: Day, { selection }: Calendar) {
  const { start, end } = selection;
  // With just one end chosen there is no range to join, so the circle alone marks the day.
  if (!start || !end) return undefined;
  const first = sameDay(day, start);
  const last = sameDay(day, end);
  if (!first && !last && !isInRange(day, selection)) return undefined;
  // If a range starts and ends on the same day, both roundings apply to its one cell.
  return [styles.band, first && styles.bandStart, last && styles.bandEnd];
}

/**
 * The order of the checks matters: a blocked day stays struck through even within a range, and a
 * day outside the limits stays faint even if selected.
 */
function numberStyle(day: Day, { selection, limits, page }: Calendar) {
  if (isBlocked(day, limits)) return styles.blocked;
  if (isOutside(day, limits)) return styles.faint;
  if (sameDay(day, selection.start) || sameDay(day, selection.end) || isInRange(day, selection)) {
    return styles.selected;
  }
  // `undefined` leaves the base number style. Days of a neighbouring month are faint, unless the
  // check above has already marked them as part of the selection.
  return day.month === page.month + 1 ? undefined : styles.faint;
}

/**
 * Seven cells of 14.25% take 99.75% of the width, which leaves room for rounding; a wider cell
 * could push the seventh day onto the next line.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: {
    width: '14.25%',
    height: 32,
    marginVertical: 4,
    alignItems: 'center',
    justifyContent: 'center',
  },
  weekday: {
    fontFamily: font.body2.family,
    fontSize: font.body2.size,
    fontWeight: font.weight.semibold,
    color: color.neutral.x600,
  },
  band: { backgroundColor: color.neutral.x300 },
  bandStart: { borderTopLeftRadius: 20, borderBottomLeftRadius: 20 },
  bandEnd: { borderTopRightRadius: 20, borderBottomRightRadius: 20 },
  circle: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
  },
  selectedCircle: { backgroundColor: color.neutral.x300 },
  number: {
    fontFamily: font.body2.family,
    fontSize: font.body2.size,
    fontWeight: font.weight.regular,
    color: color.neutral.x700,
  },
  faint: { color: color.neutral.x500 },
  blocked: { color: color.neutral.x500, textDecorationLine: 'line-through' },
  selected: { fontWeight: font.weight.bold, color: color.brand.primary },
});
