import { type Quest } from '@/model/Quest';
import { type QuestsScreenParams } from '@/model/routeParams/marketplace';
import { type Coordinates } from '@/model/wire';
import { type QuestAction } from '@/services/quests/types';

/**
 * The task list of a store and the check-in there know each other through these two types only.
 * `useOrdersHandler(list: TaskListHost): OrdersHandler` (./useOrdersHandler) keeps the check-in, the
 * control tower's channel, invitations and forced assignments. Its popups are drawn over the list by
 * `<OrdersHandlerPopups handler={…} />`; they, `WaitingForTasksView` and `PenaltyView` stand in
 * `components/orders`, where the screens of both features reach them.
 */

/** What the check-in may ask of the list. The object stays the same while the list is open. */
export type TaskListHost = {
  /** As they are now: an invitation that arrives while the list is covered comes in with them. */
  params: () => QuestsScreenParams;
  isFocused: () => boolean;
  /** The worker may act from anywhere. */
  ignoreLocation: () => boolean;
  /** The tasks of the last load, batches as one. */
  quests: () => readonly Quest[];
  /** Loads the tasks again; true shows the list's own small spinner, false covers the screen. */
  fetchQuests: (isLoading?: boolean) => Promise<void>;
  /** The last load did not get through. */
  hasFailed: () => boolean;
  questActionHandler: (action: QuestAction) => Promise<void>;
  /** Opens the form of a batch, by its reference or by one of its tasks. */
  goToBatchForm: (reference: string) => void;
  setFullScreenLoading: (on: boolean) => void;
  stopLoading: () => void;
  /** Whether the worker has to say first if the order will be delivered too. */
  isSplitHybrid: (quest: Quest) => Promise<boolean>;
  /** Asks that, and runs the action once it is answered, or `onFailed` when the split is refused. */
  askDelivery: (quest: Quest, action: () => unknown, onFailed?: () => void) => void;
};

/** Switches that the settings of a store's tasks can turn on. */
export type LayoutSwitches = {
  /** The store asks for a check-in: ribbons, and the switch in the header. */
  showCrossCheckinLayout: boolean;
  /** Orders come as invitations, and the list shows what the worker holds. */
  showOrderHandlersLayout: boolean;
  requireCheckout: boolean;
  requireGeofence: boolean;
  ordersHandlerSummary: boolean;
};

export type WsUserMeta = { phx_ref?: string | null; reject_count?: number | null };

/** `GET CONTROL_TOWER_USER_SUMMARY` */
export type CheckinSummary = {
  users_checked_in: number;
  sent_count?: number | null;
  accepted_count?: number | null;
};

/** What the list reads to draw itself. */
export type OrdersHandlerState = LayoutSwitches & {
  /** Checked in here; never true while the worker supervises the store. */
  userCheckedIn: boolean;
  /** A check-in is stored: the tab bar stays in view. */
  forceTabBar: boolean;
  supervisorSession: boolean;
  hideConnectButton: boolean;
  /** Checked in, but outside the store's fence. */
  userFarFromStore: boolean;
  /** Kilometres. */
  checkinDistance: number;
  forceAssignments: boolean;
  /** The last position taken. */
  location: (Coordinates & { mocked?: boolean }) | null;
  /** The invitation on screen, and whether its time has run out. */
  popupQuest: Quest | null;
  invitationTimeout: boolean;
  /** How many invitations in a row were ignored decides whether the list shows at all. */
  wsUserMeta: WsUserMeta | null;
  summary: CheckinSummary | null;
  pendingTasks: readonly { id: string }[];
  pendingNextSlotTasks: readonly { id: string }[];
};

/**
 * What the list may ask of the check-in. Sockets, sounds, timers and the events "assignmentDeepLink",
 * "forceAssignmentDeepLink" and "fromBackground" are the hook's own affair, from the first drawing
 * to the last; so are `popupQuest` and `forceAssignedQuest` of the route, whenever they change.
 */
export type OrdersHandler = {
  state: OrdersHandlerState;
  /** The state of now, for whoever has waited for an answer since the last drawing. */
  getState: () => OrdersHandlerState;
  /** The list has learnt from its tasks what the store asks for. */
  applySwitches: (switches: Partial<LayoutSwitches>) => void;
  /**
   * The three steps of every return to the list, in this order; the last is not waited for. What the
   * tasks of the last load ask for holds until they are loaded again, or the page would jump twice.
   */
  validateCheckinState: () => Promise<void>;
  showCrossCheckinLayout: (isAskedForByTasks: boolean) => Promise<void>;
  checkPendingInvitations: () => Promise<void>;
  /** The switch in the header: asks for a check-out when checked in, else for a check-in. */
  toggleCheckin: () => void;
  showCheckInPopup: () => void;
  /** Tells the worker to come closer. */
  showFarFromStore: () => void;
  /** A supervisor gives the task to the worker with this phone number. */
  assignTask: (quest: Quest, phoneNumber: string) => Promise<void>;
};
