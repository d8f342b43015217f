import { type BatchedQuest } from '@/model/routeParams/task';
import { SUBMISSION_FLAGS, type SubmissionRecord } from '@/model/Submission';
import { type Records } from '@/services/batch/workingOrders';
import { isStopAhead, workLeft } from '@/services/batch/workLeft';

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

/** Whether the route ends at the store. Known before the order that returns there is delivered. */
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

/** The index of the current step, which is the number of steps behind the worker. */
export function generateStepsCompleted(batch: Batch, records: Records): number {
  const steps = generateSteps(batch, records);
  const recordOf = ({ id }: BatchedQuest) => records[id];
  const indexOf = (kind: DeliveryStep['kind'], stop?: BatchedQuest) =>
    steps.findIndex((step) => step.kind === kind && (!('order' in step) || step.order === stop));

  // The map leads to the same stop.
  const stop = batch.find((order) => isStopAhead(order, recordOf(order)));
  const hasBeenAtStore = (order: BatchedQuest) =>
    recordOf(order)?.atStore && workLeft(order, recordOf(order)) !== 'nothing';
  // An order that was taken again is still at the store, although finished ones were collected.
  const isCollected = !stop || recordOf(stop)?.pickedOut || batch.some(hasBeenAtStore);
  if (hasStoreStep(batch) && !isCollected) return 0;
  if (stop) return indexOf(recordOf(stop)?.atDropOff ? 'deliver' : 'headTo', stop);
  // A postponed order hands over to the next one; the last has nobody to hand over to.
  const last = batch.at(-1);
  if (last && workLeft(last, recordOf(last)) === 'retry') return indexOf('deliver', last);
  const returns = ordersToReturn(batch, records);
  const isOnTheWay =
    returns.length > 0 && !returns.some((order) => recordOf(order)?.atStoreToReturn);
  return indexOf(isOnTheWay ? 'return' : 'finalize');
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
  // Counted from "collected".
  const index = hasStoreStep(batch) ? currentIndex - 1 : currentIndex;
  const position =
    index === 2 * batch.length ? others.length : Math.max(0, Math.floor((index - 3) / 2));
  return [...others.slice(0, position), order, ...others.slice(position)];
}
