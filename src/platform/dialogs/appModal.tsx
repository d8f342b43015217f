import { useEffect, useState, useSyncExternalStore } from 'react';
import { Animated, Keyboard, Modal, Platform, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { FullWindowOverlay } from 'react-native-screens';
import { createLiveState } from '@/lib/liveState';
import { pause } from '@/lib/pause';
import { AboveTabBar } from '../display/bottomInset';
import { useNativeDriver } from '../display/motion';
import { beforeRestart } from '../lifecycle/lastWrites';
import { type AppModal as AppModalType, type AppModalProps } from './appModal.types';
import { useModalState } from './screenFocus';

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

type PlatformModalProps = AppModalProps & ReturnType<typeof useModalState>;

/** iOS shows only the first of two sibling Modals; FullWindowOverlay has no such limit. */
function Overlay({ isOpen, isHidden, children }: PlatformModalProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  const [isMounted, setMounted] = useState(isOpen);
  const { areUnmounted } = useSyncExternalStore(overlays.subscribe, overlays.get);
  if (isOpen && !isMounted) setMounted(true);

  useEffect(() => {
    const fade = Animated.timing(opacity, {
      toValue: isOpen && !isHidden ? 1 : 0,
      duration: FADE_MS,
      useNativeDriver,
    });
    fade.start(({ finished }) => {
      if (finished && !isOpen) setMounted(false);
    });
    return () => fade.stop();
  }, [opacity, isOpen, isHidden]);

  // The keyboard of a field in the modal would stay open over the next screen.
  useEffect(() => {
    if (isOpen && isHidden) Keyboard.dismiss();
  }, [isOpen, isHidden]);

  if (!isMounted || areUnmounted) return null;
  // Keeps VoiceOver inside the modal. The library's types for the web lack the prop.
  const focusTrap = { unstable_accessibilityContainerViewIsModal: !isHidden };
  return (
    <FullWindowOverlay {...focusTrap}>
      <Animated.View
        aria-hidden={isHidden}
        pointerEvents={isHidden ? 'none' : 'auto'}
        style={[StyleSheet.absoluteFill, { opacity }]}
      >
        <GestureHandlerRootView style={styles.root}>{children}</GestureHandlerRootView>
      </Animated.View>
    </FullWindowOverlay>
  );
}

/** Android hides a Modal by itself while its screen is not attached to the window. */
function NativeModal({ isOpen, onBack, children }: PlatformModalProps) {
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      visible={isOpen}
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
    <PlatformModal {...props} {...useModalState(props)} />
  </AboveTabBar.Provider>
);

const styles = StyleSheet.create({ root: { flex: 1 } });
