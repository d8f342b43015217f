import { type Answer, type Answers } from '@/model/Form';
import { type OrderProduct, type ProductReplacementState } from '@/model/Product';
import { batchQuestIds } from '@/model/references';
import {
  type CurrentFlowStatus,
  type GeofenceStatus,
  type ProductState,
  type ProductStatus,
  type ReattemptRecord,
  type SubmissionFlag,
  type SubmissionRecord,
  type SuggestedAddress,
} from '@/model/Submission';
import { type Coordinates } from '@/model/wire';
import { DraftActions } from '@/store/drafts';
import { ProductActions } from '@/store/products';
import { type RootState } from '@/store/reducers';
import { type Thunk, thunkCreator } from '@/store/slice';
import { actionTypes } from './actionTypes';
import { type QuestId, type SubmissionPayloads } from './payloads';
import { type SubmissionState } from './record';

type Step = SubmissionRecord['currentStep'];
type QuestionId = string | number;

const send = thunkCreator<SubmissionPayloads>();

/** These take the task id last; it defaults to the current task. */
const valueFirst = {
  setProductAnswers: (
    productId: string,
    answers: Answers,
    status: ProductStatus,
    state: ProductState,
    additionalProduct?: OrderProduct | null,
    questId?: QuestId,
  ) =>
    send('SET_PRODUCT_ANSWERS', {
      productId,
      answers,
      status,
      state,
      questId,
      ...(additionalProduct && { additionalProduct }),
    }),
  setProductState: (productId: string, state: ProductState, questId?: QuestId) =>
    send('SET_PRODUCT_STATE', { productId, state, questId }),
  /** Puts the products that have no state yet into the list, in one store update. */
  initProductStates: (productIds: string[], questId?: QuestId) =>
    send('INIT_PRODUCT_STATES', { productIds, questId }),
  addProductMeta: (productId: string, meta: Record<string, unknown>, questId?: QuestId) =>
    send('ADD_PRODUCT_META', { productId, meta, questId }),
  setQuestionAnswer: (
    productId: string,
    questionId: QuestionId,
    answer: Answer,
    questId?: QuestId,
  ) => send('SET_QUESTION_ANSWER', { productId, questionId, answer, questId }),
  setHeaderAnswer: (answer: Answers, questId?: QuestId) =>
    send('SET_HEADER_ANSWER', { answer, questId }),
  setHeaderQuestionAnswer: (questionId: QuestionId, answer: Answer, questId?: QuestId) =>
    send('SET_HEADER_QUESTION_ANSWER', { questionId, answer, questId }),
  setFooterAnswer: (answer: Answers, questId?: QuestId) =>
    send('SET_FOOTER_ANSWER', { answer, questId }),
  setFooterQuestionAnswer: (questionId: QuestionId, answer: Answer, questId?: QuestId) =>
    send('SET_FOOTER_QUESTION_ANSWER', { questionId, answer, questId }),
  setSeparateQuestionAnswer: (questionId: QuestionId, answer: Answer, questId?: QuestId) =>
    send('SET_SEPARATE_QUESTION_ANSWER', { questionId, answer, questId }),
  setCalledCustomer: (calledCustomer: boolean, questId?: QuestId) =>
    send('SET_CALLED_CUSTOMER', { calledCustomer, questId }),
  setStartedNavigation: (startedNavigation: boolean, questId?: QuestId) =>
    send('SET_STARTED_NAVIGATION', { startedNavigation, questId }),
  setCurrentStep: (currentStep: Step, questId?: QuestId) =>
    send('SET_CURRENT_STEP', { currentStep, questId }),
  setDropOffLocation: (dropOffLocation: Coordinates, questId?: QuestId) =>
    send('SET_DROPOFF_LOCATION', { dropOffLocation, questId }),
  setPreviousQuestId: (previousQuestId: string | null, questId?: QuestId) =>
    send('SET_PREVIOUS_QUEST_ID', { previousQuestId, questId }),
  setCancelledReservation: (
    cancelledReservation: string | undefined,
    questId?: QuestId,
    cancelledCountSoftReject?: number,
    isGivenBack?: boolean,
  ) =>
    send('SET_CANCELLED_RESERVATION', {
      cancelledReservation,
      questId,
      cancelledCountSoftReject,
      isGivenBack,
    }),
  setReleaseOwed: (isReleaseOwed: boolean, questId?: QuestId) =>
    send('SET_RELEASE_OWED', { isReleaseOwed, questId }),
  setTakenAgain: (isTakenAgain: boolean, questId?: QuestId) =>
    send('SET_TAKEN_AGAIN', { isTakenAgain, questId }),
  setRealDistance: (realDistance: number | string, questId?: QuestId) =>
    send('SET_DISTANCE', { realDistance, questId }),
  setProductsStock: (productsStock: Record<string, number>, questId?: QuestId) =>
    send('SET_PRODUCTS_STOCK', { productsStock, questId }),
  setSyncedFinalStep: (syncedFinalStep: boolean, questId?: QuestId) =>
    send('SET_SYNCED_FINAL_STEP', { syncedFinalStep, questId }),
  setUnconfirmedFinalOrder: (unconfirmedFinalOrder: object | undefined, questId?: QuestId) =>
    send('SET_UNCONFIRMED_FINAL_ORDER', { unconfirmedFinalOrder, questId }),
  setShowedParallelOrdersModal: (showedParallelOrdersModal: boolean, questId?: QuestId) =>
    send('SET_SHOWED_PARALLEL_ORDERS_MODAL', { showedParallelOrdersModal, questId }),
  setDastiroBarCode: (dastiroBarCode: string, questId?: QuestId) =>
    send('SET_DASTIRO_BAR_CODE', { dastiroBarCode, questId }),
  setLocalState: (localState: Step, questId?: QuestId) =>
    send('SET_LOCAL_STATE', { localState, questId }),
  setSort: (sort: number, questId?: QuestId) => send('SET_SORT', { sort, questId }),
  setSubmissionTimestamp: (timestamp: number | null, questId?: QuestId, countSoftReject = 0) =>
    send('SET_SUBMISSION_TIMESTAMP', { timestamp, countSoftReject, questId }),
  setDelivered: (delivered: boolean | null, questId?: QuestId) =>
    send('SET_DELIVERED', { delivered, questId }),
  setDeliveredReservation: (
    deliveredReservation: SubmissionRecord['deliveredReservation'],
    questId?: QuestId,
  ) => send('SET_DELIVERED_RESERVATION', { deliveredReservation, questId }),
  setIsReady: (isReady: boolean, questId?: QuestId) => send('SET_IS_READY', { isReady, questId }),
  setStartedNavigationToStore: (startedNavigationToStore: boolean, questId?: QuestId) =>
    send('SET_STARTED_NAVIGATION_TO_STORE', { startedNavigationToStore, questId }),
  setStartedNavigationReturn: (startedNavigationReturn: boolean, questId?: QuestId) =>
    send('SET_STARTED_NAVIGATION_RETURN', { startedNavigationReturn, questId }),
  setAtStore: (atStore: boolean, questId?: QuestId) => send('SET_AT_STORE', { atStore, questId }),
  setAtDropOff: (atDropOff: boolean, questId?: QuestId) =>
    send('SET_AT_DROPOFF', { atDropOff, questId }),
  setAtStoreToReturn: (atStoreToReturn: boolean, questId?: QuestId) =>
    send('SET_AT_STORE_TO_RETURN', { atStoreToReturn, questId }),
  setPickedOut: (pickedOut: boolean, questId?: QuestId) =>
    send('SET_PICKED_OUT', { pickedOut, questId }),
  setCancellationReason: (reason: string, questId?: QuestId) =>
    send('SET_CANCELLATION_REASON', { reason, questId }),
  setCurrentFlowStatus: (currentFlowStatus: CurrentFlowStatus, questId?: QuestId) =>
    send('SET_CURRENT_FLOW_STATUS', { currentFlowStatus, questId }),
  removeQuestStatusFlag: (status: SubmissionFlag, questId?: QuestId) =>
    send('REMOVE_QUEST_STATUS', { status, questId }),
  setGeofenceAtDropoff: (action: GeofenceStatus, questId?: QuestId) =>
    send('SET_GEOFENCE_AT_DROPOFF', { action, questId }),
  setAddressSuggested: (addressSuggested: SuggestedAddress, questId?: QuestId) =>
    send('SET_ADDRESS_SUGGESTED', { addressSuggested, questId }),
  setCurrentPinAtCashierAttemp: (currentPinAtCashierAttemp: number, questId?: QuestId) =>
    send('SET_CURRENT_PIN_AT_CASHIER_ATTEMPS', { currentPinAtCashierAttemp, questId }),
  removeProductReplacement: (productId: string, questId?: QuestId) =>
    send('REMOVE_PRODUCT_REPLACEMENT', { productId, questId }),
  setTimestampLastPinResend: (timestamp: number | null, questId?: QuestId) =>
    send('SET_TIMESTAMP_LAST_PIN_RESEND', { timestamp, questId }),
  setBlockPinResend: (block: boolean, questId?: QuestId) =>
    send('SET_BLOCK_PIN_RESEND', { block, questId }),
  setPinSuccess: (success: boolean, questId?: QuestId) =>
    send('SET_PIN_SUCCESS', { success, questId }),
  setConversationId: (conversationId: string, questId?: QuestId) =>
    send('SET_CONVERSATION_ID', { conversationId, questId }),
  setPrevConversationId: (conversationId: string, questId?: QuestId) =>
    send('SET_PREV_CONVERSATION_ID', { conversationId, questId }),
  setUpsellingPaymentMethod: (paymentMethod: string | null, questId?: QuestId) =>
    send('SET_UPSELLING_PAYMENT_METHOD', { paymentMethod, questId }),
};

const questFirst = {
  /** The record then belongs to the order's current reservation. */
  setOpened: (questId: QuestId) => send('SET_OPENED', { questId }),
  setGeofenceTimestamp: (questId: QuestId, nearGeofenceTimeStamp: number | null) =>
    send('SET_NEARGEOFENCE_TIMESTAMP', { questId, nearGeofenceTimeStamp }),
  setStockoutsTimestamp: (questId: QuestId, seconds: number) =>
    send('SET_STOCKOUTS_TIMESTAMP', { questId, seconds }),
  updateStockoutsTimestamp: (questId: QuestId, seconds: number) =>
    send('UPDATE_STOCKOUTS_TIMESTAMP', { questId, seconds }),
  setReplacementState: (questId: QuestId, productId: string, state: ProductReplacementState) =>
    send('SET_PRODUCT_REPLACEMENT_STATE', { questId, productId, state }),
  setStockoutsAnswered: (questId: QuestId, product: string) =>
    send('SET_STOCKOUTS_ANSWERED', { questId, product }),
  setProductsNotAnswered: (questId: QuestId) => send('SET_PRODUCTS_NOT_ANSWERED', { questId }),
  setChatRequestTimestamp: (questId: QuestId, seconds?: number | null) =>
    send('SET_CHAT_REQUEST_TIMESTAMP', { questId, seconds }),
  clearChatRequestTimestamp: (questId: QuestId) =>
    send('CLEAR_CHAT_REQUEST_TIMESTAMP', { questId }),
};

/** These always change the current task. */
const currentTask = {
  setSeparateAnswer: (answers: Answers) => send('SET_SEPARATE_ANSWER', answers),
  setOrigin: (origin: string) => send('SET_ORIGIN', origin),
  setShowCallCustomerModal: (show: boolean) => send('SET_SHOW_CALL_CUSTOMER_MODAL', show),
};

const wholeSlice = {
  setQuestId: (questId: string) => send('SET_QUEST_ID', questId),
  setInitQuest: (questId: string, sort?: number, previousQuestId?: string | null) =>
    send('SET_INIT_QUEST', { questId, sort, previousQuestId }),
  setNewSubmission: (record: SubmissionRecord) => send('SET_NEW_SUBMISSION', record),
  setQuestBatchId: (batchId: string) => send('SET_QUEST_BATCH_ID', batchId),
  addHistorySubmission: (questId: string) => send('ADD_HISTORY_SUBMISSION', questId),
  removeHistorySubmission: (questId: string) => send('REMOVE_HISTORY_SUBMISSION', questId),
};

/**
 * Picking logs and drafts go with their task's record. The cashier only removes the logs of orders that
 * reach it.
 */
const removeRecords =
  (type: 'REMOVE_EXPIRED_SUBMISSIONS' | 'REMOVE_ABANDONED_VISITS') =>
  () =>
  (dispatch: Parameters<Thunk>[0], getState: () => RootState): void => {
    // The list may name only one order of a batch.
    const listedIds = getState().quests.reservations.flatMap(({ id, batching }) => [
      id,
      ...batchQuestIds(batching?.batchId),
    ]);
    send(type, { listedIds })(dispatch);
    const { drafts, products, submission } = getState();
    for (const questId of Object.keys({ ...products.picking, ...products.pickingLists })) {
      if (!submission.quests[questId]) ProductActions.removeLog(questId)(dispatch);
    }
    for (const questId of Object.keys(drafts.tasks)) {
      if (!submission.quests[questId]) DraftActions.removeDrafts(questId)(dispatch);
    }
  };

/** Adds a flag once. Does nothing without an explicit task id that has a record. */
const setQuestStatusFlag =
  (status: SubmissionFlag, questId: QuestId) =>
  (dispatch: Parameters<Thunk>[0], getState: () => { submission: SubmissionState }): void => {
    const record = questId ? getState().submission.quests[questId] : undefined;
    if (!record || record.flags?.includes(status)) return;
    dispatch({ type: actionTypes.SET_QUEST_STATUS, payload: { status, questId } });
  };

/** Takes the task's full list of attempts, newest last. Returns a plain action, not a thunk. */
const updateReattempts = ({
  questId,
  retryingPayload,
}: {
  questId?: QuestId;
  retryingPayload: ReattemptRecord[];
}) => {
  const newest = retryingPayload.at(-1);
  const payload: SubmissionPayloads['UPDATE_ATTEMPT'] = {
    questId,
    reattemptsReason: retryingPayload,
    numberReattempts: newest?.currentAttempt ?? 0,
    numberReattemptsPerDay: newest?.currentAttemptDay ?? 0,
  };
  return { type: actionTypes.UPDATE_ATTEMPT, payload };
};

export const SubmissionActions = {
  actionTypes,
  ...wholeSlice,
  ...currentTask,
  ...valueFirst,
  ...questFirst,
  removeExpiredSubmissions: removeRecords('REMOVE_EXPIRED_SUBMISSIONS'),
  /** Call with the worker's current list of tasks in the store, and while no task is open. */
  removeAbandonedVisits: removeRecords('REMOVE_ABANDONED_VISITS'),
  setQuestStatusFlag,
  updateReattempts,
};
