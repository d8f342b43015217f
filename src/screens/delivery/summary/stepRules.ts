import { type BatchedQuest } from '@/model/routeParams/task';
import { SUBMISSION_FLAGS, type SubmissionRecord } from '@/model/Submission';
import { type Records } from '@/services/batch/workingOrders';
import { isStopAhead, type WorkLeft, workLeft } from '@/services/batch/workLeft';

/** In delivery order. */
type Batch = readonly BatchedQuest[];

export type DeliveryStep =
  | { kind: 'store' | 'collected' | 'return' | 'finalize' }
  | { kind: 'headTo' | 'deliver'; order: BatchedQuest; stop: number };

export const hasStoreStep = (batch: Batch): boolean =>
  batch.some(({ pickingAndDelivery }) => pickingAndDelivery?.driveToStore === true);

export const awaitsReattempt = (record: SubmissionRecord | undefined): boolean =>
  !!record?.flags.includes(SUBMISSION_FLAGS.QUEST_REATTEMPT) && !record.isReady;

export const ordersToReturn = (batch: Batch, records: Records): BatchedQuest[] =>
  batch.filter((order) => workLeft(order, records[order.id]) === 'return');

/** Also before such an order is delivered. */
const hasReturnStep = (batch: Batch, records: Records): boolean =>
  ordersToReturn(batch, records).length > 0 ||
  batch.some(({ pickingAndDelivery }) => pickingAndDelivery?.returnStore === true);

export function generateSteps(batch: Batch, records: Records): DeliveryStep[] {
  const steps: DeliveryStep[] = hasStoreStep(batch) ? [{ kind: 'store' }] : [];
  steps.push({ kind: 'collected' });
  batch.forEach((order, position) => {
    const stop = position + 1;
    steps.push({ kind: 'headTo', order, stop }, { kind: 'deliver', order, stop });
  });
  if (hasReturnStep(batch, records)) steps.push({ kind: 'return' });
  return [...steps, { kind: 'finalize' }];
}

/** Right as long as the stops are finished along the route. */
function countCompleted(batch: Batch, records: Records): number {
  const stops = batch.map(({ id }) => records[id]);
  let completed = 1;
  if (hasStoreStep(batch)) completed = stops.some((record) => record?.atStore) ? 2 : 0;
  stops.forEach((record, position) => {
    if (record?.isReady) completed += 2;
    // A postponed order hands over to the next one; the last has nobody to hand over to.
    else if (awaitsReattempt(record)) completed += position < stops.length - 1 ? 2 : 1;
    else if (record?.atDropOff) completed += 1;
  });
  return completed + (isBackAtStore(batch, records) ? 1 : 0);
}

const isBackAtStore = (batch: Batch, records: Records): boolean =>
  ordersToReturn(batch, records).some(({ id }) => records[id]?.atStoreToReturn);

/** The index of the current step, which is the number of steps behind the worker. */
export function generateStepsCompleted(batch: Batch, records: Records): number {
  const mustReturn = ordersToReturn(batch, records).length > 0 && !isBackAtStore(batch, records);
  const isDue = (step: DeliveryStep, ...stops: WorkLeft[]) => {
    if (!('order' in step)) return step.kind !== 'return' || mustReturn;
    const record = records[step.order.id];
    const isAtDoor = record?.atDropOff === true || awaitsReattempt(record);
    const isNext = isAtDoor === (step.kind === 'deliver');
    return isNext && stops.includes(workLeft(step.order, record));
  };
  const steps = generateSteps(batch, records);
  const completed = countCompleted(batch, records);
  const counted = steps[completed];
  if (counted && isDue(counted, 'pick', 'deliver', 'retry')) return completed;
  // An order that ended out of turn has left a gap in the count. What is left comes first.
  const first = steps.findIndex((step) => 'order' in step && isDue(step, 'pick', 'deliver'));
  const retry = steps.findIndex((step) => 'order' in step && isDue(step, 'retry'));
  const afterStops = steps.length - (mustReturn ? 2 : 1);
  return first >= 0 ? first : retry >= 0 ? retry : afterStops;
}

/** Every order is delivered, returned or out of attempts. */
export const canClose = (batch: Batch, records: Records, attemptsPerDay: number | undefined) =>
  batch.every(
    (order) =>
      !['pick', 'deliver', 'retry'].includes(workLeft(order, records[order.id])) ||
      (records[order.id]?.numberReattempts ?? 0) === attemptsPerDay,
  );

/** No order can be retried while another is being handed over. */
export const isHandingOver = (batch: Batch, records: Records): boolean =>
  batch.length > 1 &&
  batch.some((order) => records[order.id]?.atDropOff && isStopAhead(order, records[order.id]));

/** Puts a retried order before the stop that the worker is heading to, or last if there is none. */
export function reorderBatchingForReattempts(
  batch: Batch,
  order: BatchedQuest,
  currentIndex: number,
): BatchedQuest[] {
  const others = batch.filter(({ id }) => id !== order.id);
  const position =
    currentIndex === 2 * batch.length
      ? others.length
      : Math.max(0, Math.floor((currentIndex - 3) / 2));
  return [...others.slice(0, position), order, ...others.slice(position)];
}
