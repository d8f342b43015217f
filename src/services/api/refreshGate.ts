import { type AxiosInstance, CanceledError, isAxiosError } from 'axios';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Sent a second time with a new token: whatever comes back now is the answer. */
    resent?: boolean;
  }
}

type Refresh = { done: Promise<void>; users: number };

/**
 * Gives a client one token refresh at a time. The first request that is refused for its token
 * starts it, others join it, and requests that start meanwhile wait for its end; a refused request
 * is then sent once more.
 *
 * Add it after the step that adds the token: the client runs the last added step first, so that a
 * request waits here before it takes its token along.
 */
export function addRefreshGate(client: AxiosInstance, refresh: () => Promise<void>): void {
  let current: Refresh | null = null;

  client.interceptors.request.use(async (config) => {
    try {
      await current?.done;
    } catch {
      throw new CanceledError('Request call failed', undefined, undefined);
    }
    return config;
  });

  client.interceptors.response.use(undefined, async (failure: unknown) => {
    if (!isAxiosError(failure) || failure.response?.status !== 401) throw failure;
    const { config } = failure;
    if (!config || config.resent) throw failure;

    current ??= { done: refresh(), users: 0 };
    const joined = current;
    joined.users += 1;
    try {
      await joined.done;
      return await client.request({ ...config, resent: true });
    } finally {
      joined.users -= 1;
      if (joined.users === 0 && current === joined) current = null;
    }
  });
}
