import { type Quest } from '@/model/Quest';
import {
  type QuestFeatureFlags,
  type ResolvedMeta,
  type SettingsLevel,
} from '@/model/TaskSettings';

/** How far from the store a worker may check in, in kilometres. */
export const MAX_DISTANCE = 1;

type Name = keyof QuestFeatureFlags;
type Level = SettingsLevel | null | undefined;

/** A key that is there counts, whatever it holds. */
function own<Key extends Name>(
  name: Key,
  level: Level,
  fallback: QuestFeatureFlags[Key],
): QuestFeatureFlags[Key] {
  return level && name in level ? (level[name] as QuestFeatureFlags[Key]) : fallback;
}

/** The first level that switches the setting on decides; "off" at a higher level does not win. */
function firstOn<Key extends Name>(
  name: Key,
  levels: Level[],
  fallback: QuestFeatureFlags[Key],
): QuestFeatureFlags[Key] {
  const deciding = levels.find((level) => level?.[name]) ?? levels.at(-1);
  return own(name, deciding, fallback);
}

/** The store's own word counts, even a "no"; else the brand's. */
export function getCancelEnabledFromQuest({ meta }: Pick<Quest, 'meta'>): boolean {
  return own('cancelEnabled', meta?.store, own('cancelEnabled', meta?.brand, true));
}

/** Resolves the levels of a task's settings; the result takes the place of the task's `meta`. */
export function centralizeFeatureFlags(quest: Pick<Quest, 'meta'>): ResolvedMeta {
  const { task, store, brand } = quest.meta ?? {};
  const everywhere = [task, store, brand];
  const aboveTask = [store, brand];

  const flags: QuestFeatureFlags = {
    // The store's task list fills these two in.
    requireCheckin: false,
    requireCheckinTo: 'NONE',
    requireCheckout: firstOn('requireCheckout', everywhere, false),
    checkinDistance: own('checkinDistance', store, MAX_DISTANCE),
    ordersHandler: firstOn('ordersHandler', everywhere, false),
    ordersHandlerSummary: firstOn('ordersHandlerSummary', everywhere, false),
    requireGeofence: firstOn('requireGeofence', everywhere, false),
    isSummaryEnabled: firstOn('isSummaryEnabled', everywhere, false),
    maxTimeToReturn: firstOn('maxTimeToReturn', everywhere, null),
    vtex: firstOn('vtex', everywhere, false),
    allowAddProducts: own('allowAddProducts', brand, true),
    whatsappUpdates: firstOn('whatsappUpdates', [task, brand, store], false),
    npsURL: firstOn('npsURL', aboveTask, ''),
    reattemptSettings: own('reattemptSettings', brand, false),
    ignoreDropOffValidation:
      !!own('ignoreDropOffValidation', store, true) && own('ignoreDropOffValidation', brand, true),
    auditRules: firstOn('auditRules', aboveTask, false),
    maxSoftReject: own('maxSoftReject', brand, 0),
    anyCashier: firstOn('anyCashier', everywhere, false),
    splitHybrid: firstOn('splitHybrid', everywhere, false),
    geofenceSettings: firstOn('geofenceSettings', everywhere, false),
    multiEan: own('multiEan', brand, false),
    pinAtCashierSettings: firstOn('pinAtCashierSettings', aboveTask, false),
    cesSettings: firstOn('cesSettings', everywhere, false),
    deliveryTimeLimit: firstOn('deliveryTimeLimit', aboveTask, null),
    orderInjectionPickingSplit: firstOn('orderInjectionPickingSplit', aboveTask, false),
    allowWarnings: firstOn('allowWarnings', aboveTask, false),
    ordersHandlerFallback: firstOn('ordersHandlerFallback', aboveTask, false),
    cancelEnabled: getCancelEnabledFromQuest(quest),
  };
  return { store, task, brand: flags };
}
