import axios, { AxiosHeaders, type AxiosError, type InternalAxiosRequestConfig } from 'axios';

declare module 'axios' {
  interface AxiosRequestConfig {
    /**
     * Marks a request whose address or body carries a credential or a one-time code: its failure
     * names this endpoint alone and leaves the rest out.
     */
    credentialEndpoint?: string;
  }
}

/** The members that callers read of a refusal; a proxy may answer something else entirely. */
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
  /** Mostly a text; some refusals send a record here. */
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
  /** The HTTP status, 0 when nothing arrived, or the operation's own code when nothing was sent. */
  statusCode: number;
  statusText: string;
  raw: ApiErrorDetails;
  /** The backend's own code, where the operation reads it. */
  status?: string | number;
};

export type ApiResult<Data = unknown> =
  { data: Data; error: null; traceId: string } | { data: null; error: ApiError; traceId: string };

type HeaderSet = Parameters<typeof AxiosHeaders.from>[0];

export function getTraceId(headers?: unknown): string {
  if (!headers) return 'n/a';
  const traceId = AxiosHeaders.from(headers as HeaderSet).get('ot-tracer-traceid');
  return traceId ? String(traceId) : 'n/a';
}

const asText = (message: unknown) =>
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

/** Turns whatever went wrong into the one record that callers, reports and texts understand. */
export function errorHandler(failure: unknown, fallbackCode: number): ApiError {
  if (axios.isAxiosError(failure) && !axios.isCancel(failure)) {
    const { response, config } = failure as AxiosError;
    if (response && (response.data || response.headers)) {
      const message = messageOf(response);
      return {
        statusCode: response.status,
        statusText: `Response: ${asText(message)} (${response.status})`,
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
      const message = transportText(failure.request) || failure.message;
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

/** Reading the text of a request that expects something else throws in browsers. */
function transportText(request: { responseText?: unknown }): string {
  try {
    return typeof request.responseText === 'string' ? request.responseText : '';
  } catch {
    return '';
  }
}

/** A proxy that gave up on the final order may have let it through: the worker may send it again. */
export function canRetryFinishOrder(error?: ApiError | null): { retry: boolean; code: number } {
  const code = [502, 504].find((status) => error?.statusText.includes(String(status)));
  return { retry: code !== undefined, code: code ?? 0 };
}
