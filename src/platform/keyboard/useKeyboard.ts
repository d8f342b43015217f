import { useEffect, useState } from 'react';
import { Keyboard, type KeyboardEvent } from 'react-native';

/** Whether the keyboard is up, and how high it is or was. */
export function useKeyboard() {
  const [keyboard, setKeyboard] = useState({ keyboardShown: false, keyboardHeight: 0 });

  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
        setKeyboard({ keyboardShown: true, keyboardHeight: endCoordinates.height }),
      ),
      // Some systems tell nothing with the hiding; the others leave the last height in place.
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
