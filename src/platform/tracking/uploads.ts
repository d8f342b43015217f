import axios from 'axios';
import { storedValue } from '@/lib/storedValue';
import { type Fix } from '@/platform/location/location.types';
import { asyncStore } from '@/platform/storage/asyncStore';
import { type UploadResponse } from '@/platform/tracking/tracker.types';
import { accountOf, currentAccount, forgetFormerAccounts, hasAccounts } from './accounts';

/** Lies where anybody who reads the phone's files finds it, so it names no token. */
type Waiting = { worker: string; position: Fix & { extras: object } };

const PREFIX = 'POSITION-';
const RETRY_MS = 60_000;

/** Neither a new token nor a later try changes the server's mind about these. */
const refusedForGood = [400, 413, 422];

/** A worker who has left cannot renew the token, so what is refused with it stays refused. */
const refusedToFormer = [401, 403, 404];

/** Keys of the positions that wait on the device, oldest first. */
let keys: Promise<string[]> | undefined;
let uploading: Promise<void> | undefined;
let retry: ReturnType<typeof setTimeout> | undefined;
let count = 0;

const waitingKeys = () =>
  (keys ??= asyncStore
    .getAllKeys()
    .then((all) => all.filter((key) => key.startsWith(PREFIX)).sort())
    .catch((error: unknown) => {
      keys = undefined;
      throw error;
    }));

export async function keep(waiting: Waiting): Promise<void> {
  const waitingNow = await waitingKeys();
  const key = `${PREFIX}${Date.now()}-${String(count++).padStart(6, '0')}`;
  await asyncStore.setItem(key, JSON.stringify(waiting));
  waitingNow.push(key);
}

/** Sends what waits, one request each. A second call joins the first. */
export function upload(onAnswer: (answer: UploadResponse) => void): Promise<void> {
  clearTimeout(retry);
  // Nobody was ever tracked, or the phone is still locked after a restart and hides who it is.
  if (!hasAccounts()) return Promise.resolve();
  uploading ??= sendAll(onAnswer);
  return uploading;
}

async function sendAll(onAnswer: (answer: UploadResponse) => void): Promise<void> {
  try {
    const waiting = await waitingKeys();
    while (waiting[0]) {
      const key = waiting[0];
      const next = storedValue<Waiting>(await asyncStore.getItem(key));
      const answer = next && (await send(next));
      if (answer) {
        onAnswer(answer);
        if (!answer.isDone) {
          // A refused token is renewed by whoever heard the answer; a lost network comes back.
          if (answer.status === 0 || answer.status >= 500) {
            retry = setTimeout(() => upload(onAnswer).catch(() => {}), RETRY_MS);
          }
          return;
        }
      }
      await asyncStore.removeItem(key);
      waiting.shift();
    }
    forgetFormerAccounts();
  } finally {
    uploading = undefined;
  }
}

type Sent = UploadResponse & { isDone: boolean };

/** Nothing when nobody is left in whose name the position could go out. */
async function send(waiting: Waiting): Promise<Sent | undefined> {
  const { worker, position } = waiting;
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
  // The token was renewed while this request was still under way with the old one.
  const isRenewed = accountOf(worker)?.token !== account.token;
  if (status >= 400 && status < 500 && isRenewed) return send(waiting);
  const isFormer = worker !== currentAccount()?.worker;
  const isRefused =
    refusedForGood.includes(status) || (isFormer && refusedToFormer.includes(status));
  return { status, responseText: data, isDone: (status >= 200 && status < 300) || isRefused };
}
