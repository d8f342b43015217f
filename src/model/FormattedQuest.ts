import { type QuestTag } from './Quest';

/** One order of a batch, shown as a chip on the card. */
export type BatchOrderChip = { orderId?: string | null; expressOrder?: boolean };

/** A batch's orders grouped by delivery slot ("10:00 - 11:00"), in first-seen order. */
export type OrdersBySlot = Readonly<Record<string, readonly BatchOrderChip[]>>;

/** The worker that an order is assigned to. */
export type TaskHolder = { title: string; phoneNumber?: string | null };

/** The order section of a picking or delivery card. Times are formatted for display. */
export type CardOrder = {
  /** One external id, or a batch's ids joined by commas. */
  orderId?: string;
  orderStatus: string;
  pickingTime?: string;
  pickingEndTime?: string;
  deliveryTime?: string;
  /** The raw backend value, used for sorting. */
  startTime?: string;
  onTime?: boolean;
  cancelEnabled?: boolean;
  cancelTime?: string;
  manualEnd?: string;
};

/** The view model of a task card. */
export type FormattedQuest = {
  /** A task id, or a batch id (starts with "BTCH"). */
  id: string;
  title: string;
  product: string;
  type: string;
  status: string;
  brandId?: string | number;
  currency?: string;
  /** The amount with two decimals; false when the card must hide it. */
  reward: string | false;
  countSoftReject?: number;
  maxSoftReject?: number;
  description?: string;
  pronto?: boolean;
  isReserved?: string | false;
  reservationType?: string;
  retailerName?: string;
  dueTime?: string;
  taskLimit?: number;
  /** The reason shown on a disabled card. */
  text?: string;
  displayType?: string | null;
  stackType?: string | null;
  totalTasks?: number | null;
  totalReward?: number | null;
  showAssignTask?: boolean;
  splittedFlow?: boolean;
  startOfText?: string | false;
  endOfText?: string | false;
  endOfValue?: string | false;
  deliveryType?: string;
  tags?: readonly QuestTag[];
  shifts?: OrdersBySlot | null;
  shiftDate?: string;
  startText?: string;
  penaltyMessage?: string;
  punishmentPeriod?: string;
  inProgressMessage?: string;
  deepLinkButton?: string;
  pickingAndDelivery?: CardOrder;
  infoUserTask?: TaskHolder;
  disabledButton?: boolean;
  store?: string;
};
