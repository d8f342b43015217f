import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { componentTheme } from '../theme';
import { Field } from './Field';
import { type CommonFieldProps } from './fieldProps';
import { boxStateStyle, formFieldStyles } from './formFieldStyles';
import { TextField, type ForwardedInputProps } from './TextField';

type TextareaProps = Omit<CommonFieldProps, 'inputContainerStyle'> &
  ForwardedInputProps & {
    value?: string;
    onChangeText?: (text: string) => void;
    /** Applies to the text itself, and only on dark screens. */
    inputContainerStyle?: StyleProp<TextStyle>;
  };

/** Fixed height: longer text scrolls inside, so the form below does not shift. */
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
