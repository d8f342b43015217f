import { type KeyboardTypeOptions, type StyleProp, type TextStyle, View } from 'react-native';
import { componentTheme } from '../theme';
import { AmountInput } from './AmountInput';
import { Field } from './Field';
import { type CommonFieldProps } from './fieldProps';
import { boxStateStyle, formFieldStyles } from './formFieldStyles';
import { TextField, type ForwardedInputProps } from './TextField';

type Texts = { currency?: false; value?: string; onChangeText?: (text: string) => void };

/**
 * An amount with two decimals, typed from the right. Reports no value once the last digit is
 * deleted.
 */
type Amounts = {
  currency: true;
  value?: number | null;
  onChangeText?: (amount: number | undefined) => void;
};

export type InputProps = CommonFieldProps &
  ForwardedInputProps &
  (Texts | Amounts) & {
    keyboardType?: KeyboardTypeOptions;
    placeholderTextColor?: string;
    questionWeight?: StyleProp<TextStyle>;
    /** The question's test id is this one followed by "-label". */
    testID?: string;
  };

export function Input(props: InputProps) {
  const { placeholder, autoCapitalize = 'none' } = props;
  const { testID = componentTheme.testids.forms.input } = props;
  const style = [formFieldStyles.input, placeholder ? formFieldStyles.inputWithPlaceholder : null];
  return (
    <Field {...props} labelWeight={props.questionWeight} labelTestID={`${testID}-label`}>
      <View style={[boxStateStyle(props), props.inputContainerStyle]}>
        {props.currency ? (
          <AmountInput
            value={props.value}
            decimals={2}
            onChange={props.onChangeText}
            label={props.question || placeholder}
            style={style}
            testID={testID}
          />
        ) : (
          <TextField
            {...props}
            autoCapitalize={autoCapitalize}
            // Name fields always get the text keyboard, whatever `keyboardType` says.
            keyboardType={autoCapitalize === 'words' ? 'default' : props.keyboardType}
            style={style}
            testID={testID}
          />
        )}
      </View>
    </Field>
  );
}
