import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsScreenFocused } from '@/platform/dialogs/screenFocus';

/** The longest time between the two taps of a double tap. */
export const DOUBLE_TAP_MS = 400;

/** An invisible layer over its parent that catches every press. Render it last. */
export const PressShield = () => <View aria-hidden collapsable={false} style={styles.shield} />;

/**
 * Shields a dialog that has just opened, or that reappears with its screen, from the second tap of a
 * double tap, which may hit one of its buttons. Change the `key` to restart it.
 */
export function DoubleTapShield() {
  const isFocused = useIsScreenFocused();
  return <TimedShield key={String(isFocused)} />;
}

function TimedShield() {
  const [isUp, setUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setUp(false), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, []);
  return isUp ? <PressShield /> : null;
}

const styles = StyleSheet.create({ shield: { ...StyleSheet.absoluteFill, zIndex: 1000 } });
