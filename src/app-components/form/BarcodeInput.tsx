import { type KeyboardTypeOptions, Pressable, StyleSheet, View } from 'react-native';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { hitSlopFor } from '../hitSlop';
import { Icon } from '../Icon';
import { componentTheme } from '../theme';
import { Field } from './Field';
import { type CommonFieldProps } from './fieldProps';
import { BOX_HEIGHT, boxStateStyle, formFieldStyles } from './formFieldStyles';
import { TextField, type ForwardedInputProps } from './TextField';

const { color } = tokens.qo;

type BarcodeInputProps = CommonFieldProps &
  ForwardedInputProps & {
    value?: string;
    onChangeText?: (text: string) => void;
    keyboardType?: KeyboardTypeOptions;
    placeholderTextColor?: string;
    /** Called when the scan button is pressed, even if the field is not editable. */
    onPressHandler?: () => void;
    testID?: string;
  };

export function BarcodeInput(props: BarcodeInputProps) {
  const { testID = componentTheme.testids.forms.input } = props;
  return (
    <Field {...props} labelTestID={`${testID}-label`}>
      <View style={[boxStateStyle(props), styles.row, props.inputContainerStyle]}>
        <TextField
          {...props}
          autoCapitalize={props.autoCapitalize ?? 'none'}
          style={formFieldStyles.input}
          testID={testID}
        />
        <Pressable
          role="button"
          aria-label={componentTheme.string.scanProduct}
          hitSlop={hitSlopFor(BOX_HEIGHT)}
          onPress={props.onPressHandler}
          style={({ pressed }) => [styles.scan, pressed && styles.pressed]}
        >
          <Icon name="barcode" size={24} color={color.neutral.x700} />
        </Pressable>
      </View>
    </Field>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  scan: {
    width: rem(48),
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.neutral.x300,
  },
  pressed: { opacity: 0.5 },
});
