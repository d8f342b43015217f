import { useEffect, useState } from 'react';
import { Animated, Modal, Platform, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { FullWindowOverlay } from 'react-native-screens';
import { useNativeDriver } from '../display/motion';
import { type AppModal as AppModalType, type AppModalProps } from './appModal.types';

const FADE_MS = 250;

/** Of two native modals side by side iOS shows only the first; overlays have no such limit. */
function Overlay({ visible = true, children }: AppModalProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  const [drawn, setDrawn] = useState(visible);
  if (visible && !drawn) setDrawn(true);

  useEffect(() => {
    const fade = Animated.timing(opacity, {
      toValue: visible ? 1 : 0,
      duration: FADE_MS,
      useNativeDriver,
    });
    fade.start(({ finished }) => {
      if (finished && !visible) setDrawn(false);
    });
    return () => fade.stop();
  }, [opacity, visible]);

  if (!drawn) return null;
  return (
    <FullWindowOverlay>
      <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>
        <GestureHandlerRootView style={styles.root}>{children}</GestureHandlerRootView>
      </Animated.View>
    </FullWindowOverlay>
  );
}

function ModalWindow({ visible = true, onBack, children }: AppModalProps) {
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      visible={visible}
      onRequestClose={onBack}
    >
      {/* On Android a modal is a window of its own, which the app's root view does not reach. */}
      <GestureHandlerRootView style={styles.root}>{children}</GestureHandlerRootView>
    </Modal>
  );
}

export const AppModal: AppModalType = Platform.OS === 'ios' ? Overlay : ModalWindow;

const styles = StyleSheet.create({ root: { flex: 1 } });
