import dayjs from 'dayjs';
import { useState } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';
import { DatePickerModal } from '@/platform/dialogs/datePickerModal';
import { type DatePickerModalProps } from '@/platform/dialogs/datePickerModal.types';
import { componentTheme } from '../../theme';
import { Field } from '../Field';
import { type CommonFieldProps } from '../fieldProps';
import { DAY, dateLimits, type DateRange, dayOf, startingDay } from './dateRules';
import { type PickerStyles, PlaceHolder } from './PlaceHolder';

type CalendarProps = Omit<CommonFieldProps, 'mainContainerStyle' | 'inputContainerStyle'> &
  DateRange & {
    /** "YYYY-MM-DD", whatever the language. */
    date?: string | null;
    getDate?: (date: string) => void;
    /** Extra props for the picker. */
    customProps?: Partial<DatePickerModalProps> & { placeholder?: string };
    customPickerStyles?: PickerStyles;
    containerStyle?: StyleProp<ViewStyle>;
  };

export function Calendar(props: CalendarProps) {
  const { question, date, error, isDark, getDate } = props;
  const { placeholder = '----/--/--', ...customProps } = props.customProps ?? {};
  const [show, setShow] = useState(false);
  const day = dayOf(date);
  const limits = dateLimits(props);
  return (
    <Field {...props} mainContainerStyle={props.containerStyle}>
      <PlaceHolder
        value={day}
        format={DAY}
        initialValue={placeholder}
        icon={componentTheme.image.icon.Calendar}
        label={question}
        error={error}
        isDark={isDark}
        customStyles={props.customPickerStyles}
        onPress={() => setShow(true)}
      />
      <DatePickerModal
        title={question ?? undefined}
        date={startingDay(day, limits)}
        {...limits}
        confirmText={componentTheme.string.confirm}
        cancelText={componentTheme.string.cancel}
        {...customProps}
        open={show}
        onCancel={() => setShow(false)}
        onConfirm={(picked) => {
          setShow(false);
          getDate?.(dayjs(picked).format(DAY));
        }}
      />
    </Field>
  );
}
