import { type Quest, type ReservationInfo } from '@/model/Quest';

/** What a store's task list knows, beside the check-in. */
export type QuestsScreenState = {
  /** Tasks of the last load, each batch as one. */
  quests: readonly Quest[];
  /** Stores whose orders the worker gets while checked in. */
  storeIds: readonly number[];
  /** These tasks are for workers who are checked in. */
  asksForCheckin: boolean;
  /** Status that a refusal gave a card, or null for a card put aside; the next load forgets them. */
  refused: Readonly<Record<string, string | null>>;
  /** No load has ended yet. */
  isFirstRequest: boolean;
  /** The last load failed: there may be more tasks than are shown. */
  hasFailed: boolean;
  /** Covers the screen. */
  isFullScreenLoading: boolean;
  /** What is waited for is the phone's position. */
  isLocating: boolean;
  /** Turns the list's own small spinner. */
  isLoading: boolean;
  search: string;
  /** A worker who is not checked in looks at the shifts that can be booked. */
  showBookingTasks: boolean;
  /** Orders of this store go to workers who have booked a shift. */
  isReservationsActive: boolean;
  isUserInReservation: boolean;
  activeReservation: ReservationInfo | null;
};

export const defaultQuestsScreenState: QuestsScreenState = {
  quests: [],
  storeIds: [],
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
