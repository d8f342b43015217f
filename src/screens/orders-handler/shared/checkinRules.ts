import { type CheckinRecord } from '@/model/Checkin';
import { type Quest, QUEST_TYPES, type QuestMeta, type Store } from '@/model/Quest';
import { type SettingsLevel } from '@/model/TaskSettings';
import { type UserTypeMeta } from '@/model/User';
import { type Coordinates } from '@/model/wire';
import { MAX_DISTANCE } from '@/services/submission/taskSettings';

/** Whether the check-in was made at this store, or at a cluster with it. */
export const covers = ({ store, storeIds }: CheckinRecord, storeId: number): boolean =>
  !!store && (store.id === storeId || !!storeIds?.includes(storeId));

/**
 * Who checks in at a store of a cluster is there for the whole cluster; the check-in and the
 * question for the worker's standing say so. A cluster's number 0 means none.
 */
export const placeOf = ({ clusterId, id }: Store): { clusterId: number } | { storeId: number } =>
  clusterId ? { clusterId } : { storeId: id };

/** Whether an action on the task is for workers who are checked in. */
export function requireCheckInTo(action: string, { type, meta }: Pick<Quest, 'type' | 'meta'>) {
  if (type === QUEST_TYPES.RESERVATION) return false;
  return [meta?.task, meta?.brand, meta?.store].some((level) => {
    const actions = [level?.requireCheckinTo ?? []].flat();
    return level?.requireCheckin === true && (actions.includes(action) || actions.includes('ALL'));
  });
}

/** What a store's own settings say about checking in there. */
export function storeSettingsOf(meta: QuestMeta | null | undefined) {
  const isOn = (key: keyof SettingsLevel) =>
    meta?.store?.[key] === true || meta?.brand?.[key] === true;
  return {
    hideConnectButton: meta?.store?.hideConnectButton === true,
    checkinDistance: meta?.store?.checkinDistance ?? MAX_DISTANCE,
    fallback: isOn('ordersHandlerFallback'),
    summary: isOn('ordersHandlerSummary'),
    ordersHandler: isOn('ordersHandler'),
    forceAssignments: isOn('forceAssignments'),
  };
}

type StoreSettings = ReturnType<typeof storeSettingsOf>;

/** What a check-in knows of them, for when the store cannot be asked. */
export const settingsOfRecord = (record: CheckinRecord): StoreSettings => ({
  hideConnectButton: false,
  checkinDistance: MAX_DISTANCE,
  fallback: record.ordersHandlerFallback === true,
  summary: record.ordersHandlerSummary === true,
  ordersHandler: record.ordersHandler === true || record.ordersHandlerFallback === true,
  forceAssignments: record.forceAssignments === true,
});

type Situation = {
  /** The check-in here, if there is one. */
  record: CheckinRecord | null;
  settings: StoreSettings;
  userType: UserTypeMeta | null | undefined;
};

/** The store of a check-in now hands its orders out in another way. */
export type HandlerChange =
  'enabled_oh_fallback' | 'disabled_oh_fallback' | 'started_oh' | 'stopped_oh';

/** How the list of a store looks to this worker, and what that changes in a check-in there. */
export function decideLayout({ record, settings, userType }: Situation) {
  const isHandingOut = userType?.supportOrdersHandler === true && settings.ordersHandler;
  const change = record && changeOf(record, settings.fallback, isHandingOut);
  const hasNewSummary = !!record && record.ordersHandlerSummary !== settings.summary;
  return {
    showCrossCheckinLayout: !!record || userType?.requireCheckin === true,
    requireCheckout: record?.requireCheckout === true || userType?.requireCheckout === true,
    showOrderHandlersLayout: isHandingOut && !settings.fallback,
    change,
    /** The record as it has to be stored now, unless it can stay. */
    record:
      change || hasNewSummary
        ? { ...record, ...(change && changes[change]), ordersHandlerSummary: settings.summary }
        : null,
    /** From now on orders are given here without asking. */
    isForcingNow:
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
  isInMaintenance: boolean,
  isHandingOut: boolean,
): HandlerChange | null {
  // In maintenance the record says "off" on purpose.
  if (isInMaintenance) return ordersHandler ? 'enabled_oh_fallback' : null;
  if (isHandingOut === !!ordersHandler) return null;
  if (!isHandingOut) return 'stopped_oh';
  return ordersHandlerFallback ? 'disabled_oh_fallback' : 'started_oh';
}

type Visit = {
  store: Store;
  brand?: CheckinRecord['brand'];
  type?: string | null;
  location?: Coordinates | null;
};

type Switches = Pick<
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
 * The record of a check-in. One that goes on keeps its place: the list may belong to another store
 * of the same cluster.
 */
export function recordOf(
  visit: Visit,
  switches: Switches,
  now: Date,
  held?: CheckinRecord | null,
): CheckinRecord {
  return {
    store: held?.store ?? visit.store,
    brand: held?.brand ?? visit.brand,
    type: held?.type ?? visit.type,
    location: held?.location ?? visit.location,
    cluster: held?.cluster ?? false,
    storeIds: held?.storeIds ?? [visit.store.id],
    ...switches,
    date: now.toISOString(),
  };
}
