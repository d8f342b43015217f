import * as Application from 'expo-application';
import * as ExpoLocation from 'expo-location';
import * as TaskManager from 'expo-task-manager';
import { Platform } from 'react-native';
import { createTracker } from '@/platform/tracking/createTracker';
import { showAlert } from '../dialogs/alert';
import { appState } from '../lifecycle/appState';
import { fixOf } from '../location/fix';
import { ensureForegroundPermission } from '../location/foregroundPermission';
import { hasNetworkLocation } from '../location/networkLocation';
import { type PositionSource, type Rationale } from './tracker.types';

const LOCATION_TASK = 'positions';
const GEOFENCE_TASK = 'fences';

type GeofenceTaskData = {
  eventType: ExpoLocation.LocationGeofencingEventType;
  region: ExpoLocation.LocationRegion;
};

const isRunning = () => ExpoLocation.hasStartedLocationUpdatesAsync(LOCATION_TASK);

/** Android rejects this call without the background location permission. */
const isGeofencing = () => ExpoLocation.hasStartedGeofencingAsync(GEOFENCE_TASK).catch(() => false);

/**
 * No distance filter: the tracker applies its own, and needs fixes from a phone that lies still to
 * notice that it does. `timeInterval` is for Android only.
 */
const optionsFor = (isMoving: boolean): ExpoLocation.LocationTaskOptions => ({
  accuracy: isMoving
    ? ExpoLocation.LocationAccuracy.Highest
    : ExpoLocation.LocationAccuracy.Balanced,
  timeInterval: isMoving ? 2000 : 15_000,
  distanceInterval: 0,
  pausesUpdatesAutomatically: false,
});

/** Android shows the rationale in the foreground service notification while tracking. */
const startUpdates = (isMoving: boolean, rationale: Rationale | undefined) =>
  ExpoLocation.startLocationUpdatesAsync(LOCATION_TASK, {
    ...optionsFor(isMoving),
    foregroundService: {
      notificationTitle: Application.applicationName ?? '',
      notificationBody: rationale?.message ?? '',
      killServiceOnDestroy: false,
    },
  });

/** Whether the OS can monitor geofences and wake a resting tracker. Otherwise it must not rest. */
const canBeWoken = async () =>
  (await ExpoLocation.getBackgroundPermissionsAsync()).granted && (await hasNetworkLocation());

/**
 * In the background, Android rejects options that name a foreground service. Options without one
 * leave the running service alone there, but need the background permission.
 */
async function changePaceOnAndroid(isMoving: boolean, rationale: Rationale | undefined) {
  if (!isMoving && !(await canBeWoken())) return;
  if (appState.current() === 'active') await startUpdates(isMoving, rationale);
  else await ExpoLocation.startLocationUpdatesAsync(LOCATION_TASK, optionsFor(isMoving));
}

const source: PositionSource = {
  define: ({ position, fence, interruption }) => {
    TaskManager.defineTask<{ locations?: ExpoLocation.LocationObject[] }>(
      LOCATION_TASK,
      async (event) => {
        const checksGeofences = !(await isGeofencing());
        for (const location of event.data?.locations ?? [])
          await position(fixOf(location), checksGeofences);
      },
    );
    TaskManager.defineTask<GeofenceTaskData>(GEOFENCE_TASK, async ({ data, error }) => {
      // Android drops all geofences when the location is switched off, and it may be back on by now.
      // iOS also reports other failures, and registering the geofences again could cause the next one.
      if (error && (Platform.OS === 'android' || !(await canBeWoken()))) interruption();
      if (error || !data.region.identifier) return;
      const isInside = data.eventType === ExpoLocation.LocationGeofencingEventType.Enter;
      const last = await ExpoLocation.getLastKnownPositionAsync().catch(() => null);
      await fence(data.region.identifier, isInside, last ? fixOf(last) : undefined);
    });
  },
  isRunning,
  isAvailable: async () =>
    (await ExpoLocation.hasServicesEnabledAsync()) &&
    (await ExpoLocation.getForegroundPermissionsAsync()).granted,
  start: async (rationale) => {
    await requestPermissions(rationale);
    await startUpdates(true, rationale);
  },
  stop: async () => {
    if (await isRunning()) await ExpoLocation.stopLocationUpdatesAsync(LOCATION_TASK);
  },
  changePace: async (isMoving, rationale) => {
    if (!(await isRunning())) return;
    await (Platform.OS === 'android' ? changePaceOnAndroid : startUpdates)(isMoving, rationale);
  },
  watchGeofences: async (fences) => {
    // Geofences that the OS cannot monitor are checked against the recorded fixes instead.
    if (fences.length && (await canBeWoken())) {
      await ExpoLocation.startGeofencingAsync(
        GEOFENCE_TASK,
        fences.map(({ identifier, latitude, longitude, radius }) => ({
          identifier,
          latitude,
          longitude,
          radius,
        })),
      );
    } else if (await isGeofencing()) {
      await ExpoLocation.stopGeofencingAsync(GEOFENCE_TASK);
    }
  },
};

async function requestPermissions(rationale: Rationale | undefined) {
  if (!(await ensureForegroundPermission())) return;
  const background = await ExpoLocation.getBackgroundPermissionsAsync();
  if (background.granted || !background.canAskAgain) return;
  if (rationale && !(await confirmRationale(rationale))) return;
  await ExpoLocation.requestBackgroundPermissionsAsync();
}

/** Android opens a settings page instead of a prompt, so explain first what to choose there. */
const confirmRationale = ({ title, message, positiveAction, negativeAction }: Rationale) =>
  Platform.OS !== 'android' ||
  new Promise<boolean>((resolve) => {
    showAlert(
      title,
      message,
      [
        { text: negativeAction, style: 'cancel', onPress: () => resolve(false) },
        { text: positiveAction, onPress: () => resolve(true) },
      ],
      { cancelable: false },
    );
  });

export const tracker = createTracker(source);
