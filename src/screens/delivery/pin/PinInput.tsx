/*
 * Shows the PIN as a row of cells while a nearly transparent text field on top of them receives
 * the typing. The parent owns the digits: the field reports filtered text through onChange, and
 * the new value comes back to fill the cells. Focus is kept here, to highlight a cell, and is also
 * reported to the parent. Through the ref the parent can blur the field or shake the row.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Animated, StyleSheet, Text, TextInput, View } from 'react-native';
import { strings } from '@/locales';
import { useNativeDriver } from '@/platform/display/motion';
import { color } from '@/theme/color';
import { deliveryStyles } from '../shared/deliveryStyles';
import { PIN_LENGTH } from './pinRules';

/**
 * Five steps of 60 ms make a shake of 300 ms. The last offset must be 0, or the row would stay
 * displaced.
 */
const SHAKE_OFFSETS = [-10, 10, -6, 6, 0];
const SHAKE_STEP_MS = 60;

export type PinInputHandle = { shake: () => void; blur: () => void };

type Props = {
  ref: Ref<PinInputHandle>;
  value: string;
  hasError: boolean;
  /**
   * Receives digits only, at most PIN_LENGTH of them: pasting "12-34" strips to "1234" and is cut
   * to "123".
   */
  onChange: (digits: string) => void;
  onFocus: () => void;
};

/** One invisible text field over a row of cells, so that pasting and deleting work as usual. */
export function PinInput({ ref, value, hasError, onChange, onFocus }: Props) {
  const input = useRef<TextInput>(null);
  // Created once by the initializer, so that renders during a shake keep animating the same value.
  const [translateX] = useState(() => new Animated.Value(0));
  const [isFocused, setFocused] = useState(false);
  // The cell that the next digit will fill, held at the last one when the PIN is full: with 3
  // cells, length 1 gives cell 1, and length 3 gives min(3, 2) = 2. Without focus it is undefined,
  // which matches no cell.
  const focusedCell = isFocused ? Math.min(value.length, PIN_LENGTH - 1) : undefined;

  useImperativeHandle(ref, () => ({
    blur: () => input.current?.blur(),
    shake: () =>
      Animated.sequence(
        SHAKE_OFFSETS.map((toValue) =>
          Animated.timing(translateX, { toValue, duration: SHAKE_STEP_MS, useNativeDriver }),
        ),
      ).start(),
  }));

  // The cells are hidden from accessibility, which leaves the labelled field as the one element to
  // announce. Cells past the end of the value read undefined and stay blank.
  return (
    <Animated.View style={[styles.cells, { transform: [{ translateX }] }]}>
      {Array.from({ length: PIN_LENGTH }, (_, cell) => (
        <View
          key={cell}
          aria-hidden
          style={[styles.cell, hasError && styles.error, cell === focusedCell && styles.focused]}
        >
          <Text style={[deliveryStyles.h3, hasError && styles.errorDigit]}>{value[cell]}</Text>
        </View>
      ))}
      <TextInput
        ref={input}
        aria-label={strings.verificationPin}
        value={value}
        inputMode="numeric"
        autoComplete="off"
        caretHidden
        onChangeText={(text) => onChange(text.replace(/\D/g, '').slice(0, PIN_LENGTH))}
        onFocus={() => {
          setFocused(true);
          onFocus();
        }}
        onBlur={() => setFocused(false)}
        style={[StyleSheet.absoluteFill, styles.input]}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  cells: { flexDirection: 'row', gap: 8 },
  cell: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: color.neutral.x400,
    backgroundColor: color.neutral.x200,
  },
  focused: { borderWidth: 2, borderColor: color.brand.primary },
  error: { borderColor: color.negative.x700, backgroundColor: color.negative.x300 },
  errorDigit: { color: color.negative.x700 },
  // iOS sends no touches to a view whose opacity is below 0.01.
  input: { width: '100%', opacity: 0.02, color: 'transparent' },
});
