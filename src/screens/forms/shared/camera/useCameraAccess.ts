import { useCallback, useEffect, useState } from 'react';
import { useLatest } from '@/lib/useLatest';
import { appState } from '@/platform/lifecycle/appState';
import { links } from '@/platform/lifecycle/links';
import { location } from '@/platform/location/location';
import { switchLocationOn } from '@/platform/location/locationSwitch';
import { permission } from '@/services/device/permissions';

const NEEDED = ['camera', 'photo', 'location'] as const;

/** No phone tells that its location services were switched on or off. */
const LOOK_MS = 2000;

async function answersTo(mode: 'check' | 'request') {
  const answers = [];
  // The system shows one question at a time.
  for (const kind of NEEDED) answers.push(await permission(mode, kind));
  return answers;
}

const areGranted = (answers: readonly unknown[]) => answers.every((answer) => answer === 'granted');

/** What the camera needs before it opens, looked after for as long as it is shown. */
export function useCameraAccess() {
  /** Null until it was read. */
  const [isLocationEnabled, setLocationEnabled] = useState<boolean | null>(null);
  const [isPermitted, setPermitted] = useState(false);
  const latest = useLatest({ isLocationEnabled, isPermitted });

  useEffect(() => {
    let isClosed = false;
    const look = async (isBack: boolean) => {
      const known = latest.current;
      const isEnabled = await location.isEnabled();
      // Nobody can change a permission without leaving the app.
      const isWorthAsking = isEnabled && (isBack || !known.isLocationEnabled);
      const isAllowed =
        known.isPermitted || (isWorthAsking && areGranted(await answersTo('check')));
      if (isClosed) return;
      if (isAllowed) setPermitted(true);
      setLocationEnabled(isEnabled);
    };
    const lookAgain = (isBack: boolean) => void look(isBack).catch(() => {});
    lookAgain(true);
    const timer = setInterval(() => lookAgain(false), LOOK_MS);
    const unwatch = appState.watch((state) => state === 'active' && lookAgain(true));
    return () => {
      isClosed = true;
      clearInterval(timer);
      unwatch();
    };
  }, [latest]);

  const request = useCallback(async () => {
    const answers = await answersTo('request');
    const isEnabled = await location.isEnabled();
    setLocationEnabled(isEnabled);
    setPermitted(areGranted(answers));
    return { answers, isReady: isEnabled && areGranted(answers) };
  }, []);

  const requestAccess = useCallback(async () => (await request()).isReady, [request]);

  const requestPermissions = useCallback(async () => {
    const { answers } = await request();
    // The system asks no more: only its settings help.
    if (answers.includes('blocked')) await links.openSettings().catch(() => {});
  }, [request]);

  const openSettings = useCallback(async () => {
    try {
      setLocationEnabled(await switchLocationOn());
    } catch {
      await links.openSettings().catch(() => {});
    }
  }, []);

  const markDenied = useCallback(() => setPermitted(false), []);

  return {
    isLocationEnabled,
    isPermitted,
    requestAccess,
    requestPermissions,
    openSettings,
    markDenied,
  };
}
