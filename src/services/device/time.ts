import { withTimeout } from '@/lib/withTimeout';

/** A photo must not wait longer for its time when the phone is offline. */
const PATIENCE_MS = 1500;

/** The time server's time; fails when it does not answer soon. */
export async function getTime(): Promise<Date> {
  const abort = new AbortController();
  const answer = import('@/platform/network/networkTime').then(({ fetchNetworkTime }) =>
    fetchNetworkTime(abort.signal),
  );
  try {
    const time = await withTimeout(answer, PATIENCE_MS, () => {
      throw new Error('The time server does not answer');
    });
    return new Date(time);
  } finally {
    abort.abort();
  }
}

/** A time that the worker cannot set, or the phone's own when no server answers. */
export async function getNetworkTime(): Promise<number> {
  const deviceTime = Date.now();
  try {
    return (await getTime()).getTime();
  } catch {
    return deviceTime;
  }
}

/** How far the phone's clock is ahead, as far as the time server has said. */
let lead = 0;

/** Has `trustedNow` go by the time server; without an answer it goes on as before. */
export async function syncNetworkTime(): Promise<void> {
  const time = await getTime().catch(() => null);
  if (time) lead = Date.now() - time.getTime();
}

/** The trusted time for whoever cannot wait for it. */
export const trustedNow = (): number => Date.now() - lead;

/** The clock of the session; the phone keeps it by itself. */
export const Tiksa = {
  sync: (): void => {},
  now: async (): Promise<number> => Date.now(),
};
