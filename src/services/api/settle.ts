import axios, { type AxiosResponse } from 'axios';
import { syncWithResponse } from '@/services/device/time';
import { type ApiResult, errorHandler, getTraceId } from './result';

/** Turns an axios request into a result that never rejects: check `error` first. */
export async function settle<Data>(
  request: Promise<AxiosResponse<Data>>,
  fallbackCode: number,
): Promise<ApiResult<Data>> {
  const requestedAt = Date.now();
  try {
    const { data, headers, config } = await request;
    // Any other response may come from a cache, with an old date.
    if (config.method === 'post') syncWithResponse(headers.date, requestedAt);
    return { data, error: null, traceId: getTraceId(headers) };
  } catch (failure) {
    const headers: unknown = axios.isAxiosError(failure) ? failure.response?.headers : undefined;
    return {
      data: null,
      error: errorHandler(failure, fallbackCode),
      traceId: getTraceId(headers),
    };
  }
}
