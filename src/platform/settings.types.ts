/**
 * Service URLs. One that starts with "/" is relative to the backend's origin, so that a single
 * backend can stand in for all of them.
 */
export type Addresses = {
  BASE_URL: string;
  /** With a trailing slash. */
  API_BASE_URL: string;
  /** Without a trailing slash. */
  KELO_BASE_URL: string;
  GRAPHQL_BASE_URL: string;
  TASK_RESERVATION_BASE_URL: string;
  SOCKET_COMMS: string;
  SCALE: string;
  FILES_MANAGER: string;
  WITHDRAWAL_LOGO: string;
  QR_URL: string;
  /** Host of the workers' selfies, without a trailing slash. */
  PROFILE_PHOTO_BASE_URL: string;
  RELEASE_NOTES_URL: string;
  GPS_TRACKER: string;
  EDUME_URL: string;
  CHATWOOT_URL: string;
  ONESIGNAL_NOTIFICATION: string;
  ANALYTICS_URL: string;
  FLAGS_URL: string;
  TELEPHONY_URL: string;
  /** The phone number is appended. */
  SUPPORT_CHAT: string;
  /** Deep link into the messaging app; the query string is appended. */
  SUPPORT_CHAT_APP: string;
  /** The video host's player pages and thumbnails. */
  VIDEO_PAGES: string;
  VIDEO_PICTURES: string;
  /** Tile URL template of the web map, with {z}, {x} and {y}. */
  MAP_TILES: string;
  /** Host of the directions and places services, without a trailing slash. */
  MAPS_API_URL: string;
  /** Web hosts of the navigation apps, without a trailing slash. */
  GOOGLE_MAPS_URL: string;
  WAZE_URL: string;
  /** Receives advertising conversion events. */
  ADVERTISING_URL: string;
};

/** Service credentials and account names. Never log or display them. */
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
  /** If empty, error reports go to the backend's origin. */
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

/** Ids of the onboarding's videos at the video host; "_BR" ones are in Portuguese. */
export type Videos = Record<
  | `${'GREETING' | 'DELIVERY' | 'SHOPPER' | 'PICKER' | 'PROMOTOR' | 'SELLER'}_VIDEO_ID`
  | `${'GREETING' | 'DELIVERY' | 'SHOPPER' | 'PICKER' | 'PROMOTOR_SELLER'}_VIDEO_ID_BR`,
  string
>;

export type Country = 'MX' | 'CO' | 'CR' | 'PE' | 'BR' | 'CL';

/**
 * A country's pages and contacts. A URL that starts with "/" is relative to the backend's origin;
 * an empty value or "NA" means that the country has none.
 */
export type CountryPages = {
  TERMS_URL: string;
  PRIVACY_URL: string;
  WEBSITE_URL: string;
  FAQ_URL: string;
  REFERRALS_URL: string;
  /** App store listings, used in referral invitations. */
  GOOGLE_PLAY_URL: string;
  APP_STORE_URL: string;
  INVOICING_URL: string;
  SUPPORT_CHAT_URL: string;
  SOCIAL_PAGE_URL: string;
  /** With a leading "+". */
  SIGNUP_HELP_NUMBER: string;
  /** Placeholder of the login's phone field. */
  PHONE_EXAMPLE: string;
};

/** Build-time settings; see `app.config.ts` for their sources. */
export type Settings = {
  /** Enables the component gallery, the global Redux store handle and the storage inspector. */
  devTools: boolean;
  /** The backend's origin. In the browser, empty means the page's own origin. */
  backendUrl: string;
  /** Environment name. "DEV" shows a marker on the app's screens. */
  environment: string;
  /** Backend for the developer environment switch. Empty means `backendUrl`. */
  stagingUrl: string;
  /** Suffix after "https://api-" and the name that a developer enters, e.g. ".test.example.com". */
  testDomain: string;
  addresses: Addresses;
  serviceKeys: ServiceKeys;
  videos: Videos;
  countryPages: Record<Country, CountryPages>;
  telephony: {
    /** The `Host` header of a call request. Not sent if empty; browsers forbid it. */
    host: string;
    /** By country: the caller id that the worker sees, then the one that the customer sees. */
    phones: Record<Country, string[]>;
  };
  /** Decrypts task references in deep links. If empty, such links open nothing. */
  rsaPrivateKey: string;
  /** NTP host. */
  timeServer: string;
  /** Host name for universal links and Android App Links. */
  linkSite: string;
  stores: {
    /** The app's page in Google Play, which workers also share. */
    url: string;
    appStoreUrl: string;
    iosId: string;
    /** The page of the client's app. */
    caminel: string;
  };
  /** The store whose settings apply during a cluster check-in. */
  clusterStore: { id: number; retailerId: number; neighborhood: string };
  /** Numbers of the support chat, with the country's calling code and no "+". */
  supportLines: Record<Country, string>;
};
