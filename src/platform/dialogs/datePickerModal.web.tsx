import { type DatePickerModal as DatePickerModalType } from './datePickerModal.types';
import { PickerForm } from './pickerForm.web';

const digits = (value: number, length = 2) => String(value).padStart(length, '0');

const textOf = (date?: Date) =>
  date &&
  `${digits(date.getFullYear(), 4)}-${digits(date.getMonth() + 1)}-${digits(date.getDate())}`;

/** Midnight would do in most places; in others the clocks skip it once a year. */
function noonOf(day: string): Date {
  const [year = 0, month = 1, date = 1] = day.split('-').map(Number);
  return new Date(year, month - 1, date, 12);
}

export const DatePickerModal: DatePickerModalType = (props) =>
  props.open ? (
    <PickerForm
      type="date"
      title={props.title}
      value={textOf(props.date)}
      min={textOf(props.minimumDate)}
      max={textOf(props.maximumDate) ?? '9999-12-31'}
      confirmText={props.confirmText}
      cancelText={props.cancelText}
      onConfirm={(day) => props.onConfirm(noonOf(day))}
      onCancel={props.onCancel}
      testID={props.testID}
    />
  ) : null;
