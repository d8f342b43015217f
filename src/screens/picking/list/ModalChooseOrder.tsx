/*
 * Draws a bottom sheet with one button for each order and reports the outcome through a single
 * callback. A button passes its order's index in `orders`, while the backdrop and the back button
 * pass nothing, so the receiver must tell `undefined` from position 0. The sheet keeps no state
 * and doesn't close itself: it stays until its owner stops rendering it.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { QoButton } from '@/app-components/QoButton';
import { SheetLayer } from '@/components/modals/SheetLayer';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { onBackPress } from '@/platform/lifecycle/backButton';
import { translucent } from '@/theme/color';
import { dims } from '@/theme/dims';
import { testids } from '@/theme/testids';
import { tokens } from '@/theme/tokens';

const { color, space } = tokens.qo;

type Props = {
  orders: Quest[];
  /** Called with the chosen order's position, or without one if the sheet is dismissed. */
  onModalDismiss: (position?: number) => void;
};

/** Asks which order of the batch an added product is for. */
export function ModalChooseOrder({ orders, onModalDismiss }: Props) {
  const { bottom } = useSafeAreaInsets();
  // Whatever `onBackPress` returns becomes the effect's cleanup. A new callback identity registers
  // the handler again, so back doesn't call an outdated one.
  useEffect(
    () =>
      onBackPress(() => {
        onModalDismiss();
        return true;
      }),
    [onModalDismiss],
  );
  return (
    <SheetLayer
      shade={translucent(color.neutral.x700, '80')}
      onPressBackdrop={() => onModalDismiss()}
      backdropTestID={testids.common.closeModal}
    >
      <View style={[styles.sheet, { paddingBottom: space.x4 + bottom }]}>
        <QoText role="heading" type="heading4" color={color.brand.primary} isCentred>
          {strings.select_order}
        </QoText>
        <ScrollView contentContainerStyle={styles.orders}>
          {orders.map(({ id, pickingAndDelivery }, position) => (
            <QoButton
              key={id}
              label={pickingAndDelivery?.customerInfo?.name ?? ''}
              labelStyle={styles.label}
              containerStyle={styles.button}
              onPress={() => onModalDismiss(position)}
            />
          ))}
        </ScrollView>
      </View>
    </SheetLayer>
  );
}

/**
 * The height limit makes a long batch scroll inside the sheet: on a screen 800 high it stops
 * growing at 560.
 */
const styles = StyleSheet.create({
  sheet: {
    maxHeight: dims.screenHeight * 0.7,
    gap: space.x4,
    padding: space.x4,
    borderTopLeftRadius: space.x4,
    borderTopRightRadius: space.x4,
    backgroundColor: color.neutral.x100,
  },
  orders: { gap: space.x2 },
  button: { alignSelf: 'stretch' },
  label: { textTransform: 'uppercase' },
});
