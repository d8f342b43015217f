import dayjs from 'dayjs';
import { useState } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';
import { TimePickerModal } from '@/platform/dialogs/timePickerModal';
import { type TimePickerModalProps } from '@/platform/dialogs/timePickerModal.types';
import { componentTheme } from '../../theme';
import { Field } from '../Field';
import { type CommonFieldProps } from '../fieldProps';
import { getDateFromTime, TIME } from './dateRules';
import { type PickerStyles, PlaceHolder } from './PlaceHolder';

type TimePickerProps = Omit<CommonFieldProps, 'mainContainerStyle' | 'inputContainerStyle'> & {
  /** "HH:mm", whatever the language. */
  time?: string | null;
  getTime?: (time: string) => void;
  /** Extra props for the picker. */
  customProps?: Partial<TimePickerModalProps> & { placeholder?: string };
  customPickerStyles?: PickerStyles;
  containerStyle?: StyleProp<ViewStyle>;
};

export function TimePicker(props: TimePickerProps) {
  const { question, time, error, isDark, getTime } = props;
  const { placeholder: _dashesSayIt, ...customProps } = props.customProps ?? {};
  const [show, setShow] = useState(false);
  const value = time ? getDateFromTime(time) : undefined;
  return (
    <Field {...props} mainContainerStyle={props.containerStyle}>
      <PlaceHolder
        value={value}
        format={TIME}
        initialValue="--:--"
        icon={componentTheme.image.icon.Clock}
        label={question}
        error={error}
        isDark={isDark}
        customStyles={props.customPickerStyles}
        onPress={() => setShow(true)}
      />
      <TimePickerModal
        title={question ?? undefined}
        time={value ?? new Date()}
        confirmText={componentTheme.string.confirm}
        cancelText={componentTheme.string.cancel}
        {...customProps}
        open={show}
        onClose={() => setShow(false)}
        onPick={(picked) => getTime?.(dayjs(picked).format(TIME))}
      />
    </Field>
  );
}
