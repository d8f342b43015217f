import { distanceBetween } from '@/lib/distance';
import { pause } from '@/lib/pause';
import { storedValue } from '@/lib/storedValue';
import { strings } from '@/locales';
import { type Coordinates } from '@/model/wire';
import { location as device } from '@/platform/location/location';
import { type Fix, type FixOptions } from '@/platform/location/location.types';
import { tracker } from '@/platform/tracking/tracker';
import { k } from '@/services/config';
import { errorTrack } from '@/services/errors';
import { kvstorage } from '@/services/storage/storage';
import { type MapRegion } from './geo';
import { getBGLocationExtras, isEnabledCorrectAddress } from './locationExtras';
import { workerForTrackerToken } from './trackerToken';

export { getBGLocationExtras, isEnabledCorrectAddress };

/** One position as the app uses it; the deltas make it a map region. */
export type DeviceLocation = MapRegion & {
  /** The position comes from an app that simulates one. */
  mocked: boolean;
  /** Metres. */
  accuracy: number | null;
  /** Milliseconds since the epoch, as a text. */
  timestamp: string;
};

export type LocationResult<Answer = unknown> = {
  location: DeviceLocation;
  locationRaw: Fix;
  /** What `onSuccess` returned. */
  success: Answer | null;
};

export type LocationOptions = {
  /** Seconds, never more than 30. */
  timeout?: number;
  /** Milliseconds. */
  maximumAge?: number;
  /** Metres. */
  desiredAccuracy?: number;
  [option: string]: unknown;
};

/** Metres that a map shows around a position. */
const SPAN = 5000;

/** Stands for "too far" where no distance is known. */
const UNKNOWN_DISTANCE = 10_000;

const LONGEST_WAIT = 30;

export const calculateDistance = (
  a: Partial<Coordinates> | null | undefined,
  b: Partial<Coordinates> | null | undefined,
): number =>
  distanceBetween(
    { latitude: a?.latitude ?? NaN, longitude: a?.longitude ?? NaN },
    { latitude: b?.latitude ?? NaN, longitude: b?.longitude ?? NaN },
  );

export const getDelta = (latitude: number, longitude: number, span: number): MapRegion => ({
  latitude,
  longitude,
  latitudeDelta: span / 180_000,
  longitudeDelta: span / (180_000 * Math.cos((latitude * Math.PI) / 180)),
});

const locationOf = ({ coords, mock, timestamp }: Fix): DeviceLocation => ({
  ...getDelta(coords.latitude, coords.longitude, SPAN),
  mocked: mock,
  accuracy: coords.accuracy,
  timestamp: String(timestamp || Date.now()),
});

const optionsFor = ({
  timeout = LONGEST_WAIT,
  maximumAge = 10_000,
  desiredAccuracy = 100,
}: LocationOptions): FixOptions => ({
  timeoutMs: Math.min(timeout, LONGEST_WAIT) * 1000,
  maximumAge,
  desiredAccuracy,
});

/**
 * Takes one position. With the phone's location services off it asks for permission, calls neither
 * callback and resolves to nothing: every caller ends its waiting state on that empty result too.
 * It fails with the device's error, whose code is 408 for a time-out and 1 for a refused permission.
 */
export async function getCurrentLocation<Answer = unknown>(
  options: LocationOptions = {},
  onSuccess?: ((location: DeviceLocation, raw: Fix) => Answer) | null,
  onError?: ((error: unknown) => void) | null,
): Promise<LocationResult<Answer> | undefined> {
  if (!(await device.isEnabled())) {
    // A system whose services are off may show the question and never answer it.
    device.requestPermission().catch(() => {});
    return undefined;
  }
  let locationRaw: Fix;
  try {
    locationRaw = await device.getFix(optionsFor(options));
  } catch (error) {
    errorTrack(new Error('error-location-helper'), { error: { statusCode: 500 } });
    onError?.(error);
    throw error;
  }
  // Also when the position was known already, callers first end what they do after asking.
  await pause(0);
  const location = locationOf(locationRaw);
  return { location, locationRaw, success: onSuccess?.(location, locationRaw) ?? null };
}

export async function getCurrentUserLocation(): Promise<DeviceLocation | null> {
  try {
    return (await getCurrentLocation())?.location ?? null;
  } catch {
    return null;
  }
}

export async function getDistanceFromCurrentLocation(
  point: Partial<Coordinates> | null | undefined,
): Promise<number> {
  const current = await getCurrentUserLocation();
  if (!current || point?.latitude == null) return UNKNOWN_DISTANCE;
  return calculateDistance(current, point);
}

/** `success` tells whether the worker is near enough, or may act from anywhere. */
export const isValidDistance = (
  point: Partial<Coordinates> | null | undefined,
  override: boolean,
  maxKm: number,
) =>
  getCurrentLocation(
    { timeout: LONGEST_WAIT },
    (current) => calculateDistance(current, point) <= maxKm || override,
  );

export const getLastMapLocation = (): MapRegion | null =>
  storedValue<MapRegion>(kvstorage.getString(k.storageKeys.LAST_MAP_LOCATION)) ?? null;

export function setLastMapLocation(region: MapRegion): void {
  try {
    kvstorage.set(k.storageKeys.LAST_MAP_LOCATION, JSON.stringify(region));
  } catch {
    // The map then opens where it opened before.
  }
}

export function getDefaultLocation(): MapRegion {
  const { latitude, longitude } = getLastMapLocation() ?? k.defaultLocation;
  return getDelta(latitude, longitude, SPAN);
}

/** Whether an app on the phone simulates its position; no position says nothing of the kind. */
export async function IsGpsMocked(): Promise<boolean> {
  try {
    return (await getCurrentLocation())?.location.mocked ?? false;
  } catch {
    return false;
  }
}

/** Why the app wants to know positions all the time; said before the system asks. */
const rationale = () => ({
  title: strings.bg_location_title,
  message: strings.bg_location_message,
  positiveAction: strings.bg_location_positive_action,
  negativeAction: strings.bg_location_negative_action,
});

export function SetBgRationale(): void {
  tracker.setRationale(rationale());
}

/** Has every position uploaded under the token, and starts tracking unless it runs already. */
export async function preparGeoLocationService(token: string): Promise<void> {
  const { enabled } = await tracker.ready({
    url: `${k.api.GPS_TRACKER}/positions`,
    token,
    worker: workerForTrackerToken(token),
    rationale: rationale(),
  });
  // The orders of whoever was tracked before are not this worker's.
  tracker.setExtras(getBGLocationExtras());
  if (!enabled) await tracker.start();
}
