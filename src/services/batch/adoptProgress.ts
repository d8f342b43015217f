/*
 * Fills in submission records for orders whose reported status is further along than this phone's
 * record. Each order's status is looked up in a table of record fields, which are merged over the
 * existing or a new record and dispatched with the step to open. Everything that depends on the
 * whole batch is worked out before the first dispatch, because the dispatches change the records
 * it is read from. An adopted record has syncedFinalStep set, so a later call passes it over.
 */
import { DELIVERY_STATUS as STATUS, type Quest, QUEST_TYPES } from '@/model/Quest';
import { SUBMISSION_FLAGS, SUBMISSION_STEP, type SubmissionRecord } from '@/model/Submission';
import { addDropOffFences } from '@/services/fences/dropOffFences';
import { isPickingOnly, isShopperTaskType } from '@/services/quests/taskKinds';
import { type SessionFunctions } from '@/services/session';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { createSubmissionRecord } from '@/store/submission/record';
import { currentStatus, isStopAhead, workLeft } from './workLeft';

type Progress = Partial<SubmissionRecord>;

const onTheWay: Progress = { startedNavigation: true };
const atDoor: Progress = { startedNavigation: true, atDropOff: true };

/** What a record holds once the status was reported. Undefined before the order can leave. */
const progressByStatus: Readonly<Record<string, Progress | undefined>> = {
  [STATUS.DRIVE_TO_STORE]: undefined,
  [STATUS.ENROUTE_TO_PICKUP]: undefined,
  [STATUS.AT_STORE]: undefined,
  [STATUS.PICKING_RELEASED]: undefined,
  [STATUS.PICKING_CANCELLED]: undefined,
  [STATUS.READY_FOR_DELIVERY]: {},
  [STATUS.PICKED_OUT]: {},
  [STATUS.ENROUTE_TO_DROPOFF]: onTheWay,
  [STATUS.AT_DROPOFF]: atDoor,
  [STATUS.RETRYING]: { ...atDoor, numberReattempts: 1, flags: [SUBMISSION_FLAGS.QUEST_REATTEMPT] },
  [STATUS.AT_DROPOFF_RETRYING]: { ...atDoor, numberReattempts: 1 },
  [STATUS.DELIVERED]: { ...atDoor, isReady: true },
  [STATUS.BACK_FOR_PROBLEM]: { ...atDoor, isReady: true },
  [STATUS.ENROUTE_TO_RETURN]: { ...atDoor, isReady: true },
  [STATUS.AT_STORE_TO_RETURN]: { ...atDoor, isReady: true, atStoreToReturn: true },
  [STATUS.RETURNED]: { ...atDoor, isReady: true, atStoreToReturn: true },
} satisfies Record<keyof typeof STATUS, Progress | undefined>;

/** Undefined unless the order has left the store without this phone. */
function progressElsewhere(order: Quest): Progress | undefined {
  const { id, type, pickingAndDelivery } = order;
  const isCourier = type === QUEST_TYPES.DELIVERY_SHOPPER;
  const record = readRecord(id);
  // Progress recorded on this phone wins: after its own pick-up or final step, or with no stop
  // ahead, the order is left as it is.
  const isKnown = record?.pickedOut || record?.syncedFinalStep || !isStopAhead(order, record);
  if (isKnown || !(isCourier || isShopperTaskType(type))) return undefined;

  const status = currentStatus(order, record);
  // An empty entry and a missing one differ: PICKED_OUT gives {}, which is truthy and is adopted,
  // while AT_STORE or a status outside the table gives undefined and is not.
  const progress = progressByStatus[status];
  // A courier has yet to collect an order that is ready.
  if (!progress || (isCourier && status === STATUS.READY_FOR_DELIVERY)) return undefined;
  const paid: Progress = { localState: SUBMISSION_STEP.PICKING_CASHIER, syncedFinalStep: true };
  if (isPickingOnly(order)) return paid;
  // Counts only once isReady is set. RETURNED gives true if returnStore is true and false
  // otherwise; BACK_FOR_PROBLEM gives false even with returnStore.
  const wasDelivered =
    status === STATUS.DELIVERED ||
    (status !== STATUS.BACK_FOR_PROBLEM && pickingAndDelivery?.returnStore === true);
  return {
    ...paid,
    ...progress,
    pickedOut: true,
    delivered: progress.isReady ? wasDelivered : null,
  };
}

function stepOf(order: Quest, isAllPicked: boolean, isAtDoor: boolean) {
  if (isPickingOnly(order)) {
    return isAllPicked ? SUBMISSION_STEP.PICKING_REVIEW_ORDERS : SUBMISSION_STEP.PICKING_LIST;
  }
  // The summary covers the whole batch, so it takes precedence even when the worker is at a door.
  if (order.meta?.brand?.isSummaryEnabled) return SUBMISSION_STEP.DELIVERY_SUMMARY;
  return isAtDoor ? SUBMISSION_STEP.DELIVERY_RECOMMENDATIONS : SUBMISSION_STEP.DELIVERY_MAP;
}

/**
 * Call before a task opens. Orders that the worker took out of the store with another phone go on
 * from the status that it reported; what was picked is only on that phone.
 */
export function adoptProgress(
  quests: readonly Quest[],
  addGeoFence: SessionFunctions['addGeoFence'],
): void {
  const hasStarted = ({ progress }: { progress?: Progress }) =>
    Number(!!progress?.startedNavigation);
  // Copied because sort works in place. The index is taken before orders without progress are
  // dropped, so it is the place in the whole batch: if only the last of three has started
  // navigation, the order becomes 2, 0, 1 and that one gets sort 0.
  const adopted = [...quests]
    .sort((a, b) => (a.batching?.batchIndex ?? 0) - (b.batching?.batchIndex ?? 0))
    .map((order) => ({ order, progress: progressElsewhere(order) }))
    // The worker may have changed the route. The customers already driven to come first.
    .sort((a, b) => hasStarted(b) - hasStarted(a))
    .flatMap(({ order, progress }, sort) => (progress ? [{ order, sort, progress }] : []));
  const isAllPicked = quests.every(
    (order) => progressElsewhere(order) || workLeft(order, readRecord(order.id)) !== 'pick',
  );
  // One open door decides for the batch: with one order AT_DROPOFF and another ENROUTE_TO_DROPOFF,
  // both get the recommendations step, unless the summary applies. A DELIVERED order is ready and
  // does not count.
  const isAtDoor = adopted.some(({ progress }) => progress.atDropOff && !progress.isReady);
  for (const { order, sort, progress } of adopted) {
    const { id } = order;
    // An existing record keeps its own sort; the new position goes to a new record only.
    const record = readRecord(id) ?? { ...createSubmissionRecord(id), sort };
    const currentStep = stepOf(order, isAllPicked, isAtDoor);
    store.dispatch(SubmissionActions.setNewSubmission({ ...record, ...progress, currentStep }));
    if (progress.pickedOut && !progress.atDropOff) addDropOffFences(order, addGeoFence);
  }
}
