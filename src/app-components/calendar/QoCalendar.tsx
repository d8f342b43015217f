import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppModal } from '@/platform/dialogs/appModal';
import { shade } from '@/theme/color';
import { tokens } from '@/theme/tokens';
import { Backdrop } from '../Backdrop';
import { QoButton } from '../QoButton';
import { componentTheme } from '../theme';
import { type CalendarProps } from './calendar.types';
import { CalendarHeader } from './CalendarHeader';
import { DaysView } from './DaysView';
import { MonthsView, YearsView } from './MonthYearViews';
import { useCalendar } from './useCalendar';

const { color, space } = tokens.qo;

const views = { days: DaysView, months: MonthsView, years: YearsView } as const;

/** Picks one day or, as a filter, an optional date range. */
export function QoCalendar(props: CalendarProps) {
  const calendar = useCalendar(props);
  const paddingBottom = space.x4 + useSafeAreaInsets().bottom;
  const CurrentView = views[calendar.view];

  return (
    <AppModal visible={props.visible}>
      <View style={styles.backdrop} testID={props.testID}>
        {props.visible ? <Backdrop onPress={calendar.close} /> : null}
        <View style={[styles.panel, { paddingBottom }]}>
          <CalendarHeader calendar={calendar} />
          <CurrentView calendar={calendar} />
          <QoButton
            size="medium"
            label={componentTheme.string.confirm}
            disabled={!calendar.canConfirm}
            onPress={calendar.confirm}
            containerStyle={styles.confirm}
            testID={componentTheme.testids.qoCalendar.confirmButton}
          />
        </View>
      </View>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'flex-end', backgroundColor: shade('66') },
  panel: {
    padding: space.x4,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: color.neutral.x100,
  },
  confirm: { alignSelf: 'stretch', marginTop: space.x3 },
});
