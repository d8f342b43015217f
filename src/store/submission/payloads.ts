import { type Answer, type Answers } from '@/model/Form';
import { type OrderProduct, type ProductReplacementState } from '@/model/Product';
import {
  type GeofenceStatus,
  type ProductState,
  type ProductStatus,
  type SubmissionFlag,
  type SubmissionRecord,
  type SuggestedAddress,
} from '@/model/Submission';

/** Without a task id, an action applies to the current task. */
export type QuestId = string | null | undefined;
type ForTask = { questId?: QuestId };

type Fields<Names extends keyof SubmissionRecord> = ForTask & Pick<SubmissionRecord, Names>;
type Question = ForTask & { questionId: string | number; answer: Answer };
type Product = ForTask & { productId: string };
type Deadline = ForTask & { seconds: number };

/** Actions on the slice as a whole. */
export type SlicePayloads = {
  SET_QUEST_ID: string;
  SET_INIT_QUEST: { questId: string; sort?: number; previousQuestId?: string | null };
  SET_NEW_SUBMISSION: SubmissionRecord;
  SET_QUEST_BATCH_ID: string;
  ADD_HISTORY_SUBMISSION: string;
  REMOVE_HISTORY_SUBMISSION: string;
  REMOVE_EXPIRED_SUBMISSIONS: { listedIds: readonly string[] };
  REMOVE_ABANDONED_VISITS: { listedIds: readonly string[] };
};

/** Actions whose payload is the value itself; they always change the current task. */
export type CurrentTaskPayloads = {
  SET_SEPARATE_ANSWER: Answers;
  SET_ORIGIN: string;
  SET_SHOW_CALL_CUSTOMER_MODAL: boolean;
};

/** Actions on the record of one task. */
export type TaskPayloads = {
  SET_HEADER_ANSWER: ForTask & { answer: Answers };
  SET_HEADER_QUESTION_ANSWER: Question;
  SET_FOOTER_ANSWER: ForTask & { answer: Answers };
  SET_FOOTER_QUESTION_ANSWER: Question;
  SET_SEPARATE_QUESTION_ANSWER: Question;
  SET_QUESTION_ANSWER: Product & Question;

  SET_PRODUCT_ANSWERS: Product & {
    answers: Answers;
    status: ProductStatus;
    state: ProductState;
    additionalProduct?: OrderProduct;
  };
  SET_PRODUCT_STATE: Product & { state: ProductState };
  INIT_PRODUCT_STATES: ForTask & { productIds: string[] };
  ADD_PRODUCT_META: Product & { meta: Record<string, unknown> };
  SET_PRODUCTS_STOCK: Fields<'productsStock'>;
  REMOVE_PRODUCT_REPLACEMENT: Product;
  SET_PRODUCT_REPLACEMENT_STATE: Product & { state: ProductReplacementState };
  SET_STOCKOUTS_ANSWERED: ForTask & { product: string };
  SET_PRODUCTS_NOT_ANSWERED: ForTask;

  SET_STOCKOUTS_TIMESTAMP: Deadline;
  UPDATE_STOCKOUTS_TIMESTAMP: Deadline;
  SET_CHAT_REQUEST_TIMESTAMP: ForTask & { seconds?: number | null };
  CLEAR_CHAT_REQUEST_TIMESTAMP: ForTask;
  SET_NEARGEOFENCE_TIMESTAMP: Fields<'nearGeofenceTimeStamp'>;
  SET_TIMESTAMP_LAST_PIN_RESEND: ForTask & { timestamp: number | null };
  SET_SUBMISSION_TIMESTAMP: ForTask & { timestamp: number | null; countSoftReject: number };
  SET_OPENED: ForTask;

  SET_QUEST_STATUS: ForTask & { status: SubmissionFlag };
  REMOVE_QUEST_STATUS: ForTask & { status: SubmissionFlag };
  UPDATE_ATTEMPT: Fields<'reattemptsReason' | 'numberReattempts' | 'numberReattemptsPerDay'>;
  SET_ADDRESS_SUGGESTED: ForTask & { addressSuggested: SuggestedAddress };

  SET_CALLED_CUSTOMER: Fields<'calledCustomer'>;
  SET_STARTED_NAVIGATION: Fields<'startedNavigation'>;
  SET_CURRENT_STEP: Fields<'currentStep'>;
  SET_DROPOFF_LOCATION: Fields<'dropOffLocation'>;
  SET_PREVIOUS_QUEST_ID: Fields<'previousQuestId'>;
  SET_CANCELLED_RESERVATION: Fields<
    'cancelledReservation' | 'cancelledCountSoftReject' | 'isGivenBack'
  >;
  SET_RELEASE_OWED: Fields<'isReleaseOwed'>;
  SET_TAKEN_AGAIN: Fields<'isTakenAgain'>;
  SET_DISTANCE: Fields<'realDistance'>;
  SET_SYNCED_FINAL_STEP: Fields<'syncedFinalStep'>;
  SET_UNCONFIRMED_FINAL_ORDER: Fields<'unconfirmedFinalOrder'>;
  SET_SHOWED_PARALLEL_ORDERS_MODAL: Fields<'showedParallelOrdersModal'>;
  SET_DASTIRO_BAR_CODE: Fields<'dastiroBarCode'>;
  SET_LOCAL_STATE: Fields<'localState'>;
  SET_SORT: Fields<'sort'>;
  SET_DELIVERED: Fields<'delivered'>;
  SET_DELIVERED_RESERVATION: Fields<'deliveredReservation'>;
  SET_IS_READY: Fields<'isReady'>;
  SET_STARTED_NAVIGATION_TO_STORE: Fields<'startedNavigationToStore'>;
  SET_STARTED_NAVIGATION_RETURN: Fields<'startedNavigationReturn'>;
  SET_AT_STORE: Fields<'atStore'>;
  SET_AT_DROPOFF: Fields<'atDropOff'>;
  SET_AT_STORE_TO_RETURN: Fields<'atStoreToReturn'>;
  SET_PICKED_OUT: Fields<'pickedOut'>;
  SET_CANCELLATION_REASON: ForTask & { reason: string };
  SET_CURRENT_FLOW_STATUS: Fields<'currentFlowStatus'>;
  SET_GEOFENCE_AT_DROPOFF: ForTask & { action: GeofenceStatus };
  SET_CURRENT_PIN_AT_CASHIER_ATTEMPS: ForTask & { currentPinAtCashierAttemp: number };
  SET_BLOCK_PIN_RESEND: ForTask & { block: boolean };
  SET_PIN_SUCCESS: ForTask & { success: boolean };
  SET_CONVERSATION_ID: ForTask & { conversationId: string };
  SET_PREV_CONVERSATION_ID: ForTask & { conversationId: string };
  SET_UPSELLING_PAYMENT_METHOD: ForTask & { paymentMethod: string | null };
};

export type SubmissionPayloads = SlicePayloads & CurrentTaskPayloads & TaskPayloads;
export type SubmissionActionType = keyof SubmissionPayloads;
