/*
 * Decides what the task list screen shows and lays it out. The checks run from the most specific
 * state to the general one: first load, orders-handler layout, trainee without a check-in, no
 * tabs, and finally the tabs with their cards. All data and handlers come from the screen logic;
 * only the selected tab index is kept here.
 */
import { Image, StyleSheet, View } from 'react-native';
import { OrderIdListProvider } from '@/app-components/orders/OrderIdListProvider';
import { appFonts } from '@/app-components/tasks/fonts';
import { TaskList } from '@/app-components/tasks/TaskList';
import { LoadingArea } from '@/components/LoadingArea';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { UserTypeId } from '@/model/User';
import { expandOrderIdListConfig } from '@/screens/orders-handler/shared/orderIdLists';
import { WaitingForTasksView } from '@/screens/orders-handler/shared/WaitingForTasksView';
import { RESERVATION_FLAG } from '@/services/quests/constants';
import { initialQuestsScreenTabs } from '@/services/quests/tabs';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';
import { isConnectedUser } from '@/utils';
import { EmptyList } from './EmptyList';
import { SearchBox } from './SearchBox';
import { CheckinView } from './shared/CheckinView';
import { Tab } from './Tab';
import { TaskTabs } from './TaskTabs';
import { type TaskTab, useTabIndex } from './useCards';
import { type QuestsScreenLogic } from './useQuestsScreen';

type Props = { logic: QuestsScreenLogic };

/** The store's tasks, or the loader or check-in prompt that precedes them. */
export function QuestsContent({ logic, firstTab }: Props & { firstTab?: number }) {
  const { state, handler, tabs, cards } = logic;
  const { showOrderHandlersLayout, userCheckedIn } = handler.state;

  // Offline, the first request may not finish, so the loader is skipped and a later branch, such
  // as the empty list, can explain the state.
  if (state.isFirstRequest && !logic.isOffline) {
    return <LoadingArea />;
  }
  // The checked-in case has to come first, since the next branch takes everything else in this
  // layout. Neither reaches the empty list below.
  if (showOrderHandlersLayout && userCheckedIn) return <OwnOrders logic={logic} />;
  if (showOrderHandlersLayout) {
    // The booking button needs at least one shift that is still open, and it goes away once the
    // bookings are displayed. With one OPEN and one RESERVED shift it is shown; with only the
    // RESERVED one it is not.
    const shifts = cards.filter(({ type }) => type === RESERVATION_FLAG);
    return (
      <>
        <CheckinPrompt
          logic={logic}
          isCompact={state.showBookingTasks}
          showBookingButton={
            !state.showBookingTasks && shifts.some(({ status }) => status === 'OPEN')
          }
        />
        {state.showBookingTasks ? <BookingTasks logic={logic} /> : null}
      </>
    );
  }
  // A trainee without any tabs goes on to the empty list, which offers a retry instead of a
  // check-in.
  if (logic.userTypeId === UserTypeId.TRAINEE && !userCheckedIn && tabs.length > 0) {
    return <CheckinPrompt logic={logic} />;
  }
  if (tabs.length === 0) return <EmptyList logic={logic} />;
  // Searching is offered here only after a check-in.
  return (
    <>
      {userCheckedIn ? <SearchBox text={state.search} onChange={logic.onChangeSearch} /> : null}
      <Tabs logic={logic} tabs={tabs} firstTab={firstTab} />
    </>
  );
}

type CheckinPromptProps = Props & { isCompact?: boolean; showBookingButton?: boolean };

function CheckinPrompt({ logic, ...rest }: CheckinPromptProps) {
  const { handler, bannerInset } = logic;
  // The compact form gives up flex so that the booking list below can take the remaining height.
  // The bottom padding keeps the content clear of the banner.
  return (
    <View style={[rest.isCompact ? null : styles.shared, { paddingBottom: bannerInset }]}>
      <CheckinView
        {...rest}
        hideConnectButton={handler.state.hideConnectButton}
        showCheckInPopup={handler.showCheckInPopup}
        bookingTasks={logic.onPressBooking}
      />
    </View>
  );
}

function Tabs({ logic, tabs, firstTab }: Props & { tabs: readonly TaskTab[]; firstTab?: number }) {
  // The index belongs to this component, so it is lost when another branch replaces the tabs.
  const [index, setIndex] = useTabIndex(tabs, firstTab);
  const { userCheckedIn, showCrossCheckinLayout } = logic.handler.state;
  return (
    <TaskTabs
      tabs={tabs}
      index={index}
      onIndexChange={setIndex}
      renderTab={({ key, cards }) => (
        <Tab
          key={`tab_${key}`}
          isLoading={logic.state.isLoading}
          isConnected={isConnectedUser(userCheckedIn, showCrossCheckinLayout)}
          formattedQuests={cards}
          userTypeId={logic.userTypeId}
          bannerInset={logic.bannerInset}
          questActionHandler={logic.onPressAction}
          fetchQuests={logic.onRefresh}
          onPressCallHandler={logic.onPressCallHandler}
        />
      )}
    />
  );
}

/** In the orders-handler layout the list shows only the worker's own orders. */
function OwnOrders({ logic }: Props) {
  const { state, handler, cards } = logic;
  // The two connection flags are taken out, and the rest of the handler state feeds the waiting
  // view.
  const { userCheckedIn, showCrossCheckinLayout, ...orders } = handler.state;
  const hasOrders = cards.length > 0;
  // This is the list's header, so it scrolls with the orders. With orders present it shrinks to
  // the summary and adds the divider and the heading; without them it is the whole content.
  const waiting = (
    <>
      <WaitingForTasksView
        summary={orders.ordersHandlerSummary ? orders.summary : null}
        copy={hasOrders ? strings.waiting_for_more_tasks_from : strings.waiting_for_tasks_from}
        forceAssignments={orders.forceAssignments}
        pendingTasks={orders.pendingTasks}
        pendingNextSlotTasks={orders.pendingNextSlotTasks}
        onlySummary={hasOrders}
      />
      {hasOrders ? (
        <>
          <Image
            source={image.img.Divider}
            resizeMode="stretch"
            style={styles.divider}
            testID={testids.orderHandler.checkInImage}
          />
          <QoText type="subtitle1" style={styles.heading}>
            {strings.tasks_in_progress}
          </QoText>
        </>
      ) : null}
    </>
  );
  return (
    <OrderIdListProvider config={expandOrderIdListConfig}>
      <TaskList
        tasks={cards}
        ListHeaderComponent={waiting}
        isLoading={state.isLoading}
        isConnected={isConnectedUser(userCheckedIn, showCrossCheckinLayout)}
        {...appFonts}
        onPressHandler={logic.onPressAction}
        onPressCallHandler={logic.onPressCallHandler}
        onRefreshData={logic.onRefresh}
        // Leave room for the sticky "book a shift" toast.
        ListFooterComponent={
          state.isReservationsActive ? <View style={styles.toastSpacer} /> : undefined
        }
        containerStyle={styles.shared}
      />
    </OrderIdListProvider>
  );
}

/** Bookable shifts, shown before the worker checks in. */
function BookingTasks({ logic }: Props) {
  const bookings = logic.tabs.filter(({ key }) => key === RESERVATION_FLAG);
  // Without shifts, the booking tab from the initial set is shown with no cards. Tabs therefore
  // still gets its tab, and the search box stays in place when a search matches nothing.
  const none = initialQuestsScreenTabs
    .filter(({ key }) => key === RESERVATION_FLAG)
    .map((tab) => ({ ...tab, cards: [] }));
  return (
    <View style={styles.shared}>
      <SearchBox text={logic.state.search} onChange={logic.onChangeSearch} />
      <Tabs logic={logic} tabs={bookings.length > 0 ? bookings : none} />
    </View>
  );
}

const styles = StyleSheet.create({
  shared: { flex: 1 },
  toastSpacer: { height: 140 },
  divider: { width: '100%', height: 2, marginVertical: 12 },
  heading: { marginHorizontal: 16, marginBottom: 8 },
});
