import { type Quest } from '@/model/Quest';
import {
  type QuestFeatureFlags,
  type ResolvedMeta,
  type SettingsLevel,
} from '@/model/TaskSettings';

/** The default maximum check-in distance, in kilometres. */
export const MAX_DISTANCE = 1;

type Name = keyof QuestFeatureFlags;
type Level = SettingsLevel | null | undefined;

/** A value wins over the fallback even if it is false or 0. Null and "" mean "not set". */
export function settingAt<Key extends Name>(
  name: Key,
  level: Level,
  fallback: QuestFeatureFlags[Key],
): QuestFeatureFlags[Key] {
  const value = level?.[name] as QuestFeatureFlags[Key] | '' | null | undefined;
  return value === '' ? fallback : (value ?? fallback);
}

/** The first level with a truthy value wins; a falsy one at a higher level does not override it. */
function firstEnabled<Key extends Name>(
  name: Key,
  levels: Level[],
  fallback: QuestFeatureFlags[Key],
): QuestFeatureFlags[Key] {
  const deciding = levels.find((level) => level?.[name]) ?? levels.at(-1);
  return settingAt(name, deciding, fallback);
}

/** The store's setting wins, even when false; otherwise the brand's. */
export function getCancelEnabledFromQuest({ meta }: Pick<Quest, 'meta'>): boolean {
  return settingAt('cancelEnabled', meta?.store, settingAt('cancelEnabled', meta?.brand, true));
}

/** Resolves a task's settings across levels; the result replaces the task's `meta`. */
export function centralizeFeatureFlags(quest: Pick<Quest, 'meta'>): ResolvedMeta {
  const { task, store, brand } = quest.meta ?? {};
  const allLevels = [task, store, brand];
  const storeAndBrand = [store, brand];

  const flags: QuestFeatureFlags = {
    // The store's task list fills these two in.
    requireCheckin: false,
    requireCheckinTo: 'NONE',
    requireCheckout: firstEnabled('requireCheckout', allLevels, false),
    checkinDistance: store?.checkinDistance || MAX_DISTANCE,
    ordersHandler: firstEnabled('ordersHandler', allLevels, false),
    ordersHandlerSummary: firstEnabled('ordersHandlerSummary', allLevels, false),
    requireGeofence: firstEnabled('requireGeofence', allLevels, false),
    isSummaryEnabled: firstEnabled('isSummaryEnabled', allLevels, false),
    maxTimeToReturn: firstEnabled('maxTimeToReturn', allLevels, null),
    vtex: firstEnabled('vtex', allLevels, false),
    allowAddProducts: settingAt('allowAddProducts', brand, true),
    whatsappUpdates: firstEnabled('whatsappUpdates', [task, brand, store], false),
    npsURL: firstEnabled('npsURL', storeAndBrand, ''),
    reattemptSettings: settingAt('reattemptSettings', brand, false),
    ignoreDropOffValidation:
      !!settingAt('ignoreDropOffValidation', store, true) &&
      settingAt('ignoreDropOffValidation', brand, true),
    auditRules: firstEnabled('auditRules', storeAndBrand, false),
    maxSoftReject: settingAt('maxSoftReject', brand, 0),
    anyCashier: firstEnabled('anyCashier', allLevels, false),
    splitHybrid: firstEnabled('splitHybrid', allLevels, false),
    geofenceSettings: firstEnabled('geofenceSettings', allLevels, false),
    multiEan: settingAt('multiEan', brand, false),
    pinAtCashierSettings: firstEnabled('pinAtCashierSettings', storeAndBrand, false),
    cesSettings: firstEnabled('cesSettings', allLevels, false),
    deliveryTimeLimit: firstEnabled('deliveryTimeLimit', storeAndBrand, null),
    orderInjectionPickingSplit: firstEnabled('orderInjectionPickingSplit', storeAndBrand, false),
    allowWarnings: firstEnabled('allowWarnings', storeAndBrand, false),
    ordersHandlerFallback: firstEnabled('ordersHandlerFallback', storeAndBrand, false),
    cancelEnabled: getCancelEnabledFromQuest(quest),
  };
  return { store, task, brand: flags };
}
