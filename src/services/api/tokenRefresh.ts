import axios, { AxiosError, CanceledError } from 'axios';
import { withTimeout } from '@/lib/withTimeout';
import { k } from '@/services/config';
import {
  getAccessToken,
  getRefreshToken,
  type OAuthToken,
  setOAuthToken,
} from '@/services/storage/storage';
import { appAuthorization } from './appCredential';
import { hasField } from './responseChecks';

const REFRESH_TIMEOUT_MS = 10_000;

/** All access tokens of the current login: two clients may refresh at the same time. */
let loginTokens = new Set<string>();

/** Whether `token` and the stored token belong to the same login. */
export const isSameLogin = (token: string) =>
  loginTokens.has(token) && loginTokens.has(getAccessToken());

/** Drops a token that arrives after a logout or another login. */
function storeIfSameLogin(token: OAuthToken): boolean {
  if (!loginTokens.has(getAccessToken())) return false;
  // A response without a refresh token leaves the present one valid.
  setOAuthToken({ ...token, refresh_token: token.refresh_token || getRefreshToken() });
  loginTokens.add(getAccessToken());
  return true;
}

/**
 * Exchanges the refresh token for a new token and stores it. It times out like a network error, so
 * that one lost response cannot block every queued request; a token that arrives after the timeout
 * is still stored.
 */
export async function refreshToken(timeoutMs = REFRESH_TIMEOUT_MS): Promise<void> {
  if (!loginTokens.has(getAccessToken())) loginTokens = new Set([getAccessToken()]);
  const url = k.api.API_BASE_URL + k.api.API_OAUTH;
  const request = axios.post<OAuthToken>(
    url,
    {
      grant_type: 'refresh_token',
      client_id: k.servicesKeys.AUTH_CLIENT_ID,
      client_secret: k.servicesKeys.AUTH_CLIENT_SECRET,
      refresh_token: getRefreshToken(),
    },
    {
      headers: { 'Content-Type': 'application/json', Authorization: appAuthorization() },
      credentialEndpoint: url,
    },
  );
  const stored = request.then(({ data }) => {
    // Storing anything else would lose the refresh token.
    if (!hasField('access_token')(data)) throw new Error('Unreadable response');
    if (!storeIfSameLogin(data)) throw new CanceledError('Request call failed');
  });

  await withTimeout(stored, timeoutMs, () => {
    const message = `timeout of ${timeoutMs}ms exceeded`;
    throw new AxiosError(message, AxiosError.ETIMEDOUT, undefined, { status: 0 });
  });
}
