import axios from 'axios';
import { asyncStore } from '@/platform/asyncStore';
import { type Fix } from '@/platform/location.types';
import { type UploadAnswer } from '@/platform/tracker.types';

/** Under whose token a position goes out, and where to. */
export type Account = { url: string; token: string; worker: string };

type Waiting = { account: Account; position: Fix & { extras: object } };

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
export function upload(
  current: () => Account | undefined,
  onAnswer: (answer: UploadAnswer) => void,
): Promise<void> {
  clearTimeout(retry);
  uploading ??= sendAll(current, onAnswer);
  return uploading;
}

async function sendAll(
  current: () => Account | undefined,
  onAnswer: (answer: UploadAnswer) => void,
): Promise<void> {
  try {
    const waiting = await waitingKeys();
    while (waiting[0]) {
      const key = waiting[0];
      const text = await asyncStore.getItem(key);
      const answer = text && (await send(JSON.parse(text) as Waiting, current()));
      if (answer) {
        onAnswer(answer);
        if (!answer.isDone) {
          // A refused token is renewed by whoever heard the answer; a lost network comes back.
          if (answer.status === 0 || answer.status >= 500) {
            retry = setTimeout(() => upload(current, onAnswer).catch(() => {}), RETRY_MS);
          }
          return;
        }
      }
      await asyncStore.removeItem(key);
      waiting.shift();
    }
  } finally {
    uploading = undefined;
  }
}

async function send(
  { account, position }: Waiting,
  current: Account | undefined,
): Promise<UploadAnswer & { isDone: boolean }> {
  const isOwn = current?.worker === account.worker;
  const { url, token } = isOwn ? current : account;
  const { status, data } = await axios
    .post<string>(
      url,
      { location: position },
      {
        headers: { Authorization: `Bearer ${token}` },
        timeout: 20_000,
        responseType: 'text',
        transformResponse: (text) => text,
        validateStatus: () => true,
      },
    )
    .catch(() => ({ status: 0, data: '' }));
  const isRefused = refusedForGood.includes(status) || (!isOwn && refusedToFormer.includes(status));
  return { status, responseText: data, isDone: (status >= 200 && status < 300) || isRefused };
}
