import { lazyClient } from '@/lib/lazyClient';
import { k } from '@/services/config';
import { withoutSecrets } from './withoutSecrets';

const client = lazyClient(async () => {
  const { errorReports } = await import('@/platform/vendors/errorReports');
  errorReports.start({ dsn: k.servicesKeys.sentryDsn, environment: k.device.ENV, depth: 10 });
  return errorReports;
});

/** Loads the client and hands over what was reported before. */
export const startErrorReports = client.open;

type Failure = { statusCode?: number; raw?: object };

export type ErrorPayload = { error?: unknown; [name: string]: unknown };

/** What was sent with a failed call is nobody else's business; the answer to it is. */
function withoutRequest(failure: Failure): Failure {
  if (!failure.raw) return failure;
  const { headers: _headers, data: _data, ...raw } = failure.raw as Record<string, unknown>;
  return { ...failure, raw };
}

/**
 * Reports a failed backend call when the backend is to blame. The error is named after the
 * operation ("users-me"), the payload holds the result's `error` and `traceId` and what was asked.
 */
export function errorTrack(error: Error, payload?: ErrorPayload | null): void {
  if (!payload?.error) return;
  const failure = payload.error as Failure;
  const statusCode = failure.statusCode ?? 0;
  if (statusCode < 500 || statusCode > 599) return;
  const told = withoutSecrets({ ...payload, error: withoutRequest(failure) });
  client.use((reports) => reports.report(error, told));
}

export const errorIdentify = (id: string, email: string): void =>
  client.use((reports) => reports.identify({ id, email }));

export const errorStopTrackingUser = (): void => client.use((reports) => reports.identify(null));
