import { type QuestTag } from './Quest';

/** An order of a batch, as the chips of a card show it. */
export type BatchOrderChip = { orderId?: string | null; expressOrder?: boolean };

/** The orders of a batch by delivery slot ("10:00 - 11:00"), in the order of the first one met. */
export type OrdersBySlot = Readonly<Record<string, readonly BatchOrderChip[]>>;

/** Who holds an order. */
export type TaskHolder = { title: string; phoneNumber?: string | null };

/** What a picking or delivery card tells of its order. Times are texts, ready to be shown. */
export type CardOrder = {
  /** One external id, or those of a batch joined by commas. */
  orderId?: string;
  orderStatus: string;
  pickingTime?: string;
  deliveryTime?: string;
  /** As received; the lists sort by it. */
  startTime?: string;
  onTime?: boolean;
  cancelEnabled?: boolean;
  cancelTime?: string;
  manualEnd?: string;
};

/** A task as its card shows it. */
export type FormattedQuest = {
  /** A task's id, or a batch's, which begins with "BTCH". */
  id: string;
  title: string;
  product: string;
  type: string;
  status: string;
  brandId?: string | number;
  currency?: string;
  /** An amount with two decimals; false where the card must not tell it. */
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
  /** Why a disabled card is disabled. */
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
