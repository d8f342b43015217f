import { type ReactElement } from 'react';

export type DatePickerModalProps = {
  open: boolean;
  /** What the day is for. */
  title?: string;
  /** Where it starts each time it opens. */
  date: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  confirmText: string;
  cancelText: string;
  /** The day is the local one. */
  onConfirm: (date: Date) => void;
  onCancel: () => void;
  testID?: string;
};

/** The system's own way to choose a day, in a window over everything. */
export type DatePickerModal = (props: DatePickerModalProps) => ReactElement | null;
