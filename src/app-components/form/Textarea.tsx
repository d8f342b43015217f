import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { componentTheme } from '../theme';
import { Field } from './Field';
import { type CommonFieldProps } from './fieldProps';
import { boxStateStyle, formFieldStyles } from './formFieldStyles';
import { TextField, type ForwardedInputProps } from './TextField';

export type TextareaProps = Omit<CommonFieldProps, 'inputContainerStyle'> &
  ForwardedInputProps & {
    value?: string;
    onChangeText?: (text: string) => void;
    /** Of the text itself, and on dark screens only. */
    inputContainerStyle?: StyleProp<TextStyle>;
  };

/** Keeps its height: a longer text scrolls inside, and the form below stays in place. */
export function Textarea(props: TextareaProps) {
  return (
    <Field {...props}>
      <View style={[boxStateStyle(props), formFieldStyles.area]}>
        <TextField
          {...props}
          multiline
          style={[formFieldStyles.input, styles.text, !props.isDark && props.inputContainerStyle]}
          testID={componentTheme.testids.forms.textarea}
        />
      </View>
    </Field>
  );
}

const styles = StyleSheet.create({
  text: { paddingVertical: 8, textAlign: 'left', textAlignVertical: 'top' },
});
