import { withTimeout } from '@/lib/withTimeout';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { showAlert } from '@/platform/dialogs/alert';
import { isTrainee } from '@/services/account/training';
import { emitAppEvent, onAppEvent } from '@/services/events';
import { goBack, navigation } from '@/services/navigation/navigation';
import { type Session } from '@/services/session';
import { type TaskListHost } from '../shared/types';
import { createAssignments } from './assignments';
import { createChannel } from './channel';
import { type ControlTowerEvent } from './channelRules';
import { createCheckIn } from './checkIn';
import { createCheckOut } from './checkOut';
import { createHandlerContext, trackOrdersEvent, understoodButtons } from './context';
import { assignTask, checkSummary, getRoom } from './controlTower';
import { createInvitations } from './invitations';
import { createLayout } from './layout';
import { createRinger } from './ringer';

const LOOKUP_AFTER_EVENT_MS = 200;
const LOOKUP_AFTER_JOIN_MS = 1000;
/** A countdown that ended in the background notices that at its next tick. */
const LOOKUP_AFTER_RETURN_MS = 1100;
const VALIDATION_TIMEOUT_MS = 2000;

/** Wires up check-in, the channel, invitations and assignments for one mounted task list. */
export function createOrdersHandler(list: TaskListHost, session: () => Session) {
  const context = createHandlerContext(list, session);
  const { get, set, schedule } = context;
  const ringer = createRinger(context);
  const invitations = createInvitations(context, ringer);
  const assignments = createAssignments(context, ringer);
  const { checkPendingInvitations } = invitations;

  const channel = createChannel(context, {
    onEvent,
    onJoined: (isReconnect) => {
      schedule(LOOKUP_AFTER_JOIN_MS, checkPendingInvitations);
      if (!isReconnect || !list.isFocused()) return;
      // Meanwhile an order may have been reserved, or the check-in have ended.
      void checkOut.validateCheckinState();
      void list.refresh();
    },
  });
  const checkIn = createCheckIn(context, channel);
  const checkOut = createCheckOut(context, channel);
  const layout = createLayout(context, checkIn.connectWebSocket);

  let latestReturnId = 0;

  function onReturn(): void {
    const returnId = ++latestReturnId;
    set({ isReturnLookupPending: true });
    schedule(LOOKUP_AFTER_RETURN_MS, () =>
      checkPendingInvitations().finally(() => {
        if (returnId === latestReturnId) set({ isReturnLookupPending: false });
      }),
    );
  }

  /** A list that closes above this one takes the channel with it. On focus, this one joins anyway. */
  async function rejoin(): Promise<void> {
    if (list.isFocused() || channel.isOpen() || !(await getRoom(context))) return;
    if (!get().isLeaving) await layout.showCrossCheckinLayout(false, true);
  }

  function startOrder(questId: string, isReserved: boolean): void {
    invitations.releaseList();
    void assignments.onStartQuest(questId, isReserved);
  }

  function onEvent(event: ControlTowerEvent): void {
    if (get().isLeaving) return;
    switch (event.kind) {
      case 'summaryChanged':
        return void checkSummary(context);
      case 'invited':
        trackOrdersEvent(context, 'invitation_fired', { questId: event.questId }, 'WEB_SOCKET');
        return void schedule(LOOKUP_AFTER_EVENT_MS, checkPendingInvitations);
      case 'assigned':
        trackOrdersEvent(context, 'assignment_fired', { questId: event.questId }, 'WEB_SOCKET');
        // For a list that has just opened above this one, and has yet to join.
        return emitAppEvent('forceAssignmentDeepLink', event.questId);
      case 'reserved':
        return startOrder(event.questId, true);
      case 'checkedOut':
        return void checkOut.removeCheckoutAndDisconnect();
      case 'notReserved':
        return showAlert('', event.message, understoodButtons());
      case 'failed': {
        const { questId } = event;
        const start = questId ? () => startOrder(questId, false) : undefined;
        const text = strings.however_we_will_try_to_assign_your_task;
        return showAlert(event.message, text, understoodButtons(start));
      }
    }
  }

  /** Call on mount. Returns the cleanup function. */
  function open(): () => void {
    set({ isLeaving: false, isReturnLookupPending: false });
    void layout.mayBeShowCheckoutWarning();
    emitAppEvent('storeListOpened');
    const subscriptions = [
      // The link's payload is not used; it only triggers a lookup.
      onAppEvent('assignmentDeepLink', () => schedule(LOOKUP_AFTER_EVENT_MS, invitations.onPush)),
      onAppEvent(
        'forceAssignmentDeepLink',
        (reference) => void assignments.handleForceAssignmentDeepLink(reference),
      ),
      onAppEvent('fromBackground', onReturn),
      onAppEvent('storeFenceCrossed', () => void layout.validateFarFromStore()),
      onAppEvent('storeListOpened', () => void invitations.leaveToOtherList()),
      onAppEvent('storeListClosed', () => void rejoin()),
    ];
    return () => {
      subscriptions.forEach((unsubscribe) => unsubscribe());
      // A response still in flight must not navigate back here.
      set({ isLeaving: true });
      context.clearTimers();
      ringer.stopSound();
      channel.close();
      emitAppEvent('storeListClosed');
    };
  }

  const { showCheckInPopup } = checkIn;
  const { checkout, checkoutAndDisconnect, showCheckOutPopup } = checkOut;

  return {
    getState: get,
    subscribe: context.subscribe,
    open,
    applyLayoutFlags: set,

    validateCheckinState: async () => {
      // Don't block the list on a slow network. A late response is still handled.
      await withTimeout(checkOut.validateCheckinState(), VALIDATION_TIMEOUT_MS, () => {});
      await layout.validateFarFromStore();
    },
    /** Returns false if the check-in's state is still unknown. */
    revalidateCheckin: checkOut.validateCheckinState,
    isCheckingInOrOut: checkOut.isCheckingInOrOut,
    showCrossCheckinLayout: layout.showCrossCheckinLayout,
    checkPendingInvitations,
    toggleCheckin: () => (get().userCheckedIn ? showCheckOutPopup() : void showCheckInPopup()),
    showCheckInPopup: () => void showCheckInPopup(),
    showFarFromStore: () => set({ isFarNoticeShown: true, checkinStep: null }),
    assignTask: (quest: Quest, phoneNumber: string) => assignTask(context, quest, phoneNumber),

    /** The rest is used by the popups. */
    checkout: () => void checkout(),
    checkoutAndDisconnect: () => void checkoutAndDisconnect(),
    closeCheckinPopup: () => {
      set({ checkinStep: null });
      // An invitation may have been deferred during the check-out.
      void checkPendingInvitations();
    },
    closeFarNotice: () => set({ isFarNoticeShown: false }),
    closeFallbackNotice: () => set({ isFallbackNoticeShown: false }),
    closeForceAssignmentsNotice: () => set({ isForceAssignmentsNoticeShown: false }),
    confirmStillThere: () => {
      set({ showCheckedOutModal: false });
      void showCheckInPopup();
    },
    dismissStillThere: () => {
      set({ showCheckedOutModal: false });
      // A trainee belongs in the training, and not on the stores map.
      if (!isTrainee(session())) goBack(navigation);
    },
    invitations,
    assignments,
  };
}
