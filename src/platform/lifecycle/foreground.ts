import { useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { appState } from './appState';
// Imported early to catch the deep link that brings a background-launched app to the foreground.
import './links';

const isInIosBackground = () => Platform.OS === 'ios' && appState.current() === 'background';

/**
 * Whether the app has been in the foreground yet. iOS also launches it in the background for
 * location events; its window then has no size, and anything rendered into it would stay blank.
 */
export function useHasBeenForegrounded(): boolean {
  const [hasBeenForegrounded, setForegrounded] = useState(() => !isInIosBackground());
  useEffect(() => {
    if (hasBeenForegrounded) return undefined;
    const check = () => {
      if (!isInIosBackground()) setForegrounded(true);
    };
    check();
    return appState.watch(check);
  }, [hasBeenForegrounded]);
  return hasBeenForegrounded;
}
