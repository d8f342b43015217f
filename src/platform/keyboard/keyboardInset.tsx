import { type PropsWithChildren, useEffect, useState } from 'react';
import { Keyboard, Platform, View } from 'react-native';

/**
 * Ends the whole app where the keyboard begins, as Android itself did before apps reached from edge
 * to edge. On iOS the keyboard manager moves the focused field into view.
 */
export function KeyboardInset({ children }: PropsWithChildren) {
  const [height, setHeight] = useState(0);
  // The height that Android tells of a keyboard leaves out the system's bar, which it covers too.
  const [keyboardTop, setKeyboardTop] = useState(Infinity);

  useEffect(() => {
    if (Platform.OS !== 'android') return undefined;
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', (event) =>
        setKeyboardTop(event.endCoordinates.screenY),
      ),
      Keyboard.addListener('keyboardDidHide', () => setKeyboardTop(Infinity)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);

  return (
    <View
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={{ flex: 1, paddingBottom: Math.max(0, height - keyboardTop) }}
    >
      {children}
    </View>
  );
}
