import { useEffect, useState } from 'react';
import { useStable } from '@/lib/useStable';
import { FIX_ERROR } from '@/platform/location/fix';
import { location } from '@/platform/location/location';
import { type MapRegion } from '@/services/location/geo';
import { type DeviceLocation } from '@/services/location/location';
import {
  requestPermissionOrOpenSettings,
  getCurrentLocation,
  isLocationAllowed,
  k,
  setLastMapLocation,
  subscribeToPushNotifications,
} from '@/utils';

type Access = 'unknown' | 'asked' | 'granted' | 'refused';

type MapInView = {
  get: () => { region: MapRegion };
  showRegion: (region: MapRegion) => Promise<void>;
  retrieveStores: () => Promise<void>;
};

/** Seconds; the worker waits before a map of somewhere else. */
const PATIENCE = 5;
const TRIES = 3;
/** How often a phone whose location services are off is asked about them. */
const CHECK_MS = 2000;

/** Takes a few positions if it must: the first ones of a day often come late. */
async function findPosition(): Promise<DeviceLocation | 'late' | 'failed' | undefined> {
  for (let turn = 1; turn <= TRIES; turn += 1) {
    try {
      const precision = turn > 1 ? { desiredAccuracy: 10 } : {};
      return (await getCurrentLocation({ timeout: PATIENCE, ...precision }))?.location;
    } catch (error) {
      if ((error as { code?: number }).code !== FIX_ERROR.TIMEOUT) return 'failed';
    }
  }
  return 'late';
}

/** Brings the map to where the worker is, as far as the app may know it. */
export function usePosition({ get, showRegion, retrieveStores }: MapInView) {
  const [access, setAccess] = useState<Access>('unknown');
  const [isLocating, setLocating] = useState(false);
  const [firstRegion] = useState(() => get().region);

  async function setPermissionsGranted() {
    if (!(await location.isEnabled())) return setAccess('refused');
    setAccess('granted');
    void subscribeToPushNotifications();
    await actions.getCurrentPosition(false);
  }

  const actions = useStable({
    /** `isAsked`: the worker has pressed for it, and looks at the map until it comes. */
    async getCurrentPosition(isAsked = true) {
      const before = get().region;
      setLocating(isAsked);
      const found = await findPosition();
      setLocating(false);
      if (!found) return;
      const isFound = typeof found === 'object';
      const { latitude, longitude, latitudeDelta, longitudeDelta } = isFound
        ? found
        : k.defaultLocation;
      const region = { latitude, longitude, latitudeDelta, longitudeDelta };
      if (isFound) setLastMapLocation(region);
      // Whoever has moved the map since the start wants to look there.
      if (!isAsked && get().region !== before) return;
      // A map that has been somewhere does not leave for the capital because a position failed.
      if (isFound || (found === 'failed' && before === firstRegion)) await showRegion(region);
      else await retrieveStores();
    },
    async checkPermissions() {
      if (await isLocationAllowed()) await setPermissionsGranted();
      else setAccess('asked');
    },
    async requestPermissions() {
      if ((await requestPermissionOrOpenSettings('location')) === 'granted')
        return setPermissionsGranted();
      setAccess('refused');
      await showRegion({ ...k.defaultLocation });
    },
    dismissRequest: () => setAccess('refused'),
    /** The worker may have been to the phone's settings. */
    async recheckAccess() {
      if (!(await location.isEnabled())) setAccess('asked');
      else if (access !== 'granted' && (await isLocationAllowed())) await setPermissionsGranted();
    },
  });

  const isWaiting = access === 'asked' || access === 'refused';
  useEffect(() => {
    if (!isWaiting) return;
    let wasOn: boolean | undefined;
    // No phone tells when its location services are switched on.
    const look = async () => {
      const isOn = await location.isEnabled();
      if (isOn && wasOn === false) void actions.checkPermissions();
      wasOn = isOn;
    };
    void look();
    const timer = setInterval(look, CHECK_MS);
    return () => clearInterval(timer);
  }, [isWaiting, actions]);

  return { access, isLocating, ...actions };
}
