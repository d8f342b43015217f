/*
 * Keeps two facts up to date for the camera: whether location services are on and whether the
 * required permissions are granted. A check runs on mount, every two seconds and when the app
 * becomes active, while the returned actions let the user fix what is missing. Both paths write
 * the same two state values, from which the camera derives whether it can start.
 */
import { useCallback, useEffect, useState } from 'react';
import { useLatest } from '@/lib/useLatest';
import { appState } from '@/platform/lifecycle/appState';
import { location } from '@/platform/location/location';
import { switchLocationOn } from '@/platform/location/locationSwitch';
import { openAppSettings, permission } from '@/services/device/permissions';

const REQUIRED_PERMISSIONS = ['camera', 'photo', 'location'] as const;

/** There is no event for location services being toggled, so poll. */
const POLL_INTERVAL_MS = 2000;

async function permissionStatuses(mode: 'check' | 'request') {
  const statuses = [];
  // The OS shows one permission dialog at a time.
  for (const kind of REQUIRED_PERMISSIONS) statuses.push(await permission(mode, kind));
  return statuses;
}

/**
 * Any status other than `granted`, such as `blocked`, counts as missing.
 */
const areGranted = (statuses: readonly unknown[]) =>
  statuses.every((status) => status === 'granted');

/** Tracks the permissions and location services that the camera needs. */
export function useCameraAccess() {
  /** Null until the first check completes. */
  const [isLocationEnabled, setLocationEnabled] = useState<boolean | null>(null);
  const [isPermitted, setPermitted] = useState(false);
  // Lets the effect read current values without depending on them, which would restart the timer
  // at each change.
  const latest = useLatest({ isLocationEnabled, isPermitted });

  useEffect(() => {
    let isUnmounted = false;
    const check = async (isForegrounded: boolean) => {
      const known = latest.current;
      const isEnabled = await location.isEnabled();
      // Permissions can only change while the app is in the background.
      const mayHaveChanged = isEnabled && (isForegrounded || !known.isLocationEnabled);
      // Skips the permission check when it cannot matter. A timer tick checks permissions only if
      // they are missing and location was not known to be on before, for example just after it was
      // switched on.
      const isAllowed =
        known.isPermitted || (mayHaveChanged && areGranted(await permissionStatuses('check')));
      if (isUnmounted) return;
      // A check can only raise this flag; `request` and `markDenied` can lower it.
      if (isAllowed) setPermitted(true);
      setLocationEnabled(isEnabled);
    };
    // A failed check leaves the state as it was, and the next tick tries again.
    const recheck = (isForegrounded: boolean) => void check(isForegrounded).catch(() => {});
    recheck(true);
    const timer = setInterval(() => recheck(false), POLL_INTERVAL_MS);
    const unsubscribe = appState.watch((state) => state === 'active' && recheck(true));
    return () => {
      isUnmounted = true;
      clearInterval(timer);
      unsubscribe();
    };
  }, [latest]);

  const request = useCallback(async () => {
    const statuses = await permissionStatuses('request');
    const isEnabled = await location.isEnabled();
    setLocationEnabled(isEnabled);
    setPermitted(areGranted(statuses));
    // Computed from the fresh results, because the state set above is not visible until the next
    // render.
    return { statuses, isReady: isEnabled && areGranted(statuses) };
  }, []);

  // The identity must stay stable: `usePhotoPosition` has this function among its effect
  // dependencies, and a new one would restart the search.
  const requestAccess = useCallback(async () => (await request()).isReady, [request]);

  const requestPermissions = useCallback(async () => {
    const { statuses } = await request();
    // The OS will not prompt again, so open the app's settings.
    if (statuses.includes('blocked')) await openAppSettings();
  }, [request]);

  const openSettings = useCallback(async () => {
    try {
      setLocationEnabled(await switchLocationOn());
    } catch {
      await openAppSettings();
    }
  }, []);

  // Makes the camera not ready, which ends the search and brings up the permission request.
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
