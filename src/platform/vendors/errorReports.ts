import * as Sentry from '@sentry/react-native';

/** URLs can contain tokens and codes, so network breadcrumbs are dropped. */
const networkCategories = new Set(['xhr', 'fetch', 'http']);
const isKept = ({ category = '' }: Sentry.Breadcrumb) => !networkCategories.has(category);

/** Sentry's iOS SDK records its own network breadcrumbs and adds them to native crash reports. */
const nativeOptions = { enableNetworkBreadcrumbs: false };

export const errorReports = {
  start: (options: { dsn: string; environment: string; depth: number }): void => {
    Sentry.init({
      ...nativeOptions,
      dsn: options.dsn,
      environment: options.environment,
      normalizeDepth: options.depth,
      beforeBreadcrumb: (breadcrumb) => (isKept(breadcrumb) ? breadcrumb : null),
      // Native breadcrumbs are merged in later and bypass `beforeBreadcrumb`.
      beforeSend: (event) => ({ ...event, breadcrumbs: event.breadcrumbs?.filter(isKept) }),
    });
  },
  report: (error: Error, payload: unknown): void => {
    Sentry.captureException(error, { contexts: { payload: { value: payload } } });
  },
  identify: (user: { id: string; email: string } | null): void => Sentry.setUser(user),
};
