import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect } from 'react';
import { useLatest } from '@/lib/useLatest';
import { onBackPress } from '@/platform/lifecycle/backButton';
import { type ScreenNavigation } from './screen.types';

type Navigation = Pick<ScreenNavigation, 'setOptions'> &
  Partial<Pick<ScreenNavigation, 'getParent'>>;

/**
 * Replaces going back while the screen is focused, so that screens opened on top of it still close
 * normally. The iOS back gesture cannot be intercepted and is turned off.
 */
export function useBackOverride(navigation: Navigation, onBack: () => void, isEnabled = true) {
  const latest = useLatest(onBack);

  useLayoutEffect(() => {
    navigation.setOptions({ gestureEnabled: !isEnabled });
  }, [navigation, isEnabled]);

  useFocusEffect(
    useCallback(() => {
      if (!isEnabled) return;
      // An outer stack would take the gesture instead, and close the whole inner one.
      const outer = navigation.getParent?.();
      outer?.setOptions({ gestureEnabled: false });
      const stopListening = onBackPress(() => {
        latest.current();
        return true;
      });
      return () => {
        stopListening();
        outer?.setOptions({ gestureEnabled: true });
      };
    }, [isEnabled, latest, navigation]),
  );
}
