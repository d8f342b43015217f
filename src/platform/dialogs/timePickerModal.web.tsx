import { PickerForm } from './pickerForm.web';
import { type TimePickerModal as TimePickerModalType } from './timePickerModal.types';

const textOf = (time: Date) =>
  [time.getHours(), time.getMinutes()].map((part) => String(part).padStart(2, '0')).join(':');

function timeOf(text: string): Date {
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
      value={textOf(props.time)}
      confirmText={props.confirmText}
      cancelText={props.cancelText}
      onConfirm={(text) => {
        props.onClose();
        props.onPick(timeOf(text));
      }}
      onCancel={props.onClose}
      testID={props.testID}
    />
  ) : null;
