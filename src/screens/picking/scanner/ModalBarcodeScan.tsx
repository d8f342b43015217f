/*
 * Draws the scanner as a modal: a close row, the product in question, the camera and a button for
 * going on by hand. It holds no scanning logic; useProductScanner gets the codes and button
 * presses and returns a phase, which decides what is drawn over the camera and whether the button
 * is busy.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PickingProductScannerHeader } from '@/app-components/picking/PickingProductScannerHeader';
import { ActionBar } from '@/app-components/toast/ActionBar';
import { Button } from '@/components/Button';
import { BackButton } from '@/components/header/BackButton';
import { Loading } from '@/components/Loading';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { ScannerView } from '@/screens/forms/shared/camera/ScannerView';
import { ScanMask } from '@/screens/forms/shared/ScanMask';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { color, shade } from '@/theme/color';
import { testids } from '@/theme/testids';
import { tokens } from '@/theme/tokens';
import { useProductWithStock } from '../product/useProductWithStock';
import { useProductScanner } from './useProductScanner';

const { space } = tokens.qo;

/** Scans a product to add it to the cart, to confirm it, or to replace another one with it. */
export function ModalBarcodeScan({ navigation, route: { params } }: ScreenProps<'BarCode'>) {
  // With productToConfirm the button confirms that product; without it, the button leads to the
  // product search.
  const { quest, productToConfirm, currentProduct } = params;
  const { phase, onScan, onPressManual } = useProductScanner(navigation, params);
  // The product to confirm goes before the one to replace. When a product is being added there may
  // be neither, and the header gets undefined.
  const product = useProductWithStock(productToConfirm ?? currentProduct, quest.id);
  const { top } = useSafeAreaInsets();
  // A second tap while the modal is already leaving finds it unfocused and does nothing; without
  // the check it could close the screen beneath as well.
  const close = () => navigation.isFocused() && navigation.goBack();

  // The mask stays during a "notFound" toast but goes in the other phases in which codes are
  // ignored. The button shows its spinner just for a confirmation, since the search opens without
  // one.
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <View style={styles.closeRow}>
        <BackButton isModal goBack={close} />
        <Pressable aria-hidden focusable={false} hitSlop={space.x3} onPress={close}>
          <QoText type="heading6" color={color.neutral.x100}>
            {strings.close}
          </QoText>
        </Pressable>
      </View>
      <PickingProductScannerHeader product={product} />
      <View style={styles.camera}>
        <ScannerView onScan={onScan} />
        {phase === 'ready' || phase === 'notFound' ? <ScanMask isScanning /> : null}
      </View>
      <ActionBar style={styles.bar}>
        <Button
          text={productToConfirm ? strings.confirmManually : strings.add_manually}
          testID={productToConfirm && testids.orderHandler.confirmManually}
          isLoading={Boolean(productToConfirm) && phase === 'closing'}
          backgroundColor={color.brand.primary}
          onPress={onPressManual}
        />
      </ActionBar>
      {phase === 'lookingUp' ? <Loading /> : null}
    </View>
  );
}

const BLACK = shade('FF');

/**
 * The camera takes the height that the header and the bar leave over, and clips whatever is larger
 * than that.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.brand.primary },
  closeRow: { flexDirection: 'row', alignItems: 'center', gap: space.x2, minHeight: 48 },
  camera: { flex: 1, overflow: 'hidden', backgroundColor: BLACK },
  bar: { paddingHorizontal: space.x4, backgroundColor: BLACK },
});
