import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { isRecent } from '@/lib/isRecent';
import { useLatest } from '@/lib/useLatest';
import { appState } from '@/platform/lifecycle/appState';

const MINUTE_MS = 60_000;

/**
 * Calls `reload` when the app returns to the foreground after more than a minute, and then each minute
 * until it resolves to true. Does so only while the screen is focused, since screens load on focus. Pass
 * `isOpen` for a tab inside a screen. Returns a function that starts reloading at once.
 */
export function useReloadOnReturn(reload: () => Promise<boolean>, isOpen = true) {
  const latest = useLatest(reload);
  const isStale = useRef(false);
  const run = useCallback(async () => {
    isStale.current = false;
    isStale.current = !(await latest.current());
  }, [latest]);

  useFocusEffect(
    useCallback(() => {
      if (!isOpen) return undefined;
      let leftAt = appState.current() === 'active' ? null : Date.now();
      isStale.current = false;
      const unsubscribe = appState.watch((state) => {
        if (state !== 'active') {
          leftAt ??= Date.now();
          return;
        }
        const wasShort = leftAt === null || isRecent(leftAt, MINUTE_MS);
        leftAt = null;
        if (!wasShort) void run();
      });
      const timer = setInterval(() => {
        if (isStale.current && leftAt === null) void run();
      }, MINUTE_MS);
      return () => {
        unsubscribe();
        clearInterval(timer);
      };
    }, [run, isOpen]),
  );
  return run;
}
