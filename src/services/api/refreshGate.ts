import { type AxiosInstance, CanceledError, isAxiosError } from 'axios';
import { getAccessToken } from '@/services/storage/storage';
import { isSameLogin } from './tokenRefresh';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Already retried with a new token: a second 401 is final. */
    resent?: boolean;
  }
}

/**
 * Allows one token refresh at a time per client. The first 401 starts it, further 401s join it, and
 * new requests wait for it; each rejected request is then retried once.
 *
 * Add it after the interceptor that sets the token: axios runs request interceptors in reverse
 * order, so a request waits here before it picks up its token.
 */
export function addRefreshGate(client: AxiosInstance, refresh: () => Promise<void>): void {
  let refreshing: Promise<void> | null = null;
  let rejectedToken = '';

  client.interceptors.request.use(async (config) => {
    try {
      await refreshing;
    } catch {
      // With a new token, another worker has logged in meanwhile.
      if ([rejectedToken, ''].includes(getAccessToken())) {
        throw new CanceledError('Request call failed');
      }
    }
    return config;
  });

  client.interceptors.response.use(undefined, async (failure: unknown) => {
    if (!isAxiosError(failure) || failure.response?.status !== 401) throw failure;
    const { config } = failure;
    if (!config || config.resent) throw failure;

    const token = String(config.headers.get('Authorization') ?? '').replace('Bearer ', '');
    if (token === getAccessToken()) {
      rejectedToken = token;
      refreshing ??= refresh().finally(() => {
        refreshing = null;
      });
      await refreshing;
    } else if (!isSameLogin(token)) {
      // The worker who sent this has logged out: never retry it with another worker's token.
      throw failure;
    }
    return client.request({ ...config, resent: true });
  });
}
