import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { color } from '@/theme/color';
import { playSound } from '@/utils';
import { ScannerView } from './camera/ScannerView';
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
      <ScannerView onScan={onDetect} />
      <ScanMask isScanning={!isDone} {...mask} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.neutral.x700 },
});
