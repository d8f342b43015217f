/*
 * Shows its children in a panel that slides up over a translucent backdrop. The owner opens it
 * through the handle in `ref`. The back action and a press on the backdrop go through the same
 * toggle.
 */
import { type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { SlideInDown } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Backdrop } from '@/app-components/Backdrop';
import { type ModalHandle, useModal } from '@/app-components/modal/useModal';
import { AppModal } from '@/platform/dialogs/appModal';
import { color, translucent } from '@/theme/color';
import { tokens } from '@/theme/tokens';

const { space } = tokens.qo;

const SLIDE_MS = 500;

/** The bottom sheet with a product's further options. */
export function ActionModal({ ref, children }: { ref: Ref<ModalHandle>; children: ReactNode }) {
  const { toggle, isModalClosed } = useModal(ref);
  const { bottom } = useSafeAreaInsets();
  // Both hooks stand above this return because React needs the same hooks in the same order on
  // each render. While closed, nothing is mounted, so each opening mounts the panel anew and its
  // entrance animation plays again.
  if (isModalClosed) return null;
  return (
    <AppModal onBack={toggle}>
      <View style={styles.backdrop}>
        <Backdrop onPress={toggle} />
        <Animated.View
          entering={SlideInDown.duration(SLIDE_MS)}
          style={[styles.panel, { paddingBottom: space.x2 + bottom }]}
        >
          {children}
        </Animated.View>
      </View>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    justifyContent: 'flex-end',
    backgroundColor: translucent(color.neutral.x700, '50'),
  },
  panel: {
    paddingTop: space.x2,
    borderTopLeftRadius: space.x4,
    borderTopRightRadius: space.x4,
    backgroundColor: color.neutral.x100,
  },
});
