/*
 * Connects date and time questions to their pickers, which show the stored string and report a new
 * one straight to `onChange`. The limits of the calendar come from the question's `meta`, and both
 * pickers share the text styles at the end.
 */
import { StyleSheet } from 'react-native';
import { Calendar } from '@/app-components/form/dates/Calendar';
import { TimePicker } from '@/app-components/form/dates/TimePicker';
import { type AnswerInputProps } from '@/model/Form';
import { color } from '@/theme/color';
import { font, typeface } from '@/theme/font';
import { memoInput } from './memoInput';
import { questionTexts } from './questionTexts';

export const DateField = memoInput(function DateField(props: AnswerInputProps<string>) {
  // Each limit has its own fallback: 1 day for the minimum and 10 years for the maximum. A
  // `maxDate` from the question is counted in days instead, so 30 means 30 days, not 30 years.
  const { minDate, maxDate, placeholder } = props.question.meta ?? {};
  return (
    <Calendar
      {...questionTexts(props.question)}
      date={props.answer}
      getDate={props.onChange}
      minDate={minDate ?? 1}
      minDateFormat="day"
      maxDate={maxDate ?? 10}
      maxDateFormat={maxDate ? 'day' : 'year'}
      customProps={placeholder ? { placeholder } : undefined}
      customPickerStyles={styles}
      error={props.error}
    />
  );
});

export const TimeField = memoInput(function TimeField(props: AnswerInputProps<string>) {
  return (
    <TimePicker
      {...questionTexts(props.question)}
      time={props.answer}
      getTime={props.onChange}
      customPickerStyles={styles}
      error={props.error}
    />
  );
});

/**
 * The components above read these styles only while rendering, when the module has already been
 * evaluated.
 */
const styles = StyleSheet.create({
  placeholderText: { ...typeface(font.heading6), color: color.neutral.x500 },
  dateText: { ...typeface(font.body1), color: color.neutral.x600 },
});
