/*
 * Takes the service keys from the app's config once, when the module loads, and exports them ready
 * for use as Basic credentials, an OAuth client and plain tokens.
 */
import config from '../app.config';
import type { Settings } from '../src/platform/settings.types';

/** Read from the app's config, so that a build and its backend share the same credentials. */
const { serviceKeys } = config.extra as Settings;

/**
 * The scheme is part of the result, so it compares with a whole Authorization header: user "a"
 * with password "b" gives `Basic YTpi`.
 */
const basic = (user: string, password: string) =>
  `Basic ${Buffer.from(`${user}:${password}`).toString('base64')}`;

export const appCredential = basic(serviceKeys.AUTH_BASIC_USER, serviceKeys.AUTH_BASIC_PASSWORD);

export const questsCredential = basic(serviceKeys.GRAPHQL_USERNAME, serviceKeys.GRAPHQL_PASSWORD);

export const oauthClient = {
  id: serviceKeys.AUTH_CLIENT_ID,
  secret: serviceKeys.AUTH_CLIENT_SECRET,
};

export const supportInboxes = {
  default: serviceKeys.CHATWOOT_TOKEN,
  BR: serviceKeys.CHATWOOT_TOKEN_BR,
};

export const eduMeToken = serviceKeys.EDUME_TOKEN;

export const eduMeSecret = serviceKeys.EDU_ME_SECRET;

export const telephonyAccount = serviceKeys.TWILIO_ACCOUNT;

export const telephonyCredential = basic(telephonyAccount, serviceKeys.TWILIO_TOKEN);
