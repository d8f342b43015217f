/*
 * Asks the worker to confirm one slot before it is booked, in a sheet at the bottom of the screen.
 * It keeps no state and sends no request: its texts come in as props and its buttons call back to
 * the parent, which closes the sheet or starts the booking.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { QoButton } from '@/app-components/QoButton';
import { ModalBottom } from '@/components/modals/ModalBottom';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { CONTENT_SPACING } from '@/theme/screenMetrics';
import { testids } from '@/theme/testids';

const ids = testids.bookReservationsScreen;

type Props = {
  storeName: string;
  timeSpan: string;
  warning: string;
  onConfirm: () => void;
  onClose: () => void;
};

/**
 * Cancel and the sheet's own closing share onClose, so the parent cannot tell them apart. The
 * warning row is drawn without a condition: its icon shows even beside an empty text, so any
 * fallback wording has to come from the caller.
 */
export function BookingConfirmation({ storeName, timeSpan, warning, onConfirm, onClose }: Props) {
  return (
    <ModalBottom onClose={onClose}>
      <View style={styles.sheet}>
        <QoText isCentred role="heading" type="heading4" color={color.neutral.x700}>
          {strings.confirmBooking}
        </QoText>
        <QoText isCentred>{strings.bookingInStoreNamed(storeName)}</QoText>
        <QoText isCentred type="heading4" color={color.neutral.x700}>
          {timeSpan}
        </QoText>
        <View style={styles.warning}>
          <Icon name={icons.alertCircle} size={20} color={color.warning.x700} />
          <QoText type="body3" style={styles.warningText}>
            {warning}
          </QoText>
        </View>
        <QoButton
          size="medium"
          label={strings.confirm}
          onPress={onConfirm}
          containerStyle={styles.button}
          testID={ids.confirmBookReservationButton}
        />
        <QoButton
          type="text"
          size="large"
          label={strings.cancel}
          onPress={onClose}
          containerStyle={styles.button}
          testID={ids.cancelBookReservationButton}
        />
      </View>
    </ModalBottom>
  );
}

/**
 * In the warning row, flex: 1 gives the text the width left beside the icon, so a long warning
 * wraps instead of running out of the sheet.
 */
const styles = StyleSheet.create({
  sheet: { gap: 16, padding: 24, paddingBottom: CONTENT_SPACING },
  warning: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  warningText: { flex: 1 },
  button: { alignSelf: 'stretch' },
});
