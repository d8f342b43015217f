import { createLiveState } from '@/lib/liveState';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { showAlert } from '@/platform/dialogs/alert';
import { analyticsTrack } from '@/services/analytics';
import { withTraceId } from '@/services/format/formatters';
import { type Session } from '@/services/session';
import { type Invitation } from '../shared/invitationRules';
import { type OrdersHandlerState, type TaskListHost } from '../shared/types';

/** The step shown by `CheckinPopup`. */
export type CheckinStep =
  'detecting' | 'confirmCheckOut' | 'ordersInProgress' | 'farCheckOut' | 'unlocatedCheckOut';

export type HandlerState = OrdersHandlerState & {
  ordersHandlerFallback: boolean;
  /** The store offers its orders. A supervisor gets offers too, but sees the store's list. */
  receivesOrders: boolean;
  /** The user type's name, shown on the receipts. */
  questType: string;
  checkinStep: CheckinStep | null;
  /** The check-in request is in flight, and can no longer be cancelled. */
  isCheckinSent: boolean;
  isFarNoticeShown: boolean;
  isFallbackNoticeShown: boolean;
  isForceAssignmentsNoticeShown: boolean;
  /** Offers to check in again after a server-side check-out. */
  showCheckedOutModal: boolean;
  invitation: Invitation | null;
  /** Goes up each time that an invitation is shown, which starts a new countdown. */
  countdownId: number;
  /** Hidden while the delivery question is open, and between a reason and its reply. */
  isInvitationHidden: boolean;
  /** A reply to the invitation is in flight. */
  replyingOH: boolean;
  /**
   * The lookup after the app's return has yet to end. Until then, an expired invitation may still be
   * valid.
   */
  isReturnLookupPending: boolean;
  forceAssignedQuest: Quest | null;
  /** The list has unmounted or a receipt is open: nothing may navigate back here. */
  isLeaving: boolean;
};

const initialState: HandlerState = {
  showCrossCheckinLayout: false,
  showOrderHandlersLayout: false,
  requireCheckout: false,
  requireGeofence: false,
  ordersHandlerSummary: false,
  userCheckedIn: false,
  forceTabBar: false,
  supervisorSession: false,
  hideConnectButton: false,
  hasDefaultSettings: false,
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
  receivesOrders: false,
  questType: 'Picking & Delivery',
  checkinStep: null,
  isCheckinSent: false,
  isFarNoticeShown: false,
  isFallbackNoticeShown: false,
  isForceAssignmentsNoticeShown: false,
  showCheckedOutModal: false,
  invitation: null,
  countdownId: 0,
  isInvitationHidden: false,
  replyingOH: false,
  isReturnLookupPending: false,
  forceAssignedQuest: null,
  isLeaving: false,
};

/** State, timers and dependencies shared by the handler modules of one task list. */
export type OrdersHandlerContext = ReturnType<typeof createHandlerContext>;

export function createHandlerContext(list: TaskListHost, session: () => Session) {
  const { get, set, subscribe } = createLiveState(initialState);
  const timers = new Set<ReturnType<typeof setTimeout>>();
  let latestAttemptId = 0;

  return {
    list,
    session,
    get,
    set,
    subscribe,
    /**
     * Starts a check-in or check-out attempt. Returns a function that says whether it is still
     * current: closing the popup cancels it, and a newer attempt supersedes it.
     */
    beginAttempt: () => {
      const attemptId = ++latestAttemptId;
      set({ checkinStep: 'detecting', isFarNoticeShown: false });
      return () => attemptId === latestAttemptId && get().checkinStep === 'detecting';
    },
    /** A `setTimeout` that is cleared on unmount. Returns a cancel function. */
    schedule: (ms: number, callback: () => unknown) => {
      const timer = setTimeout(() => {
        timers.delete(timer);
        callback();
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

export const understoodButtons = (onPress?: () => void) => [{ text: strings.understood, onPress }];

/** Includes the trace id, if any, so that support can find the request. */
export function showErrorAlert(message: string, traceId?: string): void {
  showAlert(strings.errorOops, traceId ? withTraceId(message, traceId) : message);
}

/** Properties common to all orders-handler analytics events. */
export const analyticsProps = (
  { get, list, session }: OrdersHandlerContext,
  source = 'STORE_SCREEN',
) => ({
  source,
  userId: session().userId,
  location: get().location,
  locale: strings.language,
  storeId: list.params().store.id,
  timestamp: Date.now(),
});

export function trackOrdersEvent(
  context: OrdersHandlerContext,
  event: string,
  extra: object = {},
  source?: string,
): void {
  analyticsTrack(event, { params: { ...analyticsProps(context, source), ...extra } });
}
