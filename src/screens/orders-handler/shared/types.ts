import { type Quest } from '@/model/Quest';
import { type QuestsScreenParams } from '@/model/routeParams/marketplace';
import { type Coordinates } from '@/model/wire';
import { type QuestAction } from '@/services/quests/types';

/**
 * The contract between a store's task list and the orders handler: the list passes a `TaskListHost`
 * to `useOrdersHandler` and gets an `OrdersHandler`. The hook owns the check-in, the control tower
 * channel, invitations and forced assignments; `OrdersHandlerPopups` renders its popups over the
 * list.
 */

/** What the handler needs from the list. The object's identity is stable while mounted. */
export type TaskListHost = {
  /** The current route params, which also carry an invitation that arrived while unfocused. */
  params: () => QuestsScreenParams;
  isFocused: () => boolean;
  /** Whether distance checks are skipped for this worker. */
  ignoreLocation: () => boolean;
  /** Whether a link from support allows a check-in without any position. */
  needsNoPosition: () => boolean;
  /** The last loaded tasks, with each batch grouped into one. */
  quests: () => readonly Quest[];
  /** Reloads the tasks. True shows the inline spinner, false the full-screen loader. */
  fetchQuests: (isLoading?: boolean) => Promise<void>;
  /** Reloads the tasks silently: without a loader or an alert, and keeping the search. */
  refresh: () => Promise<boolean>;
  /** Whether the last load failed. */
  hasFailed: () => boolean;
  questActionHandler: (action: QuestAction) => Promise<void>;
  /** Takes a batch reference or the id of one of its tasks. */
  goToBatchForm: (reference: string) => void;
  setFullScreenLoading: (on: boolean) => void;
  stopLoading: () => void;
  /** Whether the worker must first choose whether to deliver the order too. */
  isSplitHybrid: (quest: Quest) => Promise<boolean>;
  /** Shows the delivery question, then runs `action`, or `onFailed` if the split request fails. */
  askDelivery: (quest: Quest, action: () => unknown, onFailed?: () => void) => void;
};

/** Flags that the settings of a store's tasks can turn on. */
export type LayoutFlags = {
  /** The store requires a check-in: shows the ribbons and the header switch. */
  showCrossCheckinLayout: boolean;
  /** Orders arrive as invitations, and the list shows only the worker's own. */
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

export type OrdersHandlerState = LayoutFlags & {
  /** Checked in at this store. */
  userCheckedIn: boolean;
  /** Keeps the tab bar visible while checked in. */
  forceTabBar: boolean;
  supervisorSession: boolean;
  hideConnectButton: boolean;
  /** The store's settings have not loaded, so the layout may lack the way to check in. */
  hasDefaultSettings: boolean;
  /** Checked in, but outside the store's geofence. */
  userFarFromStore: boolean;
  /** Kilometres. */
  checkinDistance: number;
  forceAssignments: boolean;
  /** The last position fix. */
  location: (Coordinates & { mocked?: boolean }) | null;
  /** The task of the invitation on screen. */
  popupQuest: Quest | null;
  invitationTimeout: boolean;
  /** Its `reject_count` decides whether `PenaltyView` replaces the list. */
  wsUserMeta: WsUserMeta | null;
  summary: CheckinSummary | null;
  pendingTasks: readonly { id: string }[];
  pendingNextSlotTasks: readonly { id: string }[];
};

/**
 * What the list can call on the handler. The hook itself manages the socket, sounds, timers, the
 * "assignmentDeepLink", "forceAssignmentDeepLink" and "fromBackground" events, and the `popupQuest`
 * and `forceAssignedQuest` route params.
 */
export type OrdersHandler = {
  state: OrdersHandlerState;
  /** The latest state, for async code whose `state` may be stale. */
  getState: () => OrdersHandlerState;
  /** Applies the flags that the list derived from its tasks. */
  applyLayoutFlags: (flags: Partial<LayoutFlags>) => void;
  /**
   * These three run in order on every focus; the last is not awaited. `isRequiredByTasks` carries
   * over the previous load's result, or the layout would jump twice.
   */
  validateCheckinState: () => Promise<void>;
  showCrossCheckinLayout: (isRequiredByTasks: boolean) => Promise<void>;
  checkPendingInvitations: () => Promise<void>;
  /** The header switch: starts a check-out if checked in, else a check-in. */
  toggleCheckin: () => void;
  showCheckInPopup: () => void;
  showFarFromStore: () => void;
  /** Supervisors only: assigns the task to the worker with this phone number. */
  assignTask: (quest: Quest, phoneNumber: string) => Promise<void>;
};
