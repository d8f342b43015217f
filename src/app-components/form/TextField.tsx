import { type Ref } from 'react';
import { type StyleProp, TextInput, type TextInputProps, type TextStyle } from 'react-native';
import { selectOnPress } from '@/platform/keyboard/selectOnPress';
import { MAX_INPUT_FONT_SCALE } from '@/theme/font';
import { tokens } from '@/theme/tokens';
import { hitSlopFor } from '../hitSlop';
import { type CommonFieldProps } from './fieldProps';
import { BOX_HEIGHT, family } from './formFieldStyles';

const { color } = tokens.qo;

/** Props that the kit's text fields forward to `TextInput`. */
export type ForwardedInputProps = Pick<
  TextInputProps,
  'autoCapitalize' | 'autoFocus' | 'maxLength' | 'editable'
> & {
  placeholder?: string;
  onFocus?: () => void;
  onBlur?: () => void;
  selectionColor?: string;
  reference?: Ref<TextInput>;
};

type Props = ForwardedInputProps &
  Pick<CommonFieldProps, 'question' | 'error' | 'inputFont'> & {
    value?: string;
    onChangeText?: (text: string) => void;
    keyboardType?: TextInputProps['keyboardType'];
    placeholderTextColor?: string;
    multiline?: boolean;
    /** A press selects the whole text, so that typing replaces it. */
    selectsOnPress?: boolean;
    style?: StyleProp<TextStyle>;
    testID?: string;
  };

export function TextField(props: Props) {
  const { onFocus, onBlur } = props;
  return (
    <TextInput
      ref={props.reference}
      value={props.value ?? ''}
      onChangeText={props.onChangeText}
      onFocus={onFocus && (() => onFocus())}
      onBlur={onBlur && (() => onBlur())}
      placeholder={props.placeholder}
      placeholderTextColor={props.placeholderTextColor ?? color.neutral.x500}
      aria-label={props.question || props.placeholder}
      aria-invalid={Boolean(props.error)}
      keyboardType={props.keyboardType}
      autoCapitalize={props.autoCapitalize}
      autoCorrect={false}
      autoFocus={props.autoFocus}
      maxLength={props.maxLength}
      maxFontSizeMultiplier={MAX_INPUT_FONT_SCALE}
      editable={props.editable}
      multiline={props.multiline}
      numberOfLines={props.multiline ? 10 : undefined}
      selectionColor={props.selectionColor ?? color.brand.primary}
      underlineColorAndroid="transparent"
      hitSlop={props.multiline ? undefined : hitSlopFor(BOX_HEIGHT)}
      testID={props.testID}
      {...(props.selectsOnPress && selectOnPress(props.value ?? ''))}
      style={[props.style, family(props.inputFont)]}
    />
  );
}
