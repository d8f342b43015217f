import { type ExpoConfig } from 'expo/config';
import { ios as why } from './resources/app/usageTexts/es.json';
import { type Country, type CountryPages, type Settings } from './src/platform/settings.types';

const env = process.env;

/** Each of these can be set in the environment under its own name, behind the prefix if there is one. */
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

/** A country's pages are set as MX_TERMS_URL, CO_TERMS_URL and so on. */
function pagesOf(country: Country, own: Partial<CountryPages>): CountryPages {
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
    PHONE_EXAMPLE: '551234567',
  };
  return fromEnvironment({ ...defaults, ...own }, `${country}_`);
}

/**
 * The defaults know only the stand-in backend, and their keys open nothing else. A phone cannot
 * reach the computer under "localhost": give it BACKEND_URL.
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
    QR_URL: '/qr/',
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
  countryPages: {
    MX: pagesOf('MX', { INVOICING_URL: '/pages/mx/invoicing' }),
    CO: pagesOf('CO', {
      INVOICING_URL: 'NA',
      SUPPORT_CHAT_URL: '/pages/co/support',
      PHONE_EXAMPLE: '3001234567',
    }),
    CR: pagesOf('CR', { PHONE_EXAMPLE: '506 81234567' }),
    PE: pagesOf('PE', {
      INVOICING_URL: 'NA',
      SUPPORT_CHAT_URL: '/pages/pe/support',
      PHONE_EXAMPLE: '912345678',
    }),
    BR: pagesOf('BR', {
      PRIVACY_URL: '/pages/br/privacy',
      SUPPORT_CHAT_URL: '/pages/br/support',
      PHONE_EXAMPLE: '11 9123 4567',
    }),
    CL: pagesOf('CL', { PRIVACY_URL: '/pages/cl/privacy', SOCIAL_PAGE_URL: '' }),
  },
  rsaPrivateKey: env.RSA_PRIVATE_KEY ?? '',
  timeServer: env.TIME_SERVER ?? 'pool.ntp.org',
  linkSite: env.LINK_SITE ?? 'app.quorvi.example',
  // Not on the site of the links: the phone would open the app where its newer version is offered.
  stores: {
    url: env.STORE_PAGE ?? '/pages/google-play',
    iosId: env.APP_STORE_ID ?? '1000000001',
    caminel: env.CAMINEL_STORE_PAGE ?? '/pages/caminel',
  },
  // Stands for a whole cluster while somebody is checked in there; its settings hold for all.
  clusterStore: {
    id: Number(env.CLUSTER_STORE_ID ?? 4),
    retailerId: Number(env.CLUSTER_RETAILER_ID ?? 2),
    neighborhood: env.CLUSTER_NEIGHBORHOOD ?? 'Condesa',
  },
  // Where workers write to when they want to talk to somebody; three countries share a line.
  supportLines: {
    MX: env.SUPPORT_LINE_MX ?? '525500000010',
    CO: env.SUPPORT_LINE_CO ?? '576010000010',
    PE: env.SUPPORT_LINE_PE ?? '576010000010',
    CR: env.SUPPORT_LINE_CR ?? '576010000010',
    CL: env.SUPPORT_LINE_CL ?? '562200000010',
    BR: env.SUPPORT_LINE_BR ?? '551130000010',
  },
};

/** A text names the family and a weight; the system finds the file. */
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

/** Positions are recorded while the app is closed; on Android a notice says so all the time. */
const locationPlugin: [string, object] = [
  'expo-location',
  {
    locationWhenInUsePermission: why.NSLocationWhenInUseUsageDescription,
    locationAlwaysPermission: why.NSLocationAlwaysUsageDescription,
    locationAlwaysAndWhenInUsePermission: why.NSLocationAlwaysAndWhenInUseUsageDescription,
    motionUsagePermission: why.NSMotionUsageDescription,
    isIosBackgroundLocationEnabled: true,
    isAndroidBackgroundLocationEnabled: true,
    isAndroidForegroundServiceEnabled: true,
    androidForegroundServiceIcon: './resources/app/notification.png',
  },
];

const photosPlugin: [string, object] = [
  'expo-media-library',
  {
    savePhotosPermission: why.NSPhotoLibraryAddUsageDescription,
    granularPermissions: ['photo'],
  },
];

const splashPlugin: [string, object] = [
  'expo-splash-screen',
  { image: './resources/app/splash.png', imageWidth: 160, backgroundColor: '#FFFFFF' },
];

const cameraPlugin: [string, object] = [
  'expo-camera',
  {
    cameraPermission: why.NSCameraUsageDescription,
    microphonePermission: false,
    recordAudioAndroid: false,
  },
];
const pickerPlugin: [string, object] = [
  'expo-image-picker',
  {
    photosPermission: why.NSPhotoLibraryUsageDescription,
    cameraPermission: why.NSCameraUsageDescription,
    microphonePermission: false,
  },
];

/** Without a key the map stays empty, but without any text in its place the app would not start it. */
const mapsKey = settings.serviceKeys.GOOGLE_MAPS_APIKEY || 'none';
const mapsPlugin: [string, object] = [
  'react-native-maps',
  { androidGoogleMapsApiKey: mapsKey, iosGoogleMapsApiKey: mapsKey },
];

/** Apps that a task may be continued in: the browser, calls, messages and navigation. */
const otherAppsPlugin: [string, object] = [
  './plugins/otherApps',
  { schemes: ['https', 'tel', 'mailto', 'whatsapp', 'waze', 'comgooglemaps', 'google.navigation'] },
];

/**
 * Newer scripts come over the air when the build names where from, and only if they are signed with
 * the key of the certificate, whose file (its path from here) the build names too.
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
  // Why the app asks for permissions. Their files, since all of this stands in the app's script too.
  locales: {
    es: './resources/app/usageTexts/es.json',
    pt: './resources/app/usageTexts/pt.json',
    en: './resources/app/usageTexts/en.json',
  },
  updates: updatesFrom(env.UPDATES_URL),
  // A script fits the builds of its own version.
  runtimeVersion: { policy: 'appVersion' },
  ios: {
    bundleIdentifier: 'app.quorvi.worker',
    supportsTablet: false,
    associatedDomains: [`applinks:${settings.linkSite}`],
    // For builds that a developer signs; the one for the store gets "production" when it is exported.
    entitlements: { 'aps-environment': 'development' },
    infoPlist: {
      UIBackgroundModes: ['location', 'remote-notification'],
      // What the system itself draws, such as the photo picker, speaks the phone's language too.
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
    // Tracking goes on after the phone restarts.
    permissions: ['android.permission.RECEIVE_BOOT_COMPLETED'],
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
    './plugins/componentName',
    './plugins/backupRules',
    ['expo-secure-store', { faceIDPermission: false }],
  ],
  extra: settings,
};

export default config;
