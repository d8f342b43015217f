/**
 * Hands over the text message that carries a login code, as soon as it arrives. The answer ends the
 * wait. It needs no permission: the system gives the app this one message and no other.
 */
export type WatchSmsCode = (onMessage: (text: string) => void) => () => void;
