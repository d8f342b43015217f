import axios from 'axios';
import { storedValue } from '@/lib/storedValue';
import { tracker } from '@/platform/tracking/tracker';
import { postRequestApiClient, settle } from '@/services/api/clients';
import { k } from '@/services/config';
import { kvstorage } from '@/services/storage/storage';

/** The tracker has its own token, because it keeps uploading while the app is closed. */
type TrackerToken = { token: string; worker: string };

const KEY = 'TRACKER_TOKEN';

const readStored = () => storedValue<TrackerToken>(kvstorage.getString(KEY));

/** The worker that a token was issued for; empty unless it is the stored token. */
export function workerForTrackerToken(token: string): string {
  const saved = readStored();
  return saved?.token === token ? saved.worker : '';
}

/** The worker's access token goes along only if the tracking server is on the API's own origin. */
function requestToken(body: object) {
  const url = `${k.api.GPS_TRACKER}/tokens`;
  return new URL(url).origin === new URL(k.api.API_BASE_URL).origin
    ? postRequestApiClient<{ token: string }>(url, body)
    : settle(axios.post<{ token: string }>(url, body, { timeout: 20_000 }), 631);
}

/** Returns the worker's stored upload token or requests a new one; empty on failure. */
export async function getTrackerToken(phone: string, userId: string): Promise<string> {
  const worker = JSON.stringify({ phone, userId });
  const saved = readStored();
  if (saved?.worker === worker) return saved.token;
  const { data } = await requestToken({
    name: k.servicesKeys.GPS_TRACKER_USERNAME,
    identity: worker,
  });
  if (!data?.token) return '';
  kvstorage.set(KEY, JSON.stringify({ token: data.token, worker }));
  return data.token;
}

/** Forces `getTrackerToken` to request a new token. */
export const destroyTrackerToken = (): void => kvstorage.delete(KEY);

/** Stops attributing GPS positions to this worker. */
export function clearTrackedWorker(): void {
  destroyTrackerToken();
  tracker.forgetWorker();
}
