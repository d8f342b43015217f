import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { QoButton } from '@/app-components/QoButton';
import { strings } from '@/locales';
import { CodeScanner } from '@/platform/camera/codeScanner';
import { codeKinds } from '@/platform/camera/codeScanner.types';
import { AppModal } from '@/platform/dialogs/appModal';
import { PermissionsView } from '@/screens/forms/shared/camera/PermissionsView';
import { ScanMask } from '@/screens/forms/shared/ScanMask';
import { color } from '@/theme/color';
import { testids } from '@/theme/testids';
import { playBeepSound, requestPermissionOrOpenSettings, SCREEN_WIDTH } from '@/utils';

type Props = {
  modalVisible: boolean;
  onValueRead: (code: string, kind: 'barcode') => void;
  onPressClose: () => void;
};

export const AmountScannerModal = ({ modalVisible, ...props }: Props) => (
  <AppModal visible={modalVisible} onBack={props.onPressClose}>
    {modalVisible ? <Scanner {...props} /> : null}
  </AppModal>
);

function Scanner({ onValueRead, onPressClose }: Omit<Props, 'modalVisible'>) {
  const hasScanned = useRef(false);

  const onScan = (code: string) => {
    // The scanner fires repeatedly while the code is in view.
    if (hasScanned.current) return;
    hasScanned.current = true;
    onValueRead(code, 'barcode');
    playBeepSound();
    onPressClose();
  };

  return (
    <View style={styles.screen}>
      <CodeScanner
        kinds={codeKinds}
        onScan={onScan}
        refused={
          <View style={styles.refused}>
            <PermissionsView onPressAllow={() => void requestPermissionOrOpenSettings('camera')} />
          </View>
        }
        style={StyleSheet.absoluteFill}
      />
      <ScanMask isScanning side={SCREEN_WIDTH - 64} edge={2} />
      <QoButton
        type="secondary"
        label={strings.enterManually.toUpperCase()}
        onPress={onPressClose}
        containerStyle={styles.button}
        testID={testids.redeemRewardScreen.enterManuallyButton}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.neutral.x700 },
  /** Covers the scan mask while the camera permission is denied. */
  refused: { ...StyleSheet.absoluteFill, zIndex: 1, backgroundColor: color.neutral.x700 },
  button: { position: 'absolute', zIndex: 2, bottom: 64 },
});
