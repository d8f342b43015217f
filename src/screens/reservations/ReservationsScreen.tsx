/*
 * Shows the worker's reservations, either as two tabs for shifts and tasks or, without shift
 * reservations, as the tasks list alone. The selected index drives the tab view and also tells
 * each list whether it is open. Two route parameters work as one-time commands: `goToRanking`
 * opens the ranking page and `opensTasks` selects the tasks tab. Each is set back to false when it
 * is used, so that a later link can trigger it again.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { TabBar, TabView } from 'react-native-tab-view';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { clipped } from '@/platform/display/clipped';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession, userDataOf } from '@/services/session';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { face, font } from '@/theme/font';
import { testids } from '@/theme/testids';
import { analyticsTrack } from '@/utils';
import { ShiftsReservationsTab } from './shifts/ShiftsReservationsTab';
import { TasksReservationsTab } from './tasks/TasksReservationsTab';
import { Page } from './views';

const ids = testids.reservationsScreen;

/** What the worker holds: tasks, and shifts too if the worker has shift reservations. */
export function ReservationsScreen({ navigation, route }: ScreenProps<'ReservationsScreen'>) {
  const session = useSession();
  const [index, setIndex] = useState(0);

  const { openReservationInfo } = useStable({
    openReservationInfo() {
      navigation.navigate('ReservationsInfoGraph', { userData: userDataOf(session) });
      analyticsTrack('reservation_ranking');
    },
  });

  // The flag is cleared before the ranking opens. The effect then runs again with `false` and
  // stops at its first line, so coming back from the ranking does not reopen it, and a new `true`
  // counts as a change.
  const goToRanking = route.params?.goToRanking;
  useEffect(() => {
    if (!goToRanking) return;
    navigation.setParams({ goToRanking: false });
    openReservationInfo();
  }, [goToRanking, navigation, openReservationInfo]);

  const opensTasks = route.params?.opensTasks;
  useEffect(() => {
    if (!opensTasks) return;
    navigation.setParams({ opensTasks: false });
    // The tasks tab is the second entry of `routes`. Without shift reservations the index has no
    // visible effect, as the tab view is not rendered.
    setIndex(1);
  }, [opensTasks, navigation]);

  // A function, because the same list is used in two places: on its own, where it is always open,
  // and in the tab view, where it is open only at index 1.
  const tasksTab = (isOpen: boolean) => (
    <TasksReservationsTab
      navigation={navigation}
      isOpen={isOpen}
      onPressRanking={openReservationInfo}
    />
  );
  if (!session.isReservationsActive) return <Page>{tasksTab(true)}</Page>;

  // The order is fixed by the numbers used elsewhere: 0 stands for the shifts and 1 for the tasks,
  // both in `isOpen` and in the effect for `opensTasks`.
  const routes = [
    { key: 'shiftsReservation', title: strings.shiftReservationTabTitle, testID: ids.shiftsTab },
    { key: 'taskReservation', title: strings.taskReservationTabTitle, testID: ids.tasksTab },
  ];
  return (
    <Page>
      <TabView
        navigationState={{ index, routes }}
        onIndexChange={setIndex}
        renderScene={({ route: { key } }) =>
          key === 'shiftsReservation' ? (
            <TrackedTab event="SELECT_SHIFT_RESERVATION">
              <ShiftsReservationsTab navigation={navigation} isOpen={index === 0} />
            </TrackedTab>
          ) : (
            <TrackedTab event="SELECT_TASK_RESERVATION">{tasksTab(index === 1)}</TrackedTab>
          )
        }
        renderTabBar={(props) => (
          <TabBar
            {...props}
            activeColor={color.brand.primary}
            inactiveColor={color.neutral.x500}
            style={styles.bar}
            indicatorStyle={styles.indicator}
          />
        )}
        commonOptions={{ labelStyle: styles.label }}
        initialLayout={{ width: dims.screenWidth }}
        swipeEnabled={false}
        style={clipped}
        lazy
      />
    </Page>
  );
}

/** Sends the event on every render of the tab, not only when it is selected. */
function TrackedTab({ event, children }: { event: string; children: ReactNode }) {
  // The missing dependency array makes the effect run after each render. Adding one would change
  // how many events are sent.
  useEffect(() => {
    analyticsTrack(event, { source: 'VIEW_RESERVATIONS' });
  });
  return children;
}

/**
 * `elevation` and `shadowOpacity` remove the tab bar's shadow on Android and iOS, leaving the
 * border as the only dividing line.
 */
const styles = StyleSheet.create({
  bar: {
    borderBottomWidth: 1,
    borderBottomColor: color.neutral.x300,
    backgroundColor: color.neutral.x100,
    elevation: 0,
    shadowOpacity: 0,
  },
  indicator: { height: 3, backgroundColor: color.brand.primary },
  label: { ...face(font.heading6), fontWeight: font.weight.bold },
});
