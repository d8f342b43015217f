/*
 * Shows a date form in the browser and converts between `Date` objects and the "YYYY-MM-DD"
 * strings of its input, in local time both ways.
 */
import { type DatePickerModal as DatePickerModalType } from './datePickerModal.types';
import { PickerForm } from './pickerForm.web';

const pad = (value: number, length = 2) => String(value).padStart(length, '0');

/**
 * May 17, 2026 becomes "2026-05-17", since months count from 0. `toISOString` would give the UTC
 * day, which can be a neighbouring one. A missing date stays undefined.
 */
const toInputValue = (date?: Date) =>
  date && `${pad(date.getFullYear(), 4)}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`;

/** Noon, because daylight saving time skips midnight in some time zones. */
function noonOf(day: string): Date {
  const [year = 0, month = 1, date = 1] = day.split('-').map(Number);
  return new Date(year, month - 1, date, 12);
}

export const DatePickerModal: DatePickerModalType = (props) =>
  props.open ? (
    <PickerForm
      type="date"
      title={props.title}
      value={toInputValue(props.date)}
      min={toInputValue(props.minimumDate)}
      max={toInputValue(props.maximumDate) ?? '9999-12-31'}
      confirmText={props.confirmText}
      cancelText={props.cancelText}
      onConfirm={(day) => props.onConfirm(noonOf(day))}
      onCancel={props.onCancel}
      testID={props.testID}
    />
  ) : null;
