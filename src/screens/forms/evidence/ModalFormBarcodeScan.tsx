import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { BackButton } from '@/components/header/BackButton';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { CodeScanner } from '@/platform/camera/codeScanner';
import { codeKinds } from '@/platform/camera/codeScanner.types';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { requestPermissionOrOpenSettings, playSound, SAFE_AREA_PADDING } from '@/utils';
import { PermissionsView } from '../shared/camera/PermissionsView';
import { ScanMask } from '../shared/ScanMask';

/** Scans one barcode and passes its raw value to `onReadCode`. */
export function ModalFormBarcodeScan({ navigation, route }: ScreenProps<'FormBarcodeScan'>) {
  const hasScanned = useRef(false);
  const [isDone, setDone] = useState(false);

  const onScan = (code: string) => {
    // The scanner fires repeatedly while the code is in view.
    if (hasScanned.current) return;
    hasScanned.current = true;
    setDone(true);
    playSound();
    const { onReadCode } = route.params ?? {};
    if (typeof onReadCode !== 'function') return;
    onReadCode(code);
    navigation.goBack();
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
      <ScanMask isScanning={!isDone} />
      <Pressable role="button" onPress={navigation.goBack} style={styles.close}>
        <BackButton isModal goBack={navigation.goBack} />
        <Text color="white" size="large" fontFamily="bold">
          {strings.close}
        </Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.neutral.x700 },
  /** Covers the scan mask while the camera permission is denied. */
  refused: { ...StyleSheet.absoluteFill, zIndex: 1, backgroundColor: color.neutral.x700 },
  close: {
    position: 'absolute',
    zIndex: 2,
    top: SAFE_AREA_PADDING.paddingTop - 8,
    left: 8,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingRight: 16,
  },
});
