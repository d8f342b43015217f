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

/** How long the requests that wait for a new token are held. */
const patience = 10_000;

/** Access tokens of the login that is being refreshed: two clients may refresh it at once. */
let login = new Set<string>();

/** Whether the token that is stored now came from this one. */
export const isSameLogin = (token: string) => login.has(token) && login.has(getAccessToken());

/** After a logout or another login the answer belongs to nobody who still uses the app. */
function keep(token: OAuthToken): boolean {
  if (!login.has(getAccessToken())) return false;
  setOAuthToken(token);
  login.add(getAccessToken());
  return true;
}

/**
 * Exchanges the refresh token for a new token and stores it. One lost reply must not hold every
 * request behind it: without an answer in time this fails as a request without an answer, and an
 * answer that still comes is stored all the same.
 */
export async function refreshToken(timeLimit = patience): Promise<void> {
  if (!login.has(getAccessToken())) login = new Set([getAccessToken()]);
  const url = k.api.API_BASE_URL + k.api.API_OAUTH;
  const asked = axios.post<OAuthToken>(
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
  const stored = asked.then(({ data }) => {
    if (!keep(data)) throw new CanceledError('Request call failed');
  });

  await withTimeout(stored, timeLimit, () => {
    const message = `timeout of ${timeLimit}ms exceeded`;
    throw new AxiosError(message, AxiosError.ETIMEDOUT, undefined, { status: 0 });
  });
}
