import { useEffect } from 'react';
import { useLatest } from '@/lib/useLatest';
import { appState } from '@/platform/lifecycle/appState';
import { useSession } from '@/services/session';
import { checkVersion } from './upgrade';

/** Shared by all mounted screens, so that only one of them refreshes. */
let refreshing: Promise<void> | undefined;

/** On each return to the foreground, checks the app version and refreshes the worker's profile. */
export function useForeground(goToGate: () => void) {
  const session = useSession();
  const latest = useLatest({ ...session, goToGate });

  useEffect(() => {
    let previous = appState.current();
    return appState.watch((state) => {
      if (!latest.current.hasInternet) return;
      const wasAway = previous === 'background' || previous === 'inactive';
      const returned = wasAway && state === 'active';
      // Recorded before any await: the app may be backgrounded again meanwhile.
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
      const { userId, updateUserData } = latest.current;
      // Without a profile there is nothing to go on with, so a failure has to show.
      await updateUserData(undefined, { isSilent: !!userId });
    }
  }, [latest]);
}
