import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { isRecent } from '@/lib/isRecent';
import { DOUBLE_TAP_MS } from './PressShield';

/** Closes a panel on a touch outside it. Must be remounted each time the panel opens. */
export function Backdrop({ onPress }: { onPress: () => void }) {
  const [openedAt] = useState(Date.now);
  return (
    <Pressable
      aria-hidden
      focusable={false}
      style={StyleSheet.absoluteFill}
      // The second tap of a double tap would close what the first opened.
      onPress={() => isRecent(openedAt, DOUBLE_TAP_MS) || onPress()}
    />
  );
}
