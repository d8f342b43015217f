import { type TextInput, type TextInputProps } from 'react-native';

/**
 * Props of a `TextInput` with which every press selects its whole text. `selectTextOnFocus` covers
 * only the press that focuses it; the next one would place the caret.
 */
export const selectOnPress = (text: string): TextInputProps => ({
  selectTextOnFocus: true,
  // The target is the instance that a ref holds.
  onPress: ({ currentTarget }) =>
    (currentTarget as unknown as TextInput).setSelection(0, text.length),
});
