import { type OrdersBySlot } from './FormattedQuest';
import { type Brand, type Store } from './Store';
import { type QuestMeta } from './TaskSettings';
import { type Coordinates, type Wire } from './wire';

export type { Brand, Cluster, Retailer, Store, StoreListing } from './Store';
export type { QuestFeatureFlags, QuestMeta } from './TaskSettings';

export const QUEST_TYPES = {
  INVENTORY: 'INVENTORY',
  MERCHANDISING: 'MERCHANDISING',
  MYSTERY_SHOPPER: 'MYSTERY_SHOPPER',
  CONVENIENCE_STORE: 'CONVENIENCE_STORE',
  PICKING: 'PICKING',
  DELIVERY: 'DELIVERY',
  SHOPPER: 'SHOPPER',
  BELLVO_SHOPPER: 'BELLVO_SHOPPER',
  DASTIRO_SHOPPER: 'DASTIRO_SHOPPER',
  PERLANU_SHOPPER: 'PERLANU_SHOPPER',
  PICKING_DELIVERY_SHOPPER: 'PICKING_DELIVERY_SHOPPER',
  SALES: 'SALES',
  LURO_REFERRAL: 'LURO_REFERRAL',
  DELIVERY_SHOPPER: 'DELIVERY_SHOPPER',
  OTHERS: 'OTHERS',
  PICKING_SHOPPER: 'PICKING_SHOPPER',
  DELIVERY_TEMPORAL: 'DELIVERY_TEMPORAL',
  RESERVATION: 'RESERVATION',
  /** A new worker's training task. The casing is the backend's. */
  Dummy: 'Dummy',
  BOOKING: 'BOOKING',
} as const;
export type QuestType = (typeof QUEST_TYPES)[keyof typeof QUEST_TYPES];

export const QUEST_STATUS = {
  RESERVED: 'RESERVED',
  ARCHIVED: 'ARCHIVED',
  OPEN: 'OPEN',
  IN_PROGRESS: 'IN_PROGRESS',
  REVIEWING: 'REVIEWING',
  APPROVED: 'APPROVED',
  REJECTED: 'REJECTED',
  EXPIRED: 'EXPIRED',
  CANCELLED: 'CANCELLED',
} as const;
export type QuestStatus = (typeof QUEST_STATUS)[keyof typeof QUEST_STATUS];

export const PICKING_STATUS = {
  CALLED_CUSTOMER: 'CALLED_CUSTOMER',
  PICKING_STARTED: 'PICKING_STARTED',
  PICKING_QA: 'PICKING_QA',
  PICKING_QA_REJECTED: 'PICKING_QA_REJECTED',
  PRODUCT_SCANNED: 'PRODUCT_SCANNED',
  PRODUCT_ADDED: 'PRODUCT_ADDED',
  AT_CASHIER: 'AT_CASHIER',
  PICKING_COMPLETE: 'PICKING_COMPLETE',
  PICKING_RELEASED: 'PICKING_RELEASED',
  PICKING_CANCELLED: 'PICKING_CANCELLED',
  READY_FOR_DELIVERY: 'READY_FOR_DELIVERY',
  TASK_CANCELLED: 'TASK_CANCELLED',
  STOCKOUT_REPLACEMENT: 'STOCKOUT_REPLACEMENT',
} as const;

export const DELIVERY_STATUS = {
  ENROUTE_TO_PICKUP: 'ENROUTE_TO_PICKUP',
  ENROUTE_TO_DROPOFF: 'ENROUTE_TO_DROPOFF',
  AT_DROPOFF: 'AT_DROPOFF',
  PICKING_RELEASED: 'PICKING_RELEASED',
  PICKING_CANCELLED: 'PICKING_CANCELLED',
  READY_FOR_DELIVERY: 'READY_FOR_DELIVERY',
  DELIVERED: 'DELIVERED',
  DRIVE_TO_STORE: 'DRIVE_TO_STORE',
  AT_STORE: 'AT_STORE',
  ENROUTE_TO_RETURN: 'ENROUTE_TO_RETURN',
  AT_STORE_TO_RETURN: 'AT_STORE_TO_RETURN',
  RETURNED: 'RETURNED',
  BACK_FOR_PROBLEM: 'BACK_FOR_PROBLEM',
  PICKED_OUT: 'PICKED_OUT',
  RETRYING: 'RETRYING',
  AT_DROPOFF_RETRYING: 'AT_DROPOFF_RETRYING',
} as const;

/** What a worker can report of a started task. */
export type ProgressStatus =
  'MANUALLY' | keyof typeof PICKING_STATUS | keyof typeof DELIVERY_STATUS;

export const PICKING_TYPES: readonly string[] = [
  QUEST_TYPES.DASTIRO_SHOPPER,
  QUEST_TYPES.PERLANU_SHOPPER,
  QUEST_TYPES.SHOPPER,
  QUEST_TYPES.DELIVERY_SHOPPER,
  QUEST_TYPES.PICKING_SHOPPER,
  QUEST_TYPES.PICKING_DELIVERY_SHOPPER,
];

/** Orders whose products show their stock. */
export const TYPES_WITH_STOCK: readonly string[] = [
  QUEST_TYPES.DASTIRO_SHOPPER,
  QUEST_TYPES.PERLANU_SHOPPER,
];

export const DELIVERY_TYPES: readonly string[] = [
  QUEST_TYPES.DASTIRO_SHOPPER,
  QUEST_TYPES.PERLANU_SHOPPER,
  QUEST_TYPES.DELIVERY_SHOPPER,
  QUEST_TYPES.PICKING_DELIVERY_SHOPPER,
  QUEST_TYPES.PICKING_SHOPPER,
];

export const QUEST_TYPE_IDS = { BELLVO_SHOPPER: 16 } as const;

/** The default tab of a store's task list, by user type. */
export const QUEST_BY_USER_TYPE: Readonly<Record<string, QuestType | undefined>> = {
  // Misspelt in the backend's data.
  MERCHADISING: QUEST_TYPES.MERCHANDISING,
  PICKER: QUEST_TYPES.PICKING,
  SHOPPER: QUEST_TYPES.SHOPPER,
  SELLER: QUEST_TYPES.MERCHANDISING,
  DELIVERY: QUEST_TYPES.SHOPPER,
  MYSTERYSHOPPER: QUEST_TYPES.MYSTERY_SHOPPER,
  LURO_REFERRAL: QUEST_TYPES.LURO_REFERRAL,
};

/** Only the evidence or the submission is missing. */
export const VALID_IN_PROGRESS_STATUS: readonly string[] = [
  DELIVERY_STATUS.DELIVERED,
  DELIVERY_STATUS.RETURNED,
  'MANUALLY',
  'SUBMITTED',
];
export const VALID_IN_READY_TO_SUBMIT_STATUS = VALID_IN_PROGRESS_STATUS;

export const SUBMITTED_STATUS: readonly string[] = [
  QUEST_STATUS.REVIEWING,
  QUEST_STATUS.APPROVED,
  QUEST_STATUS.REJECTED,
  QUEST_STATUS.EXPIRED,
];

/** Sub-statuses of an order that is picked in the retailer's own app. */
export const BV_IN_PICKING_STATUS: readonly string[] = [
  DELIVERY_STATUS.ENROUTE_TO_PICKUP,
  'ARRIVED_AT_STORE',
  'PICK_STARTED',
];
export const BV_IN_PICKED_STATUS: readonly string[] = ['PICKED'];

export const INVALID_CANCEL_STATUS: readonly string[] = [
  DELIVERY_STATUS.AT_DROPOFF,
  DELIVERY_STATUS.AT_DROPOFF_RETRYING,
  DELIVERY_STATUS.BACK_FOR_PROBLEM,
  'PENDING_RETURN',
  DELIVERY_STATUS.ENROUTE_TO_RETURN,
  DELIVERY_STATUS.AT_STORE_TO_RETURN,
];

export const TAG_TYPES = { ORDER: 'ORDER', PRODUCT: 'PRODUCT' } as const;

export const ADDRESS_STATUS = {
  VALID_ADDRESS: 'VALID_ADDRESS',
  INVALID_ADDRESS: 'INVALID_ADDRESS',
  CORRECTED_ADDRESS: 'CORRECTED_ADDRESS',
} as const;

export type QuestTag = Wire<{
  description: string;
  icon: string;
  name: string;
  /** Tags render in ascending priority. */
  priority: number;
  type: string;
  variant: string;
}>;

export type Batching = Wire<{
  /** Empty for a single order; otherwise "BTCH…" followed by the task ids, comma-separated. */
  batchId: string;
  batchSize: number;
  batched: boolean;
  batchIndex: number;
  totalDeliveryDistance: number;
  totalRewardAmount: number;
}>;

export type FormInfo = Wire<{
  formId: number;
  phoneNumberFieldKey: string;
  questFieldKey: string;
  storeFieldKey: string;
  url: string;
  validGoogleForm: boolean;
  validQuorviForm: boolean;
}>;

export type OrderDetail = Wire<{
  aisle: string;
  imageUrl: string;
  longName: string;
  quantity: number;
  shortName: string;
  sku: string;
  thumbnailUrl: string;
  unit: string;
}>;

/** The customer order of a picking or delivery task. Times are UTC strings with no offset. */
export type PickingAndDelivery = Wire<{
  comment: string;
  checkoutNote: string;
  cashierBarcode: string;
  /** The platform's id of the order; its presence marks a picking order. */
  quorviOrderId: string;
  deepLinkBaseUrl: string;
  deliveryType: string;
  deliveryWindowEndTime: string;
  /** Misspelt by the backend, which sends both fields. Read the one below. */
  deliveryWindowStarTime: string;
  deliveryWindowStartTime: string;
  dropOffLocation: Coordinates;
  reverseGeolocation: Coordinates;
  encryptedToken: string;
  externalDeliveryId: string;
  externalOrderId: string;
  pickupWindowEndTime: string;
  pickupWindowStartTime: string;
  storeArrivalTime: string;
  customerInfo: Wire<{ address: string; name: string; phoneNumber: string }>;
  driveToStore: boolean;
  returnStore: boolean;
  orderDetails: OrderDetail[];
  orderInfo: Wire<{
    size: string;
    totalAmount: number;
    totalLineItems: number;
    totalQuantity: number;
    totalVolume: number;
    totalWeight: number;
  }>;
  paymentInfo: Wire<{
    payOnDeliveryType: string;
    paymentMode: string;
    paymentStatus: string;
    amount: number;
  }>;
  allowResubmission: boolean;
  ignoreDropOffValidation: boolean;
  additionalData: Wire<{ splittedData: unknown }> & Record<string, unknown>;
  splittedFlow: boolean;
  meta: Wire<{
    pinRequired: boolean;
    invalidAddress: boolean;
    internalAddressStatus: string;
    internalAddressId: number | string;
    allowSkipGeofence: boolean;
  }>;
  /** Set by the app on a batch head: the `externalOrderId`s of its tasks, comma-separated. */
  batchId: string;
}>;

/** A shift slot. Times are local, with a space between date and time. */
export type ReservationInfo = Wire<{
  id: number | string;
  slotStartTime: string;
  slotEndTime: string;
  slotCode: string;
}>;

type QuestFields = {
  meta: QuestMeta;
  createdAt: string;
  updatedAt: string;
  duration: number;
  rewardAmount: number;
  batching: Batching;
  cycle: Wire<{ endDate: string; startDate: string }>;
  location: Coordinates;
  brand: Brand;
  storeDepartment: string;
  store: Store;
  country: Wire<{ currencySymbol: string; code: string; name: string }>;
  /** The order needs a transport waybill. */
  cartaPorte: boolean;
  closed: boolean;
  userTypes: number[];
  available: boolean;
  reservationOrder: number;
  /** "user" when this worker holds the reservation, else "other". */
  reservationType: string;
  formType: string;
  formInfo: FormInfo;
  reservation: Wire<{ date: string; expirationDate: string; userId: string }>;
  inProgressStatus: string;
  deliveryDistance: number;
  pickingAndDelivery: PickingAndDelivery;
  countSoftReject: number;
  allowSoftReject: boolean;
  tags: QuestTag[];
  description: string;
};

/** Only in the response of `getEligibleQuestsByStore`. */
type EligibleFields = {
  displayType: string;
  ineligibleReasons: unknown;
  stackType: string;
  totalAmount: number;
  totalQuests: number;
  user: Wire<{ id: string; firstName: string; lastName: string; phoneNumber: string }>;
};

/** Added client-side by the task lists and the submission screens. */
type AddedFields = {
  batchedQuests: Quest[];
  shifts: OrdersBySlot;
  shiftDate: string;
  internalType: 'MANUALLY' | 'CANCELLATION';
};

/** One paid task. */
export type Quest = { id: string; type: QuestType; status: QuestStatus } & Wire<
  QuestFields & EligibleFields & { reservationInfo: ReservationInfo } & AddedFields
>;
