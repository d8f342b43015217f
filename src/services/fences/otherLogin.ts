import { isRecent } from '@/lib/isRecent';
import { getResponse } from '@/services/api/clients';
import { k } from '@/services/config';
import { kvstorage } from '@/services/storage/storage';
import { stopBGLocationContext } from './checkOut';

/** The OS gives the headless task little time, and a check-out needs some of it. */
const PROFILE_TIMEOUT_MS = 10_000;

const CHECK_INTERVAL_MS = 60 * 60 * 1000;

const KEY = 'OTHER_LOGIN_CHECKED_AT';

/** Call when the profile has loaded, which also shows that there is no other login. */
export const postponeLoginCheck = (): void => kvstorage.set(KEY, Date.now());

/**
 * Stops tracking if the worker has logged in on another phone since, and returns whether that is so.
 * A phone that nobody opens learns of it only here. Asks once an hour, or at once if `isSuspected`.
 */
export async function stopIfLoggedInElsewhere(isSuspected = false): Promise<boolean> {
  if (!isSuspected && isRecent(kvstorage.getNumber(KEY) ?? 0, CHECK_INTERVAL_MS)) return false;
  postponeLoginCheck();
  const { error } = await getResponse(k.api.USER_DATA, { timeout: PROFILE_TIMEOUT_MS });
  // A failed request counts as "no", or a dead spot would suppress the check-out.
  if (error?.statusCode !== 409) return false;
  await stopBGLocationContext();
  return true;
}
