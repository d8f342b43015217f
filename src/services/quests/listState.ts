import { type Quest, type ReservationInfo } from '@/model/Quest';

/** The state of a store's task list, apart from the check-in. */
export type QuestsScreenState = {
  /** The tasks of the last load, with each batch as one item. */
  quests: readonly Quest[];
  /** The stores whose orders the worker receives while checked in. */
  storeIds: readonly number[];
  /** The cluster of the check-in's store, whose orders they receive, too. 0 if there is none. */
  clusterId: number;
  /** These tasks require a check-in. */
  asksForCheckin: boolean;
  /** Card status overrides after a rejected action (null hides the card). Reset on reload. */
  refused: Readonly<Record<string, string | null>>;
  /** True until the first load finishes. */
  isFirstRequest: boolean;
  /** The last load failed, so the list may be incomplete. */
  hasFailed: boolean;
  isFullScreenLoading: boolean;
  /** Waiting for a GPS position. */
  isLocating: boolean;
  /** Shows the list's inline spinner. */
  isLoading: boolean;
  search: string;
  /** A worker who is not checked in is browsing the bookable shifts. */
  showBookingTasks: boolean;
  /** Orders of this store go to workers who have booked a shift. */
  isReservationsActive: boolean;
  isUserInReservation: boolean;
  activeReservation: ReservationInfo | null;
};

export const defaultQuestsScreenState: QuestsScreenState = {
  quests: [],
  storeIds: [],
  clusterId: 0,
  asksForCheckin: false,
  refused: {},
  isFirstRequest: true,
  hasFailed: false,
  isFullScreenLoading: false,
  isLocating: false,
  isLoading: false,
  search: '',
  showBookingTasks: false,
  isReservationsActive: false,
  isUserInReservation: false,
  activeReservation: null,
};
