import dayjs from 'dayjs';
import { useState } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Icon } from '@/app-components/Icon';
import { strings } from '@/locales';
import { DatePickerModal } from '@/platform/dialogs/datePickerModal';
import { type DatePickerModalProps } from '@/platform/dialogs/datePickerModal.types';
import { color } from '@/theme/color';
import { face, font } from '@/theme/font';
import { icons } from '@/theme/icons';
import { rem } from '@/theme/rem';
import { FieldError } from '../inputs/FieldError';
import { Text, type TextProps } from '../Text';

const { neutral, negative } = color;

const earliest = new Date(Date.UTC(1900, 0, 1));
const firstShown = new Date(Date.UTC(2000, 0, 1));

type DatepickerProps = {
  /** Initial value; later changes are ignored. */
  date?: Date | null;
  open?: boolean;
  /** Called with the local day that was confirmed. */
  getDate?: (date: Date) => void;
  title?: string;
  titleFontFamily?: TextProps['fontFamily'];
  error?: string;
  /** For light backgrounds. */
  isDark?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  customPickerStyles?: { dateInput?: StyleProp<ViewStyle>; dateText?: StyleProp<TextStyle> };
  /** Extra props for the picker. */
  customProps?: Partial<DatePickerModalProps>;
  testID?: string;
};

export function Datepicker(props: DatepickerProps) {
  const { title, error, isDark = false, customPickerStyles, testID = '' } = props;
  const [selectedDate, setSelectedDate] = useState(props.date ?? undefined);
  const [isOpen, setOpen] = useState(props.open ?? false);
  const frame = error ? styles.withError : isDark ? styles.dark : null;
  const shown = selectedDate ? dayjs(selectedDate).format('YYYY-MM-DD') : '';

  return (
    <View style={[styles.container, props.containerStyle]}>
      {title ? (
        <Text
          fontFamily={props.titleFontFamily}
          testID={`${testID}-label`}
          textStyle={[
            styles.title,
            props.titleFontFamily === 'bold' && styles.boldTitle,
            isDark && styles.darkText,
          ]}
        >
          {title}
        </Text>
      ) : null}
      <Pressable
        role="button"
        aria-label={[title, shown].filter(Boolean).join(' ') || strings.date}
        onPress={() => setOpen(!isOpen)}
        style={[styles.field, frame, customPickerStyles?.dateInput]}
      >
        <Icon name={icons.calendar} size={25} color={neutral.x600} />
        <Text textStyle={[styles.date, isDark && face(font.body2), customPickerStyles?.dateText]}>
          {shown}
        </Text>
      </Pressable>
      <DatePickerModal
        title={title}
        date={selectedDate ?? firstShown}
        minimumDate={earliest}
        confirmText={strings.confirm}
        cancelText={strings.cancel}
        {...props.customProps}
        open={isOpen}
        onCancel={() => setOpen(false)}
        onConfirm={(date) => {
          setOpen(false);
          setSelectedDate(date);
          props.getDate?.(date);
        }}
        testID={testID}
      />
      <FieldError error={error} textStyle={styles.error} />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { marginHorizontal: rem(24) },
  title: { ...face(font.body1), marginBottom: rem(10), color: neutral.x100 },
  boldTitle: { fontWeight: font.weight.bold },
  darkText: { color: neutral.x700 },
  field: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: rem(10),
    borderRadius: rem(5),
    backgroundColor: neutral.x100,
  },
  dark: { borderWidth: rem(1), borderColor: neutral.x500 },
  withError: { borderWidth: rem(1), borderColor: negative.x700 },
  date: { marginLeft: rem(10), color: neutral.x700 },
  error: { marginTop: rem(2), marginLeft: rem(2) },
});
