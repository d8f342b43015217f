/*
 * Renders the tab of held tasks: the worker's level on top, and below it a loading area, a retry
 * notice, an empty or blocked notice, or the task cards. useHeldTasks supplies the data, and
 * useTaskActions receives that same list object and supplies what the buttons do. Pressing a card
 * button goes to onPressAction; when that leaves a taskToCancel, the cancel dialog opens over the
 * content.
 */
import { StyleSheet, View } from 'react-native';
import { OrderIdListProvider } from '@/app-components/orders/OrderIdListProvider';
import { QoButton } from '@/app-components/QoButton';
import { REWARD_STATUS } from '@/app-components/rewards/design';
import { ReservationHeader } from '@/app-components/rewards/ReservationHeader';
import { appFonts } from '@/app-components/tasks/fonts';
import { TaskList } from '@/app-components/tasks/TaskList';
import { Loading } from '@/components/Loading';
import { LoadingArea } from '@/components/LoadingArea';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { expandOrderIdListConfig } from '@/screens/orders-handler/shared/orderIdLists';
import { ModalCancelOrder } from '@/screens/quests/shared/ModalCancelOrder';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { testids } from '@/theme/testids';
import { Centred, LoadFailed } from '../views';
import { useHeldTasks } from './useHeldTasks';
import { useTaskActions } from './useTaskActions';

const ids = testids.reservationsScreen;

type Props = {
  navigation: ScreenNavigation<'ReservationsScreen'>;
  /**
   * Passed to useHeldTasks, which loads on focus only while this is true.
   */
  isOpen: boolean;
  onPressRanking: () => void;
};

/** The tasks that the worker holds at all stores, under the worker's level. */
export function TasksReservationsTab({ navigation, isOpen, onPressRanking }: Props) {
  const list = useHeldTasks(isOpen);
  // Needs the result of useHeldTasks, so the two hooks must stay in this order.
  const actions = useTaskActions(list);
  const { status, cards, ranking } = list;

  // The status has to be checked before the cards. During the first load and after its failure the
  // cards are empty as well, and the worker would be told that there are no tasks.
  function renderContent() {
    if (status === 'loading') return <LoadingArea />;
    if (status === 'failed') return <LoadFailed onRetry={list.reload} />;
    if (cards.length === 0) {
      // The block is announced only when no cards are held; a blocked worker with tasks still sees
      // them. Until the ranking arrives it is undefined, and the ordinary empty notice is shown.
      if (ranking?.isBlocked) return <Blocked />;
      return <NoTasks onPressMap={() => navigation.navigate('StoresScreen')} />;
    }
    // The provider wraps just the list, so the other views are rendered outside its context.
    return (
      <OrderIdListProvider config={expandOrderIdListConfig}>
        <TaskList
          {...appFonts}
          tasks={cards}
          isConnected={list.isConnected}
          onPressHandler={actions.onPressAction}
          onRefreshData={actions.onRefresh}
          containerStyle={styles.list}
        />
      </OrderIdListProvider>
    );
  }

  // The header does not depend on the status of the tasks, since the ranking is loaded separately.
  // Until it arrives, or if it fails at first, the header shows Bronze and zeros. The dialog is
  // mounted only while there is a task to cancel, so it starts afresh for each one.
  return (
    <View style={styles.tab}>
      <ReservationHeader
        rewardLevel={ranking ? ranking.rankTitle : REWARD_STATUS.Bronze}
        limitOfBookings={ranking?.limitOfBookings ?? 0}
        currentBookings={ranking?.reserved ?? 0}
        completedBookings={ranking?.completed ?? 0}
        textOne={strings.maximum_reserve}
        textTwo={strings.current_reserves}
        textThree={strings.reservations_fulfilled}
        buttonText={strings.reservation_fulfillment}
        normalTextStyle={appFonts.regularFont}
        valuesTextStyle={appFonts.boldFont}
        valuesWeightTextStyle={appFonts.boldWeight}
        buttonFontStyle={appFonts.boldFont}
        buttonWeightFontStyle={appFonts.boldWeight}
        onPressHandler={onPressRanking}
      />
      {renderContent()}
      {actions.taskToCancel ? (
        <ModalCancelOrder
          navigation={navigation}
          task={actions.taskToCancel}
          onDismiss={actions.onDismissCancel}
          onCancel={actions.onConfirmCancel}
        />
      ) : null}
      {actions.isLoading ? <Loading /> : null}
    </View>
  );
}

/**
 * Offers no button to the map, unlike the ordinary empty notice: the text tells the worker that
 * reserving has to wait.
 */
const Blocked = () => (
  <Centred>
    <QoText isCentred type="heading5" color={color.negative.x700}>
      {strings.not_fulfilled_reservations}
    </QoText>
    <QoText isCentred color={color.negative.x700}>
      {strings.cant_reserve_until}
    </QoText>
  </Centred>
);

/**
 * The test id sits on the text of this notice alone, so finding it proves that the list is really
 * empty, not blocked, loading or failed.
 */
const NoTasks = ({ onPressMap }: { onPressMap: () => void }) => (
  <Centred>
    <QoText isCentred testID={ids.empty}>
      {strings.emptyReservations}
    </QoText>
    <QoButton
      type="text"
      label={strings.goToMap.toUpperCase()}
      onPress={onPressMap}
      testID={ids.goToMapButton}
    />
  </Centred>
);

const styles = StyleSheet.create({
  tab: { flex: 1, backgroundColor: color.neutral.x200 },
  list: { flex: 1 },
});
