import { useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { appState } from './appState';
// Keeps the link that brings an unseen app to the front, before anybody asks for it.
import './links';

const isUnseen = () => Platform.OS === 'ios' && appState.current() === 'background';

/**
 * Whether the app has come to the front. An iPhone also starts it unseen, to tell where the worker
 * is. Its window has no measures then, and what is drawn into it would stay white for good.
 */
export function useHasBeenForegrounded(): boolean {
  const [isSeen, setSeen] = useState(() => !isUnseen());
  useEffect(() => {
    if (isSeen) return undefined;
    const look = () => {
      if (!isUnseen()) setSeen(true);
    };
    look();
    return appState.watch(look);
  }, [isSeen]);
  return isSeen;
}
