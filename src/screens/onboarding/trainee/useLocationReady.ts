import { useEffect, useState } from 'react';
import { appState } from '@/platform/lifecycle/appState';
import { switchLocationOn } from '@/platform/location/locationSwitch';
import { isLocationAllowed, openAppSettings } from '@/services/device/permissions';

/** Whether a position can be requested. False until the first check has finished. */
export function useLocationReady() {
  const [isLocationReady, setReady] = useState(false);

  useEffect(() => {
    if (isLocationReady) return;
    const check = () =>
      void isLocationAllowed().then(
        (isAllowed) => isAllowed && setReady(true),
        () => {},
      );
    check();
    // The worker may come back from the system settings.
    return appState.watch((state) => state === 'active' && check());
  }, [isLocationReady]);

  async function openTheSettings() {
    if (await switchLocationOn().catch(() => false)) return setReady(true);
    await openAppSettings();
  }

  return { isLocationReady, openTheSettings };
}
