import * as Application from 'expo-application';
import * as Device from 'expo-location';
import * as TaskManager from 'expo-task-manager';
import { Alert, Platform } from 'react-native';
import { createTracker } from '@/platform/tracking/createTracker';
import { fixOf } from '../location/fix';
import { type PositionSource, type Rationale } from './tracker.types';

const POSITIONS = 'positions';
const FENCES = 'fences';

type FenceReport = { eventType: Device.LocationGeofencingEventType; region: Device.LocationRegion };

const isRunning = () => Device.hasStartedLocationUpdatesAsync(POSITIONS);

/** Android does not even answer an app that may know positions only while it is open. */
const hasWatchedFences = () => Device.hasStartedGeofencingAsync(FENCES).catch(() => false);

/** Android shows a notice as long as the tracker runs, and says in it why. */
const record = (accuracy: Device.LocationAccuracy, rationale: Rationale | undefined) =>
  Device.startLocationUpdatesAsync(POSITIONS, {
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
    TaskManager.defineTask<{ locations?: Device.LocationObject[] }>(POSITIONS, async (event) => {
      const tellsFences = !(await hasWatchedFences());
      for (const located of event.data?.locations ?? [])
        await position(fixOf(located), tellsFences);
    });
    TaskManager.defineTask<FenceReport>(FENCES, async ({ data, error }) => {
      if (error || !data.region.identifier) return;
      const isInside = data.eventType === Device.LocationGeofencingEventType.Enter;
      const last = await Device.getLastKnownPositionAsync().catch(() => null);
      await fence(data.region.identifier, isInside, last ? fixOf(last) : undefined);
    });
  },
  isRunning,
  start: async (rationale) => {
    await requestPermissionOrOpenSettings(rationale);
    await record(Device.LocationAccuracy.Highest, rationale);
  },
  stop: async () => {
    if (await isRunning()) await Device.stopLocationUpdatesAsync(POSITIONS);
  },
  changePace: async (isMoving, rationale) => {
    const { Highest, Balanced } = Device.LocationAccuracy;
    if (await isRunning()) await record(isMoving ? Highest : Balanced, rationale);
  },
  watchGeofences: async (fences) => {
    const isAllowed = (await Device.getBackgroundPermissionsAsync()).granted;
    // Without that permission the system watches no fence; the recorded positions tell instead.
    if (fences.length && isAllowed) {
      await Device.startGeofencingAsync(
        FENCES,
        fences.map(({ identifier, latitude, longitude, radius }) => ({
          identifier,
          latitude,
          longitude,
          radius,
        })),
      );
    } else if (await hasWatchedFences()) {
      await Device.stopGeofencingAsync(FENCES);
    }
  },
};

async function requestPermissionOrOpenSettings(rationale: Rationale | undefined) {
  if (!(await Device.requestForegroundPermissionsAsync()).granted) return;
  const background = await Device.getBackgroundPermissionsAsync();
  if (background.granted || !background.canAskAgain) return;
  if (rationale && !(await isAccepted(rationale))) return;
  await Device.requestBackgroundPermissionsAsync();
}

/** Android sends the worker to a page of settings; what to choose there has to be said before. */
const isAccepted = ({ title, message, positiveAction, negativeAction }: Rationale) =>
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
