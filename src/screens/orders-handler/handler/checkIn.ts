import { strings } from '@/locales';
import { type CheckinRecord } from '@/model/Checkin';
import { type CheckinSuccessParams } from '@/model/routeParams/marketplace';
import { tracker } from '@/platform/tracking/tracker';
import { push } from '@/platform/vendors/push';
import { analyticsTrack } from '@/services/analytics';
import { postQuestRequestApiClient } from '@/services/api/clients';
import {
  clearCheckin,
  getCheckin,
  getLastCheckin,
  updateCheckinRecords,
} from '@/services/checkin/checkin';
import { mayCheckIn } from '@/services/checkin/checkinGate';
import { k } from '@/services/config';
import { errorTrack } from '@/services/errors';
import { openFromPage } from '@/services/navigation/navigation';
import { kvstorage } from '@/services/storage/storage';
import { covers, placeOf, recordOf } from '../shared/checkinRules';
import { isAtStore, lastPosition, takePosition, tellLocationIsOff } from '../shared/position';
import { type WsUserMeta } from '../shared/types';
import { type OrdersChannel } from './channel';
import { knownCheckinId, saveOrderHandlerFlag, storeCheckinId } from './checkinRecord';
import { circumstances, type Desk, tellFailure } from './desk';

const { storageKeys: keys } = k;

const WARNING_FENCE = 400;
const STORE_FENCE = 500;

export function createCheckIn(desk: Desk, channel: OrdersChannel) {
  const { get, set, list, session } = desk;

  const switches = (checkinId: string | number) => {
    const state = get();
    return {
      userId: session().userId,
      requireGeofence: state.requireGeofence,
      ordersHandlerSummary: state.ordersHandlerSummary,
      ordersHandlerFallback: state.ordersHandlerFallback,
      requireCheckout: state.requireCheckout,
      ordersHandler: state.showOrderHandlersLayout,
      forceAssignments: state.forceAssignments,
      checkinId,
    };
  };

  async function writeRecord(record: CheckinRecord) {
    if (record.ordersHandler) push.sendTags({ [keys.ORDERS_HANDLER_USER]: '1' });
    await updateCheckinRecords(record);
    saveOrderHandlerFlag(!!record.ordersHandler);
    const { userTypeData, addGeoFence } = session();
    if (!userTypeData.meta?.supportAutoCheckout || !record.location) return;
    addGeoFence(keys.CURRENT_STORE_WARNING, record.location, WARNING_FENCE);
    addGeoFence(keys.CURRENT_STORE, record.location, STORE_FENCE);
    void tracker.changePace(true).catch(() => {});
  }

  async function postCheckIn() {
    const { store } = list.params();
    const { latitude, longitude } = lastPosition(desk) ?? (await getLastCheckin()).location ?? {};
    const body = {
      userId: session().userId,
      location: { latitude: Number(latitude ?? 0), longitude: Number(longitude ?? 0) },
      locale: strings.language,
      ...placeOf(store),
    };
    const clusterId = store.clusterId ?? 0;
    analyticsTrack('checkin_debug', { event: 'STORE_CHECKIN', params: body, clusterId });
    return postQuestRequestApiClient(k.api.CONTROL_TOWER_CHECKIN, body);
  }

  /** Nothing is kept or shown as done before the control tower has agreed. */
  async function completeFirst(meta: WsUserMeta) {
    const { store, brand, type, userTypeId, location } = list.params();
    const { error, traceId } = await postCheckIn();
    set({ checkinStep: null, isLeaving: !error });
    if (error) {
      channel.leave();
      errorTrack(new Error('store-checkin'), { error, traceId, storeId: store.id });
      return tellFailure(strings.networkError, traceId);
    }
    push.sendTags({
      [keys.ONESIGNAL_STORE_ID]: String(store.id),
      [keys.ONESIGNAL_CITY]: store.city ?? '',
      [keys.ONESIGNAL_STATE]: store.state ?? '',
      [keys.ONESIGNAL_BRAND]: String(brand?.id ?? ''),
    });
    const visit = { store, brand, type, location: location ?? get().location };
    await clearCheckin();
    await writeRecord(recordOf(visit, switches(''), new Date()));
    if (get().forceAssignments) kvstorage.set(keys.SHOW_FORCE_ASSIGNMENTS_MODAL, '1');

    const [first] = list.quests();
    const receipt: CheckinSuccessParams = {
      reference: meta.phx_ref ?? '',
      showCheckout: false,
      typeOfUser: get().questType,
      store,
      brand: first?.brand ?? {},
      location: first?.location,
      onNavigateBack: () => void storeCheckinId(userTypeId),
    };
    openFromPage('CheckinSuccess', receipt);
  }

  async function showCheckInPopup(): Promise<void> {
    if (get().checkinStep) return;
    const { store } = list.params();
    analyticsTrack('SELECT_MARK_ENTRANCE', circumstances(desk));
    const isGoingOn = desk.begin();
    const isAllowed = await mayCheckIn(store.id);
    if (!isGoingOn()) return;
    if (!isAllowed) return set({ checkinStep: null });

    const position = await takePosition(desk);
    if (!isGoingOn()) return;
    if (position === 'off') {
      set({ checkinStep: null });
      return tellLocationIsOff();
    }
    if (position === 'failed' || !isAtStore(desk, position)) {
      return set({ checkinStep: null, isFarNoticeShown: true });
    }
    let isAnswered = false;
    /** A connection that was lost and is back answers again. */
    const once = (action: () => unknown) => {
      if (isAnswered) return;
      isAnswered = true;
      if (isGoingOn()) action();
      else channel.leave();
    };
    await channel.join(store, {
      onKnown: (meta) => once(() => completeFirst(meta)),
      onFailed: () =>
        once(() => {
          channel.leave();
          set({ checkinStep: null });
          tellFailure(strings.networkError);
        }),
    });
  }

  /** A check-in goes on: its record learns what the store asks for now. */
  async function renew(meta: WsUserMeta): Promise<void> {
    set({ wsUserMeta: meta });
    const { userTypeId, ...visit } = list.params();
    const checkinId = await knownCheckinId(userTypeId);
    const held = await getCheckin();
    // It may have ended while the answer was on its way.
    if (!covers(held, visit.store.id)) return;
    await writeRecord(recordOf(visit, switches(checkinId), new Date(), held));
  }

  async function rejoin(): Promise<void> {
    const held = await getCheckin();
    const store = held.cluster && held.store ? held.store : list.params().store;
    let isTold = false;
    await channel.join(store, {
      onKnown: (meta) => void renew(meta),
      onFailed: () => {
        // Offline, the banner says it already.
        if (!isTold && session().hasInternet) tellFailure(strings.networkError);
        isTold = true;
      },
    });
  }

  return { showCheckInPopup, rejoin };
}
