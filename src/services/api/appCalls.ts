import axios, { type AxiosRequestConfig } from 'axios';
import { k } from '@/services/config';
import { getAccessToken, type OAuthToken } from '@/services/storage/storage';
import { appAuthorization } from './appCredential';
import { languageCode } from './httpClients';
import { hasField, rejectHtmlPage, requireValidBody } from './responseChecks';
import { type ApiResult } from './result';
import { settle } from './settle';

type Call = {
  method: 'POST' | 'DELETE';
  path: string;
  secret?: string;
  body?: unknown;
  timeout?: number;
};

/** A login code is used up by the first request, even if its response comes too late. */
const LOGIN_TIMEOUT_MS = 30_000;

/** These requests carry a code, a token or a phone number that must stay out of error reports. */
function call<Data>({ method, path, secret, body, timeout = 10_000 }: Call, fallbackCode: number) {
  const endpoint = k.api.API_BASE_URL + path;
  const config: AxiosRequestConfig = {
    method,
    url: secret === undefined ? endpoint : `${endpoint}/${encodeURIComponent(secret)}`,
    data: body,
    timeout,
    headers: {
      Accept: 'application/json',
      'Content-Type': 'application/json',
      'Language-Code': languageCode(),
      Authorization: appAuthorization(),
    },
    credentialEndpoint: endpoint,
  };
  return settle(axios.request<Data>(config).then(rejectHtmlPage), fallbackCode);
}

type VerificationCodeRequest = {
  device_platform: string;
  device_token: string;
  mobile_country_iso_code: string;
  mobile_number: string;
};

export async function requestVerificationCode(body: VerificationCodeRequest) {
  const path = k.api.REQUEST_VERIFICATION_CODE;
  const timeout = LOGIN_TIMEOUT_MS;
  const result = await call<{ user_id: string }>({ method: 'POST', path, body, timeout }, 645);
  return requireValidBody(result, hasField('user_id'));
}

type TokenRequest = { user_id: string; verification_code: string; device_id: string };

/** The caller stores the whole response. */
export async function requestToken(body: TokenRequest): Promise<ApiResult<OAuthToken>> {
  const path = k.api.REQUEST_TOKEN;
  const timeout = LOGIN_TIMEOUT_MS;
  const result = await call<OAuthToken>({ method: 'POST', path, body, timeout }, 649);
  return requireValidBody(result, hasField('access_token'));
}

/** Revokes the stored token, so call it before removing the token. */
export const logout = () =>
  call({ method: 'DELETE', path: k.api.LOGOUT, secret: getAccessToken() }, 653);

export const deleteAccount = (body: { mobile_number: string }) =>
  call({ method: 'POST', path: k.api.BLOCK_USER, body }, 649);
