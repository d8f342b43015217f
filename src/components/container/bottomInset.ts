import { createContext, useContext } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** True while the tab bar is visible below the screen. The system's bar then covers that instead. */
export const AboveTabBar = createContext(false);

/** How much of a screen's bottom the system's bar covers. Modals cover the tab bar: not for them. */
export function useBottomInset(): number {
  const { bottom } = useSafeAreaInsets();
  return useContext(AboveTabBar) ? 0 : bottom;
}
