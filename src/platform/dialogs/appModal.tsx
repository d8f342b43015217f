import { useEffect, useState } from 'react';
import { Animated, Modal, Platform, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { FullWindowOverlay } from 'react-native-screens';
import { AboveTabBar } from '../display/bottomInset';
import { useNativeDriver } from '../display/motion';
import { type AppModal as AppModalType, type AppModalProps } from './appModal.types';

const FADE_MS = 250;

/** iOS shows only the first of two sibling Modals; FullWindowOverlay has no such limit. */
function Overlay({ visible = true, children }: AppModalProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  const [isMounted, setMounted] = useState(visible);
  if (visible && !isMounted) setMounted(true);

  useEffect(() => {
    const fade = Animated.timing(opacity, {
      toValue: visible ? 1 : 0,
      duration: FADE_MS,
      useNativeDriver,
    });
    fade.start(({ finished }) => {
      if (finished && !visible) setMounted(false);
    });
    return () => fade.stop();
  }, [opacity, visible]);

  if (!isMounted) return null;
  return (
    <FullWindowOverlay>
      <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>
        <GestureHandlerRootView style={styles.root}>{children}</GestureHandlerRootView>
      </Animated.View>
    </FullWindowOverlay>
  );
}

function NativeModal({ visible = true, onBack, children }: AppModalProps) {
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      visible={visible}
      onRequestClose={onBack}
    >
      {/* On Android a Modal is a separate native window, outside the app's gesture root. */}
      <GestureHandlerRootView style={styles.root}>{children}</GestureHandlerRootView>
    </Modal>
  );
}

const PlatformModal = Platform.OS === 'ios' ? Overlay : NativeModal;

export const AppModal: AppModalType = (props) => (
  <AboveTabBar.Provider value={false}>
    <PlatformModal {...props} />
  </AboveTabBar.Provider>
);

const styles = StyleSheet.create({ root: { flex: 1 } });
