import axios, { AxiosHeaders, type AxiosError, type InternalAxiosRequestConfig } from 'axios';

declare module 'axios' {
  interface AxiosRequestConfig {
    /**
     * Set on requests whose URL or body holds a credential or one-time code. The error then reports
     * only this endpoint, without the URL, params or body.
     */
    credentialEndpoint?: string;
  }
}

/** The fields that callers read from an error response; a proxy may send anything else. */
export type ErrorBody = {
  message?: unknown;
  errorCode?: string | number;
  errors?: { detail?: string; errorCode?: string; [member: string]: unknown };
  error?: string;
  msg?: string;
  status?: string | number;
  [member: string]: unknown;
};

export type ApiErrorDetails = {
  /** Usually a string, but some error responses send an object. */
  message: unknown;
  type: 'response' | 'request' | 'general';
  response?: ErrorBody;
  method?: string;
  url?: string;
  params?: unknown;
  data?: unknown;
  headers?: Record<string, unknown>;
};

export type ApiError = {
  /** The HTTP status; 0 with no response; the call's fallback code if it was never sent. */
  statusCode: number;
  statusText: string;
  raw: ApiErrorDetails;
  /** The backend's error code, for the calls that extract it. */
  status?: string | number;
  /** The order that this was about is over, and the worker knows. Set by `endIfRefused`. */
  isOrderOver?: boolean;
};

export type ApiResult<Data = unknown> =
  { data: Data; error: null; traceId: string } | { data: null; error: ApiError; traceId: string };

export const isRefusal = ({ statusCode }: ApiError) => statusCode >= 400 && statusCode < 500;

/** An expired session, a timeout and a rate limit say nothing about what was asked for. */
export const isConclusiveRefusal = (error: ApiError): boolean =>
  isRefusal(error) && ![401, 408, 429].includes(error.statusCode);

/** Sends a request, and once more if it got lost. */
export async function sendAgainIfLost<Result extends { error: ApiError | null }>(
  send: () => Promise<Result>,
): Promise<Result> {
  const result = await send();
  return result.error && !isRefusal(result.error) ? send() : result;
}

type HeaderSet = Parameters<typeof AxiosHeaders.from>[0];

export function getTraceId(headers?: unknown): string {
  if (!headers) return 'n/a';
  const traceId = AxiosHeaders.from(headers as HeaderSet).get('ot-tracer-traceid');
  return traceId ? String(traceId) : 'n/a';
}

const stringify = (message: unknown) =>
  typeof message === 'string' ? message : (JSON.stringify(message) ?? '');

function messageOf({ data, headers, statusText }: NonNullable<AxiosError['response']>): unknown {
  const body = (data && typeof data === 'object' ? data : {}) as ErrorBody;
  const proxy = AxiosHeaders.from(headers as HeaderSet);
  return (
    body.errors?.detail ??
    body.message ??
    proxy.get('via') ??
    proxy.get('server') ??
    statusText ??
    ''
  );
}

function requestDetails(config: InternalAxiosRequestConfig | undefined) {
  if (!config) return {};
  const headers = Object.fromEntries(
    Object.entries(AxiosHeaders.from(config.headers).toJSON()).filter(
      ([name]) => name.toLowerCase() !== 'authorization',
    ),
  );
  const { method, url, params, data, credentialEndpoint } = config;
  return credentialEndpoint === undefined
    ? { method, url, params: params as unknown, data: data as unknown, headers }
    : { method, url: credentialEndpoint, headers };
}

/** Normalises anything thrown by a request into an `ApiError`. */
export function errorHandler(failure: unknown, fallbackCode: number): ApiError {
  if (axios.isAxiosError(failure) && !axios.isCancel(failure)) {
    const { response, config } = failure as AxiosError;
    if (response && (response.data || response.headers)) {
      const message = messageOf(response);
      return {
        statusCode: response.status,
        statusText: `Response: ${stringify(message)} (${response.status})`,
        raw: {
          message,
          type: 'response',
          response: response.data as ErrorBody,
          ...requestDetails(config),
        },
      };
    }
    if (failure.request) {
      const transport = failure.request as { status?: number };
      const message = readResponseText(failure.request) || failure.message;
      const status = transport.status ?? 0;
      return {
        statusCode: status,
        statusText: `Request: ${message} (${status})`,
        raw: { message, type: 'request', ...requestDetails(config) },
      };
    }
  }
  const message = failure instanceof Error ? failure.message : String(failure);
  return {
    statusCode: fallbackCode,
    statusText: `General: ${message}`,
    raw: { message, type: 'general' },
  };
}

/** In browsers, reading `responseText` throws unless the XHR's `responseType` is text. */
function readResponseText(request: { responseText?: unknown }): string {
  try {
    return typeof request.responseText === 'string' ? request.responseText : '';
  } catch {
    return '';
  }
}

/** After a 502 or 504 the final order may or may not have gone through, so allow a retry. */
export function canRetryFinishOrder(error?: ApiError | null): { retry: boolean; code: number } {
  const code = [502, 504].find((status) => error?.statusText.includes(String(status)));
  return { retry: code !== undefined, code: code ?? 0 };
}
