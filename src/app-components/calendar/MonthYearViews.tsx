/*
 * Shows the months of a year, or a page of years, as a grid of three columns to choose from. Both
 * views build their options and render them through `OptionCell`. The `calendar` object says which
 * option is selected or disabled and receives the choice, so nothing is stored here.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { selectedButton } from '@/platform/display/selectedButton';
import { tokens } from '@/theme/tokens';
import { componentTheme } from '../theme';
import { monthNames } from './dateNames';
import { type Calendar, YEARS_ON_PAGE } from './useCalendar';

const { color, font } = tokens.qo;
const ids = componentTheme.testids.qoCalendar;

/**
 * The index from `map` is the month counted from 0, and `calendar` is given it unchanged: the
 * third name is month 2. The cell shows the first three letters, while screen readers get the full
 * name.
 */
export function MonthsView({ calendar }: { calendar: Calendar }) {
  return (
    <View style={styles.grid}>
      {monthNames().map((name, month) => (
        <OptionCell
          key={name}
          label={name.slice(0, 3)}
          fullLabel={name}
          selected={month === calendar.selectedMonth}
          disabled={calendar.isMonthOutside(month)}
          onPress={() => calendar.chooseMonth(month)}
          testID={ids.monthItem}
        />
      ))}
    </View>
  );
}

export function YearsView({ calendar }: { calendar: Calendar }) {
  // Consecutive years from `firstYear` on: if that is 2020, steps 0, 1 and 2 give 2020, 2021 and
  // 2022. The last one is `firstYear + YEARS_ON_PAGE - 1`.
  const years = Array.from({ length: YEARS_ON_PAGE }, (_, step) => calendar.firstYear + step);
  return (
    <View style={styles.grid}>
      {years.map((year) => (
        <OptionCell
          key={year}
          label={String(year)}
          selected={year === calendar.selectedYear}
          disabled={calendar.isYearOutside(year)}
          onPress={() => calendar.chooseYear(year)}
          testID={ids.yearItem}
        />
      ))}
    </View>
  );
}

type OptionCellProps = {
  label: string;
  /** Accessibility label for an abbreviated `label`. */
  fullLabel?: string;
  selected: boolean;
  disabled: boolean;
  onPress: () => void;
  testID: string;
};

/**
 * An option can be selected and disabled at once. The selected text style comes last, so its
 * colour then wins, though presses are still ignored. Without `fullLabel`, the visible text names
 * the cell.
 */
function OptionCell({ label, fullLabel, selected, disabled, onPress, testID }: OptionCellProps) {
  return (
    <Pressable
      role="button"
      aria-label={fullLabel}
      {...selectedButton(selected)}
      disabled={disabled}
      onPress={onPress}
      hitSlop={{ top: 8, bottom: 8 }}
      style={styles.cell}
      testID={testID}
    >
      <View style={[styles.pill, selected && styles.selectedPill]}>
        <Text style={[styles.label, disabled && styles.disabled, selected && styles.selectedLabel]}>
          {label}
        </Text>
      </View>
    </Pressable>
  );
}

/**
 * Three cells of 33.33% just fit in a row, and the fourth wraps. The vertical margin of 8 equals
 * the cells' hit slop, so the touch areas of neighbouring rows meet without overlapping; change
 * the two together.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: {
    width: '33.33%',
    height: 32,
    marginVertical: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pill: {
    height: 32,
    minWidth: 64,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 16,
  },
  selectedPill: { backgroundColor: color.neutral.x300 },
  label: {
    fontFamily: font.body2.family,
    fontSize: font.body2.size,
    fontWeight: font.weight.regular,
    color: color.neutral.x700,
    textTransform: 'capitalize',
  },
  disabled: { color: color.neutral.x500 },
  selectedLabel: { fontWeight: font.weight.bold, color: color.brand.primary },
});
