import * as Sentry from '@sentry/react-native';

/** Addresses may carry tokens and codes, so no request is ever written into a report's history. */
const requests = new Set(['xhr', 'fetch', 'http']);
const isKept = ({ category = '' }: Sentry.Breadcrumb) => !requests.has(category);

/** An iPhone keeps a history of its own, which also goes into reports of crashes. */
const withoutOwnHistory = { enableNetworkBreadcrumbs: false };

export const errorReports = {
  start: (options: { dsn: string; environment: string; depth: number }): void => {
    Sentry.init({
      ...withoutOwnHistory,
      dsn: options.dsn,
      environment: options.environment,
      normalizeDepth: options.depth,
      beforeBreadcrumb: (breadcrumb) => (isKept(breadcrumb) ? breadcrumb : null),
      // What the phone itself has noted joins a report last.
      beforeSend: (event) => ({ ...event, breadcrumbs: event.breadcrumbs?.filter(isKept) }),
    });
  },
  report: (error: Error, payload: unknown): void => {
    Sentry.captureException(error, { contexts: { payload: { value: payload } } });
  },
  identify: (user: { id: string; email: string } | null): void => Sentry.setUser(user),
};
