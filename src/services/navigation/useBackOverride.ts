import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect } from 'react';
import { useLatest } from '@/lib/useLatest';
import { onBackPress } from '@/platform/lifecycle/backButton';
import { type ScreenNavigation } from './screen.types';

type Navigation = Pick<ScreenNavigation, 'setOptions'>;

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
      return onBackPress(() => {
        latest.current();
        return true;
      });
    }, [isEnabled, latest]),
  );
}
