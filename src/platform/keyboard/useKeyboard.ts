import { useEffect, useState } from 'react';
import { Keyboard, type KeyboardEvent } from 'react-native';

/** Whether the keyboard is visible, and its current or last height. */
export function useKeyboard() {
  const [keyboard, setKeyboard] = useState({ keyboardShown: false, keyboardHeight: 0 });

  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
        setKeyboard({ keyboardShown: true, keyboardHeight: endCoordinates.height }),
      ),
      // Some platforms send no event object on hide; on the others the last height is kept.
      Keyboard.addListener('keyboardDidHide', (event: KeyboardEvent | undefined) =>
        setKeyboard(({ keyboardHeight }) => ({
          keyboardShown: false,
          keyboardHeight: event ? keyboardHeight : 0,
        })),
      ),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);

  return keyboard;
}
