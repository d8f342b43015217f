// What a checked-in worker sees with and without a running shift. Only the gallery shows them yet.
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { QoButton } from '@/app-components/QoButton';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { WaitingForTasksView } from '@/screens/orders-handler/shared/WaitingForTasksView';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { image } from '@/theme/images';
import { CalendarNotice } from '../views';

/**
 * Both texts are shown as given, so the caller formats the reservation time. The footer is
 * optional and comes last, below the waiting view.
 */
type WaitingProps = { storeName: string; reservationTime: string; footer?: ReactNode };

export const WaitingForTasksWithReservationView = (props: WaitingProps) => (
  <View style={styles.waiting}>
    <QoText isCentred type="heading5">
      {props.storeName}
    </QoText>
    <QoText isCentred>{props.reservationTime}</QoText>
    <WaitingForTasksView copy={strings.waiting_for_tasks_from} />
    {props.footer}
  </View>
);

/**
 * Asks for navigate alone, so that an object with just this method is enough to show the view.
 */
type EmptyProps = { navigation: Pick<ScreenNavigation, 'navigate'> };

/**
 * The button passes no route parameters, so the booking screen opens without a fixed or
 * preselected store and begins by searching for stores nearby.
 */
export const NoReservationsActiveView = ({ navigation }: EmptyProps) => (
  <CalendarNotice
    picture={image.img.ReservationCalendar}
    title={strings.dontHaveReserves}
    text={strings.makeReserveToReceiveOrders}
  >
    <QoButton
      label={strings.reserveShifts}
      onPress={() => navigation.navigate('BookReservationsScreen')}
    />
  </CalendarNotice>
);

const styles = StyleSheet.create({ waiting: { gap: 4 } });
