/*
 * Holds the layout, buttons and styles that the trainee screens share. TraineePage puts a
 * scrolling column above a fixed bar, and the two buttons wrap the common Button with one size and
 * differ in their colours.
 */
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '@/app-components/Button';
import { ActionBar } from '@/app-components/toast/ActionBar';
import { color } from '@/theme/color';
import { font, typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { CONTENT_SPACING, getHeaderHeight } from '@/theme/screenMetrics';

type ButtonProps = { text: string; onPress: () => void; disabled?: boolean };

export const FilledButton = (props: ButtonProps) => (
  <Button {...props} containerStyle={[styles.button, styles.filled]} textStyle={styles.onFilled} />
);

/**
 * The disabled colour comes after the label style, and in a style array the later entry wins. When
 * disabled is false or undefined, that entry is ignored.
 */
export const TextButton = (props: ButtonProps) => (
  <Button
    {...props}
    containerStyle={styles.button}
    textStyle={[styles.label, props.disabled && styles.disabled]}
  />
);

/** A centred, scrollable column above the page's buttons. */
export function TraineePage({ children, buttons }: { children: ReactNode; buttons?: ReactNode }) {
  // flexGrow on the content lets a short page fill the height and be centred, while a long one
  // grows past it and scrolls. tabIndex makes the scrolling area reachable by keyboard. The bar is
  // rendered even when no buttons are given.
  return (
    <>
      <ScrollView tabIndex={0} contentContainerStyle={styles.column}>
        {children}
      </ScrollView>
      <ActionBar style={traineeStyles.buttons}>{buttons}</ActionBar>
    </>
  );
}

export const traineeStyles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.neutral.x100 },
  /** The navigator's header floats over the screen. */
  underHeader: { paddingTop: getHeaderHeight() },
  buttons: {
    gap: 8,
    paddingHorizontal: 24,
    paddingTop: 12,
    paddingBottom: CONTENT_SPACING,
  },
});

const styles = StyleSheet.create({
  column: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  button: { height: rem(40), borderRadius: 5, alignItems: 'center', justifyContent: 'center' },
  filled: { backgroundColor: color.brand.primary },
  onFilled: { ...typeface(font.button), color: color.neutral.x100 },
  label: { ...typeface(font.button), color: color.brand.primary },
  disabled: { color: color.neutral.x400 },
});
