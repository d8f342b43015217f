import { useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { appState } from './appState';
import './links';

const isUnseen = () => Platform.OS === 'ios' && appState.current() === 'background';

/**
 * Whether the app has come to the front. An iPhone also starts it unseen, to tell where the worker
 * is. Its window has no measures then, and what is drawn into it would stay white for good.
 */
export function useIsShown(): boolean {
  const [isShown, setShown] = useState(() => !isUnseen());
  useEffect(() => {
    if (isShown) return undefined;
    const look = () => {
      if (!isUnseen()) setShown(true);
    };
    look();
    return appState.watch(look);
  }, [isShown]);
  return isShown;
}
