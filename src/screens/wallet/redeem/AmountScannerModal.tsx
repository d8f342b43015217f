/*
 * Shows a full-width scanner in a modal and passes the code it reads to the caller. The scanner is
 * mounted only while the modal is visible and its screen has focus. A scan reports the code and
 * then asks to close; the manual entry button and the back action just ask to close. Visibility
 * belongs to the caller, so `onPressClose` has to set `modalVisible` to false.
 */
import { StyleSheet } from 'react-native';
import { QoButton } from '@/app-components/QoButton';
import { strings } from '@/locales';
import { AppModal } from '@/platform/dialogs/appModal';
import { useIsScreenFocused } from '@/platform/dialogs/screenFocus';
import { SingleCodeScanner } from '@/screens/forms/shared/SingleCodeScanner';
import { testids } from '@/theme/testids';
import { SCREEN_WIDTH } from '@/utils';

type Props = {
  modalVisible: boolean;
  onValueRead: (code: string, kind: 'barcode') => void;
  onPressClose: () => void;
};

export function AmountScannerModal({ modalVisible, onValueRead, onPressClose }: Props) {
  const isFocused = useIsScreenFocused();
  const onScan = (code: string) => {
    // The value goes out before the close request, so the caller has the code by the time it hides
    // the modal.
    onValueRead(code, 'barcode');
    onPressClose();
  };
  return (
    <AppModal visible={modalVisible} onBack={onPressClose}>
      {/* While hidden, it would read the barcodes that the worker passes with another screen open. */}
      {modalVisible && isFocused ? (
        <SingleCodeScanner onScan={onScan} mask={{ side: SCREEN_WIDTH - 64, edge: 2 }}>
          <QoButton
            type="secondary"
            label={strings.enterManually.toUpperCase()}
            onPress={onPressClose}
            containerStyle={styles.button}
            testID={testids.redeemRewardScreen.enterManuallyButton}
          />
        </SingleCodeScanner>
      ) : null}
    </AppModal>
  );
}

const styles = StyleSheet.create({ button: { position: 'absolute', zIndex: 2, bottom: 64 } });
