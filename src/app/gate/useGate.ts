import { useCallback, useEffect, useState } from 'react';
import { useLatest } from '@/lib/useLatest';
import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import { requestPermissionOrOpenSettings, isLocationAllowed } from '@/services/device/permissions';
import { evaluateFlag, featureFlags, flagsReady } from '@/services/flags';
import { IsGpsMocked, SetBgRationale } from '@/services/location/location';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { signupNavigationStart } from '@/services/navigation/signupNavigation';
import { useSession } from '@/services/session';
import { actions, useAppDispatch } from '@/store';

type Standing = 'checking' | 'refused' | 'askingForLocation';

/** Decides at every start and after every logout whether the worker may go on, and where to. */
export function useGate(navigation: ScreenNavigation) {
  const session = useSession();
  const { userId, status } = session;
  const dispatch = useAppDispatch();
  const [standing, setStanding] = useState<Standing>('checking');
  const worker = useLatest(session);

  const handOver = useCallback(
    async (mocked: boolean, tryAgain?: () => void) =>
      signupNavigationStart(worker.current, navigation, mocked, tryAgain),
    [navigation, worker],
  );

  useEffect(() => {
    let isLeft = false;

    async function testPosition() {
      // A first fix can take half a minute, and only a worker who is known is refused for it.
      if (worker.current.phone) await flagsReady();
      const isTested = !!worker.current.phone && !evaluateFlag(featureFlags.MOCK_GPS);
      const mocked = isTested && (await IsGpsMocked());
      if (!isLeft) await handOver(mocked, () => void testPosition());
    }

    async function check() {
      dispatch(actions.SubmissionActions.removeExpiredSubmissions());
      if (status === 'blocked_fraud') {
        setStanding('refused');
        showAlert(strings.accountBlockedTitle, strings.accountBlockedMessage);
        return;
      }
      const isAllowed = await isLocationAllowed();
      if (isLeft) return;
      if (isAllowed) await testPosition();
      else setStanding('askingForLocation');
    }

    void check();
    return () => {
      isLeft = true;
    };
    // A worker who is logged out while the gate is in view makes it decide anew.
  }, [dispatch, handOver, userId, status, worker]);

  const requestPermissions = useCallback(async () => {
    SetBgRationale();
    if ((await requestPermissionOrOpenSettings('location')) === 'granted') await handOver(false);
  }, [handOver]);

  return { standing, requestPermissions };
}
