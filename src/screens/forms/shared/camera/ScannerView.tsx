import { StyleSheet, View } from 'react-native';
import { CodeScanner } from '@/platform/camera/codeScanner';
import { codeKinds } from '@/platform/camera/codeScanner.types';
import { requestPermissionOrOpenSettings } from '@/services/device/permissions';
import { color } from '@/theme/color';
import { PermissionsView } from './PermissionsView';

/** Fills its parent with a scanner for every barcode format, or asks for the camera permission. */
export function ScannerView({ onScan }: { onScan: (code: string) => void }) {
  return (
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
  );
}

const styles = StyleSheet.create({
  /** Covers the scan mask while the camera permission is denied. */
  refused: { ...StyleSheet.absoluteFill, zIndex: 1, backgroundColor: color.neutral.x700 },
});
