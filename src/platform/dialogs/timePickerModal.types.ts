import { type ReactElement } from 'react';

export type TimePickerModalProps = {
  open: boolean;
  /** What the time is for. */
  title?: string;
  /** Where it starts each time it opens. */
  time: Date;
  confirmText: string;
  cancelText: string;
  /** A wheel tells each time that it is turned to, and leaves the window open. */
  onPick: (time: Date) => void;
  onClose: () => void;
  testID?: string;
};

/** The system's own way to choose a time of day, to the minute, in a window over everything. */
export type TimePickerModal = (props: TimePickerModalProps) => ReactElement | null;
