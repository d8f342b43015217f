import { settings } from '@/platform/settings';

const site = `https://${settings.linkSite}/`;

/** iOS gives links to this site to the app only if another app opens them. */
export const isOwnLink = (url: string): boolean => url.startsWith(site);

/**
 * Deep-link patterns. They are matched as substrings, so none may contain one that is checked
 * earlier.
 */
export const links = {
  /** Splits into three parts at "/"; an optional fourth names the environment. */
  APP_DEEP_LINK_YAF: 'quorvi://yaf',
  APP_DEEP_LINK_ACTION: 'quorvi://action/',
  APP_DEEP_LINK_URL_ACTION: `${site}action/`,
  APP_DEEP_LINK_CHECKIN_FALLBACK: 'checkin_fallback',
  APP_DEEP_LINK_OH_ENABLED: 'orders_handler_enabled',
  APP_DEEP_LINK_OH_DISABLED: 'orders_handler_disabled',
  APP_DEEP_LINK_SOFT_REJECT: 'soft_reject',
  APP_DEEP_LINK_SCHEME_TEAM: 'quorvi://team/',
  APP_DEEP_LINK_URL_BASE_TEAM: `${site}team/`,
  APP_DEEP_LINK_GEOLOCATION_FALLBACK: 'geolocation_fallback',
  APP_DEEP_LINK_SCHEME: 'quorvi://',
  APP_DEEP_LINK_URL_BASE: site,
  APP_DEEP_LINK_ASSIGNMENT_PATH: 'assignment/',
} as const;
