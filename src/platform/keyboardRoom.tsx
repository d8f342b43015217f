import { type PropsWithChildren } from 'react';
import { Platform, View } from 'react-native';
import { useKeyboard } from './useKeyboard';

/**
 * Ends the whole app where the keyboard begins, as Android itself did before apps reached from edge
 * to edge. On iOS the keyboard manager moves the focused field into view.
 */
export function KeyboardRoom({ children }: PropsWithChildren) {
  const { keyboardShown, keyboardHeight } = useKeyboard();
  const isCovered = Platform.OS === 'android' && keyboardShown;
  return <View style={{ flex: 1, paddingBottom: isCovered ? keyboardHeight : 0 }}>{children}</View>;
}
