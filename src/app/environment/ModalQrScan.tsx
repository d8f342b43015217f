/*
 * Fills the screen with a camera scanner above a cancel bar and hands the first accepted QR text
 * to the app's link handling. Texts without "yaf" are ignored and scanning goes on. The first
 * match leaves the screen and is then opened as a link.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { strings } from '@/locales';
import { CodeScanner } from '@/platform/camera/codeScanner';
import { links } from '@/platform/lifecycle/links';
import { PermissionsView } from '@/screens/forms/shared/camera/PermissionsView';
import { openAppSettings } from '@/services/device/permissions';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { SAFE_AREA_PADDING } from '@/theme/screenMetrics';

/** Developer screen that scans a QR code naming a backend environment. */
export function ModalQrScan({ navigation }: ScreenProps) {
  const isDone = useRef(false);
  const onScan = (text: string) => {
    // A scanner can report the same code many times in a row. The ref changes at once, without
    // waiting for a render, so a single match gets through per mount.
    if (isDone.current || !text.includes('yaf')) return;
    isDone.current = true;
    navigation.goBack();
    // A failed open is swallowed, because goBack has already been called and this screen has
    // nowhere left to show it.
    links.open(text).catch(() => {});
  };
  return (
    <View style={styles.screen}>
      <View style={styles.camera}>
        <CodeScanner
          kinds={['qr']}
          onScan={onScan}
          refused={<PermissionsView onPressAllow={() => void openAppSettings()} />}
          style={StyleSheet.absoluteFill}
        />
      </View>
      <View style={styles.bar}>
        <Button text={strings.cancel} onPress={navigation.goBack} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.neutral.x700 },
  camera: { flex: 1 },
  bar: {
    minHeight: 70,
    paddingHorizontal: 16,
    paddingBottom: SAFE_AREA_PADDING.paddingBottom - 16,
    justifyContent: 'center',
  },
});
