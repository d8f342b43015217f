import { permissions } from '@/platform/device/permissions';
import { type PermissionResult, type PermissionKind } from '@/platform/device/permissions.types';
import { links } from '@/platform/lifecycle/links';
import { location } from '@/platform/location/location';

const kinds: readonly PermissionKind[] = ['location', 'camera', 'photo', 'read', 'media'];

/** "blocked" can be changed in the system's settings only; nothing when the device cannot tell. */
export async function permission(
  mode: 'check' | 'request',
  kind: string,
): Promise<NonNullable<PermissionResult> | undefined> {
  const known = kinds.find((name) => name === kind);
  if (!known) return 'granted';
  return (await permissions[mode === 'check' ? 'check' : 'request'](known)) ?? undefined;
}

/** Asks for it. Where the system shows no question any more, its settings open: only they help. */
export async function requestPermissionOrOpenSettings(kind: PermissionKind) {
  const answer = await permission('request', kind);
  if (answer === 'blocked') await links.openSettings().catch(() => {});
  return answer;
}

/** Whether the phone finds positions at all, and the app may know them. */
export const isLocationAllowed = async (): Promise<boolean> =>
  (await location.isEnabled()) && (await permission('check', 'location')) === 'granted';

/** Whether the image picker may read the worker's pictures; not every phone asks for that. */
export async function askMediaImagePermissions(): Promise<boolean> {
  const state = await permissions.check('media');
  if (state === null || state === 'granted') return true;
  return (await permissions.request('media')) === 'granted';
}

/** Everything that the evidence camera needs: it also writes to the photo library. */
export async function requestCameraPermissions(): Promise<boolean> {
  const camera = await permissions.request('camera');
  const photo = await permissions.request('photo');
  return camera === 'granted' && photo === 'granted';
}
