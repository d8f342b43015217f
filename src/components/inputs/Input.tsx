/*
 * Wraps a native text input with an optional title above, a bordered frame around it and an error
 * message below. The text lives in the parent: typing calls onChangeText, and the field shows
 * whatever value comes back. An error string drives three things at once, namely the frame's
 * border, the invalid flag for screen readers and the message itself.
 */
import { type ReactNode, type Ref } from 'react';
import {
  type KeyboardTypeOptions,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { face, font, MAX_INPUT_FONT_SCALE } from '@/theme/font';
import { rem } from '@/theme/rem';
import { Text } from '../Text';
import { FieldError } from './FieldError';

type InputProps = {
  /**
   * Undefined is shown as an empty string, which keeps the input controlled. A parent that does
   * not store what onChangeText reports will see the typed text revert.
   */
  value?: string;
  onChangeText?: (text: string) => void;
  /**
   * Also the accessible name when there is no title, in its original case even if shown in
   * capitals.
   */
  placeholder?: string;
  /**
   * On by default: "Email" is shown as "EMAIL" unless this is false.
   */
  isPlaceholderCapital?: boolean;
  placeholderTextColor?: string;
  keyboardType?: KeyboardTypeOptions;
  autoCapitalize?: TextInputProps['autoCapitalize'];
  autoFocus?: boolean;
  maxLength?: number;
  editable?: boolean;
  selectionColor?: string;
  onFocus?: () => void;
  onBlur?: () => void;
  /** Enables one-time code autofill. */
  otpInput?: boolean;
  testID?: string;
  /**
   * Attached to the native input itself, so a parent can call focus or blur on it.
   */
  reference?: Ref<TextInput>;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /**
   * An empty string counts as no error.
   */
  error?: string;
  errorStyle?: StyleProp<TextStyle>;
  /** For light backgrounds. */
  isDark?: boolean;
  /** Rendered inside the border, after the text. */
  customView?: ReactNode;
  /**
   * Styles the outer box with title and error. styleContainer styles the bordered frame, and style
   * the text being typed.
   */
  mainContainerStyle?: StyleProp<ViewStyle>;
  styleContainer?: StyleProp<ViewStyle>;
  style?: StyleProp<TextStyle>;
};

export function Input(props: InputProps) {
  const { title, error, isDark = false, placeholder = '', isPlaceholderCapital = true } = props;
  const plain = isDark ? styles.dark : null;
  // There are four cases. Without an error, a light field gets the thin grey border and a
  // dark-background one gets none. With an error both get withError, and isDark then replaces its
  // white border with a red one, since white would vanish on a light background.
  const frame = error ? [styles.withError, isDark && styles.darkWithError] : plain;
  return (
    <View style={props.mainContainerStyle}>
      {title ? (
        <Text textStyle={[styles.title, isDark && styles.darkTitle, props.titleStyle]}>
          {title}
        </Text>
      ) : null}
      <View style={[styles.frame, frame, props.styleContainer]}>
        <TextInput
          ref={props.reference}
          value={props.value ?? ''}
          onChangeText={props.onChangeText}
          onFocus={props.onFocus}
          onBlur={props.onBlur}
          placeholder={isPlaceholderCapital ? placeholder.toUpperCase() : placeholder}
          placeholderTextColor={props.placeholderTextColor ?? color.neutral.x500}
          aria-label={title || placeholder}
          aria-invalid={Boolean(error)}
          keyboardType={props.keyboardType ?? 'default'}
          autoCapitalize={props.autoCapitalize ?? 'none'}
          autoComplete={props.otpInput ? 'one-time-code' : undefined}
          textContentType={props.otpInput ? 'oneTimeCode' : 'none'}
          autoCorrect={false}
          autoFocus={props.autoFocus}
          maxLength={props.maxLength}
          maxFontSizeMultiplier={MAX_INPUT_FONT_SCALE}
          editable={props.editable ?? true}
          selectionColor={props.selectionColor ?? color.brand.primary}
          underlineColorAndroid="transparent"
          testID={props.testID}
          style={[styles.input, props.style]}
        />
        {props.customView}
      </View>
      <FieldError error={error} fontSize={16} textStyle={[styles.error, props.errorStyle]} />
    </View>
  );
}

/**
 * dark and withError have the same margin and border width, so a field with isDark does not jump
 * when an error appears. Without isDark the plain frame has neither, so an error adds both. The
 * negative bottom margin of the error text pulls what follows slightly closer.
 */
const styles = StyleSheet.create({
  title: { ...face(font.body2), color: color.neutral.x100 },
  darkTitle: { color: color.neutral.x700 },
  frame: {
    height: dims.inputHeight,
    flexDirection: 'row',
    borderRadius: rem(5),
    backgroundColor: color.neutral.x100,
  },
  dark: { marginVertical: 8, borderWidth: rem(1), borderColor: color.neutral.x300 },
  darkWithError: { borderColor: color.negative.x700 },
  withError: { marginVertical: 8, borderWidth: rem(1), borderColor: color.neutral.x100 },
  input: {
    ...face(font.body2),
    flex: 1,
    // On the web an input has an intrinsic width and will not shrink below it.
    minWidth: 0,
    height: '100%',
    paddingVertical: 0,
    paddingHorizontal: 12,
    color: color.neutral.x700,
  },
  error: { marginTop: rem(8), marginBottom: rem(-3) },
});
