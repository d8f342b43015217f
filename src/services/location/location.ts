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
import { getCountryMetaData, largestCities } from '@/services/format/countries';
import { kvstorage } from '@/services/storage/storage';
import { type MapRegion } from './geo';
import { getBGLocationExtras, isEnabledCorrectAddress } from './locationExtras';
import { workerForTrackerToken } from './trackerToken';

export { getBGLocationExtras, isEnabledCorrectAddress };

/** A position, with deltas so that it can be used as a map region. */
export type DeviceLocation = MapRegion & {
  /** The position comes from a mock-location app. */
  mocked: boolean;
  /** Metres. */
  accuracy: number | null;
  /** Epoch milliseconds, as a string. */
  timestamp: string;
};

export type LocationResult<Result = unknown> = {
  location: DeviceLocation;
  locationRaw: Fix;
  /** What `onSuccess` returned. */
  success: Result | null;
};

type LocationOptions = {
  /** Seconds, capped at 30. */
  timeout?: number;
  /** Milliseconds. */
  maximumAge?: number;
  /** Metres. */
  desiredAccuracy?: number;
  [option: string]: unknown;
};

/** The size of the map region around a position. */
const MAP_SPAN_METRES = 5000;

/** Reads as "too far" when the distance is unknown. */
export const UNKNOWN_DISTANCE_KM = 10_000;

const MAX_TIMEOUT_SECONDS = 30;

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

type BasicFix = Omit<Fix, 'coords'> & { coords: Coordinates & { accuracy: number | null } };

export const locationOf = ({ coords, mock, timestamp }: BasicFix): DeviceLocation => ({
  ...getDelta(coords.latitude, coords.longitude, MAP_SPAN_METRES),
  mocked: mock,
  accuracy: coords.accuracy,
  timestamp: String(timestamp || Date.now()),
});

const optionsFor = ({
  timeout = MAX_TIMEOUT_SECONDS,
  maximumAge = 10_000,
  desiredAccuracy = 100,
}: LocationOptions): FixOptions => ({
  timeoutMs: Math.min(timeout, MAX_TIMEOUT_SECONDS) * 1000,
  maximumAge,
  desiredAccuracy,
});

/**
 * Gets one position. With location services off it requests the permission, calls neither callback
 * and resolves to undefined, so callers must clear their loading state in that case too. Rejects
 * with the device's error: code 408 for a timeout, 1 for a denied permission.
 */
export async function getCurrentLocation<Result = unknown>(
  options: LocationOptions = {},
  onSuccess?: ((location: DeviceLocation, raw: Fix) => Result) | null,
  onError?: ((error: unknown) => void) | null,
): Promise<LocationResult<Result> | undefined> {
  if (!(await device.isEnabled())) {
    // Not awaited: with location services off the prompt may never resolve.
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
  // Yield even for a cached position, so that the caller's own code runs before `onSuccess`.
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
  if (!current || point?.latitude == null) return UNKNOWN_DISTANCE_KM;
  return calculateDistance(current, point);
}

/** `success` is true when the worker is within `maxKm`, or `override` is set. */
export const isValidDistance = (
  point: Partial<Coordinates> | null | undefined,
  override: boolean,
  maxKm: number,
) =>
  getCurrentLocation(
    { timeout: MAX_TIMEOUT_SECONDS },
    (current) => calculateDistance(current, point) <= maxKm || override,
  );

export const getLastMapLocation = (): MapRegion | null =>
  storedValue<MapRegion>(kvstorage.getString(k.storageKeys.LAST_MAP_LOCATION)) ?? null;

export function setLastMapLocation(region: MapRegion): void {
  try {
    kvstorage.set(k.storageKeys.LAST_MAP_LOCATION, JSON.stringify(region));
  } catch {
    // The map then opens at the previously saved region.
  }
}

export function getDefaultLocation(): MapRegion {
  const { latitude, longitude } = getLastMapLocation() ?? largestCities[getCountryMetaData().cca2];
  return getDelta(latitude, longitude, MAP_SPAN_METRES);
}

/** Whether a mock-location app is active; false when there is no position. */
export async function IsGpsMocked(): Promise<boolean> {
  try {
    return (await getCurrentLocation())?.location.mocked ?? false;
  } catch {
    return false;
  }
}

/** The background-location rationale, shown before the system prompt. */
const rationale = () => ({
  title: strings.bg_location_title,
  message: strings.bg_location_message,
  positiveAction: strings.bg_location_positive_action,
  negativeAction: strings.bg_location_negative_action,
});

export function SetBgRationale(): void {
  tracker.setRationale(rationale());
}

/** Configures the tracker to upload with this token, and starts it if it is not running. */
export async function preparGeoLocationService(token: string): Promise<void> {
  const { enabled } = await tracker.ready({
    url: `${k.api.GPS_TRACKER}/positions`,
    token,
    worker: workerForTrackerToken(token),
    rationale: rationale(),
  });
  // Replace any orders left over from the previously tracked worker.
  tracker.setExtras(getBGLocationExtras());
  if (!enabled) await tracker.start();
}
