import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CodeScanner } from '@/platform/camera/codeScanner';
import { codeKinds } from '@/platform/camera/codeScanner.types';
import { color } from '@/theme/color';
import { playSound, requestPermissionOrOpenSettings } from '@/utils';
import { PermissionsView } from './camera/PermissionsView';
import { ScanMask } from './ScanMask';

type Props = {
  onScan: (code: string) => void;
  mask?: { side: number; edge: number };
  /** Controls over the picture. With a `zIndex` above 1 they also show without the permission. */
  children?: ReactNode;
};

/** A full-screen scanner that beeps and reports the first barcode that it reads, of any format. */
export function SingleCodeScanner({ onScan, mask, children }: Props) {
  const hasScanned = useRef(false);
  const [isDone, setDone] = useState(false);

  const onDetect = (code: string) => {
    // The scanner fires repeatedly while the code is in view.
    if (hasScanned.current) return;
    hasScanned.current = true;
    setDone(true);
    playSound();
    onScan(code);
  };

  return (
    <View style={styles.screen}>
      <CodeScanner
        kinds={codeKinds}
        onScan={onDetect}
        refused={
          <View style={styles.refused}>
            <PermissionsView onPressAllow={() => void requestPermissionOrOpenSettings('camera')} />
          </View>
        }
        style={StyleSheet.absoluteFill}
      />
      <ScanMask isScanning={!isDone} {...mask} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.neutral.x700 },
  /** Covers the scan mask while the camera permission is denied. */
  refused: { ...StyleSheet.absoluteFill, zIndex: 1, backgroundColor: color.neutral.x700 },
});
