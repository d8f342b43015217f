import { withTimeout } from '@/lib/withTimeout';

/** Short, because taking a photo waits for it even when offline. */
const TIME_SERVER_TIMEOUT_MS = 1500;

/** The time server's time; rejects on timeout. */
export async function getTime(): Promise<Date> {
  const abort = new AbortController();
  const request = import('@/platform/network/networkTime').then(({ fetchNetworkTime }) =>
    fetchNetworkTime(abort.signal),
  );
  try {
    const time = await withTimeout(request, TIME_SERVER_TIMEOUT_MS, () => {
      throw new Error('The time server does not answer');
    });
    return new Date(time);
  } finally {
    abort.abort();
  }
}

/** A time that the worker cannot tamper with, falling back to the device clock. */
export async function getNetworkTime(): Promise<number> {
  const deviceTime = Date.now();
  try {
    return (await getTime()).getTime();
  } catch {
    return deviceTime;
  }
}

/** How far the device clock is ahead of the time server, as of the last sync. */
let clockOffsetMs = 0;

/** Syncs `trustedNow` with the time server. On failure the previous offset is kept. */
export async function syncNetworkTime(): Promise<void> {
  const time = await getTime().catch(() => null);
  if (time) clockOffsetMs = Date.now() - time.getTime();
}

/** The network time, synchronously, from the last known offset. */
export const trustedNow = (): number => Date.now() - clockOffsetMs;

/** The session's clock. It is the device clock, so `sync` has nothing to do. */
export const Tiksa = {
  sync: (): void => {},
  now: async (): Promise<number> => Date.now(),
};
