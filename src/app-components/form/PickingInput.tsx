import { type Ref } from 'react';
import { Pressable, StyleSheet, Text, type TextInput, View } from 'react-native';
import { typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { componentTheme } from '../theme';
import { AmountInput } from './AmountInput';
import { Field } from './Field';
import { type QuestionProps } from './fieldProps';
import { family, formFieldStyles } from './formFieldStyles';
import { stepDown, stepUp } from './stepper';
import { TextField } from './TextField';

const { color, font } = tokens.qo;

/**
 * A typed integer is a string, a decimal amount or a step is a number, an empty amount is
 * undefined.
 */
type Quantity = string | number | undefined;

type PickingInputProps = QuestionProps & {
  /** Undefined while unanswered. The field is then empty: a 0 typed over a 0 is no change. */
  value?: number | string;
  minValue?: number;
  maxValue?: number;
  /** The step size. If fractional, the quantity is an amount whose digits enter from the right. */
  incrementValue?: number;
  decimals?: number;
  editable?: boolean;
  autoFocus?: boolean;
  error?: string;
  reference?: Ref<TextInput>;
  onChangeText?: (quantity: Quantity) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  /** These two override the buttons' default behaviour. */
  onDecreaseHandler?: () => void;
  onIncreaseHandler?: () => void;
  selectionColor?: string;
  inputFont?: string;
};

export function PickingInput(props: PickingInputProps) {
  const { value = '', minValue = 0, maxValue = 100, onChangeText, error = '', inputFont } = props;
  const quantity = Number(value) || 0;
  const step = props.incrementValue || 1;
  const limits = { minValue, maxValue, step };
  const report = (next: number | undefined) => {
    if (next !== undefined) onChangeText?.(next);
  };
  return (
    <Field {...props} errorStyle={styles.error}>
      <View style={styles.row}>
        <StepButton
          sign={componentTheme.string.minus}
          tint={color.neutral.x500}
          disabled={quantity <= 0}
          onPress={props.onDecreaseHandler ?? (() => report(stepDown(quantity, limits)))}
        />
        <View style={[styles.box, error ? styles.withError : null]}>
          {Number.isInteger(step) ? (
            <TextField
              {...props}
              value={String(value)}
              onChangeText={onChangeText}
              placeholder="0"
              keyboardType="number-pad"
              selectsOnPress
              style={[formFieldStyles.input, styles.quantity]}
            />
          ) : (
            <AmountInput
              value={quantity}
              decimals={props.decimals ?? 2}
              onChange={onChangeText}
              label={props.question ?? undefined}
              style={[formFieldStyles.input, styles.quantity, family(inputFont)]}
            />
          )}
        </View>
        <StepButton
          sign={componentTheme.string.plus}
          tint={color.brand.primary}
          disabled={quantity >= maxValue}
          onPress={props.onIncreaseHandler ?? (() => report(stepUp(quantity, limits)))}
        />
      </View>
    </Field>
  );
}

function StepButton(props: { sign: string; tint: string; disabled: boolean; onPress: () => void }) {
  return (
    <Pressable
      role="button"
      disabled={props.disabled}
      onPress={props.onPress}
      style={({ pressed }) => [styles.button, (pressed || props.disabled) && styles.faded]}
    >
      <Text style={[styles.sign, { color: props.tint }]}>{props.sign}</Text>
    </Pressable>
  );
}

const HEIGHT = Math.max(rem(48), 48);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: rem(8) },
  box: {
    width: '60%',
    height: HEIGHT,
    borderWidth: 1,
    borderRadius: rem(5),
    borderColor: color.neutral.x500,
    backgroundColor: color.neutral.x100,
  },
  withError: { borderColor: color.negative.x700 },
  quantity: { fontSize: font.heading4.size, fontWeight: font.heading4.weight },
  button: {
    width: HEIGHT,
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: rem(5),
    backgroundColor: color.neutral.x300,
  },
  faded: { opacity: 0.4 },
  sign: { ...typeface(font.heading2), lineHeight: 32 },
  error: { marginTop: rem(8), textAlign: 'center' },
});
