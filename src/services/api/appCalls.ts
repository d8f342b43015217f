import axios, { type AxiosRequestConfig } from 'axios';
import { k } from '@/services/config';
import { getAccessToken, type OAuthToken } from '@/services/storage/storage';
import { appAuthorization } from './appCredential';
import { languageCode } from './httpClients';
import { type ApiResult } from './result';
import { settle } from './settle';

type Call = { method: 'POST' | 'DELETE'; path: string; secret?: string; body?: unknown };

/** These requests carry a code, a token or a phone number that must stay out of error reports. */
function call<Data>({ method, path, secret, body }: Call, fallbackCode: number) {
  const endpoint = k.api.API_BASE_URL + path;
  const config: AxiosRequestConfig = {
    method,
    url: secret === undefined ? endpoint : `${endpoint}/${encodeURIComponent(secret)}`,
    data: body,
    timeout: 10_000,
    headers: {
      Accept: 'application/json',
      'Content-Type': 'application/json',
      'Language-Code': languageCode(),
      Authorization: appAuthorization(),
    },
    credentialEndpoint: endpoint,
  };
  return settle(axios.request<Data>(config), fallbackCode);
}

export type VerificationCodeRequest = {
  device_platform: string;
  device_token: string;
  mobile_country_iso_code: string;
  mobile_number: string;
};

export const requestVerificationCode = (body: VerificationCodeRequest) =>
  call<{ user_id: string }>({ method: 'POST', path: k.api.REQUEST_VERIFICATION_CODE, body }, 645);

export type TokenRequest = { user_id: string; verification_code: string; device_id: string };

/** The caller stores the whole response. */
export const requestToken = (body: TokenRequest): Promise<ApiResult<OAuthToken>> =>
  call<OAuthToken>({ method: 'POST', path: k.api.REQUEST_TOKEN, body }, 649);

/** Revokes the stored token, so call it before removing the token. */
export const logout = () =>
  call({ method: 'DELETE', path: k.api.LOGOUT, secret: getAccessToken() }, 653);

export const deleteAccount = (body: { mobile_number: string }) =>
  call({ method: 'POST', path: k.api.BLOCK_USER, body }, 649);
