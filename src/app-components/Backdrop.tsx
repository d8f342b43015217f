import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

const DOUBLE_TAP_MS = 400;

/** All that lies beside a panel, where a touch closes it. To be drawn anew at each opening. */
export function Backdrop({ onPress }: { onPress: () => void }) {
  const [openedAt] = useState(Date.now);
  return (
    <Pressable
      aria-hidden
      focusable={false}
      style={StyleSheet.absoluteFill}
      // The second tap of a double tap would close what the first has opened.
      onPress={() => Date.now() - openedAt > DOUBLE_TAP_MS && onPress()}
    />
  );
}
