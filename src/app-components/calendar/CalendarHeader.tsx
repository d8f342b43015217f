/*
 * Shows the title of the calendar's current page and the buttons that move through it. The view
 * decides which buttons appear: the days view has them all, the months view drops the two arrows,
 * and the years view drops the view switch. State and navigation belong to the `calendar` object;
 * this code reads its flags and hands its functions to the buttons.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { type Glyph } from '@/theme/glyphs';
import { tokens } from '@/theme/tokens';
import { hitSlopFor } from '../hitSlop';
import { Icon } from '../Icon';
import { componentTheme } from '../theme';
import { monthNames } from './dateNames';
import { type Calendar } from './useCalendar';

const { color, font, space } = tokens.qo;
const { string, testids } = componentTheme;
const ids = testids.qoCalendar;

export function CalendarHeader({ calendar }: { calendar: Calendar }) {
  const { view, page, canGoBack, canGoOn } = calendar;
  // `page.month` counts from 0, as it indexes `monthNames()`: month 2 gives the third name,
  // followed by the year. The other two views show the year alone.
  const title = view === 'days' ? `${monthNames()[page.month]} ${page.year}` : String(page.year);

  // The flexible gap pushes the arrows and the close button to the far end of the row. An arrow
  // that cannot be used is disabled and not removed, so the other buttons keep their place.
  return (
    <View style={styles.row}>
      <Text style={styles.title}>{title}</Text>
      {view === 'years' ? null : (
        <HeaderButton
          icon="chevron-down"
          label={title}
          onPress={calendar.switchView}
          testID={ids.viewSelectionButton}
        />
      )}
      <View style={styles.gap} />
      {view === 'months' ? null : (
        <>
          <HeaderButton
            icon="chevron-left"
            label={string.back}
            disabled={!canGoBack}
            onPress={calendar.goBack}
            testID={ids.previousButton}
          />
          <HeaderButton
            icon="chevron-right"
            label={string.next}
            disabled={!canGoOn}
            onPress={calendar.goOn}
            testID={ids.nextButton}
          />
        </>
      )}
      <HeaderButton
        icon="close"
        size={24}
        label={string.close}
        onPress={calendar.close}
        testID={ids.closeButton}
      />
    </View>
  );
}

/**
 * `label` is required because the button shows only an icon, which is hidden from screen readers.
 */
type HeaderButtonProps = {
  icon: Glyph;
  size?: number;
  label: string;
  disabled?: boolean;
  onPress: () => void;
  testID: string;
};

/**
 * `size` sets the icon and the slop above and below the button, but not the button's own minimum
 * of 40 by 40.
 */
function HeaderButton({ icon, size = 18, label, disabled, onPress, testID }: HeaderButtonProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      hitSlop={{ top: hitSlopFor(size), bottom: hitSlopFor(size) }}
      onPress={onPress}
      style={styles.button}
      testID={testID}
    >
      <Icon name={icon} size={size} color={disabled ? color.neutral.x400 : color.neutral.x600} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: space.x2 },
  title: {
    fontFamily: font.subtitle1.family,
    fontSize: font.subtitle1.size,
    fontWeight: font.weight.bold,
    color: color.neutral.x700,
    textTransform: 'capitalize',
  },
  gap: { flex: 1 },
  // A comfortable touch target; the icon itself stays small.
  button: { minWidth: 40, minHeight: 40, alignItems: 'center', justifyContent: 'center' },
});
