import { type ReactElement } from 'react';

export type DatePickerModalProps = {
  open: boolean;
  title?: string;
  /** The initial value each time the picker opens. */
  date: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  confirmText: string;
  cancelText: string;
  /** The date is in local time. */
  onConfirm: (date: Date) => void;
  onCancel: () => void;
  testID?: string;
};

/** The system date picker, in a modal. */
export type DatePickerModal = (props: DatePickerModalProps) => ReactElement | null;
