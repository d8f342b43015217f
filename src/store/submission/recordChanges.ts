/*
 * Works out which fields of a task's record an action changes. The handlers sit in two tables
 * keyed by action type; the reducer picks the record, calls the handler and spreads the returned
 * fields over a copy. One table takes bare values and works on the open task, the other takes
 * payloads whose questId can name another task. Handlers copy the maps and arrays they extend, so
 * the stored record is not mutated. Those that set deadlines or the time of opening or cancelling
 * read the clock, so their result depends on when they run.
 */
import { PRODUCT_REPLACEMENT_STATES, type OrderProduct } from '@/model/Product';
import { PRODUCT_STATE, type SubmissionRecord } from '@/model/Submission';
import { type CurrentTaskPayloads, type TaskPayloads } from './payloads';

/**
 * A field left out keeps its value, while a field present as undefined overwrites it. An empty
 * object therefore changes no field.
 */
type Change = Partial<SubmissionRecord>;
/**
 * Mapped over the payload type, so an action type without a handler, or a handler with the wrong
 * payload, does not compile.
 */
type Changes<Payloads> = {
  [Type in keyof Payloads]: (record: SubmissionRecord, payload: Payloads[Type]) => Change;
};

/**
 * Payloads give durations in seconds, whereas the record's deadlines are compared with Date.now()
 * in milliseconds.
 */
const toMs = (seconds: number) => seconds * 1000;

/**
 * Copies the map without the key and leaves the original untouched. A missing map gives an empty
 * one, and an absent key gives an equal copy.
 */
function without<Value>(
  map: Record<string, Value> | undefined,
  key: string,
): Record<string, Value> {
  const { [key]: _dropped, ...rest } = map ?? {};
  return rest;
}

/** Marks the suggestions that still wait for the customer's answer as timed out. */
function timeOutSuggestions(record: SubmissionRecord): Change {
  const { CUSTOMER_WAITING_FOR_RESPONSE, CUSTOMER_TIMEOUT } = PRODUCT_REPLACEMENT_STATES;
  // Products without a replacement state, or with an answer already, are not selected, so a late
  // timeout cannot overwrite an accepted suggestion.
  const open = Object.entries(record.additionalProducts ?? {}).filter(
    ([, product]) => product.replacementState === CUSTOMER_WAITING_FOR_RESPONSE,
  );
  const timedOut = open.map(([id, product]): [string, OrderProduct] => [
    id,
    { ...product, replacementState: CUSTOMER_TIMEOUT },
  ]);
  // The timed-out entries are spread last so that they replace the waiting ones. With p1 accepted
  // and p2 waiting, p1 stays as it is, p2 becomes timed out and 'p2' is appended to the answered
  // stockouts. A second run finds nothing waiting and appends nothing.
  return {
    additionalProducts: { ...record.additionalProducts, ...Object.fromEntries(timedOut) },
    stockoutsAnswered: [...(record.stockoutsAnswered ?? []), ...open.map(([id]) => id)],
  };
}

/**
 * These payloads are the bare value and carry no task id, so the reducer applies them to the task
 * whose form is open.
 */
export const currentTaskChanges: Changes<CurrentTaskPayloads> = {
  SET_SEPARATE_ANSWER: (_, separateAnswers) => ({ separateAnswers }),
  SET_ORIGIN: (_, origin) => ({ origin }),
  SET_SHOW_CALL_CUSTOMER_MODAL: (_, showCallCustomerModal) => ({ showCallCustomerModal }),
};

/**
 * The fields that each action changes in its task's record. A record restored from the backend may
 * come from an older app version and lack an array or a map.
 */
export const taskChanges: Changes<TaskPayloads> = {
  // Replaces the whole section, so earlier answers that are not in the payload are lost. The
  // question variant below merges one answer instead.
  SET_HEADER_ANSWER: (_, { answer }) => ({ headerAnswers: answer }),
  SET_HEADER_QUESTION_ANSWER: (record, { questionId, answer }) => ({
    headerAnswers: { ...record.headerAnswers, [questionId]: answer },
  }),
  SET_FOOTER_ANSWER: (_, { answer }) => ({ footerAnswers: answer }),
  SET_FOOTER_QUESTION_ANSWER: (record, { questionId, answer }) => ({
    footerAnswers: { ...record.footerAnswers, [questionId]: answer },
  }),
  SET_SEPARATE_QUESTION_ANSWER: (record, { questionId, answer }) => ({
    separateAnswers: { ...record.separateAnswers, [questionId]: answer },
  }),
  // Null removes the answer instead of storing it, so that no null is submitted: { 1: 3, 2: [] }
  // with null for question 2 becomes { 1: 3 }. Other products keep their answers.
  SET_QUESTION_ANSWER: (record, { productId, questionId, answer }) => ({
    productAnswers: {
      ...record.productAnswers,
      [productId]:
        answer === null
          ? without(record.productAnswers?.[productId], String(questionId))
          : { ...record.productAnswers?.[productId], [questionId]: answer },
    },
  }),

  // Spreading a null or undefined additionalProduct adds nothing, so an ordinary product leaves
  // the additional products and the stock alone. An added product without a stock value gets 0.
  // The answers of this product are replaced, not merged.
  SET_PRODUCT_ANSWERS: (record, { productId, answers, status, state, additionalProduct }) => ({
    ...(additionalProduct && {
      additionalProducts: { ...record.additionalProducts, [productId]: additionalProduct },
      productsStock: { ...record.productsStock, [productId]: additionalProduct.stock ?? 0 },
    }),
    productAnswers: { ...record.productAnswers, [productId]: answers },
    productStatus: { ...record.productStatus, [productId]: status },
    productState: { ...record.productState, [productId]: state },
    lastProductStateChanged: productId,
  }),
  // Leaves lastProductStateChanged as it is, unlike the handler that stores a product's answers.
  SET_PRODUCT_STATE: (record, { productId, state }) => ({
    productState: { ...record.productState, [productId]: state },
  }),
  // The stored states are spread last and win over the initial one, so repeating the action does
  // not reset a product that was already handled.
  INIT_PRODUCT_STATES: (record, { productIds }) => ({
    productState: {
      ...Object.fromEntries(productIds.map((id) => [id, PRODUCT_STATE.IN_LIST])),
      ...record.productState,
    },
  }),
  // Merges key by key: { channel } followed by { note } keeps both, and a repeated key takes the
  // newer value.
  ADD_PRODUCT_META: (record, { productId, meta }) => ({
    productMeta: {
      ...record.productMeta,
      [productId]: { ...record.productMeta?.[productId], ...meta },
    },
  }),
  SET_PRODUCTS_STOCK: (record, { productsStock }) => ({
    productsStock: { ...record.productsStock, ...productsStock },
  }),
  // Undoes what adding the product stored, including its stock. The entry in productMeta is kept.
  REMOVE_PRODUCT_REPLACEMENT: (record, { productId }) => ({
    additionalProducts: without(record.additionalProducts, productId),
    productAnswers: without(record.productAnswers, productId),
    productState: without(record.productState, productId),
    productStatus: without(record.productStatus, productId),
    productsStock: without(record.productsStock, productId),
  }),
  SET_PRODUCT_REPLACEMENT_STATE: (record, { productId, state }) => {
    const product = record.additionalProducts?.[productId];
    // Without this check, an unknown id would create an entry that holds a replacement state and
    // no product.
    if (!product) return {};
    return {
      additionalProducts: {
        ...record.additionalProducts,
        [productId]: { ...product, replacementState: state },
      },
    };
  },
  SET_STOCKOUTS_ANSWERED: (record, { product }) => ({
    stockoutsAnswered: [...(record.stockoutsAnswered ?? []), product],
  }),
  SET_PRODUCTS_NOT_ANSWERED: timeOutSuggestions,

  // Stores the moment at which the time runs out, not the duration.
  SET_STOCKOUTS_TIMESTAMP: (_, { seconds }) => ({
    stockoutsTimeStamp: Date.now() + toMs(seconds),
  }),
  // Extends the stored deadline instead of counting from now: 60 seconds set and then 60 added end
  // 120,000 ms after the first action, however much time passed between them.
  UPDATE_STOCKOUTS_TIMESTAMP: (record, { seconds }) => ({
    stockoutsTimeStamp: (record.stockoutsTimeStamp ?? 0) + toMs(seconds),
  }),
  // Number.isFinite does not convert its argument, so a missing limit gives null, meaning no
  // deadline.
  SET_CHAT_REQUEST_TIMESTAMP: (_, { seconds }) => ({
    chatRequestTimeStamp: Number.isFinite(seconds) ? Date.now() + toMs(Number(seconds)) : null,
  }),
  CLEAR_CHAT_REQUEST_TIMESTAMP: () => ({ chatRequestTimeStamp: null }),
  SET_NEARGEOFENCE_TIMESTAMP: (_, { nearGeofenceTimeStamp }) => ({ nearGeofenceTimeStamp }),
  SET_TIMESTAMP_LAST_PIN_RESEND: (_, { timestamp }) => ({ lastPinResendTimestamp: timestamp }),
  // A timestamp of 0 or null leaves the task unsubmitted for the reducer, which tests for a truthy
  // value.
  SET_SUBMISSION_TIMESTAMP: (_, { timestamp, countSoftReject }) => ({
    submissionTimestamp: timestamp,
    countSoftReject,
  }),
  // Restarts the period after which the reducer drops an open visit that is no longer listed.
  SET_OPENED: () => ({ updated: Date.now(), isTakenAgain: undefined }),

  SET_QUEST_STATUS: (record, { status }) => ({ flags: [...(record.flags ?? []), status] }),
  // Removes all copies of the flag, and changes nothing if it is absent.
  REMOVE_QUEST_STATUS: (record, { status }) => ({
    flags: (record.flags ?? []).filter((flag) => flag !== status),
  }),
  UPDATE_ATTEMPT: (_, { reattemptsReason, numberReattempts, numberReattemptsPerDay }) => ({
    reattemptsReason,
    numberReattempts,
    numberReattemptsPerDay,
  }),
  SET_ADDRESS_SUGGESTED: (record, { addressSuggested }) => ({
    addressSuggested,
    numberAddressSuggested: (record.numberAddressSuggested ?? 0) + 1,
  }),

  SET_CALLED_CUSTOMER: (_, { calledCustomer }) => ({ calledCustomer }),
  SET_STARTED_NAVIGATION: (_, { startedNavigation }) => ({ startedNavigation }),
  SET_CURRENT_STEP: (_, { currentStep }) => ({ currentStep }),
  SET_DROPOFF_LOCATION: (_, { dropOffLocation }) => ({ dropOffLocation }),
  SET_PREVIOUS_QUEST_ID: (_, { previousQuestId }) => ({ previousQuestId }),
  // Undefined for cancelledReservation takes the cancellation back and clears its time; an empty
  // string still counts as cancelled. The reducer uses cancelledAt to expire the record. The
  // release and taken-again marks belong to the earlier state and are cleared in both cases.
  SET_CANCELLED_RESERVATION: (_, payload) => ({
    cancelledReservation: payload.cancelledReservation,
    cancelledCountSoftReject: payload.cancelledCountSoftReject,
    isGivenBack: payload.isGivenBack,
    cancelledAt: payload.cancelledReservation === undefined ? undefined : Date.now(),
    isReleaseOwed: undefined,
    isTakenAgain: undefined,
  }),
  SET_RELEASE_OWED: (_, { isReleaseOwed }) => ({ isReleaseOwed }),
  SET_TAKEN_AGAIN: (_, { isTakenAgain }) => ({ isTakenAgain }),
  SET_DISTANCE: (_, { realDistance }) => ({ realDistance }),
  SET_SYNCED_FINAL_STEP: (_, { syncedFinalStep }) => ({ syncedFinalStep }),
  SET_UNCONFIRMED_FINAL_ORDER: (_, { unconfirmedFinalOrder }) => ({ unconfirmedFinalOrder }),
  SET_SHOWED_PARALLEL_ORDERS_MODAL: (_, { showedParallelOrdersModal }) => ({
    showedParallelOrdersModal,
  }),
  SET_DASTIRO_BAR_CODE: (_, { dastiroBarCode }) => ({ dastiroBarCode }),
  SET_LOCAL_STATE: (_, { localState }) => ({ localState }),
  SET_SORT: (_, { sort }) => ({ sort }),
  SET_DELIVERED: (_, { delivered }) => ({ delivered }),
  SET_DELIVERED_RESERVATION: (_, { deliveredReservation }) => ({ deliveredReservation }),
  SET_IS_READY: (_, { isReady }) => ({ isReady }),
  SET_STARTED_NAVIGATION_TO_STORE: (_, { startedNavigationToStore }) => ({
    startedNavigationToStore,
  }),
  SET_STARTED_NAVIGATION_RETURN: (_, { startedNavigationReturn }) => ({ startedNavigationReturn }),
  SET_AT_STORE: (_, { atStore }) => ({ atStore }),
  SET_AT_DROPOFF: (_, { atDropOff }) => ({ atDropOff }),
  SET_AT_STORE_TO_RETURN: (_, { atStoreToReturn }) => ({ atStoreToReturn }),
  SET_PICKED_OUT: (_, { pickedOut }) => ({ pickedOut }),
  SET_CANCELLATION_REASON: (_, { reason }) => ({ cancellationReason: reason }),
  SET_CURRENT_FLOW_STATUS: (_, { currentFlowStatus }) => ({ currentFlowStatus }),
  SET_GEOFENCE_AT_DROPOFF: (_, { action }) => ({ geofenceAtDropoff: action }),
  SET_CURRENT_PIN_AT_CASHIER_ATTEMPS: (_, { currentPinAtCashierAttemp }) => ({
    currentPinAtCashierAttemps: currentPinAtCashierAttemp,
  }),
  SET_BLOCK_PIN_RESEND: (_, { block }) => ({ blockPinResend: block }),
  SET_PIN_SUCCESS: (_, { success }) => ({ pinSuccess: success }),
  SET_CONVERSATION_ID: (_, { conversationId }) => ({ conversationId }),
  // The payload key is conversationId here too, but the current conversation's field must stay
  // untouched.
  SET_PREV_CONVERSATION_ID: (_, { conversationId }) => ({ prevConversationId: conversationId }),
  SET_UPSELLING_PAYMENT_METHOD: (_, { paymentMethod }) => ({
    upsellingPaymentMethod: paymentMethod,
  }),
};
