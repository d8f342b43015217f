export type AlertButton = {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
};

export type AlertOptions = {
  /** Whether a press outside the alert, or going back, closes it. */
  cancelable?: boolean;
  onDismiss?: () => void;
};

/** The system's own alert: a title, a text, and buttons that close it. Without buttons one "OK". */
export type ShowAlert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: AlertOptions,
) => void;
