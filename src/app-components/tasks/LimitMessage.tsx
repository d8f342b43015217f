/*
 * Builds a red two-part message: the limit text with the number in bold parentheses, then a second
 * line of text.
 */
import { Text } from 'react-native';
import { componentTheme } from '../theme';
import { type CardFonts, fontStyles } from './fonts';
import { FooterStyles as styles, HeaderStyles } from './taskStyles';

const { string } = componentTheme;

type Props = { limit?: number; fonts: CardFonts };

/** Shown when the worker has reached the task limit. */
export function LimitMessage({ limit, fonts }: Props) {
  // A limit of 3 shows as "(3)" and 0 as "(0)"; undefined alone leaves the number out.
  const { regular, bold } = fontStyles(fonts);
  return (
    <Text style={[styles.redText, regular]}>
      {string.taskLimit.trimStart()}
      {limit === undefined ? null : <Text style={[HeaderStyles.bold, bold]}>{`(${limit})`}</Text>}
      {`\n${string.completeReservedTasks}`}
    </Text>
  );
}
