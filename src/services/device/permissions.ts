import { strings } from '@/locales';
import { permissions } from '@/platform/device/permissions';
import { type PermissionResult, type PermissionKind } from '@/platform/device/permissions.types';
import { links } from '@/platform/lifecycle/links';
import { location } from '@/platform/location/location';
import { kvstorage } from '@/services/storage/storage';

const kinds: readonly PermissionKind[] = ['location', 'camera', 'photo', 'read', 'media'];

/** "blocked" can only be changed in the system settings. Undefined when the status is unknown. */
export async function permission(
  mode: 'check' | 'request',
  kind: string,
): Promise<NonNullable<PermissionResult> | undefined> {
  const known = kinds.find((name) => name === kind);
  if (!known) return 'granted';
  return (await permissions[mode === 'check' ? 'check' : 'request'](known)) ?? undefined;
}

export const openAppSettings = (): Promise<void> =>
  links.openSettings(strings.allowInBrowserSettings).catch(() => {});

/**
 * Once a permission is blocked the OS no longer prompts, so this opens the settings instead. It does
 * not do so in the call in which the worker refuses.
 */
export async function requestPermissionOrOpenSettings(kind: PermissionKind) {
  // Android reports "blocked" only in response to a request, so the last response is stored.
  const key = `PERMISSION_STATUS/${kind}`;
  const wasBlocked = [await permission('check', kind), kvstorage.getString(key)].includes(
    'blocked',
  );
  const status = await permission('request', kind);
  kvstorage.set(key, status ?? '');
  if (status === 'blocked' && wasBlocked) await openAppSettings();
  return status;
}

/** Whether location services are on and the permission is granted. */
export const isLocationAllowed = async (): Promise<boolean> =>
  (await location.isEnabled()) && (await permission('check', 'location')) === 'granted';

/** Gallery access for the image picker; not every OS version has this permission. */
export async function askMediaImagePermissions(): Promise<boolean> {
  const state = await permissions.check('media');
  if (state === null || state === 'granted') return true;
  return (await permissions.request('media')) === 'granted';
}

/** The evidence camera also saves to the photo library, so it needs both permissions. */
export async function requestCameraPermissions(): Promise<boolean> {
  const camera = await permissions.request('camera');
  const photo = await permissions.request('photo');
  return camera === 'granted' && photo === 'granted';
}
