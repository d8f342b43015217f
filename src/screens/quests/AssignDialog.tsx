/*
 * Shows a modal with one phone field and passes the number to onSubmit without spaces or hyphens.
 * The typed text is the only state, and the number is derived from it on each render. Closing is
 * left to the caller, for both buttons.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ModalComponent } from '@/app-components/modal/ModalComponent';
import { Input } from '@/components/inputs/Input';
import { dialogStyles } from '@/components/modals/dialogStyles';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { face, font } from '@/theme/font';
import { StyleFont } from '@/utils';

type Props = { onSubmit: (phoneNumber: string) => void; onClose: () => void };

/** Asks a supervisor for the phone number of the worker to assign the task to. */
export function AssignDialog({ onSubmit, onClose }: Props) {
  const [typed, setTyped] = useState('');
  // The field keeps showing what was typed, while " +52 55-1000 0002 " is submitted as
  // "+525510000002". Text made of spaces and hyphens alone counts as empty: the button is then
  // faded and has no handler.
  const phoneNumber = typed.replace(/[\s-]/g, '');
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
      upperButtonStyle={[dialogStyles.filled, !phoneNumber && styles.disabled]}
      upperButtonTextStyle={dialogStyles.onFilled}
      upperButtonHandler={phoneNumber ? () => onSubmit(phoneNumber) : undefined}
      bottomButtonText={strings.cancel}
      bottomButtonStyle={dialogStyles.plain}
      bottomButtonTextStyle={dialogStyles.onPlain}
      bottomButtonhandler={onClose}
    />
  );
}

const styles = StyleSheet.create({
  title: face(font.heading4),
  body: { alignSelf: 'stretch', marginVertical: 12 },
  disabled: { opacity: 0.4 },
});
