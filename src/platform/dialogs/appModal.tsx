import { useEffect, useState, useSyncExternalStore } from 'react';
import { Animated, Modal, Platform, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { FullWindowOverlay } from 'react-native-screens';
import { createLiveState } from '@/lib/liveState';
import { pause } from '@/lib/pause';
import { AboveTabBar } from '../display/bottomInset';
import { useNativeDriver } from '../display/motion';
import { beforeRestart } from '../lifecycle/lastWrites';
import { type AppModal as AppModalType, type AppModalProps } from './appModal.types';

const FADE_MS = 250;
/** Native views are removed shortly after the React commit. */
const REMOVAL_MS = 100;

/**
 * FullWindowOverlay adds its content to the window itself, which keeps it when the app reloads. It
 * would cover the reloaded app for good, so all overlays are unmounted first.
 */
const overlays = createLiveState({ areUnmounted: false });

if (Platform.OS === 'ios') {
  const unmountOverlays = () => {
    overlays.set({ areUnmounted: true });
    return pause(REMOVAL_MS);
  };
  beforeRestart(unmountOverlays, () => overlays.set({ areUnmounted: false }));
}

/** iOS shows only the first of two sibling Modals; FullWindowOverlay has no such limit. */
function Overlay({ visible = true, children }: AppModalProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  const [isMounted, setMounted] = useState(visible);
  const { areUnmounted } = useSyncExternalStore(overlays.subscribe, overlays.get);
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

  if (!isMounted || areUnmounted) return null;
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
