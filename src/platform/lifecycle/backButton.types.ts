/**
 * Subscribes to the hardware or browser back button. Handlers run newest first until one returns
 * true. Returns an unsubscribe function.
 */
export type OnBackPress = (handler: () => boolean) => () => void;
