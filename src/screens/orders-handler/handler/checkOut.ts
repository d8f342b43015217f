import { strings } from '@/locales';
import { type CheckinRecord } from '@/model/Checkin';
import { QUEST_STATUS } from '@/model/Quest';
import { type CheckinSuccessParams } from '@/model/routeParams/marketplace';
import { restartApp } from '@/platform/lifecycle/restart';
import { analyticsTrack } from '@/services/analytics';
import { postQuestRequestApiClient } from '@/services/api/clients';
import { getQuestsByUser } from '@/services/api/graphqlApi';
import { clearCheckin, getCheckin } from '@/services/checkin/checkin';
import { getCheckinParams } from '@/services/checkin/presence';
import { k } from '@/services/config';
import { errorTrack } from '@/services/errors';
import { openFromPage } from '@/services/navigation/navigation';
import { storage } from '@/services/storage/storage';
import { isAtStore, lastPosition, takePosition, tellLocationIsOff } from '../shared/position';
import { type OrdersChannel } from './channel';
import { isEndedByServer, saveOrderHandlerFlag } from './checkinRecord';
import { circumstances, type Desk, tellFailure } from './desk';

export function createCheckOut(desk: Desk, channel: OrdersChannel) {
  const { get, set, list, session } = desk;

  /** What the phone keeps of a check-in goes once it has really ended. */
  async function end() {
    await session().stopBGLocation();
    await clearCheckin();
    saveOrderHandlerFlag(false);
  }

  /** The server has ended the check-in. After the restart the list asks whether to begin anew. */
  async function removeCheckoutAndDisconnect(): Promise<void> {
    await storage.set(k.storageKeys.SHOW_CHECKOUT_WARNING, '1');
    await end();
    restartApp();
  }

  async function postCheckOut(record: CheckinRecord) {
    const body = {
      ...getCheckinParams(record),
      userId: session().userId,
      location: lastPosition(desk) ?? record.location,
      locale: strings.language,
    };
    analyticsTrack('checkout_debug', { event: 'STORE_CHECKOUT', params: body });
    return postQuestRequestApiClient(k.api.CONTROL_TOWER_CHECKOUT, body);
  }

  async function checkoutAndDisconnect(): Promise<void> {
    desk.begin();
    const record = await getCheckin();
    const { error, traceId } = await postCheckOut(record);
    // Refused because the check-in is over already: that is what the worker wants.
    if (error && !(await isEndedByServer(record, list.params().userTypeId))) {
      set({ checkinStep: null });
      errorTrack(new Error('store-checkout'), { error, traceId, storeId: record.store?.id });
      return tellFailure(strings.networkError, traceId);
    }
    await end();
    channel.leave();
    set({ checkinStep: null, isLeaving: true });
    const [first] = list.quests();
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
    const isGoingOn = desk.begin();
    const { data, error, traceId } = await getQuestsByUser({ userId: list.params().userId });
    if (!isGoingOn()) return;
    if (error) {
      set({ checkinStep: null });
      return tellFailure(strings.networkError, traceId);
    }
    if (data?.some(({ status }) => status === QUEST_STATUS.IN_PROGRESS)) {
      return set({ checkinStep: 'ordersInProgress' });
    }
    const position = await takePosition(desk);
    if (!isGoingOn()) return;
    const isHere = typeof position === 'object' && isAtStore(desk, position);
    if (isHere || !get().requireCheckout) return checkoutAndDisconnect();
    if (position === 'off') {
      set({ checkinStep: null });
      return tellLocationIsOff();
    }
    set({ checkinStep: 'farCheckOut', isFarNoticeShown: true });
  }

  return {
    checkout,
    checkoutAndDisconnect,
    removeCheckoutAndDisconnect,

    showCheckOutPopup: () => {
      analyticsTrack('SELECT_MARK_EXIT', circumstances(desk));
      set({ checkinStep: 'confirmCheckOut' });
    },

    validateCheckinState: async (): Promise<void> => {
      const record = await getCheckin();
      if (!record.store) return;
      const isEnded = await isEndedByServer(record, list.params().userTypeId);
      // The worker's own check-out may have ended it.
      const isOwnDoing = get().isLeaving || get().checkinStep === 'detecting';
      if (isEnded && !isOwnDoing) await removeCheckoutAndDisconnect();
    },
  };
}
