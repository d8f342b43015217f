/*
 * Ends a check-in, either at the worker's request or because the server has already ended it. The
 * worker's path goes from the confirmation through checks for running orders and position to the
 * request, the local cleanup and the receipt. The server's path does the same cleanup but posts
 * nothing and asks for a restart instead. Validation takes that second path on a 404, unless this
 * list is itself checking in or out.
 */
import { strings } from '@/locales';
import { type CheckinRecord } from '@/model/Checkin';
import { QUEST_STATUS } from '@/model/Quest';
import { type CheckinSuccessParams } from '@/model/routeParams/marketplace';
import { analyticsTrack } from '@/services/analytics';
import { postQuestRequestApiClient } from '@/services/api/clients';
import { getQuestsByUser } from '@/services/api/graphqlApi';
import { clearCheckin, getCheckin, getCheckinParams } from '@/services/checkin/checkin';
import { requestCheckinInfo } from '@/services/checkin/presence';
import { k } from '@/services/config';
import { errorTrack } from '@/services/errors';
import { emitAppEvent } from '@/services/events';
import { restartWhenIdle } from '@/services/fences/checkOut';
import { alertNoPosition } from '@/services/location/findPosition';
import { openFromPage } from '@/services/navigation/navigation';
import { storage } from '@/services/storage/storage';
import { isAtStore, lastPosition, requestPosition } from '../shared/position';
import { type OrdersChannel } from './channel';
import { isEndedByServer, saveOrderHandlerFlag } from './checkinRecord';
import { analyticsProps, type OrdersHandlerContext, showErrorAlert } from './context';

export function createCheckOut(context: OrdersHandlerContext, channel: OrdersChannel) {
  const { get, set, list, session } = context;

  /** Call only once the check-in has ended on the server. */
  async function clearLocalCheckin() {
    await session().stopBGLocation();
    await clearCheckin();
    saveOrderHandlerFlag(false);
  }

  // The 'detecting' step covers both directions, as `beginAttempt` sets it for each. Steps that
  // wait for the worker, such as 'confirmCheckOut', do not count.
  const isCheckingInOrOut = () => get().isLeaving || get().checkinStep === 'detecting';

  /** Handles a server-side check-out. After the restart the list offers to check in again. */
  async function removeCheckoutAndDisconnect(): Promise<void> {
    // Kept in storage because state in memory does not survive the restart.
    await storage.set(k.storageKeys.SHOW_CHECKOUT_WARNING, '1');
    await clearLocalCheckin();
    emitAppEvent('checkedOut');
    void restartWhenIdle();
  }

  async function storeCheckOut(record: CheckinRecord) {
    // Keys after the spread win over equal ones from the record. Without a recent position, the
    // place of the check-in is sent.
    const body = {
      ...getCheckinParams(record),
      userId: session().userId,
      location: lastPosition(context) ?? record.location,
      locale: strings.language,
    };
    analyticsTrack('checkout_debug', { event: 'STORE_CHECKOUT', params: body });
    return postQuestRequestApiClient(k.api.CONTROL_TOWER_CHECKOUT, body);
  }

  async function checkoutAndDisconnect(): Promise<void> {
    // The returned function is ignored on purpose: this call cancels an earlier attempt and shows
    // 'detecting', which keeps validation from treating the coming 404 as a server-side check-out.
    // Closing the popup no longer stops the request.
    context.beginAttempt();
    // Read before the cleanup, because the request, the lookup after an error and the receipt all
    // need it.
    const record = await getCheckin();
    const { error, traceId } = await storeCheckOut(record);
    // An error counts as success if the check-in has already ended.
    if (error && !(await isEndedByServer(record, list.params().userTypeId))) {
      // The local check-in stays untouched on failure, so the worker can try again.
      set({ checkinStep: null });
      errorTrack(new Error('store-checkout'), { error, traceId, storeId: record.store?.id });
      return showErrorAlert(strings.networkError, traceId);
    }
    await clearLocalCheckin();
    channel.leave();
    // Both change in one update, so `isCheckingInOrOut` passes from the step to `isLeaving`
    // without a gap in which a 404 would trigger the server path.
    set({ checkinStep: null, isLeaving: true });
    const [first] = list.quests();
    // For a cluster, the stored store is a placeholder whose retailer bears the cluster's name,
    // which is where `clusterName` comes from.
    const receipt: CheckinSuccessParams = {
      reference: get().wsUserMeta?.phx_ref ?? '',
      showCheckout: true,
      typeOfUser: get().questType,
      store: record.store ?? list.params().store,
      brand: first?.brand,
      location: first?.location,
      clusterName: record.cluster ? record.store?.retailer?.name : null,
    };
    openFromPage('CheckinSuccess', receipt);
  }

  async function checkout(): Promise<void> {
    const isCurrentAttempt = context.beginAttempt();
    const { data, error, traceId } = await getQuestsByUser({ userId: list.params().userId });
    if (!isCurrentAttempt()) return;
    // If the orders cannot be loaded, a running one cannot be ruled out, so the check-out stops
    // here.
    if (error) {
      set({ checkinStep: null });
      return showErrorAlert(strings.networkError, traceId);
    }
    if (data?.some(({ status }) => status === QUEST_STATUS.IN_PROGRESS)) {
      return set({ checkinStep: 'ordersInProgress' });
    }
    const position = await requestPosition(context);
    if (!isCurrentAttempt()) return;
    // `requestPosition` gives either coordinates or a status word, and only coordinates can be
    // compared with the store.
    const isHere = typeof position === 'object' && isAtStore(context, position);
    // Without `requireCheckout` the position does not matter: even 'off' goes straight to the
    // check-out.
    if (isHere || !get().requireCheckout) return checkoutAndDisconnect();
    if (position === 'off') {
      set({ checkinStep: null });
      return alertNoPosition(position);
    }
    if (position === 'notFound') return set({ checkinStep: 'unlocatedCheckOut' });
    // What remains is a mocked position or a real one too far from the store.
    set({ checkinStep: 'farCheckOut', isFarNoticeShown: true });
  }

  return {
    checkout,
    checkoutAndDisconnect,
    removeCheckoutAndDisconnect,
    isCheckingInOrOut,

    showCheckOutPopup: () => {
      analyticsTrack('SELECT_MARK_EXIT', analyticsProps(context));
      set({ checkinStep: 'confirmCheckOut' });
    },

    /** Returns false if the control tower gave no answer. */
    validateCheckinState: async (): Promise<boolean> => {
      const record = await getCheckin();
      // With no stored check-in there is nothing to ask about, which counts as a known state.
      if (!record.store) return true;
      const { error } = await requestCheckinInfo(record, list.params().userTypeId);
      const isEnded = error?.statusCode === 404;
      // A 404 is expected while the worker's own check-out is in progress.
      if (isEnded && !isCheckingInOrOut()) await removeCheckoutAndDisconnect();
      // No error and a 404 are both answers and give true. Any other error, such as a 500, leaves
      // the state unknown and gives false.
      return !error || isEnded;
    },
  };
}
