import { useEffect, useState, useSyncExternalStore } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useNativeDriver } from '@/platform/motion';
import { QoBanner } from './QoBanner';
import { type Showing, Toast, toastOnScreen, toastPlaces } from './Toast';
import { ToastLayout } from './ToastLayout';

/** Where the toasts appear: above the screens of the app, or above the dialog that covers them. */
export function QuorviToast({ isInDialog = false }) {
  const [place] = useState({});
  useEffect(() => toastPlaces.open(place, isInDialog), [place, isInDialog]);
  const showing = useSyncExternalStore(toastOnScreen.subscribe, () =>
    toastPlaces.isTopmost(place) ? toastOnScreen.get() : undefined,
  );
  // A toast that takes another's place appears anew.
  return showing ? (
    <Shown key={showing.id} showing={showing} offset={isInDialog ? 0 : TAB_BAR} />
  ) : null;
}

// A toast never keeps a worker from moving on.
const TAB_BAR = 64;
const TOP_OFFSET = 8;
const RISE = 24;

function Shown({ showing: { options }, offset }: { showing: Showing; offset: number }) {
  const insets = useSafeAreaInsets();
  const [progress] = useState(() => new Animated.Value(0));
  const top = options.position === 'top';

  const { onShow } = options;
  useEffect(() => {
    Animated.timing(progress, { toValue: 1, duration: 200, useNativeDriver }).start();
    onShow?.();
  }, [onShow, progress]);

  const translateY = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [top ? -RISE : RISE, 0],
  });
  const place = top
    ? { top: insets.top + TOP_OFFSET }
    : { bottom: options.bottomOffset ?? insets.bottom + offset };

  return (
    <Animated.View
      role="alert"
      pointerEvents="box-none"
      style={[styles.host, place, { opacity: progress, transform: [{ translateY }] }]}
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
