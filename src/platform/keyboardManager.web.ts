/** A browser takes care of its keyboard. */
export const startKeyboardManager = (_doneText: () => string): void => {};
