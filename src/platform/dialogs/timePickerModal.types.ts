import { type ReactElement } from 'react';

export type TimePickerModalProps = {
  open: boolean;
  title?: string;
  /** The initial value each time the picker opens. */
  time: Date;
  confirmText: string;
  cancelText: string;
  /** On iOS this also fires on every spinner change, while the picker stays open. */
  onPick: (time: Date) => void;
  onClose: () => void;
  testID?: string;
};

/** The system time picker (hours and minutes), in a modal. */
export type TimePickerModal = (props: TimePickerModalProps) => ReactElement | null;
