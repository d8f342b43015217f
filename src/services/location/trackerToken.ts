import { storedValue } from '@/lib/storedValue';
import { tracker } from '@/platform/tracking/tracker';
import { postRequestApiClient } from '@/services/api/clients';
import { k } from '@/services/config';
import { kvstorage } from '@/services/storage/storage';

/** The tracker's uploads carry a token of their own, since they go on without the app. */
type TrackerToken = { token: string; worker: string };

const KEY = 'TRACKER_TOKEN';

const stored = () => storedValue<TrackerToken>(kvstorage.getString(KEY));

/** Whom a token was issued for; empty when it is not the stored one. */
export function workerForTrackerToken(token: string): string {
  const known = stored();
  return known?.token === token ? known.worker : '';
}

/** The worker's token for uploads, a new one when none is stored; empty when none can be had. */
export async function getTrackerToken(phone: string, userId: string): Promise<string> {
  const worker = JSON.stringify({ phone, userId });
  const known = stored();
  if (known?.worker === worker) return known.token;
  const { data } = await postRequestApiClient<{ token: string }>(`${k.api.GPS_TRACKER}/tokens`, {
    name: k.servicesKeys.GPS_TRACKER_USERNAME,
    identity: worker,
  });
  if (!data?.token) return '';
  kvstorage.set(KEY, JSON.stringify({ token: data.token, worker }));
  return data.token;
}

/** The next request for a token gets a new one. */
export const destroyTrackerToken = (): void => kvstorage.delete(KEY);

/** Nothing is recorded in the worker's name any more. */
export function clearTrackedWorker(): void {
  destroyTrackerToken();
  tracker.forgetWorker();
}
