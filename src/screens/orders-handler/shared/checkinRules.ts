import { type CheckinRecord } from '@/model/Checkin';
import { type Quest, QUEST_TYPES, type QuestMeta, type Store } from '@/model/Quest';
import { type SettingsLevel } from '@/model/TaskSettings';
import { type UserTypeMeta } from '@/model/User';
import { type Coordinates } from '@/model/wire';
import { MAX_DISTANCE } from '@/services/submission/taskSettings';

/** Whether the check-in is at this store or at a cluster that includes it. */
export const covers = ({ store, storeIds }: CheckinRecord, storeId: number): boolean =>
  !!store && (store.id === storeId || !!storeIds?.includes(storeId));

/**
 * Identifies the store in check-in and `get_user_info` requests. Checking in at a store of a
 * cluster counts for the whole cluster. A `clusterId` of 0 means no cluster.
 */
export const checkinTargetOf = ({
  clusterId,
  id,
}: Store): { clusterId: number } | { storeId: number } =>
  clusterId ? { clusterId } : { storeId: id };

/** Whether this action on the task requires a check-in. */
export function requireCheckInTo(action: string, { type, meta }: Pick<Quest, 'type' | 'meta'>) {
  if (type === QUEST_TYPES.RESERVATION) return false;
  return [meta?.task, meta?.brand, meta?.store].some((level) => {
    const actions = [level?.requireCheckinTo ?? []].flat();
    return level?.requireCheckin === true && (actions.includes(action) || actions.includes('ALL'));
  });
}

export function storeSettingsOf(meta: QuestMeta | null | undefined) {
  const isOn = (key: keyof SettingsLevel) =>
    meta?.store?.[key] === true || meta?.brand?.[key] === true;
  return {
    hideConnectButton: meta?.store?.hideConnectButton === true,
    checkinDistance: meta?.store?.checkinDistance || MAX_DISTANCE,
    fallback: isOn('ordersHandlerFallback'),
    summary: isOn('ordersHandlerSummary'),
    ordersHandler: isOn('ordersHandler'),
    forceAssignments: isOn('forceAssignments'),
  };
}

type StoreSettings = ReturnType<typeof storeSettingsOf>;

/** Fallback from the stored check-in, for when the store's settings fail to load. */
export const settingsOfRecord = (record: CheckinRecord): StoreSettings => ({
  hideConnectButton: false,
  checkinDistance: MAX_DISTANCE,
  fallback: record.ordersHandlerFallback === true,
  summary: record.ordersHandlerSummary === true,
  ordersHandler: record.ordersHandler === true || record.ordersHandlerFallback === true,
  forceAssignments: record.forceAssignments === true,
});

type LayoutInput = {
  /** The check-in at this store, if any. */
  record: CheckinRecord | null;
  settings: StoreSettings;
  userType: UserTypeMeta | null | undefined;
};

/** A change, during a check-in, in how the store distributes orders. */
export type HandlerChange =
  'enabled_oh_fallback' | 'disabled_oh_fallback' | 'started_oh' | 'stopped_oh';

/** Decides the list's layout, and how the check-in record has to change. */
export function decideLayout({ record, settings, userType }: LayoutInput) {
  const usesOrdersHandler = userType?.supportOrdersHandler === true && settings.ordersHandler;
  const change = record && changeOf(record, settings.fallback, usesOrdersHandler);
  const hasNewSummary = !!record && record.ordersHandlerSummary !== settings.summary;
  return {
    showCrossCheckinLayout: !!record || userType?.requireCheckin === true,
    requireCheckout: record?.requireCheckout === true || userType?.requireCheckout === true,
    showOrderHandlersLayout: usesOrdersHandler && !settings.fallback,
    change,
    /** The record to store, or null if unchanged. */
    record:
      change || hasNewSummary
        ? { ...record, ...(change && changes[change]), ordersHandlerSummary: settings.summary }
        : null,
    /** The store turned on forced assignments during this check-in. */
    startsForceAssignments:
      record?.ordersHandler === true &&
      record.forceAssignments === false &&
      settings.forceAssignments,
  };
}

const changes: Record<HandlerChange, Partial<CheckinRecord>> = {
  enabled_oh_fallback: { ordersHandler: false, ordersHandlerFallback: true },
  disabled_oh_fallback: { ordersHandler: true, ordersHandlerFallback: false },
  started_oh: { ordersHandler: true },
  stopped_oh: { ordersHandler: false },
};

function changeOf(
  { ordersHandler, ordersHandlerFallback }: CheckinRecord,
  isFallback: boolean,
  usesOrdersHandler: boolean,
): HandlerChange | null {
  // During fallback the record's `ordersHandler` is false on purpose.
  if (isFallback) return ordersHandler ? 'enabled_oh_fallback' : null;
  if (usesOrdersHandler === !!ordersHandler) return null;
  if (!usesOrdersHandler) return 'stopped_oh';
  return ordersHandlerFallback ? 'disabled_oh_fallback' : 'started_oh';
}

type Visit = {
  store: Store;
  brand?: CheckinRecord['brand'];
  type?: string | null;
  location?: Coordinates | null;
};

type CheckinFlags = Pick<
  CheckinRecord,
  | 'userId'
  | 'requireGeofence'
  | 'ordersHandlerSummary'
  | 'ordersHandlerFallback'
  | 'requireCheckout'
  | 'ordersHandler'
  | 'forceAssignments'
  | 'checkinId'
>;

/**
 * An existing check-in keeps its store and location: the open list may belong to another store of
 * the same cluster.
 */
export function buildCheckinRecord(
  visit: Visit,
  flags: CheckinFlags,
  now: Date,
  existing?: CheckinRecord | null,
): CheckinRecord {
  return {
    store: existing?.store ?? visit.store,
    brand: existing?.brand ?? visit.brand,
    type: existing?.type ?? visit.type,
    location: existing?.location ?? visit.location,
    cluster: existing?.cluster ?? false,
    storeIds: existing?.storeIds ?? [visit.store.id],
    clusterRadius: existing?.clusterRadius,
    ...flags,
    date: now.toISOString(),
  };
}
