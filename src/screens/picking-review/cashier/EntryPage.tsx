/*
 * Puts a titled, scrolling column of children above a bottom bar with one button. The caller
 * supplies the button's props, but its container style is always the one set here.
 */
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { QoButton, type QoButtonProps } from '@/app-components/QoButton';
import { QoText } from '@/components/QoText';
import { color } from '@/theme/color';
import { tokens } from '@/theme/tokens';
import { BottomBar } from '../shared/BottomBar';

const { space } = tokens.qo;

type Props = { title: string; button: QoButtonProps; children: ReactNode };

/** The layout of the PIN and cash-register views. */
export function EntryPage({ title, button, children }: Props) {
  // The bar sits outside the scroll view, so the button does not scroll away. A control in the
  // content takes its tap even while the keyboard is open.
  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <QoText role="heading" type="heading4" color={color.neutral.x700}>
          {title}
        </QoText>
        {children}
      </ScrollView>
      <BottomBar>
        <QoButton {...button} containerStyle={styles.button} />
      </BottomBar>
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: space.x3, padding: space.x6 },
  button: { alignSelf: 'stretch' },
});
