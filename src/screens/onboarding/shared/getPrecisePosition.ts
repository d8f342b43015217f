import { type DeviceLocation, getCurrentLocation } from '@/services/location/location';

/** Undefined when location services are off or the fix fails. */
export async function getPrecisePosition(): Promise<DeviceLocation | undefined> {
  const options = { enableHighAccuracy: true, timeout: 30_000 };
  return (await getCurrentLocation(options).catch(() => undefined))?.location;
}
