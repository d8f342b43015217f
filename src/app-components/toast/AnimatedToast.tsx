import { useEffect, useState, useSyncExternalStore } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useNativeDriver } from '@/platform/display/motion';
import { QoBanner } from './QoBanner';
import { actionBarState, type ToastInstance, notifyShown, Toast } from './Toast';
import { ToastLayout } from './ToastLayout';

const TOP_OFFSET = 8;
const SLIDE_DISTANCE = 24;

type Props = {
  instance: ToastInstance;
  /** Distance from the system's bar, unless the toast sets `bottomOffset`. */
  offset: number;
  /** A dialog covers the screen's action bar. */
  isInDialog: boolean;
};

export function AnimatedToast({ instance, offset, isInDialog }: Props) {
  const { options } = instance;
  const insets = useSafeAreaInsets();
  const [progress] = useState(() => new Animated.Value(0));
  const top = options.position === 'top';
  const { bar } = useSyncExternalStore(actionBarState.subscribe, actionBarState.get);
  const barHeight = bar && !isInDialog ? bar.height : 0;

  useEffect(() => {
    Animated.timing(progress, { toValue: 1, duration: 200, useNativeDriver }).start();
    notifyShown(instance);
  }, [instance, progress]);

  const translateY = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [top ? -SLIDE_DISTANCE : SLIDE_DISTANCE, 0],
  });
  const position = top
    ? { top: insets.top + TOP_OFFSET }
    : { bottom: Math.max(insets.bottom + (options.bottomOffset ?? offset), barHeight) };

  return (
    <Animated.View
      role="alert"
      testID="toast"
      pointerEvents="box-none"
      style={[styles.host, position, { opacity: progress, transform: [{ translateY }] }]}
    >
      {options.type === 'banner' ? (
        <QoBanner {...options.props} />
      ) : (
        <ToastLayout
          type={options.type}
          title={options.text1}
          body={options.text2}
          extras={options.props}
          onClose={Toast.hide}
        />
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  host: { position: 'absolute', left: 0, right: 0, zIndex: 1000 },
});
