import { lazyClient } from '@/lib/lazyClient';
import { k } from '@/services/config';
import { withoutSecrets } from './withoutSecrets';

const client = lazyClient(async () => {
  const { errorReports } = await import('@/platform/vendors/errorReports');
  errorReports.start({ dsn: k.servicesKeys.sentryDsn, environment: k.device.ENV, depth: 10 });
  return errorReports;
});

/** Loads Sentry and flushes the queued reports. */
export const startErrorReports = client.open;

type Failure = { statusCode?: number; raw?: object };

export type ErrorPayload = { error?: unknown; [name: string]: unknown };

/** Strips the request headers and body, which are private; the response is kept. */
function withoutRequest(failure: Failure): Failure {
  if (!failure.raw) return failure;
  const { headers: _headers, data: _data, ...raw } = failure.raw as Record<string, unknown>;
  return { ...failure, raw };
}

/**
 * Reports a failed backend call, but only for a 5xx. Name the error after the operation
 * ("users-me"), and pass the result's `error` and `traceId` and the request parameters.
 */
export function errorTrack(error: Error, payload?: ErrorPayload | null): void {
  if (!payload?.error) return;
  const failure = payload.error as Failure;
  const statusCode = failure.statusCode ?? 0;
  if (statusCode < 500 || statusCode > 599) return;
  const sanitized = withoutSecrets({ ...payload, error: withoutRequest(failure) });
  client.use((reports) => reports.report(error, sanitized));
}

/** Reports a bug in the app, such as an error while rendering. */
export const reportError = (error: Error, payload: ErrorPayload): void =>
  client.use((reports) => reports.report(error, withoutSecrets(payload)));

/** Runs calls to vendors' SDKs. One that throws is reported, and the others still run. */
export function tryEach(calls: (() => void)[]): void {
  for (const call of calls) {
    try {
      call();
    } catch (error) {
      reportError(error as Error, {});
    }
  }
}

export const errorIdentify = (id: string, email: string): void =>
  client.use((reports) => reports.identify({ id, email }));

export const errorStopTrackingUser = (): void => client.use((reports) => reports.identify(null));
