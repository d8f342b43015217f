import { requestPosition, wasPositionAllowed } from '../location/requestPosition.web';
import { type PermissionResult, type Permissions } from './permissions.types';

const results: Record<PermissionState, PermissionResult> = {
  granted: 'granted',
  prompt: 'denied',
  denied: 'blocked',
};

async function query(name: 'geolocation' | 'camera' | 'notifications'): Promise<PermissionResult> {
  let state: PermissionState = 'prompt';
  try {
    ({ state } = await navigator.permissions.query({ name: name as PermissionName }));
  } catch {
    // Some browsers cannot query the camera permission.
  }
  // Safari goes on answering "prompt" after the worker has agreed.
  if (name === 'geolocation' && state === 'prompt' && wasPositionAllowed()) return 'granted';
  return results[state];
}

/** Browsers prompt on first use, so each of these uses its API briefly. */
const triggerPrompt = {
  geolocation: async () => {
    await requestPosition().catch(() => {});
  },
  camera: async () => {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true });
    stream.getTracks().forEach((track) => track.stop());
  },
  notifications: async () => {
    await Notification.requestPermission();
  },
};

const names = {
  location: 'geolocation',
  camera: 'camera',
  notifications: 'notifications',
} as const;

export const permissions: Permissions = {
  // Photos go through the browser's file dialogs, which need no permission.
  check: async (kind) => (kind in names ? query(names[kind as keyof typeof names]) : 'granted'),
  request: async (kind) => {
    if (!(kind in names)) return 'granted';
    const name = names[kind as keyof typeof names];
    const before = await query(name);
    if (before !== 'denied') return before;
    try {
      await triggerPrompt[name]();
      const after = await query(name);
      return name === 'camera' && after === 'denied' ? 'granted' : after;
    } catch {
      const after = await query(name);
      return after === 'granted' ? 'denied' : after;
    }
  },
};
