import axios, { type AxiosResponse } from 'axios';
import { type ApiResult, errorHandler, getTraceId } from './result';

/** Turns an axios request into a result that never rejects: check `error` first. */
export async function settle<Data>(
  request: Promise<AxiosResponse<Data>>,
  fallbackCode: number,
): Promise<ApiResult<Data>> {
  try {
    const { data, headers } = await request;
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
