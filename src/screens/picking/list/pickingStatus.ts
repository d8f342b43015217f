import { strings } from '@/locales';
import { type FormSchema } from '@/model/Form';
import { PICKING_STATUS, type Quest } from '@/model/Quest';
import {
  PRODUCT_STATE,
  PRODUCT_STATUS,
  SUBMISSION_FLAGS,
  SUBMISSION_STEP,
} from '@/model/Submission';
import { findOriginal } from '@/screens/forms/shared/productDetail/productRules';
import { removeReplacement } from '@/screens/forms/shared/productDetail/removeReplacement';
import { type ApiResult, isConclusiveRefusal } from '@/services/api/result';
import { schemaOf } from '@/services/batch/orders';
import { failureTextOf } from '@/services/batch/refusals';
import { showBlockingAlert } from '@/services/device/alerts';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { findOpenTask, leaveTask } from '@/services/navigation/taskStack';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { actions } from '@/store/storeIndex';
import {
  openFromPage,
  sendPickingStartedNotification,
  updateQuestInProgressStatus,
  withTraceId,
} from '@/utils';
import { isOrderClosed } from '../shared/isOrderClosed';
import { getOrderItems } from './listItems';
import { type PickingTask } from './pickingTask';

const { initProductStates, setLocalState, setProductAnswers, setProductState, setQuestStatusFlag } =
  actions.SubmissionActions;
const { IN_CART, IN_LIST } = PRODUCT_STATE;

/** Lets a modal or a screen finish closing. */
const TRANSITION_MS = 500;

/** What stands for an order line is dropped: listed beside the line, both could be charged. */
function putBackInList(questId: string, schema: FormSchema, id: string): void {
  const record = readRecord(questId);
  const product = record?.additionalProducts[id];
  const line = product && findOriginal({ schema, product }, record);
  if (!line) return void store.dispatch(setProductState(id, IN_LIST, questId));
  removeReplacement(questId, id, line);
  store.dispatch(setProductAnswers(line.id, {}, PRODUCT_STATUS.OPEN, IN_LIST, null, questId));
}

/**
 * Puts every line without a state into the list, also one that joined the form later. So is a picked
 * product that was reopened and then left without being confirmed again.
 */
export function updateInitialProductsState(task: PickingTask): void {
  task.batchedQuests.forEach((order) => {
    const questId = order.id;
    const record = readRecord(questId);
    if (!record || isOrderClosed(record)) return;
    const schema = schemaOf(order, task);
    const newIds = getOrderItems(schema, record)
      .filter(({ id, state }) => state && !record.productState[id])
      .map(({ id }) => id);
    if (newIds.length > 0) store.dispatch(initProductStates(newIds, questId));
    for (const [id, status] of Object.entries(record.productStatus)) {
      if (status !== PRODUCT_STATUS.OPEN || record.productState[id] !== IN_CART) continue;
      putBackInList(questId, schema, id);
    }
    store.dispatch(setQuestStatusFlag(SUBMISSION_FLAGS.PRODUCT_HAS_INITIALIZED, questId));
  });
}

/** A refusal leads out of a single order. In a batch the worker stays with the other orders. */
export function onUpdateStatusError(
  task: PickingTask,
  navigation: ScreenNavigation,
  order: Quest,
  { error, traceId }: ApiResult,
): void {
  if (!error || error.isOrderOver) return;
  const onPress = () => {
    if (task.batchedQuests.length > 1 || !isConclusiveRefusal(error)) return;
    if (!findOpenTask(order.id)) return;
    leaveTask(navigation);
    setTimeout(() => openFromPage('ReservationsScreen'), TRANSITION_MS);
  };
  const orderId = order.pickingAndDelivery?.externalOrderId ?? '';
  const message = withTraceId(`${failureTextOf(error)} - ${orderId}`, traceId);
  setTimeout(() => showBlockingAlert(strings.errorOops, message, onPress), TRANSITION_MS);
}

/** An order with one of these has been started, perhaps on another phone. */
const STARTED_STATUSES: readonly (string | null | undefined)[] = [
  PICKING_STATUS.PICKING_STARTED,
  PICKING_STATUS.CALLED_CUSTOMER,
  PICKING_STATUS.PRODUCT_SCANNED,
  PICKING_STATUS.PRODUCT_ADDED,
  PICKING_STATUS.STOCKOUT_REPLACEMENT,
  PICKING_STATUS.PICKING_QA,
  PICKING_STATUS.PICKING_QA_REJECTED,
  PICKING_STATUS.AT_CASHIER,
  PICKING_STATUS.PICKING_COMPLETE,
];

const startsInFlight = new Set<string>();

/**
 * Reports the start of each order once, to its customer too. A failed request counts, and is not
 * repeated.
 */
export function reportPickingStarted(task: PickingTask, navigation: ScreenNavigation): void {
  const newOrders = task.batchedQuests.filter(
    ({ id }) => !readRecord(id)?.localState && !startsInFlight.has(id),
  );
  const isStarted = ({ inProgressStatus }: Quest) => STARTED_STATUSES.includes(inProgressStatus);
  for (const { id } of newOrders.filter(isStarted)) {
    store.dispatch(setLocalState(SUBMISSION_STEP.PICKING_LIST, id));
  }
  const orders = newOrders.filter((order) => !isStarted(order));
  orders.forEach(async (order) => {
    startsInFlight.add(order.id);
    const result = await updateQuestInProgressStatus(
      order,
      PICKING_STATUS.PICKING_STARTED,
      task.schema,
      null,
      { updateQuestsByUser: order === orders.at(-1) },
    );
    startsInFlight.delete(order.id);
    if (!result.error?.isOrderOver) sendPickingStartedNotification(order);
    // On a slow network the order may have reached the cashier by now.
    if (!readRecord(order.id)?.localState) {
      store.dispatch(setLocalState(SUBMISSION_STEP.PICKING_LIST, order.id));
    }
    onUpdateStatusError(task, navigation, order, result);
  });
}
