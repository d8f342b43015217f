import { StyleSheet, View } from 'react-native';
import { Container } from '@/components/container/Container';
import { Loading } from '@/components/Loading';
import { strings } from '@/locales';
import { type QuestsScreenParams } from '@/model/routeParams/marketplace';
import { isHeldBy } from '@/screens/orders-handler/shared/invitationRules';
import { OrdersHandlerPopups } from '@/screens/orders-handler/shared/OrdersHandlerPopups';
import { PenaltyView } from '@/screens/orders-handler/shared/PenaltyView';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { color, translucent } from '@/theme/color';
import { testids } from '@/theme/testids';
import { getSlotTimeString } from '@/utils';
import { Notices } from './Notices';
import { QuestsContent } from './QuestsContent';
import { QuestsScreenHeader } from './QuestsScreenHeader';
import { InfoRibbon } from './shared/InfoRibbon';
import { StoreListHeader } from './StoreListHeader';
import { type QuestsScreenLogic, useQuestsScreen } from './useQuestsScreen';

/** After ignoring this many invitations in a row, the worker gets no more that day. */
const maxIgnoredTasks = 3;

const penaltyText = () =>
  strings.you_ignore_consecutive_tasks_you_wont_receive_tasks_until_tomorrow(maxIgnoredTasks);

/** Translucent, so that the list stays visible under the loader. */
const overlayColor = translucent(color.neutral.x100, 'CC');

export function QuestsScreen({ navigation, route }: ScreenProps<'QuestsScreen'>) {
  const { userId, userTypeId } = useSession();
  if (!route.params) return null;
  // The platform can change the worker's type while the list is open. A logout empties the session.
  const params = userId ? { ...route.params, userTypeId } : route.params;
  // The Reservations tab can point an open list at another store.
  return <StoreTasks key={params.store.id} navigation={navigation} params={params} />;
}

type Props = { navigation: ScreenProps['navigation']; params: QuestsScreenParams };

function StoreTasks({ navigation, params }: Props) {
  const logic = useQuestsScreen(navigation, params);
  const { state, handler } = logic;
  const { userCheckedIn, showCrossCheckinLayout, supervisorSession, wsUserMeta } = handler.state;
  const isPenalized = (wsUserMeta?.reject_count ?? 0) >= maxIgnoredTasks;
  // Keep the list while the worker holds tasks, which must be finished before checking out, and for
  // a supervisor, who assigns the store's.
  const needsList =
    supervisorSession || state.quests.some((quest) => isHeldBy(quest, params.userId));
  const canGoBack = !userCheckedIn && !params.isDummyTaskType;
  const onBack = () => {
    if (navigation.getState().index > 0) navigation.goBack();
    // A checked-in worker's list takes the map's place. After a check-out by the platform, a payment
    // in another tab can delay the restart, which would bring the map back.
    else navigation.replace('StoresScreen');
  };

  return (
    <Container navigation={navigation} style={styles.screen}>
      <StoreListHeader
        retailerName={params.store.retailer?.name ?? ''}
        userCheckedIn={userCheckedIn}
        hasCheckin={showCrossCheckinLayout}
        onBack={canGoBack ? onBack : undefined}
        onRefresh={() => void logic.onPressRefresh()}
        onToggleCheckin={handler.toggleCheckin}
      />
      <View style={styles.content}>
        {isPenalized && !needsList ? (
          <PenaltyView maxIgnoredTasks={maxIgnoredTasks} />
        ) : (
          <>
            {isPenalized ? <InfoRibbon text={penaltyText()} /> : null}
            <Ribbons logic={logic} />
            <QuestsScreenHeader store={params.store} />
            <QuestsContent logic={logic} firstTab={params.tabIndex} />
          </>
        )}
      </View>
      <OrdersHandlerPopups handler={handler} isFocused={logic.isFocused} />
      <Notices logic={logic} />
      {state.isFullScreenLoading ? (
        <Loading
          backgroundColor={overlayColor}
          text={state.isLocating ? strings.detecting_your_gps_location : undefined}
        />
      ) : null}
    </Container>
  );
}

function Ribbons({ logic }: { logic: QuestsScreenLogic }) {
  const { activeReservation, isReservationsActive, isUserInReservation } = logic.state;
  const { userCheckedIn, userFarFromStore, ...layout } = logic.handler.state;
  const isInShift =
    isReservationsActive &&
    isUserInReservation &&
    userCheckedIn &&
    activeReservation &&
    !layout.showOrderHandlersLayout;
  return (
    <>
      {isInShift ? (
        <InfoRibbon text={strings.shiftInProgress(getSlotTimeString(activeReservation))} />
      ) : null}
      {layout.showCrossCheckinLayout && !userCheckedIn ? (
        <InfoRibbon
          text={strings.check_in_to_start_receiving_orders}
          testID={testids.orderHandler.storeComeback}
        />
      ) : null}
      {layout.showCrossCheckinLayout && userCheckedIn && userFarFromStore ? (
        <InfoRibbon text={strings.you_are_far_from_store_comeback} />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  // The root container reserves space for a navigation header, which this screen does not use.
  screen: {
    flex: 1,
    position: 'relative',
    top: 0,
    width: '100%',
    height: 'auto',
    paddingTop: 0,
    backgroundColor: color.neutral.x100,
  },
  content: { flex: 1, alignSelf: 'stretch', backgroundColor: color.neutral.x100 },
});
