import { strings } from '@/locales';
import { type CheckinRecord } from '@/model/Checkin';
import { push } from '@/platform/vendors/push';
import { analyticsTrack } from '@/services/analytics';
import { getMetaByStore } from '@/services/api/graphqlApi';
import {
  getCheckin,
  getLastCheckin,
  isSupervisorAt,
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
import { type OrdersHandlerContext } from './context';

const { storageKeys: keys } = k;

const NOTICE_DELAY_MS = 1000;

const eventOf: Record<HandlerChange, string> = {
  enabled_oh_fallback: 'enabled_oh_fallback',
  disabled_oh_fallback: 'disabled_oh_fallback',
  started_oh: 'modified_oh',
  stopped_oh: 'modified_oh',
};

/** Decides the list's layout for this worker and store. Runs on every focus. */
export function createLayout(
  context: OrdersHandlerContext,
  connectWebSocket: (isSilent?: boolean) => Promise<void>,
) {
  const { get, set, list, session } = context;

  async function loadMetaByStore(record: CheckinRecord | null) {
    const { store, userTypeId } = list.params();
    const { data, error } = await getMetaByStore(store.id, userTypeId);
    if (!error) return storeSettingsOf(data?.meta);
    // A failed request must not switch a checked-in worker out of the orders-handler layout.
    return record ? settingsOfRecord(record) : null;
  }

  /** Waits while an order is on screen: the notice would cover it, and its countdown goes on. */
  function showNotice(notice: 'isFallbackNoticeShown' | 'isForceAssignmentsNoticeShown'): void {
    const { popupQuest, forceAssignedQuest } = get();
    if (popupQuest || forceAssignedQuest) {
      return void context.schedule(NOTICE_DELAY_MS, () => showNotice(notice));
    }
    set({ [notice]: true });
  }

  async function saveChanges({ record, change }: ReturnType<typeof decideLayout>) {
    if (record) await updateCheckinRecords(record);
    if (!change) return;
    analyticsTrack(eventOf[change], record);
    if (eventOf[change] === change) showNotice('isFallbackNoticeShown');
  }

  function showForceAssignmentsNotice() {
    if (kvstorage.getString(keys.SHOW_FORCE_ASSIGNMENTS_MODAL) !== '1') return;
    context.schedule(NOTICE_DELAY_MS, () => {
      kvstorage.set(keys.SHOW_FORCE_ASSIGNMENTS_MODAL, '');
      showNotice('isForceAssignmentsNoticeShown');
    });
  }

  async function showCrossCheckinLayout(
    isRequiredByTasks = false,
    isReconnect = false,
  ): Promise<void> {
    const { store } = list.params();
    await loadSupervisorOptions();
    const stored = await getCheckin();
    const record = covers(stored, store.id) ? stored : null;
    const loaded = await loadMetaByStore(record);
    // The route's store may have changed during the request.
    if (store.id !== list.params().store.id) return;
    // What is shown stays if the network that returns is still weak.
    if (!loaded && isReconnect) return;

    const settings = loaded ?? storeSettingsOf(null);
    const { userTypeData } = session();
    const decision = decideLayout({ record, settings, userType: userTypeData.meta });
    const { supervisorSession } = get();
    // A supervisor sees the store's tasks and assigns them, also while checked in.
    const showOrderHandlersLayout = decision.showOrderHandlersLayout && !supervisorSession;
    const isCross = decision.showCrossCheckinLayout || isRequiredByTasks;
    const userCheckedIn = !!record;
    set({
      showCrossCheckinLayout: isCross,
      showOrderHandlersLayout,
      receivesOrders: decision.showOrderHandlersLayout,
      requireCheckout: decision.requireCheckout,
      userCheckedIn,
      forceTabBar: !!record,
      hideConnectButton: settings.hideConnectButton,
      hasDefaultSettings: !loaded,
      checkinDistance: settings.checkinDistance,
      forceAssignments: settings.forceAssignments,
      ordersHandlerSummary: settings.summary,
      ordersHandlerFallback: settings.fallback,
      questType: userTypeData.name || strings.userTypeShopper,
    });
    if (decision.startsForceAssignments) kvstorage.set(keys.SHOW_FORCE_ASSIGNMENTS_MODAL, '1');
    await saveChanges(decision);
    showForceAssignmentsNotice();

    // Leave a check-in at another store untouched.
    if (stored.store && !record) return;
    saveOrderHandlerFlag((decision.record ?? record)?.ordersHandler === true || settings.fallback);
    push.sendTags({ [keys.ORDERS_HANDLER_FALLBACK]: settings.fallback ? '1' : '0' });
    await setUserCheckedIn(userCheckedIn);
    await setShowCrossCheckin(isCross);
    if (userCheckedIn) await connectWebSocket(isReconnect);
  }

  /** Read from storage, because geofence events are also recorded while the app is closed. */
  async function validateFarFromStore(): Promise<void> {
    const isOutside = Number((await readJson(keys.USER_IN_GEOFENCE)) ?? 1) === 0;
    const isHere = covers(await getCheckin(), list.params().store.id);
    set({ userFarFromStore: isOutside && isHere });
  }

  async function loadSupervisorOptions(): Promise<void> {
    set({ supervisorSession: await isSupervisorAt(list.params().store.id) });
  }

  /**
   * Shown after a server-side check-out, on the same day only. The restart can wait for so long that
   * the worker has checked in again.
   */
  async function mayBeShowCheckoutWarning(): Promise<void> {
    if (!(await storage.get(keys.SHOW_CHECKOUT_WARNING))) return;
    await storage.set(keys.SHOW_CHECKOUT_WARNING, '');
    const { date } = await getLastCheckin();
    if (!date || !isSameDay(date, new Date()) || (await getCheckin()).store) return;
    context.schedule(NOTICE_DELAY_MS, () => set({ showCheckedOutModal: true }));
  }

  return {
    showCrossCheckinLayout,
    validateFarFromStore,
    mayBeShowCheckoutWarning,
  };
}
