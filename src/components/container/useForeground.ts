import { useEffect } from 'react';
import { useLatest } from '@/lib/useLatest';
import { appState } from '@/platform/lifecycle/appState';
import { useSession } from '@/services/session';
import { checkVersion } from './upgrade';

/** Screens lie over each other, and one of them is enough to ask. */
let refreshing: Promise<void> | undefined;

/** Each time the app comes back to the front: may it still be used, and what is the worker's news? */
export function useForeground(goToGate: () => void) {
  const session = useSession();
  const latest = useLatest({ ...session, goToGate });

  useEffect(() => {
    let previous = appState.current();
    return appState.watch((state) => {
      if (!latest.current.hasInternet) return;
      const wasAway = previous === 'background' || previous === 'inactive';
      const returned = wasAway && state === 'active';
      // Remembered before anything is waited for: the worker may leave again meanwhile.
      previous = state;
      if (!returned) return;
      refreshing ??= refresh().finally(() => {
        refreshing = undefined;
      });
    });

    async function refresh() {
      await checkVersion(async () => {
        await latest.current.clearData();
        latest.current.goToGate();
      });
      await latest.current.updateUserData();
    }
  }, [latest]);
}
