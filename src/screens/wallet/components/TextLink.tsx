/*
 * Renders pressable text with the link role, handing press, style and test ID straight to Text.
 */
import { type StyleProp, Text, type TextStyle } from 'react-native';

type Props = { text: string; onPress: () => void; style: StyleProp<TextStyle>; testID: string };

/** A link inside a sentence. */
export const TextLink = ({ text, ...rest }: Props) => (
  <Text role="link" {...rest}>
    {text}
  </Text>
);
