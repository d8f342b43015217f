/**
 * Calls `onMessage` when the SMS with the login code arrives. Returns an unsubscribe function.
 * Needs no permission: the OS gives the app only this one message.
 */
export type WatchSmsCode = (onMessage: (text: string) => void) => () => void;
