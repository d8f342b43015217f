/*
 * Lets the user pick a day with the system's spinner, in a different way on each platform.
 * Android's dialog is opened and dismissed by calls from an effect, while iOS renders the spinner
 * inside an `AppModal` and keeps the choice in state until it is confirmed. Both start at noon of
 * the given day. They only report the answer, so the parent has to turn `open` off.
 */
import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useEffect, useState } from 'react';
import { Platform, Pressable, StyleSheet, Text, View } from 'react-native';
import { useLatest } from '@/lib/useLatest';
import { AppModal } from '@/platform/dialogs/appModal';
import {
  type DatePickerModal as DatePickerModalType,
  type DatePickerModalProps,
} from './datePickerModal.types';
import { useIsScreenFocused } from './screenFocus';

/**
 * Hermes converts past dates with the current UTC offset, the OS with the one in force back then.
 * Where they differ, as in Quintana Roo, a time near midnight is on another day in the picker.
 */
const noonOf = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate(), 12);

/** Android shows its own dialog, so this renders nothing. */
function AndroidPicker(props: DatePickerModalProps) {
  // Reading the props through a ref keeps them out of the effect's dependencies. Otherwise a
  // parent that rerenders with a new callback or `Date` would dismiss the dialog and open it
  // again.
  const latest = useLatest(props);
  // The system's dialog would cover the next screen.
  const isOpen = useIsScreenFocused() && props.open;

  // The cleanup closes the dialog when `open` turns false, the screen loses focus or the component
  // unmounts. If focus returns while `open` is still true, the dialog opens anew from `date`, and
  // a day that was chosen but not confirmed is lost.
  useEffect(() => {
    if (!isOpen) return undefined;
    // These values are read once per opening, so later changes show only the next time. The
    // callbacks below are looked up when the user answers.
    const { date, minimumDate, maximumDate, confirmText, cancelText, testID } = latest.current;
    DateTimePickerAndroid.open({
      value: noonOf(date),
      minimumDate,
      maximumDate,
      mode: 'date',
      display: 'spinner',
      positiveButton: { label: confirmText },
      negativeButton: { label: cancelText },
      onValueChange: (_event, picked) => latest.current.onConfirm(picked),
      onDismiss: () => latest.current.onCancel(),
      testID,
    });
    return () => void DateTimePickerAndroid.dismiss('date');
  }, [isOpen, latest]);

  return null;
}

function IosPicker(props: DatePickerModalProps) {
  // The initial value is used only on mount, so a `date` that changes while the picker is open
  // does not move the wheels. For 23:30 on May 17 it is 12:00 on May 17, which stays on the same
  // day even if the OS is an hour off.
  const [picked, setPicked] = useState(() => noonOf(props.date));
  return (
    <AppModal onBack={props.onCancel}>
      <View style={styles.backdrop}>
        <View style={styles.card}>
          <DateTimePicker
            value={picked}
            minimumDate={props.minimumDate}
            maximumDate={props.maximumDate}
            mode="date"
            display="spinner"
            themeVariant="light"
            onValueChange={(_event, date) => setPicked(date)}
            testID={props.testID}
          />
          <View style={styles.buttons}>
            <Pressable role="button" style={styles.button} onPress={props.onCancel}>
              <Text style={styles.label}>{props.cancelText}</Text>
            </Pressable>
            <Pressable role="button" style={styles.button} onPress={() => props.onConfirm(picked)}>
              <Text style={[styles.label, styles.confirm]}>{props.confirmText}</Text>
            </Pressable>
          </View>
        </View>
      </View>
    </AppModal>
  );
}

/**
 * On iOS the picker is mounted only while open, which resets `picked` for each opening. On Android
 * the component stays mounted, and its effect follows `open`.
 */
export const DatePickerModal: DatePickerModalType = (props) => {
  if (Platform.OS === 'android') return <AndroidPicker {...props} />;
  return props.open ? <IosPicker {...props} /> : null;
};

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'center', padding: 24, backgroundColor: 'rgba(0,0,0,0.4)' },
  card: { borderRadius: 14, overflow: 'hidden', backgroundColor: '#ffffff' },
  buttons: {
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: '#c8c8cc',
  },
  button: { flex: 1, alignItems: 'center', paddingVertical: 14 },
  label: { fontSize: 17, color: '#0a6cff' },
  confirm: { fontWeight: '600' },
});
