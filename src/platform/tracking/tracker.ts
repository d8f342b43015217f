import * as Application from 'expo-application';
import * as ExpoLocation from 'expo-location';
import * as TaskManager from 'expo-task-manager';
import { Alert, Platform } from 'react-native';
import { createTracker } from '@/platform/tracking/createTracker';
import { fixOf } from '../location/fix';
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

/** Android shows the rationale in the foreground service notification while tracking. */
const startUpdates = (accuracy: ExpoLocation.LocationAccuracy, rationale: Rationale | undefined) =>
  ExpoLocation.startLocationUpdatesAsync(LOCATION_TASK, {
    accuracy,
    distanceInterval: 20,
    pausesUpdatesAutomatically: false,
    foregroundService: {
      notificationTitle: Application.applicationName ?? '',
      notificationBody: rationale?.message ?? '',
      killServiceOnDestroy: false,
    },
  });

const source: PositionSource = {
  define: ({ position, fence }) => {
    TaskManager.defineTask<{ locations?: ExpoLocation.LocationObject[] }>(
      LOCATION_TASK,
      async (event) => {
        const checksGeofences = !(await isGeofencing());
        for (const location of event.data?.locations ?? [])
          await position(fixOf(location), checksGeofences);
      },
    );
    TaskManager.defineTask<GeofenceTaskData>(GEOFENCE_TASK, async ({ data, error }) => {
      if (error || !data.region.identifier) return;
      const isInside = data.eventType === ExpoLocation.LocationGeofencingEventType.Enter;
      const last = await ExpoLocation.getLastKnownPositionAsync().catch(() => null);
      await fence(data.region.identifier, isInside, last ? fixOf(last) : undefined);
    });
  },
  isRunning,
  start: async (rationale) => {
    await requestPermissionOrOpenSettings(rationale);
    await startUpdates(ExpoLocation.LocationAccuracy.Highest, rationale);
  },
  stop: async () => {
    if (await isRunning()) await ExpoLocation.stopLocationUpdatesAsync(LOCATION_TASK);
  },
  changePace: async (isMoving, rationale) => {
    const { Highest, Balanced } = ExpoLocation.LocationAccuracy;
    if (await isRunning()) await startUpdates(isMoving ? Highest : Balanced, rationale);
  },
  watchGeofences: async (fences) => {
    const isAllowed = (await ExpoLocation.getBackgroundPermissionsAsync()).granted;
    // Without background permission the OS cannot monitor geofences; recorded fixes are used
    // instead.
    if (fences.length && isAllowed) {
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

async function requestPermissionOrOpenSettings(rationale: Rationale | undefined) {
  if (!(await ExpoLocation.requestForegroundPermissionsAsync()).granted) return;
  const background = await ExpoLocation.getBackgroundPermissionsAsync();
  if (background.granted || !background.canAskAgain) return;
  if (rationale && !(await confirmRationale(rationale))) return;
  await ExpoLocation.requestBackgroundPermissionsAsync();
}

/** Android opens a settings page instead of a prompt, so explain first what to choose there. */
const confirmRationale = ({ title, message, positiveAction, negativeAction }: Rationale) =>
  Platform.OS !== 'android' ||
  new Promise<boolean>((resolve) => {
    Alert.alert(
      title,
      message,
      [
        { text: negativeAction, onPress: () => resolve(false) },
        { text: positiveAction, onPress: () => resolve(true) },
      ],
      { cancelable: false },
    );
  });

export const tracker = createTracker(source);
