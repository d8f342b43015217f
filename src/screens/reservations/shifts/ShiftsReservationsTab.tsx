/*
 * Renders the reservations tab for shifts: a loading area, a retry notice, an empty notice or the
 * list, with a reserve button in each case. All state lives in useShifts, and the components here
 * only turn it into views. Pressing cancel on an upcoming card calls onPressCancel, which sets
 * isConfirming and so opens the confirmation modal; its two buttons call back into the hook. The
 * modal and the Loading view are rendered beside the content, so they can appear whatever the load
 * status is.
 */
import { type ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { QoCard } from '@/app-components/list/QoCard';
import { QoListItem } from '@/app-components/list/QoListItem';
import { QoButton } from '@/app-components/QoButton';
import { Loading } from '@/components/Loading';
import { LoadingArea } from '@/components/LoadingArea';
import { ModalCancelReservation } from '@/components/modals/ModalCancelReservation';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { storeTitle } from '@/services/format/formatters';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';
import { analyticsTrack, getDateTimeFromReservation } from '@/utils';
import { bookedTag, CalendarNotice, LoadFailed } from '../views';
import { useShifts } from './useShifts';

const { reservationsScreen: screenIds, shiftReservationsTab: ids } = testids;

type Props = { navigation: Pick<ScreenNavigation, 'navigate'>; isOpen: boolean };

export function ShiftsReservationsTab({ navigation, isOpen }: Props) {
  const shifts = useShifts(isOpen);
  const { status, upcoming, previous } = shifts;
  // Both lists also start out empty before the first answer, so this means "no shifts" only
  // together with the status "loaded".
  const isEmpty = upcoming.length + previous.length === 0;

  // Built once because it has two places: inside the empty notice, or below the list, loading area
  // or failure notice. The two branches exclude each other, so it is never shown twice.
  const reserveButton = (
    <QoButton
      label={strings.reserveShifts}
      onPress={() => {
        analyticsTrack('SELECT_RESERVE_SHIFT', { source: 'SHIFT_RESERVATIONS' });
        navigation.navigate('BookReservationsScreen');
      }}
      containerStyle={styles.reserve}
      testID={ids.goToReserveButton}
    />
  );

  // The status "loaded" with no shifts replaces the whole content. Otherwise one of the three
  // status lines applies and the button follows it, so a worker can go and reserve even while the
  // list is loading or has failed.
  return (
    <View style={styles.tab}>
      {status === 'loaded' && isEmpty ? (
        <NoShifts>{reserveButton}</NoShifts>
      ) : (
        <>
          {status === 'loading' ? <LoadingArea /> : null}
          {status === 'failed' ? <LoadFailed onRetry={shifts.reload} /> : null}
          {status === 'loaded' ? <ShiftList {...shifts} /> : null}
          {reserveButton}
        </>
      )}
      {shifts.isConfirming ? (
        <ModalCancelReservation
          titleText={strings.areYouSure}
          contentText={strings.youMayLostThisReserve}
          onConfirm={shifts.onConfirmCancel}
          onCancel={shifts.onKeepShift}
        />
      ) : null}
      {shifts.isLoading ? <Loading /> : null}
    </View>
  );
}

/**
 * The children are optional because the notice has two uses. With no shifts at all it carries the
 * reserve button; above a list of past shifts it stands alone, since the tab already shows that
 * button below the list.
 */
const NoShifts = ({ children }: { children?: ReactNode }) => (
  <CalendarNotice
    picture={image.img.ReservationCalendar}
    title={strings.dontHaveReserves}
    text={strings.makeReserveToReceiveOrders}
  >
    {children}
  </CalendarNotice>
);

/**
 * These are the fields of useShifts that the list needs. The tab spreads the hook's whole result
 * into it, so renaming a field there breaks the list.
 */
type ListProps = {
  upcoming: readonly Quest[];
  previous: readonly Quest[];
  onPressCancel: (shift: Quest) => void;
};

/** Past shifts pile up, so they are the virtualised rows; the few upcoming ones are the header. */
function ShiftList({ upcoming, previous, onPressCancel }: ListProps) {
  // The tab renders this list only if at least one shift exists. With 0 upcoming and 3 previous
  // shifts the header is the notice and the "previous" title, followed by 3 rows; with 2 upcoming
  // and 0 previous it is a title and 2 cards, and there are no rows.
  const header = (
    <>
      {upcoming.length ? (
        <Title text={strings.scheduledShiftsTitle} testID={screenIds.scheduledShiftsTitle} />
      ) : (
        <NoShifts />
      )}
      {upcoming.map((shift, position) => (
        <QoCard
          key={shift.id}
          tags={[bookedTag()]}
          overline={{
            icon: 'clock-outline',
            maxLines: 2,
            title: getDateTimeFromReservation(shift.reservationInfo),
          }}
          title={{ title: storeTitle(shift.store), heading: 5 }}
          sideButtons={[
            {
              label: strings.cancel,
              negativeSideButton: true,
              // Only asks for confirmation. Nothing is sent until the modal's confirm button is
              // pressed.
              onPress: () => onPressCancel(shift),
              testID: ids.cancelReservationButton(`scheduled-${position}`),
            },
          ]}
        />
      ))}
      {previous.length ? (
        <Title text={strings.previousShiftsTitle} testID={screenIds.previousShiftsTitle} />
      ) : null}
    </>
  );
  // Scrolling the header together with the rows needs a single list, so the upcoming cards must
  // stay in ListHeaderComponent rather than in a scroll view around it.
  return (
    <FlatList
      data={previous}
      ListHeaderComponent={header}
      renderItem={({ item }) => (
        <QoListItem
          title={storeTitle(item.store)}
          overline={getDateTimeFromReservation(item.reservationInfo)}
          logo={image.recommendations.Clock}
          icon={null}
        />
      )}
    />
  );
}

const Title = ({ text, testID }: { text: string; testID: string }) => (
  <QoText
    role="heading"
    type="heading6"
    color={color.neutral.x700}
    style={styles.title}
    testID={testID}
  >
    {text}
  </QoText>
);

const styles = StyleSheet.create({
  tab: { flex: 1, backgroundColor: color.neutral.x200 },
  title: { marginHorizontal: 16, marginTop: 16, marginBottom: 8 },
  reserve: { alignSelf: 'stretch', margin: 12 },
});
