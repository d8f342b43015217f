/*
 * Translates between the app and Chatwoot's widget page. `widgetSettingsOf` gathers the settings
 * from the session; `widgetUrl` and `openingMessages` turn them into the page's address and its
 * first messages. In the other direction, `parseWidgetMessage` reduces what the page sends to the
 * two events the app acts on, and `canOpenOutside` filters the links it wants to open.
 */
import { isRecord } from '@/lib/isRecord';
import { k } from '@/services/config';
import { type Session } from '@/services/session';

const PREFIX = 'chatwoot-widget:';

type WidgetSettings = {
  baseUrl: string;
  websiteToken: string;
  locale: string;
  /**
   * Names just the field that is read on its own; the whole `user` object is still sent along in
   * `set-user`.
   */
  user: { identifier: string };
  customAttributes: object;
};

/** The keys of `user` are Chatwoot's. */
export function widgetSettingsOf(worker: Session, locale: string, language: string) {
  const { phone, country, municipality, userTypeId, shopperDetails } = worker;
  // A worker without a selfie gets `null` as avatar, not a URL that ends in nothing.
  const selfieId = shopperDetails.document?.selfieId;
  return {
    baseUrl: k.api.CHATWOOT_URL,
    websiteToken: k.servicesKeys[country === 'BR' ? 'CHATWOOT_TOKEN_BR' : 'CHATWOOT_TOKEN'],
    locale,
    user: {
      identifier: phone,
      birthday: worker.birthday,
      phone_number: phone,
      country_code: country,
      city: municipality,
      name: worker.name,
      lastname: `${worker.lastname1} ${worker.lastname2}`,
      avatar_url: selfieId ? `${k.api.PROFILE_PHOTO_BASE_URL}/aws/${selfieId}` : null,
      email: worker.email,
    },
    customAttributes: { shopperDetails, country, municipality, userTypeId, language },
  };
}

export function widgetUrl({ baseUrl, websiteToken, locale }: WidgetSettings, token: string) {
  const encode = encodeURIComponent;
  // The values are encoded because a `&` or `+` in a token would otherwise change the query. An
  // empty token is left out, so the page starts without a conversation.
  const url = `${baseUrl}/widget?website_token=${encode(websiteToken)}&locale=${encode(locale)}`;
  return token ? `${url}&cw_conversation=${encode(token)}` : url;
}

/** Posted into the page once it has loaded. */
export const openingMessages = ({ user, locale, customAttributes }: WidgetSettings) =>
  [
    { event: 'set-user', identifier: user.identifier, user },
    { event: 'set-locale', locale },
    { event: 'set-custom-attributes', customAttributes },
  ].map((message) => PREFIX + JSON.stringify(message));

type WidgetEvent = { kind: 'loaded'; token: string } | { kind: 'close' };

/**
 * Text from the page can be anything, so whatever does not fit gives `undefined` instead of an
 * error.
 */
export function parseWidgetMessage(text: string): WidgetEvent | undefined {
  let message: unknown;
  try {
    // Messages are accepted with or without the prefix, while outgoing ones carry it.
    message = JSON.parse(text.startsWith(PREFIX) ? text.slice(PREFIX.length) : text);
  } catch {
    return undefined;
  }
  // `JSON.parse` also accepts `null` and bare numbers, which have no fields to read.
  if (!isRecord(message)) return undefined;
  if (message.type === 'close-widget') return { kind: 'close' };
  // `config` may be missing or of another type, so it is checked before its token is read.
  const token = isRecord(message.config) ? message.config.authToken : undefined;
  return message.event === 'loaded' && typeof token === 'string'
    ? { kind: 'loaded', token }
    : undefined;
}

/** Anyone in a chat can send a link, so schemes such as `intent:` and `file:` are not opened. */
export const canOpenOutside = (url: string) =>
  /^(https?|tel|mailto|sms):/i.test(url) || url.startsWith(k.device.APP_DEEP_LINK_SCHEME);
