import * as Sentry from '@sentry/react-native';

/** Addresses may carry tokens and codes, so no request is ever written into a report's history. */
const requests = new Set(['xhr', 'fetch', 'http']);

export const errorReports = {
  start: (options: { dsn: string; environment: string; depth: number }): void => {
    Sentry.init({
      dsn: options.dsn,
      environment: options.environment,
      normalizeDepth: options.depth,
      beforeBreadcrumb: (breadcrumb) =>
        requests.has(breadcrumb.category ?? '') ? null : breadcrumb,
    });
  },
  report: (error: Error, payload: unknown): void => {
    Sentry.captureException(error, { contexts: { payload: { value: payload } } });
  },
  identify: (user: { id: string; email: string } | null): void => Sentry.setUser(user),
};

export type ErrorReports = typeof errorReports;
