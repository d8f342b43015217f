import { View } from 'react-native';
import { Text, type TextProps } from '../Text';

type Props = Pick<TextProps, 'fontSize' | 'textStyle'> & { error?: string };

/** What is wrong with an answer, told under its field. */
export const FieldError = ({ error, ...look }: Props) =>
  error ? (
    <View role="alert">
      <Text color="red-error" size="regular" {...look}>
        {error}
      </Text>
    </View>
  ) : null;
