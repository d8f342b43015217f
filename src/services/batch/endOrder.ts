import { StackActions } from '@react-navigation/native';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { batchQuestIds } from '@/model/references';
import { type DeliveryRouteParams } from '@/model/routeParams/delivery';
import { CURRENT_FLOW_STATUS, SUBMISSION_STEP } from '@/model/Submission';
import { getQuestById } from '@/services/api/graphqlApi';
import { updateUserStatus, updateUserStatusAfterCancel } from '@/services/checkin/presence';
import { showBlockingAlert } from '@/services/device/alerts';
import { removeDropOffFences } from '@/services/fences/dropOffFences';
import { findOpenTask } from '@/services/navigation/taskStack';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { nextOpenOrder, schemaOf, taskParamsOf } from './orders';
import { releaseOrder } from './releaseOrder';
import { renumberStops } from './stops';
import { readWorkingOrders } from './useBatch';
import { standingOf, workLeft } from './workLeft';

const { PICKING_LIST, PICKING_REVIEW_ORDERS, DELIVERY_PICKUP_ORDER } = SUBMISSION_STEP;
const { DELIVERY_SUMMARY, DELIVERY_MAP, DELIVERY_RECOMMENDATIONS } = SUBMISSION_STEP;

/** These steps show the whole batch. */
const SHARED_STEPS: readonly string[] = [
  PICKING_LIST,
  PICKING_REVIEW_ORDERS,
  DELIVERY_PICKUP_ORDER,
  DELIVERY_SUMMARY,
];

/** A batch can go on here without one of its orders. */
const BATCH_STEPS: readonly string[] = [...SHARED_STEPS, DELIVERY_MAP, DELIVERY_RECOMMENDATIONS];

/**
 * Notes that the order is no longer this worker's. Every open step drops it, and so does a task list
 * that does not show it yet.
 */
function markAsEnded(order: Quest, isGivenBack: boolean): void {
  const { setCancelledReservation, setCurrentPinAtCashierAttemp } = SubmissionActions;
  const { id, reservation, countSoftReject } = order;
  const date = reservation?.date ?? '';
  store.dispatch(setCancelledReservation(date, id, countSoftReject ?? 0, isGivenBack));
  // One more wrong PIN would cancel an order that the worker takes again.
  store.dispatch(setCurrentPinAtCashierAttemp(0, id));
  void removeDropOffFences(id);
}

/** Notes that the platform has the order's submission. */
export function markAsSubmitted({ id, reservation, countSoftReject }: Quest, time: number): void {
  const { setCurrentFlowStatus, setDeliveredReservation, setSubmissionTimestamp } =
    SubmissionActions;
  store.dispatch(setSubmissionTimestamp(time, id, countSoftReject ?? 0));
  store.dispatch(setCurrentFlowStatus(CURRENT_FLOW_STATUS.FINISHED, id));
  store.dispatch(setDeliveredReservation(reservation?.date, id));
}

/** The platform may end the rest of a batch with one of its orders. */
async function endRestOfBatch(order: Quest) {
  const { reservations } = store.getState().quests;
  const others = batchQuestIds(order.batching?.batchId).filter((id) => id !== order.id);
  for (const questId of others) {
    const { data } = await getQuestById({ questId });
    const held = reservations.find(({ id }) => id === questId);
    if (held && data && standingOf(data) === 'ended') markAsEnded(held, true);
  }
}

/** Call once the platform has accepted that the worker cancels the order or gives it back. */
export function endOwnOrder(order: Quest): void {
  markAsEnded(order, true);
  void endRestOfBatch(order);
}

/** The same for a task that was cancelled from its card, which can stand for a whole batch. */
export function endOwnTask(task: Quest): void {
  void updateUserStatusAfterCancel(task);
  const orders = task.batchedQuests?.length ? task.batchedQuests : [task];
  orders
    .filter((order) => order.pickingAndDelivery && standingOf(order) === 'expected')
    .forEach((order) => markAsEnded(order, true));
}

/** The step's own order. The map changes it with `setParams`, inside its drawer. */
function orderOn({
  params,
  state,
}: {
  params?: object;
  state?: { routes: readonly { params?: object }[] };
}) {
  return ((state?.routes[0]?.params ?? params) as { quest?: Quest } | undefined)?.quest;
}

/** Moves on to the rest of the batch, unless the worker is busy with another order. */
function goOnWithout(order: Quest): void {
  const task = findOpenTask(order.id);
  if (!task) return;
  const { routes } = task;
  const depth = routes.findIndex(({ name }) => BATCH_STEPS.includes(name));
  const params = (routes[depth]?.params ?? {}) as DeliveryRouteParams['FormDeliveryMap'];
  const orders = readWorkingOrders(params.batchedQuests ?? []);
  const records = store.getState().submission.quests;
  const next = nextOpenOrder(orders, records);
  const [head] = orders;
  if (!head || !next) return task.leave();
  store.dispatch(SubmissionActions.setQuestId(head.id));
  renumberStops(orders);

  const cover = task.covers.at(-1);
  if (cover && orderOn(cover)?.id === order.id) task.closeCovers();
  const open = routes.at(-1);
  const isShared = !!open && SHARED_STEPS.includes(open.name);
  if (open && !isShared && orderOn(open)?.id !== order.id) return;
  const needsSubmitting = workLeft(next, records[next.id]) === 'submit';
  const step = needsSubmitting ? SUBMISSION_STEP.DELIVERY_SIGNATURE : routes[depth]?.name;
  if (depth < routes.length - 1) task.dispatch(StackActions.pop(routes.length - 1 - depth));
  // An open list keeps its tab.
  if (step === PICKING_LIST) return;
  const schema = schemaOf(next, params);
  const { driveToStore } = params;
  const nextParams = { ...taskParamsOf(params), quest: next, schema, batchedQuests: orders };
  task.dispatch(StackActions.replace(step ?? '', { ...nextParams, driveToStore }));
}

/**
 * Call once the worker knows that the order was cancelled. With `isGivenBack`, the worker gives up one
 * order of a batch, which the platform learns when the others are done.
 */
export function endOrder(order: Quest, isGivenBack = false): void {
  markAsEnded(order, isGivenBack);
  if (isGivenBack) store.dispatch(SubmissionActions.setReleaseOwed(true, order.id));
  // Stays busy while other orders are in progress.
  void releaseOrder(order).then(() => updateUserStatus(order));
}

const openNotices = new Set<string>();

/**
 * Tells the worker once that nothing is left to do with the order, and goes on without it. It was
 * submitted from another phone or closed by the staff, or else cancelled or given to someone else.
 */
export function showOver(order: Quest, standing: 'submitted' | 'ended'): void {
  const { id } = order;
  if (openNotices.has(id)) return;
  openNotices.add(id);
  const isSubmitted = standing === 'submitted';
  if (!isSubmitted) void releaseOrder(order);
  const text = isSubmitted
    ? strings.you_have_already_submitted_this_task_previously
    : strings.dastiro_task_cancelled;
  showBlockingAlert(strings.errorTitle, text, () => {
    openNotices.delete(id);
    if (isSubmitted) {
      markAsSubmitted(order, Date.now());
      void removeDropOffFences(id);
      void updateUserStatus(order);
    } else endOrder(order);
    goOnWithout(order);
  });
}
