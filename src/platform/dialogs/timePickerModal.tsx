import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useEffect, useState } from 'react';
import { Modal, Platform, Pressable, StyleSheet, Text, View } from 'react-native';
import { useLatest } from '@/lib/useLatest';
import { useIsScreenFocused } from './screenFocus';
import {
  type TimePickerModal as TimePickerModalType,
  type TimePickerModalProps,
} from './timePickerModal.types';

/** Android shows its own dialog, so this renders nothing. */
function AndroidPicker(props: TimePickerModalProps) {
  const latest = useLatest(props);

  useEffect(() => {
    if (!props.open) return undefined;
    const { time, confirmText, cancelText, testID } = latest.current;
    DateTimePickerAndroid.open({
      value: time,
      mode: 'time',
      is24Hour: true,
      positiveButton: { label: confirmText },
      negativeButton: { label: cancelText },
      onValueChange: (_event, picked) => {
        latest.current.onClose();
        latest.current.onPick(picked);
      },
      onDismiss: () => latest.current.onClose(),
      testID,
    });
    return () => void DateTimePickerAndroid.dismiss('time');
  }, [props.open, latest]);

  return null;
}

/** Confirming picks the displayed time even if the spinner was never moved. */
function IosPicker({ time, confirmText, onPick, onClose, testID }: TimePickerModalProps) {
  const [picked, setPicked] = useState(time);
  return (
    <View style={styles.panel}>
      <DateTimePicker
        value={picked}
        mode="time"
        display="spinner"
        themeVariant="light"
        onValueChange={(_event, value) => {
          setPicked(value);
          onPick(value);
        }}
        testID={testID}
      />
      <Pressable
        role="button"
        style={styles.button}
        onPress={() => {
          onClose();
          onPick(picked);
        }}
      >
        <Text style={styles.label}>{confirmText}</Text>
      </Pressable>
    </View>
  );
}

export const TimePickerModal: TimePickerModalType = (props) => {
  // Either system's picker would cover the next screen.
  const open = useIsScreenFocused() && props.open;
  if (Platform.OS === 'android') return <AndroidPicker {...props} open={open} />;
  return (
    <Modal
      transparent
      visible={open}
      animationType="slide"
      supportedOrientations={['portrait']}
      onRequestClose={props.onClose}
    >
      <Pressable style={styles.outside} onPress={props.onClose} />
      <IosPicker {...props} />
    </Modal>
  );
};

const styles = StyleSheet.create({
  outside: { flex: 1 },
  panel: {
    alignItems: 'center',
    paddingTop: 16,
    paddingBottom: 34,
    borderTopLeftRadius: 25,
    borderTopRightRadius: 25,
    backgroundColor: '#ffffff',
    shadowColor: '#000000',
    shadowOpacity: 0.2,
    shadowRadius: 16,
  },
  button: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 32 },
  label: { fontSize: 17, fontWeight: '600', color: '#0a6cff' },
});
