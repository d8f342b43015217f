import { useEffect, useState } from 'react';
import { useStable } from '@/lib/useStable';
import { FIX_ERROR } from '@/platform/location/fix';
import { location } from '@/platform/location/location';
import { switchLocationOn } from '@/platform/location/locationSwitch';
import { openAppSettings } from '@/services/device/permissions';
import { type MapRegion } from '@/services/location/geo';
import { type DeviceLocation, getLastMapLocation } from '@/services/location/location';
import {
  calculateDistance,
  requestPermissionOrOpenSettings,
  getCurrentLocation,
  isLocationAllowed,
  setLastMapLocation,
  subscribeToPushNotifications,
} from '@/utils';

type Access = 'unknown' | 'prompt' | 'granted' | 'denied';

type MapController = {
  get: () => { region: MapRegion };
  showRegion: (region: MapRegion) => Promise<void>;
  retrieveStores: () => Promise<void>;
};

/** Short, because the map shows the wrong area until the fix arrives. */
const FIX_TIMEOUT_S = 5;
const MAX_ATTEMPTS = 3;
/** Far enough for other stores to be the nearest ones. */
const TRIP_KM = 2;
/** Poll interval while location services are off. */
const POLL_INTERVAL_MS = 2000;

/** Retries on timeout, since the first fixes after a GPS cold start are often slow. */
async function findPosition(): Promise<DeviceLocation | 'notFound' | undefined> {
  for (let attempt = 1; attempt <= MAX_ATTEMPTS; attempt += 1) {
    try {
      const precision = attempt > 1 ? { desiredAccuracy: 10 } : {};
      return (await getCurrentLocation({ timeout: FIX_TIMEOUT_S, ...precision }))?.location;
    } catch (error) {
      if ((error as { code?: number }).code !== FIX_ERROR.TIMEOUT) break;
    }
  }
  return 'notFound';
}

/** Handles the location permission and centres the map on the worker. */
export function usePosition({ get, showRegion, retrieveStores }: MapController) {
  const [access, setAccess] = useState<Access>('unknown');
  const [isLocating, setLocating] = useState(false);

  async function setPermissionsGranted() {
    if (!(await location.isEnabled())) return setAccess('denied');
    setAccess('granted');
    void subscribeToPushNotifications();
    await actions.getCurrentPosition(false);
  }

  async function showPosition(found: DeviceLocation, mayRecentre: boolean) {
    const { latitude, longitude, latitudeDelta, longitudeDelta } = found;
    const region = { latitude, longitude, latitudeDelta, longitudeDelta };
    setLastMapLocation(region);
    if (mayRecentre) await showRegion(region);
  }

  const actions = useStable({
    /** `isUserAction`: the worker pressed the location button, so show a spinner. */
    async getCurrentPosition(isUserAction = true) {
      const before = get().region;
      setLocating(isUserAction);
      const found = await findPosition();
      setLocating(false);
      if (!found) return;
      if (found === 'notFound') return retrieveStores();
      // Do not recentre a map that the worker has moved in the meantime.
      await showPosition(found, isUserAction || get().region === before);
    },
    /** The worker may have travelled while the map was out of sight. */
    async followWorker() {
      const before = get().region;
      const found = await findPosition();
      if (typeof found !== 'object') return;
      const last = getLastMapLocation();
      if (last && calculateDistance(last, found) <= TRIP_KM) return;
      await showPosition(found, get().region === before);
    },
    async checkPermissions() {
      if (await isLocationAllowed()) await setPermissionsGranted();
      else setAccess('prompt');
    },
    async requestPermissions() {
      if ((await requestPermissionOrOpenSettings('location')) !== 'granted')
        return setAccess('denied');
      if (!(await location.isEnabled())) await switchLocationOn().catch(openAppSettings);
      await setPermissionsGranted();
    },
    dismissRequest: () => setAccess('denied'),
    /** The worker may have changed the system settings. */
    async recheckAccess(wasAwayLong: boolean) {
      if (!(await location.isEnabled())) setAccess('prompt');
      else if (access !== 'granted') {
        if (await isLocationAllowed()) await setPermissionsGranted();
      } else if (wasAwayLong) void actions.followWorker();
    },
  });

  const isWaiting = access === 'prompt' || access === 'denied';
  useEffect(() => {
    if (!isWaiting) return;
    let wasOn: boolean | undefined;
    // There is no event for location services being toggled, so poll.
    const poll = async () => {
      const isOn = await location.isEnabled();
      if (isOn && wasOn === false) void actions.checkPermissions();
      wasOn = isOn;
    };
    void poll();
    const timer = setInterval(poll, POLL_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [isWaiting, actions]);

  return { access, isLocating, ...actions };
}
