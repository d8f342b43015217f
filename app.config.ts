import { type ExpoConfig } from 'expo/config';
import { ios as usageTexts } from './resources/app/usageTexts/es.json';
import { type Country, type CountryPages, type Settings } from './src/platform/settings.types';

const env = process.env;

/** Overrides each default with the environment variable named `prefix` + its key. */
function fromEnvironment<Defaults extends Record<string, string>>(
  defaults: Defaults,
  prefix = '',
): Defaults {
  const entries = Object.entries(defaults).map(([name, value]) => [
    name,
    env[prefix + name] ?? value,
  ]);
  return Object.fromEntries(entries) as Defaults;
}

/** Per-country variables are prefixed with the country code: MX_TERMS_URL, CO_TERMS_URL, ... */
function pagesOf(country: Country, overrides: Partial<CountryPages>): CountryPages {
  const page = (name: string) => `/pages/${country.toLowerCase()}/${name}`;
  const defaults: CountryPages = {
    TERMS_URL: page('terms'),
    PRIVACY_URL: '/pages/privacy',
    WEBSITE_URL: page('home'),
    FAQ_URL: page('questions'),
    REFERRALS_URL: page('referrals'),
    GOOGLE_PLAY_URL: page('google-play'),
    APP_STORE_URL: page('app-store'),
    INVOICING_URL: '',
    SUPPORT_CHAT_URL: '',
    SOCIAL_PAGE_URL: page('social'),
    SIGNUP_HELP_NUMBER: '+525500000000',
    PHONE_EXAMPLE: '5512345678',
  };
  return fromEnvironment({ ...defaults, ...overrides }, `${country}_`);
}

/**
 * The defaults point at the stand-in backend, and their keys are valid nowhere else. A phone cannot
 * reach the development machine as "localhost", so set BACKEND_URL for it.
 */
const settings: Settings = {
  devTools: env.DEV_TOOLS === '1',
  backendUrl: env.BACKEND_URL ?? '',
  environment: env.APP_ENVIRONMENT ?? 'LOCAL',
  stagingUrl: env.STAGING_URL ?? '',
  testDomain: env.TEST_DOMAIN ?? '',
  addresses: fromEnvironment({
    BASE_URL: '/profile-api',
    API_BASE_URL: '/api/',
    KELO_BASE_URL: '/kelo',
    GRAPHQL_BASE_URL: '/quests',
    TASK_RESERVATION_BASE_URL: '/task-reservations',
    SOCKET_COMMS: '/comms/socket',
    SCALE: '/scale',
    FILES_MANAGER: '/files/',
    WITHDRAWAL_LOGO: '/logos/icons/bank-transfer-out.png',
    QR_URL: '/qr/',
    PROFILE_PHOTO_BASE_URL: '/photos',
    RELEASE_NOTES_URL: '/pages/release-notes',
    GPS_TRACKER: '/tracker',
    EDUME_URL: '/courses/',
    CHATWOOT_URL: '/help',
    ONESIGNAL_NOTIFICATION: '/outside/push/notifications',
    ANALYTICS_URL: '/outside/analytics/events',
    FLAGS_URL: '/flags',
    TELEPHONY_URL: '/outside/telephony',
    SUPPORT_CHAT: '/pages/chat/',
    SUPPORT_CHAT_APP: 'whatsapp://send',
    VIDEO_PAGES: '/videos',
    VIDEO_PICTURES: '/videos',
    MAP_TILES: '/tiles/{z}/{x}/{y}.png',
    MAPS_API_URL: '/map-services',
    GOOGLE_MAPS_URL: '/pages/google-maps',
    WAZE_URL: '/pages/waze',
    ADVERTISING_URL: '/outside/advertising/events',
  }),
  serviceKeys: fromEnvironment({
    AUTH_BASIC_USER: 'quorvi-app',
    AUTH_BASIC_PASSWORD: 'development',
    AUTH_CLIENT_ID: 'quorvi-app',
    AUTH_CLIENT_SECRET: 'development',
    GRAPHQL_USERNAME: 'quorvi-app',
    GRAPHQL_PASSWORD: 'development',
    ONESIGNAL_APP_ID: '00000000-0000-4000-8000-000000000000',
    ONESIGNAL: 'development',
    AMPLITUDE: 'development',
    sentryDsn: '',
    SPLIT_IO_APIKEY: 'development',
    APPSFLYER: 'development',
    UXCAM_TOKEN: 'development',
    updateDeploymentKey: 'development',
    GPS_TRACKER_USERNAME: 'quorvi',
    EDUME_TOKEN: 'development',
    EDU_ME_SECRET: 'development',
    CHATWOOT_TOKEN: 'development',
    CHATWOOT_TOKEN_BR: 'development-br',
    GOOGLE_MAPS_APIKEY: '',
    GOOGLE_MAPS_MATRIX_APIKEY: '',
    MAPS_STATIC_API_KEY: '',
    TWILIO_ACCOUNT: 'development',
    TWILIO_TOKEN: 'development',
  }),
  videos: fromEnvironment({
    GREETING_VIDEO_ID: 'greeting',
    GREETING_VIDEO_ID_BR: 'greeting-br',
    DELIVERY_VIDEO_ID: 'delivery',
    DELIVERY_VIDEO_ID_BR: 'delivery-br',
    SHOPPER_VIDEO_ID: 'shopper',
    SHOPPER_VIDEO_ID_BR: 'shopper-br',
    PICKER_VIDEO_ID: 'picker',
    PICKER_VIDEO_ID_BR: 'picker-br',
    PROMOTOR_VIDEO_ID: 'promotor',
    SELLER_VIDEO_ID: 'seller',
    PROMOTOR_SELLER_VIDEO_ID_BR: 'promotor-seller-br',
  }),
  countryPages: {
    MX: pagesOf('MX', { INVOICING_URL: '/pages/mx/invoicing' }),
    CO: pagesOf('CO', {
      INVOICING_URL: 'NA',
      SUPPORT_CHAT_URL: '/pages/co/support',
      PHONE_EXAMPLE: '3001234567',
    }),
    CR: pagesOf('CR', { PHONE_EXAMPLE: '81234567' }),
    PE: pagesOf('PE', {
      INVOICING_URL: 'NA',
      SUPPORT_CHAT_URL: '/pages/pe/support',
      PHONE_EXAMPLE: '912345678',
    }),
    BR: pagesOf('BR', {
      PRIVACY_URL: '/pages/br/privacy',
      SUPPORT_CHAT_URL: '/pages/br/support',
      PHONE_EXAMPLE: '11912345678',
    }),
    CL: pagesOf('CL', {
      PRIVACY_URL: '/pages/cl/privacy',
      SOCIAL_PAGE_URL: '',
      PHONE_EXAMPLE: '912345678',
    }),
  },
  telephony: {
    host: env.TELEPHONY_HOST ?? '',
    phones: {
      MX: (env.TWILIO_PHONES_MX ?? '+525500000001,+525500000002').split(','),
      CO: (env.TWILIO_PHONES_CO ?? '+576010000001,+576010000002').split(','),
      PE: (env.TWILIO_PHONES_PE ?? '+5110000001,+5110000002').split(','),
      CR: (env.TWILIO_PHONES_CR ?? '+50640000001,+50640000002').split(','),
      CL: (env.TWILIO_PHONES_CL ?? '+56220000001,+56220000002').split(','),
      BR: (env.TWILIO_PHONES_BR ?? '+551130000001,+551130000002').split(','),
    },
  },
  rsaPrivateKey: env.RSA_PRIVATE_KEY ?? '',
  timeServer: env.TIME_SERVER ?? 'pool.ntp.org',
  linkSite: env.LINK_SITE ?? 'app.quorvi.example',
  // Neither of the app's own may be on `linkSite`, or the link to the update would open the app instead of the store.
  stores: {
    url: env.STORE_PAGE ?? '/pages/google-play',
    appStoreUrl: env.APP_STORE_PAGE ?? '/pages/app-store',
    iosId: env.APP_STORE_ID ?? '1000000001',
    caminel: env.CAMINEL_STORE_PAGE ?? '/pages/caminel',
  },
  // Represents the whole cluster during a cluster check-in; its settings apply to all its stores.
  clusterStore: {
    id: Number(env.CLUSTER_STORE_ID ?? 4),
    retailerId: Number(env.CLUSTER_RETAILER_ID ?? 2),
    neighborhood: env.CLUSTER_NEIGHBORHOOD ?? 'Condesa',
  },
  // Support chat numbers. CO, PE and CR share one.
  supportLines: {
    MX: env.SUPPORT_LINE_MX ?? '525500000010',
    CO: env.SUPPORT_LINE_CO ?? '576010000010',
    PE: env.SUPPORT_LINE_PE ?? '576010000010',
    CR: env.SUPPORT_LINE_CR ?? '576010000010',
    CL: env.SUPPORT_LINE_CL ?? '562200000010',
    BR: env.SUPPORT_LINE_BR ?? '551130000010',
  },
};

const LOCAL_HOST =
  /^\w+:\/\/(localhost|\[::1\]|(127|10|192\.168|172\.(1[6-9]|2\d|3[01]))(\.\d+)+)(?=[:/]|$)/;

/** Imitations of vendors and of the website, which no real backend serves. */
const STAND_IN_PATH = /^\/(outside|pages)\//;

function leadsToStandIn(address: string): boolean {
  if (!address.startsWith('/')) return LOCAL_HOST.test(address);
  const { backendUrl } = settings;
  return !backendUrl || LOCAL_HOST.test(backendUrl) || STAND_IN_PATH.test(address);
}

/** The environment variables whose value a release build cannot use. */
function developmentSettings(): string[] {
  const addresses = [
    ...Object.entries(settings.addresses),
    ...Object.entries(settings.countryPages).flatMap(([country, pages]) =>
      Object.entries(pages).map(([name, page]) => [`${country}_${name}`, page] as const),
    ),
    ['STORE_PAGE', settings.stores.url],
    ['APP_STORE_PAGE', settings.stores.appStoreUrl],
    ['CAMINEL_STORE_PAGE', settings.stores.caminel],
    // Without a DSN, error reports go to the stand-in backend.
    ['sentryDsn', settings.serviceKeys.sentryDsn || '/outside/errors'],
  ];
  const samples = [
    ...Object.entries(settings.serviceKeys).filter(([, key]) => key.startsWith('development')),
    ...addresses.filter(([, address]) => leadsToStandIn(address)),
  ].map(([name]) => name);
  return settings.devTools ? ['DEV_TOOLS', ...samples] : samples;
}

const unset = settings.environment === 'PRODUCTION' ? developmentSettings() : [];
if (unset.length > 0) {
  throw new Error(`A production build cannot use the development value of: ${unset.join(', ')}`);
}

/** Styles set only the family and weight; the OS picks the file. */
const lexend = [
  { path: './resources/fonts/Lexend-Light.ttf', weight: 300 },
  { path: './resources/fonts/Lexend-Regular.ttf', weight: 400 },
  { path: './resources/fonts/Lexend-SemiBold.ttf', weight: 600 },
  { path: './resources/fonts/Lexend-Bold.ttf', weight: 700 },
];
const glyphs = [{ path: './resources/fonts/Glyphs.ttf', weight: 400 }];

const fontPlugin: [string, object] = [
  'expo-font',
  {
    android: {
      fonts: [
        { fontFamily: 'Lexend', fontDefinitions: lexend },
        { fontFamily: 'Material Design Icons', fontDefinitions: glyphs },
      ],
    },
    ios: { fonts: [...lexend, ...glyphs].map(({ path }) => path) },
  },
];

/** Enables background tracking, which on Android needs a foreground service notification. */
const locationPlugin: [string, object] = [
  'expo-location',
  {
    locationWhenInUsePermission: usageTexts.NSLocationWhenInUseUsageDescription,
    locationAlwaysPermission: usageTexts.NSLocationAlwaysUsageDescription,
    locationAlwaysAndWhenInUsePermission: usageTexts.NSLocationAlwaysAndWhenInUseUsageDescription,
    motionUsagePermission: usageTexts.NSMotionUsageDescription,
    isIosBackgroundLocationEnabled: true,
    isAndroidBackgroundLocationEnabled: true,
    isAndroidForegroundServiceEnabled: true,
    androidForegroundServiceIcon: './resources/app/notification.png',
  },
];

const photosPlugin: [string, object] = [
  'expo-media-library',
  {
    savePhotosPermission: usageTexts.NSPhotoLibraryAddUsageDescription,
    // Neither saving a photo nor the system's photo picker needs to read the library.
    granularPermissions: [],
  },
];

const splashPlugin: [string, object] = [
  'expo-splash-screen',
  { image: './resources/app/splash.png', imageWidth: 160, backgroundColor: '#FFFFFF' },
];

const cameraPlugin: [string, object] = [
  'expo-camera',
  {
    cameraPermission: usageTexts.NSCameraUsageDescription,
    microphonePermission: usageTexts.NSMicrophoneUsageDescription,
    recordAudioAndroid: false,
  },
];
const pickerPlugin: [string, object] = [
  'expo-image-picker',
  {
    photosPermission: usageTexts.NSPhotoLibraryUsageDescription,
    cameraPermission: usageTexts.NSCameraUsageDescription,
    microphonePermission: usageTexts.NSMicrophoneUsageDescription,
  },
];

/** The Maps SDK fails to initialise with an empty key; a placeholder only leaves the map blank. */
const mapsKey = settings.serviceKeys.GOOGLE_MAPS_APIKEY || 'none';
const mapsPlugin: [string, object] = [
  'react-native-maps',
  { androidGoogleMapsApiKey: mapsKey, iosGoogleMapsApiKey: mapsKey },
];

/** URL schemes that the app opens: browser, phone, messaging and navigation apps. */
const otherAppsPlugin: [string, object] = [
  './plugins/otherApps',
  { schemes: ['https', 'tel', 'mailto', 'whatsapp', 'waze', 'comgooglemaps', 'google.navigation'] },
];

/**
 * Over-the-air updates are enabled by UPDATES_URL and must be signed. UPDATES_CERTIFICATE is the
 * path of the code-signing certificate, relative to this file.
 */
function updatesFrom(url: string | undefined): ExpoConfig['updates'] {
  if (!url) return { enabled: false };
  if (!env.UPDATES_CERTIFICATE) throw new Error('UPDATES_URL needs UPDATES_CERTIFICATE beside it');
  return {
    url,
    enabled: true,
    checkAutomatically: 'ON_LOAD',
    fallbackToCacheTimeout: 0,
    requestHeaders: { 'expo-channel-name': settings.serviceKeys.updateDeploymentKey },
    codeSigningCertificate: env.UPDATES_CERTIFICATE,
    codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
  };
}

const config: ExpoConfig = {
  name: 'Quorvi',
  slug: 'dovra',
  scheme: 'quorvi',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './resources/app/icon.png',
  platforms: ['android', 'ios', 'web'],
  // Permission usage descriptions. Given as paths, because this config is embedded in the bundle.
  locales: {
    es: './resources/app/usageTexts/es.json',
    pt: './resources/app/usageTexts/pt.json',
    en: './resources/app/usageTexts/en.json',
  },
  updates: updatesFrom(env.UPDATES_URL),
  // An update applies only to native builds of the same app version.
  runtimeVersion: { policy: 'appVersion' },
  ios: {
    bundleIdentifier: 'app.quorvi.worker',
    supportsTablet: false,
    associatedDomains: [`applinks:${settings.linkSite}`],
    // For development signing. Exporting for the App Store changes it to "production".
    entitlements: { 'aps-environment': 'development' },
    infoPlist: {
      UIBackgroundModes: ['location', 'remote-notification'],
      // Lets system UI, such as the photo picker, use the device language.
      CFBundleAllowMixedLocalizations: true,
    },
  },
  android: {
    package: 'app.quorvi.worker',
    adaptiveIcon: {
      foregroundImage: './resources/app/adaptive.png',
      backgroundColor: '#0043FC',
    },
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: [{ scheme: 'https', host: settings.linkSite }],
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
    // Resumes tracking after a reboot.
    permissions: ['android.permission.RECEIVE_BOOT_COMPLETED'],
    blockedPermissions: [
      // Declared by Expo's template.
      'android.permission.SYSTEM_ALERT_WINDOW',
      // Added by expo-image-picker, because iOS needs a usage text for videos.
      'android.permission.RECORD_AUDIO',
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: './resources/app/favicon.png' },
  plugins: [
    fontPlugin,
    splashPlugin,
    locationPlugin,
    photosPlugin,
    cameraPlugin,
    pickerPlugin,
    mapsPlugin,
    otherAppsPlugin,
    '@config-plugins/react-native-pdf',
    './plugins/componentName',
    './plugins/launchLink',
    './plugins/backupRules',
    './plugins/textWidth',
    './plugins/fontScale',
    './plugins/gradleMemory',
    './plugins/pointerTypes',
    ['expo-secure-store', { faceIDPermission: false }],
  ],
  extra: settings,
};

export default config;
