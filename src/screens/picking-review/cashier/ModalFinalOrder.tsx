/*
 * Draws a translucent overlay with a sheet at its foot that holds a warning and two buttons. It
 * keeps no state: cancel and a press on the backdrop both call onDismiss, confirm calls onConfirm,
 * and the parent has to stop rendering it to close it.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Backdrop } from '@/app-components/Backdrop';
import { QoButton } from '@/app-components/QoButton';
import { AnimatedView } from '@/components/AnimatedView';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { color, translucent } from '@/theme/color';
import { testids } from '@/theme/testids';
import { tokens } from '@/theme/tokens';

const { space } = tokens.qo;
/**
 * Serves as the length of both fades and as the sheet's delay: the overlay fades in from 0 to 200
 * ms, and the sheet follows from 200 to 400 ms.
 */
const FADE_MS = 200;

type Props = { onConfirm: () => void; onDismiss: () => void };

/** Asks for confirmation before the final order is sent. Covers the screen that renders it. */
export function ModalFinalOrder({ onConfirm, onDismiss }: Props) {
  // The inset is added to the sheet's own padding, so the buttons clear the system area at the
  // bottom of the screen.
  const { bottom } = useSafeAreaInsets();
  return (
    <AnimatedView motion="fadeIn" duration={FADE_MS} style={styles.overlay}>
      <Backdrop onPress={onDismiss} />
      <AnimatedView
        motion="fadeInUp"
        duration={FADE_MS}
        delay={FADE_MS}
        style={[styles.sheet, { paddingBottom: bottom + space.x6 }]}
      >
        <QoText role="alert" type="heading5" color={color.neutral.x700} isCentred>
          {strings.you_can_no_longer_modify_the_cart}
        </QoText>
        <View style={styles.buttons}>
          <QoButton
            type="text"
            label={strings.cancel}
            onPress={onDismiss}
            testID={testids.orderHandler.buttonCancel}
            containerStyle={[styles.button, styles.outlined]}
          />
          <QoButton
            label={strings.confirm}
            onPress={onConfirm}
            testID={testids.orderHandler.buttonConfirm}
            containerStyle={styles.button}
          />
        </View>
      </AnimatedView>
    </AnimatedView>
  );
}

/**
 * Each button starts at 40% of the row, which leaves room for the gap, and both grow equally into
 * the rest.
 */
const styles = StyleSheet.create({
  overlay: {
    position: 'absolute',
    inset: 0,
    justifyContent: 'flex-end',
    overflow: 'hidden',
    backgroundColor: translucent(color.neutral.x400, 'D9'),
  },
  sheet: {
    gap: space.x6,
    padding: space.x6,
    borderTopLeftRadius: space.x4,
    borderTopRightRadius: space.x4,
    backgroundColor: color.neutral.x100,
  },
  buttons: { flexDirection: 'row', gap: space.x3 },
  button: { flexGrow: 1, flexBasis: '40%', alignSelf: 'stretch' },
  outlined: { borderWidth: 2, borderColor: color.brand.primary },
});
