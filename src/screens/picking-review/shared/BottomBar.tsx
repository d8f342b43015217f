import { type PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ActionBar } from '@/app-components/toast/ActionBar';
import { color } from '@/theme/color';
import { tokens } from '@/theme/tokens';

const { space } = tokens.qo;

/** Holds a screen's main button above the home indicator. */
export function BottomBar({ children }: PropsWithChildren) {
  const { bottom } = useSafeAreaInsets();
  return (
    <ActionBar style={[styles.bar, { paddingBottom: bottom + space.x4 }]}>{children}</ActionBar>
  );
}

const styles = StyleSheet.create({
  bar: {
    padding: space.x4,
    borderTopWidth: 1,
    borderTopColor: color.neutral.x300,
    backgroundColor: color.neutral.x100,
  },
});
