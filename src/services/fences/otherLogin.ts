import { isRecent } from '@/lib/isRecent';
import { getResponse } from '@/services/api/clients';
import { k } from '@/services/config';
import { kvstorage } from '@/services/storage/storage';
import { stopBGLocationContext } from './checkOut';

/** The OS gives the headless task little time, and a check-out needs some of it. */
const PROFILE_TIMEOUT_MS = 10_000;

const CHECK_INTERVAL_MS = 60 * 60 * 1000;

const KEY = 'OTHER_LOGIN_CHECKED_AT';

/** A failed request counts as "no", or a dead spot would suppress the check-out. */
export async function isLoggedInElsewhere(): Promise<boolean> {
  const { error } = await getResponse(k.api.USER_DATA, { timeout: PROFILE_TIMEOUT_MS });
  return error?.statusCode === 409;
}

/**
 * Stops tracking if the worker has logged in on another phone since, and returns whether that is so.
 * A phone that nobody opens learns of it only here. Asks once an hour, or at once if `isSuspected`.
 */
export async function stopIfLoggedInElsewhere(isSuspected = false): Promise<boolean> {
  if (!isSuspected && isRecent(kvstorage.getNumber(KEY) ?? 0, CHECK_INTERVAL_MS)) return false;
  kvstorage.set(KEY, Date.now());
  if (!(await isLoggedInElsewhere())) return false;
  await stopBGLocationContext();
  return true;
}
