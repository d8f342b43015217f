import { settings } from '@/platform/settings';

const site = `https://${settings.linkSite}/`;

/**
 * Links that open something in the app. A link is recognised by one of these texts anywhere in it,
 * so none may be part of another that is looked for earlier.
 */
export const links = {
  /** Splits into three parts at "/", so that a fourth can name an environment. */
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
