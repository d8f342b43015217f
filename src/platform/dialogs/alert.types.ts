export type AlertButton = {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
};

export type AlertOptions = {
  /** Whether a press outside the alert or the back button dismisses it. */
  cancelable?: boolean;
};

/**
 * Shows a system alert. Every button dismisses it; the default is a single "OK". An alert that is
 * dismissed without a press presses `decliningButton`.
 */
export type ShowAlert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: AlertOptions,
) => void;

/** The button with the "cancel" style, or else the last one. */
export const decliningButton = (buttons: readonly AlertButton[]): AlertButton | undefined =>
  buttons.find(({ style }) => style === 'cancel') ?? buttons.at(-1);
