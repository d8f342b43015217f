import { PickerForm } from './pickerForm.web';
import { type TimePickerModal as TimePickerModalType } from './timePickerModal.types';

const toInputValue = (time: Date) =>
  [time.getHours(), time.getMinutes()].map((part) => String(part).padStart(2, '0')).join(':');

function parseTime(text: string): Date {
  const [hours = 0, minutes = 0] = text.split(':').map(Number);
  const time = new Date();
  time.setHours(hours, minutes);
  return time;
}

export const TimePickerModal: TimePickerModalType = (props) =>
  props.open ? (
    <PickerForm
      type="time"
      title={props.title}
      value={toInputValue(props.time)}
      confirmText={props.confirmText}
      cancelText={props.cancelText}
      onConfirm={(text) => {
        props.onClose();
        props.onPick(parseTime(text));
      }}
      onCancel={props.onClose}
      testID={props.testID}
    />
  ) : null;
