import { type ReactNode, useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppModal } from '@/platform/dialogs/appModal';
import { color, translucent } from '@/theme/color';
import { AnimatedView } from '../AnimatedView';

const EXIT_MS = 500;

type ModalBottomV2Props = { show?: boolean; onClose?: () => void; children?: ReactNode };

/** A bottom sheet that stays mounted and is controlled by `show`. It never closes itself. */
export function ModalBottomV2({ show = false, onClose, children }: ModalBottomV2Props) {
  const [isOpen, setOpen] = useState(show);
  const insets = useSafeAreaInsets();
  if (show && !isOpen) setOpen(true);

  useEffect(() => {
    if (show) return undefined;
    const exitTimer = setTimeout(() => setOpen(false), EXIT_MS);
    return () => clearTimeout(exitTimer);
  }, [show]);

  return (
    <AppModal visible={isOpen} onBack={onClose}>
      <AnimatedView motion={show ? 'fadeIn' : 'fadeOut'} duration={500} style={styles.backdrop}>
        <Pressable aria-hidden style={StyleSheet.absoluteFill} onPress={onClose} />
        <AnimatedView motion={show ? 'fadeInUp' : 'fadeOutDown'} duration={300} delay={500}>
          <View style={[styles.sheet, { paddingBottom: insets.bottom }]}>
            <SafeAreaInsetsContext.Provider value={{ ...insets, bottom: 0 }}>
              {isOpen ? children : null}
            </SafeAreaInsetsContext.Provider>
          </View>
        </AnimatedView>
      </AnimatedView>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    zIndex: 1000,
    justifyContent: 'flex-end',
    backgroundColor: translucent(color.neutral.x700, '80'),
  },
  sheet: {
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    overflow: 'hidden',
    backgroundColor: color.neutral.x100,
  },
});
