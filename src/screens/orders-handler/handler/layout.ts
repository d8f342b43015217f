import { strings } from '@/locales';
import { type CheckinRecord } from '@/model/Checkin';
import { push } from '@/platform/vendors/push';
import { analyticsTrack } from '@/services/analytics';
import { getMetaByStore } from '@/services/api/graphqlApi';
import {
  getCheckin,
  getLastCheckin,
  setShowCrossCheckin,
  setUserCheckedIn,
  updateCheckinRecords,
} from '@/services/checkin/checkin';
import { k } from '@/services/config';
import { isSameDay } from '@/services/format/dates';
import { kvstorage, storage } from '@/services/storage/storage';
import { readJson } from '@/services/storage/storedJson';
import {
  covers,
  decideLayout,
  type HandlerChange,
  settingsOfRecord,
  storeSettingsOf,
} from '../shared/checkinRules';
import { saveOrderHandlerFlag } from './checkinRecord';
import { type Desk } from './desk';

const { storageKeys: keys } = k;

const NOTICE_DELAY_MS = 1000;

const eventOf: Record<HandlerChange, string> = {
  enabled_oh_fallback: 'enabled_oh_fallback',
  disabled_oh_fallback: 'disabled_oh_fallback',
  started_oh: 'modified_oh',
  stopped_oh: 'modified_oh',
};

/** How the list looks to this worker at this store, settled at each return to it. */
export function createLayout(desk: Desk, rejoin: () => Promise<void>) {
  const { get, set, list, session } = desk;

  async function loadMetaByStore(record: CheckinRecord | null) {
    const { store, userTypeId } = list.params();
    const { data, error } = await getMetaByStore(store.id, userTypeId);
    // A bad network must not turn the list of a worker who waits for orders into another one.
    return error && record ? settingsOfRecord(record) : storeSettingsOf(data?.meta);
  }

  async function keepChanges({ record, change }: ReturnType<typeof decideLayout>) {
    if (record) await updateCheckinRecords(record);
    if (!change) return;
    analyticsTrack(eventOf[change], record);
    if (eventOf[change] === change) set({ isFallbackNoticeShown: true });
  }

  function showForcingNotice() {
    if (kvstorage.getString(keys.SHOW_FORCE_ASSIGNMENTS_MODAL) !== '1') return;
    desk.later(NOTICE_DELAY_MS, () => {
      kvstorage.set(keys.SHOW_FORCE_ASSIGNMENTS_MODAL, '');
      set({ isForcingNoticeShown: true });
    });
  }

  async function showCrossCheckinLayout(isAskedForByTasks = false): Promise<void> {
    const { store } = list.params();
    const stored = await getCheckin();
    const record = covers(stored, store.id) ? stored : null;
    const settings = await loadMetaByStore(record);
    // The list may have been given another store meanwhile.
    if (store.id !== list.params().store.id) return;

    const { userTypeData } = session();
    const decision = decideLayout({ record, settings, userType: userTypeData.meta });
    const { supervisorSession } = get();
    // A supervisor sees the store's tasks, and hands them out.
    const showOrderHandlersLayout = decision.showOrderHandlersLayout && !supervisorSession;
    const isCross = decision.showCrossCheckinLayout || isAskedForByTasks;
    const userCheckedIn = !!record && !supervisorSession;
    set({
      showCrossCheckinLayout: isCross,
      showOrderHandlersLayout,
      requireCheckout: decision.requireCheckout,
      userCheckedIn,
      forceTabBar: !!record,
      hideConnectButton: settings.hideConnectButton,
      checkinDistance: settings.checkinDistance,
      forceAssignments: settings.forceAssignments,
      ordersHandlerSummary: settings.summary,
      ordersHandlerFallback: settings.fallback,
      questType: userTypeData.name || strings.userTypeShopper,
    });
    if (decision.isForcingNow) kvstorage.set(keys.SHOW_FORCE_ASSIGNMENTS_MODAL, '1');
    await keepChanges(decision);
    showForcingNotice();

    // Of a check-in elsewhere nothing is touched from here.
    if (stored.store && !record) return;
    saveOrderHandlerFlag((decision.record ?? record)?.ordersHandler === true || settings.fallback);
    push.sendTags({ [keys.ORDERS_HANDLER_FALLBACK]: settings.fallback ? '1' : '0' });
    await setUserCheckedIn(userCheckedIn);
    await setShowCrossCheckin(isCross);
    if (userCheckedIn) await rejoin();
  }

  /** Leaving the store's fence and coming back to it is noted while the app is closed, too. */
  async function validateFarFromStore(): Promise<void> {
    const isOutside = Number((await readJson(keys.USER_IN_GEOFENCE)) ?? 1) === 0;
    const isHere = covers(await getCheckin(), list.params().store.id);
    set({ userFarFromStore: isOutside && isHere });
  }

  async function loadSupervisorOptions(): Promise<void> {
    const stores = await readJson<unknown[]>(keys.SUPERVISE_STORE);
    const { id } = list.params().store;
    set({ supervisorSession: Array.isArray(stores) && stores.some((own) => Number(own) === id) });
  }

  /** After a check-out by the server, and only on the same day. */
  async function mayBeShowCheckoutWarning(): Promise<void> {
    if (!(await storage.get(keys.SHOW_CHECKOUT_WARNING))) return;
    await storage.set(keys.SHOW_CHECKOUT_WARNING, '');
    const { date } = await getLastCheckin();
    if (!date || !isSameDay(date, new Date())) return;
    desk.later(NOTICE_DELAY_MS, () => set({ showCheckedOutModal: true }));
  }

  return {
    showCrossCheckinLayout,
    validateFarFromStore,
    loadSupervisorOptions,
    mayBeShowCheckoutWarning,
  };
}
