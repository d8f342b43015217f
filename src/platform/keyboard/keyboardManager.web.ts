/** Browsers manage the keyboard themselves. */
export const startKeyboardManager = (_doneText: () => string): void => {};

export const usePauseKeyboardManager = (): void => {};
