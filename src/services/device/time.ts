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

/** How far the device clock is ahead of the real time, as far as is known. */
let clockOffsetMs = 0;
let isTimeServerReachable = false;

/** Syncs `trustedNow` with the time server. On failure the previous offset is kept. */
export async function syncNetworkTime(): Promise<void> {
  const time = await getTime().catch(() => null);
  isTimeServerReachable = !!time;
  if (time) clockOffsetMs = Date.now() - time.getTime();
}

/**
 * Syncs `trustedNow` with the `Date` header of a backend response that was received just now. Only
 * while the time server cannot be reached: a VPN or a store's Wi-Fi may block it.
 *
 * The header was written between the request and the response, in whole seconds. The offset changes
 * only if that rules it out, or a slow network would shift a clock that is right.
 */
export function syncWithResponse(date: unknown, requestedAt: number): void {
  const time = Date.parse(String(date));
  if (isTimeServerReachable || Number.isNaN(time)) return;
  const [least, most] = [requestedAt - time - 1000, Date.now() - time];
  clockOffsetMs = Math.min(Math.max(clockOffsetMs, least), most);
}

/** The network time, synchronously, from the last known offset. */
export const trustedNow = (): number => Date.now() - clockOffsetMs;

/** The session's clock. It is the device clock, so `sync` has nothing to do. */
export const Tiksa = {
  sync: (): void => {},
  now: async (): Promise<number> => Date.now(),
};
