import { type Answers } from './Form';
import { type OrderProduct } from './Product';
import { type Coordinates } from './wire';

/** The route name of each task step. These values are persisted and sent to the backend. */
export const SUBMISSION_STEP = {
  PICKING_LIST: 'FormPickingProductList',
  PICKING_REVIEW_ORDERS: 'FormPickingReviewOrders',
  PICKING_CASHIER: 'FormPickingCashier',
  PICKING_BELLVO_ORDERS_LIST: 'FormPickingBellvoOrdersList',
  PICKING_PRODUCT_DETAILS: 'FormPickingProductDetails',
  DELIVERY_MAP: 'FormDeliveryMap',
  DELIVERY_RECOMMENDATIONS: 'FormDeliveryRecomendation',
  DELIVERY_PICKUP_ORDER: 'FormDeliveryPickupOrder',
  /** Opens `FormFooter`: all closing questions of the form, not only the signature. */
  DELIVERY_SIGNATURE: 'FormFooter',
  DELIVERY_FULL_ROUTE: 'FormDeliveryFullRoute',
  /** Progress only, no screen. */
  DELIVERED: 'DELIVERED',
  /** Progress only, no screen. */
  SUBMITTED: 'SUBMITTED',
  PRODUCT_SEARCH: 'FormProductSearch',
  PICKING_CUSTOMS: 'FormPickingCustoms',
  ORDER_SUMMARY: 'FormOrderSummary',
  ORDER_REVIEW: 'FormOrderReview',
  DELIVERY_SUMMARY: 'FormDeliverySummary',
  UPLOAD_EVIDENCE: 'FormUploadEvidence',
  REPORT_PROBLEM: 'ReportProblemScreen',
  UPLOAD_REATTEMPTS_EVIDENCE: 'UploadEvidenceReattemptsScreen',
  CANCEL_GENERIC_SCREEN: 'CancelGenericScreen',
  FORM_SUBMISSION: 'FormSubmission',
  GEOFENCE_PROBLEMS: 'FormGeofenceProblems',
  SEARCH_ADDRESS: 'FormSearchAdress',
  PICKING_BARCODE: 'BarCode',
  PICKING_PRODUCT_SEARCH: 'FormProductSearch',
  ORDER_PRODUCTS_SUMMARY: 'ProductOrderReviewScreen',
  MERCHANDIZING_PRODUCT_SEARCH: 'ProductSearch',
  SELECT_ORDER: 'SelectOrderScreen',
  FORM_BARCODE_SCAN: 'FormBarcodeScan',
  PIN_SCREEN: 'FormPinScreen',
  RESEND_PIN_SCREEN: 'FormResendPinScreen',
  PIN_PROBLEMS_SCREEN: 'FormPinProblemsScreen',
} as const;
export type SubmissionStep = (typeof SUBMISSION_STEP)[keyof typeof SUBMISSION_STEP];

export const SUBMISSION_FLAGS = {
  QUEST_REATTEMPT: 'QUEST_REATTEMPT',
  PRODUCT_SYNC_STOCK: 'PRODUCT_SYNC_STOCK',
  PRODUCT_HAS_INITIALIZED: 'PRODUCT_HAS_INITIALIZED',
  PRODUCT_FIRST_SCANNED: 'PRODUCT_FIRST_SCANNED',
  PRODUCT_FIRST_ADDED: 'PRODUCT_FIRST_ADDED',
  STOCKOUTS_REQUESTED: 'STOCKOUTS_REQUESTED',
  STOCKOUTS_HAS_INITIALIZED: 'STOCKOUTS_HAS_INITIALIZED',
  STOCKOUTS_TIMEOUT: 'STOCKOUTS_TIMEOUT',
  STOCKOUTS_EXTRATIME: 'STOCKOUTS_EXTRATIME',
  STOCKOUTS_FINISHED: 'STOCKOUTS_FINISHED',
  CHAT_REQUESTED: 'CHAT_REQUESTED',
  CHAT_HAS_INITIALIZED: 'CHAT_HAS_INITIALIZED',
  INVALID_PHONE_NUMBER: 'INVALID_PHONE_NUMBER',
  CHAT_FINISHED: 'CHAT_FINISHED',
  CLIENT_NOT_AVAILABLE: 'CLIENT_NOT_AVAILABLE',
  CLOSED_CHAT_NPS: 'CLOSED_CHAT_NPS',
  /** The platform has not learned when this drive to the customer began. */
  DEPARTURE_LOST: 'DEPARTURE_LOST',
  /** While its response is unknown: the order may be charged as it was sent. */
  FINAL_ORDER_SENT: 'FINAL_ORDER_SENT',
  /** The last response was a 500 that says nothing about the order. */
  FINAL_ORDER_FAILED: 'FINAL_ORDER_FAILED',
  /** The customer was told that the order is about to be paid. */
  CASHIER_NOTIFIED: 'CASHIER_NOTIFIED',
  /** The customer was told of this visit. */
  DELIVERY_NOTIFIED: 'DELIVERY_NOTIFIED',
} as const;
export type SubmissionFlag = (typeof SUBMISSION_FLAGS)[keyof typeof SUBMISSION_FLAGS];

export const PRODUCT_STATE = {
  IN_LIST: 'IN_LIST',
  NOT_AVAILABLE: 'NOT_AVAILABLE',
  IN_CART: 'IN_CART',
  DELETED: 'DELETED',
  /** Substituted by another product that the worker picked directly. */
  REPLACED: 'REPLACED',
  /** Fulfilled by a product that shares one of its codes. */
  RELATED: 'RELATED',
  /** A replacement that the customer has not answered yet. */
  SUGGESTED: 'SUGGESTED',
  /** The ordered product whose replacement the customer has not answered yet. */
  PENDING: 'PENDING',
} as const;
export type ProductState = (typeof PRODUCT_STATE)[keyof typeof PRODUCT_STATE];

/** Whether a product's questions are answered. Lists sort by these strings. */
export const PRODUCT_STATUS = { OPEN: 'OPEN', CLOSED: 'CLOSED' } as const;
export type ProductStatus = (typeof PRODUCT_STATUS)[keyof typeof PRODUCT_STATUS];

/** The status of a line of the final order. */
export const PRODUCT_SUBMISSION_STATE = {
  PERSISTENT: 'PERSISTENT',
  INCREASE: 'INCREASE',
  DECREASE: 'DECREASE',
  REPLACE: 'REPLACE',
  NEW: 'NEW',
} as const;
export type ProductSubmissionState =
  (typeof PRODUCT_SUBMISSION_STATE)[keyof typeof PRODUCT_SUBMISSION_STATE];

export const CURRENT_FLOW_STATUS = { RESET: '', FINISHED: 'FINISHED' } as const;
export type CurrentFlowStatus = (typeof CURRENT_FLOW_STATUS)[keyof typeof CURRENT_FLOW_STATUS];

export const GEOFENCE_STATUS = { NONE: 'NONE', ENTER: 'ENTER', EXIT: 'EXIT' } as const;
export type GeofenceStatus = (typeof GEOFENCE_STATUS)[keyof typeof GEOFENCE_STATUS];

/** A failed delivery attempt that will be retried. The `…Timespan` fields are ISO 8601 strings. */
export type ReattemptRecord = {
  currentAttempt: number;
  currentAttemptDay: number;
  currentAttemptDayTimespan: string;
  currentAttemptTimespan: string;
  userId: string;
  evidence: Answers;
  reason: string;
};

/** A drop-off point that the worker corrected. */
export type SuggestedAddress = {
  dropOffLocation: Coordinates;
  summary?: string;
  placeId?: string;
  distance?: number;
  duration?: number;
  routeSummary?: string;
};

/**
 * A worker's local progress on a task. It is posted as is and forms read it by path, so do not
 * rename its fields. Times are epoch milliseconds; product maps are keyed by product id.
 */
export type SubmissionRecord = {
  version: number;
  questId: string;
  origin: string;
  productAnswers: Record<string, Answers>;
  headerAnswers: Answers;
  footerAnswers: Answers;
  separateAnswers: Answers;
  productStatus: Record<string, ProductStatus>;
  productState: Record<string, ProductState>;
  productMeta: Record<string, Record<string, unknown>>;
  /** Products that are not order lines: replacements, suggestions, related and added products. */
  additionalProducts: Record<string, OrderProduct>;
  syncedFinalStep: boolean;
  /** The last final order as it was sent, until the platform accepts or refuses it. Never posted. */
  unconfirmedFinalOrder?: object;
  syncedReplacements: boolean;
  dastiroBarCode: string;
  startedNavigation: boolean;
  calledCustomer: boolean;
  /** Coarse progress. */
  localState: SubmissionStep | '';
  /** Position in the batch's delivery sequence; -1 until assigned. */
  sort: number | undefined;
  showCallCustomerModal: boolean;
  /** The step that the task resumes at; empty means the start of its form. */
  currentStep: SubmissionStep | '';
  /** When the task was last opened on this phone. Posted as 0. */
  updated: number;
  submissionTimestamp: number | null;
  /** The order's `countSoftReject` at that submission; 0 if it is missing. */
  countSoftReject?: number;
  /** The order's `countSoftReject` when this phone began to correct it. Never posted. */
  correctionBegun?: number | null;
  /** Null while the delivery is in progress, false when the order is being returned. */
  delivered: boolean | null;
  isReady: boolean;
  startedNavigationToStore: boolean;
  startedNavigationReturn: boolean;
  atStore: boolean;
  atDropOff: boolean;
  atStoreToReturn: boolean;
  pickedOut: boolean;
  cancellationReason: string;
  dropOffLocation: Coordinates;
  /** Kilometres; the form engine stores a string with three decimals. */
  realDistance: number | string;
  productsStock: Record<string, number>;
  currentFlowStatus: CurrentFlowStatus;
  numberReattempts: number;
  numberReattemptsPerDay: number;
  lastProductStateChanged: string;
  reattemptsReason: ReattemptRecord[];
  flags: SubmissionFlag[];
  geofenceAtDropoff: GeofenceStatus;
  addressSuggested: Partial<SuggestedAddress>;
  numberAddressSuggested: number;
  /** The misspelling is part of the payload. */
  currentPinAtCashierAttemps: number;
  nearGeofenceTimeStamp: number | null;
  stockoutsTimeStamp: number | null;
  stockoutsAnswered: string[];
  lastPinResendTimestamp: number | null;
  blockPinResend: boolean;
  pinSuccess: boolean;
  conversationId: string;
  prevConversationId: string;
  chatRequestTimeStamp: number | null;
  upsellingPaymentMethod: string | null;
  previousQuestId?: string | null;
  /**
   * The `reservation.date` under which the backend accepted DELIVERED or the submission. An order
   * that is taken again has a new one. Never posted.
   */
  deliveredReservation?: string | null;
  /**
   * The platform's status of the order when this record replaced that of an earlier reservation. It
   * tells nothing about this one until it changes. Never posted.
   */
  outdatedStatus?: string | null;
  /** The date of the reservation under which the order was cancelled or given back. */
  cancelledReservation?: string;
  /** The worker gave the order back. Otherwise the platform took it away. */
  isGivenBack?: boolean;
  /** The worker gave up one order of a batch, which the platform has yet to accept. */
  isReleaseOwed?: boolean;
  /** This phone has taken the order again since it was last opened here. Never posted. */
  isTakenAgain?: boolean;
  /** When this phone learned of that cancellation. */
  cancelledAt?: number;
  /**
   * The order's `countSoftReject` at that cancellation. Earlier versions did not store it, so any order
   * of theirs that is sent back counts as sent back since.
   */
  cancelledCountSoftReject?: number;
  showedParallelOrdersModal?: boolean;
};
