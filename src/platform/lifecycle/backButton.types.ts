/**
 * The phone's back button, the browser's in a browser. The handler added last is asked first;
 * one that answers true has dealt with the press. The result removes the handler.
 */
export type OnBackPress = (handler: () => boolean) => () => void;
