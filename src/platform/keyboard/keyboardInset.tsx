import { type PropsWithChildren, useEffect, useState } from 'react';
import { Keyboard, Platform, View } from 'react-native';

/**
 * Pads the app by the keyboard's height on Android, where edge-to-edge mode disables
 * `adjustResize`. On iOS the keyboard manager moves the focused field into view.
 */
export function KeyboardInset({ children }: PropsWithChildren) {
  const [height, setHeight] = useState(0);
  // Android's keyboard height omits the navigation bar, so use the keyboard's top edge instead.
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
