export type AlertButton = {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
};

export type AlertOptions = {
  /** Whether a press outside the alert or the back button dismisses it. */
  cancelable?: boolean;
  onDismiss?: () => void;
};

/** Shows a system alert. Every button dismisses it; the default is a single "OK". */
export type ShowAlert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: AlertOptions,
) => void;
