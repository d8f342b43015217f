/*
 * Shows a sad face, a general apology with the specific `text` on the line below it, the quest id
 * and the caller's buttons in one scrolling column.
 */
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { strings } from '@/locales';
import { VectorAnimation } from '@/platform/media/vectorAnimation';
import { animation } from '@/theme/animations';
import { color } from '@/theme/color';
import { font, typeface } from '@/theme/font';
import { rem } from '@/theme/rem';

/**
 * `text` and `questId` are rendered as selectable text, so a user can copy them into a message.
 */
type Props = { questId: string; text: string; children: ReactNode };

/** Error view with the ids that support asks for. `children` are the action buttons. */
export const TaskFailure = ({ questId, text, children }: Props) => (
  <ScrollView contentContainerStyle={styles.page}>
    <VectorAnimation source={animation.sad_face} width={80} height={80} />
    <Text style={styles.title}>{strings.errorOops}</Text>
    <Text selectable style={styles.text}>
      {`${strings.errorDescription}\n${text}`}
    </Text>
    <Text selectable style={styles.text}>{`ID: ${questId}`}</Text>
    {children}
  </ScrollView>
);

/**
 * `flexGrow` lets short content fill the screen and be centred, while a long error text can still
 * grow past the screen and scroll.
 */
const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: rem(12),
    padding: rem(24),
    backgroundColor: color.neutral.x100,
  },
  title: { ...typeface(font.heading3), color: color.neutral.x700 },
  text: { ...typeface(font.body1), color: color.neutral.x600, textAlign: 'center' },
});
