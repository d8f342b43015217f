/*
 * Wraps the axios clients so that callers receive an `ApiResult` and read its `error` instead of
 * catching. A helper picks a client, starts the request and hands the promise to `settle` together
 * with a fallback error code. Two helpers do more after settling: one insists on a list, the other
 * unpacks the backend's error body. The login calls and result types are re-exported, so callers
 * need just this module.
 */
import { type AxiosRequestConfig } from 'axios';
import { apiClient, baseClient, keloClient } from './httpClients';
import { requireValidBody } from './responseChecks';
import { type ApiResult } from './result';
import { settle } from './settle';

export { apiClient, baseClient, keloClient, settle };
export { deleteAccount, logout, requestToken, requestVerificationCode } from './appCalls';
export {
  type ApiError,
  type ApiResult,
  canRetryFinishOrder,
  errorHandler,
  getTraceId,
} from './result';

export const getResponse = <Data = unknown>(url: string, config?: AxiosRequestConfig) =>
  settle(baseClient.get<Data>(url, config), 615);

export const postRequest = <Data = unknown>(url: string, body?: unknown) =>
  settle(baseClient.post<Data>(url, body), 615);

export const putRequest = <Data = unknown>(url: string, body?: unknown) =>
  settle(baseClient.put<Data>(url, body), 615);

export const patchRequest = <Data = unknown>(url: string, body?: unknown) =>
  settle(baseClient.patch<Data>(url, body), 619);

export const getRequestApiClient = <Data = unknown>(url: string) =>
  settle(apiClient.get<Data>(url), 603);

/** A success without a list is a failure, so that it cannot be mistaken for an empty list. */
export const getListApiClient = async <Item>(url: string) =>
  requireValidBody(await getRequestApiClient<Item[]>(url), Array.isArray);

export const postRequestApiClient = <Data = unknown>(url: string, body?: unknown) =>
  settle(apiClient.post<Data>(url, body), 631);

export const putRequestApiClient = <Data = unknown>(url: string, body?: unknown) =>
  settle(apiClient.put<Data>(url, body), 603);

/**
 * Only a default: a `timeout` in the caller's config replaces it, because that config is spread
 * last.
 */
const SCHEMA_TIMEOUT_MS = 30_000;

/** Without its form an order cannot be opened, so this waits longer than Kelo's other requests. */
export const getSchemaResponse = <Data = unknown>(url: string, config?: AxiosRequestConfig) =>
  settle(keloClient.get<Data>(url, { timeout: SCHEMA_TIMEOUT_MS, ...config }), 600);

export const postSchemaResponse = <Data = unknown>(
  url: string,
  body?: unknown,
  config?: AxiosRequestConfig,
) => settle(keloClient.post<Data>(url, body, config), 600);

export const postForSubmission = <Data = unknown>(
  url: string,
  submission: unknown,
  schema: unknown,
) => settle(apiClient.post<Data>(url, { submission, schema }), 602);

/** Like `postRequestApiClient`, but puts the backend's error code in `error.status`. */
export async function postQuestRequestApiClient<Data = unknown>(
  url: string,
  body?: unknown,
): Promise<ApiResult<Data>> {
  const result = await settle(apiClient.post<Data>(url, body), 635);
  const errorBody = result.error?.raw.response;
  // A success, an empty body or a text body has nothing to unpack and is returned as it is.
  if (!result.error || !errorBody || typeof errorBody !== 'object') return result;

  // A copy, so the error that `settle` produced keeps its own status and text.
  const error = { ...result.error };
  // For `{ detail: 'Taken', errorCode: 'QUEST_ALREADY_RESERVED' }` the status becomes the code and
  // the text 'Taken'. Without a `detail` the earlier text stays.
  if (errorBody.errors) {
    error.status = errorBody.errors.errorCode;
    error.statusText = errorBody.errors.detail ?? error.statusText;
  }
  // Comes second, so in a body with both fields `error` wins and the status ends as 0.
  if (errorBody.error) {
    error.status = 0;
    error.statusText = errorBody.error;
  }
  return { ...result, error };
}
