import { type AxiosInstance, CanceledError, isAxiosError } from 'axios';
import { getAccessToken } from '@/services/storage/storage';
import { isSameLogin } from './tokenRefresh';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Sent a second time with a new token: whatever comes back now is the answer. */
    resent?: boolean;
  }
}

/**
 * Gives a client one token refresh at a time. The first request that is refused for its token
 * starts it, others join it, and requests that start meanwhile wait for its end; a refused request
 * is then sent once more.
 *
 * Add it after the step that adds the token: the client runs the last added step first, so that a
 * request waits here before it takes its token along.
 */
export function addRefreshGate(client: AxiosInstance, refresh: () => Promise<void>): void {
  let refreshing: Promise<void> | null = null;

  client.interceptors.request.use(async (config) => {
    try {
      await refreshing;
    } catch {
      throw new CanceledError('Request call failed');
    }
    return config;
  });

  client.interceptors.response.use(undefined, async (failure: unknown) => {
    if (!isAxiosError(failure) || failure.response?.status !== 401) throw failure;
    const { config } = failure;
    if (!config || config.resent) throw failure;

    const token = String(config.headers.get('Authorization') ?? '').replace('Bearer ', '');
    if (token === getAccessToken()) {
      refreshing ??= refresh().finally(() => {
        refreshing = null;
      });
      await refreshing;
    } else if (!isSameLogin(token)) {
      // The worker who asked has left: nobody else may ask in that name.
      throw failure;
    }
    return client.request({ ...config, resent: true });
  });
}
