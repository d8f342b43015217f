import { useCallback, useEffect, useState } from 'react';
import { useLatest } from '@/lib/useLatest';
import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import { requestPermissionOrOpenSettings, isLocationAllowed } from '@/services/device/permissions';
import { evaluateFlag, featureFlags, flagsReady } from '@/services/flags';
import { IsGpsMocked, SetBgRationale } from '@/services/location/location';
import { type Navigate, type ScreenNavigation } from '@/services/navigation/screen.types';
import { signupNavigationStart } from '@/services/navigation/signupNavigation';
import { useSession } from '@/services/session';
import { actions, storeReady, useAppDispatch } from '@/store';

type GateState = 'checking' | 'refused' | 'askingForLocation';

/** Decides on every launch and after every logout whether the worker may proceed, and where to. */
export function useGate(navigation: Pick<ScreenNavigation, 'navigate'>) {
  const session = useSession();
  const { userId, status } = session;
  const dispatch = useAppDispatch();
  const [gateState, setGateState] = useState<GateState>('checking');
  const worker = useLatest(session);

  const proceed = useCallback(
    async (mocked: boolean, navigate: Navigate, retry?: () => void) =>
      signupNavigationStart(worker.current, { navigate }, mocked, retry),
    [worker],
  );

  useEffect(() => {
    let isCancelled = false;
    // A newcomer's flags can take minutes, and another page or the login may be open by then.
    const navigate: Navigate = (route, ...params) => {
      if (!isCancelled) navigation.navigate(route, ...params);
    };

    async function checkMockLocation() {
      // A first GPS fix can take 30 s, and only logged-in workers are blocked for a mock location.
      if (worker.current.phone) await flagsReady();
      const shouldCheck = !!worker.current.phone && !evaluateFlag(featureFlags.MOCK_GPS);
      const mocked = shouldCheck && (await IsGpsMocked());
      if (!isCancelled) await proceed(mocked, navigate, () => void checkMockLocation());
    }

    async function check() {
      // Once restored, since the task list decides on what is kept.
      void storeReady.then(() => dispatch(actions.SubmissionActions.removeExpiredSubmissions()));
      if (status === 'blocked_fraud') {
        setGateState('refused');
        showAlert(strings.accountBlockedTitle, strings.accountBlockedMessage);
        return;
      }
      const isAllowed = await isLocationAllowed();
      if (isCancelled) return;
      if (isAllowed) await checkMockLocation();
      else setGateState('askingForLocation');
    }

    void check();
    return () => {
      isCancelled = true;
    };
    // `userId` is a dependency so that a logout while the gate is mounted reruns the check.
  }, [dispatch, navigation, proceed, userId, status, worker]);

  const requestPermissions = useCallback(async () => {
    SetBgRationale();
    if ((await requestPermissionOrOpenSettings('location')) !== 'granted') return;
    // A newcomer's flags can take minutes.
    setGateState('checking');
    await proceed(false, navigation.navigate);
  }, [navigation, proceed]);

  return { gateState, requestPermissions };
}
