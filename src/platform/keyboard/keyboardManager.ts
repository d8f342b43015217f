import { requireOptionalNativeModule } from 'expo';
import { useEffect } from 'react';

type KeyboardManager = {
  start: (doneText: string) => void;
  /** While paused, it does not move fields. */
  setPaused: (isPaused: boolean) => void;
};

/** iOS only (IQKeyboardManager). Android scrolls to the field and closes the keyboard by itself. */
const manager = requireOptionalNativeModule<KeyboardManager>('KeyboardManager');

/**
 * Keeps the focused field above the keyboard, adds a previous/next toolbar, and dismisses the
 * keyboard on a touch outside.
 */
export const startKeyboardManager = (doneText: () => string): void => manager?.start(doneText());

let pauseCount = 0;

/** For screens that avoid the keyboard themselves; both together would push fields out of view. */
export function usePauseKeyboardManager(): void {
  useEffect(() => {
    pauseCount += 1;
    manager?.setPaused(true);
    return () => {
      pauseCount -= 1;
      // A screen lower in the stack may still need it paused.
      manager?.setPaused(pauseCount > 0);
    };
  }, []);
}
