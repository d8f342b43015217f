/*
 * Lets the worker enter a cash register's number or pick the e-commerce one instead. The component
 * keeps no state: every edit goes out through onChange as a whole new register, and the parent
 * must pass it back for the change to show.
 */
import { StyleSheet } from 'react-native';
import { Check } from '@/app-components/form/Check';
import { TextField } from '@/app-components/form/TextField';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { orderFlowStyles } from '@/theme/orderFlowStyles';
import { tokens } from '@/theme/tokens';
import { EntryPage } from './EntryPage';

/**
 * Two characters at most, so the highest register number is 99.
 */
const MAX_DIGITS = 2;

/** A numbered cash register, or the store's e-commerce one, which has no number. */
export type CashRegister = { number: string; isECommerce: boolean };

type Props = {
  /**
   * The number is a string, so an empty field is "" and a leading zero survives.
   */
  register: CashRegister;
  onChange: (register: CashRegister) => void;
  onConfirm: () => void;
};

/**
 * Number and e-commerce exclude each other: ticking the box clears the number and locks the field,
 * and unticking leaves it empty for typing. Confirm stays disabled until one of them is set.
 * Non-digits are stripped, since a number pad does not stop pasted text: "1a" becomes "1".
 */
export function CashRegisterView({ register, onChange, onConfirm }: Props) {
  const { number, isECommerce } = register;
  return (
    <EntryPage
      title={strings.select_a_cashier}
      button={{ label: strings.confirm, disabled: !number && !isECommerce, onPress: onConfirm }}
    >
      <QoText type="subtitle1">{strings.write_the_cashier_number}</QoText>
      <TextField
        question={strings.write_the_cashier_number}
        placeholder="ej. 1"
        value={number}
        onChangeText={(text) => onChange({ number: text.replace(/\D/g, ''), isECommerce })}
        keyboardType="number-pad"
        maxLength={MAX_DIGITS}
        editable={!isECommerce}
        style={[orderFlowStyles.inputCashier, isECommerce && styles.lockedInput]}
      />
      <QoText type="body3" color={color.neutral.x500}>
        {strings.select_a_cashier_help}
      </QoText>
      <Check
        isDark
        value={strings.go_to_e_commerce_cashier}
        status={isECommerce ? 'checked' : 'initial'}
        onCheckButtonPressHandler={() => onChange({ number: '', isECommerce: !isECommerce })}
        containerStyle={styles.check}
      />
    </EntryPage>
  );
}

const styles = StyleSheet.create({
  lockedInput: { backgroundColor: color.neutral.x200 },
  check: { marginTop: tokens.qo.space.x3 },
});
