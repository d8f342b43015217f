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
  const shown = formatAmountInput(value, decimals);
  const [place, setPlace] = useState(() => endOf(shown));
  if (place.start !== shown.length) setPlace(endOf(shown));
  return (
    <TextInput
      value={shown}
      selection={place}
      // Keeps the selection at the end, whatever is tapped or selected.
      onSelectionChange={({ nativeEvent }) => {
        if (nativeEvent.selection.start < shown.length) setPlace(endOf(shown));
      }}
      onChangeText={(text) => onChange?.(parseAmountInput(text, shown, decimals))}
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
