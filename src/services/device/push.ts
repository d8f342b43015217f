import { withTimeout } from '@/lib/withTimeout';
import { push } from '@/platform/vendors/push';

/** The login waits for the token, and a phone without a network may never have one. */
const PATIENCE_MS = 3000;

const LEGACY_TAG = 'Quorvi Channel';

/** The device's name at the push service; none while it has no such name. */
export async function getNotificationsToken(): Promise<string | undefined> {
  try {
    return (await withTimeout(push.getToken(), PATIENCE_MS, () => undefined)) || undefined;
  } catch {
    return undefined;
  }
}

/** Asks the worker to allow notifications. */
export async function subscribeToPushNotifications(): Promise<string | undefined> {
  await push.askPermission().catch(() => false);
  const token = await getNotificationsToken();
  push.deleteTag(LEGACY_TAG);
  return token;
}
