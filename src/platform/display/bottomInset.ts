import { createContext, useContext } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** True while the tab bar is visible below the screen. The system's bar then covers that instead. */
export const AboveTabBar = createContext(false);

/** How much of a screen's or modal's bottom the system's navigation bar covers. */
export function useBottomInset(): number {
  const { bottom } = useSafeAreaInsets();
  return useContext(AboveTabBar) ? 0 : bottom;
}

/** Adds the bottom inset to a style's own bottom padding. */
export function usePaddedStyle(style: StyleProp<ViewStyle>): StyleProp<ViewStyle> {
  const inset = useBottomInset();
  const {
    padding = 0,
    paddingVertical = padding,
    paddingBottom = paddingVertical,
  } = StyleSheet.flatten(style) ?? {};
  return [style, { paddingBottom: Number(paddingBottom) + inset }];
}
