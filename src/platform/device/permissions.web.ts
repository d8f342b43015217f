import { type PermissionResult, type Permissions } from './permissions.types';

const answers: Record<PermissionState, PermissionResult> = {
  granted: 'granted',
  prompt: 'denied',
  denied: 'blocked',
};

async function ask(name: 'geolocation' | 'camera' | 'notifications'): Promise<PermissionResult> {
  try {
    const { state } = await navigator.permissions.query({ name: name as PermissionName });
    return answers[state];
  } catch {
    // Some browsers tell nothing about the camera until a page uses it.
    return 'denied';
  }
}

/** A browser asks when a page first uses the device, so these use it for a moment. */
const use = {
  geolocation: () =>
    new Promise<void>((resolve) => {
      navigator.geolocation.getCurrentPosition(
        () => resolve(),
        () => resolve(),
      );
    }),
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
  // A page reads and writes pictures through the browser's own dialogs.
  check: async (kind) => (kind in names ? ask(names[kind as keyof typeof names]) : 'granted'),
  request: async (kind) => {
    if (!(kind in names)) return 'granted';
    const name = names[kind as keyof typeof names];
    const before = await ask(name);
    if (before !== 'denied') return before;
    try {
      await use[name]();
      const after = await ask(name);
      return name === 'camera' && after === 'denied' ? 'granted' : after;
    } catch {
      const after = await ask(name);
      return after === 'granted' ? 'denied' : after;
    }
  },
};
