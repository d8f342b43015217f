import { withTimeout } from '@/lib/withTimeout';
import { push } from '@/platform/vendors/push';

/** Login waits for the token, which may never arrive while offline. */
const TOKEN_TIMEOUT_MS = 3000;

const LEGACY_TAG = 'Quorvi Channel';

/** The device's push token, or undefined if it has none yet. */
export async function getNotificationsToken(): Promise<string | undefined> {
  try {
    return (await withTimeout(push.getToken(), TOKEN_TIMEOUT_MS, () => undefined)) || undefined;
  } catch {
    return undefined;
  }
}

/** Requests the notification permission and returns the push token. */
export async function subscribeToPushNotifications(): Promise<string | undefined> {
  await push.askPermission().catch(() => false);
  const token = await getNotificationsToken();
  push.deleteTag(LEGACY_TAG);
  return token;
}
