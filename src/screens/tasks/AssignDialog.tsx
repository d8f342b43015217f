import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ModalComponent } from '@/app-components/modal/ModalComponent';
import { Input } from '@/components/inputs/Input';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { face, font } from '@/theme/font';
import { StyleFont } from '@/utils';

type Props = { onSubmit: (phoneNumber: string) => void; onClose: () => void };

/** A supervisor names the worker who gets the task. */
export function AssignDialog({ onSubmit, onClose }: Props) {
  const [typed, setTyped] = useState('');
  const phoneNumber = typed.trim();
  return (
    <ModalComponent
      headerText={strings.assign_task}
      headerTextStyle={styles.title}
      bodyViewStyle={styles.body}
      bodyView={
        <View>
          <Text size="regular" textAlign="center">
            {strings.assign_task_copy}
          </Text>
          <Input
            isDark
            value={typed}
            onChangeText={setTyped}
            placeholder="+525512345678"
            keyboardType="phone-pad"
            autoFocus
          />
        </View>
      }
      boldFont={StyleFont.bold}
      upperButtonText={strings.assign_task}
      upperButtonStyle={[styles.submit, !phoneNumber && styles.waiting]}
      upperButtonTextStyle={styles.submitText}
      upperButtonHandler={phoneNumber ? () => onSubmit(phoneNumber) : undefined}
      bottomButtonText={strings.cancel}
      bottomButtonStyle={styles.close}
      bottomButtonTextStyle={styles.closeText}
      bottomButtonhandler={onClose}
    />
  );
}

const styles = StyleSheet.create({
  title: face(font.heading4),
  body: { alignSelf: 'stretch', marginVertical: 12 },
  submit: { width: '100%', height: 44, borderRadius: 5, backgroundColor: color.brand.primary },
  waiting: { opacity: 0.4 },
  submitText: { ...face(font.button), color: color.neutral.x100 },
  close: { width: '100%', height: 44 },
  closeText: { ...face(font.button), color: color.brand.primary },
});
