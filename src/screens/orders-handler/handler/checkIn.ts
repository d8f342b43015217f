/*
 * Checks a worker in at a store and keeps the channel and the stored check-in record in step with
 * it. A manual check-in passes a gate and a position check, then joins the channel; the first
 * user-info callback posts the check-in, and the record and receipt follow only once that has gone
 * through. Reconnecting joins for a check-in that already exists and rebuilds its record from
 * current settings. Both paths share one record writer, which also sets push tags and geofences.
 * The `checkinStep` in the shared state doubles as lock and cancel signal.
 */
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
import { updateUserStatus } from '@/services/checkin/presence';
import { k } from '@/services/config';
import { errorTrack } from '@/services/errors';
import { alertNoPosition } from '@/services/location/findPosition';
import { openFromPage } from '@/services/navigation/navigation';
import { kvstorage } from '@/services/storage/storage';
import { covers, checkinTargetOf, buildCheckinRecord } from '../shared/checkinRules';
import { isAtStore, lastPosition, requestPosition } from '../shared/position';
import { type WsUserMeta } from '../shared/types';
import { type OrdersChannel } from './channel';
import {
  isCheckedInDespite,
  knownCheckinId,
  saveOrderHandlerFlag,
  storeCheckinId,
} from './checkinRecord';
import { analyticsProps, type OrdersHandlerContext, showErrorAlert } from './context';
import { getRoom } from './controlTower';

const { storageKeys: keys } = k;

const WARNING_GEOFENCE_RADIUS_M = 400;
const STORE_GEOFENCE_RADIUS_M = 500;

/**
 * Gives 0, 0 when the last check-in holds no location, so the request body still has coordinates
 * to send.
 */
async function lastCheckinPosition() {
  const { latitude, longitude } = (await getLastCheckin()).location ?? {};
  return { latitude: Number(latitude ?? 0), longitude: Number(longitude ?? 0) };
}

export function createCheckIn(context: OrdersHandlerContext, channel: OrdersChannel) {
  const { get, set, list, session } = context;

  // Reads the state at call time, so each record captures the settings in force when it is
  // written. Either of two flags makes `ordersHandler` true: a supervisor who sees the store's
  // list but receives offers counts as well.
  const flags = (checkinId: string | number) => {
    const state = get();
    return {
      userId: session().userId,
      requireGeofence: state.requireGeofence,
      ordersHandlerSummary: state.ordersHandlerSummary,
      ordersHandlerFallback: state.ordersHandlerFallback,
      requireCheckout: state.requireCheckout,
      ordersHandler: state.showOrderHandlersLayout || state.receivesOrders,
      forceAssignments: state.forceAssignments,
      checkinId,
    };
  };

  // Both the first check-in and later refreshes end here. Geofences are added only if the user
  // type supports automatic check-out and the record has a location; otherwise the status is
  // updated directly.
  async function writeRecord(record: CheckinRecord) {
    if (record.ordersHandler) push.sendTags({ [keys.ORDERS_HANDLER_USER]: '1' });
    await updateCheckinRecords(record);
    saveOrderHandlerFlag(!!record.ordersHandler);
    const { userTypeData, addGeoFence } = session();
    if (!userTypeData.meta?.supportAutoCheckout || !record.location) {
      // A new geofence reports a worker inside it as ready. Without one, somebody whose order ended
      // while the app was closed would stay busy.
      return void updateUserStatus();
    }
    const { location, clusterRadius } = record;
    // The cluster radius widens both fences. With a `clusterRadius` of 250 the warning fence is
    // 650 m and the store fence 750 m; without one they are 400 m and 500 m.
    const addFence = (identifier: string, radius: number) =>
      addGeoFence(identifier, location, radius + (clusterRadius ?? 0));
    // The warning fence is the smaller one, so a worker walking away crosses it 100 m before the
    // store fence.
    addFence(keys.CURRENT_STORE_WARNING, WARNING_GEOFENCE_RADIUS_M);
    addFence(keys.CURRENT_STORE, STORE_GEOFENCE_RADIUS_M);
    // Not awaited and its failure is swallowed: a tracker that cannot change pace must not fail a
    // check-in that has already been stored.
    void tracker.changePace(true).catch(() => {});
  }

  async function storeCheckIn() {
    const { store } = list.params();
    // A position may be missing here, because lists that need none skip the position checks. The
    // last check-in's location then fills the gap.
    const body = {
      userId: session().userId,
      location: lastPosition(context) ?? (await lastCheckinPosition()),
      locale: strings.language,
      ...checkinTargetOf(store),
    };
    const clusterId = store.clusterId ?? 0;
    analyticsTrack('checkin_debug', { event: 'STORE_CHECKIN', params: body, clusterId });
    return postQuestRequestApiClient(k.api.CONTROL_TOWER_CHECKIN, body);
  }

  /** Stores nothing and shows no receipt until the control tower has accepted the check-in. */
  async function completeCheckIn(meta: WsUserMeta) {
    const { store, brand, type, userTypeId, location } = list.params();
    // Set before the request starts, since from here on closing the popup no longer stops the
    // check-in.
    set({ isCheckinSent: true });
    const { error, traceId } = await storeCheckIn();
    // Nothing is stored yet, so the lookup after an error needs this minimal record to describe
    // the check-in that was tried.
    const attempted = { store, userId: session().userId, cluster: !!store.clusterId };
    // The lookup runs only after an error. A lost response can still turn out as checked in, while
    // a plain refusal ends as false without a second request.
    const isCheckedIn = !error || (await isCheckedInDespite(error, attempted, userTypeId));
    // One update closes the popup and, on success, marks the list as leaving, which makes the
    // handler ignore channel events while the receipt opens.
    set({ checkinStep: null, isCheckinSent: false, isLeaving: isCheckedIn });
    if (!isCheckedIn) {
      // The channel was joined just for this attempt, so a failed check-in must not stay
      // connected.
      channel.leave();
      errorTrack(new Error('store-checkin'), { error, traceId, storeId: store.id });
      return showErrorAlert(strings.networkError, traceId);
    }
    push.sendTags({
      [keys.ONESIGNAL_STORE_ID]: String(store.id),
      [keys.ONESIGNAL_CITY]: store.city ?? '',
      [keys.ONESIGNAL_STATE]: store.state ?? '',
      [keys.ONESIGNAL_BRAND]: String(brand?.id ?? ''),
    });
    const visit = { store, brand, type, location: location ?? get().location };
    // Must come before the write: the other way round, the new record would be wiped.
    await clearCheckin();
    await writeRecord(buildCheckinRecord(visit, flags(''), new Date()));
    if (get().forceAssignments) kvstorage.set(keys.SHOW_FORCE_ASSIGNMENTS_MODAL, '1');

    const [first] = list.quests();
    const receipt: CheckinSuccessParams = {
      reference: meta.phx_ref ?? '',
      showCheckout: false,
      typeOfUser: get().questType,
      store,
      brand: first?.brand ?? {},
      location: first?.location,
      // The record above was written without a check-in id. Leaving the receipt fetches and stores
      // it, and the next refresh puts it into the record.
      onNavigateBack: () => void storeCheckinId(userTypeId),
    };
    openFromPage('CheckinSuccess', receipt);
  }

  async function showCheckInPopup(): Promise<void> {
    // A step that is already showing means a check-in or check-out is under way, so a second tap
    // does nothing.
    if (get().checkinStep) return;
    const { store } = list.params();
    analyticsTrack('SELECT_MARK_ENTRANCE', analyticsProps(context));
    const isCurrentAttempt = context.beginAttempt();
    const isAllowed = await mayCheckIn(store.id);
    // A stale attempt returns without touching the state, which by now belongs to a newer attempt
    // or a closed popup. The same check follows the position request.
    if (!isCurrentAttempt()) return;
    if (!isAllowed) return set({ checkinStep: null });

    const position = await requestPosition(context);
    if (!isCurrentAttempt()) return;
    // Lists that need no position go on to join whatever the request returned, even 'off' or
    // 'mocked'.
    if (!list.needsNoPosition()) {
      if (position === 'off' || position === 'notFound') {
        set({ checkinStep: null });
        return alertNoPosition(position);
      }
      // A mocked position is handled like one too far away, and the test comes first because
      // `isAtStore` expects coordinates and not a status word.
      if (position === 'mocked' || !isAtStore(context, position)) {
        return set({ checkinStep: null, isFarNoticeShown: true });
      }
    }
    let isSettled = false;
    /** The join callbacks fire again after a reconnect. */
    const once = (action: () => unknown) => {
      // Without this guard, a reconnect would run `completeCheckIn` again and post a second
      // check-in.
      if (isSettled) return;
      isSettled = true;
      // If the popup was closed while joining, the channel is left again, so that no connection
      // remains without a check-in.
      if (isCurrentAttempt()) action();
      else channel.leave();
    };
    await channel.join(store, {
      onUserInfo: (meta) => once(() => completeCheckIn(meta)),
      onFailed: () =>
        once(() => {
          channel.leave();
          set({ checkinStep: null });
          showErrorAlert(strings.networkError);
        }),
    });
  }

  /** Updates an ongoing check-in's record with the store's current settings. */
  async function refreshRecord(meta: WsUserMeta): Promise<void> {
    // The check-out receipt later takes its reference from this meta.
    set({ wsUserMeta: meta });
    const { userTypeId, ...visit } = list.params();
    const checkinId = await knownCheckinId(userTypeId);
    const existing = await getCheckin();
    // The check-in may have ended while the request was in flight.
    if (!covers(existing, visit.store.id)) return;
    await writeRecord(buildCheckinRecord(visit, flags(checkinId), new Date(), existing));
  }

  async function connectWebSocket(isSilent = false): Promise<void> {
    // The worker has one channel: joining would close that of the list that handles the orders.
    if (!(await getRoom(context))) return;
    const existing = await getCheckin();
    // A cluster check-in joins with the stored placeholder store, which carries the cluster's id,
    // and not with the single store whose list is open.
    const store = existing.cluster && existing.store ? existing.store : list.params().store;
    // Once, and not about a reconnect, such as on each return to the app with a weak signal.
    let mayAlert = !isSilent;
    await channel.join(store, {
      onUserInfo: (meta) => {
        mayAlert = false;
        void refreshRecord(meta);
      },
      onFailed: () => {
        // The offline banner already covers this case.
        if (mayAlert && session().hasInternet) showErrorAlert(strings.networkError);
        // Cleared even if no alert was shown, so a first failure while offline also keeps later
        // ones quiet.
        mayAlert = false;
      },
    });
  }

  return { showCheckInPopup, connectWebSocket };
}
