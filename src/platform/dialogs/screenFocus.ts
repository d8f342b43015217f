import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useState, useSyncExternalStore } from 'react';
import { type AppModalProps } from './appModal.types';

/** Like React Navigation's `useIsFocused`, but true outside the navigator instead of throwing. */
export function useIsScreenFocused(): boolean {
  const navigation = useContext(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const stopFocus = navigation?.addListener('focus', onChange);
      const stopBlur = navigation?.addListener('blur', onChange);
      return () => {
        stopFocus?.();
        stopBlur?.();
      };
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}

/**
 * An open modal stays mounted while another screen is focused, but has to be hidden. One that is
 * opened meanwhile waits for its own screen.
 */
export function useModalState({ visible = true, isAppWide = false }: AppModalProps) {
  const isFocused = useIsScreenFocused() || isAppWide;
  const [isOpen, setOpen] = useState(visible && isFocused);
  if (isOpen !== visible && (isOpen || isFocused)) setOpen(visible);
  return { isOpen, isHidden: !isFocused };
}
