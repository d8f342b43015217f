/** A browser takes care of its keyboard. */
export const startKeyboardManager = (_doneText: () => string): void => {};

/** A browser moves nothing that the page has not moved. */
export const usePauseKeyboardManager = (): void => {};
