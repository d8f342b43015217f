import { requireOptionalNativeModule } from 'expo';

type KeyboardManager = { start: (doneText: string) => void };

/** Only iOS has it: Android moves focused fields into view and closes the keyboard by itself. */
const manager = requireOptionalNativeModule<KeyboardManager>('KeyboardManager');

/**
 * Keeps the focused field above the keyboard, with a bar to walk from field to field, and closes the
 * keyboard when the worker touches anything else.
 */
export const startKeyboardManager = (doneText: () => string): void => manager?.start(doneText());
