import axios from 'axios';
import { storedValue } from '@/lib/storedValue';
import { type Fix } from '@/platform/location/location.types';
import { asyncStore } from '@/platform/storage/asyncStore';
import { type UploadResponse } from '@/platform/tracking/tracker.types';
import { accountOf, currentAccount, forgetFormerAccounts, hasAccounts } from './accounts';

/** Stored unencrypted, so it must not contain the token. */
type QueuedPosition = { worker: string; position: Fix & { extras: object } };

const PREFIX = 'POSITION-';
const RETRY_MS = 60_000;

/** Neither a new token nor a retry can fix these. */
const permanentStatuses = [400, 413, 422];

/** A logged-out worker cannot refresh their token, so these are permanent too. */
const authStatuses = [401, 403, 404];

/** Storage keys of the queued positions, oldest first. */
let keys: Promise<string[]> | undefined;
let uploading: Promise<void> | undefined;
let retry: ReturnType<typeof setTimeout> | undefined;
let count = 0;

const queuedKeys = () =>
  (keys ??= asyncStore
    .getAllKeys()
    .then((all) => all.filter((key) => key.startsWith(PREFIX)).sort())
    .catch((error: unknown) => {
      keys = undefined;
      throw error;
    }));

export async function enqueue(queued: QueuedPosition): Promise<void> {
  const queue = await queuedKeys();
  const key = `${PREFIX}${Date.now()}-${String(count++).padStart(6, '0')}`;
  await asyncStore.setItem(key, JSON.stringify(queued));
  queue.push(key);
}

/** Uploads the queue, one request per position. Concurrent calls share one run. */
export function upload(onResponse: (response: UploadResponse) => void): Promise<void> {
  clearTimeout(retry);
  // Nobody has been tracked yet, or the accounts are unreadable until the first unlock.
  if (!hasAccounts()) return Promise.resolve();
  uploading ??= sendAll(onResponse);
  return uploading;
}

async function sendAll(onResponse: (response: UploadResponse) => void): Promise<void> {
  try {
    const queued = await queuedKeys();
    while (queued[0]) {
      const key = queued[0];
      const next = storedValue<QueuedPosition>(await asyncStore.getItem(key));
      const response = next && (await send(next));
      if (response) {
        onResponse(response);
        if (!response.isDone) {
          // Only network and server errors are retried here; the listener refreshes a bad token.
          if (response.status === 0 || response.status >= 500) {
            retry = setTimeout(() => upload(onResponse).catch(() => {}), RETRY_MS);
          }
          return;
        }
      }
      await asyncStore.removeItem(key);
      queued.shift();
    }
    forgetFormerAccounts();
  } finally {
    uploading = undefined;
  }
}

type SendResult = UploadResponse & { isDone: boolean };

/** Resolves to undefined if the worker's account is gone. */
async function send(queued: QueuedPosition): Promise<SendResult | undefined> {
  const { worker, position } = queued;
  const account = accountOf(worker);
  if (!account) return undefined;
  const { status, data } = await axios
    .post<string>(
      account.url,
      { location: position },
      {
        headers: { Authorization: `Bearer ${account.token}` },
        timeout: 20_000,
        responseType: 'text',
        transformResponse: (text) => text,
        validateStatus: () => true,
      },
    )
    .catch(() => ({ status: 0, data: '' }));
  // The token was refreshed while this request was in flight.
  const isRenewed = accountOf(worker)?.token !== account.token;
  if (status >= 400 && status < 500 && isRenewed) return send(queued);
  const isFormer = worker !== currentAccount()?.worker;
  const isRejected =
    permanentStatuses.includes(status) || (isFormer && authStatuses.includes(status));
  return { status, responseText: data, isDone: (status >= 200 && status < 300) || isRejected };
}
