import { withTimeout } from '@/lib/withTimeout';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { showAlert } from '@/platform/dialogs/alert';
import { onAppEvent } from '@/services/events';
import { goBack, navigation } from '@/services/navigation/navigation';
import { type Session } from '@/services/session';
import { type TaskListHost } from '../shared/types';
import { createAssignments } from './assignments';
import { createChannel } from './channel';
import { type Told } from './channelRules';
import { createCheckIn } from './checkIn';
import { createCheckOut } from './checkOut';
import { assignTask, checkSummary } from './controlTower';
import { createDesk, trackOrders, understood } from './desk';
import { createInvitations } from './invitations';
import { createLayout } from './layout';
import { createRing } from './ring';

const AFTER_EVENT_MS = 200;
const AFTER_JOIN_MS = 1000;
const VALIDATION_PATIENCE_MS = 2000;

/** Puts together what one open task list needs of check-in and control tower. */
export function createOrdersHandler(list: TaskListHost, session: () => Session) {
  const desk = createDesk(list, session);
  const { get, set, later } = desk;
  const ring = createRing(desk);
  const invitations = createInvitations(desk, ring);
  const assignments = createAssignments(desk, ring);
  const { checkPendingInvitations } = invitations;

  const channel = createChannel(desk, {
    onTold,
    onJoined: (isBack) => {
      later(AFTER_JOIN_MS, checkPendingInvitations);
      // An order may have been reserved for the worker meanwhile.
      if (isBack && list.isFocused()) void list.fetchQuests(true);
    },
  });
  const checkIn = createCheckIn(desk, channel);
  const checkOut = createCheckOut(desk, channel);
  const layout = createLayout(desk, checkIn.rejoin);

  function onTold(told: Told): void {
    if (get().isLeaving) return;
    switch (told.kind) {
      case 'summaryChanged':
        return void checkSummary(desk);
      case 'invited':
        trackOrders(desk, 'invitation_fired', { questId: told.questId }, 'WEB_SOCKET');
        return void later(AFTER_EVENT_MS, checkPendingInvitations);
      case 'assigned':
        trackOrders(desk, 'assignment_fired', { questId: told.questId }, 'WEB_SOCKET');
        return void assignments.handleForceAssignmentDeepLink(told.questId);
      case 'reserved':
        return void assignments.onStartQuest(told.questId);
      case 'checkedOut':
        return void checkOut.removeCheckoutAndDisconnect();
      case 'notReserved':
        return showAlert('', told.message, understood());
      case 'failed': {
        const { questId } = told;
        const start = questId ? () => void assignments.onStartQuest(questId) : undefined;
        const text = strings.however_we_will_try_to_assign_your_task;
        return showAlert(told.message, text, understood(start));
      }
    }
  }

  /** Runs as long as the list is there; the answer ends it. */
  function open(): () => void {
    set({ isLeaving: false });
    void layout.loadSupervisorOptions();
    void layout.mayBeShowCheckoutWarning();
    const subscriptions = [
      // A link says only that there is something to look up.
      onAppEvent('assignmentDeepLink', () => later(AFTER_EVENT_MS, checkPendingInvitations)),
      onAppEvent(
        'forceAssignmentDeepLink',
        (reference) => void assignments.handleForceAssignmentDeepLink(reference),
      ),
      onAppEvent('fromBackground', () => void checkPendingInvitations()),
    ];
    return () => {
      subscriptions.forEach((end) => end());
      // An answer that is still on its way must not bring the worker back here.
      set({ isLeaving: true });
      desk.clearTimers();
      ring.stopSound();
      channel.close();
    };
  }

  const { showCheckInPopup } = checkIn;
  const { checkout, checkoutAndDisconnect, showCheckOutPopup } = checkOut;

  return {
    getState: get,
    subscribe: desk.subscribe,
    open,
    applySwitches: set,

    validateCheckinState: async () => {
      // The list must not stay away for it on a bad network; an answer that comes late still counts.
      await withTimeout(checkOut.validateCheckinState(), VALIDATION_PATIENCE_MS, () => {});
      await layout.validateFarFromStore();
    },
    showCrossCheckinLayout: layout.showCrossCheckinLayout,
    checkPendingInvitations,
    toggleCheckin: () => (get().userCheckedIn ? showCheckOutPopup() : void showCheckInPopup()),
    showCheckInPopup: () => void showCheckInPopup(),
    showFarFromStore: () => set({ isFarNoticeShown: true, checkinStep: null }),
    assignTask: (quest: Quest, phoneNumber: string) => assignTask(desk, quest, phoneNumber),

    /** For the popups. */
    checkout: () => void checkout(),
    checkoutAndDisconnect: () => void checkoutAndDisconnect(),
    closeCheckinPopup: () => {
      set({ checkinStep: null });
      // An order may have waited for the end of a check-out.
      void checkPendingInvitations();
    },
    closeFarNotice: () => set({ isFarNoticeShown: false }),
    closeFallbackNotice: () => set({ isFallbackNoticeShown: false }),
    closeForcingNotice: () => set({ isForcingNoticeShown: false }),
    confirmStillThere: () => {
      set({ showCheckedOutModal: false });
      void showCheckInPopup();
    },
    dismissStillThere: () => {
      set({ showCheckedOutModal: false });
      goBack(navigation);
    },
    invitations,
    assignments,
  };
}
