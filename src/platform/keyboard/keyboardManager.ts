import { requireOptionalNativeModule } from 'expo';
import { useEffect } from 'react';

type KeyboardManager = {
  start: (doneText: string) => void;
  /** While it rests it leaves fields where they are. */
  setPaused: (isPaused: boolean) => void;
};

/** Only iOS has it: Android moves focused fields into view and closes the keyboard by itself. */
const manager = requireOptionalNativeModule<KeyboardManager>('KeyboardManager');

/**
 * Keeps the focused field above the keyboard, with a bar to walk from field to field, and closes the
 * keyboard when the worker touches anything else.
 */
export const startKeyboardManager = (doneText: () => string): void => manager?.start(doneText());

let pages = 0;

/** For a page that makes room for the keyboard itself: together they push its fields out of view. */
export function usePauseKeyboardManager(): void {
  useEffect(() => {
    pages += 1;
    manager?.setPaused(true);
    return () => {
      pages -= 1;
      // The page below may make its own room, too.
      manager?.setPaused(pages > 0);
    };
  }, []);
}
