/**
 * Where the backend's services answer. An address that begins with "/" lies on the backend's own
 * origin, so that one running backend can stand in for all of them.
 */
export type Addresses = {
  BASE_URL: string;
  /** Ends with "/": paths are appended as they stand. */
  API_BASE_URL: string;
  /** Ends without "/". */
  KELO_BASE_URL: string;
  GRAPHQL_BASE_URL: string;
  TASK_RESERVATION_BASE_URL: string;
  SOCKET_COMMS: string;
  SCALE: string;
  FILES_MANAGER: string;
  QR_URL: string;
  GPS_TRACKER: string;
  EDUME_URL: string;
  CHATWOOT_URL: string;
  ONESIGNAL_NOTIFICATION: string;
  ANALYTICS_URL: string;
  FLAGS_URL: string;
  TELEPHONY_URL: string;
  /** Followed by the number to write to. */
  SUPPORT_CHAT: string;
  /** The same in the messaging app itself, followed by its query. */
  SUPPORT_CHAT_APP: string;
  /** The outside video service: its player's pages, and the pictures of its videos. */
  VIDEO_PAGES: string;
  VIDEO_PICTURES: string;
  /** Pictures of the browser's map, with {z}, {x} and {y} in their address. */
  MAP_TILES: string;
  /** Takes what workers do in the app, for the advertisements that brought them. */
  ADVERTISING_URL: string;
};

/** Credentials and account names of the services around the app. Never logged, never shown. */
export type ServiceKeys = {
  AUTH_BASIC_USER: string;
  AUTH_BASIC_PASSWORD: string;
  AUTH_CLIENT_ID: string;
  AUTH_CLIENT_SECRET: string;
  GRAPHQL_USERNAME: string;
  GRAPHQL_PASSWORD: string;
  ONESIGNAL_APP_ID: string;
  ONESIGNAL: string;
  AMPLITUDE: string;
  /** Empty: error reports go to the backend's own origin. */
  sentryDsn: string;
  SPLIT_IO_APIKEY: string;
  APPSFLYER: string;
  UXCAM_TOKEN: string;
  updateDeploymentKey: string;
  GPS_TRACKER_USERNAME: string;
  EDUME_TOKEN: string;
  EDU_ME_SECRET: string;
  CHATWOOT_TOKEN: string;
  CHATWOOT_TOKEN_BR: string;
  GOOGLE_MAPS_APIKEY: string;
  GOOGLE_MAPS_MATRIX_APIKEY: string;
  MAPS_STATIC_API_KEY: string;
  TWILIO_ACCOUNT: string;
  TWILIO_TOKEN: string;
};

/** The countries that the app works in. */
export type Country = 'MX' | 'CO' | 'CR' | 'PE' | 'BR' | 'CL';

/**
 * A country's own pages and contacts. An address that begins with "/" lies on the backend's own
 * origin; an empty one, or "NA", stands for a contact that the country does not have.
 */
export type CountryPages = {
  TERMS_URL: string;
  PRIVACY_URL: string;
  WEBSITE_URL: string;
  FAQ_URL: string;
  REFERRALS_URL: string;
  /** The app in the two stores, for the friends that workers invite. */
  GOOGLE_PLAY_URL: string;
  APP_STORE_URL: string;
  INVOICING_URL: string;
  SUPPORT_CHAT_URL: string;
  SOCIAL_PAGE_URL: string;
  /** With a leading "+". */
  SIGNUP_HELP_NUMBER: string;
  /** What the empty phone field of the login shows. */
  PHONE_EXAMPLE: string;
};

/** The settings that a build supplies; `app.config.ts` says where each comes from. */
export type Settings = {
  /** A development build: the gallery, the store's handle, the storage inspector. */
  devTools: boolean;
  /** Address of the backend, with no path. Empty in the browser: the page's own origin. */
  backendUrl: string;
  /** Name of the environment; "DEV" marks the app's screens as such. */
  environment: string;
  /** Backend of the developers' environment switch; empty: the same as `backendUrl`. */
  stagingUrl: string;
  /** What follows "https://api-" and the name that a developer types, as ".test.example.com". */
  testDomain: string;
  addresses: Addresses;
  serviceKeys: ServiceKeys;
  countryPages: Record<Country, CountryPages>;
  /** Decrypts the task references in links. Empty: links with such references open nothing. */
  rsaPrivateKey: string;
  /** Tells phones the time, over NTP. */
  timeServer: string;
  /** Links to this site open the app: a host's name alone. */
  linkSite: string;
  /** The app's own page in the app store and its number there, and the page of the client's app. */
  stores: { url: string; iosId: string; caminel: string };
  /** The store whose settings hold for everybody who is checked in at a cluster. */
  clusterStore: { id: number; retailerId: number; neighborhood: string };
  /** Numbers of the support chat, with the country's calling code and no "+". */
  supportLines: Record<Country, string>;
};
