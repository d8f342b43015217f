import { push } from '@/platform/push';

/** The login waits for the token, and a phone without a network may never have one. */
const PATIENCE_MS = 3000;

const LEGACY_TAG = 'Quorvi Channel';

/** The device's name at the push service; none while it has no such name. */
export async function getNotificationsToken(): Promise<string | undefined> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<undefined>((resolve) => {
    timer = setTimeout(() => resolve(undefined), PATIENCE_MS);
  });
  try {
    return (await Promise.race([push.getToken(), tooLate])) || undefined;
  } catch {
    return undefined;
  } finally {
    clearTimeout(timer);
  }
}

/** Asks the worker to allow notifications. */
export async function subscribeToPushNotifications(): Promise<string | undefined> {
  await push.askPermission().catch(() => false);
  const token = await getNotificationsToken();
  push.deleteTag(LEGACY_TAG);
  return token;
}
