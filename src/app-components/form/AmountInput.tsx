import { useState } from 'react';
import { type StyleProp, TextInput, type TextStyle } from 'react-native';
import { MAX_INPUT_FONT_SCALE } from '@/theme/font';
import { tokens } from '@/theme/tokens';
import { formatAmountInput, parseAmountInput } from './amount';

const { color } = tokens.qo;

type Props = {
  value?: number | null;
  decimals: number;
  /** Called with no value once the last digit is deleted. */
  onChange?: (amount: number | undefined) => void;
  label?: string;
  style?: StyleProp<TextStyle>;
  testID?: string;
};

const endOf = ({ length }: string) => ({ start: length, end: length });

/**
 * An amount input whose digits enter from the right. The caret is hidden, so it cannot be
 * misplaced.
 */
export function AmountInput({ value, decimals, onChange, label, style, testID }: Props) {
  const displayText = formatAmountInput(value, decimals);
  const [selection, setSelection] = useState(() => endOf(displayText));
  if (selection.start !== displayText.length) setSelection(endOf(displayText));
  return (
    <TextInput
      value={displayText}
      selection={selection}
      // Keeps the selection at the end, whatever is tapped or selected.
      onSelectionChange={({ nativeEvent }) => {
        if (nativeEvent.selection.start < displayText.length) setSelection(endOf(displayText));
      }}
      onChangeText={(text) => onChange?.(parseAmountInput(text, displayText, decimals))}
      placeholder={(0).toFixed(decimals)}
      placeholderTextColor={color.neutral.x500}
      aria-label={label}
      keyboardType="number-pad"
      caretHidden
      maxFontSizeMultiplier={MAX_INPUT_FONT_SCALE}
      autoCorrect={false}
      underlineColorAndroid="transparent"
      testID={testID}
      style={style}
    />
  );
}
