import { devicePlatform } from '@/platform/device/deviceInfo';
import { absoluteUrl } from '@/platform/network/absoluteUrl';
import { appVersion, settings } from '@/platform/settings';
import { addresses, errorReportsAddress } from './addresses';
import { correlativeCountry, countryMinimumAmount, schemaScreenByCountryParams } from './countries';
import { links } from './links';
import { KELO_GRAPHQL, paths } from './paths';
import { storageKeys } from './storageKeys';
import { defaultInstructionsOptions } from './tours';

type TaskFilter = { id: number; key: string; name: string; switch: boolean };

/** App configuration: endpoints, keys and constants. */
export const k = {
  api: { ...addresses, ...paths, KELO_GRAPHQL },
  storageKeys,
  servicesKeys: { ...settings.serviceKeys, sentryDsn: errorReportsAddress },
  device: {
    APP_VERSION: appVersion,
    PLATFORM: devicePlatform,
    ENV: settings.environment,
    ...links,
  },
  stores: {
    url: absoluteUrl(settings.stores.url),
    appStoreUrl: absoluteUrl(settings.stores.appStoreUrl),
    iosId: settings.stores.iosId,
    caminel: absoluteUrl(settings.stores.caminel),
    caminelAppId: 'app.caminel.delivery',
  },
  clusterStore: settings.clusterStore,
  /** Brand ids as strings: compare with `String(brand.id)`. */
  brands: { BELLVO: '120', TULO_PERU: '121', VADELI: '122' },
  training: { BELLVO: `${addresses.FILES_MANAGER}bellvo-training.html` },
  keys: { rsaPrivateKey: settings.rsaPrivateKey },
  others: { MAX_LIMIT_MODAL_CARTA_PORTE: 3, MAX_TOOLTIP_CARTA_PORTE_SHOW: 3 },
  correlativeCountry,
  countryMinimumAmount,
  schemaScreenByCountryParams,
  twilioPhones: settings.telephony.phones,
  /** Mexico City. */
  defaultLocation: {
    latitude: 19.4326,
    longitude: -99.1332,
    latitudeDelta: 0.0278,
    longitudeDelta: 0.0295,
  },
  /** "ALL" toggles the other filters. Its label is the same in Spanish and Portuguese. */
  defaultTaskFilters: {
    ALL: { id: 0, key: 'ALL', name: 'Todos', switch: true },
  } as Readonly<Record<string, TaskFilter>>,
  defaultInstructionsOptions,
  defaultEduMeTeam: '1',
  /** A choice question with more options than this gets a search bar. */
  searchBarTriggerLength: 10,
  /** Drop-off geofence id prefixes, followed by a task id. Neither may start with the other. */
  PREFIX_GEOFENCE: 'DROPOFF_',
  PREFIX_NEARGEOFENCE: 'NEAR_DROPOFF_',
} as const;
