import { createLiveState } from '@/lib/liveState';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { showAlert } from '@/platform/dialogs/alert';
import { analyticsTrack } from '@/services/analytics';
import { withTraceId } from '@/services/format/formatters';
import { type Session } from '@/services/session';
import { type Invitation } from '../shared/invitationRules';
import { type OrdersHandlerState, type TaskListHost } from '../shared/types';

/** What the popup about checking in and out shows. */
export type CheckinStep = 'detecting' | 'confirmCheckOut' | 'ordersInProgress' | 'farCheckOut';

export type OrdersState = OrdersHandlerState & {
  ordersHandlerFallback: boolean;
  /** Name of the worker's user type, for the receipts. */
  questType: string;
  checkinStep: CheckinStep | null;
  isFarNoticeShown: boolean;
  isFallbackNoticeShown: boolean;
  isForcingNoticeShown: boolean;
  /** The server has ended the check-in, and asks whether the worker is still there. */
  showCheckedOutModal: boolean;
  invitation: Invitation | null;
  /** The worker is being asked something about the offer first. */
  isInvitationHidden: boolean;
  /** An answer to the invitation is on its way. */
  replyingOH: boolean;
  forceAssignedQuest: Quest | null;
  /** A receipt is shown, after which the app restarts: nothing may take the worker back here. */
  isLeaving: boolean;
};

const initialState: OrdersState = {
  showCrossCheckinLayout: false,
  showOrderHandlersLayout: false,
  requireCheckout: false,
  requireGeofence: false,
  ordersHandlerSummary: false,
  userCheckedIn: false,
  forceTabBar: false,
  supervisorSession: false,
  hideConnectButton: false,
  userFarFromStore: false,
  checkinDistance: 1,
  forceAssignments: false,
  location: null,
  popupQuest: null,
  invitationTimeout: false,
  wsUserMeta: null,
  summary: null,
  pendingTasks: [],
  pendingNextSlotTasks: [],
  ordersHandlerFallback: false,
  questType: 'Picking & Delivery',
  checkinStep: null,
  isFarNoticeShown: false,
  isFallbackNoticeShown: false,
  isForcingNoticeShown: false,
  showCheckedOutModal: false,
  invitation: null,
  isInvitationHidden: false,
  replyingOH: false,
  forceAssignedQuest: null,
  isLeaving: false,
};

/** What everything about one open list works with. */
export type Desk = ReturnType<typeof createDesk>;

export function createDesk(list: TaskListHost, session: () => Session) {
  const { get, set, subscribe } = createLiveState(initialState);
  const timers = new Set<ReturnType<typeof setTimeout>>();
  let attempts = 0;

  return {
    list,
    session,
    get,
    set,
    subscribe,
    /**
     * A check-in or check-out is under way from now on. The answer tells whether it still is:
     * closing the card calls it off, and another one may have begun since.
     */
    begin: () => {
      const own = ++attempts;
      set({ checkinStep: 'detecting', isFarNoticeShown: false });
      return () => own === attempts && get().checkinStep === 'detecting';
    },
    /** Nothing is done for a list that is gone by then. The answer takes the order back. */
    later: (ms: number, action: () => unknown) => {
      const timer = setTimeout(() => {
        timers.delete(timer);
        action();
      }, ms);
      timers.add(timer);
      return () => {
        clearTimeout(timer);
        timers.delete(timer);
      };
    },
    clearTimers: () => {
      timers.forEach(clearTimeout);
      timers.clear();
    },
  };
}

export const understood = (onPress?: () => void) => [{ text: strings.understood, onPress }];

/** A refusal or a failure, said with the number under which support finds it. */
export function tellFailure(message: string, traceId?: string): void {
  showAlert(strings.errorOops, traceId ? withTraceId(message, traceId) : message);
}

/** What every event about orders tells of its circumstances. */
export const circumstances = ({ get, list, session }: Desk, source = 'STORE_SCREEN') => ({
  source,
  userId: session().userId,
  location: get().location,
  locale: strings.language,
  storeId: list.params().store.id,
  timestamp: Date.now(),
});

export function trackOrders(desk: Desk, event: string, more: object = {}, source?: string): void {
  analyticsTrack(event, { params: { ...circumstances(desk, source), ...more } });
}
