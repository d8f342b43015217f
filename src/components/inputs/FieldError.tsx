/*
 * Shows the message as an alert, or nothing when it is undefined or empty, so that callers can
 * render it unconditionally.
 */
import { View } from 'react-native';
import { Text, type TextProps } from '../Text';

type Props = Pick<TextProps, 'fontSize' | 'textStyle'> & { error?: string };

/** A validation error, shown under its field. */
export const FieldError = ({ error, ...look }: Props) =>
  error ? (
    <View role="alert">
      <Text color="red-error" size="regular" {...look}>
        {error}
      </Text>
    </View>
  ) : null;
