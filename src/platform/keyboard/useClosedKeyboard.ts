import { useEffect } from 'react';
import { Keyboard } from 'react-native';
import { useIsScreenFocused } from '../dialogs/screenFocus';

/**
 * Closes the keyboard once the screen's fields are covered or locked. While another screen is
 * focused, the keyboard belongs to that one and stays open.
 */
export function useClosedKeyboard(isCovered: boolean) {
  const isFocused = useIsScreenFocused();
  useEffect(() => {
    if (isCovered && isFocused) Keyboard.dismiss();
  }, [isCovered, isFocused]);
}
