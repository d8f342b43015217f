/*
 * Lays out its children in an ActionBar with padding, a neutral background and a thin line on top
 * that sets the bar off from the content above.
 */
import { type PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { ActionBar } from '@/app-components/toast/ActionBar';
import { color } from '@/theme/color';
import { tokens } from '@/theme/tokens';

const { space } = tokens.qo;

/** Holds a screen's main button. */
export const BottomBar = ({ children }: PropsWithChildren) => (
  <ActionBar style={styles.bar}>{children}</ActionBar>
);

const styles = StyleSheet.create({
  bar: {
    padding: space.x4,
    borderTopWidth: 1,
    borderTopColor: color.neutral.x300,
    backgroundColor: color.neutral.x100,
  },
});
